/*
 * Shows what each hero title adds when a governor's class is the one a tribe favours, and marks
 * the row that applies to the given hero. A window derived from ClassExplainingWnd calls Explain,
 * which creates the panel on first use, shows it and fills it through setInfo; setInfo makes a
 * TitleBonus for each title row, and the container's cells draw them. The host keeps the panel for
 * reuse, hides it when it is hidden itself and forgets it on discard.
 */
using Client.Features.Heroes;

namespace Client.Features.Tribes;

[Binding("gui/game_gui.qpk", "tribe_class_detail")]
public sealed class GGUIMonoTribeClassDetail : _A_GGUI_BasicUIWndMono
{
    public Label texTitle;
    public GGUIMonoTribeClassType monoClassType;
    public SceneObject goNotActive;
    public _TKVCNVMonoContainerWnd<GGUIMonoTribeClassDetailContainerItem> monoTribeClassDetailContainer;
}

/// <summary>What a governor of the favoured class adds with each title.</summary>
[Window]
public sealed partial class GGUIWndTribeClassDetail : _A_GGUI_PrefabSubWnd<GGUIMonoTribeClassDetail>
{
    [Part] Container<TitleBonus, GGUIWndTribeClassDetailContainerItem> monoTribeClassDetailContainer;

    public void setInfo(TribeInfo tribe, HeroInfo hero)
    {
        var isActive = hero.heroRef.class_type == tribe.tribeRef.hero_class;
        wnd.texTitle.Text = tribe.tribeName;
        wnd.goNotActive.Active = !isActive;
        wnd.monoClassType.Show(tribe.tribeRef.hero_class, hero.heroRef);
        // A row is marked when both class and title match, so a hero of another class sees the
        // full list with no row coloured and goNotActive showing.
        monoTribeClassDetailContainer.Show(
            from title in GRefdataCoreMgr.instance.heroTitleRefCore.refList
            select new TitleBonus(title, tribe.tribeRef.ClassAddition(title.id), isActive && title.id == hero.titleId));
    }

    protected override void _onShowWndQX() => scope.TakeBackKey(_doQuitNode);

    protected override void _doQuitNode() => hideWnd();
}

/// <param name="IsHis">It is the one that counts for this hero.</param>
public sealed record TitleBonus(HeroTitleRefObj? Title, long Addition, bool IsHis);

public sealed class GGUIMonoTribeClassDetailContainerItem : _TKVCNVMonoGridItem
{
    public Label texContent, texAdditionNum;
    public Color curTitleColor = new(0, 1, 0, 1);
}

[Window]
public sealed partial class GGUIWndTribeClassDetailContainerItem : ListCell<TitleBonus, GGUIMonoTribeClassDetailContainerItem>
{
    protected override void Show(TitleBonus bonus)
    {
        wnd.texContent.Text = Text(bonus.Title == null ? "#1_tribe_no_class_addition" : "#1_tribe_class_addition", bonus.Title?.title_name);
        wnd.texAdditionNum.Text = Percent(bonus.Addition);

        // The pattern "is var" matches whatever it is given and serves to name the translated
        // text, so IsHis alone decides the colour.
        string Text(string key, object? word) =>
            Translation.Text(key, word) is var text && bonus.IsHis ? ZRGCommon.addColorForRichText(text, wnd.curTitleColor) : text;
    }
}

/// <summary>Base of the windows over which that panel opens.</summary>
public abstract class ClassExplainingWnd<T>(EKVUIWndLayer layer) : _A_GGUI_Wnd<T>(layer) where T : _A_GGUI_BasicUIWndMono
{
    GGUIWndTribeClassDetail? _detail;

    protected void Explain(TribeInfo tribe, HeroInfo? hero)
    {
        if (hero == null)
            return;
        // Built once and kept, so later calls go straight to showing and filling. A null hero has
        // already returned, leaving the panel as it was.
        if (_detail == null)
        {
            _detail = Own(() => new GGUIWndTribeClassDetail(wnd.Object));
            _ = _detail.load();
        }
        _ = _detail.showWnd();
        _detail.setInfo(tribe, hero);
    }

    protected override void _onHideWndQX() => _detail?.hideWnd();
    /// <summary>
    /// Without this the next Explain would reuse the panel of the discarded window instead of
    /// making a new one.
    /// </summary>
    protected override void _onDiscard() => _detail = null;
}
