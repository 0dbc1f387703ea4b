/*
 * Lets an officer give a member another position. setInfo receives the member from the queue node
 * and fills the seats that the template carries, each tied to one EPositionType. A click on a seat
 * leads to Appoint, which compares the member's devotion with the need and then asks the server,
 * leaving the closing to CloseWhenGood.
 */
namespace Client.Features.Alliance;

[Binding("gui/game_gui.qpk", "win_alliance_manage_member_appoint")]
public sealed class GGUIMonoAllianceAppoint : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public GGUIMonoAlliancePerson monoPerson;
    public List<GGUIMonoAllianceSeat> seats = [];
}

public sealed class GGUIMonoAllianceSeat
{
    public EPositionType position;
    public Image? imgIcon;
    public Label? txtName, txtNeed, txtCount;
    public SceneObject btnAppoint = null!, goCur = null!, goFull = null!;
}

/// <summary>The positions below the leader's, with their free seats.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndAllianceAppoint : _A_GGUI_Wnd<GGUIMonoAllianceAppoint>
{
    [Part] GGUIWndAlliancePerson monoPerson;
    AllianceMemberInfo _member = null!;

    [Node("GQueueAllianceAppoint", View = EZRUIQueueUIViewType.ALLIANCE)]
    public void setInfo(AllianceMemberInfo allianceMemberInfo)
    {
        // Kept for Appoint, which runs later and needs the member's devotion and id. Without an
        // alliance the person is still shown, but the seats stay as they were.
        _member = allianceMemberInfo;
        monoPerson.Show(allianceMemberInfo);
        if (AllianceComponent.instance.GetAllianceInfo() is not { } alliance)
            return;
        foreach (var seat in wnd.seats)
        {
            var count = alliance.getCurPositionCount(seat.position);
            var limit = alliance.getPositionCountLimit(seat.position);
            var row = GRefdataCoreMgr.instance.getAlliancePositionObj(seat.position);
            seat.imgIcon.Show(row?.position_icon);
            seat.txtName.Say(row?.position_name ?? "");
            // A position without a row needs 0, and a negative need is shown as 0 too. Appoint
            // compares with the number as it stands in the table.
            seat.txtNeed.Say("#1_alliance_position_need", Math.Max(0, row?.need_contribution ?? 0));
            seat.txtCount.Say("#1_exp_value", count, limit);
            seat.goCur.Active = _member.AlliancePositionRefObj?.position_type == seat.position;
            // Builds on goCur above, and the button below builds on both. The member's present
            // seat is not marked full, nor is NORMAL whatever its limit. With 2 of 2 deputies, an
            // ordinary member sees that seat as full and without a button.
            seat.goFull.Active = !seat.goCur.Active && seat.position != EPositionType.NORMAL && count == limit;
            seat.btnAppoint.Active = !seat.goCur.Active && !seat.goFull.Active;
        }
    }

    /// <summary>
    /// Bound once for each seat. The handler holds the seat but not the member, so Appoint works on
    /// whomever setInfo stored last.
    /// </summary>
    protected override void _onWndInitDoneQX() => wnd.seats.ForEach(seat => OnClick(seat.btnAppoint, () => Appoint(seat.position)));

    void Appoint(EPositionType position)
    {
        var alliances = AllianceComponent.instance;
        var need = GRefdataCoreMgr.instance.getAlliancePositionObj(position)?.need_contribution ?? 0;
        // NORMAL asks for more than the need, the others for at least as much. With a need of 100
        // and a Devote of 100, the others pass and NORMAL is refused; with a need of -1, NORMAL
        // passes at 0.
        if (position == EPositionType.NORMAL ? _member.Devote <= need : _member.Devote < need)
            CenterTip.Show("#1_alliance_position_edit_limit", need);
        else
            CloseWhenGood(() => alliances.ReqAppointPosition(_member.Id, alliances.GetPositionIdByType(position)));
    }
}
