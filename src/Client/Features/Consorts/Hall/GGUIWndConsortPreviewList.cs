using static Client.Features.Consorts.EConsortPreviewState;

namespace Client.Features.Consorts;

[Binding("gui/game_gui.qpk", "win_consort_preview_list")]
public sealed class GGUIMonoConsortPreviewList : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoConsortPreviewContainer monoGrid;

    /// <summary>The blurred room behind the cards.</summary>
    public GGUIMonoCommonBodyTdShow monoTdShow;
    public List<SceneObject> listStateShow = [];
    public SceneObject btnInfo;

    /// <summary>Tells that there are others to be seen.</summary>
    public SceneObject goHint;

    /// <summary>Over a figure a drag begins so many times later, and turns pages after so many pixels.</summary>
    public float DragThreshold = 7, singleMoveDistanceCheck = 40;

    /// <summary>
    /// Seconds in which a neighbour slides to the middle, after which a growing card's figure comes, and in which the strip
    /// snaps.
    /// </summary>
    public float LRMoveTime = 0.43f, largeAniTime = 0.8f, checkTime = 0.3f;

    /// <summary>Seconds in which a call rolls to its card, rests there, and lets it grow.</summary>
    public float randomMoveCallTime = 1.5f, randomCallTime = 0.2f, randomCallLarge = 0.55f;

    /// <summary>The width of a page, and the least step of a finger that counts as a flick.</summary>
    public float maxCardWidth = 1080, minV = 5;
    public string defaultAniName = "Idle";

    public GUIMonoConsortPreviewScrollRect customScrollRect => (GUIMonoConsortPreviewScrollRect)monoGrid.scrollRect;
}

