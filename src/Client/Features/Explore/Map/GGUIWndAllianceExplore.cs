/*
 * Runs the page over the explore map: a sign for each level, buttons to the other explore windows,
 * and the offer of rewards. The signs are made once when the window is ready and get their data at
 * every showing. For rewards, AskForRewards waits until nothing is open over the map, forgets the
 * old replies and sends two requests; OfferRewards acts when both replies are in. The dialog it
 * opens gets AskForRewards as its follow-up, so the round repeats until both lists come back
 * empty.
 */
using Client.Features.Alliance;
using Client.Features.City;

namespace Client.Features.Explore;

[Page(EMainUIView.ALLIANCE_EXPLORE, typeof(GGUIWndAllianceExplore), typeof(GGUIWndResBar), View = ETDSceneType.ALLIANCE_EXPLORE)]
[Node("GQueueAllianceExplore", View = EZRUIQueueUIViewType.ALLIANCE, Needs = typeof(Membership), isOnlyUINode = false)]
public sealed partial class GUIAddSceneAllianceExplore : _A_AdditionMainUIScene
{
    [JumpTarget(EMainNodeEffectOp.ALLIANCE_EXPLORE)]
    internal static void Jump() => AllianceViews.OpenForMember(new GQueueAllianceExplore());
}

[Binding("gui/game_gui.qpk", "win_alliance_dungeon")]
public sealed class GGUIMonoAllianceExplore : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnMark, btnAttack, btnBuff, btnMainBuildPos, buildGroup;

    /// <summary>The fort's anchor.</summary>
    public long mainBuildId;
}

/// <summary>What stands over the map. It also offers what the player's expeditions have brought meanwhile.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndAllianceExplore : FullPageWnd<GGUIMonoAllianceExplore>
{
    /// <summary>
    /// By explore level, the same number under which the anchors on the map are registered.
    /// </summary>
    readonly Dictionary<long, GGUIWndAllianceExporeItem> _signs = [];
    /// <summary>
    /// Null means that the reply is still awaited, while an empty list means that there is nothing
    /// to offer. The same holds for the ends.
    /// </summary>
    List<Common_AllianceExploreEventReward>? _finds;
    List<Common_AllianceExploreEndReward>? _ends;
    Scope? _asking;

    static AllianceComponent Alliances => AllianceComponent.instance;

    /// <summary>What the player reads over the map.</summary>
    static _AZRUIQueueBaseNode? Reading => ZRGUIQueueMgr.instance._lastNode is var last and not GQueueAllianceExplore ? last : null;

    protected override void _onWndInitDoneQX()
    {
        _signs.Clear();
        foreach (var row in GRefdataCoreMgr.instance.allianceExploreLevelCore.refList)
        {
            // The sign has to be loaded before the lines below, which already use its wnd.
            var sign = Own(() => new GGUIWndAllianceExporeItem(wnd.buildGroup));
            _signs[row.explore_level] = sign;
            _ = sign.load();
            sign.wnd.Object.Name = $"level{row.explore_level}";
            AllianceExploreBuildingPosMgr.instance.Follow(row.explore_level, sign.wnd.Object);
        }
        // The fort shares its anchors with the levels, so mainBuildId must differ from every
        // explore_level.
        AllianceExploreBuildingPosMgr.instance.Follow(wnd.mainBuildId, wnd.btnMainBuildPos);
    }

    protected override void _onShowWndQX()
    {
        AskForRewards();
        RefdataRedTipMgr.instance.setReadByRefRedTipId(AllianceComponent.ExploreBadge);
        // A level for which there is no info gets null, and its sign hides itself.
        foreach (var (level, sign) in _signs)
            sign.setData(Alliances.getAllianceExploreInfo(level));
    }

    [Click] static void btnBuff() => new GQueueAllianceExploreBlessDialog().Open();
    [Click] static void btnMainBuildPos() => new GQueueAllianceExplorePath().Open();
    [Click] static void btnAttack() => new GQueueAllianceExploreInvestigate().Open();
    [Click] static void btnMark() => new GQueueAllianceExploreMarkTeam().Open();

    [Listen(WinMsgType.ON_ALLIANCE_EXPLORE_EVENT_REWARD_MSG)]
    void OnFinds(GS2GC_030_019_RetExploreEventRewardMsg msg)
    {
        _finds = msg.exploreEventList;
        OfferRewards();
    }

    [Listen(WinMsgType.ON_ALLIANCE_EXPLORE_END_REWARD_MSG)]
    void OnEnds(GS2GC_030_020_RetExploreEndRewardMsg msg)
    {
        _ends = msg.exploreEndList;
        OfferRewards();
    }

    /// <summary>A cart has come home.</summary>
    [Listen(WinMsgType.ON_ALLIANCE_EXPLORE_UPDATE)]
    void Welcome(AllianceExploreInfo? place)
    {
        if (place?.AllianceExploreState == EAllianceExploreState.END)
            AskForRewards();
    }

    /// <summary>Whoever reads something over the map is told afterwards, and once of all that has come meanwhile.</summary>
    void AskForRewards()
    {
        // Ends a wait that is still going on, so that several carts coming home during one dialog
        // lead to one pair of requests.
        _asking?.End();
        var asking = scope.Inner();
        _asking = asking;
        asking.Run(async () =>
        {
            // Asks again after each closing, because another dialog may have opened by then.
            while (Reading is { } dialog)
                await asking.Of(dialog.Closed);
            // Both are cleared before the requests go out. Otherwise the first reply would be
            // paired with the other list of the round before, and rewards already claimed could be
            // offered again.
            _finds = null;
            _ends = null;
            Alliances.ReqExploreEndRewardMsg();
            Alliances.ReqExploreEventRewardMsg();
        });
    }

    /// <summary>
    /// Each dialog claims what it shows, and then the rest is asked for. One that ends because the map is closed under it
    /// leaves that to the next visit.
    /// </summary>
    void OfferRewards()
    {
        // The replies may come in either order. The first one stops here and the second one goes
        // on.
        if (_finds is not { } finds || _ends is not { } ends)
            return;
        // If something was opened between request and reply, the lists are dropped and asked for
        // again once it is closed. Otherwise finds go before ends: with 2 finds and 1 end the
        // finds are shown first, and the end has its turn in the next round, when no finds are
        // left.
        if (Reading != null)
            AskForRewards();
        else if (finds.Count > 0)
            new GQueueAllianceExploreEventMsgDialog(finds, AskForRewards).Open();
        else if (ends.Count > 0)
            new GQueueAllianceExploreEndMsgDialog(ends, AskForRewards).Open();
    }
}
