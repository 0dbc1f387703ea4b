namespace Client.Features.Alliance;

/// <summary>What tables call the buildings to which a way may lead.</summary>
public enum EAlliancePlace
{
    COURTYARD,
    MANAGER = EAllianceBuilding.ALLIANCE_MANAGER,
    MEMBER = EAllianceBuilding.ALLIANCE_MEMBER,
    FETE = EAllianceBuilding.ALLIANCE_FETE,
    TASK = EAllianceBuilding.ALLIANCE_TASK,
    EXPLORE = EAllianceBuilding.ALLIANCE_EXPLORE,
    RANK = EAllianceBuilding.ALLIANCE_RANK,
    STORE = EAllianceBuilding.ALLIANCE_STORE,
}

/// <summary>The ways into the alliance's views and out of them.</summary>
public static class AllianceViews
{
    static ZRGUIQueueMgr Queue => ZRGUIQueueMgr.instance;
    static bool IsMember => AllianceComponent.instance.isJoinAlliance();

    /// <summary>The player is in one of the alliance's views, whatever boxes stand over it.</summary>
    public static bool IsInFront => Queue.tryGetLastMainNode()?.nodeUIViewType == EZRUIQueueUIViewType.ALLIANCE;

    /// <summary>Opens the hall in place of the views that have led there.</summary>
    public static void EnterHall() => Queue.ReplaceArea(new GQueueAllianceMain());

    /// <summary>The player is no longer a member. One who looks at a members' page goes on to the outsiders'.</summary>
    public static void LeadOut()
    {
        if (IsInFront && Queue.tryGetLastMainNode() is { Reason: not null })
            Queue.ReplaceArea(new GQueueAllianceUnJoinMain());
    }

    public static void Ask(string question, Action confirmed) =>
        new GUIAddQueueWndMes_TwoBtnNode(question, Text("#1_cancel"), null, Text("#1_ok"), confirmed).Open();

    /// <summary>The text, with what leaving costs in per cent and in hours after its other arguments.</summary>
    public static string WithPenalty(string key, params object?[] arguments) =>
        Text(
            key,
            [
                .. arguments,
                GRefdataCoreMgr.instance.general!.alliance_quit_cost / 100,
                GRefdataCoreMgr.instance.getCdDurantion(EPlayerLazyCD.AGIN_JOIN_ALLIANCE) / 3600,
            ]);

    /// <param name="place">Where a member goes.</param>
    [JumpTarget(EMainNodeEffectOp.ALLIANCE)]
    internal static void Enter(EAlliancePlace place = EAlliancePlace.COURTYARD)
    {
        if (!IsMember)
            new GQueueAllianceUnJoinMain().Open();
        else if (place == EAlliancePlace.COURTYARD)
            new GQueueAllianceMain().Open();
        else
            GTDAllianceClickMgr.Enter((EAllianceBuilding)place);
    }

    [JumpTarget(EMainNodeEffectOp.ALLIANCE_FETE)] internal static void EnterFete() => OpenForMember(new GQueueAllianceFete());
    [JumpTarget(EMainNodeEffectOp.ALLIANCE_TASK)] internal static void EnterTasks() => OpenForMember(new GQueueAllianceTask());
    [JumpTarget(EMainNodeEffectOp.ALLIANCE_SHOP)] internal static void EnterStore() => OpenForMember(new GQueueAllianceStore());

    public static void OpenForMember(_AZRUIQueueBaseNode node)
    {
        if (IsMember)
            node.Open();
        else
            CenterTip.Show("#1_not_alliance_tip");
    }
}

/// <summary>What the pages of the player's own alliance need.</summary>
public sealed class Membership : INeed
{
    public static Lack? Lacks =>
        AllianceComponent.instance.isJoinAlliance() ? Lack.Closed(EFunctionType.ALLIANCE) : new("#1_alliance_no_member_tip");
}
