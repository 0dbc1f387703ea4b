/*
 * Ties the alliance's courtyard to its windows. Markers register the place of each building's name
 * for as long as they exist. Doors turn a click into Enter, which opens the queue node that fits
 * the building; exploring alone switches the main node instead.
 */
namespace Client.Features.Alliance;

public enum EAllianceBuilding
{
    NONE,
    ALLIANCE_MANAGER,
    ALLIANCE_MEMBER,
    ALLIANCE_FETE,
    ALLIANCE_TASK,
    ALLIANCE_EXPLORE,
    ALLIANCE_RANK,
    ALLIANCE_STORE,
}

/// <summary>The alliance's courtyard.</summary>
[View(ETDSceneType.ALLIANCE)]
public sealed partial class GTDAddSceneAlliance : RoamedScene;

public sealed class AllianceBuildingPosMgr : BuildingAnchors<AllianceBuildingPosMgr, EAllianceBuilding, AllianceBuildingPosTagMono>;

/// <summary>Marks where the name of a building stands.</summary>
[TemplateComponent]
public sealed class AllianceBuildingPosTagMono : Behaviour
{
    [Field] public EAllianceBuilding scene_type;

    /// <summary>
    /// Both calls use scene_type as the key, so it must not change while the marker lives, or the
    /// removal would name another building than the registration did.
    /// </summary>
    protected override void OnCreate() => AllianceBuildingPosMgr.instance.regBuilding(scene_type, this);
    protected override void OnDestroy() => AllianceBuildingPosMgr.instance.unregBuilding(scene_type);
}

/// <summary>The door of a building.</summary>
[TemplateComponent]
public sealed class GTDAllianceClickMgr : _ATDClickMono
{
    [Field] public EAllianceBuilding allianceBuildType;

    /// <summary>
    /// Static, so a building can be entered without a click on its door. For NONE, NodeOf gives
    /// null and nothing opens.
    /// </summary>
    public static void Enter(EAllianceBuilding building)
    {
        if (building == EAllianceBuilding.ALLIANCE_EXPLORE)
            QXGame.instance.enterUIMainNodeShow(EMainNodeEffectOp.ALLIANCE_EXPLORE);
        else
            NodeOf(building)?.Open();
    }

    protected override void _onClick() => Enter(allianceBuildType);

    /// <summary>
    /// The doors of manager and members lead to the same place, chosen by the player's rights: the
    /// manager dialog on its member tab with is_enter_alliance_magage, else the plain list. While
    /// getCurPosition gives null the guard fails for both, and they fall through to null.
    /// </summary>
    static _AZRUIQueueBaseNode? NodeOf(EAllianceBuilding building) => building switch
    {
        EAllianceBuilding.ALLIANCE_MANAGER
        or EAllianceBuilding.ALLIANCE_MEMBER when AllianceComponent.instance.getCurPosition() is { } may => may.is_enter_alliance_magage
            ? new GQueueAllianceManagerDialog(EAllianceManagerTabType.ALLIANCE_MEMBER_MANAGER)
            : new GQueueAllianceMemberList(),
        EAllianceBuilding.ALLIANCE_FETE => new GQueueAllianceFete(),
        EAllianceBuilding.ALLIANCE_TASK => new GQueueAllianceTask(),
        EAllianceBuilding.ALLIANCE_RANK => new GQueueAllianceTopRankList(),
        EAllianceBuilding.ALLIANCE_STORE => new GQueueAllianceStore(),
        _ => null
    };
}
