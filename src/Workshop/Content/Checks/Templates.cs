using Korva.Utilites;
using Mirelune.Stage;

namespace Mirelune.Workshop;

/// <summary>Templates must know their words, pictures and texts.</summary>
static class Templates
{
    public static void Check(Faults faults)
    {
        Loop.Start(new() { Headless = true });
        GameVocabulary.Register();
        LocalizationUtility.GetSingleLangDictonary("EN", App.Resources.Text(LocalizationUtility.GetLoadPath()) ?? "");
        foreach (var complaint in TemplateReview.Complaints()) faults.Add("templates", complaint);
    }
}
