/*
 * Lets code find objects placed in the hunt's scenes by kind instead of by reference. A marker
 * component registers itself with its manager when it is created and leaves when it is destroyed.
 * The three managers share the lookups in HuntingMarkers, each with its own kinds; only the one
 * for positions lets a marker point to another transform. Lookups return null or zero while no
 * marker is registered, so callers must allow for a scene that isn't there.
 */
using System.Numerics;

namespace Client.Features.Hunting;

public enum EHuntingBossPosType
{
    BG1, BG2, BOSS_POS, BOSS_TARGET1, BOSS_TARGET2, BOSS_TARGET3, BOSS_TARGET4, ARROW1, ARROW2, ARROW3, ARROW4, ARROW5, ARROW6,
    WORLD_BOSS_POS, HERO1, HERO2, HERO3, HERO4, HERO5, HERO6, PET, PET1, PET2, PET3, PET4,
}

public enum EHuntingBossSpeedType { BG1, BG2, Relative_BG }

public enum EHuntingMainType { Hunting, Taming, WorldBoss, HuntingPos, TamingPos, HuntingTeam, TamingTeam, HuntingTeamPos, TamingTeamPos }

/// <summary>Base of those who know the marked objects of the hunt's scenes. Of two of one kind the first counts.</summary>
public abstract class HuntingMarkers<TSelf, TKind, TMarker>
    : PTBSingleton<TSelf> where TSelf : class, new() where TKind : struct where TMarker : Behaviour
{
    readonly Dictionary<TKind, TMarker> _markers = [];

    /// <summary>
    /// TryAdd leaves an earlier marker of the same kind in place and reports nothing.
    /// </summary>
    public void regTarget(TKind type, TMarker marker) => _markers.TryAdd(type, marker);
    public void unregTarget(TKind type) => _markers.Remove(type);
    public bool containType(TKind type) => _markers.ContainsKey(type);
    public TMarker? getObj(TKind type) => _markers.GetValueOrDefault(type);
    /// <summary>
    /// The position lookups below go through this method, so an override changes them too.
    /// </summary>
    public virtual Transform? getTransformByType(TKind type) => getObj(type)?.Transform;

    /// <summary>Zero where there is none, as with the next.</summary>
    public Vector3 getTDPosByType(TKind type) => getTransformByType(type)?.Position ?? default;

    public Vector3 getUIPosByType(TKind type, Camera tdCamera) =>
        getTransformByType(type) is { } place ? tdCamera.ToCanvas(place.Position) : default;

    /// <summary>Keeps something of the UI over the marker whenever both are there.</summary>
    public void Follow(TKind type, SceneObject follower) => follower.Add<AnchorFollower>().Anchor = () => getObj(type);
}

public sealed class HuntingBossPositionMgr : HuntingMarkers<HuntingBossPositionMgr, EHuntingBossPosType, HuntingBossPositionMono>
{
    /// <summary>
    /// Prefers the anchor set in the template, and falls back to the marker's own transform.
    /// </summary>
    public override Transform? getTransformByType(EHuntingBossPosType type) => getObj(type)?.transTarget ?? base.getTransformByType(type);
}

/// <summary>
/// Users take the marker with getObj and read its speed; the manager keeps no copy.
/// </summary>
public sealed class HuntingBossSpeedMgr : HuntingMarkers<HuntingBossSpeedMgr, EHuntingBossSpeedType, HuntingBossSpeedMono>;

public sealed class HuntingMainMgr : HuntingMarkers<HuntingMainMgr, EHuntingMainType, GTDHuntingMainMono>;

[TemplateComponent]
public sealed class HuntingBossPositionMono : Behaviour
{
    [Field] public EHuntingBossPosType huntingBossType;

    /// <summary>The anchor, where that isn't the marker itself.</summary>
    [Field] public Transform? transTarget;

    protected override void OnCreate() => HuntingBossPositionMgr.instance.regTarget(huntingBossType, this);
    protected override void OnDestroy() => HuntingBossPositionMgr.instance.unregTarget(huntingBossType);
}

[TemplateComponent]
public sealed class HuntingBossSpeedMono : Behaviour
{
    [Field] public EHuntingBossSpeedType type;

    /// <summary>In m a second.</summary>
    [Field] public float speed;

    protected override void OnCreate() => HuntingBossSpeedMgr.instance.regTarget(type, this);
    protected override void OnDestroy() => HuntingBossSpeedMgr.instance.unregTarget(type);
}

[TemplateComponent]
public sealed class GTDHuntingMainMono : Behaviour
{
    [Field] public EHuntingMainType huntingType;

    protected override void OnCreate() => HuntingMainMgr.instance.regTarget(huntingType, this);
    protected override void OnDestroy() => HuntingMainMgr.instance.unregTarget(huntingType);
}
