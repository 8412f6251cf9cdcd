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
    public void Whatever_the_gallery_fills_in_has_its_place_in_the_template()
    {
        Loop.Start(new() { Headless = true });
        GameVocabulary.Register();
        List<string> complaints = [];
        foreach (var (sample, fill) in SampleAttribute.All(typeof(GameVocabulary).Assembly))
            try
            {
                if (App.Resources.Template(sample.Template)?.Create() is { } node) fill(node);
                else complaints.Add($"{sample.Template}: no template");
            }
            catch (Exception e) { complaints.Add($"{sample.Template}: {e.Message}"); }
        Assert.True(complaints.Count == 0, string.Join('\n', complaints));
    }
}
