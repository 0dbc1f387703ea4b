namespace Pack.Sounds;

/// <summary>Moved air, cloth, paper, dust: noise through a band that wanders from the slide's pitch to the note's.</summary>
public sealed class Air : Instrument
{
    /// <summary>0.5 is a wide band, 10 whistles.</summary>
    public float Narrow = 1;

    /// <summary>Seconds until it is there; the rest of the note it takes to go.</summary>
    public float Attack = 0.01f;

    /// <summary>Crackles a second, as of paper; 0 is smooth.</summary>
    public float Grain;

    public override float[] Play(Note note, Random random)
    {
        var sound = new float[Samples(note.Seconds)];
        var band = new Filter();
        var second = new Filter();
        var from = note.From > 0 ? note.From : note.Pitch;
        var grain = 1f;
        for (var i = 0; i < sound.Length; i++)
        {
            var time = (float)i / Rate;
            var done = time / note.Seconds;
            if (i % 32 == 0)
            {
                var pitch = from * MathF.Pow(note.Pitch / from, done);
                band.SetBand(pitch, Narrow);
                second.SetBand(pitch * 1.2, Narrow);
            }
            if (Grain > 0)
                grain = random.NextSingle() < Grain / Rate ? 0.4f + random.NextSingle() : grain * 0.9985f;
            var level = time < Attack ? time / Attack : MathF.Pow(1 - (time - Attack) / (note.Seconds - Attack), 2);
            sound[i] = second.Next(band.Next(Noise(random))) * grain * level * note.Strength * MathF.Sqrt(Narrow + 1);
        }
        return Close(sound, 0.004);
    }
}
