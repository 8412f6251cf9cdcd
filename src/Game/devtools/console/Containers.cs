/*
 * Small panels that are drawn beside the game: named values, a graph of the frame rate, a button
 * for the main window and a memory reading. Each one reports its size through width and height and
 * draws itself at the pixel position handed to Draw. What Draw shows is gathered beforehand, by
 * update calls or in OnUpdate, except for the memory panel, which only counts time in OnUpdate and
 * measures inside Draw.
 */
using System.Globalization;

namespace AIMGUI;

/// <summary>Named values that stay in sight.</summary>
public sealed class AIMGUIContainer(string name) : IAIMGUIContainer
{
    const int Row = 20;

    readonly List<(int Id, string Description, string Value)> data = [];

    public int width => 200;
    /// <summary>
    /// 30 for the title and the edge, then 20 a value: three values make 90.
    /// </summary>
    public int height => 30 + Row * data.Count;
    public bool enabled { get; set; }
    public string name { get; } = name;

    /// <summary>
    /// Has to come before the updates for that id. The value reads "-" until then, and of two
    /// entries with the same id only the first is updated.
    /// </summary>
    public void Add(int id, string description) => data.Add((id, description, "-"));

    /// <summary>
    /// Keeps three decimals and a point in any culture: 1.23456 becomes "1.235f".
    /// </summary>
    public void UpdateVal(int id, float value) => UpdateData(id, MathF.Round(value, 3).ToString(CultureInfo.InvariantCulture) + "f");

    public void UpdateVal(int id, Node value) => UpdateData(id, value.Name);

    /// <summary>
    /// Takes what has no exact overload above. An int lands here and not at float, and so does a
    /// variable whose declared type derives from Node, which then shows its own text and not its
    /// Name.
    /// </summary>
    public void UpdateVal<T>(int id, T value) where T : notnull => UpdateData(id, string.Create(CultureInfo.InvariantCulture, $"{value}"));

    public void UpdateData(int id, string text)
    {
        // An unknown id is ignored. The entries are value tuples, so the changed copy has to be
        // written back into the list.
        if (data.FindIndex(entry => entry.Id == id) is >= 0 and var place) data[place] = data[place] with { Value = text };
    }

    public void Draw(int x, int y)
    {
        var gui = AIMGUIManager.Gui;
        gui.Box(new(x, y, width, height), name);
        if (AIMGUIManager.Instance.show_container_close_btn && gui.Button(new(x + width - 30, y + 5, 25f, 25f), "X"))
        {
            CDebug.LogFormat("on click {0}", name);
            enabled = false;
        }
        for (var i = 0; i < data.Count; i++)
            gui.Text(new(x + 5, y + Row * (i + 1), width - 5, 22f), $"{data[i].Description}: {data[i].Value}");
    }

    public void OnUpdate(float dtTime) { }
}

/// <summary>The frames of the last seconds, a bar each.</summary>
public sealed class AIMGUIFPSContainer : IAIMGUIContainer
{
    const float Normal = 60f;

    static readonly Color fpsGraphColor = new(0f, 1f, 0f), fpsHighLineIndicatorColor = new(1f, 235f / 255f, 4f / 255f), fpsNormalLineIndicatorColor = new(1f, 0f, 0f);

    readonly Queue<float> heightsQueue = new();
    /// <summary>
    /// 42 and 49.8 pixels for a height of 60: the line of 60 frames a second, and the highest bar.
    /// </summary>
    readonly float fullHeight, maxHeight;
    float deltaTime;
    string fpsString = "";

    public AIMGUIFPSContainer()
    {
        (fullHeight, maxHeight) = (height * .7f, height * .83f);
        InitHeightsQueue();
    }

    public int width => 150;
    public int height => 60;
    public bool enabled { get; set; }
    public string name => "FPS";

    /// <summary>
    /// Fills the queue with one sample for each pixel of width. OnUpdate takes one out for each it
    /// puts in, so the count stays the same and the graph keeps its width.
    /// </summary>
    public void InitHeightsQueue()
    {
        heightsQueue.Clear();
        for (var i = 0; i < width; i++) heightsQueue.Enqueue(0f);
    }

