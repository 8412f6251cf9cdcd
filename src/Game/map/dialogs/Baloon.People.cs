/// <summary>Who stands on the left and on the right in a dialogue, and which of them is speaking.</summary>
public sealed partial class Baloon
{
    const float Listening = .9f, InTheShade = .8f; // size and brightness of those who aren't speaking

    /// <summary>One side: where its people stand, and the plate with the name.</summary>
    sealed class Side
    {
        public required Node Place, Name;
        public required Group NameCg;
        public required Label NameText;
        public string PersName = "";
        public Image? Image;
    }

    Side Left => field ??= FindSide("Left");
    Side Right => field ??= FindSide("Right");

    Side FindSide(string word)
    {
        var name = Part($"Bottom/Back/Pers{word}Name");
        name.Active = true;
        return new() { Place = Part($"Bottom/Pers{word}/Pers"), Name = name, NameCg = name.GetOrAdd<Group>(), NameText = name.Part<Label>("Text") };
    }

    void SetPeople(DialogRowData line)
    {
        SetPerson(Left, line.pl);
        SetPerson(Right, line.pr);
        locMgr.GetCurrentLocObj<SalonLocation>()?.Excuse([line.pl, line.pr]);
    }

    void SetPerson(Side side, string person)
    {
        side.Name.Active = person.Length > 0;
        if (person.Length > 0) side.NameText.Text = LocalizationUtility.Get(person);
        if (side.PersName == person) return;

        if (side.Image is { } leaving && leaving.Exists())
        {
            Fade(leaving, 0f, FadeSeconds);
            leaving.Node.Destroy(FadeSeconds);
        }
        (side.PersName, side.Image) = (person, null);
        if (person.Length == 0 || App.Resources.Template("Windows/Element/Baloon/" + person)?.Create(side.Place) is not { } tr) return;
        tr.SetFirst(); // behind the one who is leaving
        side.Image = tr.GetBelow<Image>();
    }

    /// <param name="seconds">0 for the first line: everybody is in place at once.</param>
    void SetSpeaker(DialogRowData line, float seconds)
    {
        Speak(Left, line.fpl == 1, seconds);
        Speak(Right, line.fpl != 1, seconds);
    }

    void Speak(Side side, bool speaks, float seconds)
    {
        var isThere = side.Image is not null;
        Fade(side.NameCg, speaks && isThere ? 1f : 0f, seconds > 0f ? .1f : 0f);
        if (isThere || seconds <= 0f) Grow(side.Place, speaks && isThere ? 1f : Listening, seconds);
        if (side.Image is { } image) Light(image, speaks ? 1f : InTheShade, seconds);
    }
}
