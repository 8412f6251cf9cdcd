/// <summary>One lesson over a window: what it lifts out of the dark, where its balloon and pointer hang, and what follows it.</summary>
public sealed partial class CustomTipsData
{
    public int id;

    /// <summary>Above 0: opens at once / waits until its window asks for it / opens after a time.</summary>
    public int next_id = -1, next_active_id = -1, next_wait_id = -1;
    public float next_wait_time = 5f; // seconds, as the times below

    public bool is_custom_object;

    /// <summary>The class of the window that the paths belong to.</summary>
    public string? wndName;

    /// <summary>What is lifted; what balloon and pointer stand beside, the first one; what is to be tapped; what is switched off meanwhile.</summary>
    public string[]? path_to_canvas_obj, path_to_arrow_obj, path_to_btn_obj, path_to_disabled_btn_obj;

    public bool child_to_object = true, isnext_task_activate;

    /// <summary>Only a tap on a target ends it.</summary>
    public bool isrequired;

    public WndElAnchor anchor;
    public Vector2 bodyPos, arrowPos;
    public float arrowAngle;
    public string? lockey, custom_body_message;
    public bool enable_dark_back, enable_close_window_btn, enable_scale_show;
    public bool enable_arrow, enable_finger_left, enable_finger_right;
    public bool enable_pers = true, enable_cheers_anim;

    /// <summary>The tap presses the target as well.</summary>
    public bool click_from_raycaster;

    public bool enable_custom_message;
    public float tm_show = .15f, tm_wait_show, tm_wait_close;

    public CustomTipsData() { }

    CustomTipsData(int id, string window, string? locKey, WndElAnchor anchor, Vector2 body, Vector2 pointer, float angle = 0f)
    {
        (this.id, wndName, this.lockey, this.anchor) = (id, window, locKey, anchor);
        (bodyPos, arrowPos, arrowAngle) = (body, pointer, angle);
        path_to_canvas_obj = path_to_arrow_obj = path_to_btn_obj = path_to_disabled_btn_obj = [];
    }

    /// <summary>A copy that the caller may change; none for a number that no lesson has.</summary>
    public static CustomTipsData? GetTipsData(int id)
    {
        CDebug.Log($"tips problem: GetTipsData={id}");
        return Row(id);
    }

    /// <summary>It has nothing to show.</summary>
    public bool IsEmpty => wndName is null && lockey is null && !enable_custom_message;

    CustomTipsData On(string path) => Lift(path).Point(path).Expect(path);

    CustomTipsData Lift(params string[] paths) => Set(ref path_to_canvas_obj, paths);

    CustomTipsData Point(params string[] paths) => Set(ref path_to_arrow_obj, paths);

    CustomTipsData Expect(params string[] paths) => Set(ref path_to_btn_obj, paths);

    CustomTipsData Disable(params string[] paths) => Set(ref path_to_disabled_btn_obj, paths);

    CustomTipsData Set(ref string[]? list, string[] paths)
    {
        list = paths;
        return this;
    }
}
