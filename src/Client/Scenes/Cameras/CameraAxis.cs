namespace Client.Scenes;

/// <summary>
/// One direction of a view over the ground. Input moves the data centre freely; the camera shows the real one, which
/// follows it up to the elastic edge and beyond that ever less, so that it never gets to the limit.
/// </summary>
sealed class CameraAxis
{
    (float Min, float Max) _limit, _elastic, _glide;
    float _lock;

    public float Center { get; set; }
    public float Size { get; private set; }
    public float Real => ToReal(Center);
    public bool CanMove => Size < _limit.Max - _limit.Min;

    /// <summary>The nearest centre that shows nothing beyond the elastic edges; this one if more than they hold is seen.</summary>
    public float Rest
    {
        get
        {
            if (_elastic.Max - _elastic.Min <= Size)
                return Center;
            if (Center - Size / 2 < _elastic.Min)
                return _elastic.Min + Size / 2;
            return Center + Size / 2 > _elastic.Max ? _elastic.Max - Size / 2 : Center;
        }
    }

    /// <summary>Too far out for a glide to go on.</summary>
    public bool IsOut => CanMove && (Center - Size / 2 < _glide.Min || Center + Size / 2 > _glide.Max);

    public void SetElastic(float min, float length) => _elastic = (min, min + length);

    /// <param name="glideShare">How far a glide may run into the elastic margin, of its width.</param>
    public void SetLimit(float min, float length, float glideShare)
    {
        _limit = (min, min + length);
        var elastic = _elastic.Max - _elastic.Min;
        var start = _elastic.Min - glideShare * MathF.Abs(min - _elastic.Min);
        _glide = (start, start + elastic + glideShare * MathF.Abs(length - elastic));
    }

    /// <summary>If as much is seen as there is, the view stays where it is now.</summary>
    public void SetSize(float size)
    {
        Size = size;
        _lock = Center;
    }

    /// <summary>Moves on as far as a glide may, and says whether it may go on.</summary>
    public bool Glide(float center)
    {
        if (IsOut)
            return false;
        Center = center;
        if (!IsOut)
            return true;
        // The same edge whatever the length of the frame that went past it.
        Center = Center - Size / 2 < _glide.Min ? _glide.Min + Size / 2 : _glide.Max - Size / 2;
        return false;
    }

    public float ToData(float real)
    {
        var half = Size / 2;
        if (!CanMove)
            return _lock;
        if (real - half < _elastic.Min)
            return _elastic.Min + half - Stretch(_elastic.Min - real + half, _elastic.Min - _limit.Min);
        if (real + half > _elastic.Max)
            return _elastic.Max - half + Stretch(real + half - _elastic.Max, _limit.Max - _elastic.Max);
        return real;
    }

    float ToReal(float data)
    {
        var half = Size / 2;
        if (!CanMove)
            return _lock;
        if (data - half < _elastic.Min)
            return _elastic.Min + half - Yield(_elastic.Min - data + half, _elastic.Min - _limit.Min);
        if (data + half > _elastic.Max)
            return _elastic.Max - half + Yield(data + half - _elastic.Max, _limit.Max - _elastic.Max);
        return data;
    }

    static float Yield(float overshoot, float margin) => margin > 0 ? margin * overshoot / (margin + overshoot) : 0;

    static float Stretch(float shown, float margin) => shown < margin ? margin * shown / (margin - shown) : 0;
}
