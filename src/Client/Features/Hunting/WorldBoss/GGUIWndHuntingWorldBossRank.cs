/*
 * Shows the damage ranking of the world boss together with the player's own place. Two nodes lead
 * to the window and differ only in what a click on a name does. Showing it asks for the ranking,
 * and the answer comes as a window message that fills the list and the player's line.
 */
using Client.Features.Profile;
using Client.Features.Rankings;
using static Client.Features.Hunting.Hunt;

namespace Client.Features.Hunting;

[Binding("gui/game_gui.qpk", "win_rank_world_boss")]
public sealed class GGUIMonoHuntingWorldBossRank : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public Label texMyRank, texMyName, texMyDamage;
    public GGUIMonoCommonRankListGrid monoItemGrid;
}

/// <summary>Who has hurt the world boss most.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndHuntingWorldBossRank : _A_GGUI_Wnd<GGUIMonoHuntingWorldBossRank>
{
    [Part] GGUIWndCommonRankListGrid monoItemGrid;

    /// <summary>
    /// Places from 1 to 999 are written out; 1000 and above, and also 0 or less, become "999+". The
    /// window of the fight uses it too.
    /// </summary>
    public static string PlaceText(PlayerRankInfo ranking) => ranking.MyRank is >= 1 and <= 999 ? $"{ranking.MyRank}" : "999+";

    /// <summary>The list during the fight: its names lead nowhere, so that nobody leaves by mistake.</summary>
    [Node("GQueueAddNodeHuntingWorldBossDurationRank")]
    public void showDurationRank() => monoItemGrid.onClickItem = null;

    [Node("GQueueAddNodeHuntingWorldBossFinishRank")]
    public void showFinishRank() => monoItemGrid.onClickItem = static cid => new GQueueMainNodePlayerDetail(cid, 0, "").Open();

    protected override void _onShowWndQX()
    {
        wnd.texMyName.ShowName(ZRPlayer.instance.playerInfo.PlayerName);
        Siege.AskForRanking();
    }

    [Listen(WinMsgType.ON_GET_PLAYER_RANK_LIST)]
    void _onGetRankList(PlayerRankInfo ranking)
    {
        // Rankings of other kinds can come by the same message and must not fill this list.
        if (ranking.RankId != (int)ERankID.PLAYER_WORLD_BOSS)
            return;
        monoItemGrid.setShowData(ranking.CommonRankInfoList);
        wnd.texMyRank.Text = PlaceText(ranking);
        wnd.texMyDamage.Text = ranking.MyValue;
    }
}
