/// <summary>
/// Puts a question box on screen and hands the player's choice to a callback. MessageBox.Show
/// builds a node from the template, adds the component, stores the callback, sets up the buttons
/// and then fills in the texts. A click stores that button's answer in result and calls Close,
/// which passes it on and destroys the node. CloseFront destroys the node directly, so the callback
/// doesn't run. ModalBox holds what doesn't depend on the answers: filling or removing labels, and
/// plain closing.
/// </summary>
public enum DialogResult { Yes, No, OK, Cancel, Abort, Retry, Ignore }

public enum MessageBoxButtons { OK, OKCancel, YesNo, YesNoCancel, RetryCancel, AbortRetryIgnore }

/// <summary>A question over everything else, with a row of buttons.</summary>
public class ModalBox : Behaviour
{
    /// <summary>An empty text removes its label.</summary>
    protected void SetText(string message, string title)
    {
        Fill("Message", message);
        Fill("Title", title);

        void Fill(string part, string id)
        {
            if (Node.Find(part) is not { } label) return;
            if (id.Length == 0) label.Destroy();
            else if (label.Get<Label>() is { } text) text.Text = MessageBox.Localize(id);
        }
    }

    public virtual void Close() => Node.Destroy();
}

/// <summary>Tells which of its buttons was chosen. The back key closes it without an answer.</summary>
public sealed class MessageBox : ModalBox
{
    const string Template = "Windows/Element/MessageBox";

    DialogResult result;
    Action<DialogResult>? onFinish;

    /// <summary>
    /// The empty title makes SetText remove the title label.
    /// </summary>
    public static MessageBox? Show(Node parent, string message, Action<DialogResult>? onFinished, MessageBoxButtons buttons) => Show(parent, message, "", onFinished, buttons);

    public static MessageBox? Show(Node parent, string message, string title, Action<DialogResult>? onFinished, MessageBoxButtons buttons)
    {
        // Null means that no node came from the template; onFinished isn't called then, so a
        // caller that waits for an answer must check.
        if (App.Resources.Template(Template)?.Create(parent) is not { } node) return null;
        var box = node.Add<MessageBox>();
        box.onFinish = onFinished;
        box.SetButtons(buttons);
        box.SetText(message, title);
        return box;
    }

    /// <summary>Only these three are translated; all others are the same in every language.</summary>
    public static string Localize(string id) => id is "yes" or "no" or "open_page" ? LocalizationUtility.Get("ui_" + id) : id;

    /// <returns>false when there was none.</returns>
    public static bool CloseFront()
    {
        if (App.Scene.Root.GetBelow<MessageBox>(inactive: false) is not { } box) return false;
        // Cleared for whichever box is found, as no callback will run to report its end.
        CrossLink.confirmationActive = false;
        box.Node.Destroy();
        return true;
    }

    public override void Close()
    {
        onFinish?.Invoke(result);
        base.Close();
    }

    void SetButtons(MessageBoxButtons buttons)
    {
        (string Label, DialogResult Result)[] row = buttons switch
        {
            MessageBoxButtons.OK => [("OK", DialogResult.OK)],
            MessageBoxButtons.OKCancel => [("OK", DialogResult.OK), ("Cancel", DialogResult.Cancel)],
            MessageBoxButtons.YesNo => [("yes", DialogResult.Yes), ("no", DialogResult.No)],
            MessageBoxButtons.YesNoCancel => [("yes", DialogResult.Yes), ("no", DialogResult.No), ("Cancel", DialogResult.Cancel)],
            MessageBoxButtons.RetryCancel => [("Retry", DialogResult.Retry), ("Cancel", DialogResult.Cancel)],
            MessageBoxButtons.AbortRetryIgnore => [("Abort", DialogResult.Abort), ("Retry", DialogResult.Retry), ("Ignore", DialogResult.Ignore)],
            _ => [],
        };
        var (first, other) = (Node.Part("Buttons/Button"), Node.Part("Buttons/Other"));
        (first.Active, other.Active) = (row.Length > 0, row.Length > 1);
        for (var i = 0; i < row.Length; i++)
        {
            var (label, answer) = row[i];
            // For AbortRetryIgnore, Abort takes the first button, Retry the second, and Ignore a
            // clone of the second under the same parent. A row of one leaves the second button
            // hidden, an empty row both.
            var button = i == 0 ? first : i == 1 ? other : other.Clone(other.Parent);
            button.Part<Label>("Text").Text = Localize(label);
            (button.Get<Button>() ?? button.Add<Button>()).OnlyOnClick(() =>
            {
                // answer is declared inside the loop, so each handler keeps its own button's
                // value.
                result = answer;
                Close();
            });
        }
    }
}
