/*
 * Checks the sound mixer on its bare samples, without a sound card. Hear and the coin test call
 * Mix as a card would, piece by piece, and the clock is a Hand that moves when a test sets it, so
 * the timing is exact. Voices are filled with simple levels, so a sample shows directly which gain
 * or start was used. The last test reads a real file through SoundFiles and asks the voices
 * directly, without the mixer.
 */
using Mirelune.Stage;

public sealed class MixerTests
{
    sealed class Hand : TimeProvider
    {
        public TimeSpan Time { get; set; }

        /// <summary>
        /// Has to match the ticks that GetTimestamp returns; the default frequency depends on the
        /// system.
        /// </summary>
        public override long TimestampFrequency => TimeSpan.TicksPerSecond;

        public override long GetTimestamp() => Time.Ticks;
    }

    readonly Hand clock = new();
    readonly Mixer mixer;

    public MixerTests() => mixer = new(clock);

    float[] Hear(float seconds)
    {
        var heard = new float[(int)(seconds * Mixer.Rate) * Mixer.Channels];
        // The last piece may be shorter than 1024, so that Mix is never given more than is left.
        for (var at = 0; at < heard.Length; at += 1024) mixer.Mix(heard.AsSpan(at, Math.Min(1024, heard.Length - at)));
        return heard;
    }

    static float LargestStep(float[] heard)
    {
        var step = 0f;
        // Channels alternate in the array, so a sample's predecessor is one whole group back and
        // not its direct neighbour.
        for (var i = Mixer.Channels; i < heard.Length; i++) step = MathF.Max(step, MathF.Abs(heard[i] - heard[i - Mixer.Channels]));
        return step;
    }

    [Fact]
    public void Nothing_that_changes_the_loudness_clicks()
    {
        var voice = new Voice(.5f);
        voice.Play([.. Enumerable.Repeat(1f, 4 * Mixer.Rate)]); // with a level sound every jump is the loudness's own
        Assert.True(mixer.Add(voice));
        // A new voice begins at its full gain, without fading in.
        Assert.Equal(.5f, Hear(.01f)[0]);

        // The changes share one voice and run in this order, each from the level where the last
        // one ended. A step of at most .01 spreads the way from .5 to 0 over at least 50 samples,
        // yet it must be over within a tenth of a second.
        foreach (var (change, then) in (ReadOnlySpan<(Action, float)>)
        [
            (() => voice.SetGain(.1f), .1f), (() => voice.SetGain(.5f), .5f),
            (() => mixer.Paused = true, 0f), (() => mixer.Paused = false, .5f), (voice.Stop, 0f),
        ])
        {
            change();
            var heard = Hear(.1f);
            Assert.InRange(LargestStep(heard), 0f, .01f);
            Assert.Equal(then, heard[^1], .002f);
        }
        // The sound is longer than the half second heard here, so it was Stop that ended the
        // voice.
        Assert.True(voice.Done);
    }

    [Fact]
    public void Many_loud_sounds_at_once_stay_within_what_a_card_can_play()
    {
        for (var i = 0; i < 40; i++)
        {
            var voice = new Voice(1f);
            voice.Play([.. Enumerable.Repeat(.5f, 2000)]);
            Assert.Equal(i < 32, mixer.Add(voice));
        }
        // The 32 voices taken add up to 16, so the mix must be held below 1 without becoming
        // quiet.
        Assert.All(Hear(.01f), static sample => Assert.InRange(sample, .9f, 1f));
    }

