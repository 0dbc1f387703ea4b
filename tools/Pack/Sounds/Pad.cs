/*
 * Adds up four slightly detuned readings of one wave and lays a slow swell over the sum. Play has
 * Table draw a single period for the note's pitch, steps through it at four speeds, and shapes the
 * whole at the end. Chance only sets where each reading starts, in the wave and in its slow drift.
 */
namespace Pack.Sounds;

/// <summary>Many soft bowed strings far away: slow to come and slow to go.</summary>
public sealed class Pad : Instrument
{
    const int TableSize = 2048;

    public float Attack = 1.2f;
    public float Release = 1.8f;

    /// <summary>How strong the overtones are.</summary>
    public float Bright = 0.35f;

    public override float[] Play(Note note, Random random)
    {
        var sound = new float[Samples(note.Seconds + Release)];
        var table = Table(note.Pitch);
        for (var player = 0; player < 4; player++)
        {
            // The four lie 4.5 cents apart: -6.75, -2.25, 2.25 and 6.75 around the pitch.
            var pitch = note.Pitch * MathF.Pow(2, (player - 1.5f) * 4.5f / 1200);
            var phase = random.NextDouble() * TableSize;
            var drift = random.NextSingle() * MathF.Tau;
            var rate = 0.13f + 0.05f * player;
            var step = 0.0;
            for (var i = 0; i < sound.Length; i++)
            {
                if (i % 256 == 0)
                    step = pitch * (1 + 0.0007f * MathF.Sin(drift + MathF.Tau * rate * i / Rate)) * TableSize / Rate;
                var at = (int)phase;
                var part = (float)(phase - at);
                sound[i] += table[at] + part * (table[at + 1] - table[at]);
                phase += step;
                if (phase >= TableSize)
                    phase -= TableSize;
            }
        }
        for (var i = 0; i < sound.Length; i++)
        {
            var time = (float)i / Rate;
            // The fall begins at note.Seconds even if the rise isn't done: with the default times,
            // a note held for 0.6 seconds turns at 0.96 seconds, at level 0.8.
            var level = Math.Min(Math.Min(1, time / Attack), (note.Seconds + Release - time) / Release);
            sound[i] *= level * level * (3 - 2 * level) * note.Strength * 0.11f;
        }
        return sound;
    }

    float[] Table(float pitch)
    {
        var table = new float[TableSize + 1];
        for (var k = 1; k <= 14 && k * pitch < 6000; k++)
        {
            var level = MathF.Pow(k, -1.1f - 1.4f * (1 - Bright)) / (1 + MathF.Pow(k * pitch / 1800, 2));
            for (var i = 0; i < TableSize; i++)
                table[i] += level * MathF.Sin(MathF.Tau * k * i / TableSize + k * k);
        }
        // Play reads table[at + 1] with at up to 2047, so the first value stands once more behind
        // the last.
        table[TableSize] = table[0];
        return table;
    }
}
