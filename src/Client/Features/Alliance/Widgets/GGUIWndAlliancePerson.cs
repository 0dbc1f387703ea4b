/*
 * Fills one person's entry in an alliance list, through one widget shared by all the rows derived
 * from AlliancePersonRow. A row builds its GGUIWndAlliancePerson once its own window is ready and
 * then hands each person on to it. Show writes what every AlliancePerson has, and goes on to
 * devotion and position only for an AllianceMemberInfo. The nullable fields let a layout leave out
 * what it does not need.
 */
namespace Client.Features.Alliance;

public sealed class GGUIMonoAlliancePerson : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoPlayerIcon monoPlayerIcon;
    public Label txtPlayerName;
    public Label? txtPower, txtLevel, txtOnlineTime, txtDevote, txtPosition;
    public Image? positionIcon;
    public SceneObject? goIsDevote;

    /// <summary>The special one marks the player, and those who are online.</summary>
    public Color normalColor, specialColor;
}

/// <summary>A member or an applicant, as all lists show them.</summary>
[Window]
public sealed partial class GGUIWndAlliancePerson : _A_GGUI_SubWnd<GGUIMonoAlliancePerson>
{
    [Part] GGUIWndPlayerIcon monoPlayerIcon;

    public void Show(AlliancePerson one)
    {
        var tables = GRefdataCoreMgr.instance;
        // The frame is the first one in the table for everybody; it does not depend on the person.
        var frame = tables.playerIconBgkCore.refList.FirstOrDefault();
        monoPlayerIcon.setPlayerInfo(one.MemberIcon, frame, one.VIP);
        monoPlayerIcon.LeadTo(one.Id, wnd.Object);
        wnd.txtPlayerName.ShowName(one.MemberName);
        // Without a label the right-hand side is not evaluated either.
        wnd.txtPower?.Text = one.NationPower.ToLargeString();
        wnd.txtLevel.Say(one.PlayerLevelRefObj?.name ?? "");
        // A null SecondsAway means online: the label then gets the online text and, further down,
        // the special colour.
        wnd.txtOnlineTime?.Text = one.SecondsAway is { } seconds ? TimeUtil.SecondsToTime_Two(seconds) : Text("#1_on_line");
        Mark(wnd.txtPlayerName, one is AllianceMemberInfo && ZRPlayer.instance.isPlayerSelf(one.Id));
        Mark(wnd.txtOnlineTime, one.SecondsAway == null);
        if (one is not AllianceMemberInfo member)
            return;
        wnd.txtDevote?.Text = $"{member.Devote}";
        wnd.goIsDevote?.Active = member.HasDevote;
        wnd.positionIcon.Show(member.AlliancePositionRefObj?.position_icon);
        wnd.txtPosition.Say(member.AlliancePositionRefObj?.position_name ?? "");
    }

    void Mark(Label? label, bool isSpecial) => KVCNVCommon.setUIObjColor(label, isSpecial ? wnd.specialColor : wnd.normalColor);
}

public class GGUIMonoAllianceMemberItem : _TKVCNVMonoGridItem
{
    public GGUIMonoAlliancePerson monoPerson;
}

/// <summary>Base of the rows of people; only their buttons differ.</summary>
public abstract class AlliancePersonRow<T, TMono>(TMono wnd)
    : ListCell<T, TMono>(wnd) where T : AlliancePerson where TMono : GGUIMonoAllianceMemberItem
{
    GGUIWndAlliancePerson _person = null!;

    /// <summary>
    /// Show relies on this object, so it has to be made before the first person arrives.
    /// </summary>
    protected override void _onWndInitDone() => _person = new(wnd.monoPerson);
    protected override void Show(T one) => _person.Show(one);
}
