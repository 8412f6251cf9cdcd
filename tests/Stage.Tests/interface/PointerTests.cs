/*
 * Checks which part of the interface gets a touch and what becomes of it: a click, a drag or
 * nothing. Plates are laid over each other on the canvas of Table, later ones in front, and
 * touches are fed at places where they overlap or do not. Buttons and triggers write into heard,
 * so its order shows who was reached and when. Tap runs its own two frames, while Down, Move and
 * Up run one each.
 */
using Mirelune.Stage;

public sealed class PointerTests
{
    readonly Table table = new();
    readonly List<string> heard = [];

    Button MakeButton(string name, Node parent, float x, float y)
    {
        var button = table.Plate(name, parent, x, y, 100, 60).Add<Button>();
        button.Clicked += () => heard.Add(name);
        return button;
    }

    [Fact]
    public void A_tap_reaches_the_front_button_and_passes_through_decoration()
    {
        MakeButton("back", table.Canvas, 0, 0);
        MakeButton("front", table.Canvas, 40, 0);
        table.Plate("glow", table.Canvas, 0, 0, 500, 500, takesTouches: false);

        // The back button covers -50 to 50 and the front one -10 to 90, so 20 is on both, -40 on
        // the back one alone and 300 on neither. The glow lies over both and would take the first
        // two taps if it took touches.
        table.Tap(20, 0).Tap(-40, 0).Tap(300, 0);
        Assert.Equal(["front", "back"], heard);
    }

    [Fact]
    public void A_part_lifted_by_its_own_canvas_is_touched_first_unless_that_canvas_takes_no_touches()
    {
        var low = MakeButton("low", table.Canvas, 0, 0);
        MakeButton("high", table.Canvas, 0, 0);

        var lift = low.Node.Add<Canvas>();
        // "high" stays on the table's canvas, whose order lies between 390 and 410. At 410 the
        // older button therefore comes in front of its younger neighbour, and at 390 it falls
        // behind.
        lift.Order = 410;
        table.Tap(0, 0);
        lift.TakesTouches = false;
        table.Tap(0, 0);
        lift.TakesTouches = true;
        lift.Order = 390;
        table.Tap(0, 0);
        Assert.Equal(["low", "high", "high"], heard);
    }

    [Fact]
    public void Groups_let_touches_through_or_keep_buttons_from_acting()
    {
        MakeButton("behind", table.Canvas, 0, 0);
        var window = new Node("Window", table.Canvas).MakeRect().Node;
        MakeButton("inside", window, 0, 0);
        var group = window.Add<Group>();

        group.Interactable = false;
        table.Tap(0, 0);
        // A group that is not interactable still stops the touch: neither the button in it nor the
        // one behind it acts.
        Assert.Empty(heard);
        // Interactable is still false here, so it is the passing of touches alone that lets the
        // tap reach the button behind.
        group.TakesTouches = false;
        table.Tap(0, 0);
        Assert.Equal(["behind"], heard);
    }

    [Fact]
    public void A_clip_hides_its_parts_from_touches_outside_of_it()
    {
        var view = table.Plate("View", table.Canvas, 0, 0, 100, 100);
        view.Add<Clip>();
        MakeButton("inside", view, 50, 0);
        // The button covers 0 to 100, but the view ends at 50: 30 is on both, 70 on the button's
        // hidden half.
        table.Tap(30, 0).Tap(70, 0);
        Assert.Equal(["inside"], heard);
    }

    [Fact]
    public void Dragging_the_list_takes_the_click_from_the_button_in_it()
    {
        var list = table.Plate("List", table.Canvas, 0, 0, 600, 600).Add<PointerTrigger>();
        foreach (var kind in (PointerKind[])[PointerKind.BeginDrag, PointerKind.Drag, PointerKind.EndDrag, PointerKind.Click])
            list.On(kind, e => heard.Add($"{e.Kind}"));
        MakeButton("button", list.Node, 0, 0);

        // A move of 5 is still a tap, and the button takes the click, so the list's own Click
        // handler stays silent.
        table.Down(0, 0).Move(0, 5).Up(0, 5);
        Assert.Equal(["button"], heard);
        heard.Clear();
        // The first move begins the drag and counts as its first step, hence two Drag entries.
        // Coming back to 3 from the start does not turn the touch into a click again.
        table.Down(0, 0).Move(0, 25).Move(0, 3).Up(0, 3);
        Assert.Equal(["BeginDrag", "Drag", "Drag", "EndDrag"], heard);
    }

    [Fact]
    public void A_click_needs_its_release_on_the_same_button()
    {
        MakeButton("left", table.Canvas, -100, 0);
        MakeButton("right", table.Canvas, 100, 0);
        table.Down(-100, 0).Move(100, 0).Up(100, 0);
        // Leaving the button in between does no harm, as long as the finger comes back before it
        // is lifted.
        table.Down(-100, 0).Move(300, 0).Up(-100, 0);
        Assert.Equal(["left"], heard);
    }

    [Fact]
    public void Two_fingers_press_two_buttons_at_once()
    {
        MakeButton("left", table.Canvas, -100, 0);
        MakeButton("right", table.Canvas, 100, 0);
        table.Down(-100, 0, finger: 1).Down(100, 0, finger: 2).Up(100, 0, finger: 2).Up(-100, 0, finger: 1);
        Assert.Equal(["right", "left"], heard);
    }

    [Fact]
    public void Every_handler_on_the_button_hears_the_click_even_when_the_first_removes_the_others()
    {
        var node = table.Plate("Button", table.Canvas, 0, 0, 100, 100);
        var tip = node.Add<PointerTrigger>();
        var button = node.Add<Button>();
        button.Clicked += () => heard.Add("button");
        void CloseTip(PointerEvent e)
        {
            heard.Add("tip");
            // The trigger is removed while its own click is being handed out. That click must
            // still reach its second entry and the button; the next tap finds the button alone.
            node.Remove(tip);
        }
        tip.On(PointerKind.Click, CloseTip);
        tip.On(PointerKind.Click, _ => heard.Add("second entry"));

        table.Tap(0, 0).Tap(0, 0);
        Assert.Equal(["tip", "second entry", "button", "button"], heard);
    }

    [Fact]
    public void A_touch_counts_as_on_the_interface_until_its_end_even_when_that_closed_the_window()
    {
        Assert.False(App.Pointers.IsOverInterface);
        var window = table.Plate("Window", table.Canvas, 0, 0, 200, 200);
        var button = MakeButton("close", window, 0, 0);
        button.Clicked += () => window.Destroy();

        table.Down(300, 0);
        Assert.False(App.Pointers.IsOverInterface);
        table.Up(300, 0).Down(0, 0).Up(0, 0);
        Assert.False(window.Exists());
        // The window is gone, but the touch that closed it still counts for this frame. Otherwise
        // the game beneath could take the same touch as its own.
        Assert.True(App.Pointers.IsOverInterface);
        table.Frames();
        Assert.False(App.Pointers.IsOverInterface);
    }
}
