/*
 * Turns a gained hero's id into an unlock notice, or null for an unknown hero or one with
 * ignore_pop_unlock_tip.
 */
using Client.Features.Heroes;

namespace Client.UI;

partial class GainShows
{
    private static partial _AZRUINoticeDealer? HeroNotice(long id) =>
        PlayerHeroComponent.instance.getHeroInfo(id) is { heroRef.ignore_pop_unlock_tip: false } hero
            ? new NoticeDealer_NewHeroUnlock(hero, isDrawCardGain: false, () => PlayerHeroComponent.instance.LetTell(id))
            : null;
}
