/*
 * Links the hero and recruit code to the draw: while isDrawCardNow holds, a hero that arrives is
 * kept and handed to HeroDrawCardShowMgr for the reveal.
 */
using Client.Features.Draw;

namespace Client.Features.Heroes;

partial class PlayerHeroComponent
{
    partial void KeepForDraw(Common_HeroInfo hero, ref bool isKept)
    {
        isKept = PlayerDrawCardComponent.instance.heroDrawCardInfo.isDrawCardNow;
        if (isKept)
            HeroDrawCardShowMgr.instance.addRollHeroInfo(hero);
    }
}

partial class GGUIRecuitHeroRecommendJumpDealer
{
    static partial void CanGetDrawCardHero(ref bool canGet) => canGet = PlayerDrawCardComponent.instance.canGetDrawCardHero();
}
