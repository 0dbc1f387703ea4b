using System.Numerics;

namespace Client.Actors;

public static partial class BattleUtils
{
    const float CheckHeight = 15;

    /// <summary>The ground above or below a place; the place itself, level, where there is none within the height.</summary>
    public static Vector3 getGroundPoint(Vector3 pos, float checkHeight, int groundLayer, out Vector3 normal, out int hitCount)
    {
        var isFound = Rays.Cast(new Ray(pos + Vector3.UnitY * checkHeight, -Vector3.UnitY), out var hit, groundLayer, 2 * checkHeight);
        (normal, hitCount) = isFound ? (hit.Normal, 1) : (Vector3.UnitY, 0);
        return isFound ? hit.Point : pos;
    }

    public static Vector3 getGroundPoint(Vector3 pos, float checkHeight, int groundLayer, out Vector3 normal) =>
        getGroundPoint(pos, checkHeight, groundLayer, out normal, out _);
    public static Vector3 getGroundPoint(Vector3 pos, float checkHeight = CheckHeight, int groundLayer = ResCommon.MASK_GROUND) =>
        getGroundPoint(pos, checkHeight, groundLayer, out _);

    /// <returns>Whether there is ground.</returns>
    public static bool getGroundPointAndNormal(
        Vector3 pos, out Vector3 hitPos, out Vector3 normal, float checkHeight = CheckHeight, int groundLayer = ResCommon.MASK_GROUND)
    {
        hitPos = getGroundPoint(pos, checkHeight, groundLayer, out normal, out var hitCount);
        return hitCount > 0;
    }

    /// <summary>What is left of a way along a slope.</summary>
    public static Vector3 OnSlope(this Vector3 way, Vector3 normal) => way - Vector3.Dot(way, normal) * normal;

    /// <summary>Its model begins to load. For an unknown id it is a stand-in without any life.</summary>
    public static QXActor createActor(long actorId, long hp)
    {
        if (GRefdataCoreMgr.instance.actorRefCore.getRef(actorId) is { } row)
            return new QXActor(
                actorId, row.model_type, row.model, hp, row.attack_range / 100f, row.attack_interval, row.attack_trigger_time);
        Debug.LogError($"要创建的角色在配表里找不到：{actorId}，创建默认角色");
        return new QXActor(
            -1, EModelType.MODEL_3D_GPUSKIN, new GActorIndex(101, 1010), hp: 0, attackRange: 5, attackInterval: 0.6f, attackTriggerTime: 0);
    }

    public static long Random(long[]? values) =>
        values is { Length: > 0 }
            ? values[System.Random.Shared.Next(values.Length)]
            : throw new ArgumentException("there is nothing to pick from", nameof(values));

    public static float Between(float min, float max) => min + (max - min) * System.Random.Shared.NextSingle();
}
