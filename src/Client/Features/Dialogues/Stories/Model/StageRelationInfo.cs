/*
 * Turns the tables into lists of relationship stages, with a text saying how each is reached. The
 * public getters differ in where stage numbers and needs come from, and Stages joins them to the
 * rows of the given person. StageInfo starts out locked, and PlayerStageDialogueComponent fills in
 * the story by setInfo. ChapterOf counts through courtship and marriage: after 5 courtship stages,
 * stage 2 of the marriage is chapter 7.
 */
namespace Client.Features.Dialogues;

/// <summary>A stage of the relationship with somebody, as lists show it.</summary>
/// <param name="unlockTip">How it is reached, in the player's language.</param>
public sealed class StageInfo(StageThingRefObj stageThingRefObj, string unlockTip)
{
    public StageThingRefObj stageThingRefObj { get; } = stageThingRefObj;
    public string unlockTip { get; } = unlockTip;
    public long Stage => stageThingRefObj.stage_thing_id;
    public string StageThingName => stageThingRefObj.stage_thing_name;

    /// <summary>Of its story; 0 while it is locked.</summary>
    public long Id { get; private set; }
    public bool isEnd { get; private set; }
    public long createTime { get; private set; }

    public void setInfo(long id, bool isEnd, long createTime)
    {
        Id = id;
        this.isEnd = isEnd;
        this.createTime = createTime;
    }
}

/// <summary>What the tables say of the stages of relationships.</summary>
public sealed class StageRelationInfo(GRefdataCoreMgr tables)
{
    /// <summary>
    /// Shared by heroes and consorts, though the number put in differs. A hero's need is used as it
    /// stands, while a consort's is a share: 2500 with a merry_need_love of 400 gives 2500 / 10000
    /// * 400 = 100.
    /// </summary>
    const string LikingNeeded = "#1_stage_dialogue_unhave_unlock_condition";

    /// <summary>These four are -1 where there is no stage.</summary>
    public long StageHeroLikingMax => Most(EDialogueNpcEnum.HERO_NO_HAVE, static row => row.need_sensibility);
    public long StageConsortLikingMax => Most(EDialogueNpcEnum.CONSORT_NO_HAVE, static row => row.need_sensibility);
    public long StageHeroMax => Most(EDialogueNpcEnum.HERO_NO_HAVE, static row => row.stage_thing_id);
    public long StageConsortMax => Most(EDialogueNpcEnum.CONSORT_NO_HAVE, static row => row.stage_thing_id);

    /// <summary>
    /// The levels say which stage they open, so the need shown is the level. Sorting by stage sets
    /// the order of the result, as Stages keeps the order of its source.
    /// </summary>
    public List<StageInfo> getHeroStageInfos(long heroId) =>
        Stages(
            EDialogueNpcEnum.HERO,
            heroId,
            "#1_stage_dialogue_hero_unlock_condition",
            tables.heroLevelRefCore.makeNewAllRefList()
                .OrderBy(static row => row.stage_things_id)
                .Select(static row => (row.stage_things_id, (object)(long)row.level)));

    /// <summary>
    /// Built like the list for heroes, with the name of a position as the need in place of a level.
    /// </summary>
    public List<StageInfo> getConsortStageInfos(long consortId) =>
        Stages(
            EDialogueNpcEnum.CONSORT,
            consortId,
            "#1_stage_dialogue_consort_unlock_condition",
            tables.consortPosRefCore.refList
                .OrderBy(static row => row.stage_things_id)
                .Select(static row => (row.stage_things_id, (object)row.name)));

    /// <summary>
    /// Comes in the order of the table, as does the consorts' list below; neither is sorted by
    /// stage.
    /// </summary>
    public List<StageInfo> getUnHaveHeroStageInfos(long heroId) => Stages(EDialogueNpcEnum.HERO_NO_HAVE, heroId, LikingNeeded,
        Rows(EDialogueNpcEnum.HERO_NO_HAVE).Select(static row => (row.stage_thing_id, (object)row.need_sensibility)));

    /// <summary>What she needs is written in ten-thousandths of the liking at which she marries.</summary>
    public List<StageInfo> getUnHaveConsortStageInfos(long consortId) =>
        tables.consortRefCore.getRef(consortId) is not { } consort
            ? []
            : Stages(
                EDialogueNpcEnum.CONSORT_NO_HAVE,
                consortId,
                LikingNeeded,
                Rows(EDialogueNpcEnum.CONSORT_NO_HAVE)
                    .Select(row => (row.stage_thing_id, (object)(float)(row.need_sensibility / 10000.0 * consort.merry_need_love))));

    /// <summary>Its number in the whole story: a marriage goes on where the courtship has ended.</summary>
    public long ChapterOf(StageThingRefObj stage) =>
        stage.stage_thing_id + (stage.npc_type == EDialogueNpcEnum.CONSORT ? getUnHaveConsortStageInfos(stage.npc_id).Count : 0);

    /// <summary>
    /// Null where the table has no such stage. The window for a new stage also asks for the number
    /// before it and leaves that side unset on null.
    /// </summary>
    public StageRelationShipRefObj? getUnHaveNpcStage(EDialogueNpcEnum npcEnum, long stage) =>
        Rows(npcEnum).FirstOrDefault(row => row.stage_thing_id == stage);

    /// <summary>
    /// Takes the highest need that the liking has reached: with needs of 0, 50 and 100, a liking of
    /// 70 gives the name at 50. The liking has to be in the unit of need_sensibility, which for
    /// consorts is ten-thousandths. Below the lowest need there is no name.
    /// </summary>
    public string getStageName(EDialogueNpcEnum npcEnum, long liking)
    {
        var reached = Rows(npcEnum).Where(row => row.need_sensibility <= liking);
        return Text(reached.OrderBy(static row => row.need_sensibility).LastOrDefault()?.dlg_stage_name ?? "");
    }

    IEnumerable<StageRelationShipRefObj> Rows(EDialogueNpcEnum type) =>
        tables.stageRelationShipRefCore.makeNewAllRefList().Where(row => row.npc_type == type);

    /// <summary>
    /// The appended -1 keeps Max from throwing when there are no rows, and is then the result.
    /// </summary>
    long Most(EDialogueNpcEnum type, Func<StageRelationShipRefObj, long> value) => Rows(type).Select(value).Append(-1).Max();

    /// <summary>
    /// Sources without a stage number above 0, or without a row for this person, are left out. The
    /// result may therefore be shorter than its source, and the place in the list isn't the stage
    /// number.
    /// </summary>
    List<StageInfo> Stages(EDialogueNpcEnum type, long npcId, string tip, IEnumerable<(long Stage, object Need)> sources) =>
    [
        .. from source in sources
           where source.Stage > 0
           let row = tables.stageThingRefCore.getRef(StageThingRefObj.KeyOf(type, npcId, source.Stage))
           where row != null
           select new StageInfo(row, Text(tip, source.Need)),
    ];
}
