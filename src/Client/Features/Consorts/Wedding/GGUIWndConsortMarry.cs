/*
 * Stages the wedding of one consort while guests' cheers pop up at both sides. setInfo stores the
 * id, and showing the window sets the scene, starts the music, sends the request and runs Cheer on
 * the window's scope. A failed answer closes the node through CallOff. Hiding the window triggers
 * the next tutorial step.
 */
using System.Numerics;

namespace Client.Features.Consorts;

public sealed class GGUIMonoConsortMarryBubbling
{
    public SceneObject? bubbling;
    public Label? texReport;
}

[Binding("gui/game_gui.qpk", "win_bazaar_consort_marry")]
public sealed class GGUIMonoConsortMarry : _A_GGUI_BasicUIWndMono
{
    public Label txtConsortMarryTip;
    public GGUIMonoCommonBodyTdShow monoTdShow;
    public List<GGUIMonoConsortMarryBubbling> marryBubblingParentLeft = [], marryBubblingParentRight = [];

    /// <summary>Bubbles on a side.</summary>
    public int maxStayCount = 2;

    /// <summary>The least and the most seconds from one round of bubbles to the next, and that they stay.</summary>
    public Vector2 refreshTime = new(4, 5), stayTime = new(2, 3);
    public CommonAssetPathInfo? hall;
    public long musicId;
}

/// <summary>The ceremony, with guests who cheer. Showing it is what asks the server for the consort.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndConsortMarry : _A_GGUI_Wnd<GGUIMonoConsortMarry>
{
    [Part] GGUIWndCommonBodyTdShow monoTdShow;

    long _consortId;

    IEnumerable<GGUIMonoConsortMarryBubbling> Slots => wnd.marryBubblingParentLeft.Concat(wnd.marryBubblingParentRight);

    /// <summary>
    /// Only stores the id, so it has to run before the window is shown, when the id picks the scene
    /// and goes into the request.
    /// </summary>
    [Node("GQueueConsortMarry", View = EZRUIQueueUIViewType.NONE, NeedAutoRemove = true, isOnlyUINode = false)]
    public void setInfo(long consortId) => _consortId = consortId;

    protected override void _onShowWndQX()
    {
        scope.TakeEyes();
        // Without a table row there is no scene or caption, but the request below is still sent.
        if (GRefdataCoreMgr.instance.consortRefCore.getRef(_consortId) is { } row)
        {
            wnd.txtConsortMarryTip.Say("#1_consort_marry", row.consort_name);
            monoTdShow.showWnd(row.td_show, wnd.hall, onActorDone: static (actor, _) =>
                actor.Get<ShowcaseActorMono>()?.actorAnimator?.Play("bow"));
        }
        PlayerAudioMgr.instance.playClip(wnd.musicId);
        ZRPlayer.instance.stageDialogueComp.reqDialogueGain(_consortId);
        // Hides every bubble first, so that the first round starts from empty sides.
        Hush();
        scope.Run(Cheer);
    }

    protected override void _onHideWndQX() =>
        ConsortTutorial.Trigger(
            ETutorialTriggerType.TRIGGER_CLOSE_VISIT_MARRIAGE,
            "  关闭妃子结婚的界面后，发送消息  TRIGGER_CLOSE_VISIT_MARRIAGE  触发引导到下一步--");

    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.forceCloseNode(Node);

    /// <summary>The error has been told; there is nothing to celebrate.</summary>
    [Listen(WinMsgType.ON_STAGE_DIALOGUE_GAIN)]
    void CallOff(GS2GC_038_007_RetGainConsort answer)
    {
        // An error code of 0 leaves the ceremony running.
        if (answer.errCode != 0)
            _doQuitNode();
    }

    async Task Cheer()
    {
        while (true)
        {
            var stay = Between(wnd.stayTime);
            var round = Between(wnd.refreshTime);
            // Shuffled anew each round and shared by both sides, so an entry of the list is used
            // at most once in a round. A missing list gives an empty queue and no bubbles.
            var cheers = new Queue<string>((GRefdataCoreMgr.instance.general?.consort_marry_bubbling_list ?? []).Shuffle());
            // The upper bound of Next is exclusive, hence the + 1: a maxStayCount of 2 gives 0, 1
            // or 2 bubbles a side. A side without slots or an empty queue ends the loop early.
            foreach (var side in new[] { wnd.marryBubblingParentLeft, wnd.marryBubblingParentRight })
                for (var count = Random.Shared.Next(wnd.maxStayCount + 1); count > 0 && side.Count > 0 && cheers.TryDequeue(out var key);
                    count--)
                {
                    // The same slot can be drawn twice; the later text then replaces the earlier
                    // and fewer bubbles show.
                    var slot = side[Random.Shared.Next(side.Count)];
                    slot.texReport.Say(key);
                    slot.bubbling?.Active = true;
                }
            // With a stay of 2.5 and a round of 4.2 seconds, the bubbles vanish after 2.5 and the
            // next round starts 1.7 later.
            await scope.Wait(Math.Min(stay, round));
            Hush();
            await scope.Wait(round - stay);
        }

        static float Between(Vector2 bounds) => float.Lerp(bounds.X, bounds.Y, Random.Shared.NextSingle());
    }

    void Hush()
    {
        foreach (var slot in Slots)
            slot.bubbling?.Active = false;
    }
}

partial class GQueueConsortMarry
{
    public override bool isEnable => false;
}
