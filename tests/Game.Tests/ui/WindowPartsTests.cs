/// <summary>Windows and their templates are written apart.</summary>
public sealed class WindowPartsTests
{
    /// <summary>
    /// The cases are full type names, which the test looks up again in the assembly of BaseWindow.
    /// </summary>
    public static TheoryData<string> Windows => [.. WindowReview.Windows.Select(static t => t.FullName ?? t.Name)];

    [Theory]
    [MemberData(nameof(Windows))]
    public void A_window_has_a_template_with_every_part_that_it_asks_for(string window)
    {
        Loop.Start(new() { Headless = true });
        GameVocabulary.Register();
        // An unknown name throws here, so the fallback to BaseWindow only satisfies the null
        // check.
        var faults = WindowReview.Complaints(typeof(BaseWindow).Assembly.GetType(window, throwOnError: true) ?? typeof(BaseWindow));
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }
}
