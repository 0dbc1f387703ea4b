namespace Pack.Sounds;

/// <summary>Brings a sound to its loudness and cuts the silence after an effect.</summary>
static class Mastering
{
    /// <summary>No sample is higher, so that the packed sound isn't either.</summary>
    const float Peak = 0.8f;

    public static float[] Finish(float[] sound, Score score)
    {
        for (var side = 0; side < 2; side++)
        {
            var channel = sound.AsSpan(side);
            // In a loop the filters must have heard its end before its beginning.
            var (low, high) = (Filter.HighPass(32), Filter.HighShelf(9000, -2));
            for (var i = Math.Max(0, channel.Length - Instrument.Rate) / 2 * 2; score.Loops && i < channel.Length; i += 2)
                high.Next(low.Next(channel[i]));
            low.Apply(channel, 2);
            high.Apply(channel, 2);
        }
        if (!score.Loops)
            sound = CutSilence(sound);
        var gain = MathF.Pow(10, (score.Loudness - Loudness.Of(sound, atMost: !score.Loops)) / 20);
        gain = Math.Min(gain, Peak / sound.Max(MathF.Abs));
        for (var i = 0; i < sound.Length; i++)
            sound[i] *= gain;
        return sound;
    }

    static float[] CutSilence(float[] sound)
    {
        var quiet = sound.Max(MathF.Abs) * 0.001f;
        var end = Array.FindLastIndex(sound, sample => MathF.Abs(sample) > quiet) / 2 * 2 + 2;
        var fade = Math.Min(end, Instrument.Rate / 5);
        for (var i = 0; i < fade; i++)
            sound[end - 1 - i] *= (float)i / fade;
        return sound[..end];
    }
}
