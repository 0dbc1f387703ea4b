using Client.Features.Rankings;

namespace Client.Features.Activities;

public sealed class GGUIMonoOwnRank : _A_GGUI_BasicUIWndMono
{
    public Label txtCurRank, txtName, txtScore, txtScoreName, texNotJoinAlliance;
    public Image imgAllianceIcon;
    public List<SceneObject> unJoinAllianceShowGo = [], unJoinAllianceHideGo = [];

    public SceneObject btnReward;
    public List<SceneObject> canRewardGoList = [], rewardedGoList = [], unrewardGoList = [], timeLimitGoList = [];

    /// <summary>The last place that is told by its number, and what stands for all after it.</summary>
    public int lastPlace = 999;
    public string unranked = "999+";
}

/// <summary>The line below a ranking: where the player or their alliance stands, and what that brings.</summary>
[Window]
public sealed partial class GGUIWndOwnRank : _A_GGUI_SubWnd<GGUIMonoOwnRank>
{
    const int LastRewardedPlace = 999;

    int _rankId;

    /// <param name="allianceName">Empty without one.</param>
    /// <param name="aloneKey">What a ranking of alliances then says.</param>
    public void Show(int rankId, int place, string score, string allianceName, string aloneKey = "#1_rushrank_not_join_alliance")
    {
        _rankId = rankId;
        var row = GRefdataCoreMgr.instance.commRankRefCore.getRef(rankId);
        var isOfAlliances = row?.is_alliance_rank == true;
        wnd.unJoinAllianceShowGo.ShowIf(isOfAlliances && allianceName == "");
        wnd.unJoinAllianceHideGo.ShowIf(!isOfAlliances || allianceName != "");
        wnd.texNotJoinAlliance.Say(aloneKey);
        wnd.imgAllianceIcon.Object.Active = isOfAlliances;
        wnd.txtCurRank.Text = place >= 1 && place <= wnd.lastPlace ? $"{place}" : wnd.unranked;
        wnd.txtName.Text = TextMarks.Escape(isOfAlliances ? allianceName : ZRPlayer.instance.playerInfo.PlayerName);
        wnd.txtScore.Text = score;
        wnd.txtScoreName.Say(row?.score_name ?? "");
    }

    /// <summary>Leaves the line empty until the server has answered.</summary>
    public void Clear()
    {
        Show(0, 0, "", "");
        wnd.txtCurRank.Text = "";
        ShowClaim(null, false);
    }

    /// <param name="standing">Null says nothing of a reward.</param>
    /// <param name="isDue">The ranking has ended.</param>
    public void ShowClaim(PlayerRankRewardInfo? standing, bool isDue)
    {
        var shown = standing switch
        {
            null => null,
            _ when !isDue => wnd.timeLimitGoList,
            { HasReward: true } => wnd.canRewardGoList,
            { MyRank: >= 1 and <= LastRewardedPlace } => wnd.rewardedGoList,
            _ => wnd.unrewardGoList,
        };
        foreach (var look in (List<SceneObject>[])[wnd.timeLimitGoList, wnd.canRewardGoList, wnd.rewardedGoList, wnd.unrewardGoList])
            look.ShowIf(look == shown);
    }

    [Click] void btnReward() => PlayerCommonRankComponent.instance.reqTakeRankReward(_rankId);
}
