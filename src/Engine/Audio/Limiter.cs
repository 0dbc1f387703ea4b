namespace Engine;

/// <summary>
/// Keeps the sum of many sounds from distorting: what would be too loud is turned down at once and comes back
/// slowly. What isn't passes untouched.
/// </summary>
sealed class Limiter
{
    const float Ceiling = 0.9f;
    const float Recovery = 6f / AudioMix.Rate;

    float _gain = 1;

    public void Apply(Span<float> frames)
    {
        for (var i = 0; i < frames.Length; i += 2)
        {
            var peak = MathF.Max(MathF.Abs(frames[i]), MathF.Abs(frames[i + 1]));
            if (_gain < 1)
                _gain = _gain > 0.999f ? 1 : _gain + (1 - _gain) * Recovery;
            if (peak * _gain > Ceiling)
                _gain = Ceiling / peak;
            if (_gain == 1)
                continue;
            frames[i] *= _gain;
            frames[i + 1] *= _gain;
        }
    }
}
