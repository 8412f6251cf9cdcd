using System.Reflection;
using System.Runtime.CompilerServices;

/// <summary>
/// Compiles the game's code on a thread of its own while the loading window stands. Otherwise the first card, the first combo and the
/// first of each effect would make the picture stutter: code is compiled when it is first called.
/// </summary>
sealed partial class WarmUp
{
    const BindingFlags Own = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static | BindingFlags.DeclaredOnly;
    const int Moves = 40;

    static int begun;

    /// <summary>Once for each run of the program.</summary>
    public static void Begin()
    {
        if (Interlocked.Exchange(ref begun, 1) == 1) return;
        new Thread(new WarmUp().Run) { Name = "WarmUp", IsBackground = true, Priority = ThreadPriority.BelowNormal }.Start();
    }

    void Run()
    {
        try
        {
            PlayALevel();
            PrepareOrders();
            MethodBase[] own = [.. MethodsOf(typeof(WarmUp).Assembly), .. MethodsOf(typeof(GameFieldInfo).Assembly), .. MethodsOf(typeof(App).Assembly)];
            foreach (var method in own) RuntimeHelpers.PrepareMethod(method.MethodHandle);
            foreach (var method in own) CompileCalled(method, 0);
        }
        catch (Exception e)
        {
            // the game is only less smooth without it
            App.Log.Error($"The game could not be warmed up: {e.Message}");
        }
    }

    // The tables of records are generic, and only their use compiles them.
    static void PlayALevel()
    {
        var field = new GameFieldInfo(1) { LogError = null, LogTrace = null };
        field.CreateField(BuiltInLevels.GetReserve(new(1)), FieldMode.play);
        for (var move = 0; move < Moves; move++)
        {
            field.OnBotCardTap();
            field.OnUpdate(0f);
            field.ClearViewTables();
        }
    }

    // Each kind of order builds the method that resets it when it is first given.
    static void PrepareOrders()
    {
        foreach (var kind in typeof(BaseView).Assembly.GetTypes())
            if (kind.IsSubclassOf(typeof(BaseView)) && !kind.IsAbstract) RuntimeHelpers.RunClassConstructor(typeof(FirstValues<>).MakeGenericType(kind).TypeHandle);
    }

    static IEnumerable<MethodBase> MethodsOf(Assembly assembly)
    {
        foreach (var type in assembly.GetTypes())
        {
            // the runtime makes the methods of delegates itself
            if (type.ContainsGenericParameters || type.IsInterface || type.IsSubclassOf(typeof(Delegate))) continue;
            foreach (var method in type.GetMembers(Own).OfType<MethodBase>())
            {
                // preparing a foreign function loads its library, which may be missing on this system
                var isForeign = method.Attributes.HasFlag(MethodAttributes.PinvokeImpl);
                if (!isForeign && !method.IsAbstract && !method.ContainsGenericParameters) yield return method;
            }
        }
    }
}
