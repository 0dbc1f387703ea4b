/*
 * Checks what the item helpers make of the tables: names, sources, counts, prices, rewards,
 * unlocks and random names. Each test calls Fill, which replaces the tables with small texts and
 * puts in a player with fixed belongings, so the expected numbers follow from those two alone.
 */
using System.Text;
using Client.App;
using Client.Config;
using Client.Core;
using Client.Player;
using Engine;
using Protocol;
using Tables;

namespace Tests;

public sealed class ItemTests : WorldTest
{
    /// <summary>
    /// The counts below rest on these values: level 9, ten of bag item 5, three of bag item 6 and
    /// nothing else.
    /// </summary>
    sealed class Player : IPlayerState
    {
        public long Value(EPlayerValueType type) => type == EPlayerValueType.LVL ? 9 : 0;
        public long Held(EItemType type, long id) =>
            (type, id) switch
            {
                (EItemType.BAG_ITEM, 5) => 10,
                (EItemType.BAG_ITEM, 6) => 3,
                _ => 0,
            };
    }

    /// <summary>
    /// A slash ends a row and a space ends a column, so no value may contain either. The first row
    /// names the columns: "id quality/5 3" is one row with id 5 and quality 3. Tables that aren't
    /// given are read as empty.
    /// </summary>
    static void Fill(params (string Table, string Text)[] texts)
    {
        GRefdataCoreMgr.instance.ReadAll(name =>
            Encoding.UTF8.GetBytes((texts.FirstOrDefault(one => one.Table == name).Text ?? "").Replace('/', '\n').Replace(' ', '\t')));
        ZRPlayer.instance.context.Player = new Player();
    }

    [Fact]
    public void An_item_has_the_name_of_its_row()
    {
        Fill(("bag_item", "id item_name quality/5 rice 3"), ("item_def", "id item/1 5/2 ITEM_DEF-2"), ("hero", "id hero_name/7 Li"),
            ("player_icon", "id unlock_desc unlock_desc_args/1 {0}! face"), ("access", "id name/1 market/2 hunt/3 gift"),
            ("currency", "type sure_access possible_access/GOLD 1;9;2 3"));
        // Item definition 1 points to bag item 5 and takes its name. Definition 2 points to
        // itself, which must end in an empty name and not in an endless search.
        Assert.Equal(
            ("rice", "rice", "Li", ""),
            (
                ZRGCommon.getItemName(EItemType.BAG_ITEM, 5),
                ZRGCommon.getItemName(EItemType.ITEM_DEF, 1),
                ZRGCommon.getItemName(new CommonItem(EItemType.HERO, 7)),
                ZRGCommon.getItemName(EItemType.ITEM_DEF, 2)));
        // The sure sources come first, then the possible ones. Source 9 has no row and is skipped,
        // and the separator appears as its key because no language texts are loaded.
        Assert.Equal(
            "market#1_punctuation_caesura_signhunt#1_punctuation_caesura_signgift",
            ZRGCommon.getItemSource(EItemType.CURRENCY, (long)ECurrency.GOLD));
        Assert.Equal(
            (EQualityType.QUALITY3, EQualityType.QUALITY1),
            (ZRGCommon.getItemQuality(EItemType.BAG_ITEM, 5), ZRGCommon.getItemQuality(EItemType.HERO, 7)));
        Assert.Null(ZRGCommon.getItemIcon(EItemType.TREASURE, 1));
    }

    [Fact]
    public void Other_items_may_stand_in()
    {
        Fill(("item_alter", "id src_item alter_item/1 5 6"), ("rnd_item", "id rnd_item_list/1 5;6"));
        // Item 6 may stand in for item 5, so the count rises from 10 to 13 only when alternatives
        // are asked for. The random item counts both of its members.
        Assert.Equal(
            (10, 13, 13),
            (
                ZRGCommon.getItemCount(EItemType.BAG_ITEM, 5),
                ZRGCommon.getItemCount(EItemType.BAG_ITEM, 5, true),
                ZRGCommon.getItemCount(EItemType.RND_ITEM, 1)));
        // Alternatives count here too: 13 / 2 gives 6, where the ten of item 5 alone would give 5.
        // A price of 14 can't be paid even once.
        Assert.Equal(
            [6, 0],
            new long[] { 2, 14 }.Select(price => ZRGCommon.calcCurCurrencyBuyTimes(new CommonItem(EItemType.BAG_ITEM, 5), price)));
    }

