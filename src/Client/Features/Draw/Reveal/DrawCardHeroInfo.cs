namespace Client.Features.Draw;

/// <summary>A hero who was drawn.</summary>
/// <param name="commonItemInfo">What he became, if the player had him already.</param>
public sealed record DrawCardHeroInfo(long id, Common_ItemInfo? commonItemInfo)
{
    public bool isNewHero => commonItemInfo == null;
}

/// <summary>What a hero became, his card, and his entrance.</summary>
public enum EHeroDrawCardShowType { FRAGMENT, HALF, FULL }

/// <summary>One screen of a reveal.</summary>
/// <param name="index">Of the hero among those drawn.</param>
public sealed record DrawCardShowWndInfo(EHeroDrawCardShowType showType, int index)
{
    public bool isNeedShow { get; set; } = true;

    /// <summary>Among ten, a known hero is only worth screens of his own if he is rare.</summary>
    public static List<DrawCardShowWndInfo> StepsOf(IReadOnlyList<DrawCardHeroInfo> heroes)
    {
        return [.. heroes.SelectMany((hero, at) => Screens(hero).Select(type => new DrawCardShowWndInfo(type, at)))];

        EHeroDrawCardShowType[] Screens(DrawCardHeroInfo hero)
        {
            if (hero.isNewHero)
                return [EHeroDrawCardShowType.FULL, EHeroDrawCardShowType.HALF];
            if (heroes.Count == 1)
                return [EHeroDrawCardShowType.HALF, EHeroDrawCardShowType.FRAGMENT];
            if (GRefdataCoreMgr.instance.heroRefCore.getRef(hero.id)?.quality >= GRefdataCoreMgr.instance.general?.draw_card_show_quality)
                return [EHeroDrawCardShowType.FULL, EHeroDrawCardShowType.HALF, EHeroDrawCardShowType.FRAGMENT];
            return [];
        }
    }
}
