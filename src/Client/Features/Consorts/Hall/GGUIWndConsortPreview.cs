/*
 * Runs the hall as a page of several windows, and as a queue node that remembers the player's
 * place. On quitting, the node saves the current consort and whether the info window was open, and
 * it restores both after the page has been entered again. The preview window holds the controls:
 * on showing it chooses between a favourite's figure and the strip, and it hands calls to the card
 * list. A call's result comes back as a message and starts the roll.
 */
using Client.Features.City;

namespace Client.Features.Consorts;

/// <summary>The hall, in which the player looks through the consorts and calls on them.</summary>
[Page(
    EMainUIView.CONSORT_PREVIEW,
    typeof(GGUIWndConsortBodyShow),
    typeof(GGUIWndConsortPreviewList),
    typeof(GGUIWndConsortPreview),
    typeof(GGUIWndResBar),
    View = ETDSceneType.CONSORT)]
[Node(
    "GQueueMainNodeConsortPreview",
    View = EZRUIQueueUIViewType.NONE,
    nodeUIView = ENodeUIView.CONSORT_LIST,
    ClosesWith = EFunctionType.CONSORT,
    isOnlyUINode = false)]
[JumpTarget(EMainNodeEffectOp.CONSORT_LIST)]
public sealed partial class GUIAddSceneConsortPreview : _A_AdditionMainUIScene
{
    /// <summary>A call that rolls is not cut short.</summary>
    public override bool canShowNotice => !GGUIWndConsortPreviewList.instance.curIsRandomCall();

    /// <summary>Leaves only the cards.</summary>
    public static void hideList()
    {
        // The carousel calls this in mid-roll, just before it enters the evening's scene. The
        // tasks are dropped, so nothing waits for the windows to go.
        _ = GGUIWndConsortPreview.instance.hideWnd();
        _ = GGUIWndResBar.instance.hideWnd();
    }
}

partial class GQueueMainNodeConsortPreview
{
    ConsortInfo? _left;
    bool _wasInfoShown;

    /// <summary>After a detour the hall is as the player left it.</summary>
    public override async void EnterNode()
    {
        await Screen.Enter(this);
        var cards = GGUIWndConsortPreviewList.instance;
        // On a first entry nothing has been saved; and the card list may have ended while the page
        // was being entered.
        if (_left == null || cards.scope.IsEnded)
            return;
        cards.TurnTo(_left);
        if (!_wasInfoShown)
            return;
        // Puts the controls in their away pose at once, without playing the clip, because the info
        // window was open when the player left.
        GGUIWndConsortPreview.instance.StopHideAniLast();
        cards.changeShate(EConsortPreviewState.HIDE);
        GGUIWndConsortBodyShow.instance.setInfo(_left);
    }

    public override Task doQuitNode()
    {
        // Both are read before the base quits, while the windows are still as the player had them.
        _left = GGUIWndConsortPreviewList.instance.GetCurConsortInfo();
        _wasInfoShown = GGUIWndConsortInfo.instance.getIsShow();
        return base.doQuitNode();
    }
}

[Binding("gui/game_gui.qpk", "win_consort_preview")]
public sealed class GGUIMonoConsortPreview : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnManual;
    public GGUIMonoConsortCallPanel monoCalls;

    /// <summary>A drag on it leads from a favourite's figure to the strip.</summary>
    public SceneObject rollStartGo;

    /// <summary>Tells that there are others to be seen.</summary>
    public SceneObject goHint;

    /// <summary>Seen only with a figure.</summary>
    public List<SceneObject> listStateHide = [];

    /// <summary>Takes the controls away while a consort's window is open.</summary>
    public ClipPlayer controls;
    public string awayAniName = "", backAniName = "";
}

