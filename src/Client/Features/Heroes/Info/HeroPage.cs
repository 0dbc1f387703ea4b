namespace Client.Features.Heroes;

/// <summary>Base of the tabs of a hero's page. They follow when the player picks another hero.</summary>
public abstract class HeroPage<T>(SceneObject parent) : _A_GGUI_PrefabSubWnd<T>(parent) where T : _A_GGUI_BasicUIWndMono
{
    protected HeroInfo Hero { get; private set; } = null!;

    protected static PlayerHeroComponent Roster => PlayerHeroComponent.instance;

    public virtual void setPageInfo(HeroInfo hero)
    {
        Hero = hero;
        Refresh();
    }

    protected abstract void Refresh();

    protected override void _onShowWndQX() => setPageInfo(GUIAddSceneHeroInfo.instance.heroInfo);

    protected override void Listen() => On(WinMsgType.ON_HERO_QUICK_SELECT_HERO, arguments =>
    {
        if (arguments is [HeroInfo hero] && hero != Hero)
            setPageInfo(hero);
    });
}
