/*
 * Holds the player's stories and decides how a new one reaches the player. The reply at login
 * fills _stories, and later pushes add to it, refresh it or mark stories as ended. A new story is
 * left to its list, announced by a notice, put in _waiting or played at once, depending on whose
 * it is and whether another is running. Lists of stages come from StageRelation and get the state
 * of the matching story through Matched.
 */
namespace Client.Features.Dialogues;

/// <summary>The stories of heroes and consorts that the player has been granted. One is played at a time.</summary>
[PlayerComponent(EPlayerCompType.STAGE_DIALOGUE, "stageDialogueComp", Ask = typeof(GC2GS_002_038_ReqStepDialogue))]
public sealed partial class PlayerStageDialogueComponent : _AZRBasicPlayerComponent
{
    const long ConsortsHaveStories = 10097;

    readonly List<StageDialogueInfo> _stories = [];
    /// <summary>
    /// Ids only: the story is looked up when its turn comes.
    /// </summary>
    readonly Queue<long> _waiting = [];

    public StageRelationInfo StageRelation { get; } = new(Tables);

    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;
    /// <summary>
    /// When set, new stories neither start by themselves nor enter _waiting. A missing general row
    /// counts as not set.
    /// </summary>
    static bool WaitsForTouch => Tables.general?.stage_thing_click_play == true;

    public StageDialogueInfo? getStageDialogueInfo(long id) => _stories.Find(story => story.stageDialogueId == id);

    public StageDialogueInfo? getStageDialogueByThing(EDialogueNpcEnum npcEnum, long objId, long stageThing) =>
        _stories.Find(story => (story.npcEnum, story.objId, story.thing) == (npcEnum, objId, stageThing));

    public List<StageInfo> getHeroStageInfos(long heroId) => Matched(StageRelation.getHeroStageInfos(heroId));

    /// <summary>
    /// Stages of the marriage come first, and only if she is the player's own; those of the
    /// courtship follow in either case.
    /// </summary>
    public List<StageInfo> getConsorotStageInfos(long consortId) =>
        Matched([
            .. Courtship.Of(consortId).Own != null ? StageRelation.getConsortStageInfos(consortId) : [],
            .. StageRelation.getUnHaveConsortStageInfos(consortId),
        ]);

    public long getHeroStageUnEndCount(long heroId) =>
        _stories.Count(story => story.npcEnum.IsHero && story.objId == heroId && !story.idEnd);

    /// <summary>Keeps a story for when the present one is over.</summary>
    public void saveContinueDialogue(long stageDialogueId)
    {
        if (!WaitsForTouch)
            _waiting.Enqueue(stageDialogueId);
    }

    /// <summary>
    /// Takes one story per call, and none while busy, so that its turn isn't lost. An id without a
    /// known story is dropped, and the next one waits for another call.
    /// </summary>
    public void playNeedShowDialogue()
    {
        if (!IsBusy && _waiting.TryDequeue(out var id) && getStageDialogueInfo(id) is { } story)
            showStageDialogue(story.npcEnum, story.objId, id, story.thing, isReview: false);
    }

    public void reqDialogueGain(long consortId) => Send(new GC2GS_038_007_ReqGainConsort(consortId));

    /// <summary>Who waits for it can tell from the answer whether she has come.</summary>
    [Handles(OnError = true)]
    internal static void OnGain(GS2GC_038_007_RetGainConsort msg) => WinMsg.SendMsg(WinMsgType.ON_STAGE_DIALOGUE_GAIN, msg);

    [Handles]
    internal void retStepDialogue(GS2GC_002_038_RetStepDialogue msg)
    {
        // The reply is the whole list, so a repeated one replaces the stories instead of doubling
        // them.
        _stories.Clear();
        _stories.AddRange(msg.dialogueList.Select(static told => new StageDialogueInfo(told)));
        setInitDone();
        RecountHeroes();
    }

