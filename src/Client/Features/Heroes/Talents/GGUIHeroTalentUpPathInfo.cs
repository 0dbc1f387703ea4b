/*
 * Describes a way to raise one talent, and carries it out. Of lists the ways for a hero and
 * talent; a null Row marks the way by experience, and that one test decides item, stock, price and
 * chance. Take checks the level limit, then the cost, and sends the matching request through
 * PlayerHeroComponent; the result comes back later by message.
 */
using Client.Features.Bag;

namespace Client.Features.Heroes;

/// <summary>One way to raise a talent: by an item, which may fail, or without a row by the hero's talent experience.</summary>
public sealed record GGUIHeroTalentUpPathInfo(HeroInfo heroInfo, HeroTalentInfo talentInfo, BagItemTalentUpRefObj? Row)
{
    /// <summary>
    /// Of leaves out rows with an empty cost list, so the first entry exists for rows that come
    /// from there.
    /// </summary>
    public CommonItem item => Row?.cost_item_list[0].item ?? new(EItemType.HERO_RES, (long)EHeroRes.TALENT_EXP);
    public string pathName => ZRGCommon.getItemName(item);
    public GSpriteIndex? pathIcon => ZRGCommon.getItemIcon(item.itemType, item.itemId);
    public long count => Row == null ? heroInfo.talentExp : ZRGCommon.getItemCount(item);
    /// <summary>
    /// An item way costs one piece. By experience it is the amount in the talent's star row, or 0
    /// without such a row.
    /// </summary>
    public long Need => Row == null ? talentInfo.talentStarRef?.need_talent_exp ?? 0 : 1;

    /// <summary>Out of 10,000.</summary>
    public double Chance => Row == null ? 10_000 : GRefdataCoreMgr.TalentChance(talentInfo.talentStarRef, Row);
    public bool isLevelLimit => heroInfo.isTalentLevelLimit(talentInfo);
    public bool redTipShow => Row == null && heroInfo.isCanUseExpUpTalent(talentInfo);

    /// <summary>The items in the order of their table, and experience last.</summary>
    public static IEnumerable<GGUIHeroTalentUpPathInfo> Of(HeroInfo hero, HeroTalentInfo talent) =>
        GRefdataCoreMgr.instance.bagItemTalentUpCore.refList
            .Where(static row => row.cost_item_list.Count > 0 && GRefdataCoreMgr.instance.bagItemCore.getRef(row.id) != null)
            .Append(null)
            .Select(row => new GGUIHeroTalentUpPathInfo(hero, talent, row));

    /// <param name="pop">Offers the player what would make up for it.</param>
    public bool isCostEnough(bool pop)
    {
        if (Row != null)
            return ZRGCommon.isItemEnough(item, 1, pop);
        // With 120 of 200 and pop false this answers false quietly; with pop true it goes on to
        // offer help.
        if (count >= Need || !pop)
            return count >= Need;
        // Collects the bag's items that stand in for missing talent experience, to be offered in
        // the order of sort_v.
        var letters = new List<BagItem>();
        PlayerBagComponent.instance.addRangeItemList(letters, static one =>
            one.itemRefObj.defect_common_item is { itemType: EItemType.HERO_RES, subId: (long)EHeroRes.TALENT_EXP });
        if (letters.Count == 0)
            CenterTip.Show("#1_item_not_enough", pathName);
        else
            new GQueueAddNodeCommonMultiItemUse([.. letters.OrderBy(static one => one.itemRefObj.sort_v)], heroInfo.id, pathName).Open();
        // Still false after the offer, since nothing has been used yet; the player has to press
        // again.
        return false;
    }

    public void Take()
    {
        // The limit comes before the cost, so nobody is offered items for a talent that can't rise
        // now.
        if (isLevelLimit)
            CenterTip.Show(heroInfo.isTitleMax ? "#1_exp_max" : "#1_need_up_title");
        else if (!isCostEnough(pop: true))
            return;
        else if (Row == null)
            PlayerHeroComponent.instance.reqTalentUpUseExp(heroInfo.id, talentInfo.Id);
        else
            PlayerHeroComponent.instance.reqTalentUpUseItem(heroInfo.id, talentInfo.Id, item.itemId);
    }
}
