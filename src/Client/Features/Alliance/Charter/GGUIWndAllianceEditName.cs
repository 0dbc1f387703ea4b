/*
 * Sells the alliance a new name. The window opens with the present name and the price, and the
 * button checks the name and then the player's means before it sends the request.
 */
namespace Client.Features.Alliance;

[Binding("gui/game_gui.qpk", "win_alliance_manage_edit_change_name")]
public sealed class GGUIMonoAllianceEditName : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnSelect;
    public InputField inputName;
    public Label txtConsume;
    public Image imgConsume;
}

[Window(EKVUIWndLayer.ADDITION)]
[Node("GQueueAllianceEditName", View = EZRUIQueueUIViewType.ALLIANCE)]
public sealed partial class GGUIWndAllianceEditName : _A_GGUI_Wnd<GGUIMonoAllianceEditName>
{
    static CommonCostItem Price => GRefdataCoreMgr.instance.general!.alliance_change_name_cost;

    protected override void _onShowWndQX()
    {
        AllianceTexts.ShowPrice(Price, wnd.imgConsume, wnd.txtConsume);
        wnd.inputName.Text = ZRPlayer.instance.allianceName;
    }

    [Click]
    void btnSelect()
    {
        var name = wnd.inputName.Text;
        // NameFault gives the reason as text, and an empty one means there is none. The price is
        // looked at last, so a player with an unusable name isn't told of missing items first.
        if (AllianceTexts.NameFault(name) is not "" and var fault)
            GUIAddSceneCenterTip.instance.showTextInfo(fault);
        else if (AllianceTexts.CheckName(name) && ZRGCommon.isItemEnough(Price, popNotEnough: true))
            CloseWhenGood(() => AllianceComponent.instance.ReqSetAllianceName(ZRPlayer.instance.allianceId, name));
    }
}
