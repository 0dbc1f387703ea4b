/*
 * Keeps the badges that point the player to something new or something to raise among his heroes.
 * For an owned hero AddBadges builds a small tree of nodes under the hero list's node, registers
 * them with NewRedTipMgr and keeps them in _nodes by a key of kind, hero and item. CountBadges
 * then sets the leaves from the hero's present state, and it runs again after a push or a change
 * of the bag. Windows ask by kind and ids and never hold a node themselves.
 */
namespace Client.Features.Heroes;

/// <summary>The first two are rows of the table of badges; of the others each hero has his own.</summary>
public static class HeroBadges
{
    public const long RED_HERO_LIST_PAGE = 10101, RED_HERO_MANUAL_PAGE = 10102;
    public const long RED_HERO_CARD = 10103, RED_HERO_CARD_TALENT_PAGE = 10104, RED_HERO_CARD_HALO_PAGE = 10105;
    public const long RED_HERO_CARD_TALENT_ITEM_UPGRADE = 10106, RED_HERO_CARD_HALO_ITEM_UPGRADE = 10107;
}

partial class PlayerHeroComponent
{
    const long MenuBadge = 10100;

    readonly Dictionary<string, _ARedTipNode> _nodes = [];

    [Badge(MenuBadge,
        WinMsgType.CUSTOM_RELOAD, WinMsgType.ON_HERO_TALENT_EXP_CHANGE, WinMsgType.ON_HERO_TALENT_LEVEL_CHANGE,
        WinMsgType.ON_HERO_HALO_LEVEL_CHANGE)]
    public bool myHeroListRedTipShow => _heroes.Exists(static hero => hero.redTipShow);

    /// <summary>
    /// Counts the groups whose condition is met and whose reward is still waiting: with three
    /// conditions met and one of those rewards taken, two remain and the badge shows.
    /// </summary>
    public bool heroManualRedTipShow => RewardsToTake > 0;

    [Badge(HeroBadges.RED_HERO_MANUAL_PAGE, WinMsgType.ON_HERO_GAIN_NEW, WinMsgType.ON_HERO_GROUP_REWARD_GOT)]
    int RewardsToTake =>
        Tables.heroGroupRefCore.refList.Count(group => !isGotRewardHeroGroup(group.group_id) && group.reward_condition.IsEnable());

    /// <param name="subId">Of a talent or halo.</param>
    public bool needShowRedTip(long kind, long heroId, long subId = 0) => NodeOf(kind, heroId, subId)?.needShow() == true;

    /// <summary>
    /// Has an effect on nodes of the NotForceRedTipNode kind; for another kind, or a hero without
    /// nodes, the cast gives null and nothing happens.
    /// </summary>
    public void setReadedNotForceRedTip(long kind, long heroId, long subId = 0) =>
        (NodeOf(kind, heroId, subId) as NotForceRedTipNode)?.setRead();

    /// <summary>
    /// Hero 7 gives "10103_7" for his card and "10106_7_3" for his talent 3. A subId below 1 is
    /// left out, so building and looking up a node must use the same ids.
    /// </summary>
    static string createRedKey(long kind, long heroId, long subId = 0) => subId < 1 ? $"{kind}_{heroId}" : $"{kind}_{heroId}_{subId}";

    _ARedTipNode? NodeOf(long kind, long heroId, long subId) => _nodes.GetValueOrDefault(createRedKey(kind, heroId, subId));

    /// <returns>That of his card, above all others.</returns>
    NotForceRedTipNode AddBadges(HeroInfo hero)
    {
        // Parents are hung before their children, since a child is given its parent's node when it
        // is registered.
        var card = Hang(
            new NotForceRedTipNode(createRedKey(HeroBadges.RED_HERO_CARD, hero.id)),
            RefdataRedTipMgr.instance.getNodeByRefRedTipId(HeroBadges.RED_HERO_LIST_PAGE));
        var talents = Hang(new CommonForceRedTipNode(createRedKey(HeroBadges.RED_HERO_CARD_TALENT_PAGE, hero.id)), card);
        foreach (var talent in hero.talents)
            Hang(new CommonForceRedTipNode(createRedKey(HeroBadges.RED_HERO_CARD_TALENT_ITEM_UPGRADE, hero.id, talent.Id)), talents);
        var halos = hero.isHasHalo ? Hang(new NotForceRedTipNode(createRedKey(HeroBadges.RED_HERO_CARD_HALO_PAGE, hero.id)), card) : null;
        foreach (var halo in hero.halos)
            Hang(new CommonForceRedTipNode(createRedKey(HeroBadges.RED_HERO_CARD_HALO_ITEM_UPGRADE, hero.id, halo.Id)), halos);
        // Must come after the nodes are hung, because it finds them through _nodes.
        CountBadges(hero);
        return card;
    }

    T Hang<T>(T node, _ARedTipNode? parent) where T : _ARedTipNode
    {
        // Filed under the node's own saveKey, which has to match createRedKey for NodeOf to find
        // it again.
        _nodes[node.saveKey] = node;
        NewRedTipMgr.instance.addRedTipNode(node, parent);
        return node;
    }

    void RemoveBadges()
    {
        // The manager outlives this roster's contents, so the nodes are taken out of it before
        // _nodes forgets them.
        foreach (var node in _nodes.Values)
            NewRedTipMgr.instance.rmvRedTipNode(node);
        _nodes.Clear();
    }

    void CountBadges(HeroInfo hero)
    {
        // A talent counts as 1 when the experience suffices and the hero has unlocked it, else 0.
        // A missing node is passed over.
        foreach (var talent in hero.talents)
            NodeOf(HeroBadges.RED_HERO_CARD_TALENT_ITEM_UPGRADE, hero.id, talent.Id)
                ?.setCount(hero.isCanUseExpUpTalent(talent) && hero.isTalentUnlock(talent) ? 1 : 0);
        foreach (var halo in hero.halos)
            NodeOf(HeroBadges.RED_HERO_CARD_HALO_ITEM_UPGRADE, hero.id, halo.Id)?.setCount(halo.canUpgrade() ? 1 : 0);
    }

    /// <summary>Halos are paid from the bag.</summary>
    [Listen(WinMsgType.ON_BAG_ITEM_ADD), Listen(WinMsgType.ON_BAG_ITEM_REMOVE), Listen(WinMsgType.ON_BAG_ITEM_UPDATE)]
    void _onBagItemChg() => _heroes.ForEach(CountBadges);
}
