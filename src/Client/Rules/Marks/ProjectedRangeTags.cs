/*
 * Draws the ground marks of skill ranges with a projector, whose size, aspect, angle and position
 * the setters change. OnCreate takes the projector's first size as the measure that later widths
 * and lengths multiply, so it must run before the setters; until then _unit is zero and sizes come
 * out as zero. Sector and rectangle get Reach from their base while they follow the aim, and cut
 * their reach with Limited; point and circle take widths uncut.
 */
using System.Numerics;

namespace Client.Rules;

[TemplateComponent]
public sealed class PTBSectorIndicatorMono : ReachingRangeTag
{
    [Field] public Projector? projector;

    float _unit;

    public override void setWidth(float width) => projector?.OrthographicSize = _unit * Limited(width);
    public override void setAngle(float angle) => projector?.Angle = angle;

    protected override void Reach(float distance) => setWidth(distance);
    /// <summary>
    /// Doubled, so that a width of 0.5 gives the size the projector began with: size 3 makes _unit
    /// 6, and 6 * 0.5 is 3. The product is taken before the ??, so a missing projector gives 0.
    /// </summary>
    protected override void OnCreate() => _unit = 2 * projector?.OrthographicSize ?? 0;
}

/// <summary>Begins at the caster and grows forward.</summary>
[TemplateComponent]
public sealed class PTBRectIndicatorMono : ReachingRangeTag
{
    [Field] public Projector? projector;

    // X is the width and Y the length.
    Vector2 _unit, _size;
    Vector3 _origin;

    public override void setWidth(float width)
    {
        // Half the width, to go with _size.Y, which setLength makes half the length. The limit
        // cuts the length only, not this.
        _size.X = width * 0.5f * _unit.X;
        projector?.AspectRatio = _size.Y > 0 ? _size.X / _size.Y : 0;
    }

    public override void setLength(float length)
    {
        if (projector == null)
            return;
        projector.OrthographicSize = _size.Y = _unit.Y * Limited(length) * 0.5f;
        // Worked out here and in setWidth, so the two may be called in either order. A length of 0
        // gives 0 instead of a division by zero.
        projector.AspectRatio = _size.Y > 0 ? _size.X / _size.Y : 0;
        // OrthographicSize is half the height, so moving the centre forward by it keeps the near
        // edge at _origin while the far one moves out.
        projector.Transform.LocalPosition = _origin + Vector3.UnitZ * _size.Y;
    }

    protected override void Reach(float distance) => setLength(distance);

    protected override void OnCreate()
    {
        if (projector == null)
            return;
        // With size 2 and aspect 0.5 this is (4, 8). Length 1 then makes _size.Y 4 and width 1
        // makes _size.X 2, which gives the aspect 0.5 again.
        _size = _unit = new Vector2(1, 1 / projector.AspectRatio) * 2 * projector.OrthographicSize;
        _origin = projector.Transform.LocalPosition;
    }
}

[TemplateComponent]
public sealed class PTBPointIndicatorMono : _APTBBasicRangeTagMono
{
    [Field] public Projector? projector;

    float _unit;

    public override void setWidth(float width) => projector?.OrthographicSize = _unit * width;
    public override void setTargetRelativePos(Vector3 pos, float minDis) => projector?.Transform.LocalPosition = pos;

    protected override void OnCreate() => _unit = 2 * projector?.OrthographicSize ?? 0;
}

[TemplateComponent]
public sealed class PTBCircleRangeTagMono : _APTBBasicRangeTagMono
{
    [Field] public Projector? projector;

    float _unit;

    /// <summary>
    /// Keeps the Y of the direction, which the base would set to 0, so a circle can tilt.
    /// </summary>
    public override void setForward(Vector3 dir) => Look(dir);

    public override void setWidth(float width)
    {
        if (projector != null)
        {
            projector.OrthographicSize = _unit * width;
            Transform.LocalScale = new Vector3(width, 0, width);
        }
    }

    protected override void OnCreate() => _unit = 2 * projector?.OrthographicSize ?? 0;
}
