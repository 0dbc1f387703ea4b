/*
 * Lets visiting couples hand over their gifts one by one. Next shows the first entry of _gifts, or
 * closes the node and opens the married list when none is left. A click asks the server for the
 * gift; its answer arrives in OnReceived, which drops the entry and shows the items, and closing
 * those leads back to Next. Renew swaps in the current list whenever the rewards change.
 */
using Client.Features.Bag;
using static Protocol.EAdultGreetingStageType;

namespace Client.Features.Marriage;

[Binding("gui/game_gui.qpk", "win_child_married_gift")]
public sealed class GGUIMonoAdultVisit : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoCommonBodyTdShow monoTdShow;
    public SceneObject btnSelect;
    public Label txtChildName, txtGreet, txtTell, txtShow;
    public CommonAssetPathInfo? bg_prefab;
}

/// <summary>One couple after the other hands over its gift. The married list follows the last.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndAdultVisit : _A_GGUI_Wnd<GGUIMonoAdultVisit>
{
    [Part] GGUIWndCommonBodyTdShow monoTdShow;
    List<Common_VisitRewardInfo> _gifts = [];
    /// <summary>
    /// The gift on show. It is null between taking one and showing the next, and in that time
    /// clicks do nothing and Renew doesn't move on.
    /// </summary>
    Common_VisitRewardInfo? _gift;

    [Node("GQueueAdultMarryVisit", View = EZRUIQueueUIViewType.NONE, NeedEnterLastNode = true, isOnlyUINode = false)]
    public void setInfo(List<Common_VisitRewardInfo> rewardList) => _gifts = rewardList;

    protected override void _onShowWndQX() => Next();
    /// <summary>
    /// Quitting by the usual way does nothing here; the window closes its node only in Next, when
    /// no gift is left.
    /// </summary>
    protected override void _doQuitNode() { }

    void Next()
    {
        // Next also runs after awaited requests and from a delayed callback, when the window may
        // have ended already.
        if (scope.IsEnded)
            return;
        _gift = _gifts.FirstOrDefault();
        if (_gift == null)
        {
            ZRGUIQueueMgr.instance.forceCloseNode(Node);
            new GQueueAdultMarryList().Open();
        }
        else if (PlayerAdultComponent.instance.getAdultInfo(_gift.adultId) is { } adult)
        {
            var tables = GRefdataCoreMgr.instance;
            wnd.txtChildName.ShowName(adult.Name);
            wnd.txtGreet.Say(tables.getRandomChildGreetingMessage(ADULT_MARRIED_GREETING) ?? "");
            wnd.txtShow.Say(tables.getRandomChildGreetingMessage(ADULT_MARRIED_RESPECT_CHAT) ?? "");
            // Without image info this is false, and the girl's line is used.
            var isBoy = adult.ChildImageInfoRefObj?.sex == EChildSexType.BOY;
            wnd.txtTell.Say(tables.getRandomChildGreetingMessage(isBoy ? ADULT_MARRIED_BOY_CHAT : ADULT_MARRIED_GIRL_CHAT) ?? "");
            monoTdShow.ShowCouple(adult, _gift.targetImgId, wnd.bg_prefab);
        }
    }

    [Click]
    async Task btnSelect()
    {
        // A true result leaves the rest to OnReceived. On false the gift is dropped here, the
        // rewards are asked for again and the next couple is shown.
        if (_gift is not { } gift || await scope.Of(PlayerAdultComponent.instance.reqReqGainVisitReward(gift.adultId)))
            return;
        _gifts.Remove(gift);
        _gift = null;
        await scope.Of(PlayerAdultComponent.instance.reqVisitReward());
        Next();
    }

    [Listen(WinMsgType.ON_ADULT_VISIT_REWARD_CHG)]
    void Renew()
    {
        // The list is replaced, so an entry held from before may no longer be the same object;
        // that is why entries are matched by adultId.
        _gifts = PlayerAdultComponent.instance.getRewardList();
        // At midnight a couple goes home, and others come.
        if (_gift is { } shown && !_gifts.Exists(one => one.adultId == shown.adultId))
            Next();
    }

    [Listen(WinMsgType.ON_ADULT_VISIT_REWARD_GAIN_RET)]
    void OnReceived(GS2GC_020_019_RetGainVisitReward answer)
    {
        _gifts.RemoveAll(one => one.adultId == answer.adultId);
        // Cleared before the items are shown, so that neither a second click nor a change of the
        // list acts on the gift just taken.
        _gift = null;
        // Next waits for the following update instead of running inside the callback of the item
        // node.
        new GQueueAddNodeGetItemNode(answer.itemList, () => QXTask.doInNextUpdate(Next)).Open();
    }
}

static class CoupleStage
{
    /// <summary>Both bow. Nothing changes if the looks of one are unknown.</summary>
    public static void ShowCouple(this GGUIWndCommonBodyTdShow stage, AdultInfo adult, long spouseImageId, CommonAssetPathInfo? room)
    {
        // Both image rows must exist, or the stage keeps what it showed. The player's adult comes
        // first and the spouse second; a null room is passed on as no room list.
        if (adult.ChildImageInfoRefObj is { } own && GRefdataCoreMgr.instance.childImageInfoRefCore.getRef(spouseImageId) is { } other)
            stage.showWnd(null, [own.td_show, other.td_show], room == null ? null : [room], onActorDone: static (actor, _) =>
                actor.Get<ShowcaseActorMono>()?.actorAnimator?.Play("bow"));
    }
}
