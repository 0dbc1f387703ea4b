/*
 * Shows the alliances of all servers with the player's own alliance above them. The own block
 * comes from AllianceComponent, the rows from the list stored in GeneralRankingComponent, so the
 * block can be filled before the list has come. RankingPage calls updateView on show and on each
 * new list. Each row marks the own alliance and opens the alliance's details on a click.
 */
using Client.Features.Alliance;

namespace Client.Features.Rankings;

[Binding("gui/game_gui.qpk", "win_ranking_list_cross_alliance")]
public sealed class GGUIMonoCrossRankingSubWinGuild : RankingPageMono
{
    public Image imgIcon;
    public Label txtGuildName, txtGuildLeaderName, txtGuildLvl, txtGuildNationPower;
    public SceneObject objNotInGuildShow, objInGuildShow;
    public _TKVCNVMonoGridWnd<GGUIMonoCrossRankingSubWinGuildGridItem> gride;
}

/// <summary>The alliances of all servers.</summary>
[Window]
public sealed partial class GGUIWndCrossRankingSubWinGuild : RankingPage<GGUIMonoCrossRankingSubWinGuild>
{
    [Part(Interval = 0.04)] Grid<Common_CrossGuildRankItem, GGUIWndCrossRankingSubWinGuildGridItem> gride;

    protected override ERankID RankId => ERankID.CROSS_GUILD;

    public override void updateView()
    {
        // Null for a player without an alliance. One of the two blocks is then hidden, and the
        // labels of the hidden one are left untouched.
        var own = AllianceComponent.instance.GetAllianceInfo();
        wnd.objInGuildShow.Active = own != null;
        wnd.objNotInGuildShow.Active = own == null;
        if (own != null)
        {
            wnd.txtGuildName.Text = TextMarks.Escape(own.AllianceName);
            wnd.txtGuildLeaderName.Text = TextMarks.Escape(own.AllianceLeader);
            wnd.txtGuildLvl.Text = Text("#1_level", own.getValue(EAllianceValueType.LVL));
            wnd.txtGuildNationPower.Text = own.TotalPower.ToLargeString();
            wnd.imgIcon.Show(own.AllianceFlagRefObj?.icon);
        }
        var rank = Ranks.crossGuildRankMgr.lookupRank(RankId);
        // The alliance's power stands in as the score while the alliance has no place in the list;
        // without an alliance it is 0. ShowOwnLine also refreshes the worship buttons, so it is
        // called in either case.
        ShowOwnLine(rank, own?.TotalPower ?? 0);
        gride.Show(rank?.rankItemList);
    }
}

public sealed class GGUIMonoCrossRankingSubWinGuildGridItem : _TKVCNVMonoGridItem
{
    public Label txtGuildName, txtLeaderName, txtScore, txtRank, txtGuildLevel, txtServerName;
    public Image imgFlag;
    public SceneObject btnShowGuild;
    public List<SceneObject> beSelfShowList = [], notSelfShowList = [];
}

[Window]
public sealed partial class GGUIWndCrossRankingSubWinGuildGridItem
    : ListCell<Common_CrossGuildRankItem, GGUIMonoCrossRankingSubWinGuildGridItem>
{
    /// <summary>
    /// Cells may be filled again with another row, so each label and both object lists are set on
    /// each call.
    /// </summary>
    protected override void Show(Common_CrossGuildRankItem row)
    {
        wnd.txtRank.Text = $"{row.rank}";
        wnd.txtGuildLevel.Text = Text("#1_level", row.level);
        wnd.txtScore.Text = row.score.ToLargeString();
        wnd.txtGuildName.Text = TextMarks.Escape(row.guildName);
        wnd.txtLeaderName.Text = TextMarks.Escape(row.leaderName);
        wnd.txtServerName.ShowName(row.serverName);
        // An unknown flag id gives a null icon instead of an exception.
        wnd.imgFlag.Show(GRefdataCoreMgr.instance.allianceFlagRefCore.getRef(row.guildFlag)?.icon);
        // Compares ids and not names, since alliances of different servers could bear the same
        // name. The two object lists get opposite states, so one set shows for the own alliance
        // and the other for the rest.
        var isOwn = row.guildId == ((_IPlayerBaseInfo)ZRPlayer.instance).allianceId;
        KVCNVCommon.setGameObjEnable(wnd.beSelfShowList, isOwn);
        KVCNVCommon.setGameObjEnable(wnd.notSelfShowList, !isOwn);
    }

    /// <summary>
    /// The server id goes along because the alliance may live on another server than the player.
    /// </summary>
    [Click] void btnShowGuild() => Others.ShowAlliance(Data.guildId, Data.serverId);
}
