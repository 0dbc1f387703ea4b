namespace Pack.Sounds;

/// <summary>
/// The hall around the players: eight paths of different length that feed each other. They never quite stand still, or the
/// hall would boom at some notes and swallow their neighbours.
/// </summary>
static class Room
{
    /// <summary>How much longer a path gets, in samples, and how often a second.</summary>
    const int Sway = 160;
    const double Pace = 0.15;

    static readonly int[] s_paths = [1487, 1753, 2011, 2293, 2647, 2999, 3347, 3701];

    /// <param name="source">What the room hears.</param>
    /// <param name="target">Left and right in turn; the answer is added.</param>
    /// <param name="seconds">Until it has died away.</param>
    public static void Answer(float[] source, float[] target, float seconds, bool loops)
    {
        if (seconds <= 0)
            return;
        const int before = Instrument.Rate / 60;
        const float dullness = 0.42f;
        var lines = Array.ConvertAll(s_paths, length => new float[length + Sway + 1]);
        var keep = Array.ConvertAll(s_paths, length => MathF.Pow(0.001f, length / (seconds * Instrument.Rate)));
        // Whole turns, so that a loop ends as it began.
        var turns = Array.ConvertAll(s_paths, length => Math.Ceiling(source.Length * Pace * s_paths[0] / length / Instrument.Rate));
        var at = new int[8];
        var dull = new float[8];
        var values = new float[8];
        var high = Filter.HighPass(180);
        // A loop's room has heard its end before it begins.
        var start = loops ? -Math.Min(source.Length, (int)(seconds * 1.2f * Instrument.Rate)) : 0;
        for (var i = start; i < source.Length; i++)
        {
            var heard = i - before;
            if (heard < 0 && loops)
                heard = (heard % source.Length + source.Length) % source.Length;
            var input = high.Next(heard >= 0 ? source[heard] : 0);
            var sum = 0f;
            for (var k = 0; k < 8; k++)
            {
                dull[k] =
                    Before(lines[k], at[k], s_paths[k] + Sway * Swing(turns[k] * i / source.Length + k / 8.0)) * (1 - dullness)
                    + dull[k] * dullness;
                values[k] = dull[k] * keep[k];
                sum += values[k];
            }
            for (var k = 0; k < 8; k++)
            {
                lines[k][at[k]] = values[k] - sum * 0.25f + ((k & 1) == 0 ? input : -input) * 0.3f;
                if (++at[k] == lines[k].Length)
                    at[k] = 0;
            }
            if (i < 0)
                continue;
            target[2 * i] += values[0] + values[2] - values[4] - values[6] + 0.3f * (values[1] - values[5]);
            target[2 * i + 1] += values[1] + values[3] - values[5] - values[7] + 0.3f * (values[2] - values[6]);
        }
    }

    /// <summary>From 0 to 1 and back at each turn.</summary>
    static float Swing(double turn) => (float)Math.Abs(2 * (turn - Math.Floor(turn)) - 1);

    /// <summary>What the path heard so many samples ago.</summary>
    static float Before(float[] line, int at, float samples)
    {
        var whole = (int)samples;
        var newer = at - whole;
        newer += newer < 0 ? line.Length : 0;
        var older = newer == 0 ? line.Length - 1 : newer - 1;
        return line[newer] + (samples - whole) * (line[older] - line[newer]);
    }
}
