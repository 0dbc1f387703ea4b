/*
 * Holds small displays that other windows embed: the strength of a cart, gathered against needed
 * power, and the heroes of a team. Each is filled by one call of Show and keeps no data besides
 * its controls.
 */
using Client.Features.Alliance;

namespace Client.Features.Explore;

public sealed class GGUIMonoExploreStrength : _A_GGUI_BasicUIWndMono
{
    public Slider hpSlider;
    public Label hpCount, txtHpLeftPer;

    /// <param name="bars">How many are left.</param>
    /// <param name="fill">Of the topmost.</param>
    public void Show(long bars, long fill, string times = "X")
    {
        hpCount.Text = $"{times}{bars}";
        // The cast makes the division fractional, so a half-full bar gives 0.5.
        hpSlider.Value = (float)fill / ExploreStrength.Bar;
        txtHpLeftPer.Text = Percent(fill);
    }
}

/// <summary>The power that is gathered, against the power that is needed.</summary>
public sealed class GGUIMonoExplorePower : _A_GGUI_BasicUIWndMono
{
    public Label txtTotalPower, txtTotalNeedPower;
    public Color colorPowerEnough, colorPowerNotEnough;

    public void Show(long power, long needed)
    {
        txtTotalPower.Text = power.ToLargeString();
        txtTotalNeedPower.Text = $"/{needed.ToLargeString()}";
        // Power equal to the need counts as enough.
        KVCNVCommon.setUIObjColor(txtTotalPower, power >= needed ? colorPowerEnough : colorPowerNotEnough);
    }
}

/// <summary>The place of one hero in a team.</summary>
public sealed class GGUAllianceExploreMemberItemMono : _A_GGUI_BasicUIWndMono
{
    public SceneObject goHero;
    public Image imgHeroIcon;
    public Label txtheroPower;

    /// <summary>
    /// The slots set the count: with three slots and two heroes, the third gets the default pair, a
    /// null row and power 0, and its hero is hidden. Heroes beyond the last slot are not shown.
    /// </summary>
    public static void Show(List<GGUAllianceExploreMemberItemMono> slots, IEnumerable<(HeroRefObj? Row, long Power)> heroes)
    {
        foreach (var (at, slot) in slots.Index())
        {
            var (row, power) = heroes.ElementAtOrDefault(at);
            slot.goHero.Active = row != null;
            slot.imgHeroIcon.Show(row?.spt_icon_small);
            slot.txtheroPower.Text = power.ToLargeString();
        }
    }
}
