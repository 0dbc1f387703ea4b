namespace Pack.Sounds;

/// <summary>A skin over a barrel: it starts a little high, thumps, and rattles as much as it is beaten.</summary>
public sealed class Drum : Instrument
{
    public float Ring = 0.6f;

    /// <summary>How far the pitch falls, as a part of it.</summary>
    public float Fall = 0.5f;

    /// <summary>The stick's share.</summary>
    public float Stick = 0.3f;

    static readonly (double Ratio, double Level, double Ring)[] s_skin =
        [(1, 1, 1), (1.59, 0.45, 0.55), (2.14, 0.28, 0.4), (2.65, 0.16, 0.3), (3.6, 0.08, 0.2)];

    public override float[] Play(Note note, Random random)
    {
        var sound = new float[Samples(Ring * 1.2 + 0.1)];
        foreach (var (ratio, level, ring) in s_skin)
            Modes.Add(sound, note.Pitch * ratio, level, Ring * ring, 0.4, time => 1 + Fall * Math.Exp(-time * 28));
        var skin = Filter.LowPass(500 + 2600 * note.Strength);
        for (var i = 0; i < Math.Min(sound.Length, Samples(0.08)); i++)
            sound[i] += Stick * 3 * skin.Next(Noise(random)) * MathF.Exp(-i / (0.009f * Rate));
        Modes.Soften(sound, 0.0015);
        for (var i = 0; i < sound.Length; i++)
            sound[i] *= note.Strength * 0.5f;
        return Close(sound);
    }
}
