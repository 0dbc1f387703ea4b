/*
 * Looks up one alliance by its number and lets the player apply to it. btnSearch only sends the
 * request; the answer arrives as a message at _onAllianceInfoRet, which keeps it in _found and
 * picks one of three groups of objects: nothing searched yet, a hit, or a miss. btnSelect then
 * works on _found. Opening the window passes null to the same handler, so an earlier result is
 * cleared.
 */
namespace Client.Features.Alliance;

[Binding("gui/game_gui.qpk", "win_alliance_seek")]
public sealed class GGUIMonoAllianceSeekDialog : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnSelect, btnAlreadyReq, btnSearch;
    public InputField inputId;
    public List<SceneObject> goUnSearchShowListList = [], goSearchShowListList = [], goSearchUnResultShowListList = [];
    public GGUIMonoAllianceCard monoCard;
}

/// <summary>Finds an alliance by its number.</summary>
[Window(EKVUIWndLayer.ADDITION)]
[Node("GQueueAllianceSeekDialog", View = EZRUIQueueUIViewType.ALLIANCE)]
public sealed partial class GGUIWndAllianceSeekDialog : _A_GGUI_Wnd<GGUIMonoAllianceSeekDialog>
{
    [Part] GGUIWndAllianceCard monoCard;

    /// <summary>Null before the first answer, and with the id 0 if none was found.</summary>
    Common_AllianceRankInfo? _found;

    protected override void _onWndInitDoneQX() => wnd.inputId.Changed += number => wnd.btnSearch.Allow(number != "");

    protected override void _onShowWndQX()
    {
        wnd.inputId.Text = "";
        wnd.btnSearch.Allow(false);
        _onAllianceInfoRet(null);
    }

    [Click]
    void btnSearch()
    {
        // Input that doesn't parse as a long, such as "12a" or a number that is too large, is
        // still sent, as id 0.
        if (wnd.inputId.Text != "")
            AllianceComponent.instance.ReqFindAlliance(long.TryParse(wnd.inputId.Text, out var id) ? id : 0, 0);
    }

    [Click]
    void btnSelect()
    {
        if (_found == null)
            return;
        // With 30 members and a limit of 30 the tip is shown. If the level has no row, the limit
        // is null and the comparison false, so the request goes on.
        if (_found.allianceMemberCount >= GRefdataCoreMgr.instance.allianceLevelRefCore.getRef(_found.allianceLevel)?.member_limit)
            CenterTip.Show("#1_alliance_member_full");
        else
            CloseWhenGood(() => AllianceComponent.instance.ReqJoinAlliance(_found.allianceId));
    }

    [Listen(WinMsgType.ON_REQ_ALLIANCE_INFO_RET)]
    void _onAllianceInfoRet(Common_AllianceRankInfo? card)
    {
        _found = card;
        wnd.goUnSearchShowListList.ShowIf(card == null);
        wnd.goSearchShowListList.ShowIf(card is { allianceId: not 0 });
        wnd.goSearchUnResultShowListList.ShowIf(card is { allianceId: 0 });
        if (card == null)
            return;
        wnd.btnAlreadyReq.Active = AllianceComponent.instance.isApplyAlliance(card.allianceId);
        // Just one of the two buttons is active, so an alliance already applied to can't be asked
        // again from here.
        wnd.btnSelect.Active = !wnd.btnAlreadyReq.Active;
        monoCard.Show(card);
    }
}
