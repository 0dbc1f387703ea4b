/*
 * Plays an evening through a scene, its queue node and a window. Showing the scene hands the
 * stored consort and result to the window's setInfo, which waits for the consort to stand, starts
 * the clip, prepares a birth if there is one, and tells the result after rewardTime. Button and
 * back key both leave through closeWnd, which closes the node. Hiding the scene darkens the room.
 */
using Client.Features.Children;

namespace Client.Features.Consorts;

/// <summary>The evening that follows a call or an invitation.</summary>
[Page(EMainUIView.CONSORT_SLEEP, typeof(GGUIWndConsortSleep), View = ETDSceneType.CONSORT_SLEEP)]
public sealed partial class GUIAddSceneConsortSleep : _A_AdditionMainUIScene
{
    ConsortInfo _consort = null!;
    ConsortSleepInfo _info = null!;

    [Node("GQueueMainNodeConsortSleep", View = EZRUIQueueUIViewType.NONE, isOnlyUINode = false)]
    public void setShowParam(ConsortInfo consortInfo, ConsortSleepInfo info)
    {
        _consort = consortInfo;
        _info = info;
    }

    protected override void _onShowScene() => GGUIWndConsortSleep.instance.setInfo(_consort, _info);
    protected override void _onHideScene() => GTDAddSceneConsortSleep.instance.Darken();
}

partial class GQueueMainNodeConsortSleep
{
    /// <summary>The back key does what the button does.</summary>
    public override void onRollBackQuit() => GGUIWndConsortSleep.instance.closeWnd();

    /// <summary>The player hears at once of what they haven't waited for.</summary>
    public override void onClose() => info.Tell();
}

[Binding("gui/game_gui.qpk", "win_consort_sleep")]
public sealed class GGUIMonoConsortSleep : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public Label txtName, txtMessage;

    /// <summary>Seconds until the evening tells what it has brought.</summary>
    public float rewardTime;
}

[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndConsortSleep : _A_GGUI_Wnd<GGUIMonoConsortSleep>
{
    Scope? _waiting;

    public void setInfo(ConsortInfo consortInfo, ConsortSleepInfo info)
    {
        wnd.txtName.Text = consortInfo.getName();
        wnd.txtMessage.Text = "";
        // Ends the sequence of an earlier evening, whose late steps would otherwise start the clip
        // or tell an old result during this one.
        _waiting?.End();
        // The steps below hold this local and not the field, so they stay bound to their own
        // evening when _waiting moves on to the next.
        var waiting = scope.Inner();
        _waiting = waiting;
        waiting.TakeEyes();
        waiting.Run(async () =>
        {
            await waiting.NextFrame();
            // Turns the callback of setLoadConsort into something to await. It also comes when
            // there is no silk to show a picture on, so the sequence goes on without one.
            var stands = new TaskCompletionSource();
            GTDAddSceneConsortSleep.instance.setLoadConsort(consortInfo, stands.SetResult);
            await waiting.Of(stands.Task);
            GTDAddSceneConsortSleep.instance.showAni();
            // Neither a null childBirth nor an id of 0 starts this. It runs beside the sequence,
            // so the wait for the reward isn't put off by it.
            if (info.childBirth is { id: not 0 } birth)
                waiting.Run(() => GGUIWndChildBirth.instance.Prepare(birth.id));
            await waiting.Wait(wnd.rewardTime);
            // A newborn is shown here; all else waits until the player leaves.
            info.Tell(closeWnd);
        });
    }

    public void closeWnd()
    {
        ZRGUIQueueMgr.instance.forceCloseNodeByType(typeof(GQueueMainNodeConsortSleep));
        ConsortTutorial.Trigger(
            ETutorialTriggerType.TRIGGER_WIN_CONSORT_INFO,
            "  ETutorialTriggerType.TRIGGER_WIN_CONSORT_INFO  触发引导到下一步--");
    }

    protected override void _doQuitNode() => closeWnd();

    /// <summary>
    /// The greeting that setLoadConsort starts arrives here too, by way of
    /// ConsortPlayerEffectCenter. An effect whose chatId has no row empties the line instead of
    /// leaving the last one standing.
    /// </summary>
    [Listen(WinMsgType.ON_CONSORT_EFFECT_PLAY)]
    void Speak(ConsortInfo consort, ConsortEffectInfoObj effect) =>
        wnd.txtMessage.Say(GRefdataCoreMgr.instance.consortMessageRefCore.getRef(effect.chatId)?.content ?? "");
}

static class ConsortGains
{
    public static void Tell(string key, long gain) => GUIAddSceneGainTips.instance.showTip(Text(key, gain));
}
