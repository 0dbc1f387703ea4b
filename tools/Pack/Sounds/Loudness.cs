namespace Pack.Sounds;

/// <summary>How loud people find a sound, in LUFS.</summary>
static class Loudness
{
    /// <param name="sound">Left and right in turn.</param>
    /// <param name="atMost">That of the loudest moment instead of the whole.</param>
    public static float Of(float[] sound, bool atMost = false)
    {
        const int step = Instrument.Rate / 10;
        var steps = new double[sound.Length / 2 / step + 4];
        for (var side = 0; side < 2; side++)
        {
            // The head muffles what is deep and sharpens what is high.
            var (head, deep) = (Filter.HighShelf(1500, 4), Filter.HighPass(38, 0.5));
            for (var i = side; i < sound.Length; i += 2)
            {
                var heard = deep.Next(head.Next(sound[i]));
                steps[i / 2 / step] += heard * heard;
            }
        }
        var blocks = new double[steps.Length - 3];
        for (var i = 0; i < blocks.Length; i++)
            blocks[i] = (steps[i] + steps[i + 1] + steps[i + 2] + steps[i + 3]) / (4 * step);
        if (atMost)
            return Level(blocks.Max());
        // Pauses don't count.
        var loud = blocks.Where(block => Level(block) > -70).DefaultIfEmpty(1e-10).ToArray();
        var threshold = Level(loud.Average()) - 10;
        return Level(loud.Where(block => Level(block) > threshold).Average());
    }

    static float Level(double power) => (float)(-0.691 + 10 * Math.Log10(power + 1e-12));
}
