/*
 * Raises a consort's level, rank and skills, and sets their call name and favourite mark. Each
 * handler looks the consort up, refuses with a reason while nothing has changed yet, then changes
 * the consort in place. Gains and costs go through Grow, where a cost is a negative amount; the
 * name and the mark are pushed to the client directly.
 */
using Realm.Features.Heroes;
using Realm.Features.Profile;

namespace Realm.Features.Consorts;

/// <summary>A consort's level, rank and skills, their call name and the mark of a favourite.</summary>
static class StandingRules
{
    [Reason] const int AtTop = 13201, TooLittleExp = 13202, NeedsLevel = 13203, SkillLocked = 13204, NameUnfit = 13205;

    [Handles]
    internal static GS2GC_008_001_RetUpConsortLevel LevelUp(GC2GS_008_001_ReqUpConsortLevel request, Player player)
    {
        // The client names the level it saw, so a repeated or late request is refused instead of
        // buying a second level.
        var consort = player.Consort(request.consortId);
        Refusal.Unless(request.curLevel == consort.consortLevel);
        var next = player.Tables.consortLevelRefCore.getRef(consort.consortLevel + 1) ?? throw new Refusal(AtTop);
        // The price stands in the row of the level to be reached, and the rest is kept: with 120
        // exp and a need_exe of 100, the consort rises one level and has 20 left.
        Refusal.Unless(consort.consortExp >= next.need_exe, TooLittleExp);
        consort.consortLevel = next.level;
        player.Grow(consort, exp: -next.need_exe);
        return new(0);
    }

    [Handles]
    internal static GS2GC_008_002_RetUpConsortPos RankUp(GC2GS_008_002_ReqUpConsortPos request, Player player)
    {
        var consort = player.Consort(request.consortId);
        var tables = player.Tables;
        Refusal.Unless(request.curPos == consort.curPosId);
        var next = tables.consortPosRefCore.getRef(consort.curPosId + 1) ?? throw new Refusal(AtTop);
        Refusal.Unless(consort.consortLevel >= next.up_require_consort_level, NeedsLevel);
        // It is enough that one of the player's consorts, not necessarily this one, has reached
        // this level. Without a general row the comparison with null is false, so the request is
        // refused.
        Refusal.Unless(player.Consorts().Exists(one => one.consortLevel >= tables.general?.unlock_consort_pos_consort_lvl), NeedsLevel);
        consort.curPosId = next.id;
        player.Grow(consort);
        // Raised after curPosId is set, so that listeners find the new rank in the consort.
        player.Raise(new ConsortRanked(consort));
        return new(0);
    }

    [Handles]
    internal static GS2GC_008_009_RetUpSkillLevel SkillUp(GC2GS_008_009_ReqUpSkillLevel request, Player player)
    {
        var consort = player.Consort(request.consortId);
        var tables = player.Tables;
        var skill = consort.skillList.Find(one => one.skillId == request.skillId) ?? throw new Refusal(SkillLocked);
        // Rows are found by level and cost type together, so the skill's own row must be read
        // first. The one for level + 1 holds the price.
        var next = tables.getConsortSkillLeveRef(skill.level + 1, tables.consortSkillRefCore.Row(skill.skillId).cost_type)
            ?? throw new Refusal(AtTop);
        // Skills are paid from experience, a different store from the consortExp that LevelUp
        // spends.
        Refusal.Unless(consort.experience >= next.up_consume, TooLittleExp);
        skill.level++;
        player.Grow(consort, experience: -next.up_consume);
        player.CountHeroes();
        return new(0, skill.level);
    }

    /// <summary>The first name costs nothing.</summary>
    [Handles]
    internal static GS2GC_008_007_RetSetCallName Name(GC2GS_008_007_ReqSetCallName request, Player player)
    {
        var consort = player.Consort(request.consortId);
        var name = request.callName ?? "";
        var general = player.Tables.general ?? new();
        Refusal.Unless(
            name != consort.callName && player.IsFitName(name, general.consort_call_name_min_length, general.consort_call_name_max_length),
            NameUnfit);
        // This looks at the old name, so it must come before the assignment.
        if (!string.IsNullOrEmpty(consort.callName))
            player.Pay(general.consort_change_call_name_cost);
        consort.callName = name;
        player.Push(new GS2GC_008_057_OnConsortCallNameChg(consort.consortId, name));
        return new(0);
    }

    [Handles]
    internal static GS2GC_008_008_RetSetLove Favour(GC2GS_008_008_ReqSetLove request, Player player)
    {
        var consort = player.Consort(request.consortId);
        // The time is also the flag: 0 means no favourite, and a second request sets it back to 0.
        // Other consorts keep their marks.
        consort.lovingTimeMs = consort.lovingTimeMs > 0 ? 0 : player.Clock.NowMs;
        player.Push(new GS2GC_008_058_OnConsortIsLoveChg(consort.consortId, consort.lovingTimeMs));
        return new(0);
    }
}
