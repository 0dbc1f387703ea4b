/*
 * Sells the next child seat for crystals. Showing the window notes the seat count and prints that
 * seat's price; a click on btnSure checks the crystals against the same price, sends the request
 * and closes without waiting for the answer.
 */
namespace Client.Features.Children;

[Binding("gui/game_gui.qpk", "win_child_add")]
public sealed class GGUIMonoChildExtensionPage : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnSure;
    public GGUIMonoCommonBodyTdShow monoTdShow;
    public Label txtConsume;
}

/// <summary>Sells one more seat.</summary>
[Window(EKVUIWndLayer.ADDITION), Node("GQueueChildExtension")]
public sealed partial class GGUIWndExtension : _A_GGUI_Wnd<GGUIMonoChildExtensionPage>
{
    [Part] GGUIWndCommonBodyTdShow monoTdShow;
    int _seats;

    /// <summary>
    /// With 3 seats it looks up the price of seat 4. Null leaves the label as it was and makes the
    /// click do nothing.
    /// </summary>
    long? Price => GRefdataCoreMgr.instance.SeatPrice(_seats + 1);

    protected override void _onShowWndQX()
    {
        monoTdShow.showWndByMonoConfig();
        _seats = PlayerChildComponent.Seats;
        if (Price is { } price)
            wnd.txtConsume.Text = $"{price}";
    }

    [Click]
    void btnSure()
    {
        if (Price is not { } price || !ZRGCommon.isItemEnough(EItemType.CURRENCY, (long)ECurrency.CRYSTAL, price, popNotEnough: true))
            return;
        PlayerChildComponent.instance.reqAddSeat(_seats);
        _doQuitNode();
    }
}
