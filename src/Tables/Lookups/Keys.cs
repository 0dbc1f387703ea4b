namespace Tables;

// Rows found by columns that aren't their key. The first that fits counts; null if none does.
partial class GRefdataCoreMgr
{
    readonly Dictionary<long, ItemAlterRefObj> _alternatives = [];

    public AllianceBlessRefObj? getAllianceBlessLevel(EAllianceBlessType type, long level) =>
        allianceBlessRefCore.getRef(row => row.bless_type == type && row.bless_level == level);

    public AlliancePositionRefObj? getAlliancePositionObj(EPositionType type) =>
        alliancePositionRefCore.getRef(row => row.position_type == type);

    public ArenaBuffLevelRefObj? getBuffLevelRefObjByLevel(EArenaBuffLevel level) =>
        arenaBuffLevelRefCore.getRef(row => row.buff_level == level);
    public ArenaBuffLevelRefObj? getBuffLevelRefObjByPoolId(long pool) => arenaBuffLevelRefCore.getRef(row => row.buff_pool_id == pool);

    public ArenaBuffLevelRefObj? getBuffLevelRefObjByData(ArenaBuffPoolRefObj buff) =>
        getBuffLevelRefObjByLevel(buff.buff_level) ?? getBuffLevelRefObjByPoolId(buff.id);

    public ArenaSkillRefObj? getSkillByIdLevel(long skill, long level) =>
        arenaSkillRefCore.getRef(row => row.skill_id == skill && row.skill_lvl == level);

    /// <summary>In seconds; 0 for a kind without a row.</summary>
    public long getCdDurantion(EPlayerLazyCD type) => lazyCdRefCore.getRef((long)type)?.durantion ?? 0;

    public ChapterTroopsRefObj? getChapterTroopsRefById(long id)
    {
        var row = chapterTroopsRefCore.getRef(id);
        if (row == null)
            Faults.Report($"chapterTroopsRefCore 找不到{id}");
        return row;
    }

    /// <param name="takenId">Below 1 before any was taken.</param>
    public InviteNumRewardRefObj? NextInviteTier(long takenId) =>
        takenId < 1
            ? inviteNumRewardRefCore.refList.FirstOrDefault()
            : inviteNumRewardRefCore.refList.SkipWhile(row => row.id != takenId).ElementAtOrDefault(1);

    /// <summary>What the places of a ranking bring, the best first.</summary>
    public List<CommRankRewardRefObj> getRankRewardInfoShowList(long rank) =>
        [.. commRankRewardRefCore.refList.Where(row => row.rank_id == rank).OrderBy(static row => row.rank_begin)];

    public ConsortSkillLevelRefObj? getConsortSkillLeveRef(long level, long costType) =>
        consortSkillLevelRefCore.getRef(row => row.level == level && row.cost_type == costType);

    /// <summary>The stage that a person has reached with the player; 0 for none, and in the first range.</summary>
    public long getStageId(EDialogueNpcEnum type, long npc, long value)
    {
        var stage = 0L;
        dialogueRelationRefCore.dealAllRef(row =>
        {
            if (row.npc_type != type || row.npc_id != npc)
                return;
            var place = row.range_list.FindIndex(range => range.inRange(value));
            if (place >= 1 && place < row.stage_id_list.Count)
                stage = row.stage_id_list[place];
        });
        return stage;
    }

    public DialogueStageRefObj? getDlgStage(EDialogueNpcEnum type, long npc, long value) =>
        dialogueStageRefCore.getRef(getStageId(type, npc, value));

    /// <summary>Adds the kinds of banquets that pass the filter.</summary>
    public void addRangeDinnerRef(List<DinnerRefObj> list, Predicate<DinnerRefObj>? filter) =>
        list.AddRange(dinnerRefCore.makeNewAllRefList().Where(row => filter?.Invoke(row) ?? true));

    public void addRangeDinnerRef(List<DinnerJoinRefObj> list, Predicate<DinnerJoinRefObj>? filter) =>
        list.AddRange(dinnerJoinRefCore.makeNewAllRefList().Where(row => filter?.Invoke(row) ?? true));

    /// <summary>How the gain of items is shown after an event; sub id 0 fits any.</summary>
    public GetItemStyleRefObj? getItemShowStyleRef(int gameEvent, long subId) =>
        getItemStyleCore.findIf(row => row.game_event == (EGameEvent)gameEvent && (subId == 0 || row.event_sub_id == subId));

    public HeroStarUpRefObj? getHeroStarUpRefObj(EQualityType quality, int star) =>
        heroStarUpRefCore.getRef(row => row.quality == quality && row.star == star);

    public HeroClassStarRefObj? getHeroCareerStarRefObj(EHeroClass heroClass, int star) =>
        heroCareerStarRefCore.getRef(row => row.class_type == heroClass && row.star == star);

    public HeroEquipUpRefObj? GetHeroEquipUpRefObj(EHeroEquip slot, EQualityType quality) =>
        heroEquipUpRefCore.getRef(row => row.equip_type == slot && row.quality == quality);

    /// <summary>What may stand in for an item of the bag.</summary>
    public ItemAlterRefObj? getItemAlterRefObj(long bagItem) => _alternatives.GetValueOrDefault(bagItem);

    /// <summary>Always null: entries are unlocked by their conditions, none by a level alone.</summary>
    public List<long>? getLvlUnlockSysInfoIdList(int level) => null;

    public QualityRefObj? getQuality(EQualityClass qualityClass, EQualityType quality) =>
        quality == EQualityType.NONE ? null : qualityRefCore.getRef(row => row.qualityClass == qualityClass && row.quality == quality);

    public QualityRefObj? getDefaultQualityRef() => qualityRefCore.getRef(static row => row.qualityClass == EQualityClass.NONE);
}
