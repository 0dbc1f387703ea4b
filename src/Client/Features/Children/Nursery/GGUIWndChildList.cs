/*
 * Runs the nursery window: the row of seats, the page of the chosen child, its body on the stage
 * and its speech bubble. Refresh fills the seats and picks the default child, and Select writes
 * the page, both for a new choice and when a message says that the chosen child has changed.
 * Select rebuilds the body only for a new choice, so that a child that has just grown can finish
 * its animation first. The countdown and the changing bubble run in the window's scope.
 */
using Client.Features.City;

namespace Client.Features.Children;

[Page(EMainUIView.CHILD_CULTIVATION, typeof(GGUIWndChildList), typeof(GGUIWndResBar))]
[
    Node(
        "GQueueChildList",
        View = EZRUIQueueUIViewType.NONE,
        nodeUIView = ENodeUIView.CHILD_LIST,
        isOnlyUINode = false,
        ClosesWith = EFunctionType.CHILD)
]
[JumpTarget(EMainNodeEffectOp.CHILD_LIST)]
public sealed partial class GUIAddSceneChildList : _A_AdditionMainUIScene;

/// <summary>The nursery: a row of seats, and the chosen child in the room of its age.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndChildList : _A_GGUI_Wnd<GGUIMonoChildCultureInfo>
{
    [Part(Selects = Selects.One)] GGUIWndChildListGrid monoChildListGrid;
    [Part] GGUIWndChildInfo monoDetail;
    [Part] GGUIWndCommonBodyTdShow monoTdShow;

    /// <summary>As it was when the child last spoke.</summary>
    EChildTrainType _trainType;

    /// <summary>On the stage. A child that has grown keeps it until its answer is over.</summary>
    ChildImageInfoRefObj? _shownLook;
    /// <summary>
    /// Starts at -1 so that the first reading is written even if it is 0.
    /// </summary>
    long _toldSeconds = -1;
    bool _isEnter;

    /// <summary>
    /// Null for an empty seat and while the window is hidden.
    /// </summary>
    public ChildInfo? curSelectChildInfo { get; private set; }

    static PlayerChildComponent Children => PlayerChildComponent.instance;

    protected override void _onShowWndQX()
    {
        _isEnter = false;
        wnd.enterAnimation.Rewind(wnd.enterAnimationName);
        wnd.setPlayingAnim(false);
        foreach (var (at, burst) in wnd.heartAniList.Index())
            burst.Object.Active = at < PlayerChildComponent.VitalityLimit;
        Refresh();
        ZRPlayer.instance.playerInfo.Watch(scope, Refresh, EPlayerParam.CHILD_SEAT_COUNT);
        scope.EveryFrame(CountDown);
        scope.Run(async () =>
        {
            while (true)
            {
                // A turn that falls within an answer is left out, and the next comes after another
                // random wait.
                if (Time.Real >= _answerEnds)
                    ToggleBubbles();
                await scope.Wait(float.Lerp(wnd.goMessageChgMinTime, wnd.goMessageChgMaxTime, Random.Shared.NextSingle()));
            }
        });
    }

    protected override void _onHideWndQX()
    {
        // Forgotten so that the next opening takes its first child for a new choice and builds
        // body and words again.
        curSelectChildInfo = null;
        wnd.heartAniList.ForEach(static burst => burst.Sample("heart_move", 1));
        GUIAddSceneGainTips.instance.clear();
    }

    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.forceCloseNodeByType(typeof(GQueueChildList));

    [Listen(WinMsgType.ON_ADD_CHILD), Listen(WinMsgType.ON_REMOVE_CHILD)]
    void Refresh()
    {
        // The player's choice isn't kept here: a new seat, or a child that comes or goes, brings
        // the page back to the default child. Without any child, 0 marks the first seat.
        var first = Children.getDefaultChild();
        monoChildListGrid.setChildList(Children.ByAge, PlayerChildComponent.Seats);
        monoChildListGrid.setSelectById(first?.id ?? 0);
        ShowOneKey();
        Select(first);
    }

    void ShowOneKey()
    {
        // With 4 required, 3 seats give the wide row and the locked text, 4 the narrow row and one
        // of the buttons. A missing requirement compares as false and so counts as locked.
        var isOpen = PlayerChildComponent.Seats >= GRefdataCoreMgr.instance.general?.child_akey_action_require;
        var canTrain = Children.getChildCountByTrain() > 0;
        wnd.childGridGoRect.SetWidth(isOpen ? wnd.shortWidth : wnd.longWidth);
        wnd.txtUnlockDesc.Say("#1_child_akey_locked", GRefdataCoreMgr.instance.general?.child_akey_action_require);
        wnd.txtUnlockDesc.Object.Active = !isOpen;
        wnd.btnOkeyCulture.Active = isOpen && canTrain;
        wnd.btnOkeyRecovery.Active = isOpen && !canTrain;
    }

    /// <summary>
    /// An empty seat can be tapped too; it has no child, so Select shows the empty room.
    /// </summary>
    [Click("monoChildListGrid")]
    void OnSeat(int seat) => Select(monoChildListGrid.ChildAt(seat));

    void Select(ChildInfo? child)
    {
        // Must be worked out before the next line replaces the old choice. Change messages come
        // here with the same child, and then the body is left alone, and the words too unless
        // their kind has changed.
        var isOther = child != curSelectChildInfo;
        curSelectChildInfo = child;
        wnd.emptyHideGoList.ShowIf(child != null);
        if (child == null)
        {
            wnd.setShowData(GGUIChildListStateType.EMPTY);
            ShowBody();
            return;
        }
        // Escaped, as the player types the name and marks in it would otherwise be read as
        // formatting.
        wnd.txtName.Text = child.Name != "" ? TextMarks.Escape(child.Name) : Text("#1_child_unnamed");
        wnd.setSexData(child.Sex == EChildSexType.BOY ? GGUIChildSex.Male : GGUIChildSex.Female);
        wnd.setVitality(child.Vitality, PlayerChildComponent.VitalityLimit);
        // An age that the page doesn't know reads as NONE.
        _ = Enum.TryParse<GGUIChildListStateType>($"{child.Period}", out var age);
        wnd.setShowData(child.Name == "" ? GGUIChildListStateType.UNNAMED : age);
        monoDetail.setPageInfo(child);
        wnd.outFightGrayList.ForEach(graphic => graphic.Grey(child.Period != EChildPeriod.ADULT));
        if (child.ChildStateRefObj is { } state)
            wnd.imgMessage.Show(state.action_icon);
        ToggleBubbles();
        if (isOther || child.getChildTrainType() != _trainType)
            Speak();
        if (isOther)
            ShowBody();
        // Put at the end of the clip at once, since the growing itself is played only by Present.
        if (child.Period == EChildPeriod.ADULT)
            wnd.adultStatusAniList.ForEach(static one => one.animation?.Sample(one.name, 1));
    }

    void ShowBody()
    {
        // Noted before the body loads, for the training answer to compare with the record's look
        // and see whether the child has changed.
        _shownLook = curSelectChildInfo?.ChildImageInfoRefObj;
        if (curSelectChildInfo is not { } child)
            monoTdShow.showWnd(wnd.empty_td_show_stage, [], []);
        else if (child is { ChildPeriodRefObj: { } period, ChildImageInfoRefObj: { } image })
            monoTdShow.showWnd(period.templateIndex, [image.td_show], [image.bg_prefab], onAllDone: () => scope.Run(async () =>
            {
                // Loading takes time, and by its end another child may be on the page, whose
                // bubbles must not be moved.
                if (child != curSelectChildInfo)
                    return;
                wnd.goMessage.Rect.AnchoredPosition = wnd.goImgMessage.Rect.AnchoredPosition = image.message_position;
                await scope.NextFrame();
                if (child is { Period: EChildPeriod.INFANCY, ChildStateRefObj: { } state })
                    SceneAnimationObjectMgr.instance.PlayAnimation(EObjType.CHILD, state.animation_id);
            }));
    }

    /// <summary>Words and picture take turns, as long as the child has something to wish for.</summary>
    void ToggleBubbles() => ShowBubble(isPicture: curSelectChildInfo is { IsPupil: true } && wnd.goMessage.Active);

    void ShowBubble(bool isPicture)
    {
        wnd.goMessage.Active = !isPicture;
        wnd.goImgMessage.Active = isPicture;
    }

    [Listen(WinMsgType.ON_CHILD_RECOVERY_RET)]
    void Speak()
    {
        wnd.animationMessage.Play(wnd.animationMessageName);
        if (curSelectChildInfo is not { } child)
            return;
        // Lets Select tell whether the child would now speak in another way.
        _trainType = child.getChildTrainType();
        wnd.txtMessage.Say(child.getMessage());
    }

    void CountDown()
    {
        // Runs each frame but writes only when the whole second changes: 61.4 and 61.1 both count
        // as 61, and 60.9 is the next to be written. Once the time is past, the last text stays.
        if (curSelectChildInfo is { LeftMs: not ChildInfo.NoCountdown } child && child.Vitality != PlayerChildComponent.VitalityLimit
            && child.CountdownTime - Time.Real is >= 0 and var left && (long)left != _toldSeconds)
        {
            _toldSeconds = (long)left;
            wnd.txtVitalityRecoveryTime.Text = TimeUtil.SecondsToTime_hms(_toldSeconds);
        }
    }

    [Listen(WinMsgType.ON_CHILD_CHANGE)]
    void OnChanged(long childId)
    {
        monoChildListGrid.updateInfo(childId);
        ShowOneKey();
        if (curSelectChildInfo?.id == childId)
            Select(curSelectChildInfo);
    }

    [Listen(WinMsgType.ON_CHILD_RENAME_RET)]
    void OnNamed()
    {
        // Speak notes the new kind of words first, so that Select doesn't start them a second
        // time.
        Speak();
        Select(curSelectChildInfo);
        Switch(from: wnd.adultStatusAniList, to: wnd.childStatusAniList);
    }

    [Listen(WinMsgType.ON_CHILD_PREIOD_CHANGE)]
    void OnGrown(ChildInfo child)
    {
        if (child == curSelectChildInfo && child.ChildPeriodRefObj is { } period)
            CenterTip.Show(child.Sex == EChildSexType.BOY ? period.grow_up_tip_boy : period.grow_up_tip_girl);
    }

    static void Switch(List<GGUIChildListAnimation> from, List<GGUIChildListAnimation> to)
    {
        from.ForEach(static one => one.animation?.Stop());
        to.ForEach(static one => one.animation?.Play(one.name));
    }

    [Click] void btnConsort() => QXGame.instance.enterUIMainNodeShow(EMainNodeEffectOp.CONSORT_LIST);

    [Click]
    void btnInitName()
    {
        if (curSelectChildInfo is { Name: "" } child)
            new GQueueChildInitName(child).Open();
    }

    [Click]
    void btnChangeName()
    {
        if (curSelectChildInfo is { Name: not "" } child)
            new GQueueChildChangeName(child).Open();
    }

    [Click(Toggles = true)]
    void btnEnterInfo()
    {
        _isEnter = !_isEnter;
        // 1 plays the clip forwards on entering, -1 backwards on leaving.
        wnd.enterAnimation.Play(wnd.enterAnimationName, _isEnter ? 1 : -1);
        _ = _isEnter ? GGUIWndResBar.instance.hideWnd() : GGUIWndResBar.instance.showWnd();
        scope.TakeBackKey(btnEnterInfo, () => _isEnter);
        if (_isEnter)
            monoTdShow.playEnterAnimation();
        else
            monoTdShow.playQuitAnimation();
    }
}
