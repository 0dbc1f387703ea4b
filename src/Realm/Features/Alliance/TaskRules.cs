/*
 * Turns members' deeds into progress on the alliance's tasks, and lets each member draw activity
 * boxes once a week. Count finds the task that a deed serves and hands it to the alliance. Draw
 * measures a box against the Activity that all members share, but notes the draw in the player's
 * own AllianceWeek.
 */
namespace Realm.Features.Alliance;

/// <summary>The members' deeds raise the blessings and the week's activity, which opens boxes for all.</summary>
static class TaskRules
{
    public static void TellBoxes(Player player) =>
        player.Push(new GS2GC_023_072_OnUpdateAllianceRewardList(player.Get<AllianceWeek>().Boxes, player.Clock.MsToNextWeek));

    [Handles]
    internal static GS2GC_023_032_RetDrawReward Draw(GC2GS_023_032_ReqDrawReward request, Player player)
    {
        var (alliance, _) = player.AsMember();
        var box = player.Tables.allianceActivenRefCore.Row(request.id);
        var drawn = player.Get<AllianceWeek>().Boxes;
        Refusal.Unless(alliance.Activity >= box.alliance_active && !drawn.Contains(box.id), AllianceError.BoxClosed);
        // This is the list in the player's file, so TellBoxes already sends the new box.
        drawn.Add(box.id);
        player.Reward(EGameEvent.DRAW_ALLIANCE_VITALITY_REWARD, box.reward_id);
        TellBoxes(player);
        return new(0);
    }

    [On]
    internal static void Count(Player player, Deed deed)
    {
        var need = deed.Type switch
        {
            ERecordValueType.CHILD_TRAIN => EAllianceValueType.CHILD_TRAIN_COUNT,
            ERecordValueType.DEAL_AFFAIR => EAllianceValueType.DEAL_AFFAIR_COUNT,
            ERecordValueType.LOVE_CONSORT => EAllianceValueType.VISIT_LOVE,
            ERecordValueType.ALLIANCE_OBLATION => EAllianceValueType.ALLIANCE_OBLATION_COUNT,
            ERecordValueType.ARENA_FIGHT => EAllianceValueType.ARENA_FIGHT_COUNT,
            _ => EAllianceValueType.NONE
        };
        // A deed counts only if some task row asks for it and the player is in an alliance at that
        // moment.
        if (player.Tables.allianceTaskTypeRefCore.getRef(row => row.need_type == need) is { } task && player.Alliance() is { } alliance)
            alliance.Count(alliance.Find(player.Cid)!, task, deed.Count);
    }
}
