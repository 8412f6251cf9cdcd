/*
 * Checks the sound board with a small table of sounds and an output that makes no noise but
 * remembers its voices. The constructor writes the table to a temporary file, reads it back and
 * joins it to the board and the Ear. A test then posts sounds, sets states or parameters and moves
 * time with Seconds. What came of it is read from the voices in Ear, often through Heard, which
 * leaves out those that are stopped or all but silent.
 */
using Mirelune.Stage;

public sealed class SoundBoardTests : IDisposable
{
    const string Index = """
        { "sounds": {
            "card": { "bus": "sfx", "loop": false, "files": ["card1", "card2", "card3"] },
            "fuse": { "bus": "sfx", "loop": true, "files": ["fuse"] },
            "fuse_stop": { "bus": "sfx", "loop": false, "files": [], "stops": [{ "name": "fuse", "fade": 0.1 }] },
            "fanfare": { "bus": "sfx", "loop": false, "files": ["fanfare"], "leads": 3 },
            "music": { "bus": "music", "loop": false, "files": [], "starts": ["town"] },
            "town": { "bus": "music", "loop": true, "files": ["town"], "entrances": [0, 100, 200] },
            "reading": { "bus": "music", "loop": true, "files": ["reading"] },
            "reading_stop": { "bus": "music", "loop": false, "files": [], "stops": [{ "name": "reading", "fade": 1.2 }] },
            "fool": { "bus": "music", "loop": true, "files": ["fool"] },
            "play": { "bus": "music", "loop": false, "files": [], "starts": ["play_calm", "play_tune"] },
            "play_calm": { "bus": "music", "loop": true, "files": ["play_calm"] },
            "play_tune": { "bus": "music", "loop": true, "files": ["play_tune"] } },
          "states": { "screen": { "lobby": "town", "solitaire": "play" }, "tarot": { "N": "fool" } },
          "layers": { "play_calm": { "from": 1, "hushed": 0.6 }, "play_tune": { "from": -1, "hushed": 0 } } }
        """;

    /// <summary>
    /// Keeps the last gain it was given and is done once Stop is called. Neither it nor Ear ends a
    /// voice when its file would be over, so a sound without a loop stays in the list as if it
    /// still rang.
    /// </summary>
    sealed class Voice(string file, int from) : IVoice
    {
        public string File => file;
        public int From => from;
        public float Gain { get; private set; }
        public bool Done { get; set; }
        public void SetGain(float gain) => Gain = gain;
        public void Stop() => Done = true;
    }

    sealed class Ear : ISoundOutput
    {
        public List<Voice> Voices { get; } = [];

        public bool HasCard { get; private set; } = true;

        public bool IsPluggedIn { get; set; } = true;

        /// <summary>
        /// Clears both flags, so plugging in again is not enough: Play gives null until TakeCard
        /// has been called.
        /// </summary>
        public void PullOut() => HasCard = IsPluggedIn = false;

        /// <summary>
        /// True only at the moment a card is gained. With HasCard already true it gives false and
        /// changes nothing; without a card it copies IsPluggedIn and returns that.
        /// </summary>
        public bool TakeCard() => !HasCard && (HasCard = IsPluggedIn);

        public IVoice? Play(string file, bool loop, float gain, int from)
        {
            if (!HasCard) return null;
            var voice = new Voice(file, from);
            voice.SetGain(gain);
            Voices.Add(voice);
            return voice;
        }

        /// <summary>
        /// Runs the plays at once, so their voices are in the list when this returns.
        /// </summary>
        public void Together(Action plays) => plays();

        public void Pause(bool paused) { }

        public void Dispose() { }
    }

    readonly string file = Path.GetTempFileName();
    readonly Ear ear = new();
    readonly SoundBoard board;

    public SoundBoardTests()
    {
        // The loop is started before the board is made and App is touched; the table has to be on
        // disk before SoundTable reads it.
        Loop.Start(new() { Headless = true, Seed = 3 });
        File.WriteAllText(file, Index);
        board = new(SoundTable.Read(file), ear);
        App.SoundNames = new() { Screen = "screen", Phase = "phase", Intensity = "intensity", MusicVolume = "volume" };
    }

    public void Dispose() => File.Delete(file);

    /// <summary>
    /// Steps the board by a twentieth of a second until the time is reached: .05 makes one step, .1
    /// makes two. Longer times may come out a step off through rounding, so the tests leave some
    /// room around their fades.
    /// </summary>
    void Seconds(float time)
    {
        for (var t = 0f; t < time; t += .05f) board.Step(.05f);
    }

    /// <summary>
    /// Names stand in the order in which the voices began, not by loudness. Music turned down to .1
    /// still counts as heard; a layer hushed to 0 does not, even if its voice goes on.
    /// </summary>
    string Heard => string.Join(' ', ear.Voices.Where(static v => !v.Done && v.Gain > .01f).Select(static v => v.File));

    /// <summary>
    /// The music is posted while Play can only return null. Three seconds later the output is
    /// plugged in, and the board has to ask for the card and start the town by itself, with no
    /// second post.
    /// </summary>
    [Fact]
    public void Headphones_plugged_in_late_play_what_has_begun()
    {
        ear.PullOut();
        board.SetState("screen", "lobby");
        board.Post("music");
        Seconds(3f);
        ear.IsPluggedIn = true;
        Seconds(3f);
        Assert.Equal("town", Heard);
    }

