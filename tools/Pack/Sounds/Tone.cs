namespace Pack.Sounds;

/// <summary>A plain soft tone that may glide: for signs of the interface, and horns in the distance.</summary>
public sealed class Tone : Instrument
{
    public float Attack = 0.006f;

    /// <summary>How fast it dies away after the attack; 0 holds it to its end.</summary>
    public float Fade = 1;

    /// <summary>Strength of the overtones.</summary>
    public float Bright = 0.2f;

    public override float[] Play(Note note, Random random)
    {
        var sound = new float[Samples(note.Seconds + 0.04)];
        var from = note.From > 0 ? note.From : note.Pitch;
        var phase = 0.0;
        for (var i = 0; i < sound.Length; i++)
        {
            var time = (float)i / Rate;
            var done = Math.Min(1, time / note.Seconds);
            phase += Math.Tau * from * Math.Pow(note.Pitch / from, done) / Rate;
            var level = Math.Min(1, time / Attack) * MathF.Exp(-Fade * 5 * done) * Math.Clamp((note.Seconds + 0.04f - time) / 0.04f, 0, 1);
            var tone = Math.Sin(phase);
            for (var k = 2; k < 8; k++)
                tone += Math.Pow(Bright, k * 0.7) * Math.Sin(k * phase);
            sound[i] = (float)tone * level * note.Strength * 0.4f;
        }
        return sound;
    }
}
