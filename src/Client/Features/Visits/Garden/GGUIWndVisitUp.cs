/*
 * Lets the player pick flowers from the beds of the garden. Pick checks the energy, tells the
 * resource bar that a pick starts and asks the server; OnPicked takes the reply and, if it is
 * good, ShowPick lets the petals fly, shows the gains and any waiting event, and ends the pick.
 * _isPicking blocks further picks from the request until EndPick. A new path out of OnPicked or
 * ShowPick has to reach EndPick too, or the beds and the bar stay locked until the next showing.
 */
using Client.Features.Bag;
using Client.Features.City;

namespace Client.Features.Visits;

[Page(EMainUIView.VISIT_UP, typeof(GGUIWndVisitUp), typeof(GGUIWndResBar), typeof(GGUIWndVisitEnergyBar), typeof(GGUIWndVisitResBar))]
[Node("GQueueMainNodeVisitUp", View = EZRUIQueueUIViewType.VISIT)]
public sealed partial class GUIAddSceneVisitUp : _A_AdditionMainUIScene;

/// <summary>A bed of flowers.</summary>
public sealed class GGUIMonoVisitUpOption
{
    public EVisitAttr attr_type;
    public SceneObject? btnClick;
    public UIRect? srcPosition, destPosition;

    /// <summary>
    /// Fly uses both positions without a check, so a bed has to pass this before ShowPick gets it.
    /// </summary>
    public bool enable() => attr_type != EVisitAttr.NONE && btnClick != null && srcPosition != null && destPosition != null;
}

[Binding("gui/game_gui.qpk", "win_visit_garden")]
public sealed class GGUIMonoVisitUp : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public List<GGUIMonoVisitUpOption> upOptionList = [];
    public GGUIMonoCommonTab tgeTenHit;

    /// <summary>How many flowers a petal stands for.</summary>
    public int initScale = 1;
}

/// <summary>The garden. One pick is seen to its end before the next is taken.</summary>
[Window(EKVUIWndLayer.NORMAL)]
[Node("GQueueAddNodeVisitUp", View = EZRUIQueueUIViewType.VISIT, NeedAutoRemove = true)]
public sealed partial class GGUIWndVisitUp : _A_GGUI_Wnd<GGUIMonoVisitUp>
{
    /// <summary>
    /// Picks made at once with the toggle on; the energy is multiplied by it, so a flower that
    /// costs 2 needs 20.
    /// </summary>
    const int Tenfold = 10;

    [Part] GGUIWndCommonToggle tgeTenHit;

    bool _isPicking;

    static PlayerVisitComponent Visit => PlayerVisitComponent.instance;

    protected override void _onWndInitDoneQX() => wnd.upOptionList.ForEach(bed => OnClick(bed.btnClick, () => Pick(bed.attr_type)));

    protected override void _onShowWndQX()
    {
        // Hiding the window can cut off a pick before EndPick, which would leave the beds locked.
        _isPicking = false;
        tgeTenHit.SwitchTenHit();
        // An answer may have been refused while the player was in another view.
        Visit.dealCurEventDlg();
    }

    /// <summary>
    /// The player's own leaving and the end of the visit go the same way; without a node the
    /// garden's main node type is assumed.
    /// </summary>
    [Listen(WinMsgType.ON_VISIT_CLOSED)]
    protected override void _doQuitNode() => VisitWays.Leave(Node?.GetType() ?? typeof(GQueueMainNodeVisitUp));

    void Pick(EVisitAttr flower)
    {
        if (_isPicking || flower == EVisitAttr.NONE)
            return;
        // Without a row the cost isn't known, so nothing is sent.
        if (GRefdataCoreMgr.instance.visitAttrRefCore.getRef((long)flower) is not { } row)
            KVLog.Error($"找不到VisitAttrRefObj, EVisitAttr：  {flower}");
        else if (PlayerVisitComponent.checkVisitEnergy(row.cost_energy * (Visit.isUseTenHit ? Tenfold : 1)))
        {
            // Sent before the request, so that the bar already holds its numbers when the server's
            // new totals come in. Otherwise the totals would show at once and the petals would
            // count on top of them.
            WinMsg.SendMsg(WinMsgType.ON_VISIT_PICK_FLOWER_START);
            _isPicking = true;
            Visit.ReqPickFlower_049_008(flower);
        }
    }

