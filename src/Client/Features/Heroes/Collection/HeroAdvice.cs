using Client.Features.Bag;

namespace Client.Features.Heroes;

/// <summary>Advises reviving a hero for the campaign, while the player has the means and somebody may still be revived.</summary>
[Recommend(ERecommend.REBORN_HERO)]
public sealed partial class GGUIRebornHeroRecommendJumpDealer : GGUIRecommendJumpDealer
{
    public override bool isCanRecommond() =>
        GRefdataCoreMgr.instance.general?.chapter_relive_item.item is { } means && PlayerBagComponent.instance.GetItem(means.itemId) != null
        && PlayerHeroComponent.instance.heroes.Any(static hero =>
        {
            var canRelive = false;
            HeroCanRelive(hero.id, ref canRelive);
            return canRelive;
        });

    protected override void onBtnJumpClick(Action? onBeforeJump, bool canRecommend)
    {
        if (!canRecommend)
        {
            CenterTip.Show("#1_chapter_nobody_can_fight");
            return;
        }
        onBeforeJump?.Invoke();
        OpenHeroSelect();
    }

    // Written by the campaign, in its folder.
    static partial void HeroCanRelive(long heroId, ref bool canRelive);
    static partial void OpenHeroSelect();
}

/// <summary>Advises the draw, while the player can pay for a hero.</summary>
[Recommend(ERecommend.RECRUIT_HERO)]
public sealed partial class GGUIRecuitHeroRecommendJumpDealer : GGUIRecommendJumpDealer
{
    public override bool isCanRecommond()
    {
        var canGet = false;
        CanGetDrawCardHero(ref canGet);
        return canGet;
    }

    protected override void onBtnJumpClick(Action? onBeforeJump, bool canRecommend)
    {
        onBeforeJump?.Invoke();
        QXGame.instance.enterUIMainNodeShow(EMainNodeEffectOp.HERO_DRAW_CARD);
    }

    /// <summary>Written by the draw, in its folder.</summary>
    static partial void CanGetDrawCardHero(ref bool canGet);
}
