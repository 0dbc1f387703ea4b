/*
 * Answers the hero-revival advice from the campaign's records and opens the boss window's hero
 * selection for it.
 */
using Client.Features.Chapters;

namespace Client.Features.Heroes;

partial class GGUIRebornHeroRecommendJumpDealer
{
    static partial void HeroCanRelive(long heroId, ref bool canRelive) => canRelive = PlayerChapterComponent.instance.heroCanRelive(heroId);
    static partial void OpenHeroSelect() => GGUIWndChapterBossBattle.instance.OpenHeroSelect();
}
