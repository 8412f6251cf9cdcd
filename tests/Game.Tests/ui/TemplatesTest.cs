/*
 * Builds each XML template of the game's content and gathers complaints in one list, which must be
 * empty at the end. Complaints come from two sides: lines logged while the log sink is diverted,
 * and labels whose key the English texts lack.
 */
using Mirelune.Stage;

public sealed class TemplatesTest
{
    [Fact]
    public void All_templates_can_be_built_and_name_only_what_exists()
    {
        List<string> complaints = [];
        Loop.Start(new() { Headless = true });
        var sink = App.Log.Sink;
        App.Log.Sink = (_, line) => complaints.Add(line);
        try
        {
            GameVocabulary.Register();
            LocalizationUtility.GetSingleLangDictonary("EN", App.Resources.Text(LocalizationUtility.GetLoadPath()) ?? "");
            foreach (var file in Directory.EnumerateFiles(App.Files.Content, "*.xml", SearchOption.AllDirectories))
            {
                // Turns a file such as Windows\Prefabs\Menu.xml into the resource path
                // Windows/Prefabs/Menu.
                var path = Path.ChangeExtension(Path.GetRelativePath(App.Files.Content, file), null).Replace('\\', '/');
                if (path == "Styles" || App.Resources.Template(path)?.Create() is not { } tree) continue;
                foreach (var text in tree.All<Label>().Where(l => l.Key.Length > 0))
                    if (!LocalizationUtility.Has(text.Key)) complaints.Add($"{path}: {text.Node.Path} has an unknown key \"{text.Key}\".");
            }
        }
        finally { App.Log.Sink = sink; }
        Assert.Empty(complaints);
    }
}
