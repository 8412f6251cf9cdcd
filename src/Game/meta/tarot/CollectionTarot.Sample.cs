public sealed partial class CollectionTarot
{
    /// <summary>The second card is open, and some of it uncovered.</summary>
    [Sample("Windows/Prefabs/CollectionTarot")]
    public static void Show(Node window)
    {
        // Stand gives the same for a card one place from the middle: 900 * sin(.2π) is about 529,
        // and cos(.2π) about .81.
        const float aside = 529f, size = .81f;

        // Card 2 comes last so that it lies over its neighbours, as OrderCards does with the
        // middle card.
        foreach (var number in (ReadOnlySpan<int>)[1, 3, 2])
        {
            if (App.Resources.Template($"Windows/Element/Tarot/Tarot{number}")?.Create(window.Part("Body")) is not { } card) continue;
            App.Resources.Template("Windows/Element/Tarot/Border")?.Create(card.Part("Body"));
            ViewInfo.ShowTitle(card.Part("Body"), number);
            card.LocalPosition = new(aside * (number - 2), 0f, 0f);
            // Card 1 keeps no cover, card 3 keeps all five, and card 2 only pieces 3 to 5.
            for (var piece = 1; piece <= 5; piece++)
                if (card.Find($"Body/Peace{piece}") is { } cover) cover.Active = number == 3 || number == 2 && piece > 2;
            if (number == 2) continue;
            card.LocalScale = new(size, size, 1f);
            // SetLight gets nearly the same shade one place away: 1 - .5 * sin(.1π) = .845.
            foreach (var image in card.All<Image>()) image.Color = Color.Grey(.85f);
        }
        window.Part("back/ButtonApply").Active = window.Part("Reward").Active = true;
        window.Part<Group>("back/TopRight/Container/ButtonRead").Alpha = 1f;
    }
}
