/*
 * Leads the player through the end of a banquet in up to three windows. The report comes first,
 * with guests, troublemakers and scores; its reward button replaces it with the token window.
 * Closing that one either ends the chain or, if there was a lucky guest, replaces it with a window
 * on befriending that guest. Every step swaps the current node for the next and hands over the
 * data it needs, so the windows share no state.
 */
using static Client.Features.Banquets.GGUIWndDinnerUtil;

namespace Client.Features.Banquets;

[Binding("gui/game_gui.qpk", "win_dinner_settlement")]
public sealed class GGUIMonoDinnerSettlement : _A_GGUI_BasicUIWndMono
{
    public Label txtOpenReport, txtFriendlyCount, txtJoinersName, txtTroubleCount, txtMakeTrouble;
    public Label txtTotalJoinerCount, txtJoinerAddScore, txtTroubelAddScore, txtHostBasicScore, txtResultScore, txtDinnerCoin;
    public SceneObject btnGetReward, btnJoinerList;
    public List<SceneObject> listNoTroubleHide = [];
    public Color txtTroubleAddScoreGood, txtTroubleAddScoreBad;

    /// <summary>How many guests are named; 0 names all.</summary>
    public int joinersShowLimit, troubleShowLimit;
}

/// <summary>The report on a banquet that has ended. The tokens and the lucky guest follow it.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndDinnerSettlement : _A_GGUI_Wnd<GGUIMonoDinnerSettlement>
{
    /// <summary>
    /// Kept for the two buttons; setInfo sets it before either can be clicked.
    /// </summary>
    DinnerSettlementInfo _report = null!;

    /// <summary>
    /// Names the first guests up to the limit and adds an ellipsis only if some are left out. With
    /// limit 3, five guests give three names and the ellipsis, while exactly three give all names
    /// without it. A limit of 0 or less names everyone.
    /// </summary>
    public static string SomeNames(List<DinnerJoinerInfo> guests, int limit) =>
        limit > 0 && guests.Count > limit ? guests.Take(limit).Names() + Text("#1_punctuation_ellipsis") : guests.Names();

    [Node("GQueueAddNodeDinnerSettlement", Type = EZRUIQueueNodeType.MAIN, View = EZRUIQueueUIViewType.DINNER)]
    public void setInfo(DinnerSettlementInfo report)
    {
        _report = report;
        var troublers = report.mLJoinerList.FindAll(static one => one.IsTrouble);
        // Entries with JoinType NONE that are not trouble fall into neither list, so the two
        // counts can add up to less than mLJoinerList.Count.
        var guests = report.mLJoinerList.FindAll(static one => !one.IsTrouble && one.JoinType != EDinnerJoinType.NONE);
        wnd.txtOpenReport.Say("#1_dinner_settle_report", report.openDate(), report.dinnerName);
        wnd.txtFriendlyCount.Say("#1_dinner_guests  ", guests.Count);
        // The limits for guests and troublemakers are separate fields of the prefab, so one can be
        // cut short while the other is given in full.
        wnd.txtJoinersName.ShowName(SomeNames(guests, wnd.joinersShowLimit));
        wnd.txtTroubleCount.Say("#1_dinner_troublemaker ", troublers.Count);
        wnd.txtMakeTrouble.ShowName(SomeNames(troublers, wnd.troubleShowLimit));
        // Hides the trouble section as a whole when nobody made any; its labels are still filled
        // above, but with a count of 0.
        wnd.listNoTroubleHide.ShowIf(troublers.Count > 0);
        // Taken from the report and not added up from the two lists above, as are the scores
        // below.
        wnd.txtTotalJoinerCount.Text = $"{report.joinerTotalCount}";
        wnd.txtHostBasicScore.Text = $"{report.dinnerBasicScore}";
        wnd.txtJoinerAddScore.Text = $"{report.dinnerJoinScore}";
        wnd.txtTroubelAddScore.Text = $"{report.dinnerTroubleScore}";
        wnd.txtResultScore.Text = $"{report.mIDinnerScore}";
        wnd.txtDinnerCoin.Text = $"{report.mIDinnerCoin}";
        wnd.txtTroubelAddScore.Color = report.dinnerTroubleScore < 1 ? wnd.txtTroubleAddScoreGood : wnd.txtTroubleAddScoreBad;
    }

    /// <summary>
    /// Passes the full joiner list, including those whom SomeNames cut off or who are in neither
    /// group.
    /// </summary>
    [Click] void btnJoinerList() => new GQueueAddNodeDinnerPlayerList(_report.mLJoinerList, _report.isOwner, true).Open();
    /// <summary>
    /// Replaces this node instead of only quitting it, which keeps the chain of windows going.
    /// Closing the report in another way does not lead to the token window from here.
    /// </summary>
    [Click] void btnGetReward() => Nav.quitCurAndAddNode(new GQueueAddNodeDinnerOpenSettlement(_report), Node);
}

[Binding("gui/game_gui.qpk", "win_dinner_open_settlement")]
public sealed class GGUIMonoDinnerOpenSettlement : DinnerGainMono;

[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndDinnerOpenSettlement : DinnerGainWnd<GGUIMonoDinnerOpenSettlement>
{
    /// <summary>
    /// Null if the banquet had no lucky guest. It decides in _doQuitNode whether another window
    /// follows.
    /// </summary>
    DinnerJoinerInfo? _lucky;

    [Node("GQueueAddNodeDinnerOpenSettlement", Type = EZRUIQueueNodeType.MAIN, View = EZRUIQueueUIViewType.DINNER)]
    public void setInfo(DinnerSettlementInfo report)
    {
        _lucky = report.mLuckyJoinerInfo;
        wnd.txtDinnerCoin.Text = $"+{report.mIDinnerCoin}";
    }

    /// <summary>
    /// Overridden so that a quit through this method can go on to the next window. Calling the base
    /// as well in the second branch would quit a node that quitCurAndAddNode already takes away.
    /// </summary>
    protected override void _doQuitNode()
    {
        if (_lucky == null)
            base._doQuitNode();
        else
            Nav.quitCurAndAddNode(new GQueueAddNodeDinnerSettleGuideApplyFriend(_lucky), Node);
    }
}

[Binding("gui/game_gui.qpk", "win_dinner_settle_guide_apply_friend")]
public sealed class GGUIMonoDinnerSettleGuideApplyFriend : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public List<SceneObject> isFriendShow = [], isStrangerShow = [];
    public GGUIMonoDinnerApplyFriendPlayerItem monoPlayerItem;
}

[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndDinnerSettleGuideApplyFriend : _A_GGUI_Wnd<GGUIMonoDinnerSettleGuideApplyFriend>
{
    [Part] GGUIWndDinnerApplyFriendPlayerItem monoPlayerItem;

    [Node("GQueueAddNodeDinnerSettleGuideApplyFriend", Type = EZRUIQueueNodeType.MAIN, View = EZRUIQueueUIViewType.DINNER)]
    public void setInfo(DinnerJoinerInfo player)
    {
        // Exactly one of the two lists shows, depending on whether the lucky guest is already a
        // friend.
        wnd.isFriendShow.ShowIf(player.isFriend());
        wnd.isStrangerShow.ShowIf(!player.isFriend());
        monoPlayerItem.setInfo(player);
    }
}
