namespace Pack.Sounds;

/// <summary>What stiff things do when struck: a few pure tones, each dying away at its own pace.</summary>
static class Modes
{
    /// <param name="pitch">Of the first one at each moment, as a factor; null for a steady one.</param>
    public static void Add(float[] sound, double hertz, double level, double seconds, double phase = 0, Func<double, double>? pitch = null)
    {
        if (hertz > Instrument.Rate * 0.45)
            return;
        var decay = Math.Pow(0.001, 1 / (seconds * Instrument.Rate));
        var step = Math.Tau * hertz / Instrument.Rate;
        var amplitude = level;
        if (pitch != null)
        {
            for (var i = 0; i < sound.Length && amplitude > 1e-6; i++, amplitude *= decay)
            {
                sound[i] += (float)(amplitude * Math.Sin(phase));
                phase += step * pitch((double)i / Instrument.Rate);
            }
            return;
        }
        // A decaying turn of the plane is much cheaper than a sine a sample.
        var (x, y) = (level * Math.Cos(phase), level * Math.Sin(phase));
        var cos = Math.Cos(step) * decay;
        var sin = Math.Sin(step) * decay;
        for (var i = 0; i < sound.Length; i++)
        {
            sound[i] += (float)y;
            (x, y) = (x * cos - y * sin, x * sin + y * cos);
            if ((i & 1023) == 0 && x * x + y * y < 1e-12)
                return;
        }
    }

    /// <summary>A soft beginning instead of a crack.</summary>
    public static void Soften(float[] sound, double seconds)
    {
        var count = Math.Min(sound.Length, (int)(seconds * Instrument.Rate));
        for (var i = 0; i < count; i++)
            sound[i] *= 0.5f - 0.5f * MathF.Cos(MathF.PI * i / count);
    }
}
