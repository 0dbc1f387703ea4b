/*
 * Puts up and takes away the windows of a battle as the fight calls for them, and steers the node
 * queue once it is won or lost. Entering the scene loads the held windows, showing it starts an
 * errand that keeps notices back, hiding it calls Clear, and quitting it discards the windows.
 * Steps that may need a dialogue first go through AfterDialogue, which drops them if Clear has
 * ended the `_seen` scope in the meantime. What has to outlast the page is kept in
 * PlayerChapterComponent.
 */
using Client.Features.Dialogues;
using Client.Features.Heroes;
using Client.Features.Tribes;

namespace Client.Features.Chapters;

/// <summary>The page of a battle. It holds all of its windows ready, shows them as the battle goes, and leads on after its end.</summary>
[Page(EMainUIView.BATTLE)]
public sealed partial class GUIAddSceneBattle : _A_AdditionMainUIScene, _IBattleUIDealer
{
    /// <summary>Ends when the battle is no longer seen.</summary>
    Scope _seen = new();

    /// <summary>Ends with the chieftain's defeat, or when the player leaves.</summary>
    Scope? _errand;
    /// <summary>
    /// The load of the latest entry, kept for comparison alone: _onEnterScene looks at it after its
    /// wait, so a load that finishes once the page was quit or entered anew doesn't report the
    /// scene as ready.
    /// </summary>
    Task? _entry;
    bool _canShowNotice = true;

    public override bool canShowNotice => _canShowNotice;

    /// <summary>
    /// This and the three below pass straight through to the campaign, so Clear and a quit page
    /// leave them as they are.
    /// </summary>
    public long curEnterPlayedPointId { get => Campaign.curEnterPlayedPointId; set => Campaign.curEnterPlayedPointId = value; }
    public long nobodyCanFightPlayedPointId
    {
        get => Campaign.nobodyCanFightPlayedPointId;
        set => Campaign.nobodyCanFightPlayedPointId = value;
    }
    public long curSelectedHeroId { get => Campaign.curSelectedHeroId; set => Campaign.curSelectedHeroId = value; }
    public long operationStep { get => Campaign.operationStep; set => Campaign.operationStep = value; }

    static PlayerChapterComponent Campaign => PlayerChapterComponent.instance;
    static ZRGUIQueueMgr Queue => ZRGUIQueueMgr.instance;
    static GGUIWndChapterArmyBattle ArmyPanel => GGUIWndChapterArmyBattle.instance;
    static GGUIWndChapterBossBattle BossPanel => GGUIWndChapterBossBattle.instance;

    /// <summary>Those that it shows itself; nodes open the others.</summary>
    static ILoadWindow[] Panels =>
        [ArmyPanel, BossPanel, GGUIWndChapterWinResult.instance, GGUIWndChapterBossWinResult.instance, GGUIWndChapterLoseResult.instance];

    /// <summary>
    /// Loaded on entering and discarded on quitting, while Clear hides only Panels. A window that a
    /// node opens has to be listed here to be loaded ahead.
    /// </summary>
    static ILoadWindow[] Held =>
    [
        .. Panels, GGUIWndChapterHeroSelect.instance, GGUIWndChapterNobodyCanFight.instance, GGUIWndChapterHeroTrainWnd.instance,
        GGUIWndChapterFightRequest.instance, GGUIWndGlobalSfx.instance,
    ];

    public void HoldNotices()
    {
        _canShowNotice = false;
        // The errand before is ended first, so calling this again replaces the hold on the eyes
        // rather than adding a second one.
        _errand?.End();
        _errand = _seen.Inner();
        _errand.HoldEyes(ERank.ERRAND);
    }

    /// <summary>
    /// Lifts the flag alone; the errand goes on until the boss's victory card is closed or the page
    /// is cleared.
    /// </summary>
    public void setNoticeEnable() => _canShowNotice = true;

    /// <summary>Takes the windows of a battle away, and forgets what it has asked for.</summary>
    public void Clear()
    {
        _seen.End();
        // A fresh scope is needed for the next showing: with the ended one, AfterDialogue would
        // drop whatever waits for a dialogue.
        _seen = new();
        _canShowNotice = true;
        Array.ForEach(Panels, static window => window.hideWnd());
    }

