/*
 * Fills one row of the governor list, and the panel with the levy per minute, from the same
 * hero-and-tribe record. The record works out its post, addition and speeds on each read, so both
 * show the state at the moment Show runs and don't follow later changes by themselves.
 */
namespace Client.Features.Tribes;

public sealed class GGUIMonoTribeDispatchHeroGridItem : _TKVCNVMonoGridItem
{
    public SceneObject goCurrentHero, btnSelect, goAddition, goSelected, goDispatchTip;
    public Image imgIcon, imgTitleIcon;
    public GGUIMonoTribeClassType monoClassIcon;
    public Label texHeroLevel, texName, texTribeName, texAddition;
}

[Window]
public sealed partial class GGUIWndTribeDispatchHeroGridItem : ListCell<TribeHeroDispatchInfo, GGUIMonoTribeDispatchHeroGridItem>
{
    protected override void Show(TribeHeroDispatchInfo entry)
    {
        var hero = entry.heroInfo;
        wnd.imgIcon.Show(hero.heroRef.spt_icon_mid);
        wnd.imgTitleIcon.Show(hero.qualityRefObj?.icon_picture);
        wnd.monoClassIcon.Show(hero.heroRef.class_type, hero.heroRef);
        wnd.texName.Text = hero.heroName;
        wnd.texHeroLevel.Text = $"{hero.level}";
        // A hero without a post gets an empty text, so that no name from an earlier entry stays.
        wnd.texTribeName.Text = entry.Post?.tribeName ?? "";
        wnd.goDispatchTip.Active = entry.Post != null;
        // Without a post the left side is null, which equals no id. In the list for tribe 3, its
        // own governor shows this sign and the dispatch tip, the governor of tribe 5 only the tip.
        wnd.goCurrentHero.Active = entry.Post?.id == entry.Tribe.id;
        wnd.goAddition.Active = entry.classAddition != 0;
        wnd.texAddition.Text = entry.AdditionText;
    }
}

[Binding("gui/game_gui.qpk", "tribe_dispatch_output")]
public sealed class GGUIMonoTribeDispatchHeroOutputItem : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoLevyRates monoSpeeds;
}

/// <summary>Opens below the chosen hero.</summary>
[Window]
public sealed partial class GGUIWndTribeDispatchHeroOutputItem : _A_GGUI_PrefabSubWnd<GGUIMonoTribeDispatchHeroOutputItem>,
    IShows<TribeHeroDispatchInfo>
{
    public void Show(TribeHeroDispatchInfo entry) => wnd.monoSpeeds.Show(entry.PerMinute, "+");
}