    public void OnUpdate(float dtTime)
    {
        if (!enabled) return;
        // Moves a tenth of the way to the newest frame time, which calms the number. It starts
        // from 0, so the first frames read too fast: 16.7 ms counts as 1.67 ms at first.
        deltaTime += (dtTime - deltaTime) * .1f;
        // Guards the divisions by deltaTime below while no time has passed yet.
        if (deltaTime <= 0f) return;
        fpsString = string.Format(CultureInfo.InvariantCulture, "{0:0.0} ms {1:0.} fps", deltaTime * 1000f, 1f / deltaTime);
        heightsQueue.Dequeue();
        // 60 frames a second reach 42 pixels and 30 reach 21; from about 71 on the bar is cut at
        // maxHeight.
        heightsQueue.Enqueue(MathF.Min(maxHeight, 1f / deltaTime * fullHeight / Normal));
    }

    public void Draw(int x, int y)
    {
        var gui = AIMGUIManager.Gui;
        gui.Box(new(x, y, width, height));
        // The oldest sample stands at the left. Y grows downwards, so each bar begins its own
        // height above the bottom.
        var column = x;
        foreach (var sample in heightsQueue) gui.Fill(new(column++, y + height - sample, 1f, sample), fpsGraphColor);
        gui.Fill(new(x, y + height - fullHeight, width, 1f), fpsNormalLineIndicatorColor);
        gui.Fill(new(x, y + height - maxHeight, width, 1f), fpsHighLineIndicatorColor);
        gui.Box(new(x, y + 38, 95f, 22f), fpsString, GuiStyle.Box with { FontSize = 11f, Bold = false, Anchor = TextAnchor.Middle, Edge = null });
    }
}

/// <summary>A button for the main window.</summary>
public sealed class AIMGUILanchContainer : IAIMGUIContainer
{
    public int width => 50;
    public int height => 30;
    public bool enabled { get; set; }
    public string name => "Satrt_Main"; // sic

    public void Draw(int x, int y)
    {
        var gui = AIMGUIManager.Gui;
        gui.Box(new(x, y, width, height));
        if (gui.Button(new(x + 2, y + 4, 45f, 22f), "Main")) AIMGUIManager.Instance.ShowMainWindow();
    }

    public void OnUpdate(float dtTime) { }
}

/// <summary>What the game takes of the memory, read twice a second.</summary>
public sealed class AIMGUIMemContainer : IAIMGUIContainer
{
    const float Pause = .5f, Megabyte = 1048576f; // seconds; bytes

    public float m_allocatedRam, m_reservedRam, m_monoRam; // megabytes: in use, given by the system, taken by objects
    /// <summary>
    /// Begins above Pause, so the first Draw measures at once instead of showing an empty text.
    /// </summary>
    float dtShow = 1f;
    string lastVal = "";

    public int width => 150;
    public int height => 30;
    public bool enabled { get; set; }
    public string name => "Memory Info";

    public void GetValues()
    {
        // Holds system resources, hence the using.
        using var process = System.Diagnostics.Process.GetCurrentProcess();
        m_allocatedRam = process.PrivateMemorySize64 / Megabyte;
        m_reservedRam = process.WorkingSet64 / Megabyte;
        // Doesn't force a collection, so objects that are dead but not yet collected still count.
        m_monoRam = GC.GetTotalMemory(forceFullCollection: false) / Megabyte;
    }

    public void OnUpdate(float dtTime) => dtShow += dtTime;

    public void Draw(int x, int y)
    {
        if (dtShow > Pause)
        {
            dtShow = 0f;
            GetValues();
            lastVal = string.Format(CultureInfo.InvariantCulture, "mem total: {0:0.0} mb", m_reservedRam);
        }
        var gui = AIMGUIManager.Gui;
        gui.Box(new(x, y, width, height));
        gui.Text(new(x + 2, y + 4, 145f, 22f), lastVal);
    }
}
