namespace Pack.Sounds;

/// <summary>A block or a bowl of wood, or a hoof on stone: short, dry, almost without pitch.</summary>
public sealed class Wood : Instrument
{
    public float Ring = 0.09f;

    /// <summary>0 is a muffled knock, 1 a clack.</summary>
    public float Bright = 0.4f;

    public override float[] Play(Note note, Random random)
    {
        var sound = new float[Samples(Ring * 1.5 + 0.05)];
        Modes.Add(sound, note.Pitch, 1, Ring);
        Modes.Add(sound, note.Pitch * 1.51, 0.35, Ring * 0.7);
        Modes.Add(sound, note.Pitch * 2.57, 0.5 * Bright, Ring * 0.45);
        Modes.Add(sound, note.Pitch * 4.1, 0.3 * Bright * Bright, Ring * 0.25);
        var knock = Filter.LowPass(900 + 5000 * Bright);
        for (var i = 0; i < sound.Length; i++)
            sound[i] = (sound[i] + 0.8f * knock.Next(Noise(random)) * MathF.Exp(-i / (0.004f * Rate))) * note.Strength * 0.45f;
        Modes.Soften(sound, 0.001);
        return Close(sound);
    }
}
