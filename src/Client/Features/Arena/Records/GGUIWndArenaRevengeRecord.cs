/*
 * Lists the players on whom revenge may be taken. As long as the page is shown, both the answer to
 * its request and the refresh event lead to Show, which sorts the foes and fills the grid anew. A
 * row's button starts a revenge against the foe it shows.
 */
namespace Client.Features.Arena;

[Binding("gui/game_gui.qpk", "arena_revenge_page")]
public sealed class GGUIMonoArenaRevengeRecord : _A_GGUI_BasicUIWndMono
{
    public _TKVCNVMonoGridWnd<GGUIMonoArenaRevengeRecordGridItem> itemGrid;
}

/// <summary>The player's foes, the latest first.</summary>
[Window]
public sealed partial class GGUIWndArenaRevengeRecord : _A_GGUI_PrefabSubWnd<GGUIMonoArenaRevengeRecord>
{
    [Part] Grid<ArenaRevengeInfo, GGUIWndArenaRevengeRecordGridItem> itemGrid;

    protected override void _onShowWndQX()
    {
        var arena = PlayerArenaComponent.instance;
        arena.reqFoeList(Show, forceRequest: false);
        // Later changes to the list arrive through this event, as the request's callback serves
        // only the request made here.
        arena.onRevengeListRefresh += Show;
        // Ends the subscription with this showing, so that a page opened twice isn't called twice.
        scope.Token.Register(() => arena.onRevengeListRefresh -= Show);
    }

    /// <summary>
    /// Sorts into a new sequence and leaves the component's list as it was.
    /// </summary>
    void Show(List<ArenaRevengeInfo> foes) => itemGrid.Show(foes.Order(Comparer<ArenaRevengeInfo>.Create(ArenaRevengeInfo.sortByTime)));
}

public sealed class GGUIMonoArenaRevengeRecordGridItem : ArenaRivalMono
{
    public Label txtScore, txtLevel, txtNationalPower;
    public SceneObject btnRevenge;
}

[Window]
public sealed partial class GGUIWndArenaRevengeRecordGridItem : ListCell<ArenaRevengeInfo, GGUIMonoArenaRevengeRecordGridItem>
{
    [Part] GGUIWndPlayerIcon monoPlayerIcon;

    protected override void Show(ArenaRevengeInfo foe)
    {
        // Null if the table has no row for that level; the label is then hidden, and level?.name
        // keeps the call from failing.
        var level = GRefdataCoreMgr.instance.playerLevelMap.getRef(foe.playerLvl);
        wnd.Show(foe, foe.attackTime);
        monoPlayerIcon.setPlayerInfo(foe.iconId, foe.iconBgId, foe.vipLevel);
        monoPlayerIcon.LeadTo(foe.cid, wnd.Object);
        wnd.txtScore.Say("#1_arena_score", foe.score);
        wnd.txtLevel.SayIf(level != null, "#1_arena_player_level", level?.name);
        wnd.txtNationalPower.Say("#1_arena_player_national_power", foe.nationPower.ToLargeString());
    }

    [Click] void btnRevenge() => Sortie.Against(EArenaFightingType.REVENGE, Data);
    /// <summary>
    /// Copies the bare id, the form that a search by id can read.
    /// </summary>
    [Click] void btnCopyId() => ZRGCommon.copyStrToClipboard($"{Data.cid}");
}
