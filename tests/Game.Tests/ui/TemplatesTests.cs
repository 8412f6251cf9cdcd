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
}
