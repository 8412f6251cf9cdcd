namespace Korva.Utilites;

/// <summary>All records of one kind, seen as tweens.</summary>
abstract class TweenKind(EcsFilter filter)
{
    public int Count => filter.Count;

    public int EntityAt(int index) => filter.Entity(index);

    public abstract TweenBaseComponent At(int index);

    /// <summary>Slider and rectangle moves are not found by their id.</summary>
    public bool IsSearched { get; init; } = true;

    /// <summary>The newest record with this id.</summary>
    public TweenBaseComponent? Find(uint id)
    {
        for (var i = Count - 1; i >= 0; i--)
            if (At(i) is var tween && tween.id == id) return tween;
        return null;
    }
}

sealed class TweenKind<T>(EcsFilter<T> filter) : TweenKind(filter) where T : TweenBaseComponent
{
    public override TweenBaseComponent At(int index) => filter[index];
}
