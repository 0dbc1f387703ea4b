/*
 * Turns ranges relative to this object into world rectangles and registers them with BattlePosMgr
 * while the object is enabled. The ranges are either measured once from the model's area on
 * creation or taken as they were set.
 */
using System.Numerics;

namespace Client.Actors;

/// <summary>Marks where soldiers wade: as far as the model beside it reaches, or in the ranges around it that it is given.</summary>
[TemplateComponent]
public sealed class BattleRiverRangeMono : Behaviour
{
    public bool isAutoCalRiverRange = true;
    public Vector2 localRiverRangeX, localRiverRangeZ;

    /// <summary>Further ones, each as two values of x and two of z.</summary>
    public List<Vector4> localRiverRects = [];

    Vector4[] _registered = [];

    protected override void OnCreate()
    {
        // Without a model to measure, the ranges that were set stay in force.
        if (!isAutoCalRiverRange || Object.Get<Model>() is not { Area: var area })
            return;
        // Relative to the object: at x = 10, an area from 8 to 13 gives -2 to 3.
        var (low, high) = (area.Min - Transform.Position, area.Max - Transform.Position);
        (localRiverRangeX, localRiverRangeZ) = (new(low.X, high.X), new(low.Z, high.Z));
        BattleLog.Trace($"河流自动计算局部范围X:{localRiverRangeX},Z:{localRiverRangeZ}");
    }

    protected override void OnEnable()
    {
        var place = Transform.Position;
        Vector4[] own =
        [
            new(localRiverRangeX.X, localRiverRangeX.Y, localRiverRangeZ.X, localRiverRangeZ.Y),
            .. isAutoCalRiverRange ? [] : localRiverRects,
        ];
        // Kept as registered, because removal goes by equal values: if the object has moved since,
        // rectangles worked out again would not match.
        _registered = Array.ConvertAll(own, rect => Ordered(rect) + new Vector4(place.X, place.X, place.Z, place.Z));
        foreach (var rect in _registered)
        {
            BattlePosMgr.instance.regRiverPosRange(rect);
            BattleLog.Trace($"注册河流世界范围Rect{rect}");
        }
    }

    protected override void OnDisable()
    {
        foreach (var rect in _registered)
        {
            BattlePosMgr.instance.unregRiverPosRange(rect);
            BattleLog.Trace($"取消注册河流世界范围Rect:{rect}");
        }
    }

    /// <summary>
    /// BattlePosMgr finds nothing in a range that runs backwards, so (3, -2, 0, 5) becomes (-2, 3,
    /// 0, 5).
    /// </summary>
    static Vector4 Ordered(Vector4 rect) =>
        new(MathF.Min(rect.X, rect.Y), MathF.Max(rect.X, rect.Y), MathF.Min(rect.Z, rect.W), MathF.Max(rect.Z, rect.W));
}
