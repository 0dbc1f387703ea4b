/*
 * Shows who was met on the visit in a row of slots, with the price of the next meeting.
 * _onWndInitDoneQX wraps the prefab's slots in cards; _onShowWndQX and refreshWnd then both go
 * through _refreshWnd, which updates the price, the cards and, if the highest taken slot has
 * changed, the layout clip. A click on a card runs Meet, which sends the request at once or after
 * a confirmation. When the new consort is reported, Present queues an entrance notice that carries
 * refreshWnd with it.
 */
using Client.Features.City;

namespace Client.Features.Visits;

[Page(EMainUIView.VISIT_MET_CONSORT, typeof(GGUIWndVisitMetConsort), typeof(GGUIWndResBar), typeof(GGUIWndVisitResBar))]
[Node("GQueueMainNodeVisitMetConsort", View = EZRUIQueueUIViewType.VISIT, nodeUIView = ENodeUIView.WIN_VISIT_CONSORT_LIST)]
[JumpTarget(EMainNodeEffectOp.WIN_VISIT_CONSORT_LIST)]
public sealed partial class GUIAddSceneVisitMetConsort : _A_AdditionMainUIScene;

public sealed class GGUIMonoVisitMetConsortListShowAnim
{
    public int slotCount;
    public string animName = "";
}

[Binding("gui/game_gui.qpk", "win_visit_consort_list")]
public sealed class GGUIMonoVisitMetConsort : _A_GGUI_BasicUIWndMono
{
    public ClipPlayer listShowAnimation;
    public SceneObject btnClose;
    public List<GGUIMonoVisitMetConsortItem> listConsortSlot = [];
    public GGUIMonoCommonCostItem monoCostItem;
    public List<SceneObject> hasFreeMetTimesShow = [], hasFreeMetTimesHide = [];
    public Label txtLeftFreeMetTimes;
    public List<GGUIMonoVisitMetConsortListShowAnim> showAnimList = [];

    public string getListShowAnimBySlotCount(int slotCount) => showAnimList.Find(one => one.slotCount == slotCount)?.animName ?? "";
}

/// <summary>Who was met, and one slot more for the next.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndVisitMetConsort : _A_GGUI_Wnd<GGUIMonoVisitMetConsort>
{
    const int MostSlots = 5;

    readonly List<GGUIWndVisitMetConsortItem> _cards = [];

    [Part] GGUIWndCommonCostItem monoCostItem;

    /// <summary>
    /// The highest taken slot that the list was last laid out for. 0 makes the next refresh lay it
    /// out again.
    /// </summary>
    int _openedFor;

    static PlayerVisitComponent Visit => PlayerVisitComponent.instance;

    public void refreshWnd()
    {
        // The entrance notice holds this method as a callback, and by the time it is called the
        // window's scope may have ended.
        if (!scope.IsEnded)
            _refreshWnd(animShow: true);
    }

    protected override void _onWndInitDoneQX()
    {
        foreach (var card in wnd.listConsortSlot)
            if (card.slotId != 0)
                _cards.Add(new(card) { onClickMetButton = Meet });
            else
                KVLog.Error("Error!检查win_visit_consort_list的脚本,需要给每个邂逅妃子槽位配置槽位ID，从1开始");
    }

    protected override void _onShowWndQX()
    {
        _openedFor = 0;
        _refreshWnd(animShow: false);
        Visit.checkVisitMatchMaker();
    }

    protected override void _onDiscard() => _cards.Clear();

    [Listen(WinMsgType.ON_VISIT_CLOSED)]
    protected override void _doQuitNode() => VisitWays.Leave(typeof(GQueueMainNodeVisitMetConsort));

    static void Meet(int slotId)
    {
        // The order of the checks matters: a full list stops even a free meeting, and a free
        // meeting needs neither a price nor a confirmation. On the paid path the request is sent
        // from the confirmation's callback.
        if (Visit.metConsortListCount >= GRefdataCoreMgr.instance.general?.visit_slot_max_num)
            CenterTip.Show("#1_visit_meet_list_count_max_tips");
        else if (Visit.remainFreeMetTimes > 0)
            Visit.ReqMeetConsort_049_003(slotId);
        else if (Visit.meetCost is not { } cost)
            KVLog.Error($"Error, 榷场邂逅消耗获取失败~~~已邂逅次数metConsortNum:   {Visit.metConsortTimes}");
        else if (ZRGCommon.isItemEnough(cost, popNotEnough: true))
        {
            // Only Chinese writes a number and its noun without a space.
            var name = cost.getItemName();
            var price = name is [< '\u2E80', ..] ? $"{cost.count} {name}" : $"{cost.count}{name}";
            Alert.Ask(Text("#1_visit_meet_consort_confirm", price), () => Visit.ReqMeetConsort_049_003(slotId), "#1_ok");
        }
    }

    void _refreshWnd(bool animShow)
    {
        _refreshPrice();
        // Cards are matched by position, so the card at index 0 shows slot 1. A click sends the
        // card's own slotId instead, so the prefab list has to hold its slots in the order 1, 2, 3
        // without gaps.
        foreach (var (index, card) in _cards.Index())
            card.setShowData(Visit.getMetConsortBySlotId(index + 1));
        var highest = Visit.showSlotMaxId;
        // The same layout isn't played twice. 0 is let through, because an empty list still needs
        // its clip for one slot.
        if (highest == _openedFor && highest != 0)
            return;
        _openedFor = highest;
        // One slot more than the highest taken is laid out, up to the limit: highest 2 takes the
        // clip for 3 slots, and highest 5 stays at 5 instead of asking for 6.
        var clip = wnd.getListShowAnimBySlotCount(Math.Min(highest + 1, MostSlots));
        // With all five slots taken no further slot opens, so the clip is sampled at 1 rather than
        // played, as it is when the window has just been shown.
        if (animShow && highest != MostSlots)
            wnd.listShowAnimation.ForcePlay(clip);
        else
            wnd.listShowAnimation.Sample(clip, 1);
    }

    /// <summary>
    /// Part of a full refresh, but also run by itself when the meeting count or the player's
    /// resources change, so that the price follows without touching the layout or its animation.
    /// </summary>
    [Listen(WinMsgType.ON_VISIT_MET_CONSORT_TIMES_CHG), Listen(WinMsgType.ON_PLAYER_RES_CHANGE)]
    void _refreshPrice()
    {
        var free = Visit.remainFreeMetTimes;
        wnd.hasFreeMetTimesShow.ShowIf(free > 0);
        wnd.hasFreeMetTimesHide.ShowIf(free < 1);
        wnd.txtLeftFreeMetTimes.Say("#1_free_meet_times", free, PlayerVisitComponent.FreeMeetings);
        monoCostItem.Show(free == 0 ? Visit.meetCost : null);
        _cards.ForEach(static card => card.refreshMeetCost());
    }

    [Listen(WinMsgType.ON_VISIT_ADD_MET_CONSORT)]
    void Present(GS2GC_049_055_OnAddNewMetConsort msg)
    {
        // The lookup works because the component seats the consort before it sends this message.
        // The list isn't refreshed here; that is left to the callback given to the notice.
        if (Visit.getVisitMetConsort(msg.consort.consortId) is { } met)
            ZRUINoticeMgr.instance.addDealer(new NoticeDealer_VisitMeetConsortAnim(met, msg.isFirstMet, refreshWnd));
    }
}