[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndConsortPreview : _A_GGUI_Wnd<GGUIMonoConsortPreview>
{
    [Part] GGUIWndConsortCallPanel monoCalls;

    bool _isFirstShow;

    static GGUIWndConsortPreviewList Cards => GGUIWndConsortPreviewList.instance;

    public void playShowAni(Action? complete = null) => Play(wnd.backAniName, complete);
    public void playHideAni(Action? complete = null) => Play(wnd.awayAniName, complete);
    public void StopHideAniLast() => Pose(wnd.awayAniName);
    /// <summary>
    /// Makes the next show count as a first one again, so a favourite can greet once more.
    /// </summary>
    public void onDoUIRollBack() => _isFirstShow = true;

    protected override void _onWndInitDoneQX()
    {
        _isFirstShow = true;
        // The method itself is handed over, not its result, so the panel learns whether a roll is
        // running at the time it asks.
        monoCalls.IsBusy = Cards.curIsRandomCall;
        monoCalls.Ask = GGUIWndConsortInvitationTip.AskFirst;
        monoCalls.CanCallOne = Cards.CanCall;
        monoCalls.CallOne = Cards.onClickCallBtn;
        // Only the beginning of the drag matters; its further steps are ignored here.
        OnDrag(wnd.rollStartGo, static _ => { }, begin: static _ => Cards.onRollStateStart());
    }

    /// <summary>The first sight is that of the latest favourite, if there is one.</summary>
    protected override void _onShowWndQX()
    {
        // No current consort, or a lovingDate of 0, fails the pattern, and the strip is shown
        // instead.
        var greets = _isFirstShow && Cards.GetCurConsortInfo() is { lovingDate: > 0 };
        _isFirstShow = false;
        wnd.goHint.Active = PlayerConsortComponent.instance.getConsortCount() > 1;
        Pose(wnd.backAniName);
        if (!Cards.isLoaded)
            return;
        Cards.refreshInfoBtn(greets);
        if (greets)
        {
            GGUIWndConsortBodyShow.instance.setInfo(Cards.GetCurConsortInfo());
            Cards.changeToBodyState();
            return;
        }
        Cards.changeToListState();
        // In the carousel CHECK settles the strip on a card; beyond the ends, or with fewer than
        // two cards, it goes straight on to IDEL.
        Cards.changeShate(EConsortPreviewState.CHECK);
    }

    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.DoUIRollBackByEsc();

    void Pose(string clip)
    {
        wnd.controls.Sample(clip, 1);
        // The controls take hits only in the back pose. Play poses before it starts the clip, so
        // they stop reacting as soon as the away clip begins, not when it ends.
        wnd.controls.Object.AddMissingComponent<Group>().IsHit = clip == wnd.backAniName;
    }

    void Play(string clip, Action? complete) => scope.Run(async () =>
    {
        Pose(clip);
        wnd.controls.Play(clip);
        // The callback waits for the clip's full length.
        await scope.Wait(wnd.controls.LengthOf(clip));
        complete?.Invoke();
    });

    [Listen(WinMsgType.ON_CONSORT_ENTER_BODY_STATE)] void OfferStrip() => wnd.listStateHide.ShowIf(true);
    [Listen(WinMsgType.ON_CONSORT_ENTER_LIST_STATE)] void ShowStrip() => wnd.listStateHide.ShowIf(false);

    [Listen(WinMsgType.ON_CONSORT_RANDOM_CALL)]
    static void Roll(GS2GC_008_004_RetCallRandom call)
    {
        if (PlayerConsortComponent.instance.getConsortInfo(call.consortId) is not { } consort)
            return;
        Cards.refreshInfoBtn(false);
        // The carousel expects exactly this pair in this order, and turns to HIDE on anything
        // else. The miracle is added to a copy of the evening's data.
        Cards.changeShate(EConsortPreviewState.RANDOM, consort, ConsortSleepInfo.Of(call) with { miracleInfo = call.eventMiracle });
    }

    [Click] static void btnManual() => new GQueueAddNodeConsortManual().Open();
}
