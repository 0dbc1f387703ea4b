using Client.Features.Heroes;

namespace Client.Features.Draw;

[Binding("gui/game_gui.qpk", "draw_card_reward_item")]
public sealed class GGUIMonoDrawCardHeroListItem : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoHeroHeader monoHeader;
    public Image iconHero, iconBg, iconGift;
    public Label txtGift;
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

    public async void setInfo(DrawCardHeroInfo drawn)
    {
        if (!isLoaded)
            await load();
        if (go == null)
            return;
        var hero = GRefdataCoreMgr.instance.heroRefCore.getRef(drawn.id);
        if (hero != null)
        {
            monoHeader.Show(hero);
            wnd.iconBg.Show(hero.Quality()?.icon_picture);
            wnd.iconHero.Show(hero.spt_icon_mid);
        }
        wnd.onNewHeroShow.ShowIf(drawn.isNewHero);
        wnd.onOldHeroShow.ShowIf(!drawn.isNewHero);
        if (drawn.commonItemInfo is { } gift)
        {
            wnd.iconGift.Show(ZRGCommon.getItemIcon((EItemType)gift.itemType, gift.subId));
            wnd.txtGift.Say("#1_+{0}", gift.count);
        }
        _effects = [hero?.Quality()?.sfxId ?? 0, drawn.isNewHero ? wnd.sfxId : 0];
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