    public void showArmyBattleUI(
        ChapterPointRefObj pointRefObj, long maxPlayerArmyNum, Func<long> getCurPlayerArmyNum,
        Func<long> getCurEnemyArmyNum, Func<bool> getIsIdle, Action onSkip, Action onAttack)
    {
        _ = BossPanel.hideWnd();
        // Only the first point of a chapter has an opening. With points 11, 12 and 13, point 11
        // gets begin_dialog_id, while 12 gets 0 and the panel comes at once. A missing chapter or
        // an empty list also gives 0.
        var opening =
            pointRefObj.Chapter is { chapter_point_list: [var first, ..] } chapter && first == pointRefObj.id ? chapter.begin_dialog_id : 0;
        AfterDialogue(opening, isOnce: true, () =>
        {
            _ = ArmyPanel.showWnd();
            ArmyPanel.setAllShowData(pointRefObj, maxPlayerArmyNum, getCurPlayerArmyNum, getCurEnemyArmyNum, getIsIdle, onSkip, onAttack);
            LetArmiesTalk();
        });
    }

    public void refreshArmyBattleUI(ChapterPointRefObj pointRefObj)
    {
        ArmyPanel.setShowData(pointRefObj);
        LetArmiesTalk();
    }

    public void showBossBattleUI(
        ChapterPointRefObj pointRef, Action<long> onSelectHero, Action onAttack, Func<bool> getCanAttack,
        out Action<long>? selectHero, out Action<long>? bossBloodInit, out Action<long>? takeDamage)
    {
        // The battle gets the panel's own methods, and through them moves the choice of hero and
        // the boss's blood without knowing the window.
        selectHero = BossPanel.setSelectHero;
        bossBloodInit = BossPanel.initBossBlood;
        takeDamage = BossPanel.bossTakeDamage;
        _ = ArmyPanel.hideWnd();
        BossPanel.setAllShowData(pointRef, onSelectHero, onAttack, getCanAttack);
        Present(BossPanel);
    }

    public void showArmyBattleWin(
        ChapterPointRefObj pointRef, ChapterFightResultInfo resultInfo, Action<long>? onMiracleTrigged, Action? onCloseFunc)
    {
        ArmyPanel.Hush();
        var card = GGUIWndChapterWinResult.instance;
        card.setShowData(pointRef, resultInfo, _ =>
        {
            card.hideInBattle();
            onCloseFunc?.Invoke();
        });
        Present(card);
        card.showInBattle();
        // The battle learns of the added soldiers at once, while the card is still open;
        // onCloseFunc waits for the card to close.
        if (resultInfo.ShowMiracle())
            onMiracleTrigged?.Invoke(resultInfo.eventMiracleInfo.value);
    }

    /// <summary>
    /// Unlike the opening and the boss's introduction, the closing dialogue is played even if it
    /// has been watched before.
    /// </summary>
    public void showBossBattleWin(ChapterPointRefObj pointRef, ChapterFightResultInfo resultInfo, Action? onCloseFunc) =>
        AfterDialogue(pointRef.Chapter?.end_dialog_id ?? 0, isOnce: false, () =>
        {
            GGUIWndChapterBossWinResult.instance.setShowData(pointRef, resultInfo, _onBossBattleWinClose);
            Present(GGUIWndChapterBossWinResult.instance);
        });

    public void showBattleLose(Action? onCloseFunc)
    {
        WinMsg.SendMsg(WinMsgType.ON_BATTLE_FAILED);
        var card = GGUIWndChapterLoseResult.instance;
        // On closing, the card goes first, then the battle hears of it, and only then does the
        // queue roll back, so onCloseFunc still runs ahead of the way out.
        card.setShowData(() =>
        {
            _ = card.hideWnd();
            onCloseFunc?.Invoke();
            Queue.DoUIRollBackByEsc();
        });
        Present(card);
        GUIAddSceneCloudBridge.instance.setCanHideWnd();
    }

    public void showBattleBossVS(ChapterPointRefObj pointRef, Action onCloseFunc)
    {
        _ = ArmyPanel.hideWnd();
        AfterDialogue(pointRef.Chapter?.boss_dialog_id ?? 0, isOnce: true, () =>
            new GQueueAddNodeChapterVSShow(pointRef, onCloseFunc).Open());
    }

