/*
 * Remembers where the actor starts and ends relative to a centre, and turns a blend of the two
 * back into a world position. The setters convert through ToOffset and the getters through
 * ToWorld, and both first pass the centre to Checked. Set both offsets before asking for a blend,
 * because an offset that was not set is zero, which means the centre itself.
 */
using System.Numerics;

namespace Client.Actors;

// Its place in an army's formation, from a start to an end, in the space of the army's centre and without height.
public sealed partial class QXActor
{
    const string NoArmyCenter = "没有设置ArmyCenter，但是调用了OffsetToCenter相关的函数", NoCenter = "调用了OffsetToCenter相关的函数，但是传入的_centerTsf为空";

    Vector3 _startOffset, _endOffset;

    public Transform? armyCenter { get; set; }

    public void setStartOffsetToCenter() => setStartOffsetToCenterByValue(pos);
    /// <summary>
    /// Without a centre ToOffset gives null, so the former offset stays.
    /// </summary>
    public void setStartOffsetToCenterByValue(Vector3 worldPos) =>
        _startOffset = ToOffset(armyCenter, worldPos, NoArmyCenter) ?? _startOffset;
    public void setEndOffsetToCenterByValue(Vector3 worldPos) => setEndOffsetToCenterByValue(armyCenter, worldPos);
    public void setEndOffsetToCenterByValue(Transform? centerTsf, Vector3 worldPos) =>
        _endOffset = ToOffset(centerTsf, worldPos, NoCenter) ?? _endOffset;

    public Vector3 getPositionWithOffsetToCenter(Vector3 localPos) => ToWorld(armyCenter, localPos, NoArmyCenter);
    public Vector3 getPositionByEndOffsetToCenter() => getPositionWithOffsetToCenter(_endOffset);
    public Vector3 getPositionWithOffsetToCenterByT(float t) => getPositionWithOffsetToCenterByT(armyCenter, t);

    /// <summary>
    /// A t outside 0 to 1 is clamped: 1.5 gives the end offset, 0.25 a quarter of the way.
    /// </summary>
    public Vector3 getPositionWithOffsetToCenterByT(Transform? centerTsf, float t) =>
        ToWorld(centerTsf, Vector3.Lerp(_startOffset, _endOffset, Math.Clamp(t, 0, 1)), NoCenter);

    static Vector3? ToOffset(Transform? center, Vector3 place, string complaint) =>
        Checked(center, complaint)?.InverseTransformPoint(place).SetY(0);

    /// <summary>
    /// The result lies at world height 0, but the fallback for a missing centre is pos with its own
    /// height.
    /// </summary>
    Vector3 ToWorld(Transform? center, Vector3 offset, string complaint) =>
        Checked(center, complaint)?.TransformPoint(offset).SetY(0) ?? pos;

    static Transform? Checked(Transform? center, string complaint)
    {
        if (center.Exists())
            return center;
        Debug.LogError(complaint);
        return null;
    }
}
