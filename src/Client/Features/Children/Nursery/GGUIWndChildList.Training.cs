/*
 * Trains the chosen child: sends the player's presses and plays out the answers. Button taps and
 * the tutorial both go through Press, which sends one action or, for a tired child, offers an
 * item. Answers come back as messages to OnTrained or, for all children at once, OnAllTrained, and
 * both use Present for the child on the page. Present and Cheer each keep a scope that they end
 * before opening the next, so a newer answer replaces an older one. The selection, the bubble and
 * _shownLook are shared with the window's display methods.
 */
using System.Numerics;
using Client.Features.Bag;
using Client.Features.Heroes;

namespace Client.Features.Children;

// A press is only sent. By the time of its answer the child's new record has come, from which the rest is shown.
partial class GGUIWndChildList
{
    Scope? _answering, _cheering;
    /// <summary>Until then no picture takes the place of its words.</summary>
    double _answerEnds;

    /// <summary>The button of what the eldest child wants.</summary>
    GGUIActionButtonList? WantedAction =>
        getGameObj() == null
            ? null
            : wnd.actionBtnList.Find(one => one.actionId == monoChildListGrid.ChildAt(0)?.ChildStateRefObj?.action_id);

    /// <summary>For the tutorial: where that button is, from the lower left corner of the canvas.</summary>
    public bool getUIRectFirstPrefectTrain(out Rect rect)
    {
        rect = default;
        if (WantedAction is not { btnAction.Rect: { } button } action)
            return false;
        if (Debug.IsTracing)
            Debug.Log($"【{Time.Frame}】[Tutorial] GGUIWndChildList.getUIRectFirstPrefectTrain    后去培养最优解,随机出来的actionId:  {action.actionId}");
        // The corner is first measured from the window's own origin and then from its lower left
        // corner: a button at -300, -200 in a window whose rectangle starts at -960, -540 comes
        // out at 660, 340.
        var corner = wnd.Object.Transform.InverseTransformPoint(button.TransformPoint(new(button.LocalRect.Min, 0)));
        rect = new(corner.X - wnd.Object.Rect.LocalRect.Min.X, corner.Y - wnd.Object.Rect.LocalRect.Min.Y, button.Width, button.Height);
        return true;
    }

    public void playerEfect_C_TRAIN_CHILD()
    {
        if (WantedAction is { } action)
            Press(action);
    }

    protected override void _onWndInitDoneQX() => wnd.actionBtnList.ForEach(action => OnClick(action.btnAction, () => Press(action)));

    void Press(GGUIActionButtonList action)
    {
        if (curSelectChildInfo is not { } child)
            return;
        // A child without vitality isn't trained: the press becomes an offer of one item for it,
        // and the request goes out only if the player agrees.
        if (child.Vitality <= 0)
            OfferRecovery(1, "#1_child_vitality_recovery", () => Children.reqRecovery(child.id));
        else if (child.ChildStateRefObj is { } state)
        {
            // The icon is that of the pressed action, not of the child's wish. If none is found
            // only the flight is left out, and the request below is still sent.
            if (GRefdataCoreMgr.instance.childStateRefCore.refList.Find(row => row.action_id == action.actionId) is { } wish
                && action.btnAction is { } button)
                Fly(wish.action_icon, button.Transform.Position);
            Children.ReqAction(child.id, state.id, action.actionId);
        }
    }

    void Fly(GSpriteIndex icon, Vector3 from)
    {
        var copy = wnd.flyAction.Clone(wnd.Object);
        copy.Active = true;
        copy.Transform.Position = from;
        copy.Get<GGuiMonoChildTrainAction>()?.setImg(icon);
        Tween.Move(copy.Transform, wnd.flyTarget.Position, wnd.flyTime).In(scope).OnKill(copy.Destroy);
    }

    static void OfferRecovery(long count, string tip, Action agreed)
    {
        if (GRefdataCoreMgr.instance.general?.recover_vitality_item is not { } item
            || !ZRGCommon.isItemEnough(item, count, popNotEnough: true))
            return;
        var held = new CommonItemData(item, ZRGCommon.getItemCount(item.itemType, item.itemId));
        new GQueueAddNodeUseItemAuto(held, count, tip, true, (_, _) => agreed()).Open();
    }

    [Click] void btnOkeyCulture() => Children.ReqAkeyAction();

    [Click]
    void btnOkeyRecovery()
    {
        if (Children.countChild(static child => child.ChildCanRecovery()) > 0)
            OfferRecovery(Children.getChildCountByVitality(), "#1_child_vitality_all_recovery", Children.ReqAkeyRecovery);
        else
            CenterTip.Show("#1_not_okey_reply_child");
    }

    [Click, Click("btnGrown")]
    void btnInvestiture()
    {
        if (curSelectChildInfo is { IsAtLimit: true } child)
            Children.reqChildTitle(child.id);
        else if (curSelectChildInfo != null)
            CenterTip.Show("#1_child_title_level_not_enough");
    }

    [Listen(WinMsgType.ON_CHILD_TITLE_SUCCEED)]
    void OnTitled(GS2GC_015_007_RetChildTitle answer) => new GQueueChildInvestiture(answer.imageId, answer.titleId).Open();

