/*
 * Shows the visit energy with the time until more comes, and offers the item that restores it. The
 * bar listens to the charges from show to hide and draws itself anew on each change, while a
 * message after a successful use plays an effect. The second window asks for the amount to use and
 * leaves the work to UseDialog.
 */
using Client.Features.Bag;

namespace Client.Features.Visits;

[Binding("gui/game_gui.qpk", "win_visit_energy_bar")]
public sealed class GGUIMonoVisitEnergyBar : _A_GGUI_BasicUIWndMono
{
    public Label txtEnergy, txtCdTime;
    public SceneObject btnUseEnergyItem, btnEnergyDetail, sfxParent;
    public List<SceneObject> startCDShow = [], startCDHide = [];
    public long sfxRefId;
    public int sfxLimit;
}

[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndVisitEnergyBar : _A_GGUI_Wnd<GGUIMonoVisitEnergyBar>
{
    readonly LimitedEffects _effects = new();

    static PlayerLazyCDComponent Charges => PlayerLazyCDComponent.instance;

    protected override void _onShowWndQX()
    {
        Charges.onCDChg += Show;
        Charges.onCountChg += Show;
        // The events tell only of changes, so the first picture has to be drawn here.
        Show(null);
    }

    protected override void _onHideWndQX()
    {
        Charges.onCDChg -= Show;
        Charges.onCountChg -= Show;
        // Otherwise effects of this showing would still count towards sfxLimit in the next.
        _effects.Forget();
    }

    /// <summary>
    /// The argument isn't looked at: a change of any charge redraws everything from the current
    /// values.
    /// </summary>
    void Show(PlayerLazyCDInfo? changed)
    {
        var energy = PlayerVisitComponent.Energy;
        var seconds = Charges.getSecValue(EPlayerLazyCD.BAZAAR_ENERGY);
        wnd.txtEnergy.Text = $"{energy}/{PlayerVisitComponent.MostEnergy}";
        // Minutes within the hour and seconds, two digits each: 125 seconds give "02:05".
        wnd.txtCdTime.Say("#1_visit_power_cd_time", $"{seconds % 3600 / 60:D2}:{seconds % 60:D2}");
        // The two lists are opposites: one is for an empty store of energy, the other for any
        // energy left.
        wnd.startCDShow.ShowIf(energy == 0);
        wnd.startCDHide.ShowIf(energy > 0);
    }

    [Listen(WinMsgType.ON_VISIT_SUC_USE_ITEM_RECOVER_ENERGY)]
    void OnRestored() => _effects.Play(scope, wnd.sfxRefId, wnd.sfxParent, wnd.sfxLimit);

    [Click] static void btnUseEnergyItem() => PlayerVisitComponent.OfferEnergy();
    [Click] static void btnEnergyDetail() => new GQueueAddNodeVisitBuff().Open();
}

[Binding("gui/game_gui.qpk", "win_visit_use_time")]
public sealed class GGUIMonoVisitUseTime : GGUIMonoNormalItemUse
{
    public SceneObject btnClose;
}

/// <summary>Asks how many of the item that restores energy are to be used.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndVisitUseTime : UseDialog<GGUIMonoVisitUseTime>
{
    protected override SceneObject UseButton => wnd.btnUse;

    [Node("GQueueAddNodeVisitUseTime", Type = EZRUIQueueNodeType.MAIN, View = EZRUIQueueUIViewType.VISIT)]
    public void setInfo(BagItem bagItem, ItemUse? onClickUseButton, int maxCount) => OfferSome(bagItem, onClickUseButton, maxCount);
}
