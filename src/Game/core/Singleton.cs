/// <summary>
/// A service on a scene object, of which there is one in each run of the game. The first call makes it, unless a scene has
/// brought one along; it outlives the scenes.
/// </summary>
public abstract class Singleton<T> : Behaviour where T : Singleton<T>, new()
{
    static T? instance;
    static Scene? run;

    /// <summary>Once it has ended it isn't made again: late calls during the shutdown get the old one, which no longer exists in the scene.</summary>
    public static T Instance
    {
        get
        {
            if (instance is null || run != App.Scene) (instance, run) = (FindOrMake(), App.Scene);
            else if (instance.IsDestroyed) App.Log.Warning($"[Singleton] Instance '{typeof(T).FullName}' already destroyed. Won't create again.");
            return instance;
        }
    }

    static T FindOrMake()
    {
        var there = App.Scene.Root.All<T>(inactive: false);
        if (there.Count > 1) App.Log.Error("[Singleton] Something went really wrong  - there should never be more than 1 singleton! Reopening the scene might fix it.");
        return there is [var first, ..] ? first : new Node("(singleton) " + typeof(T).FullName, App.Scene.Lasting).Add<T>();
    }
}