    /// <summary>
    /// Stores the story first, then decides whether it opens unasked. Pushes without a message or
    /// with an objId of 0 are ignored.
    /// </summary>
    [Handles]
    internal void onDialogueAdd(GS2GC_038_050_OnDialogueAdd push)
    {
        if (push.msg is not { objId: > 0 } msg)
            return;
        if (getStageDialogueInfo(msg.id) is { } known)
            known.refreshDialogueMsg(msg);
        else
            _stories.Add(new(msg));
        RecountHeroes();
        WinMsg.SendMsg(WinMsgType.ON_STAGE_DIALOGUE_GET);
        // These are played from their lists.
        if (msg.objType is EDialogueNpcEnum.HERO or EDialogueNpcEnum.CONSORT
            || msg.objType == EDialogueNpcEnum.CONSORT_NO_HAVE && Courtship.Of(msg.objId).Own != null)
            return;
        if (msg.objType == EDialogueNpcEnum.CONSORT_NO_HAVE && Courtship.Of(msg.objId) is { Row.open_dialogue: > 0 } courted)
        {
            // Only the story named by open_dialogue leads to the proposal. If that is 3, story 2
            // is merely stored, while story 3 queues its notice and then calls Propose.
            if (courted.Row.open_dialogue != msg.thing)
                return;
            ZRUINoticeMgr.instance.addDealer(new NoticeDealer_ConsortStageDialogueOpen(msg.objType, msg.objId, msg.thing));
            courted.Propose();
        }
        else if (IsBusy)
            saveContinueDialogue(msg.id);
        else if (!WaitsForTouch)
            showStageDialogue(msg.objType, msg.objId, msg.id, msg.thing, isReview: false);
    }

    [Handles]
    internal void onStageDialogueChg(GS2GC_038_053_OnDialogueChg push)
    {
        // Changes known stories only; an unknown id isn't added here.
        if (push.msg.objId > 0)
            getStageDialogueInfo(push.msg.id)?.refreshDialogueMsg(push.msg);
    }

    [Handles]
    internal void onDialogueEnd(GS2GC_038_055_OnDialogueEnd push)
    {
        var story = getStageDialogueInfo(push.id);
        // Details go in before the end is announced, so that listeners to ON_STAGE_DIALOGUE_END
        // find the full history. The heroes are recounted last, because an ended story no longer
        // counts.
        story?.getDetailedDialogueInfo(push.phraseList, push.processed, push.rndCost);
        story?.endStageDialogue();
        AccountSettingMgr.instance.stageDialogueActorLocalSave.removeStageDialogueActorSaveInfo(push.id);
        RecountHeroes();
    }

    [Badge(ConsortsHaveStories, WinMsgType.ON_STAGE_DIALOGUE_GET, WinMsgType.ON_STAGE_DIALOGUE_END)]
    long UnfinishedOfConsorts => _stories.Count(static story => story.npcEnum.IsConsort && !story.idEnd);

    [Listen(WinMsgType.ON_CONSORT_LIKING_CHG)]
    void OnLiking(Common_ConsortLiking told)
    {
        // Judged by the liking just told, not by the one Courtship.Of came with. While a story is
        // on show the proposal is only remembered, so as not to break into it.
        if (Courtship.Of(told.consortId) with { Liking = told.liking } is not { CanMarry: true } courted)
            return;
        if (isShow)
            courted.Remember();
        else
            courted.Propose();
    }

    protected override void _discard()
    {
        Clear();
        _stories.Clear();
        _waiting.Clear();
    }

    /// <summary>A story that waits lights the badge of its hero.</summary>
    static void RecountHeroes() => ZRPlayer.instance.heroComp.RecountStories();

    /// <summary>
    /// Fills the given stages in place and returns the same list. A stage without a story keeps its
    /// Id of 0 and so stays locked.
    /// </summary>
    List<StageInfo> Matched(List<StageInfo> stages)
    {
        foreach (var stage in stages)
            if (getStageDialogueByThing(stage.stageThingRefObj.npc_type, stage.stageThingRefObj.npc_id, stage.Stage) is { } story)
                stage.setInfo(story.stageDialogueId, story.idEnd, story.createdAt);
        return stages;
    }
}