    [Fact]
    public void A_price_that_names_an_item_twice_needs_it_twice_and_the_first_shortage_is_offered()
    {
        Fill(("currency", "type name sure_access/GOLD gold 1/FOOD food 0"), ("rnd_item", "id rnd_item_list/1 RND_ITEM-1;5"),
            ("bag_item", "id sort_v defect_common_item/5 2 CURRENCY-2/6 1 CURRENCY-2/7 0 CURRENCY-2"));
        // The random item lists itself beside item 5. The entry for itself adds nothing, so 10
        // remains.
        Assert.Equal(10, ZRGCommon.getItemCount(EItemType.RND_ITEM, 1));
        Assert.True(ZRGCommon.isItemEnough(CommonCostItem.readList("5:10;6:3")));
        // Each entry alone could be paid from ten, but together they need 12.
        Assert.False(ZRGCommon.isItemEnough(CommonCostItem.readList("5:6;5:6")));

        var offered = new List<string>();
        ShortageOffers.instance.UseItems = (items, name) =>
        {
            offered.Add($"{name} {string.Join(' ', items.Select(item => item.id))}");
            return true;
        };
        Assert.False(ZRGCommon.isItemEnough(CommonCostItem.readList("CURRENCY-2:1;CURRENCY-3:1"), popNotEnough: true));
        // Gold is the first shortage, so food isn't offered. Items come by sort_v, 6 before 5, and
        // item 7 is absent because the player has none. The price still counts as not enough
        // although the offer was taken.
        Assert.Equal(["gold 6 5"], offered);
    }

    [Fact]
    public void Rewards_show_what_they_may_bring()
    {
        Fill(
            (
                "reward_item",
                "id reward_id certainly_drop_item_count_list wei_item_count_list reward_show"
                    + "/1 8 5:2;NONE-1:3 6:1/2 9 5:2 6 6:3:7/3 8 5:9/4 10 5:2 6 ITEM_DEF-1:1:2"),
            ("item_def", "id item count_formula/1 5 CS_NUM@5"));
        var list = new List<ItemShowData>();
        ItemShowData.findItemList(8, list);
        // Reward 8 has two rows, which are joined in table order. The NONE entry is left out.
        Assert.Equal(["5:2", "6:1", "5:9"], list.Select(one => $"{one.item.itemId}:{one.countRange.min}"));
        ItemShowData.findItemList(9, list);
        // A filled reward_show replaces the drops of its row. The list holds one entry, so each
        // call empties what the last one left.
        Assert.Equal(new ItemShowData(EItemType.BAG_ITEM, 6, new PTBLongRange(3, 7)), Assert.Single(list));
        ItemShowData.findItemList(10, list);
        // The formula gives five per piece, so a range of 1 to 2 becomes 5 to 10.
        Assert.Equal(new PTBLongRange(5, 10), Assert.Single(list).countRange);
        ItemShowData.findItemList(99, list);
        Assert.Empty(list);
        // An entry without a count means one. A reward is replaced by what it shows, and one
        // without rows vanishes.
        Assert.Equal(
            ["5:1", "6:3"],
            CommonCostItem.readList("5;REWARD-9;REWARD-99").toItemShowDataList().Select(one => $"{one.item.itemId}:{one.countRange.min}"));
    }

    [Fact]
    public void Functions_open_with_the_level()
    {
        Fill(("simp_unlock", "id unlock_level/1 9/2 10"));
        // The player has level 9, so the required level itself is enough.
        Assert.Equal(
            [true, false],
            GRefdataCoreMgr.instance.simpleUnlockMap.refList.Select(row => row.isConditionEnable(ZRPlayer.instance.context)));
    }

    [Fact]
    public void Names_take_each_part_from_its_own_column()
    {
        Fill(("player_name_en_us", "id suffixName prefixName/1 Wei Jade/2 An"), ("player_name_zh_cn", "id suffixName prefixName/1 薇 顾"));
        var tables = GRefdataCoreMgr.instance;
        Assert.Contains(tables.GetRandomChildName(EChildSexType.GIRL), new[] { "Wei", "An" });
        // The second row has no prefix, and that gap must not be drawn, so each name begins with
        // "Jade". The draws are random, hence twenty of them.
        Assert.All(Enumerable.Range(0, 20), _ => Assert.Contains(tables.GetRandomInitName(), new[] { "Jade Wei", "Jade An" }));
        GameSetting.instance.setCurrentLanguage(EZRLanguage.ZH_TW);
        // Traditional Chinese takes its names from the zh_cn table, joined by a no-break space.
        // Tables without rows give an empty pet name and a null chat message.
        Assert.Equal("顾\u00A0薇", tables.GetRandomInitName());
        Assert.Equal("", tables.GetRandomPetName());
        Assert.Null(tables.getRandomChatMessage(EAdultSceneType.ADULT_SINGLE_CHAT, EChildSexType.BOY));
    }
}
