using Client.Features.Bag;
using Client.Features.Chapters;
using Client.Features.Draw;

namespace Client.Features.Heroes;

/// <summary>Advises reviving a hero for the campaign, while the player has the means and somebody may still be revived.</summary>
[Recommend(ERecommend.REBORN_HERO)]
public sealed class GGUIRebornHeroRecommendJumpDealer : GGUIRecommendJumpDealer
{
    public override bool isCanRecommond() =>
        GRefdataCoreMgr.instance.general?.chapter_relive_item.item is { } means && PlayerBagComponent.instance.GetItem(means.itemId) != null
        && PlayerHeroComponent.instance.heroes.Any(static hero => PlayerChapterComponent.instance.heroCanRelive(hero.id));

    protected override void onBtnJumpClick(Action? onBeforeJump, bool canRecommend)
    {
        if (!canRecommend)
        {
            CenterTip.Show("#1_chapter_nobody_can_fight");
            return;
        }
        onBeforeJump?.Invoke();
        GGUIWndChapterBossBattle.instance.OpenHeroSelect();
    }
}

/// <summary>Advises the draw, while a hero is missing and the player can pay for one.</summary>
[Recommend(ERecommend.RECRUIT_HERO)]
public sealed class GGUIRecuitHeroRecommendJumpDealer : GGUIRecommendJumpDealer
{
    protected override EMainNodeEffectOp LeadsTo => EMainNodeEffectOp.HERO_DRAW_CARD;

    static bool HasAll => PlayerHeroComponent.instance is var roster && roster.heroes.Count >= roster.heroTotalCount;

    public override bool isCanRecommond() => !HasAll && PlayerDrawCardComponent.instance.canGetDrawCardHero();

    protected override void onRefresh() => Describe(HasAll ? "#1_recommend_recruit_all" : "#1_recommend_recruit_desc");
}
