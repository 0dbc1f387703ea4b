/*
 * Leads the player to the rankings. A jump opens either the window with two gates or, while the
 * cross-server lists are closed, the list window of the own server directly. The gate window asks
 * for the first player of each side on show and fills two views when the answer comes as an event.
 * Its buttons open the two list windows.
 */
using Client.Features.City;

namespace Client.Features.Rankings;

[Page(EMainUIView.SELECT_RANKING, typeof(GGUIWndSelectRankingMain), typeof(GGUIWndResBar)), Node("GQueueMainNodeSelectRanking")]
public sealed partial class GUIAddSceneSelectRankingMain : _A_AdditionMainUIScene
{
    [JumpTarget(EMainNodeEffectOp.RANK)]
    internal static void Open()
    {
        // With the cross-server lists closed there is only one place to go, so the choice between
        // gates is skipped.
        if (GeneralRankingComponent.IsCrossOpen)
            new GQueueMainNodeSelectRanking().Open();
        else
            new GQueueMainNodeSelfRankingMain().Open();
    }
}

[Binding("gui/game_gui.qpk", "win_ranking")]
public sealed class GGUIMonoSelectRanking : _A_GGUI_BasicUIWndMono
{
    /// <summary>The first of the own server, and of all servers.</summary>
    public List<GGUIMonoTopNpPlayerInfo> infList = [];

    public SceneObject btnSelfRanking, btnCrossRanking, btnReturn, sfxParent;

    /// <summary>With which the far gate opens, once.</summary>
    public long sfxRefId;
}

/// <summary>Two gates: to the lists of the own server, and to those of all.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndSelectRankingMain : _A_GGUI_Wnd<GGUIMonoSelectRanking>
{
    const ClientData_PlayerFlag.EClientFlag Opened = ClientData_PlayerFlag.EClientFlag.EFlag_Has_Play_CrossRankSfx;

    protected override void _onShowWndQX()
    {
        var ranks = GeneralRankingComponent.instance;
        // Listening starts before the request goes out, so the answer cannot be missed. The
        // scope's token takes the handler off again; otherwise each show would add one more.
        ranks.OnRetTopRankInfo += _listenOnRetTopRankInfo;
        scope.Token.Register(() => ranks.OnRetTopRankInfo -= _listenOnRetTopRankInfo);
        ranks.retTopRankInfo();
        // While the flags are not loaded it is unknown whether the effect has been played. It is
        // then neither played nor marked, which leaves it for a later show.
        if (!ClientData_PlayerFlag.instance.isLoaded || ClientData_PlayerFlag.instance.hasFlag(Opened))
            return;
        // The flag is marked below even when no effect is set here.
        if (wnd.sfxRefId > 0)
            scope.playUISfx(wnd.sfxRefId, wnd.sfxParent);
        ClientData_PlayerFlag.instance.markFlag(Opened);
    }

    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.DoUIRollBackByEscByType(typeof(GQueueMainNodeSelectRanking));

    [Click] void btnSelfRanking() => new GQueueMainNodeSelfRankingMain().Open();
    [Click] void btnCrossRanking() => new GQueueMainNodeCrossRankingMain().Open();

    void _listenOnRetTopRankInfo(GS2GC_003_010_RetTop1NpRankPlayerInfo reply)
    {
        // The views are found by position, own server first and then all servers, so infList needs
        // at least two entries in that order.
        updatePlayerInfo(reply.selfInfo, wnd.infList[0]);
        updatePlayerInfo(reply.crossInfo, wnd.infList[1]);
    }

    static void updatePlayerInfo(Common_TOP1NpRankPlayerInfo info, GGUIMonoTopNpPlayerInfo view)
    {
        var tables = GRefdataCoreMgr.instance;
        view.txtNationPower?.Text = info.nationPower.ToLargeString();
        view.txtPlayerName.ShowName(info.playerName);
        // The icon is found in two steps, from the character to its icon id and from there to the
        // sprite. If either row is missing, the image stays as it was.
        if (tables.playerChooseActorRefCore.getRef(info.charIndex) is { } actor
            && tables.playerIconCore.getRef(actor.player_icon_id) is { } icon)
            view.imgIcon.Show(icon.spt_icon);
    }
}
