/*
 * Checks the baked sounds against the game's names and against what the game makes itself. The
 * first two tests read the index: names must match both ways, listed files must exist, and music
 * must be readable from each entrance. The last one decodes whole loops and measures the seam
 * between end and beginning.
 */
using System.Text.Json;
using Korva.Utilites;
using Mirelune.Sound;
using Mirelune.Stage;
using NVorbis;

/// <summary>The baked sounds and their index, as the game finds them.</summary>
public class SoundTests
{
    static readonly string folder = Path.Combine(new Files(null).Baked, "sounds");

    // These requests change volumes, music layers or the voice of a guest; they have no sound of their own.
    static readonly string[] silent =
    [
        "none", "sound_pause_", "music_pause_", "music_intense", "music_phase_", "state_screen_overlay_", "state_music_gameplay_", "switch_user_status_",
        .. Sounds.Guests.Keys.Select(guest => "guest_character_" + guest),
    ];

    [Fact]
    public void Every_sound_that_the_game_asks_for_exists_and_no_other()
    {
        using var index = JsonDocument.Parse(File.ReadAllBytes(Path.Combine(folder, "index.json")));
        var sounds = index.RootElement.GetProperty("sounds").EnumerateObject().ToDictionary(s => s.Name, s => s.Value);

        // Names count as asked for if they are in the enum and don't begin with a silent prefix,
        // if another sound starts them, or if a state leads to them.
        var asked = Enum.GetNames<WwiseName>().Where(name => !silent.Any(name.StartsWith))
            .Concat(sounds.Values.SelectMany(s => Names(s, "starts")))
            .Concat(index.RootElement.GetProperty("states").EnumerateObject().SelectMany(g => g.Value.EnumerateObject()).Select(v => v.Value.ToString()))
            .Where(name => name != "ambience");     // whatever belongs to the place
        Assert.Empty(asked.Except(sounds.Keys));
        Assert.Empty(sounds.Keys.Except(asked));

        var files = sounds.Values.SelectMany(s => Names(s, "files")).ToList();
        // One way only: files that no sound lists, such as the index itself, are no fault.
        Assert.Empty(files.Except(Directory.EnumerateFiles(folder).Select(Path.GetFileName)));
    }

    /// <summary>
    /// A sound without this list simply adds nothing.
    /// </summary>
    static IEnumerable<string> Names(JsonElement sound, string list) =>
        sound.TryGetProperty(list, out var names) ? names.EnumerateArray().Select(n => n.ToString()) : [];

    /// <summary>
    /// An entrance too near the end would yield fewer than the 2000 values asked for. Zero is left
    /// out, being the plain beginning.
    /// </summary>
    [Fact]
    public void Music_can_be_taken_up_at_each_of_its_sections()
    {
        using var index = JsonDocument.Parse(File.ReadAllBytes(Path.Combine(folder, "index.json")));
        var piece = new float[2000];
        foreach (var sound in index.RootElement.GetProperty("sounds").EnumerateObject())
            if (sound.Value.TryGetProperty("entrances", out var places))
                foreach (var place in places.EnumerateArray().Select(p => p.GetInt32()).Where(p => p > 0))
                {
                    using var reader = new VorbisReader(Path.Combine(folder, sound.Name + ".ogg"));
                    reader.SeekTo(place);
                    Assert.Equal(piece.Length, reader.ReadSamples(piece, 0, piece.Length));
                }
    }

    [Theory]
    [InlineData("bomb_tick_after_1_loop")]
    [InlineData("ambience_citybay")]
    [InlineData("music_state_slotmachine")]
    public void A_loop_goes_on_without_a_gap_or_a_click(string name)
    {
        var whole = Sounds.Make(Sounds.All[name], "", out _);
        using var reader = new VorbisReader(Path.Combine(folder, name + ".ogg"));
        // Two values for each moment, left and right, with room to spare: a file that is too long
        // must show in the count instead of being cut off at the right length.
        var samples = new float[whole.Length * 2 + 100_000];
        var count = 0;
        while (reader.ReadSamples(samples, count, samples.Length - count) is > 0 and var read) count += read;

        Assert.Equal(whole.Length, count / 2);
        // The jump in the left channel from the moment before. The remainder wraps around: with a
        // length of 4, Step(0) compares moment 0 with moment 3, which is the seam.
        float Step(int i) => Math.Abs(samples[i * 2] - samples[(i + whole.Length - 1) % whole.Length * 2]);
        // The seam may jump no further than the largest step within the loop.
        Assert.InRange(Step(0), 0, Enumerable.Range(1, whole.Length - 1).Max(Step));
    }
}
