namespace Client.Core;

/// <summary>A float with its last samples: their average, and whether the value rises or falls.</summary>
public struct FloatValue
{
    public const int TREND_CONSTANT = 0, TREND_DECREASING = 1, TREND_INCREASING = 2;
    const int DefaultCount = 10;

    float[]? _samples;
    int _latest;
    float _value;

    public FloatValue(float value, int sampleCount = DefaultCount)
    {
        Resize(sampleCount, 0);
        Add(value);
    }

    public static implicit operator FloatValue(float value) => new(value);

    public float Value
    {
        readonly get => _value;
        set => Add(value);
    }

    public float PrevValue { get; private set; }
    public float Sum { get; private set; }
    public float Average { get; private set; }

    /// <summary>Where the present trend began.</summary>
    public float TrendValue { get; private set; }
    public int TrendDirection { get; private set; }

    public int SampleCount
    {
        readonly get => _samples?.Length ?? 0;
        set
        {
            value = Math.Max(value, 1);
            if (value != SampleCount)
                Resize(value, 0);
        }
    }

    /// <summary>Takes the value as the latest sample; returns the new average.</summary>
    public float Add(float value)
    {
        if (SampleCount == 0)
            Resize(DefaultCount, 0);
        PrevValue = _value;
        _value = value;
        var trend = value < PrevValue ? TREND_DECREASING : TREND_INCREASING;
        if (FloatUtil.Equal(value, PrevValue))
            trend = TREND_CONSTANT;
        if (trend != TrendDirection)
        {
            TrendDirection = trend;
            TrendValue = value;
        }
        _latest = (_latest + 1) % SampleCount;
        _samples![_latest] = value;
        Sum = 0;
        foreach (var sample in _samples)
            Sum += sample;
        return Average = Sum / SampleCount;
    }

    /// <summary>Puts the value in place of the latest sample.</summary>
    public float Replace(float value)
    {
        _latest = (_latest > 0 ? _latest : SampleCount) - 1;
        return Add(value);
    }

    /// <summary>A sample, the oldest at 0.</summary>
    public readonly float Peek(int index)
    {
        var at = SampleCount == 0 ? -1 : (index + _latest + 1) % SampleCount;
        if (at >= 0)
            return _samples![at];
        Debug.LogError($"Peek index out of range: {at}, {SampleCount}");
        return -1;
    }

    /// <summary>Begins anew from the value; <see cref="Sum"/> follows with the next sample.</summary>
    public void Clear(float value)
    {
        _samples?.AsSpan().Fill(value);
        _value = PrevValue = Average = TrendValue = value;
        TrendDirection = TREND_CONSTANT;
        _latest = -1;
    }

    public void Resize(int size, float fill)
    {
        var old = SampleCount;
        Array.Resize(ref _samples, size);
        if (old > 0 && size > old)
            _samples.AsSpan(old).Fill(fill);
        _latest = -1;
    }
}