/// <summary>The hall's cards before a blurred room. It keeps the hall's consort, and steers the carousel by what the player does.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndConsortPreviewList : _A_GGUI_Wnd<GGUIMonoConsortPreviewList>
{
    const float SharpenTime = 0.25f, WheelSpeed = 1000;

    [Part] GGUIWndConsortPreviewContainer monoGrid;
    [Part] GGUIWndCommonBodyTdShow monoTdShow;

    ConsortCarousel? _carousel;
    ConsortInfo? _consort, _blurred;
    Tween? _sharpening;

    /// <summary>Where a drag over the figure began that hasn't gone far enough yet.</summary>
    float? _dragStart;
    bool _isInfoShown;

    public EConsortPreviewState State => _carousel?.State ?? NONE;

    bool TakesDrags => _isInfoShown ? monoGrid.Things.Count > 1 : _blurred != null;
    bool IsPresenting => State is ENLARGE or RANDOM;
    Group Blur => wnd.monoTdShow.Object.AddMissingComponent<Group>();

    public ConsortInfo? GetCurConsortInfo() => _consort;
    public bool curIsRandomCall() => State == RANDOM;
    public bool CanCall() => State is NONE or HIDE or IDEL;
    public void changeShate(EConsortPreviewState state, params ReadOnlySpan<object?> args) => _carousel?.Change(state, args);
    public void refreshInfoBtn(bool active) => wnd.btnInfo.Active = active;
    public void refreshRedShow() => monoGrid.refreshRedShow();
    public void hideListStateSHow() => wnd.listStateShow.ShowIf(false);
    public float getCurListPosition() => isLoaded ? monoGrid.Position : 0;

    [Listen(WinMsgType.ON_CONSORT_ATTR_CHANGE)] public void refreshWnd() => monoGrid.Refresh();

    [Listen(WinMsgType.ON_CONSORT_QUICK_SELECT)]
    public void updateCurConsort(ConsortInfo? consort)
    {
        _consort = consort ?? _consort;
        if (_blurred != null && _blurred != _consort && State != CHECK_SINGLE)
            showBg();
    }

    public void setCurListPosition(float value)
    {
        if (_carousel == null)
            return;
        monoGrid.Position = value;
        changeShate(CHECK);
    }

    /// <summary>Turns to the consort, wherever they stand: the order may be another by now.</summary>
    public void TurnTo(ConsortInfo consort)
    {
        updateCurConsort(consort);
        setCurListPosition(monoGrid.getHorizontalNormalizedPositionbyIndex(monoGrid.IndexOf(consort)));
    }

    public void onClickCallBtn()
    {
        if (CanCall())
            PlayerConsortComponent.instance.ReqCallRandom();
    }

    public void onRollStateStart()
    {
        changeShate(LESSEN);
        refreshInfoBtn(false);
    }

    public void changeToListState()
    {
        WinMsg.SendMsg(WinMsgType.ON_CONSORT_ENTER_LIST_STATE);
        showBg();
        monoGrid.setContentActivity(true);
        wnd.listStateShow.ShowIf(!_isInfoShown);
    }

    public void changeToBodyState()
    {
        _blurred = null;
        _ = monoTdShow.hideWnd();
        WinMsg.SendMsg(WinMsgType.ON_CONSORT_ENTER_BODY_STATE);
        monoGrid.resetAll();
        hideAllState();
    }

    public void hideAllState()
    {
        monoGrid.setContentActivity(false);
        hideListStateSHow();
    }

    public void showBg()
    {
        _sharpening?.Kill();
        Blur.Alpha = 1;
        if (_consort == null || _consort == _blurred)
            return;
        if (_blurred == null)
            monoTdShow.enableBlur(1.5f, 1, 2);
        _blurred = _consort;
        monoTdShow.showWnd(_consort.consortRefObj.bg_prefab);
    }

    /// <summary>The blurred room gives way to the sharp one behind it.</summary>
    public void Sharpen()
    {
        if (State == ENLARGE)
            _sharpening = Tween.Fade(Blur, 0, SharpenTime).In(scope);
    }

    protected override void _onWndInitDoneQX()
    {
        var scroll = wnd.customScrollRect;
        scroll.onStartDragDelegate = BeginDrag;
        scroll.onDragDelegate = Drag;
        scroll.onEndDragDelegate = EndDrag;
        scroll.Wheeled = Wheel;
        monoGrid.Made += card => card.onSelectPress += Catch;
        _carousel = new(this, monoGrid);
    }

    protected override void _onShowWndQX()
    {
        monoGrid.setInfo(PlayerConsortComponent.instance.Sorted(ConsortInfo.sortByList));
        _consort = monoGrid.Things.FirstOrDefault();
        wnd.goHint.Active = monoGrid.Things.Count > 1;
        monoGrid.resetAll();
        monoGrid.Position = 0;
        FollowInfo(GGUIWndConsortInfo.instance.getIsShow());
        scope.EveryFrame(() => _carousel?.LateUpdate((float)Time.UnscaledDelta));
    }

    protected override void _onHideWndQX()
    {
        FollowInfo(false);
        _blurred = null;
        _dragStart = null;
        changeShate(NONE);
    }

    protected override void _onDiscard()
    {
        _carousel = null;
        ConsortRollObjectMgr.instance.discardAll();
    }

    protected override void _doQuitNode() { }

    [Listen(WinMsgType.ON_CONSORT_INFO_SHOW)]
    void FollowInfo(bool isShown)
    {
        var drags = QXDragThresholdMgr.instance;
        _isInfoShown = isShown;
        drags.setDragThreshold((int)MathF.Ceiling((isShown ? wnd.DragThreshold : 1) * drags.getInitDragThreshold()));
    }

    [Listen(WinMsgType.ON_CONSORT_INFO_NODE_QUIT)]
    void ReturnToStrip()
    {
        if (State == ENLARGE)
            _carousel!.largeStateAction = Return;
        else
            Return();

        void Return()
        {
            GGUIWndConsortPreview.instance.playShowAni();
            changeShate(LESSEN, _consort);
        }
    }

    [Click(nameof(monoGrid))]
    void Open(ConsortInfo consort)
    {
        if (State is not (NONE or IDEL or MOVE_LIST or MOVE))
            return;
        changeShate(ENLARGE, monoGrid.CardOf(consort));
        hideListStateSHow();
        btnInfo();
    }

    [Click]
    void btnInfo()
    {
        if (_isInfoShown || _consort == null)
            return;
        GGUIWndConsortPreview.instance.playHideAni();
        refreshInfoBtn(false);
        new GQueueMainNodeConsortInfo(_consort, isShow: false).Open();
    }
}
