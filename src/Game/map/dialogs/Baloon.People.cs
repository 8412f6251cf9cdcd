/// <summary>Who stands left and right in a dialogue, and who of them speaks.</summary>
public sealed partial class Baloon
{
    const float Listening = .9f, InTheShade = .8f; // size and light of who doesn't speak

    /// <summary>One side: where its people stand, and the plate with the name.</summary>
    sealed class Side
    {
        public required Node place, name;
        public required Group name_cg;
        public required Label name_text;
        public string pers_name = "";
        public Image? image;
    }

    Side left => field ??= FindSide("Left");
    Side right => field ??= FindSide("Right");

    Side FindSide(string word)
    {
        var name = Part($"Bottom/Back/Pers{word}Name");
        name.Active = true;
        return new() { place = Part($"Bottom/Pers{word}/Pers"), name = name, name_cg = name.GetOrAdd<Group>(), name_text = name.Part<Label>("Text") };
    }

    void SetPeople(DialogRowData line)
    {
        SetPerson(left, line.pl);
        SetPerson(right, line.pr);
        locMgr.GetCurrentLocObj<SalonLocation>()?.Excuse([line.pl, line.pr]);
    }

    void SetPerson(Side side, string person)
    {
        side.name.Active = person.Length > 0;
        if (person.Length > 0) side.name_text.Text = LocalizationUtility.Get(person);
        if (side.pers_name == person) return;

        if (side.image is { } leaving && leaving.Exists())
        {
            Fade(leaving, 0f, FadeSeconds);
            leaving.Node.Destroy(FadeSeconds);
        }
        (side.pers_name, side.image) = (person, null);
        if (person.Length == 0 || App.Resources.Template("Windows/Element/Baloon/" + person)?.Create(side.place) is not { } tr) return;
        tr.SetFirst(); // behind the one who is leaving
        side.image = tr.GetBelow<Image>();
    }

    /// <param name="seconds">0 sets the stage for the first line.</param>
    void SetSpeaker(DialogRowData line, float seconds)
    {
        Speak(left, line.fpl == 1, seconds);
        Speak(right, line.fpl != 1, seconds);
    }

    void Speak(Side side, bool speaks, float seconds)
    {
        var isThere = side.image is not null;
        Fade(side.name_cg, speaks && isThere ? 1f : 0f, seconds > 0f ? .1f : 0f);
        if (isThere || seconds <= 0f) Grow(side.place, speaks && isThere ? 1f : Listening, seconds);
        if (side.image is { } image) Light(image, speaks ? 1f : InTheShade, seconds);
    }
}
