/*
 * Lists the fights of one arena series, a row for each. The scene keeps the series it is given and
 * hands it to the window when it is shown, so setArenaMultiBattleResult has to run first. The
 * window pairs each fight with the one defender of the series, and the cell turns such a pair into
 * texts, colours, two player panels and a reward grid. The panels are ResultPlayerInfo, shared
 * with the windows for a single fight.
 */
namespace Client.Features.Arena;

[Page(typeof(GGUIWndArenaBattleMoreResult))]
public sealed partial class GGUIAddSceneArenaBattleMoreResult : _A_AdditionMainUIScene
{
    ArenaMultiBattleResult? _series;

    [Node("GQueueAddNodeArenaBattleMoreResult", NeedEnterLastNode = true, Type = EZRUIQueueNodeType.MAIN)]
    public void setArenaMultiBattleResult(ArenaMultiBattleResult result) => _series = result;

    protected override void _onShowScene() => GGUIWndArenaBattleMoreResult.instance.setInfo(_series!);
}

[Binding("gui/game_gui.qpk", "win_arena_battle_more_result")]
public sealed class GGUIMonoArenaBattleMoreResult : _A_GGUI_BasicUIWndMono
{
    public SceneObject returnBtn;
    public _TKVCNVMonoContainerWnd<GGUIMonoArenaBattleMoreContainerItem> resultContainer;
}

/// <summary>A row for each fight of a series.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndArenaBattleMoreResult : _A_GGUI_Wnd<GGUIMonoArenaBattleMoreResult>
{
    [Part(Interval = 0.2)] Container<(Common_ArenaResultBrief, FigherInfo), GGUIWndArenaBattleMoreResultContainerItem> resultContainer;

    /// <summary>
    /// A cell sees only its own row, so the defender, told once for the whole series, is repeated
    /// in each pair.
    /// </summary>
    public void setInfo(ArenaMultiBattleResult series) => resultContainer.Show(series.resultList.Select(fight => (fight, series.defender)));

    [Click("returnBtn")]
    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.DoUIRollBackByEscByType(typeof(GQueueAddNodeArenaBattleMoreResult));
}

public sealed class GGUIMonoArenaBattleMoreContainerItem : _TKVCNVMonoGridItem
{
    public Label challengeTimes, txtKillNum, fractionAttenuation;
    public Image backGround;
    public GGUIArenaBattleResultPlayer attacker, defender;
    public GGUIMonoCommonItemGrid monoRewardLise;
    public Color winTitleColor = new(1, 0.92f, 0.016f), failTitleColor = new(0.5f, 0.5f, 0.5f);
    /// <summary>
    /// With these defaults a change of 0 is tinted like a gain, and only a loss stands apart.
    /// </summary>
    public Color addScoreColor = new(0, 1, 0), ScoreNoChgColor = new(0, 1, 0), reduceScroeColor = new(1, 0, 0);
}

[Window]
public sealed partial class GGUIWndArenaBattleMoreResultContainerItem
    : ListCell<(Common_ArenaResultBrief Fight, FigherInfo Defender), GGUIMonoArenaBattleMoreContainerItem>
{
    [Part] ResultPlayerInfo attacker, defender;
    [Part] GGUIWndCommonItemGrid monoRewardLise;

    protected override void Show((Common_ArenaResultBrief Fight, FigherInfo Defender) row)
    {
        var (fight, rival) = row;
        var me = ZRPlayer.instance.playerInfo;
        wnd.challengeTimes.Text = ZRGCommon.addColorForRichText(
            Text(fight.isWin ? "#1_arena_fight_won" : "#1_arena_fight_lost", fight.fightNo),
            fight.isWin ? wnd.winTitleColor : wnd.failTitleColor);
        wnd.txtKillNum.Say(fight.isWin ? "#1_arena_battle_num_hero_best_wine" : "#1_arena_battle_num_hero_win", fight.killHeroNum);
        // A reducePercent of 0 clears the label, so that no bracket is left over from a fight this
        // cell showed before.
        wnd.fractionAttenuation.Text =
            fight.reducePercent == 0 ? "" : $"({Text("#1_arena_coin_attenuation", Hundredths(fight.reducePercent))})";
        wnd.backGround.Grey(!fight.isWin);
        // The player's name and icons are read as they are now, while the grade is the one told
        // with the fight. Show is used here and not setShowData, which would write the score
        // change without a colour.
        attacker.Show(new(0, me[EPlayerParam.ICON], me[EPlayerParam.ICON_BGK], 0, me.PlayerName, 0, fight.myGrade));
        defender.Show(new(rival.Cid, rival.Icon, rival.IconBak, 0, rival.Name, 0, fight.enemyGrade));
        wnd.attacker.txtScoreChg.Text = Change(fight.myScoreChg);
        wnd.defender.txtScoreChg.Text = Change(fight.enemyScoreChg);
        monoRewardLise.showItemList(fight.itemList);
    }

    string Change(int score)
    {
        // A change of 12 takes addScoreColor, 0 takes ScoreNoChgColor and -5 takes
        // reduceScroeColor.
        var color = score switch
        {
            > 0 => wnd.addScoreColor,
            0 => wnd.ScoreNoChgColor,
            _ => wnd.reduceScroeColor,
        };
        return ZRGCommon.addColorForRichText(Text("#1_arena_score_chg", ArenaTexts.Signed(score)), color);
    }
}