    public bool checkCanContinue()
    {
        // More than a query: when an unlock animation is waiting, the queue is rolled back here,
        // and the caller has to stop on false.
        var hasNews = GTDThirdChapterTribeMgr.instance.checkNeedPlayUnlockAnim();
        if (hasNews)
            Queue.DoUIRollBackByEsc();
        return !hasNews;
    }

    public void openHeroTrainWnd(Action onContinue) => new GQueueAddNodeChapterHeroTrainWnd(onContinue).Open();
    public void openFightRequest(HeroInfo? heroInfo, Action onAttack, Func<bool> getCanAttack) =>
        new GQueueAddNodeChapterHeroFightRequest(heroInfo, onAttack, getCanAttack).Open();
    public void openNobodyCanFight(ChapterAppearenceRefObj? enemyRef) => new GQueueAddNodeChapterNobodyCanFight(enemyRef).Open();

    protected override async void _onEnterScene()
    {
        var entry = Task.WhenAll(Held.Select(static window => window.load()));
        _entry = entry;
        await entry;
        // Another entry, or a quit that set the field to null, makes the two differ.
        if (entry == _entry)
            setSceneInited();
    }

    protected override void _onShowScene() => HoldNotices();
    protected override void _onHideScene() => Clear();

    protected override void _onQuitUIScene()
    {
        _entry = null;
        Array.ForEach(Held, static window => window.discard());
    }

    static void LetArmiesTalk()
    {
        // With no battle scene loaded, both sides are bound to null. Called on each refresh as
        // well as on opening.
        ArmyPanel.bindPlayerTalk(BattleSceneMono.Current?.selfArmyCenter);
        ArmyPanel.bindEnemyTalk(BattleSceneMono.Current?.enemyArmyCenter);
    }

    /// <summary>Shows the window, unless another page has taken the battle's place.</summary>
    void Present(ILoadWindow window)
    {
        if (IsShow)
            window.showWnd();
    }

    void _onBossBattleWinClose(ChapterPointRefObj point)
    {
        Queue.OpenRollBack(BattleMgr.DuelRollBack);
        _ = GGUIWndChapterBossWinResult.instance.hideWnd();
        _errand?.End();
        GQueueMainNodeBattle.AfterNews(() =>
        {
            // The tribe is shown only if the next point lies in another one and the player has got
            // this one. After a boss of tribe 3, a next point in tribe 4 opens the detail of tribe
            // 3; a next point still in tribe 3, or none at all, leaves the battle and continues
            // the campaign.
            if (point.getNextChapterPointRefObj() is { } next && next.tribe_id != point.tribe_id
                && PlayerTribeComponent.instance.getTribeInfo(point.tribe_id) is { hasGot: true } conquered)
            {
                // The battle closes once the tribe is seen, and its map comes after it.
                new GQueueMainNodeTribeDetail(
                    conquered,
                    isNeedShowCloud: true,
                    static () => Queue.forceCloseNodeByType(typeof(GQueueMainNodeBattle)),
                    static () => GQueueMainNodeThirdChapterTribe.ContinueCampaign()).Open();
                return;
            }
            GQueueMainNodeBattle.Leave();
            CampaignWays.Continue();
        });
    }

    /// <param name="id">0 for none.</param>
    /// <param name="isOnce">One that has been watched is left out.</param>
    void AfterDialogue(long id, bool isOnce, Action then)
    {
        // On a page that isn't shown, `then` is dropped, not put off.
        if (!IsShow)
            return;
        // Read as id == 0, or isOnce together with watched: a dialogue with isOnce false is never
        // skipped for having been seen.
        if (id == 0 || isOnce && DialogueIdSaver.instance.isDialogueWatched(id))
        {
            then();
            return;
        }
        // Clear puts a new scope into the field, so the callback must ask the one that was current
        // when the dialogue was opened.
        var seen = _seen;
        GGUIWndDialogue.instance.regOnDialogLoadDone(static () => GUIAddSceneCloudBridge.instance.setCanHideWnd());
        new GQueueAddNodeDialogue(id, () =>
        {
            if (seen.IsEnded)
                return;
            // Marked only after the dialogue has ended on a living page; one cut off by Clear
            // doesn't count as watched and will play again.
            DialogueIdSaver.instance.addWatchDialogue(id);
            then();
        }).Open();
    }
}