    [Fact]
    public void No_take_is_played_twice_in_a_row()
    {
        for (var i = 0; i < 40; i++)
        {
            board.Post("card");
            board.Post("card"); // at the same moment: not heard by itself
            Seconds(.05f);
        }
        // 80 posts give 40 voices, one for each moment. Comparing the list with itself shifted by
        // one checks 39 neighbouring pairs, and the last line makes sure that all three takes had
        // their turn.
        Assert.Equal(40, ear.Voices.Count);
        Assert.All(ear.Voices.Zip(ear.Voices.Skip(1)), static pair => Assert.NotEqual(pair.First.File, pair.Second.File));
        Assert.Equal(3, ear.Voices.DistinctBy(static v => v.File).Count());
    }

    [Fact]
    public void A_loop_rises_from_silence_and_all_else_begins_at_once()
    {
        board.Post("fuse");
        board.Post("card");
        // Read before any step: the loop was handed to the output at gain 0, the card at 1. One
        // step of .02 is enough to bring the loop up.
        Assert.Equal([0f, 1f], ear.Voices.Select(static v => v.Gain));
        board.Step(.02f);
        Assert.Equal([1f, 1f], ear.Voices.Select(static v => v.Gain));
    }

    /// <summary>
    /// Of the two short sounds posted while suspended, the card is over a second old at waking and
    /// is dropped, while the fanfare is a tenth of a second old and plays. The music is kept
    /// however long ago it was posted.
    /// </summary>
    [Fact]
    public void After_a_pause_only_the_music_and_the_last_moment_are_heard()
    {
        board.Suspend();
        board.Post("card");
        board.SetState("screen", "lobby");
        board.Post("music");
        Seconds(1f);
        board.Post("fanfare"); // for the reward of the advert that has just gone
        Seconds(.1f);
        board.Wake();
        Seconds(2f);
        Assert.Equal("town fanfare", Heard);
    }

    [Fact]
    public void A_loop_ends_where_its_stop_is_posted()
    {
        // Two bare objects serve as places. The stop fades over .1, so .3 seconds are enough for
        // the left fuse to end, and the right one must go on.
        object left = new(), right = new();
        board.Post("fuse", left);
        board.Post("fuse", right);
        board.Post("fuse_stop", left);
        Seconds(.3f);
        Assert.Equal([true, false], ear.Voices.Select(static v => v.Done));
    }

    [Fact]
    public void Music_turns_down_for_another_tune_and_up_again()
    {
        board.SetState("screen", "lobby");
        board.Post("music");
        Seconds(2f);
        board.Post("fanfare");
        Seconds(1f);
        // The fanfare's entry has leads 3. One second in, the town is down at .1; ten seconds
        // later it is back at 1, although nothing in Ear has ended the fanfare.
        Assert.Equal([.1f, 1f], ear.Voices.Select(static v => MathF.Round(v.Gain, 1)));

        Seconds(10f); // the fanfare still echoes
        Assert.Equal([1f, 1f], ear.Voices.Select(static v => MathF.Round(v.Gain, 1)));
    }

    [Fact]
    public void The_music_of_the_screen_comes_back_after_every_reading()
    {
        board.SetState("screen", "lobby");
        board.Post("music");
        // The second round is the telling one: "tarot" still holds "N" from before, yet the
        // reading keeps its own music. Only a state set after the reading was posted brings the
        // fool, even if its value is the same as before.
        foreach (var own in (bool[])[true, false, true])
        {
            board.SetState("tarot", "N"); // somebody only looks at the card
            Seconds(2f);
            Assert.Equal("town", Heard);

            board.Post("reading");
            if (own) board.SetState("tarot", "N");
            Seconds(2f);
            Assert.Equal(own ? "fool" : "reading", Heard);

            board.Post("reading_stop");
            Seconds(2f);
            Assert.Equal("town", Heard);
        }
    }

    [Fact]
    public void Music_that_has_hardly_left_comes_back_where_it_was()
    {
        board.SetState("screen", "lobby");
        board.Post("music");
        Seconds(2f);
        board.Post("reading");
        Seconds(.5f);
        board.Post("reading_stop");
        Seconds(2f);
        Assert.Equal("town", Heard);
        // One single voice for the town means that the fading one was turned up again. A new voice
        // would have started the tune afresh.
        Assert.Single(ear.Voices, static v => v.File == "town");
    }

    [Fact]
    public void Music_begins_with_another_section_each_time()
    {
        for (var visit = 0; visit < 4; visit++)
        {
            board.Post("town");
            Seconds(2f);
            board.Post("play");
            Seconds(2f);
        }
        // The entrances are taken in turn and start over after the last. Two seconds away are long
        // enough here for the town to get a new voice on each visit.
        Assert.Equal([0, 100, 200, 0], ear.Voices.Where(static v => v.File == "town").Select(static v => v.From));
    }

    [Fact]
    public void Music_follows_the_screen_once_it_has_begun()
    {
        board.SetState("screen", "lobby");
        // A state alone starts nothing; it is remembered until "music" is posted.
        Assert.Empty(ear.Voices);
        board.Post("music");
        Seconds(1.2f);
        Assert.Equal("town", Heard);

        board.SetState("screen", "solitaire");
        Seconds(3f);
        Assert.Equal("play_calm", Heard);

        board.SetParameter("phase", 1);
        board.SetParameter("intensity", 2);
        Seconds(3f);
        Assert.Equal("play_calm play_tune", Heard);

        // Dropping the intensity does not silence the tune while the phase is 1; the phase has to
        // fall to -1 as well.
        board.SetParameter("intensity", 0);
        Seconds(3f);
        Assert.Equal("play_calm play_tune", Heard); // the tune ends its phrase
        board.SetParameter("phase", -1);
        Seconds(3f);
        Assert.Equal("play_calm", Heard);

        board.SetParameter("volume", 0);
        Seconds(.1f);
        Assert.Equal("", Heard);
    }
}
