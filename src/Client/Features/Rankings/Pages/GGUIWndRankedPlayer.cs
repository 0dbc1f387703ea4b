/*
 * Draws one player in a standing list, for the own server as well as for all servers. The pages
 * convert their different message rows into RankedPlayer, with the score already written as text,
 * so this cell needs to know nothing of the list it is in. A click opens the player's details.
 */
using Client.Features.Profile;

namespace Client.Features.Rankings;

/// <param name="ServerId">0 and no name in the lists of the own server.</param>
public sealed record RankedPlayer(
    int Place, long Cid, string Name, int Level, int VipLevel, string Score, string Gears, int ServerId = 0, string ServerName = "");

public sealed class GGUIMonoRankedPlayer : _TKVCNVMonoGridItem
{
    public List<SceneObject> imgTopRanks = [], beSelfShowList = [], notSelfShowList = [];
    public Label txtRank, txtScore, txtPlayerName, txtLevelName, txtServerName, txtVip;
    public SceneObject btnShowPlayer;
    public GGUIMonoPlayerGearGrid monoGearGrid;
}

/// <summary>A player in a standing list.</summary>
[Window]
public sealed partial class GGUIWndRankedPlayer : ListCell<RankedPlayer, GGUIMonoRankedPlayer>
{
    [Part] GGUIWndPlayerGrearGrid monoGearGrid;

    /// <summary>
    /// Gives an empty text where the level has no row in the table. The own server's page uses it
    /// too, for the player's own title.
    /// </summary>
    internal static string Title(PlayerLevelRefObj? level) => level == null ? "" : Text(level.name);

    protected override void Show(RankedPlayer row)
    {
        // With three medals, place 2 lights the second and leaves the number empty, while place 4
        // lights none and shows 4.
        Places.Show(row.Place, wnd.imgTopRanks, wnd.txtRank);
        wnd.txtPlayerName.Text = TextMarks.Escape(row.Name);
        wnd.txtScore.Text = row.Score;
        wnd.txtServerName.Text = TextMarks.Escape(row.ServerName);
        wnd.txtVip.Text = Text("#1_vip", row.VipLevel);
        wnd.txtLevelName.Text = Title(GRefdataCoreMgr.instance.playerLevelMap.getRef(row.Level));
        // The two calls must stay opposite, so that a reused cell drops the marks of the row it
        // showed before.
        KVCNVCommon.setGameObjEnable(wnd.beSelfShowList, row.Cid == ZRPlayer.instance.cid);
        KVCNVCommon.setGameObjEnable(wnd.notSelfShowList, row.Cid != ZRPlayer.instance.cid);
        monoGearGrid.setData(row.Gears);
    }

    /// <summary>
    /// In the lists of the own server the server id is the record's default of 0.
    /// </summary>
    [Click] void btnShowPlayer() => Others.ShowPlayer(Data.Cid, Data.ServerId);
}