    [Listen(WinMsgType.ON_VISIT_RET_PICK_FLOWER)]
    void OnPicked(GS2GC_049_008_RetPickFlower reply)
    {
        if (reply.errCode != 0)
        {
            // The pick may have been made, and an event with it.
            Visit.dealCurEventDlg();
            // A refusal has to unlock the beds and the bar as well.
            EndPick();
        }
        else if (wnd.upOptionList.Find(one => one.attr_type == reply.flowerType) is { } bed && bed.enable())
            scope.Run(() => ShowPick(bed, reply));
        else
        {
            KVLog.Error($"找不到GGUIMonoVisitUpOption或者脚本配置无效，flowerType:  {reply.flowerType}");
            EndPick();
        }
    }

    async Task ShowPick(GGUIMonoVisitUpOption bed, GS2GC_049_008_RetPickFlower reply)
    {
        // Only the item types that the general table lists are shown; others in the reply are
        // passed over.
        var gains = reply.itemList.FindAll(static one =>
            GRefdataCoreMgr.instance.general!.show_itemtype_list.Contains((EItemType)one.itemType));
        // The flights run side by side, and the rest waits for the last of them.
        await scope.Of(Task.WhenAll(gains.Select(gain => Fly(bed, gain))));
        // After a tenfold pick the gains get a window of their own, and a waiting event comes up
        // only once that is hidden. Otherwise the event is dealt with at once.
        if (reply.isTen && gains.Count > 0)
        {
            ZRPlayer.instance.getItemNoticeMgr.addNotice(gains, null);
            GGUIWndGetItem.instance.regOnWndHideDelegate(Visit.dealCurEventDlg);
        }
        else
            Visit.dealCurEventDlg();
        // Has to go out before EndPick, as the bar ignores it once the pick is over.
        WinMsg.SendMsg(WinMsgType.ON_VISIT_RES_BAR_SHOW_NUM_TIP, gains);
        EndPick();
    }

    Task Fly(GGUIMonoVisitUpOption bed, Common_ItemInfo gain)
    {
        // Anything but the flowers ATTR1 to ATTR5 has no petal and counts as arrived.
        if (gain.subId is < (long)EVisitAttr.ATTR1 or > (long)EVisitAttr.ATTR5)
            return Task.CompletedTask;
        var flower = (EVisitAttr)gain.subId;
        var arrived = new TaskCompletionSource();
        // Goes by the distance from ATTR1, so ATTR3 becomes the particle two places after its own
        // ATTR1. Both enums have to keep these members in the same order without gaps.
        var petal = EParticleType.ATTR1 + (flower - EVisitAttr.ATTR1);
        // The number of petals is cut to a whole one: 25 flowers at a scale of 10 give 2 petals.
        GUIAddSceneBurstParticle.instance.showBurstParticle(
            petal,
            (int)(gain.count / wnd.initScale),
            bed.srcPosition!,
            bed.destPosition!,
            null,
            _ =>
            {
                WinMsg.SendMsg(WinMsgType.ON_VISIT_RES_BAR_SCALE_RES_ICON, flower);
                // Each call adds 1 to the shown number, whatever the scale. In the case of 2
                // petals for 25 flowers the other 23 roll in after the end of the pick.
                WinMsg.SendMsg(WinMsgType.ON_VISIT_RES_BAR_SHOW_CHANGE, new VisitAttrChgInfo(flower, 1));
            },
            arrived.SetResult);
        return arrived.Task;
    }

    void EndPick()
    {
        // Makes the bar catch up with the real values; every start that was sent needs this
        // counterpart.
        WinMsg.SendMsg(WinMsgType.ON_VISIT_PICK_FLOWER_END);
        _isPicking = false;
    }
}