    [Fact]
    public void Coins_that_fall_evenly_are_heard_evenly_and_hold_nothing_else_up()
    {
        const int pass = 2048; // what a card asks for at once: 46 ms
        // Voices of one series keep the distance in which they were added. If each began with the
        // next pass, the gaps would be whole passes, 2048 or 4096 samples, and never near 2940.
        var coins = new Series();
        List<int> heard = [];
        var part = new float[pass * Mixer.Channels];
        var mixed = 0;
        for (var frame = 0; frame < 60; frame++)
        {
            // Mixes as far as the card would have asked by this frame. A coin added afterwards
            // waits for a later pass.
            for (; mixed < frame / 60d * Mixer.Rate; mixed += pass)
            {
                clock.Time = TimeSpan.FromSeconds(mixed / (double)Mixer.Rate);
                mixer.Mix(part);
                for (var i = 0; i < part.Length; i += Mixer.Channels)
                    if (part[i] != 0f) heard.Add(mixed + i / Mixer.Channels);
            }
            if (frame % 4 != 0) continue;
            clock.Time = TimeSpan.FromSeconds(frame / 60d);
            var coin = new Voice(1f, series: coins);
            coin.Play([.5f, .5f]);
            mixer.Add(coin);
        }
        Assert.Equal(15, heard.Count);
        // The first two gaps are left out; the series may still be finding its distance there.
        Assert.All(heard.Zip(heard.Skip(1)).Skip(2), static pair => Assert.InRange(pair.Second - pair.First, 2900, 3400)); // four frames are 2940

        var card = new Voice(1f, series: new());
        card.Play([.5f, .5f]);
        mixer.Add(card);
        mixer.Mix(part);
        // A sound of another series begins with the very first sample of the next pass.
        Assert.Equal(.5f, part[0]);
    }

    [Fact]
    public void Layers_of_one_music_begin_in_one_moment()
    {
        var start = new Start();
        Voice[] layers = [new(1f, start), new(1f, start), new(1f, start)];
        foreach (var layer in layers)
        {
            // All three layers are announced before Ready, so none can begin while another is
            // still to come.
            start.Await();
            mixer.Add(layer);
        }
        start.Ready();
        layers[2].Play(new float[9000]);
        Hear(.05f);
        layers[0].GiveUp(); // its file is damaged
        Hear(.05f);
        // The third layer has all of its sound and the first no longer counts, but the second is
        // not open yet, so nothing may be heard.
        Assert.Equal(0, layers[2].Heard);
        layers[1].Open(9000);
        // A part of the sound is enough to begin. The .06 seconds take about 5300 samples, so the
        // layer does not run dry.
        layers[1].Put(new float[6000]);
        Hear(.06f);
        Assert.True(layers[1].Heard > 0);
        Assert.Equal(layers[1].Heard, layers[2].Heard);
    }

    [Fact]
    public void A_loop_goes_round_without_a_gap()
    {
        Loop.Start(new() { Headless = true });
        using var files = new SoundFiles(Path.Combine(App.Files.Baked, "sounds"));
        var (once, round) = (new Voice(1f), new Voice(1f));
        files.Begin(once, "bomb_fuse_loop.ogg", loop: false);
        files.Begin(round, "bomb_fuse_loop.ogg", loop: true);

        List<float> Play(Voice voice, int most)
        {
            List<float> heard = [];
            var part = new float[2048];
            // The file may be read while this runs. An empty turn waits 5 ms, so a voice that gets
            // nothing ends the loop after some ten seconds and does not hang the test.
            for (var patience = 0; patience < 2000 && heard.Count < most && !voice.Done; patience++)
            {
                var before = voice.Heard;
                // AddTo adds to what is there, so old samples would be heard twice.
                part.AsSpan().Clear();
                voice.AddTo(part, pass: 0);
                heard.AddRange(part.AsSpan(0, (int)(voice.Heard - before)));
                if (voice.Heard == before) Thread.Sleep(5);
            }
            return heard;
        }

        var file = Play(once, int.MaxValue);
        // Long enough to pass the seam twice.
        var loop = Play(round, file.Count * 2 + 5000);
        // Comes first, since an unread file would have a count of 0 and the remainder below would
        // divide by it.
        Assert.True(file.Count > Mixer.Rate, "the sound was not read");
        for (var i = 0; i < loop.Count; i++) Assert.Equal(file[i % file.Count], loop[i], .0001f);
    }
}
