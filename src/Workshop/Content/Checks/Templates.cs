using Korva.Utilites;
using Mirelune.Stage;

namespace Mirelune.Workshop;

/// <summary>Everything that templates, windows and the tables of the salon name must exist.</summary>
static class Templates
{
    public static void Check(Faults faults)
    {
        Loop.Start(new() { Headless = true });
        GameVocabulary.Register();
        LocalizationUtility.GetSingleLangDictonary("EN", App.Resources.Text(LocalizationUtility.GetLoadPath()) ?? "");
        foreach (var complaint in TemplateReview.Complaints()) faults.Add("templates", complaint);
        foreach (var complaint in TemplateReview.SampleComplaints()) faults.Add("gallery", complaint);
        foreach (var complaint in WindowReview.Complaints()) faults.Add("windows", complaint);
        foreach (var complaint in CodeReview.Complaints()) faults.Add("code", complaint);
        TableFile.Get("Tables/DailyQuest").Each("image", faults, static name => App.Resources.Atlas("DailyQuest")?.Find(name) is null ? $"there is no picture DailyQuest/{name}: draw and name it in Art/Interface/Quests.cs" : null);
        Cards.CheckFaces(faults);
        CheckSalon(faults);
        Fit.Check(faults);
    }

    /// <summary>Guests and furniture are drawn by the names that stand in the tables.</summary>
    static void CheckSalon(Faults faults)
    {
        const string atlas = "SalonCardsAtlas";
        foreach (var table in new[] { TableFile.Get("Tables/SalonSeance"), TableFile.Get("Tables/SalonLevel") })
            foreach (var column in new[] { "persname", "decor_sprite" })
                table.Each(column, faults, name => App.Resources.Atlas(atlas)?.Find(name) is null ? $"there is no picture {atlas}/{name}" : null);
    }
}
