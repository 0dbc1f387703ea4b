using Client.Features.Heroes;

namespace Client.Features.Draw;

/// <summary>The draw shows heroes as the tables describe them, whatever the player has made of them.</summary>
static class HeroRows
{
    public static QualityRefObj? Quality(this HeroRefObj hero) => GRefdataCoreMgr.instance.getQuality(EQualityClass.HERO, hero.quality);

    public static void Show(this GGUIWndHeroHeader header, HeroRefObj hero)
    {
        var fresh = new HeroInfo(hero);
        fresh.setHeroStar(hero.star);
        header.Show(fresh);
    }

    /// <summary>A picture that the tables leave out is hidden.</summary>
    public static void ShowOrHide(this Image? image, GSpriteIndex? index)
    {
        image?.Object.Active = index?.enable() == true;
        image.Show(index);
    }
}
