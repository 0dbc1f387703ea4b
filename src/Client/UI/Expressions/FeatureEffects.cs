/*
 * Takes effects that carry ids or amounts and passes them on to the feature that carries them out.
 * Each method marked as an effect forwards its arguments to a partial method declared at the end
 * of the class. The two tribe hero effects first ask the player's context whether the hero, and
 * where needed the tribe, is there, and drop the request silently if not. Calls to a partial
 * method without a body are left out by the compiler, so an effect can be declared before its
 * feature exists.
 */
namespace Client.UI;

/// <summary>
/// Effects that reach into single features. Each feature writes the bodies of its own in its folder, as in
/// <c>partial class FeatureEffects { static partial void Marry(long consort) => ... }</c>; until then they do nothing.
/// </summary>
static partial class FeatureEffects
{
    /// <summary>
    /// Both must stay constants, since they are built into attribute arguments, which C# requires
    /// to be known at compile time. Wrong opens the message and Given closes it.
    /// </summary>
    const string Wrong = "效果配置错误 - PlayerEffect_", Given = "， Error Str: ";

    /// <summary>Tables may name it, but the bazaar has no use for it.</summary>
    [Effect]
    internal static void C_CLICK_BAZZAR(string building = "") { }

    /// <summary>
    /// Numbers that are left out count as 0, so a call with only seconds 60 shows 60, 0, 0, 0. The
    /// order of the parameters is the order named in the message.
    /// </summary>
    [Effect(NotEmpty = true, BadNumber = $"{Wrong}C_PLAY_LEVY_SHOW example: C_PLAY_LEVY_SHOW:累计时间: 增加的金币数:增加的粮食数:增加的士兵数{Given}")]
    internal static void C_PLAY_LEVY_SHOW(long seconds = 0, long gold = 0, long food = 0, long soldiers = 0) =>
        PlayLevyShow(seconds, gold, food, soldiers);

    [Effect(BadNumber = $"{Wrong}C_GET_QUEST_REWARD example: C_GET_QUEST_REWARD:questsId{Given}")]
    internal static void C_GET_QUEST_REWARD(long quest) => TakeQuestReward(quest);

    [Effect(BadNumber = $"{Wrong}C_PLAY_DATE example: C_PLAY_DATE:consortId:addIntimacy:addexp{Given}")]
    internal static void C_PLAY_DATE(long consort, long intimacy, long experience) => PlayDate(consort, intimacy, experience);

    [Effect(BadNumber = $"{Wrong}C_OPEN_CONSORT_INFO example:C_OPEN_CONSORT_INFO:consortId{Given}")]
    internal static void C_OPEN_CONSORT_INFO(long consort) => OpenConsort(consort);

    [Effect(BadNumber = $"{Wrong}C_TOUCH_CONSORT example: C_TOUCH_CONSORT:consortId:EConsortPlayerEffectType{Given}")]
    internal static void C_TOUCH_CONSORT(long consort, EConsortPlayerEffectType reaction) => TouchConsort(consort, reaction);

    [Effect(BadNumber = $"{Wrong}C_CONSORT_MARRY example:C_CONSORT_MARRY:consortId{Given}")]
    internal static void C_CONSORT_MARRY(long consort) => Marry(consort);

    [Effect(BadNumber = $"{Wrong}C_OPEN_CONSORT_INFO example:C_OPEN_VISIT_CONSORT_INFO:consortId{Given}")]
    internal static void C_OPEN_VISIT_CONSORT_INFO(long consort) => OpenMetConsort(consort);

    [Effect(BadNumber = $"{Wrong}C_SELECT_TRIBE_HERO_SHOW example:PlayerEffect_C_SELECT_TRIBE_HERO_SHOW:大臣ID{Given}")]
    internal static void C_SELECT_TRIBE_HERO_SHOW(PlayerContext context, long hero)
    {
        // The value that Hero returns is not used; only null matters, and it means that the hero
        // is not selected.
        if (context.Player.Hero(hero, EHeroValueType.NONE) != null)
            SelectTribeHero(hero);
    }

    [Effect(BadNumber = $"{Wrong}C_SELECT_TRIBE_HERO example:C_SELECT_TRIBE_HERO:部族ID:大臣ID{Given}")]
    internal static void C_SELECT_TRIBE_HERO(PlayerContext context, long tribe, long hero)
    {
        // Tribe 0 skips the ownership check, because it names no particular tribe. So 0 with hero
        // 12 needs only the hero, while 5 with hero 12 needs HasTribe(5) as well.
        if ((tribe == 0 || context.Player.HasTribe(tribe)) && context.Player.Hero(hero, EHeroValueType.NONE) != null)
            DispatchTribeHero(tribe, hero);
    }

    // A consort or tribe of 0 is the one that is on the screen.
    static partial void PlayLevyShow(long seconds, long gold, long food, long soldiers);
    static partial void TakeQuestReward(long quest);
    static partial void PlayDate(long consort, long intimacy, long experience);
    static partial void OpenConsort(long consort);
    static partial void TouchConsort(long consort, EConsortPlayerEffectType reaction);
    static partial void Marry(long consort);
    static partial void OpenMetConsort(long consort);
    static partial void SelectTribeHero(long hero);
    static partial void DispatchTribeHero(long tribe, long hero);
}
