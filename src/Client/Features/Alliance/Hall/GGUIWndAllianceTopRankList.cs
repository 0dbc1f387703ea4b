/*
 * Lists the ranked alliances under a card of the player's own. Opening draws from the Ranking that
 * AllianceComponent already holds, and each OM_ALLIANCE_RANK_INFO_RET draws card and grid again.
 */
namespace Client.Features.Alliance;

[Binding("gui/game_gui.qpk", "win_alliance_top_rank")]
public sealed class GGUIMonoAllianceTopRankList : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public GGUIMonoAllianceCard monoCard;
    public _TKVCNVMonoGridWnd<GGUIMonoAllianceTopRankItem> monoGrid;
}

/// <summary>The player's alliance over all those of the server.</summary>
[Window(EKVUIWndLayer.ADDITION)]
[Node("GQueueAllianceTopRankList", View = EZRUIQueueUIViewType.ALLIANCE)]
public sealed partial class GGUIWndAllianceTopRankList : _A_GGUI_Wnd<GGUIMonoAllianceTopRankList>
{
    [Part] GGUIWndAllianceCard monoCard;
    [Part] AllianceRankGrid<GGUIWndAllianceTopRankItem> monoGrid;

    protected override void _onShowWndQX()
    {
        monoCard.ShowOwn();
        monoGrid.Show(AllianceComponent.instance.Ranking);
    }

    [Listen(WinMsgType.OM_ALLIANCE_RANK_INFO_RET)]
    void _onAllianceInfoRet()
    {
        monoCard.ShowOwn();
        // The message follows both the base list and the later details of single rows, which may
        // come while the player scrolls, so the place is kept.
        monoGrid.Show(AllianceComponent.instance.Ranking, keepsPlace: true);
    }
}

[Window]
public sealed partial class GGUIWndAllianceTopRankItem : AllianceRankRow<GGUIMonoAllianceTopRankItem>;
