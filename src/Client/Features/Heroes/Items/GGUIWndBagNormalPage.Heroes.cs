/*
 * While the bag page listens, tells the player by tips what a used item gave a hero.
 */
using Client.Features.Heroes;

namespace Client.Features.Bag;

partial class GGUIWndBagNormalPage
{
    [Listen(WinMsgType.ON_HERO_ATTR_ADD)]
    void TellHeroAttr(HeroAttrChgInfo rise)
    {
        // An attribute without a name gives no tip.
        if (AttrLine.Of(rise.attrType) is { Name: not "" and var name })
            GUIAddSceneGainTips.instance.showTip(Text(name), rise.value);
    }

    /// <summary>
    /// A silent change is passed on as zero, which HeroGains doesn't show.
    /// </summary>
    [Listen(WinMsgType.ON_HERO_TALENT_EXP_CHANGE)]
    void TellHeroTalent(HeroInfo hero, long exp, long gain, bool isSilent) => HeroGains.TellTalent(isSilent ? 0 : gain);
    [Listen(WinMsgType.ON_HERO_SKILL_CHANGE)] void TellHeroSkill(long heroId, long gain) => HeroGains.TellSkill(gain);
}
