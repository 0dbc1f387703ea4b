/*
 * Runs the host's serving game on screen: progress, earnings, tips and sounds, and what follows
 * when the game is over. The counts come from the shared game info in Dinners and are redrawn on
 * messages; this window keeps only the tips still waiting. Once the status turns to SETTLED it
 * asks for the result, shows that in the reward window, and on closing goes to the new banquet or
 * leaves. The greeting for the host of a freshly opened banquet is here too.
 */
using static Client.Features.Banquets.GGUIWndDinnerUtil;

namespace Client.Features.Banquets;

[Page(EMainUIView.DINNER_OPEN_GAME, typeof(GGUIWndSingleDinnerOpenGame), View = ETDSceneType.DINNER_SINGLE_OPEN_GAME)]
[Node("GQueueMainNodeSingleDinnerOpenGame", View = EZRUIQueueUIViewType.DINNER, IsCanRollBackQuit = false, isOnlyUINode = false)]
public sealed partial class GUIAddSceneSingleDinnerOpenGame : _A_AdditionMainUIScene;

partial class GQueueMainNodeSingleDinnerOpenGame
{
    /// <summary>
    /// The scene can only be entered while a game is under way, not before it starts or after it is
    /// settled.
    /// </summary>
    public override bool isEnable => Dinners.openDinnerDinnerGameInfo.status == EDinnerOpenGameStatus.DOING;
}

[Binding("gui/game_gui.qpk", "win_single_dinner_open_game")]
public sealed class GGUIMonoSingleDinnerOpenGame : _A_GGUI_BasicUIWndMono
{
    public Label txtWaves, txtRightDishCount, txtDinnerCoinAdd, txtPopularityAdd;
    public GGUIMonoStrTip monoStrTip;
    public long rightAudioId, wrongAudioId;
}

/// <summary>Keeps the count while the host serves.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndSingleDinnerOpenGame : _A_GGUI_Wnd<GGUIMonoSingleDinnerOpenGame>
{
    /// <summary>
    /// One verdict can bring two tips at once; they wait here so that they float up one after the
    /// other.
    /// </summary>
    readonly Queue<string> _tips = [];
    [Part] FloatingTips<GGUIWndStrTip> monoStrTip;

    static SignleDinnerOpenGameInfo Game => Dinners.openDinnerDinnerGameInfo;

    protected override void _onShowWndQX()
    {
        scope.TakeEyes();
        // Subscribed on showing and removed on hiding. Without the removal each showing would add
        // another Leave, and one refusal would run it several times.
        Dinners.GameRefused += Leave;
        // Tips left from an earlier showing must not appear in a new game.
        _tips.Clear();
        // Takes at most one tip from the queue per spaceTime, and does nothing while the queue is
        // empty.
        scope.Every(wnd.monoStrTip.spaceTime, () =>
        {
            if (_tips.TryDequeue(out var tip))
                monoStrTip.Show()?.setTipData(tip);
        });
        _refreshWnd();
    }

    protected override void _onHideWndQX() => Dinners.GameRefused -= Leave;

    static void Leave() => Nav.forceCloseNodeByType(typeof(GQueueMainNodeSingleDinnerOpenGame));

    [Listen(WinMsgType.ON_DINNER_OPEN_GAME_DONE_WAVE_CHG)]
    void _refreshWnd()
    {
        // The table is looked up by the number of correct waves, so the row holds the total earned
        // so far and nothing is added up here. Without a row for that number, both amounts show as
        // 0.
        var earned = Refs.dinnerGameRefCore.getRef(Game.correctWave);
        wnd.txtWaves.Text = $"{Game.doneWave}/{Game.maxWave}";
        wnd.txtRightDishCount.Text = $"{Game.correctWave}";
        wnd.txtDinnerCoinAdd.Text = $"{earned?.dinner_coin ?? 0}";
        wnd.txtPopularityAdd.Text = $"{earned?.popularity ?? 0}";
    }

    [Listen(WinMsgType.ON_DINNER_OPEN_TO_SERVE)]
    void OnServed(GS2GC_022_042_RetOpenGameToServe verdict)
    {
        // Shows only what this one wave brought; an amount of 0 gets no tip. The totals are
        // redrawn separately at the end.
        if (verdict.addDinnerCoin > 0)
            _tips.Enqueue($"{ZRGCommon.getItemName(EItemType.CURRENCY, (long)ECurrency.DINNER_COIN)}+ {verdict.addDinnerCoin}");
        if (verdict.addPopularity > 0)
            _tips.Enqueue($"{Text("#1_popularity_name")}+ {verdict.addPopularity}");
        PlayerAudioMgr.instance.playClip(verdict.res ? wnd.rightAudioId : wnd.wrongAudioId);
        _refreshWnd();
    }

    [Listen(WinMsgType.ON_DINNER_OPEN_GAME_STATUS_CHG)]
    static void OnStatus()
    {
        // Other status changes are ignored. The answer to this request comes as
        // ON_DINNER_OPEN_GAME_SETTLE and is handled in OnSettled.
        if (Game.status == EDinnerOpenGameStatus.SETTLED)
            Dinners.ReqDinnerOpenGameSettleInfo();
    }

    /// <summary>
    /// While this window lives, it shows the result itself and PlayerDinnerResultsComponent holds
    /// back, so the result appears once. The function passed along runs only when the reward window
    /// closes.
    /// </summary>
    [Listen(WinMsgType.ON_DINNER_OPEN_GAME_SETTLE)]
    static void OnSettled(Common_DinnerGameData result) => new GQueueAddNodeDinnerGameReward(result.gameType, result, static () =>
    {
        // Has to come first: the lines below use currentDinner without a null check and rely on a
        // banquet being held.
        if (!Dinners.isDinnerBeingHeld())
        {
            Leave();
            return;
        }
        // Set before the node is opened, so that it is in place when the banquet appears. It is
        // true only for a banquet of type SINGLE; a missing refObj gives false.
        Dinners.popUpOpenSucTip = Dinners.currentDinner!.refObj?.dinner_type == EDinnerType.SINGLE;
        new GQueueMainNodeDinnerInside(Dinners.currentDinner).Open();
    }).Open();
}

[Binding("gui/game_gui.qpk", "win_open_dinner_popup")]
public sealed class GGUIMonoSingleDinnerOpenPopUp : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnOk;
    public Label txtOpenTip, txtShareTip;
    public List<SceneObject> hasShareShow = [], notShareShow = [];
}

/// <summary>Greets the host of a banquet that has just opened.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndSingleDinnerOpenPopUp : _A_GGUI_Wnd<GGUIMonoSingleDinnerOpenPopUp>
{
    [Node("GQueueAddNodeDinnerOpenPopUp", Type = EZRUIQueueNodeType.MAIN, View = EZRUIQueueUIViewType.DINNER, NeedAutoRemove = true)]
    public void setInfo(DinnerInfo dinnerInfo)
    {
        wnd.txtOpenTip.Say("#2_dinner_open_success_tip", dinnerInfo.refObj.Title());
        wnd.txtShareTip.Text = dinnerInfo.shareTip;
        // An empty tip means there is nothing to share, so the other set of objects shows in its
        // place.
        wnd.hasShareShow.ShowIf(dinnerInfo.shareTip != "");
        wnd.notShareShow.ShowIf(dinnerInfo.shareTip == "");
    }

    protected override void _onShowWndQX() => scope.TakeNextKey(wnd.btnOk);

    [Click] void btnOk() => _doQuitNode();
}
