/*
 * Keeps a lookup from battle positions to transforms, and a list of river rectangles in world
 * coordinates. Tag components enter their own transform when they are enabled and take it out when
 * disabled; river components do the same with their rectangles. Queries read an anchor's position
 * at the moment of the call, so an anchor that moves is followed.
 */
using System.Numerics;

namespace Client.Actors;

public enum EBattlePosition
{
    NONE, PHASE1_INIT_CAMERA_POS, PHASE1_INIT_CAMERA_FOCUS,
    PHASE1_SELF_INIT = 100, PHASE1_SELF_MOVE_TO = 200, PHASE1_ENEMY_INIT = 300, PHASE1_MOVE_CAMERA_POS = 400,
    PHASE1_MOVE_CAMERA_FOCUS = 500,
    /// <summary>
    /// Members without a number count on from the one before: the two camera places here are 501
    /// and 502, so a member put in ahead of them shifts both.
    /// </summary>
    PHASE2_INIT_CAMERA_POS, PHASE2_INIT_CAMERA_FOCUS, PHASE2_SELF_INIT = 600, PHASE2_SELF_MOVE_TO = 700, PHASE2_ENEMY_INIT = 800,
    PHASE3_INIT_CAMERA_POS = 810, PHASE3_INIT_CAMERA_FOCUS, PHASE3_SELF_INIT = 900, PHASE3_SELF_CHANGE_OUT = 1000,
    PHASE3_SELF_CHANGE_IN = 1100,
    PHASE3_ENEMY_INIT = 1200, PHASE3_FIGHT = 1300, PHASE3_ENEMY_FLEE_OUT = 1400,
}

/// <summary>The places and rivers of the field, as its active objects have marked them.</summary>
public sealed class BattlePosMgr : PTBSingleton<BattlePosMgr>
{
    readonly Dictionary<EBattlePosition, Transform> _anchors = [];

    /// <summary>From and to along x, then along z.</summary>
    readonly List<Vector4> _rivers = [];
    /// <summary>
    /// Added when a position is read; the anchors themselves stay where they are.
    /// </summary>
    Vector3 _offset;

    public void regPosition(EBattlePosition battlePosition, Transform positionTrans)
    {
        if (battlePosition != EBattlePosition.NONE)
            _anchors[battlePosition] = positionTrans;
    }

    /// <summary>Unless another has taken its place.</summary>
    public void unregPosition(EBattlePosition battlePosition, Transform transform)
    {
        // If a successor registers before the old object is disabled, the entry is already the
        // successor's and must survive.
        if (getTransform(battlePosition) == transform)
            _anchors.Remove(battlePosition);
    }

    public Transform? getTransform(EBattlePosition battlePosition) => _anchors.GetValueOrDefault(battlePosition);

    /// <summary>Zero for one that nobody has marked.</summary>
    public Vector3 getPosition(EBattlePosition battlePosition, bool applyOffset = true) =>
        getTransform(battlePosition) is { } anchor ? anchor.Position + (applyOffset ? _offset : default) : default;

    public void applyOffset(Vector3 offset) => _offset = offset;

    /// <summary>
    /// Equal ranges are kept twice and removed one at a time, so water shared by two objects lasts
    /// until both are gone.
    /// </summary>
    public void regRiverPosRange(Vector4 range) => _rivers.Add(range);
    public void unregRiverPosRange(Vector4 range) => _rivers.Remove(range);

    public bool isPosInRiver(float posX, float posZ)
    {
        // Borders are outside: with (0, 4, 0, 2), the point (2, 1) is in the river and (4, 1) is
        // not. A range whose low and high are swapped matches nothing.
        foreach (var river in _rivers)
            if (river.X < posX && posX < river.Y && river.Z < posZ && posZ < river.W)
                return true;
        return false;
    }
}

[TemplateComponent]
public sealed class BattlePosTagMono : Behaviour
{
    public EBattlePosition position_type;

    protected override void OnEnable() => BattlePosMgr.instance.regPosition(position_type, Transform);
    protected override void OnDisable() => BattlePosMgr.instance.unregPosition(position_type, Transform);
}
