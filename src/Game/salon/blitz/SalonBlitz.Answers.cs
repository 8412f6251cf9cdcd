// The answers to choose from, and what becomes of the chosen one.
public sealed partial class SalonBlitz
{
    /// <summary>
    /// Each button starts .1 s after the one before: the fourth of a row sets out .3 s after the
    /// first and lands at .65 s.
    /// </summary>
    const float ComeSeconds = .35f, GoSeconds = .25f, Step = .1f, Aside = 500f;
    const float VerdictWait = 2f, MarkWait = 2.8f, MarkSeconds = .15f, Pale = .6f;

    sealed class BtnInfo(Node item)
    {
        public readonly Node Item = item;
        public readonly Node Main = item.Part("Button");
        public readonly Group Look = item.Part("Button").GetOrAdd<Group>();

        public Node Part(string name) => Main.Part(name);

        /// <summary>
        /// The four buttons serve each question in turn, so the marks of the last verdict have to
        /// go before new answers appear.
        /// </summary>
        public void SetDefault()
        {
            foreach (var part in (ReadOnlySpan<string>)["Selected", "CheckGreen", "CheckRed", "Good", "Bad"]) Main.Part(part).Active = false;
        }
    }

    BtnInfo[] BtnArr => field ??= [.. Enumerable.Range(1, 4).Select(i => new BtnInfo(Part($"Phase1/GridButtons/Item ({i})")))];

    // In a new order each time.
    void SetAnswers(BlitzQuestion question)
    {
        // Holds places in question.Answers, not texts. With [2, 0, 1] the first button shows
        // answer 2 and also reports 2, so Right needs no shuffling.
        var order = Enumerable.Range(0, question.Answers.Length).ToArray();
        App.Random.Shuffle(order);
        for (var i = 0; i < BtnArr.Length; i++)
        {
            var button = BtnArr[i];
            button.Item.Active = i < order.Length;
            if (i >= order.Length) continue;
            var answer = order[i];
            button.SetDefault();
            button.Main.Part<Label>("Text").Key = question.Answers[answer];
            // answer is declared inside the loop, so each callback keeps its own value.
            button.Main.Get<BaseButton>()?.SetCallback(() => OnBlitzBtnClick(button, answer));
        }
    }

    void ShowAnswers(float wait)
    {
        for (var i = 0; i < BtnArr.Length; i++)
        {
            tweenMgr.RecMove(BtnArr[i].Main.MakeRect(), new(Aside, 0f, 0f), Vector3.Zero, ComeSeconds).SetEase(Easing.Ease.EaseOutBack).SetDelay(wait + Step * i);
            Fade(BtnArr[i].Look, 0f, 1f, wait + Step * i);
        }
    }

    void HideAnswers(float wait)
    {
        for (var i = 0; i < BtnArr.Length; i++)
        {
            tweenMgr.RecMove(BtnArr[i].Main.MakeRect(), Vector3.Zero, new(Aside, 0f, 0f), GoSeconds).SetEase(Easing.Ease.EaseInBack).SetDelay(wait + Step * i);
            // Starts from the present alpha: after Judge the chosen button stands at 1 and the
            // others at .6, and a fixed start would make them flash.
            Fade(BtnArr[i].Look, BtnArr[i].Look.Alpha, 0f, wait + Step * i);
        }
        soundMgr.SendWwiseEvent(WwiseName.blitz_answers_hide, wait, 0f);
    }

    /// <summary>Marks the choice first, and then shows whether it was right.</summary>
    void Judge(BtnInfo chosen, bool right)
    {
        foreach (var button in BtnArr)
            if (button != chosen) Fade(button.Look, 1f, Pale, 0f, MarkSeconds);
        Reveal(chosen.Part("Selected"), 0f);
        // Not through Fade, which would set the alpha to 1 at once and spoil the fade-in begun a
        // line above.
        tweenMgr.CGAlpha(chosen.Part("Selected").GetOrAdd<Group>(), 1f, 0f, GoSeconds).SetDelay(VerdictWait);
        Reveal(chosen.Part(right ? "Good" : "Bad"), VerdictWait);
        Reveal(chosen.Part(right ? "CheckGreen" : "CheckRed"), VerdictWait);
        Reveal(MarkOf(phaseIndex, right), MarkWait); // when the answers leave, so that it is seen
        soundMgr.SendWwiseEvent(right ? WwiseName.salon_quiz_answer_correct : WwiseName.salon_quiz_answer_wrong, VerdictSound, 0f);
    }

    /// <summary>
    /// Questions count from 0 and items from 1: question 0 answered rightly gives
    /// "Progress/Grid/Item (1)/Check".
    /// </summary>
    Node MarkOf(int question, bool right) => Part($"Progress/Grid/Item ({question + 1})/{(right ? "Check" : "CheckRed")}");

    static void Reveal(Node mark, float wait)
    {
        mark.Active = true;
        Fade(mark.GetOrAdd<Group>(), 0f, 1f, wait, MarkSeconds);
    }

    /// <summary>
    /// The starting alpha is set at once, not after the wait, so a look that is to come later stays
    /// hidden until then.
    /// </summary>
    static TweenCGAlphaComponent Fade(Group look, float from, float to, float wait, float seconds = GoSeconds)
    {
        look.Alpha = from;
        return tweenMgr.CGAlpha(look, from, to, seconds, checkObj: true).SetDelay(wait);
    }
}
