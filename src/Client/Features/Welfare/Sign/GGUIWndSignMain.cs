/*
 * Runs the sign-in window: today's fortune, the boxes earned by sign-in days, the records and the
 * divination. btnClickSign pauses the item notices, opens a scope in _signing and asks the server;
 * ON_SIGN_IN_SUCCEED replaces that scope with the one of the animation. EndDivination, reached
 * when the animation ends or is skipped, redraws the window and releases the notices. A refusal or
 * a missing answer releases them as well. The data shown is read from PlayerSignComponent, whose
 * messages redraw the parts they concern.
 */
namespace Client.Features.Welfare;

/// <summary>The shrine at which the player draws a fortune each day.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndSignMain : _A_GGUI_Wnd<GGUIMonoSignMain>
{
    /// <summary>Seconds for which other gains wait for a sign-in that isn't answered.</summary>
    const double Patience = 5;

    [Part] GGUIWndGetItemGrid monoRewardGrid;
    [Part] GGUIWndRewardSlider monoSlider;
    [Part] GGUIWndCommonBodyTdShow monoTdShow;

    /// <summary>The wait for the answer, or the divination after it.</summary>
    Scope? _signing;

    static PlayerSignComponent Signs => PlayerSignComponent.instance;
    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    protected override void _onWndInitDoneQX()
    {
        monoSlider.setInit(
            Tables.signTotalRewardRefCore.refList.Select(static box => new RewardBoxData(box.id, box.sign_total_days, box.reward_icon)));
        monoSlider.OnClickBox += _onClickBoxWnd;
    }

    protected override void _onShowWndQX()
    {
        // Kept in a local so that the handler is removed from the very object it was added to,
        // even if the instance has changed by then.
        var signs = Signs;
        signs.Refused += ReleaseGains;
        // Tied to the scope of this showing; without it each further showing would add another
        // handler.
        scope.Token.Register(() => signs.Refused -= ReleaseGains);
        monoTdShow.showWndByMonoConfig();
        Draw();
    }

    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.DoUIRollBackByEscByType(typeof(GQueueMainNodeSign));

    void Draw()
    {
        wnd.monoSignDivination.divinationShow.Active = false;
        // Before the details have arrived there is nothing to draw, and only the divination is
        // hidden.
        if (Signs.signInfo == null)
            return;
        refreshSignBtn();
        _refreshRewardSliderBoxShow();
    }

    [Listen(WinMsgType.ON_SIGN_TIME_CHANGE)]
    void refreshSignBtn()
    {
        if (Signs.signInfo is not { } info)
            return;
        ShowFortune(wnd.monoSignResult.signImage, wnd.monoSignResult.txtSignResult);
        wnd.monoSignResult.signResult.Active = wnd.SignType.AlreadySign.Active = info.HaveSigned;
        wnd.SignType.NoSign.Active = !info.HaveSigned;
        monoRewardGrid.showItemList(info.HaveSigned ? info.TodayRewardList : info.BestRewardList);
        wnd.txtRewardType.Say(info.HaveSigned ? "#1_sign_bestrewards" : "#1_sign_nowrewards");
    }

    [Listen(WinMsgType.ON_SIGN_HAS_DRAW_REWARDID_CHANGE)]
    void _refreshRewardSliderBoxShow()
    {
        var count = Signs.signInfo?.CurSignDays ?? 0;
        var opened = new List<long>();
        Signs.getReceiveRewardIdList(opened);
        monoSlider.setShowData(count, opened);
        wnd.txtAddDays.Say("#1_sign_accumulated_days", count);
    }

    /// <summary>
    /// Needs a signInfo: refreshSignBtn checks for it, and ON_SIGN_IN_SUCCEED is sent only when
    /// there is one. A sign type without a row leaves the icon and name as they were.
    /// </summary>
    static void ShowFortune(Image icon, Label name)
    {
        if (Tables.signDailyRewardRefCore.getRef((long)Signs.signInfo!.SignType) is not { } fortune)
            return;
        icon.Show(fortune.sign_icon);
        name.Say(fortune.sign_name);
    }

    [Click]
    void btnClickSign()
    {
        // HaveSigned turns true only with the answer, so the running scope is what stops a second
        // request while the first is pending.
        if (Signs.signInfo is not { HaveSigned: false } || _signing is { IsEnded: false })
            return;
        // Paused before the request goes out, so that the gains can't pop up ahead of the fortune
        // that brings them.
        ZRPlayer.instance.getItemNoticeMgr.openPauseShowTip();
        var waiting = scope.Inner();
        _signing = waiting;
        waiting.TakeEyes();
        Signs.ReqSign();
        waiting.Run(async () =>
        {
            // _onSignSucceed ends this scope when the answer comes, so the release below is for a
            // server that stays silent.
            await waiting.Wait(Patience);
            ReleaseGains();
        });
    }

    [Listen(WinMsgType.ON_SIGN_IN_SUCCEED)]
    void _onSignSucceed()
    {
        var show = wnd.monoSignDivination;
        var asking = _signing;
        // The new scope takes over before the old one ends, and _signing then holds it, so clicks
        // on the sign button stay blocked during the animation.
        var during = scope.Inner();
        during.TakeEyes();
        asking?.End();
        _signing = during;
        show.divinationShow.Active = true;
        wnd.SignType.NoSign.Active = false;
        // The end clip stays hidden until the cup has been shaken for divinationTime.
        show.endAnim?.Object.Active = false;
        ShowFortune(show.divinationSpriteRenderer, show.txtSignResult);
        AnimationRegisterCenter.instance.doAnimatorCrossFadePlay(show.animatorId, show.animName);
        PlayerAudioMgr.instance.playClip(show.audioId);
        during.Run(async () =>
        {
            await during.Wait(show.divinationTime);
            show.endAnim?.Object.Active = true;
            during.playUISfx(Sfx.LevelUp, show.endAnim);
            await during.Of(show.endAnim.PlayFor(show.endAnimName, show.endAnimTime, null));
            EndDivination();
        });
    }

    /// <summary>
    /// Also called at the end of the animation. After a skip, ReleaseGains ends the scope in which
    /// the animation is still waiting. The window is redrawn first, so the signed state is in place
    /// when the notices resume.
    /// </summary>
    [Click("btnSkipSign")]
    void EndDivination()
    {
        AnimationRegisterCenter.instance.doAnimatorPlay(wnd.monoSignDivination.animatorId, wnd.monoSignDivination.restAnimName);
        Draw();
        ReleaseGains();
    }

    /// <summary>
    /// Shared by a refusal, the timeout and the end of the divination. _signing keeps the ended
    /// scope, which is why btnClickSign tests IsEnded and not just null.
    /// </summary>
    void ReleaseGains()
    {
        _signing?.End();
        ZRPlayer.instance.getItemNoticeMgr.closePauseShowTip(true);
    }

    [Click]
    void btnClickHaveSign()
    {
        if (Signs.signInfo is { HaveSigned: true })
            CenterTip.Show("#1_sign_click_tip");
    }

    /// <summary>The cup asks to be shaken as much as the button does.</summary>
    [Click]
    void btnCup()
    {
        // At most one of the two acts: HaveSigned is still false right after a request, so the tip
        // for those who have signed doesn't follow it.
        btnClickSign();
        btnClickHaveSign();
    }

    [Click] void signRecordBtn() => Signs.ReqSignRecords();

    /// <summary>
    /// The message is sent only after the records have been stored in signInfo, so it can't be null
    /// here.
    /// </summary>
    [Listen(WinMsgType.ON_SIGN_RECORDS_SUCCEED)]
    void OpenRecords() => new GQueueAddNodeSignRecord(Signs.signInfo!.CurSignDays, Signs.signInfo.SignRecords).Open();

    static void _onClickBoxWnd(long id)
    {
        // A box already opened, or one without a row, does nothing.
        if (Signs.getSignRewardIsDraw(id) || Tables.signTotalRewardRefCore.getRef(id) is not { } box)
            return;
        // For a box at 7 days, a count of 7 asks for the reward and a count of 6 opens the
        // preview. Without a signInfo the comparison is false, which also leads to the preview.
        if (Signs.signInfo?.CurSignDays >= box.sign_total_days)
            Signs.ReqDrawReward(id);
        else if (Tables.rewardMap.getRef(box.reward_id) is { } reward)
            new GQueueAddNodeSignRewardPreviewNode(reward.getPreviewItemList(), $"{box.sign_total_days}", box.reward_icon).Open();
    }
}
