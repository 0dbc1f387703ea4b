/*
 * Shows a single rite, three levied things and three gauges. The rite is a sub-window made and
 * loaded at init, given its data by setInfo and shown with the window. The levied things come from
 * a pool that is made anew on each show and discarded when the window's scope ends. A button plays
 * the colour steps of two gauges.
 */
using Client.Features.Tribes;

namespace Client.Devtools;

[Binding("gui/gallery.qpk", "sample_tribes")]
public sealed class SampleTribesMono : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnStep, riteParent, levyParent;
    public GGUISubMonoDecreePowerValue monoHeld, monoGained, monoLost;
}

/// <summary>
/// Shows the parts of the tribes that no window of the game holds: a rite by itself, levied things, the steps of a gauge.
/// </summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class SampleTribesWnd : _A_GGUI_Wnd<SampleTribesMono>
{
    [Part] GGUISubWndDecreePowerValue monoHeld, monoGained, monoLost;

    /// <summary>
    /// Set at init, which must have run before setInfo is called.
    /// </summary>
    GGUIWndOboRiteSubWin _rite = null!;

    [Node("SampleTribesNode")]
    public void setInfo(RitesInfo rite) => _rite.setData(rite);

    protected override void _onWndInitDoneQX()
    {
        _rite = Own(() => new GGUIWndOboRiteSubWin(wnd.riteParent));
        _ = _rite.load();
    }

    protected override void _onShowWndQX()
    {
        _ = _rite.showWnd();
        monoHeld.setColor(EDecreePowerColor.Blue);
        monoGained.setColor(EDecreePowerColor.Green);
        monoLost.setColor(EDecreePowerColor.Red);

        var pool = new GGUIWndTribeLevyResultItemCache(
            new("gui/game_gui.qpk", "tribe_levy_result_item"), wnd.levyParent, minCount: 1, maxCount: 3);
        // Registered right after the pool is made, so it is discarded even if the general settings
        // are missing and no item is taken.
        scope.Token.Register(pool.discard);
        if (GRefdataCoreMgr.instance.general is { } general)
        {
            GSpriteIndex[] icons = [general.levy_gold_default_icon, general.levy_food_default_icon, general.levy_soldier_default_icon];
            foreach (var icon in icons)
            {
                // Three icons take three items, as many as maxCount allows; a fourth icon would
                // need a higher maxCount for the ! to hold.
                var item = pool.popItem()!;
                _ = item.showWnd();
                item.setItemInfo(icon);
            }
        }
    }

    [Click]
    void btnStep()
    {
        // The gained gauge plays green and its callback then sets it to the blue of the held one;
        // the lost gauge has no such step.
        monoGained.playColor(EDecreePowerColor.Green, () => monoGained.setColor(EDecreePowerColor.Blue));
        monoLost.playColor(EDecreePowerColor.Red, null);
    }
}
