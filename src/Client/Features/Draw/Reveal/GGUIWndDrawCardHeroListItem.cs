using Client.Features.Heroes;

namespace Client.Features.Draw;

[Binding("gui/game_gui.qpk", "draw_card_reward_item")]
public sealed class GGUIMonoDrawCardHeroListItem : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoHeroHeader monoHeader;
    public Image iconHero, iconBg;
    public List<SceneObject> onNewHeroShow = [], onOldHeroShow = [];
    public SceneObject sfxParent;

    /// <summary>For a new hero, beside the effect of his quality.</summary>
    public long sfxId;
}

/// <summary>One of the ten cards. It shows as soon as it has a hero and has loaded.</summary>
[Window]
public sealed partial class GGUIWndDrawCardHeroListItem : _A_GGUI_PrefabSubWnd<GGUIMonoDrawCardHeroListItem>
{
    [Part] GGUIWndHeroHeader monoHeader;

    long[] _effects = [];

    public async void setInfo(long heroId, bool isNewHero)
    {
        if (!isLoaded)
            await load();
        if (go == null)
            return;
        var hero = GRefdataCoreMgr.instance.heroRefCore.getRef(heroId);
        if (hero != null)
        {
            monoHeader.Show(hero);
            wnd.iconBg.Show(hero.Quality()?.icon_picture);
            wnd.iconHero.Show(hero.spt_icon_mid);
        }
        wnd.onNewHeroShow.ShowIf(isNewHero);
        wnd.onOldHeroShow.ShowIf(!isNewHero);
        _effects = [hero?.Quality()?.sfxId ?? 0, isNewHero ? wnd.sfxId : 0];
        // The effects of the hero before him end with that showing.
        _ = hideWnd();
        _ = showWnd();
    }

    protected override void _onShowWndQX()
    {
        foreach (var effect in _effects.Where(static id => id > 0))
            scope.playUISfx(effect, wnd.sfxParent);
    }
}
