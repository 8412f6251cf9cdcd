/// <summary>
/// Runs the checks of TemplateReview over the templates and over the gallery's sample contents, and
/// prints the complaints when there are any. The vocabulary is registered first in both tests, the
/// English texts only where the templates themselves are reviewed.
/// </summary>
public sealed class TemplatesTests
{
    [Fact]
    public void All_templates_can_be_built_and_name_only_what_exists()
    {
        Loop.Start(new() { Headless = true });
        GameVocabulary.Register();
        LocalizationUtility.GetSingleLangDictonary("EN", App.Resources.Text(LocalizationUtility.GetLoadPath()) ?? "");
        var complaints = TemplateReview.Complaints();
        Assert.True(complaints.Count == 0, string.Join('\n', complaints));
    }

    [Fact]
    public void Whatever_the_gallery_fills_in_exists_in_the_template()
    {
        Loop.Start(new() { Headless = true });
        GameVocabulary.Register();
        var complaints = TemplateReview.SampleComplaints().ToList();
        Assert.True(complaints.Count == 0, string.Join('\n', complaints));
    }
}
