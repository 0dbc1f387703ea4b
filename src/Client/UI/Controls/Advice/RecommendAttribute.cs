namespace Client.UI;

/// <summary>What the player may be advised to do.</summary>
public enum ERecommend
{
    CHAPTER_ATTACK, DAILY_TASK, AFFAIR, RECRUIT_HERO, HERO_UPGRADE, CONSORT_SKILL, ADULT_MARRY, CHILD_UPGRADE,
    REBORN_HERO, LEVY_SOLDIER, SOLDIER_ITEMS,
}

/// <summary>Declares the <see cref="GGUIRecommendJumpDealer"/> that gives this advice, in whichever window has a place for it.</summary>
[Numbered<GGUIRecommendJumpDealer>]
[AttributeUsage(AttributeTargets.Class)]
public sealed class RecommendAttribute(ERecommend kind) : Attribute
{
    public ERecommend Kind => kind;
}
