/*
 * Shows the banquet score ranking as a full page: the time left, the ranked list, the player's own
 * place and a card for the first in the list. Opening the page requests the list. The reply fills
 * the grid and asks for the leader's details, and a second reply fills the card. _bestCid ties the
 * two replies together, so details of other players are ignored.
 */
using Client.Features.Activities;
using Client.Features.City;
using Client.Features.Rankings;
using static Client.Features.Banquets.GGUIWndDinnerUtil;

namespace Client.Features.Banquets;

[Page(typeof(GGUIWndDinnerRanking), typeof(GGUIWndResBar))]
[Node("GQueueAddNodeDinnerRanking", View = EZRUIQueueUIViewType.DINNER, NeedEnterLastNode = true)]
public sealed partial class GUIAddSceneDinnerRanking : _A_AdditionMainUIScene;

[Binding("gui/game_gui.qpk", "win_dinner_ranking")]
public sealed class GGUIMonoDinnerRanking : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public GGUIMonoPlayerIcon monoPlayerIcon;
    public Label txtName, txtAlliance, txtRemainTime, txtSelfRank, txtSelfName, txtSelfScore;
    public List<SceneObject> hasBestPlayerShow = [], notBestPlayerShow = [];
    public GGUIMonoCommonRankListGrid monoRankGrid;
}

/// <summary>The hosts of the week.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndDinnerRanking : FullPageWnd<GGUIMonoDinnerRanking>
{
    const int LastPlace = 999;

    [Part] GGUIWndPlayerIcon monoPlayerIcon;
    [Part] GGUIWndCommonRankListGrid monoRankGrid;
    long _bestCid;

    protected override void _onShowWndQX()
    {
        wnd.txtRemainTime.Show(
            CommonActivityComponent.instance.getActivityInfo(General.dinner_activity_main_id)?.UntilEnd,
            TimeUtil.SecondsToTime_One,
            "#1_dinner_detail_left_time");
        // The leader is known only after two replies, so the page starts with the card hidden.
        ShowBest(null);
        PlayerCommonRankComponent.instance.reqPlayerRankList((int)ERankID.DINNER_SCORE);
    }

    [Listen(WinMsgType.ON_GET_PLAYER_RANK_LIST)]
    void Show(PlayerRankInfo page)
    {
        if (page.RankId != (int)ERankID.DINNER_SCORE)
            return;
        monoRankGrid.setShowData(page.CommonRankInfoList);
        // Rank 0 reads as not listed, 999 as "999", and 1000 or more as "999+".
        wnd.txtSelfRank.Text = page.MyRank switch { 0 => Text("#1_not_listed"), > LastPlace => $"{LastPlace}+", _ => $"{page.MyRank}" };
        wnd.txtSelfName.ShowName(ZRPlayer.instance.playerInfo.PlayerName);
        wnd.txtSelfScore.Text = page.MyValue;
        ShowBest(null);
        // An empty list gives 0, which stands for no leader; the card then stays hidden and no
        // details are requested.
        _bestCid = page.CommonRankInfoList.FirstOrDefault()?.cid ?? 0;
        if (_bestCid != 0)
            PlayerCommonRankComponent.instance.ReqOtherPlayerInfo_003_006(_bestCid, 0);
    }

    [Listen(WinMsgType.ON_OTHER_PLAYER_INFO_RET)]
    void OnCard(PlayerSimpleInfo player)
    {
        if (player.cid == _bestCid)
            ShowBest(player);
    }

    void ShowBest(PlayerSimpleInfo? best)
    {
        wnd.hasBestPlayerShow.ShowIf(best != null);
        wnd.notBestPlayerShow.ShowIf(best == null);
        wnd.txtName.ShowName(best?.name ?? "");
        wnd.txtAlliance.ShowName(best?.allianceName ?? "");
        if (best != null)
            monoPlayerIcon.setPlayerInfo(best.iconId, best.iconBgkId, best.vipLevel, best.actorId);
    }
}
