/*
 * Builds nodes from XML templates and checks the result, the complaints and the reading of changed
 * files. The constructor starts a loop whose content is an empty temporary folder, collects log
 * lines in a list and makes the Reward behaviour known to templates. Tests put files there with
 * Write, and most build them with Create, which hangs the new node under the root of the scene.
 * Since mistakes in a template end up in the log, an empty log is part of what a good template has
 * to show.
 */
using Mirelune.Stage;

/// <summary>Templates are written into a folder of their own, as a developer would write them into the content.</summary>
public sealed class TemplateTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;
    readonly List<string> log = [];

    public TemplateTests()
    {
        Loop.Start(new() { Headless = true, Content = folder });
        // The sink belongs to App and outlives the test, so Dispose has to put another in its
        // place; otherwise later lines would go into this test's list.
        App.Log.Sink = (_, line) => log.Add(line);
        Template.Register<Reward>();
        // Lets a template write gives="5" on an element in place of Reward.count="5".
        Template.Shorten("gives", "Reward", "count");
    }

    public void Dispose()
    {
        App.Log.Sink = static (_, line) => Console.Error.WriteLine(line);
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// The path has no ending and may name folders: "Windows/Gift" becomes Gift.xml in Windows,
    /// which is created if need be. Writing the same path again replaces the file.
    /// </summary>
    void Write(string path, string xml)
    {
        var file = Path.Combine(folder, path + ".xml");
        Directory.CreateDirectory(Path.GetDirectoryName(file) ?? folder);
        File.WriteAllText(file, xml);
    }

    /// <summary>
    /// A template that cannot be had ends the test here with its path, not later with a null.
    /// </summary>
    Node Create(string path) => (App.Resources.Template(path) ?? throw new FileNotFoundException(path)).Create(App.Scene.Root);

    internal enum Kind { Coins, Stars }

    internal sealed record Step(int count, string text);

    /// <summary>
    /// Has one field for each sort of value a template can fill in: a name of an enum, a number, an
    /// array of records, a reference to a component and a list of nodes. The defaults show what
    /// remains when an attribute is left out.
    /// </summary>
    internal sealed class Reward : Behaviour
    {
        public Kind kind = Kind.Coins;
        public int count = 1;
        public Step[] steps = [];
        public Label? label = null;
        public List<Node> parts = [];
        /// <summary>
        /// Counts the calls of OnStart, so a test can tell that a behaviour has its values but was
        /// not started.
        /// </summary>
        public int Starts { get; private set; }
        protected override void OnStart() => Starts++;
    }

    [Fact]
    public void A_window_is_built_from_styles_parts_and_behaviours_of_the_game()
    {
        Write("Styles", """
            <styles>
              <style name="plain" color="#cfc2ec" font="36"/>
              <style name="body" style="plain" font="42"/>
              <button name="ButtonMain" size="600 232">
                <text name="Text" at="0 9" max="$room:490" text="$says"/>
              </button>
            </styles>
            """);
        Write("Windows/Gift", """
            <group name="Gift" anchor="fill">
              <image name="Panel" at="0 -20" size="1300 1020"/>
              <text name="Text" at="-300 -110" width="600" align="left" style="body" text="For you"/>
              <use template="ButtonMain" name="ButtonTake" at="0 -314" says="TAKE" gives="5">
                <Reward kind="stars" label="Text"><steps count="0" text="none"/><steps count="3" text="three"/></Reward>
              </use>
              <node name="Later" active="no" Reward.count="7"/>
            </group>
            """);
        var canvas = new Node("Canvas", App.Scene.Root).MakeRect();
        canvas.Size = new(2600, 1625);
        var window = App.Resources.Template("Windows/Gift")?.Create(canvas.Node) ?? throw new FileNotFoundException();

        // Comes first, so that a mistake in the templates shows its own message before the values
        // that are wrong because of it.
        Assert.Empty(log);
        Assert.Equal(new(2600, 1625), window.Rect?.Size);
        var text = window.Part<Label>("Text");
        // The size is 42 because "body" builds on "plain" and replaces its 36. The text wraps,
        // having been given a width.
        Assert.Equal(("For you", 42f, TextAlign.Left, true), (text.Text, text.Size, text.Align, text.Wraps));
        Assert.Equal(new Area(0, 0, 600, 0), text.Node.Rect?.Local);
        Assert.Equal(-300, text.Node.Position.X);
        var button = window.Part("ButtonTake");
        Assert.True(button.Get<Image>()?.TakesTouches);
        var reward = window.Part<Reward>("ButtonTake");
        Assert.Equal((Kind.Stars, 5, "three"), (reward.kind, reward.count, reward.steps[1].text));
        // Two labels are called Text, one in the window and one in the button. The reference on
        // the button's Reward has to find the one below the button.
        Assert.Same(button.Part<Label>("Text"), reward.label);
        Assert.Equal("TAKE", reward.label?.Text);
        // No room was passed to ButtonMain, so the value after the colon in $room:490 counts.
        Assert.Equal(490, reward.label?.Node.Rect?.Width);
        // Reward.count="7" is enough to add the behaviour. Its node is inactive, so it holds the 7
        // without having been started.
        Assert.Equal((7, 0), (window.Part<Reward>("Later").count, window.Part<Reward>("Later").Starts));
    }

    [Fact]
    public void A_part_uses_its_defaults_where_no_parameters_are_given()
    {
        // The default itself begins with a dollar sign. Only the first $ names a parameter;
        // "$2.99" after the colon, and "$9.99" where it is passed in, must stay as they are.
        Write("Price", """<text max="$room:490" text="$price:$2.99" />""");
        Write("Shop", """<group><use template="Price" name="Dear" price="$9.99" /></group>""");
        Assert.Equal(("$2.99", "$9.99"), (Create("Price").Get<Label>()?.Text, Create("Shop").Part<Label>("Dear").Text));
        Assert.Empty(log);
    }

    [Fact]
    public void Copies_share_nothing()
    {
        // Paths start at the node that holds the Reward: "." is Prize itself, "../Name" its
        // neighbour, and | separates the entries of a list.
        Write("Row", """<group><text name="Name"/><node name="Prize"><Reward label="../Name" parts=".|../Name"><steps count="1" text="one"/></Reward></node></group>""");
        var (first, second) = (Create("Row"), Create("Row"));
        first.Part<Reward>("Prize").steps[0] = new(2, "two");
        first.Part<Label>("Name").Text = "Otto";
        Assert.Equal(1, second.Part<Reward>("Prize").steps[0].count);
        Assert.Equal("", second.Part<Label>("Name").Text);

        // A clone takes over the present values, "Otto" and "two", but its references must lead to
        // its own nodes, and its array must be its own: "three" written into the copy leaves "two"
        // in the first.
        var copy = first.Clone(App.Scene.Root);
        Assert.Equal("Otto", copy.Part<Label>("Name").Text);
        Assert.Same(copy.Part<Label>("Name"), copy.Part<Reward>("Prize").label);
        Assert.Equal([copy.Part("Prize"), copy.Part("Name")], copy.Part<Reward>("Prize").parts);
        copy.Part<Reward>("Prize").steps[0] = new(3, "three");
        Assert.Equal("two", first.Part<Reward>("Prize").steps[0].text);
    }

    /// <summary>
    /// Asking for the template is enough to get the complaint; nothing is created. There must be
    /// exactly one line in the log, and it is compared only by its beginning. For the tag that is
    /// not closed, only file and line are fixed and the rest of the message is left open.
    /// </summary>
    [Theory]
    [InlineData("<node>\n  <image siz='3 4'/>\n</node>", "Bad.xml:2: unknown attribute \"siz\".")]
    [InlineData("<node>\n\n  <imgae/>\n</node>", "Bad.xml:3: no element \"imgae\" is known.")]
    [InlineData("<node at='1 x'/>", "Bad.xml:1: at cannot be \"1 x\".")]
    [InlineData("<node>\n  <node Reward.kind='gold'/>\n</node>", "Bad.xml:2: kind cannot be \"gold\".")]
    [InlineData("<node>\n  <use template='Bad'/>\n</node>", "Bad.xml:2: uses itself.")]
    [InlineData("<node>\n  <text style='nice'/>\n</node>", "Bad.xml:2: no style \"nice\".")]
    [InlineData("<node>\n  <text>\n</node>", "Bad.xml:3: ")]
    [InlineData("<node>\n  <use template='Caption' />\n</node>", "Bad.xml:2: gives no $text or $key, without which Caption.xml:1 shows nothing.")]
    public void A_mistake_is_named_by_file_and_line(string xml, string complaint)
    {
        Write("Caption", "<text text='$text' key='$key' />");
        Write("Bad", xml);
        _ = App.Resources.Template("Bad");
        Assert.StartsWith(complaint, Assert.Single(log));
    }

    [Fact]
    public void While_developing_a_changed_file_is_read_again()
    {
        Loop.Start(new() { Headless = true, Content = folder, Developing = true });
        Write("Card", "<node name='Old'/>");
        Assert.Equal("Old", Create("Card").Name);
        Write("Card", "<node name='New'/>");
        // Both writes may fall so close together that the file times do not differ. Five seconds
        // ahead makes the second one newer for certain.
        File.SetLastWriteTimeUtc(Path.Combine(folder, "Card.xml"), DateTime.UtcNow.AddSeconds(5));
        Assert.Equal("New", Create("Card").Name);
    }
}