    [Listen(WinMsgType.ON_CHILD_ACTION)]
    void OnTrained(GS2GC_015_003_RetAction answer)
    {
        // A right answer is cheered even if another child has been chosen since, while the rest is
        // for the child on the page.
        if (answer.actionIsTrue)
            Cheer();
        if (answer.addAttrInfo?.id != curSelectChildInfo?.id)
            return;
        // The period comes from the image that the answer names, since the child's record may
        // already show the next age.
        Present(
            answer.addAttrInfo,
            answer.actionIsTrue,
            GRefdataCoreMgr.instance.childImageInfoRefCore.getRef(answer.oriImgId)?.period_enum ?? EChildPeriod.NONE);
        wnd.actionBtnList.Find(one => one.actionId == answer.actionId)?.animator?.Play(answer.actionIsTrue ? "YES" : "NO");
        ShowMiracle(answer.eventMiracle);
        // The clerk speaks of wishes after the first lesson, and points at the next: not once the child is tired.
        if (curSelectChildInfo?.Vitality > 0)
            WinMsg.SendMsg(WinMsgType.TRIGGER_TUTORIAL);
    }

    [Listen(WinMsgType.ON_AKEY_CHILD_ACTION)]
    void OnAllTrained(GS2GC_015_004_RetAkeyAction answer)
    {
        Cheer();
        ShowMiracle(answer.childRet.Find(static one => one.eventMiracle is { miracleId: not 0 })?.eventMiracle);
        foreach (var lesson in answer.addAttrInfoList)
        {
            // Present passes over the children that aren't on the page, but a rise in level is
            // shown on each one's seat.
            Present(lesson, isRight: true, EChildPeriod.NONE);
            if (lesson.isUpLevel)
                monoChildListGrid.childUpgrade(lesson.id);
        }
    }

    void Cheer()
    {
        _cheering?.End();
        _cheering = scope.Inner();
        _cheering.playUISfx(wnd.childTrainSfxRefId, wnd.childTrainSfxParent);
    }

    static void ShowMiracle(Common_EventMiracle? miracle)
    {
        if (miracle is { miracleId: not 0 } && new EventMiracleInfo(miracle).LevelRef is { } level)
            GUIAddSceneGlobalSfx.instance.playSfx(level.effect_sfx_id);
    }

    /// <param name="period">In which the child was when it was trained.</param>
    void Present(Common_childAttrInfo? lesson, bool isRight, EChildPeriod period)
    {
        if (curSelectChildInfo is not { } child || lesson?.id != child.id)
            return;
        _answering?.End();
        var answering = scope.Inner();
        _answering = answering;
        wnd.setPlayingAnim(true);
        SceneAnimationObjectMgr.instance.PlayAnimation(
            EObjType.CHILD,
            (isRight ? child.ChildImageInfoRefObj?.train_success_anim_id : child.ChildImageInfoRefObj?.train_failed_anim_id) ?? 0,
            Settle);

        ShowBubble(isPicture: false);
        wnd.txtMessage.Say(child.getMessage(isRight ? EChildTrainType.YES : EChildTrainType.NO, period));
        wnd.animationMessage.Play(wnd.animationMessageName);
        // Answered at 100 with the default of 2, the words stay until 102, and the window's loop
        // leaves out its turns till then.
        _answerEnds = Time.Real + wnd.trainMessageChgTime;
        answering.Run(async () =>
        {
            await answering.Wait(wnd.trainMessageChgTime);
            Speak();
        });

        // A consort bonus comes with a new level only, and only beside the child's special
        // attribute. A gain of 5 with a bonus of 3 shows both numbers there, other gains just
        // their own.
        var bonus = lesson.isUpLevel ? child.getConsortAddition() : 0;
        foreach (var gain in lesson.addAttrInfoList.Where(static gain => gain.value != 0))
        {
            var amount =
                gain.key == (int)child.SpecialAttr && bonus != 0 ? Text("#1_child_train_add_property", gain.value, bonus) : $"{gain.value}";
            GUIAddSceneGainTips.instance.showTipLeft(GainShows.GainText(Text(AttrLine.Of((EBasicAttr)gain.key).Name), amount));
        }
        // The record already holds what is left: after a drop from 3 to 2, skipping 2 and taking 1
        // bursts the third heart.
        foreach (var burst in wnd.heartAniList.Skip(child.Vitality).Take(lesson.consumeVitality))
            burst.Play();
        if (child.Period == EChildPeriod.ADULT)
            Switch(from: wnd.childStatusAniList, to: wnd.adultStatusAniList);

        void Settle()
        {
            // The animation of an answer that has been replaced can still end, and must not
            // uncover the page under the new one.
            if (answering.IsEnded)
                return;
            // A changed look is put on stage only now. An infant is put there anew in any case,
            // since ShowBody also starts the animation of its state.
            if (curSelectChildInfo?.ChildImageInfoRefObj != _shownLook || child.Period == EChildPeriod.INFANCY)
                ShowBody();
            wnd.setPlayingAnim(false);
        }
    }
}
