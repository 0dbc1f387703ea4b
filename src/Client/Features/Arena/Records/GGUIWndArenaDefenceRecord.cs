/*
 * Lists the attacks the player has suffered, with a way to take revenge. On showing, the page asks
 * for the list and also follows its refresh event; both end in Show, which replaces the whole grid
 * and so may run repeatedly. Each row decides from the number of kills whether the attack earns a
 * revenge. Hiding the page sets the count of new attacks to 0.
 */
namespace Client.Features.Arena;

[Binding("gui/game_gui.qpk", "arena_defence_page")]
public sealed class GGUIMonoArenaDefenceRecord : _A_GGUI_BasicUIWndMono
{
    public _TKVCNVMonoGridWnd<GGUIMonoArenaDefenceRecordGridItem> itemGrid;
}

/// <summary>The attacks on the player, the latest first. Who leaves it has seen them.</summary>
[Window]
public sealed partial class GGUIWndArenaDefenceRecord : _A_GGUI_PrefabSubWnd<GGUIMonoArenaDefenceRecord>
{
    [Part] Grid<ArenaDefenceInfo, GGUIWndArenaDefenceRecordGridItem> itemGrid;

    protected override void _onShowWndQX()
    {
        var arena = PlayerArenaComponent.instance;
        arena.reqDefenceList(Show, forceRequest: false);
        arena.onDefenceListRefresh += Show;
        // Without this the component would go on calling a hidden page, and each new showing would
        // add one more call.
        scope.Token.Register(() => arena.onDefenceListRefresh -= Show);
    }

    protected override void _onHideWnd() => ZRPlayer.instance.playerInfoComp.SetParam(EPlayerParam.ARENA_NEW_DEFENCE_COUNT, 0);

    /// <summary>
    /// Order yields a new sequence, so the list handed over by the component keeps its own order.
    /// </summary>
    void Show(List<ArenaDefenceInfo> records) =>
        itemGrid.Show(records.Order(Comparer<ArenaDefenceInfo>.Create(ArenaDefenceInfo.sortByTime)));
}

public sealed class GGUIMonoArenaDefenceRecordGridItem : ArenaRivalMono
{
    public Label txtBattleDetail, txtScoreChg;
    public SceneObject btnRevenge;
    public List<SceneObject> listRevengedShow = [];
}

[Window]
public sealed partial class GGUIWndArenaDefenceRecordGridItem : ListCell<ArenaDefenceInfo, GGUIMonoArenaDefenceRecordGridItem>
{
    [Part] GGUIWndPlayerIcon monoPlayerIcon;

    protected override void Show(ArenaDefenceInfo attack)
    {
        var name = ArenaTexts.Name(attack.name);
        // The threshold itself counts: if 3 kills are needed, an attack with 3 is a grudge and one
        // with 2 isn't.
        var isGrudge = attack.killNum >= GRefdataCoreMgr.instance.general!.arena_revenge_need_kill;
        wnd.Show(attack, attack.attackTimeSec);
        monoPlayerIcon.setPlayerInfo(attack.attackerIconId, attack.attackerIconBgId, attack.attackerVipLevel);
        monoPlayerIcon.LeadTo(attack.cid, wnd.Object);
        wnd.txtBattleDetail.Say("#1_arena_defence_info", name, name, attack.killNum);
        // A change of 12 picks the text for a gain, 0 the neutral one and -5 the one for a loss;
        // the number is passed with its sign.
        wnd.txtScoreChg.Say(
            attack.scoreChg switch
            {
                > 0 => "#1_arena_score_chg_add",
                0 => "#1_arena_score_chg_zero",
                _ => "#1_arena_score_chg_reduce",
            },
            attack.scoreChg);
        // A grudge shows either the button or the sign that it is settled; a lesser attack shows
        // neither.
        wnd.btnRevenge.Active = isGrudge && !attack.isRevenged;
        wnd.listRevengedShow.ShowIf(isGrudge && attack.isRevenged);
    }

    /// <summary>
    /// Data is the attack this row shows, and it serves as the target of the fight.
    /// </summary>
    [Click] void btnRevenge() => Sortie.Against(EArenaFightingType.REVENGE, Data);
    [Click] void btnCopyId() => ZRGCommon.copyStrToClipboard($"{Data.cid}");
}
