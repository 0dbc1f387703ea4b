/*
 * Plays a note as a sine with three overtones plus filtered noise for the breath. Play updates the
 * slow movements of pitch every 32 samples and sums the tone sample by sample, while Level shapes
 * loudness from attack to the end of the release. The random draws happen in a fixed order, so an
 * equally seeded Random gives the same sound.
 */
namespace Pack.Sounds;

/// <summary>A bamboo flute: few overtones, breath in the tone, and a vibrato that comes only when a note is held.</summary>
public sealed class Flute : Instrument
{
    const float Release = 0.16f;

    public float Breath = 0.35f;

    /// <summary>In cents.</summary>
    public float Vibrato = 14;

    /// <summary>Seconds until the tone stands.</summary>
    public float Attack = 0.07f;

    /// <summary>How strong the overtones are.</summary>
    public float Bright = 0.5f;

    public override float[] Play(Note note, Random random)
    {
        var sound = new float[Samples(note.Seconds + Release)];
        var tube = new Filter().SetBand(note.Pitch * 1.01, 9);
        var hiss = new Filter().SetBand(Math.Min(note.Pitch * 3.2, 7000), 1.4);
        var phase = 0f;
        var wander = 0f;
        var pitch = 0f;
        var shake = 0f;
        var rate = 4.6f + random.NextSingle() * 0.7f;
        for (var i = 0; i < sound.Length; i++)
        {
            if (i % 32 == 0)
            {
                var time = (float)i / Rate;
                // Vibrato begins after 0.28 s and is full about 0.45 s later.
                shake = MathF.Sin(MathF.Tau * rate * time) * Math.Clamp((time - 0.28f) * 2.2f, 0, 1);
                wander += (Noise(random) * 0.11f - wander) * 0.02f;
                // 1200 cents make an octave. The note starts 35 cents flat, and after 0.1 s less
                // than 2 of them are left.
                pitch = note.Pitch * MathF.Pow(2, (Vibrato * shake + 160 * wander - 35 * MathF.Exp(-time * 30)) / 1200);
                if (note.From > 0)
                    pitch *= MathF.Pow(note.From / note.Pitch, MathF.Exp(-time * 28));
            }
            // Phase is summed in turns, so a change of pitch makes no jump; dropping whole turns
            // keeps the float precise.
            phase += pitch / Rate;
            phase -= MathF.Floor(phase);
            // The overtones of a sine are found without another sine.
            var (sin, cos) = MathF.SinCos(MathF.Tau * phase);
            var (sin2, cos2) = (2 * sin * cos, 1 - 2 * sin * sin);
            var power = Bright * (0.5f + note.Strength) * (1 + 0.15f * shake);
            var tone = sin + power * (0.42f * sin2 + 0.22f * (sin * cos2 + cos * sin2) + 0.14f * sin2 * cos2);
            var air = Noise(random);
            var breath = Breath * (0.9f * tube.Next(air) + 0.1f * hiss.Next(air));
            sound[i] = Level(note, i) * (1 + 0.06f * shake) * note.Strength * 0.4f * (tone + breath);
        }
        return sound;
    }

    float Level(Note note, int sample)
    {
        var time = (float)sample / Rate;
        // Both ramps are multiplied, so a note shorter than its attack still fades out to silence.
        var level = MathF.Min(1, time / Attack) * MathF.Min(1, (note.Seconds + Release - time) / Release);
        var held = Math.Clamp(time / note.Seconds, 0, 1);
        // The cubic rounds the ramps' corners. The last factor swells from 0.82 to 1 in mid-note
        // and back.
        return level * level * (3 - 2 * level) * (0.82f + 0.72f * held * (1 - held));
    }
}
