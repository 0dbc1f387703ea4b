/*
 * Scales and moves the flat meshes that show a range on the ground. OnCreate notes the template's
 * own scale, which later sizes multiply, so it must run before setWidth or setLength. Repeated
 * calls then start from that scale instead of piling up.
 */
using System.Numerics;

namespace Client.Rules;

/// <summary>A flat mesh that is as wide as it is long.</summary>
public abstract class RoundMeshRangeTag : _APTBBasicRangeTagMono
{
    [Field] public Transform? meshIndicator;

    float _unit;

    public override void setWidth(float width) =>
        meshIndicator?.LocalScale = meshIndicator.LocalScale with { X = _unit * width, Z = _unit * width };

    protected override void OnCreate() => _unit = meshIndicator?.LocalScale.Z ?? 0;
}

[TemplateComponent]
public sealed class PTBCircleMeshIndicatorMono : RoundMeshRangeTag;

[TemplateComponent]
public sealed class PTBBuildingDefaultRangeMono : RoundMeshRangeTag;

[TemplateComponent]
public sealed class PTBPointMeshIndicatorMono : RoundMeshRangeTag
{
    public override void setTargetRelativePos(Vector3 pos, float minDis)
    {
        // Turns the position into the tag's own frame, where Z points forward, so that minDis
        // limits the forward distance.
        var own = Vector3.Transform(pos, Quaternion.Inverse(Transform.Rotation));
        meshIndicator?.LocalPosition = own with { Z = MathF.Max(own.Z, minDis) };
    }
}

/// <summary>Begins at the caster and grows forward.</summary>
[TemplateComponent]
public sealed class PTBRectMeshIndicatorMono : ReachingRangeTag
{
    [Field] public Transform? meshIndicator;

    Vector3 _unit, _origin;

    public override void setWidth(float width) => meshIndicator?.LocalScale = meshIndicator.LocalScale with { X = _unit.X * width };

    public override void setLength(float length)
    {
        var scale = Limited(length) * _unit.Z;
        meshIndicator?.LocalScale = meshIndicator.LocalScale with { Z = scale };
        // The mesh grows both ways from its middle, so half the scale moves it forward: a limited
        // length of 4 at a unit of 0.5 gives scale 2 and a shift of 1.
        meshIndicator?.LocalPosition = _origin + Vector3.UnitZ * scale / 2;
    }

    protected override void Reach(float distance) => setLength(distance);
    protected override void OnCreate()
    {
        _unit = meshIndicator?.LocalScale ?? default;
        _origin = meshIndicator?.LocalPosition ?? default;
    }
}
