/*
 * Lists the families of in-laws so that one can be invited to a marriage banquet. Showing the
 * window requests their details. The reply is joined with the player's married children into
 * _families, from which Refresh draws, also when the online box is clicked. The invite button of a
 * cell opens the cost check, whose confirmation sends the proposal; the reply to that closes this
 * window and may open a private chat.
 */
using Client.Features.Chat;
using Client.Features.Marriage;
using static Client.Features.Banquets.GGUIWndDinnerUtil;

namespace Client.Features.Banquets;

[Binding("gui/game_gui.qpk", "win_dinner_marriage_player_list")]
public sealed class GGUIMonoDinnerMarriagePlayerList : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public Label txtMarriagePlayerCount;
    public GGUIMonoCommonTab monoOnlyShowOnline;
    public bool isOnlyShowOnline;
    public _TKVCNVMonoGridWnd<GGUIMonoDinnerMarriagePlayerItem> monoPlayerGrid;
}

/// <summary>The in-laws, of whom one family is invited.</summary>
[Window(EKVUIWndLayer.ADDITION)]
[Node("GQueueAddNodeMarriageDinnerList", Type = EZRUIQueueNodeType.MAIN, View = EZRUIQueueUIViewType.DINNER, NeedAutoRemove = true)]
public sealed partial class GGUIWndDinnerMarriagePlayerList : _A_GGUI_Wnd<GGUIMonoDinnerMarriagePlayerList>
{
    [Part] GGUIWndCommonToggle monoOnlyShowOnline;
    [Part] Grid<MarriagePlayer, GGUIWndDinnerMarriagePlayerItem> monoPlayerGrid;

    /// <summary>Null until they are known.</summary>
    List<MarriagePlayer>? _families;

    protected override void _onWndInitDoneQX() => monoOnlyShowOnline.onClickButton = box =>
    {
        // The box is flipped before Refresh, which reads its state to filter the list.
        box.setSelected(!box.isOn);
        Refresh();
    };

    protected override void _onShowWndQX()
    {
        monoOnlyShowOnline.setSelected(wnd.isOnlyShowOnline);
        Dinners.reqMarriagePlayerList();
    }

    [Listen(WinMsgType.ON_RET_MARRIAGE_PLAYER_LIST)]
    void _onGetMarriagePlayerList(List<GS2GC_022_021_MarriagedPlayerInfo> told)
    {
        // A family is listed only if Links has a child for it and the reply names it, too. The
        // sort is stable, so those online come first and both groups keep the order of Links.
        _families =
        [
            .. GUIAddSceneOpenMarriageDinner.Links()
                .Join(
                    told,
                    static child => child.AdultTargetInfo!.playerCId,
                    static one => one.cid,
                    static (child, one) => new MarriagePlayer(child, one))
                .OrderByDescending(static one => one.isOnline),
        ];
        Refresh();
    }

    [Listen(WinMsgType.ON_RET_APPLY_MARRIAGE_DINNER)]
    void _onRetApplyMarriageDinner(GS2GC_022_005_RetApplyMarriageDinner reply)
    {
        // The window closes in any case; the chat follows only if the invited player is found
        // among the chat's player infos.
        Nav.forceCloseNode(Node);
        if (PlayerChatComponent.instance.getMsgPlayerInfoList().FirstOrDefault(one => one.cid == reply.targetCid) is { } partner)
            new GQueueMainNodePrivateChat(partner).Open();
    }

    void Refresh()
    {
        // Both numbers ignore the filter: 5 families with 2 online read "2/5" whether the box is
        // on or off.
        wnd.txtMarriagePlayerCount.Text = _families == null ? "" : $"{_families.Count(static one => one.isOnline)}/{_families.Count}";
        // Stays null while the families are unknown. If the filter hides all of them, the grid
        // gets null instead of an empty list, so that an empty list is left to mean that there are
        // no in-laws.
        var shown = _families?.FindAll(one => one.isOnline || !monoOnlyShowOnline.isOn);
        // Those who are offline are in-laws, too.
        monoPlayerGrid.Show(shown is [] && _families is not [] ? null : shown);
    }
}

partial class GQueueAddNodeOpenCostCheck
{
    // The list of in-laws stays under it, to hear the answer.
    public override bool NeedRemovePreAutoRemove => false;
}

/// <summary>Base of the cells that show a family of in-laws.</summary>
public abstract class InLawMono : _TKVCNVMonoGridItem
{
    public Image icon, iconBg;
    public Label txtCName;

    public void Show(AdultTargetInfo family)
    {
        icon.Show(family.playerIconIndex);
        iconBg.Show(family.playerIconBgkIndex);
        txtCName.ShowName(family.PlayerName);
    }
}

public sealed class GGUIMonoDinnerMarriagePlayerItem : InLawMono
{
    public Label texVipLevel, txtPower, txtAllianceName, txtMarriageAdultCount;
    public SceneObject onlineShow, offlineShow, btnInvited;
}

[Window]
public sealed partial class GGUIWndDinnerMarriagePlayerItem : ListCell<MarriagePlayer, GGUIMonoDinnerMarriagePlayerItem>
{
    /// <summary>
    /// Not null, because the rows are built from Links, which leaves out children whose partner is
    /// unknown.
    /// </summary>
    AdultTargetInfo Family => Data.adultInfo.AdultTargetInfo!;

    protected override void Show(MarriagePlayer row)
    {
        wnd.Show(Family);
        wnd.texVipLevel.Say("#1_vip", Family.mIVipLevel);
        wnd.txtAllianceName.ShowName(row.allianceName);
        wnd.txtPower.Text = Family.mLNationPower.ToLargeString();
        wnd.txtMarriageAdultCount.Text = $"{PlayerAdultComponent.instance.calcPlayerMarriageAdultCount(Family.playerCId)}";
        wnd.onlineShow.Active = row.isOnline;
        wnd.offlineShow.Active = !row.isOnline;
    }

    [Click]
    void btnInvited()
    {
        // Taken into a local before the dialog opens, so the confirmation still means this family
        // if the cell shows another row by then.
        var family = Family.playerCId;
        GGUIWndDinnerOpenCostCheck.Ask("#1_dinner_marriage_invite", "#1_dinner_open_marriage_cost_receiver", () =>
            GUIAddSceneOpenMarriageDinner.instance.Propose(family));
    }
}
