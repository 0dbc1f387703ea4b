/*
 * Keeps the consort talking and ties bubbles and tips to places of the figure. Chatter picks an
 * idle line, Speak shows it and sets the _silence timer, and that timer calls Chatter again, so
 * the talk goes on by itself. Reactions to effects enter through Speak as well and put off the
 * next idle line. Follow moves the tied objects to their places.
 */
using System.Numerics;

namespace Client.Features.Consorts;

// What the consort says, and what is tied to places of their figure.
partial class GGUIWndConsortInfo
{
    const float UsualChatterTime = 10, TipTime = 2;

    /// <summary>
    /// Stands in for a place that Body can't find, so its follower is out of sight without being
    /// switched off.
    /// </summary>
    static readonly Vector3 s_offScreen = new(10_000);

    EConsortObjectPosType _tipPlace;
    Scope? _silence, _tip;
    int _lastLine;

    /// <summary>Each frame, since the figure comes late and the window may get another size.</summary>
    void Follow()
    {
        var isLove = _tipPlace == EConsortObjectPosType.LOVE;
        Tie(wnd.goMessage, EConsortObjectPosType.CHAT);
        Tie(wnd.goInvitation, EConsortObjectPosType.LOVE);
        Tie(wnd.goSkillUnlockTip, isLove ? EConsortObjectPosType.NONE : _tipPlace);
        Tie(wnd.goSkillUnlockTipLove, isLove ? _tipPlace : EConsortObjectPosType.NONE);
    }

    void Tie(SceneObject follower, EConsortObjectPosType place) =>
        follower.Transform.Position = Body.Find(Consort.id, place) ?? s_offScreen;

    /// <summary>Says an idle line, never the same one twice running.</summary>
    void Chatter()
    {
        // With 4 lines and 2 said last, 1 to 3 is added, which gives 3, 0 or 1 but not 2. The
        // remainder also keeps the index in range when another consort has fewer lines. An empty
        // list yields null, which Speak takes.
        var lines = Consort.consortRefObj.normal_text;
        _lastLine =
            lines.Count < 2 || _lastLine < 0
                ? Random.Shared.Next(lines.Count)
                : (_lastLine + Random.Shared.Next(1, lines.Count)) % lines.Count;
        Speak(lines.ElementAtOrDefault(_lastLine));
    }

    /// <summary>
    /// Null leaves the old text, but the animation and the timer still start anew.
    /// </summary>
    void Speak(string? line)
    {
        if (line != null)
            wnd.txtMessage.Say(line);
        wnd.giftMessageAni.Play(wnd.giftMessageAniName);
        Restart(ref _silence, wnd.messageRefreshTime > 0 ? wnd.messageRefreshTime : UsualChatterTime, Chatter);
    }

    void Restart(ref Scope? timer, float seconds, Action due)
    {
        timer?.End();
        // A lambda can't capture a ref parameter, hence the local. The former timer is ended
        // first, so one call at most is pending per field.
        var own = scope.Inner();
        timer = own;
        own.Run(async () =>
        {
            await own.Wait(seconds);
            due();
        });
    }

    [Listen(WinMsgType.ON_CONSORT_EFFECT_PLAY)]
    void React(ConsortInfo consort, ConsortEffectInfoObj effect)
    {
        if (consort.id == Consort.id)
            Speak(GRefdataCoreMgr.instance.consortMessageRefCore.getRef(effect.chatId)?.content);
    }

    [Listen(WinMsgType.ON_BAG_ITEM_USE_CONSORT)]
    void Thank(GS2GC_006_004_RetBagItemConsortAttr answer)
    {
        var row = Consort.consortRefObj;
        if (answer.consortId != row.id)
            return;
        var thanks = EConsortPlayerEffectType.GIFT;
        if (answer.subId == row.like_very)
            thanks = EConsortPlayerEffectType.GIFT_LIKE_VERY;
        else if (answer.subId == row.like_normal)
            thanks = EConsortPlayerEffectType.GIFT_LIKE_NORMAL;
        ConsortPlayerEffectCenter.instance.PlayerEffect(row.id, thanks);
    }

    [Listen(WinMsgType.ON_CONSORT_UNLOCK_EFFECT_CLICK)]
    void Point(EConsortObjectPosType place, ConsortInfoSkillEffectInfo touch)
    {
        _tipPlace = place;
        wnd.txtSkillUnlockTip.Say(touch.ConsortEffectRefObj?.unlock_tip ?? "");
        wnd.clickSkillShowGoList.ShowIf(true);
        // Moves the tip at once, before it is due in the next frame.
        Follow();
        // A second touch after 1.5 seconds keeps the tip until 3.5.
        Restart(ref _tip, TipTime, () => wnd.clickSkillShowGoList.ShowIf(false));
    }
}
