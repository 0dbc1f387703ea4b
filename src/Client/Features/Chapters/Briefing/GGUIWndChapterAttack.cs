/*
 * Fills the briefing from a chapter point and leads on from it to the battle, the rewards, the
 * hero or the consort. setShowData stores the tribe, the chapter and whether the strip is to
 * advance, then fills the labels and both parts. ShowStrip reads those fields again when the
 * window is shown, and _onShowDone then plays the advance once. The buttons work from the stored
 * tribe too, so setShowData has to come before them.
 */
using Client.Features.Chat;
using Client.Features.Consorts;
using Client.Features.Heroes;

namespace Client.Features.Chapters;

[Binding("gui/game_gui.qpk", "win_chapter_attack")]
public sealed class GGUIMonoChapterAttack : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnFight, btnJumpToHero, btnJumpToConsort, btnRewards, rewards;
    public Label txtBuildingName, txtBuildingDesc, txtTribeHeroName, txtTribeConsortName, txtChapterNumAndName, txtChapterProgress,
        txtCantFightTip;
    public Image imgTribeHeroIcon, imgTribeConsortIcon;
    public GGUIMonoChapterAttackBasePlayerInfo monoEnemyInfo;
    public GGUIMonoChapterAttackPoint monoPointGrid;
    public List<SceneObject> listCanFightShowGo = [], listCantFightShowGo = [];

    /// <summary>
    /// The two lists are opposites: what belongs to neither stays as it is.
    /// </summary>
    public void setCanFight(bool canFight)
    {
        listCanFightShowGo.ShowIf(canFight);
        listCantFightShowGo.ShowIf(!canFight);
    }
}

/// <summary>The briefing before a battle: the tribe that is at stake, the enemy, and how far the player has come.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndChapterAttack : _A_GGUI_Wnd<GGUIMonoChapterAttack>
{
    [Part] GGUIWndChapterAttackBasePlayerInfo monoEnemyInfo;
    [Part] GGUIWndChapterAttackPoint monoPointGrid;

    TribeRefObj? _tribe;
    long _chapterId;
    /// <summary>
    /// True from setShowData until the advance has been started; meanwhile the strip stands one
    /// stop behind.
    /// </summary>
    bool _advances;

    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    /// <param name="isPlayProgressAnim">The strip comes from the chapter before.</param>
    [Node("GQueueAddNodeChapterAttack", nodeUIView = ENodeUIView.WIN_CHAPTER_ATTACK, ClosesWith = EFunctionType.CHAPTER)]
    public void setShowData(ChapterPointInfo? point, bool isPlayProgressAnim)
    {
        // A missing point is looked up as tribe 0. Without a chapter or a tribe the method returns
        // before it touches any widget.
        _tribe = Tables.tribeRefCore.getRef(point?.refObj.tribe_id ?? 0);
        if (point?.refObj.Chapter is not { } chapter || _tribe is not { } tribe)
            return;
        _chapterId = chapter.id;
        _advances = isPlayProgressAnim;
        ShowTribe(tribe);
        wnd.txtChapterNumAndName.Say("#1_chapter_name", chapter.show_id, Text(chapter.chapter_name));
        wnd.txtChapterProgress.Text = Percent(point.refObj.process_percent);
        monoEnemyInfo.setShowEnemyInfo(point);
        var isOver = PlayerChapterComponent.instance.isAllClear();
        var quest = Tables.plotQuestsRefCore.getRef(chapter.pre_story_task_id);
        wnd.setCanFight(!isOver && PlayerChapterComponent.IsOpen(chapter));
        // A finished campaign takes precedence over a missing quest, both in the tip and in
        // barring the fight.
        wnd.txtCantFightTip.Say(isOver ? "#1_chapter_all_clear" : "#1_chatper_attack_cant_fight_tip", Text(quest?.name ?? ""));
        wnd.rewards.Active = PlayerChapterComponent.instance.canGetChapterReward();
        ShowStrip();
    }

    /// <summary>
    /// The strip lays out nothing while its viewport has no width, so it is set once more as the
    /// window is shown.
    /// </summary>
    protected override void _onShowWndQX() => ShowStrip();

    protected override void _onShowDone()
    {
        if (_advances)
            monoPointGrid.playProgressToNext(null);
        // Cleared after the start, so that a later ShowStrip stands on the chapter itself.
        _advances = false;
    }

    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.forceCloseNode(Node);

    void ShowTribe(TribeRefObj tribe)
    {
        wnd.txtBuildingName.Say(tribe.tribe_name);
        wnd.txtBuildingDesc.Say(tribe.desc);
        // A hero or consort without a row leaves its icon and name untouched.
        if (Tables.heroRefCore.getRef(tribe.hero_id) is { } hero)
        {
            wnd.imgTribeHeroIcon.Show(hero.spt_icon_small);
            wnd.txtTribeHeroName.Say(hero.hero_name);
        }
        if (Tables.consortRefCore.getRef(tribe.consort_id) is { } consort)
        {
            wnd.imgTribeConsortIcon.Show(consort.icon);
            wnd.txtTribeConsortName.Say(consort.consort_name);
        }
    }

    void ShowStrip()
    {
        // With chapters 7, 8 and 9 and an advance to 8, the strip is given 7 and then moves on to
        // 8. For 7 the index is -1, which yields 0; as that isn't listed, the strip begins at the
        // start.
        if (_tribe?.chapter_list is { } chapters)
            monoPointGrid.setShowData(chapters, _advances ? chapters.ElementAtOrDefault(chapters.IndexOf(_chapterId) - 1) : _chapterId);
    }

    [Click]
    void btnFight()
    {
        // The briefing closes before the battle's node opens, so it isn't left in the queue
        // beneath it.
        _doQuitNode();
        KVMemCollectMgr.instance.collect();
        GQueueMainNodeBattle.Open();
    }

    /// <summary>The player may have come from the rewards, which would then lie beneath themselves.</summary>
    [Click]
    void btnRewards() =>
        ZRGUIQueueMgr.instance.Replace(node => node is GQueueAddNodeChapterReward || node == Node, new GQueueAddNodeChapterReward());

    [Click]
    void btnJumpToHero()
    {
        // A hero the player owns opens with his own data, another one as a preview from the table;
        // with neither, the click does nothing.
        if (PlayerHeroComponent.instance.getHeroInfo(_tribe?.hero_id ?? 0) is { } own)
            new GQueueAddNodeMiniHeroInfo(own).Open();
        else if (Tables.heroRefCore.getRef(_tribe?.hero_id ?? 0) is { } row)
            new GQueueAddNodeHeroPreview(row, false).Open();
    }

    [Click] void btnJumpToConsort() => ConsortCard.Open(Tables.consortRefCore.getRef(_tribe?.consort_id ?? 0));
}
