namespace Pack.Sounds;

/// <summary>Bells, chimes, coins, blades and gongs: struck metal.</summary>
public sealed class Bell : Instrument
{
    /// <summary>Seconds that its lowest tone rings.</summary>
    public float Ring = 3;

    /// <summary>How much of the high tones is there.</summary>
    public float Bright = 0.4f;

    /// <summary>0 has the tones of a tuned bell, 1 those of a sheet of metal.</summary>
    public float Rough;

    /// <summary>The tone rises to its pitch from below by this part, as that of a struck gong does.</summary>
    public float Rise;

    /// <summary>Seconds until it stands; 0.002 is a hammer, 0.02 felt.</summary>
    public float Soft = 0.002f;

    static readonly (double Ratio, double Level, double Ring)[] s_bell =
    [
        (0.5, 0.18, 1.3), (1, 1, 1), (2, 0.5, 0.62), (2.42, 0.16, 0.5), (3.01, 0.32, 0.4),
        (4.17, 0.22, 0.28), (5.43, 0.15, 0.2), (6.8, 0.1, 0.14), (8.2, 0.06, 0.1),
    ];

    public override float[] Play(Note note, Random random)
    {
        var sound = new float[Samples(Ring * 1.1 + 0.1)];
        Func<double, double>? pitch = Rise == 0 ? null : time => 1 - Rise * Math.Exp(-time * 7);
        var count = Rough > 0 ? 22 : s_bell.Length;
        for (var i = 0; i < count; i++)
        {
            var tuned = s_bell[Math.Min(i, s_bell.Length - 1)];
            // Sheets have more tones, close together and far from any scale. But the note is heard through them.
            var stray = Noise(random);
            var ratio =
                i < 2 ? tuned.Ratio
                : i < s_bell.Length ? tuned.Ratio * (1 + Rough * 0.35 * stray)
                : 1.2 + i * 0.43 * (1 + 0.3 * stray);
            var level = (i < s_bell.Length ? tuned.Level : 0.12 * Rough) * Math.Pow(0.25 + 1.5 * Bright, Math.Log2(Math.Max(ratio, 1)));
            var ring = Ring * (i < s_bell.Length ? tuned.Ring : 1.2 / ratio) * (0.9 + 0.2 * random.NextDouble());
            Modes.Add(sound, note.Pitch * ratio, level, ring, random.NextDouble() * 0.6, pitch);
            // Nothing cast is quite round: each tone beats against itself.
            Modes.Add(sound, note.Pitch * ratio * 1.0016, level * 0.35, ring, random.NextDouble(), pitch);
        }
        Modes.Soften(sound, Soft);
        for (var i = 0; i < sound.Length; i++)
            sound[i] *= note.Strength * 0.32f;
        return Close(sound, 0.05);
    }
}
