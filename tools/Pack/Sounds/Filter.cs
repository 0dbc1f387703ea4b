/*
 * Shapes sound one sample at a time with two poles and two zeros. The factories and setters turn a
 * pitch into coefficients through Angle and store them through Set, and Next runs them over the
 * last two inputs and outputs. Since that memory belongs to the instance, each stream of sound
 * needs a filter of its own.
 */
namespace Pack.Sounds;

/// <summary>A filter of second order. Changing its pitch while it runs is fine.</summary>
sealed class Filter
{
    /// <summary>
    /// With _b0 = 1 and the rest 0, a new filter passes sound unchanged until it is set.
    /// </summary>
    double _b0 = 1, _b1, _b2, _a1, _a2, _x1, _x2, _y1, _y2;

    public static Filter LowPass(double hertz, double q = 0.707) => new Filter().SetLowPass(hertz, q);

    public static Filter HighPass(double hertz, double q = 0.707)
    {
        var (cos, alpha) = Angle(hertz, q);
        return new Filter().Set((1 + cos) / 2, -(1 + cos), (1 + cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
    }

    public static Filter Peak(double hertz, double q, double decibels)
    {
        var (cos, alpha) = Angle(hertz, q);
        // The gain works once above and once below the fraction, hence 40 and not 20: at 6
        // decibels it is 1.41, and its square doubles the middle.
        var gain = Math.Pow(10, decibels / 40);
        return new Filter().Set(1 + alpha * gain, -2 * cos, 1 - alpha * gain, 1 + alpha / gain, -2 * cos, 1 - alpha / gain);
    }

    public static Filter HighShelf(double hertz, double decibels)
    {
        var (cos, alpha) = Angle(hertz, 0.707);
        // The lowest tones keep their level, while the highest get the square of gain, the full
        // decibels.
        var gain = Math.Pow(10, decibels / 40);
        var root = 2 * Math.Sqrt(gain) * alpha;
        var sum = gain + 1 + (gain - 1) * cos;
        var difference = gain + 1 - (gain - 1) * cos;
        return new Filter().Set(
            gain * (sum + root), -2 * gain * (gain - 1 + (gain + 1) * cos), gain * (sum - root),
            difference + root, 2 * (gain - 1 - (gain + 1) * cos), difference - root);
    }

    public Filter SetLowPass(double hertz, double q = 0.707)
    {
        var (cos, alpha) = Angle(hertz, q);
        return Set((1 - cos) / 2, 1 - cos, (1 - cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
    }

    /// <summary>Lets a band through, at full level in its middle.</summary>
    public Filter SetBand(double hertz, double q)
    {
        var (cos, alpha) = Angle(hertz, q);
        return Set(alpha, 0, -alpha, 1 + alpha, -2 * cos, 1 - alpha);
    }

    public float Next(float x)
    {
        var y = _b0 * x + _b1 * _x1 + _b2 * _x2 - _a1 * _y1 - _a2 * _y2;
        // The older value must move first, or both would hold the newest sample.
        _x2 = _x1;
        _x1 = x;
        _y2 = _y1;
        _y1 = y;
        return (float)y;
    }

    /// <summary>
    /// With a stride of 2 it filters one channel of interleaved stereo; slice the span to begin at
    /// the other.
    /// </summary>
    public void Apply(Span<float> sound, int stride = 1)
    {
        for (var i = 0; i < sound.Length; i += stride)
            sound[i] = Next(sound[i]);
    }

    static (double Cos, double Alpha) Angle(double hertz, double q)
    {
        // The clamp stays below half the sample rate, so the sine, and with it alpha, remains
        // positive for a positive q.
        var angle = Math.Tau * Math.Clamp(hertz, 10, Instrument.Rate * 0.45) / Instrument.Rate;
        return (Math.Cos(angle), Math.Sin(angle) / (2 * q));
    }

    /// <summary>
    /// Divides by a0 so that Next need not. It leaves the remembered samples alone, which lets
    /// SetBand retune a running filter without a restart.
    /// </summary>
    Filter Set(double b0, double b1, double b2, double a0, double a1, double a2)
    {
        _b0 = b0 / a0;
        _b1 = b1 / a0;
        _b2 = b2 / a0;
        _a1 = a1 / a0;
        _a2 = a2 / a0;
        return this;
    }
}
