/*
 * Adds to the table rows of heroes, groups and effects what the windows need to have worked out:
 * the group of a hero, its member rows, the state of its reward, and texts and progress of
 * effects. Nothing is cached here: each read searches the tables or asks PlayerHeroComponent
 * again, so the answer is current, but costs a search each time.
 */
namespace Client.Features.Heroes;

/// <summary>What the rows of groups mean for this player.</summary>
public static class HeroGroups
{
    extension(HeroRefObj hero)
    {
        /// <summary>The group that the hero belongs to; of several the last.</summary>
        public HeroGroupRefObj? Group =>
            GRefdataCoreMgr.instance.heroGroupRefCore.refList.FindLast(group => group.need_id_list.Contains(hero.id));
    }

    extension(HeroGroupRefObj group)
    {
        // Follows the order of need_id_list. OfType drops the nulls of ids that have no hero row,
        // and the lookup runs anew at each enumeration.
        public IEnumerable<HeroRefObj> Members =>
            group.need_id_list.Select(static id => GRefdataCoreMgr.instance.heroRefCore.getRef(id)).OfType<HeroRefObj>();

        public EQuestsState RewardState
        {
            get
            {
                // Fetched is tested first: the condition may still hold after the reward was
                // taken, and would then read as REACH.
                if (PlayerHeroComponent.instance.isGotRewardHeroGroup(group.group_id))
                    return EQuestsState.FETCHED;
                return group.reward_condition.IsEnable() ? EQuestsState.REACH : EQuestsState.UNREACH;
            }
        }
    }

    extension(HeroGroupSubRefObj effect)
    {
        public string getFullDesc() => Text(effect.desc, [.. effect.desc_args]);
        public long getProcessCur() => effect.process_cur_num.CalculateVariableResult();
        public long getProcessMax() => effect.process_max_num.CalculateVariableResult();

        /// <summary>Such as "Power +5.5%;Talent +30".</summary>
        public string BonusText => string.Join(';', effect.add_property_other_list.Select(static bonus =>
            Text(GRefdataCoreMgr.instance.heroAttrRefCore.getRef((long)bonus.type)?.attr_name ?? "")
            + $" +{(ZRGCommon.IsPer($"{bonus.type}") ? Percent(bonus.value) : bonus.value)}"));
    }

    /// <summary>
    /// Falls back to an empty row when the table has none, so the result is not null.
    /// </summary>
    [Sample] internal static HeroGroupRefObj Sample() => GRefdataCoreMgr.instance.heroGroupRefCore.refList.FirstOrDefault() ?? new();
}
