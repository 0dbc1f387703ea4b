namespace Client.Features.Alliance;

[Binding("gui/game_gui.qpk", "win_alliance_seek_info")]
public sealed class GGUIMonoAllianceRankInfoDialog : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public GGUIMonoAllianceCard monoCard;
}

/// <summary>What anybody may know of an alliance, on any server.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndAllianceRankInfoDialog : _A_GGUI_Wnd<GGUIMonoAllianceRankInfoDialog>
{
    [Part] GGUIWndAllianceCard monoCard;
    long _allianceId;

    /// <param name="serverId">0 is the player's own.</param>
    [Node("GQueueAllianceRankInfoDialog", View = EZRUIQueueUIViewType.ALLIANCE)]
    public void setInfo(long allianceId, int serverId)
    {
        _allianceId = allianceId;
        // Of the player's own that is known already.
        monoCard.Show(AllianceComponent.instance.isAlliance(allianceId) ? AllianceComponent.instance.GetAllianceInfo() : null);
        AllianceComponent.instance.ReqFindAlliance(allianceId, serverId);
    }

    [Listen(WinMsgType.ON_REQ_ALLIANCE_INFO_RET)]
    void _onAllianceInfoRet(Common_AllianceRankInfo card)
    {
        if (card.allianceId == _allianceId)
            monoCard.Show(card);
    }
}
