/// <summary>Builds every template once and gathers what is wrong with it: unknown words, and pictures and texts that don't exist.</summary>
public static class TemplateReview
{
    /// <summary>One line for each fault. The texts must have been loaded.</summary>
    public static List<string> Complaints()
    {
        List<string> complaints = [];
        var read = "";
        var (sink, least) = (App.Log.Sink, App.Log.Least);
        (App.Log.Sink, App.Log.Least) = ((_, line) => complaints.Add(line.Contains(read) || line.Contains(".xml:") ? line : $"{read}: {line}"), LogKind.Warning);
        try
        {
            foreach (var path in Paths())
            {
                read = path;
                if (App.Resources.Template(path)?.Create() is not { } tree) continue;
                foreach (var label in tree.All<Label>())
                    if (label.Key.Length > 0 && !LocalizationUtility.Has(label.Key))
                        complaints.Add($"{path}: {label.Node.Path} has the key \"{label.Key}\", which no text has.");
                foreach (var animator in tree.All<Animator>()) animator.Prepare();
                foreach (var particles in tree.All<Particles>()) particles.Prepare();
            }
        }
        finally { (App.Log.Sink, App.Log.Least) = (sink, least); }
        return complaints;
    }

    /// <summary>One line for each sample of the gallery that asks for a template or a part that isn't there.</summary>
    public static IEnumerable<string> SampleComplaints()
    {
        foreach (var (sample, fill) in SampleAttribute.All(typeof(TemplateReview).Assembly))
        {
            var fault = "there is no such template";
            try
            {
                if (App.Resources.Template(sample.Template)?.Create() is { } node)
                {
                    fill(node);
                    continue;
                }
            }
            catch (Exception e) { fault = e.Message; }
            yield return $"[Sample(\"{sample.Template}\")]: {fault}";
        }
    }

    /// <summary>All templates of the content, as the game asks for them.</summary>
    public static IEnumerable<string> Paths() =>
        from file in Directory.EnumerateFiles(App.Files.Content, "*.xml", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
        let path = Path.ChangeExtension(Path.GetRelativePath(App.Files.Content, file), null).Replace('\\', '/')
        where path != Template.StylesPath && !path.StartsWith(Animator.Folder + "/", StringComparison.Ordinal)
        select path;
}
