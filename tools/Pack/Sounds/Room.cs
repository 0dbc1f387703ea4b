namespace Pack.Sounds;

/// <summary>The hall around the players: eight paths of different length that feed each other.</summary>
static class Room
{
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
        var lines = Array.ConvertAll(s_paths, length => new float[length]);
        var keep = Array.ConvertAll(s_paths, length => MathF.Pow(0.001f, length / (seconds * Instrument.Rate)));
        var (at, dull, values) = (new int[8], new float[8], new float[8]);
        var high = Filter.HighPass(180);
        // A loop's room has heard its end before it begins.
        var start = loops ? -Math.Min(source.Length, (int)(seconds * 1.2f * Instrument.Rate)) : 0;
        for (var i = start; i < source.Length; i++)
        {
            var heard = i - before;
            var input = high.Next(heard >= 0 ? source[heard] : loops ? source[(heard % source.Length + source.Length) % source.Length] : 0);
            var sum = 0f;
            for (var k = 0; k < 8; k++)
            {
                dull[k] = lines[k][at[k]] * (1 - dullness) + dull[k] * dullness;
                values[k] = dull[k] * keep[k];
                sum += values[k];
            }
            for (var k = 0; k < 8; k++)
            {
                lines[k][at[k]] = values[k] - sum * 0.25f + ((k & 1) == 0 ? input : -input) * 0.35f;
                if (++at[k] == lines[k].Length)
                    at[k] = 0;
            }
            if (i < 0)
                continue;
            target[2 * i] += values[0] + values[2] - values[4] - values[6] + 0.3f * (values[1] - values[5]);
            target[2 * i + 1] += values[1] + values[3] - values[5] - values[7] + 0.3f * (values[2] - values[6]);
        }
    }
}
