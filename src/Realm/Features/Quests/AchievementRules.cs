/*
 * Shows and pays out achievements, which are climbed step by step. Progress isn't counted here: Of
 * joins the claimed step from QuestFile with a counter summed anew from the player's records, and
 * Load, Claim and Count send what it builds. Of these, Claim alone writes to the file, so an
 * achievement has no entry there until its first claim.
 */
using static Realm.Features.Quests.QuestRules;

namespace Realm.Features.Quests;

/// <summary>Goals of a lifetime, whose steps are claimed in their order.</summary>
static class AchievementRules
{
    public static Common_AchieveInfo Of(Player player, AchieveRefObj row)
    {
        var known = player.Get<QuestFile>().Achievements.Find(one => one.achieveId == row.id);
        return new(
            row.id,
            known?.curStep ?? Steps(row).FirstOrDefault()?.step ?? 0,
            player.CountedBy(row.id).Sum(player.Recorded),
            known?.isDone == true);
    }

    /// <summary>
    /// A finished achievement gives its enabled steps, another one those below its current step:
    /// curStep 3 gives 1 and 2. FeatRules.Settle adds up their items.
    /// </summary>
    public static IEnumerable<AchieveStepRefObj> Claimed(Player player, AchieveRefObj row)
    {
        var achievement = Of(player, row);
        return Steps(row).Where(step => achievement.isDone || step.step < achievement.curStep);
    }

    [Handles]
    internal static GS2GC_002_004_RetAchieveList Load(GC2GS_002_004_ReqAchieveList request, Player player) =>
        new([.. Rows(player).Select(row => Of(player, row))]);

    [Handles]
    internal static GS2GC_005_001_RetAchieveDone Claim(GC2GS_005_001_ReqAchieveDone request, Player player)
    {
        var row = player.Tables.achieveMap.Row(request.achieveId);
        var achievement = Of(player, row);
        // The asked step comes first, its successor second. With steps 1, 2 and 3, a claim of 2
        // leaves [2, 3] and moves on to 3, while a claim of 3 leaves [3] and finishes. An unknown
        // step leaves nothing and is refused.
        var steps = Steps(row).SkipWhile(step => step.step != request.step).ToList();
        Refusal.Unless(row.is_enable && steps.Count > 0);
        Refusal.Unless(request.step <= achievement.curStep, NotCurrent);
        player.Judge(achievement.isDone || request.step < achievement.curStep, steps[0].complete_condition);
        (achievement.curStep, achievement.isDone) = steps is [_, var next, ..] ? (next.step, false) : (request.step, true);

        var file = player.Get<QuestFile>();
        file.Achievements = [.. file.Achievements.Where(one => one.achieveId != row.id), achievement];
        player.Push(new GS2GC_005_050_OnAchieveChg(achievement));
        player.Reward(EGameEvent.ACHIEVE_DONE, steps[0].item_list);
        return new(0, row.id, request.step);
    }

    [On]
    internal static void Count(Player player, Deed deed)
    {
        foreach (var row in Rows(player).Where(row => player.CountedBy(row.id).Contains(deed.Type)))
            player.Push(new GS2GC_005_050_OnAchieveChg(Of(player, row)));
    }

    static IEnumerable<AchieveRefObj> Rows(Player player) => player.Tables.achieveMap.refList.Where(static row => row.is_enable);

    /// <summary>
    /// The first disabled step also hides those behind it.
    /// </summary>
    static IEnumerable<AchieveStepRefObj> Steps(AchieveRefObj row) => row.step_list.TakeWhile(static step => step.is_enable);
}
