/*
 * Shows the lucky guest's result, and in a second window the rewards for each popularity tier. The
 * result window is filled once through setInfo with the report, a suggestion that fits the
 * relationship to the hosts, the reward items and the hosts themselves. The tier window takes no
 * input and reads its rows from the reference table on every showing. Confirming quits the node,
 * and the node runs the callback on rollback.
 */
using static Client.Features.Banquets.GGUIWndDinnerUtil;

namespace Client.Features.Banquets;

/// <summary>
/// One suggestion for one relationship. suggestText is a text key and not the text itself, as
/// setInfo passes it to Say.
/// </summary>
public sealed class DinnerLuckySettleSuggestText
{
    public DinnerLuckyRelationship relationship;
    public string suggestText = "";
}

[Binding("gui/game_gui.qpk", "win_dinner_lucky_settlement")]
public sealed class GGUIMonoDinnerLuckySettlement : _A_GGUI_BasicUIWndMono
{
    public Label txtReport, txtSuggest;
    public GGUIMonoCommonItemGrid monoItemGrid;
    public List<DinnerLuckySettleSuggestText> suggestList = [];
    public _TKVCNVMonoContainerWnd<GGUIMonoDinnerApplyFriendPlayerItem> monoPlayerGrid;
    public SceneObject btnConform;
}

/// <summary>The player was the lucky guest.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndDinnerLuckySettlement : _A_GGUI_Wnd<GGUIMonoDinnerLuckySettlement>
{
    [Part] GGUIWndCommonItemGrid monoItemGrid;
    [Part] Container<DinnerPlayer, GGUIWndDinnerApplyFriendPlayerItem> monoPlayerGrid;

    [Node("GQueueAddNodeDinnerLuckySettlement", Type = EZRUIQueueNodeType.MAIN, View = EZRUIQueueUIViewType.DINNER)]
    public void setInfo(DinnerSettleLuckyInfo luck, Action? onQuitAction)
    {
        wnd.txtReport.Say("#1_dinner_lucky_settle_report", Name(luck.ownersName), luck.dinnerRefObj.Title());
        // Find gives the first entry for this relationship, or null. The pattern lets through only
        // an entry whose key is not empty; otherwise txtSuggest is left as it is, so no empty key
        // reaches Say. A second entry for the same relationship would have no effect.
        if (wnd.suggestList.Find(one => one.relationship == luck.getRelationShipWithOwners()) is { suggestText: not "" and var key })
            wnd.txtSuggest.Say(key, Name(luck.ownersName));
        monoItemGrid.showItemList(luck.mLRewardItemList);
        // There can be several owners, so they are shown as a list, while the report and the
        // suggestion join their names into one text.
        monoPlayerGrid.Show(luck.mLOwnerList);
    }

    [Click] void btnConform() => _doQuitNode();
}

partial class GQueueAddNodeDinnerLuckySettlement
{
    /// <summary>
    /// Hung on the node, so it does not depend on btnConform being what closed the window.
    /// </summary>
    public override void onRollBackQuit() => onQuitAction?.Invoke();
}

[Binding("gui/game_gui.qpk", "win_dinner_lucky_rank_reward")]
public sealed class GGUIMonoDinnerLuckyRankReward : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public _TKVCNVMonoContainerWnd<GGUIMonoDinnerLuckyRankRewardItem> monoRewardGrid;
}

/// <summary>What the lucky guest gets, by the banquet's popularity.</summary>
[Window(EKVUIWndLayer.ADDITION)]
[Node("GQueueAddNodeDinnerLuckyRankReward", Type = EZRUIQueueNodeType.MAIN, View = EZRUIQueueUIViewType.DINNER)]
public sealed partial class GGUIWndDinnerLuckyRankReward : _A_GGUI_Wnd<GGUIMonoDinnerLuckyRankReward>
{
    [Part] Container<DinnerLuckyRankInfo, GGUIWndDinnerLuckyRankRewardItem> monoRewardGrid;

    /// <summary>
    /// Each table row is wrapped in a DinnerLuckyRankInfo, which supplies the title and the rewards
    /// that the cell shows.
    /// </summary>
    protected override void _onShowWndQX() =>
        monoRewardGrid.Show(Refs.dinneLuckyRefCore.makeNewAllRefList().Select(static row => new DinnerLuckyRankInfo(row)));
}

public sealed class GGUIMonoDinnerLuckyRankRewardItem : _TKVCNVMonoGridItem
{
    public Label texRankTitle, texShowName;
    public GGUIMonoCommonItemGrid monoItemGrid;
}

[Window]
public sealed partial class GGUIWndDinnerLuckyRankRewardItem : ListCell<DinnerLuckyRankInfo, GGUIMonoDinnerLuckyRankRewardItem>
{
    [Part] GGUIWndCommonItemGrid monoItemGrid;

    protected override void Show(DinnerLuckyRankInfo tier)
    {
        wnd.texRankTitle.Text = tier.rankTitle;
        // show_name is a text key, so it has to go through Text before the brackets are put round
        // it.
        wnd.texShowName.Text = $"({Text(tier.luckyRefObj.show_name)})";
        monoItemGrid.showItemList(tier.showRewards);
    }
}
