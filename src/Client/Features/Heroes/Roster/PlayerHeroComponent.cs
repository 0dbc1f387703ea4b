/*
 * Holds the player's heroes and the hero groups whose reward he has taken, and answers questions
 * about them for the rest of the client. The server's list fills it afresh through retHeroList;
 * later heroes enter one by one through Join, which also hangs their badges and tells the windows.
 * Present is a separate step that shows a joined hero to the player. Both ways in create the hero
 * through Add, and clear empties heroes, groups and badges together.
 */
namespace Client.Features.Heroes;

/// <summary>The player's heroes, in the order in which they came. Only the server changes them.</summary>
[PlayerComponent(EPlayerCompType.HERO, "heroComp", Ask = typeof(GC2GS_007_001_ReqHeroList))]
public sealed partial class PlayerHeroComponent : _AZRBasicPlayerComponent
{
    /// <summary>
    /// Join refuses an id that is already here, so lookups by id may stop at the first match.
    /// </summary>
    readonly List<HeroInfo> _heroes = [];
    readonly HashSet<long> _rewardedGroups = [];

    public IReadOnlyList<HeroInfo> heroes => _heroes;
    public int heroCount => _heroes.Count;

    /// <summary>How many there are to collect.</summary>
    public int heroTotalCount => Tables.heroRefCore.makeNewAllRefList().Count(static row => row.is_open);
    /// <summary>
    /// An empty table gives 0 here and below instead of an exception.
    /// </summary>
    public long maxLevel => Tables.heroLevelRefCore.Keys.DefaultIfEmpty().Max();
    public long minLevel => Tables.heroLevelRefCore.Keys.DefaultIfEmpty().Min();

    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    /// <summary>
    /// Null means that the player doesn't own him; many callers use that as their test.
    /// </summary>
    public HeroInfo? getHeroInfo(long heroId) => _heroes.Find(hero => hero.id == heroId);
    /// <summary>
    /// An index below zero or past the end gives null.
    /// </summary>
    public HeroInfo? getHeroInfoByIndex(int index) => _heroes.ElementAtOrDefault(index);
    public bool isHeroUnlock(long heroId) => getHeroInfo(heroId) != null;
    public long getHeroTitleId(long heroId) => getHeroInfo(heroId)?.titleId ?? 0;
    public bool isGotRewardHeroGroup(long groupId) => _rewardedGroups.Contains(groupId);

    /// <param name="order">One of <see cref="HeroInfo"/>, such as <see cref="HeroInfo.sortDefault"/>.</param>
    public List<HeroInfo> Sorted(Comparison<HeroInfo> order) => [.. _heroes.Order(Comparer<HeroInfo>.Create(order))];

    public int calcHaloHeroNum(long haloId) => _heroes.Count(hero => hero.heroRef.halo_id_list.Contains(haloId));
    /// <summary>
    /// Null for an empty roster; among equals the one who came first.
    /// </summary>
    public HeroInfo? getSTRestHero() => _heroes.MaxBy(static hero => hero.attrContainer.getValue(EBasicAttr.STR));
    public long getHeroTotalPower() => _heroes.Sum(static hero => hero.power);
    public long heroAttrsSum() => _heroes.Sum(static hero => hero.totalAttrValue);
    public long heroGreetSum() => _heroes.Sum(static hero => hero.greetCount);

    public void calcPlayerHeroPropertyContainer(BasicPropertyContainer sum)
    {
        // Whatever the caller's container held is dropped, so the result is the sum of the heroes
        // alone.
        sum.clear();
        _heroes.ForEach(hero => sum.addContainer(hero.attrContainer));
    }

    /// <summary>
    /// A hero is owned or not, so as an item he counts 1 or 0.
    /// </summary>
    public override long getItemCount(EItemType type, long id) => type == EItemType.HERO && isHeroUnlock(id) ? 1 : 0;

    public override long getValue(EPlayerValueType type) => type switch
    {
        EPlayerValueType.HERO_COUNT => heroCount,
        EPlayerValueType.HERO_GREET => heroGreetSum(),
        _ => 0
    };

    [Handles]
    public void retHeroList(GS2GC_007_001_RetHeroList msg)
    {
        // Without this a second list would double the heroes and keep old groups, since what
        // follows only adds.
        clear();
        msg.heroes.ForEach(told => Add(told));
        _rewardedGroups.UnionWith(msg.drawGroupIdList);
        _heroes.ForEach(hero => AddBadges(hero));
        // Needs heroes, groups and nodes in place, as the badges are worked out from them. The
        // component reports itself ready only after that.
        RefreshBadges();
        setInitDone();
    }

    /// <param name="quit">Always comes, once he has been presented; with false if he is unknown, or was here before.</param>
    public void onGainNewHero(Common_HeroInfo told, bool isDrawCardGain, Action<bool>? quit)
    {
        // True comes at once for a hero whose row skips the notice, otherwise when the notice
        // calls back.
        if (Join(told) is { } hero)
            Present(hero, isDrawCardGain, () => quit?.Invoke(true));
        else
            quit?.Invoke(false);
    }

    /// <returns>Null if he is unknown, or was here before.</returns>
    public HeroInfo? Join(Common_HeroInfo told)
    {
        // Ownership is tested first, because Add has already put the hero into the list when it
        // returns.
        if (isHeroUnlock(told.heroId) || Add(told) is not { } hero)
            return null;
        hero.isNew = true;
        // His nodes must exist and his card be unread before the messages go out, since listeners
        // may ask for his badges.
        AddBadges(hero).setUnread();
        WinMsg.SendMsg(WinMsgType.ON_HERO_GAIN_NEW, hero.id);
        WinMsg.SendMsg(WinMsgType.CUSTOM_RELOAD);
        return hero;
    }

    /// <summary>
    /// Doesn't touch the roster. The caller joins the hero first, and quit runs immediately if his
    /// row wants no notice.
    /// </summary>
    public static void Present(HeroInfo hero, bool isDrawCardGain, Action quit)
    {
        if (hero.heroRef.ignore_pop_unlock_tip)
            quit();
        else
            ZRUINoticeMgr.instance.addDealer(
                new NoticeDealer_NewHeroUnlock(hero, isDrawCardGain, quit) { Subject = new Arrival(EItemType.HERO, hero.id) });
    }

    public void clear()
    {
        _heroes.Clear();
        _rewardedGroups.Clear();
        // Goes by _nodes, not by the heroes, so it still finds every node after the list is
        // emptied.
        RemoveBadges();
    }

    protected override void _discard() => clear();

    /// <summary>
    /// Adds the hero without badges or messages; those are left to the caller. An id without a row
    /// adds nothing and gives null.
    /// </summary>
    HeroInfo? Add(Common_HeroInfo told)
    {
        if (Tables.heroRefCore.getRef(told.heroId) is not { } row)
            return null;
        _heroes.Add(new(row));
        _heroes[^1].updateInfo(told);
        return _heroes[^1];
    }
}
