/*
 * Draws one clip into a rectangle of a shared bitmap, column by column. Each column covers a slice
 * of the samples: Draw marks their lowest and highest value in the wave, then asks Column for the
 * spectrum around the middle of the slice and colours the pitches by loudness. Column windows the
 * samples and lets Turn transform them.
 */
using System.Numerics;
using Mirelune.Art;
using Mirelune.Sound;
using SkiaSharp;

namespace Mirelune.Workshop;

/// <summary>Draws sounds: the wave above, below it the pitches over time (60 Hz to 16 kHz, a line at 250, 1000 and 4000).</summary>
static class Spectrum
{
    /// <summary>
    /// Samples in one spectrum; a power of two, as Turn needs it.
    /// </summary>
    const int Size = 2048;

    public static void Draw(SKBitmap to, int left, int top, int width, int height, Clip clip, string name)
    {
        using var canvas = new SKCanvas(to);
        new Painter(canvas).Fill(Lettering.Small.Text($"{name} {clip.Seconds:0.00}", 8, .06).At(left, top + 10), Palette.Gleam);
        // The 14 are the 13 rows kept for the name and one spare: a height of 224 gives 56 rows of
        // wave and 154 of pitches.
        int wave = height / 4, pitches = height - wave - 14;
        // The loudest sample fills the height of the wave; the small addend keeps silence from
        // dividing by zero.
        var scale = 1 / (clip.Peak() + 1e-6f);
        for (var x = 0; x < width; x++)
        {
            // Multiplied as long, since 2 million samples times 1500 columns overflow an int. A
            // column takes at least one sample, even when the clip has fewer samples than columns.
            int from = (int)((long)clip.Length * x / width), end = Math.Max(from + 1, (int)((long)clip.Length * (x + 1) / width));
            float low = 0, high = 0;
            for (var i = from; i < Math.Min(end, clip.Length); i++)
            {
                var v = (clip.Left[i] + clip.Right[i]) / 2 * scale;
                (low, high) = (Math.Min(low, v), Math.Max(high, v));
            }
            // A row is 2 / wave high, so the tolerance of 1 / wave is half a row.
            for (var y = 0; y < wave; y++)
                if (1 - 2 * (y + .5f) / wave is var v && v <= high + 1f / wave && v >= low - 1f / wave)
                    to.SetPixel(left + x, top + 13 + y, new(230, 190, 110));

            var loud = Column(clip, (from + end) / 2);
            for (var y = 0; y < pitches; y++)
            {
                double hz = Hz(y), next = Hz(y - 1);
                // Takes the bins from this row's pitch up to that of the row above. The top row
                // reaches past 16 kHz, to about 16.9 kHz with 99 rows, so Clip.Rate must be about
                // twice that or more, or the slice leaves the array.
                int bin = (int)(hz * Size / Clip.Rate), last = Math.Max(bin, (int)(next * Size / Clip.Rate));
                // Maps -90 dB to 0 and -10 dB to 1, so -50 dB gives 0.5.
                var t = Math.Clamp((10 * Math.Log10(loud[bin..(last + 1)].Max() + 1e-12) + 90) / 80, 0, 1);
                var line = x % 8 < 2 && (hz <= 250 && next > 250 || hz <= 1000 && next > 1000 || hz <= 4000 && next > 4000);
                if (line) to.SetPixel(left + x, top + 13 + wave + y, new(120, 160, 190));
                else to.SetPixel(left + x, top + 13 + wave + y, new((byte)(255 * Math.Pow(t, .9)), (byte)(235 * t * t), (byte)(60 + 90 * Math.Sin(t * Math.PI))));
            }
        }

        // Equal steps in rows are equal ratios in pitch: row 0 is 16 kHz, and the middle is about
        // 980 Hz.
        double Hz(int y) => 60 * Math.Pow(16000 / 60.0, 1 - y / (double)pitches);
    }

    static double[] Column(Clip clip, int centre)
    {
        var x = new Complex[Size];
        for (var i = 0; i < Size; i++)
        {
            // Places before the start or after the end of the clip stay zero.
            var at = centre - Size / 2 + i;
            if (at >= 0 && at < clip.Length) x[i] = (clip.Left[at] + clip.Right[at]) / 2 * (.5 - .5 * Math.Cos(2 * Math.PI * i / Size));
        }
        Turn(x);
        // Real input mirrors its upper half, so 1025 values suffice. The divisor makes a
        // full-scale sine that falls on a bin come out as 1, or 0 dB, after the window.
        return [.. x.Take(Size / 2 + 1).Select(c => (c.Real * c.Real + c.Imaginary * c.Imaginary) / (Size * Size / 16.0))];
    }

    /// <summary>The fast Fourier transform, in place.</summary>
    static void Turn(Complex[] x)
    {
        // Sorts by reversed bits, with j counting up from the highest bit: of 8 values, 1 and 4
        // change places. The test i < j keeps a pair from being swapped back.
        for (int i = 1, j = 0; i < x.Length; i++)
        {
            var bit = x.Length >> 1;
            for (; (j & bit) != 0; bit >>= 1) j ^= bit;
            j ^= bit;
            if (i < j) (x[i], x[j]) = (x[j], x[i]);
        }
        for (var span = 2; span <= x.Length; span *= 2)
        {
            var step = Complex.FromPolarCoordinates(1, -2 * Math.PI / span);
            for (var start = 0; start < x.Length; start += span)
            {
                Complex w = 1;
                for (var k = 0; k < span / 2; k++, w *= step)
                {
                    // The difference must be stored first, because the sum overwrites the value
                    // that both need.
                    var odd = x[start + k + span / 2] * w;
                    x[start + k + span / 2] = x[start + k] - odd;
                    x[start + k] += odd;
                }
            }
        }
    }
}
