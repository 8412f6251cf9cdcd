using Korva.Utilites;
using Mirelune.Stage;

namespace Mirelune.Workshop;

/// <summary>Draws templates as they look in the game, filled with the samples that stand beside the windows.</summary>
static class Gallery
{
    sealed record Exhibit(string Template, string State, Action<Node> Fill)
    {
        public string Name => Template.Replace("Windows/", "").Replace("Prefabs/", "").Replace('/', '.') + (State.Length > 0 ? "-" + State : "");
    }

    public static int Run(string[] words)
    {
        var options = new GalleryOptions(words);
        var shown = Exhibits().Concat(Marks()).Where(e => options.Wants(e.Template) || options.Name == e.State).ToList();
        if (shown.Count == 0) throw new UsageException($"No template has '{options.Name}' in its path.");

        Directory.CreateDirectory(options.Folder);
        List<string> files = [];
        var errors = 0;
        foreach (var exhibit in shown)
        {
            using var stage = new GalleryStage(options);
            var node = stage.Show(exhibit.Template);
            exhibit.Fill(node);
            // a number that the game would fill in
            foreach (var label in node.All<Label>()) label.Text = label.Text.Replace("{0}", "30");
            var file = Path.Combine(options.Folder, exhibit.Name + options.Suffix);
            if (options.Film > 0f)
            {
                if (options.Trigger.Length > 0) node.GetBelow<Animator>()?.SetTrigger(options.Trigger);
                GallerySheet.Save(file + "-film.png", stage.Film(file));
                Console.WriteLine(file + "-film.png");
                continue;
            }
            files.Add(file + ".png");
            stage.Save(files[^1]);
            errors = App.Log.Errors;
            Console.WriteLine(files[^1]);
        }
        if (files.Count > 1) GallerySheet.Save(Path.Combine(options.Folder, "sheet" + options.Suffix + ".png"), files);
        return errors == 0 ? 0 : 1;
    }

    /// <summary>Signs share a template; each is shown on a card, by the name of its picture.</summary>
    static IEnumerable<Exhibit> Marks() => Badge.All.Where(static badge => badge.Picture.Length > 0).Select(static badge => new Exhibit(badge.Template, badge.Picture, sign =>
    {
        sign.Part<Sprite>("Body").Picture = App.Resources.Picture("AtlasField/" + badge.Picture);
        if (App.Resources.Template("Field/Card/Card")?.Create(sign.Parent) is not { } card) return;
        card.Part<Sprite>("Body").Picture = App.Resources.Picture("AtlasField/" + MatchMgr.GetCardUpSpriteName());
        card.Part("Body/Suit").Active = card.Part("Body/Number").Active = true; // the template's own: an ace of hearts
    }));

    // A template without a sample is shown as its file describes it. Scenes are whole worlds and fit on no canvas.
    static IEnumerable<Exhibit> Exhibits()
    {
        var samples = SampleAttribute.All(typeof(GameVocabulary).Assembly).Select(static s => new Exhibit(s.Sample.Template, s.Sample.State, s.Fill)).ToLookup(e => e.Template);
        foreach (var path in TemplateReview.Paths().Where(static p => !p.StartsWith("Scenes/", StringComparison.Ordinal)))
            foreach (var exhibit in samples[path].DefaultIfEmpty(new(path, "", static _ => { }))) yield return exhibit;
    }
}
