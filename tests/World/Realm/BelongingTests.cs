/*
 * Checks what a player owns and how it changes: costs, effects, conditions, chance rewards and
 * charges that grow back. The tests enter a player, add table rows under the id 900 where they
 * need their own, and act on the player directly. Results are read from Has, from the messages
 * pushed to the client, or from the text that Text makes of gained items. Turns.Try is used where
 * a refusal is expected as a value instead of an exception.
 */
using Protocol;
using Realm.Core;
using Realm.Shared;
using Tables;

namespace Tests;

public sealed class BelongingTests : RuleTest
{
    static List<CommonCostItem> Items(string text) => CommonCostItem.readList(text);

    static string Text(IEnumerable<Common_ItemInfo> items) => string.Join('|', CommonCostItem.readList(items));

    /// <summary>6001 stands in for 6002.</summary>
    [Theory]
    [InlineData("6002:2", 0, 3)]
    [InlineData("6002:4", 0, 1)]
    [InlineData("6002:3|6001:2", 0, 0)]
    [InlineData("ITEM_DEF-900:1", 2, 1)]
    [InlineData("RND_ITEM-900:4", 1, 0)]
    [InlineData("6002:4|6001:2", 2, 3, Refusal.TooLittle)]
    [InlineData("6001:2|6001:2", 2, 3, Refusal.TooLittle)]
    [InlineData("6002:1|CURRENCY-2:10001", 2, 3, Refusal.TooLittle)]
    [InlineData("6002:1|ICON_BGK-1:1", 2, 3, Refusal.TooLittle)]
    [InlineData("6002:-1", 2, 3, Refusal.Senseless)]
    public void A_cost_is_paid_whole_or_not_at_all(string cost, long left, long standInsLeft, int code = 0)
    {
        var player = Enter();
        // Definition 900 leads to item 6001 with a count of 2, so a cost of one ITEM_DEF-900 takes
        // two of the three 6001 and leaves 1.
        Realm.Tables.ItemDefCore.addRef(
            new()
            {
                id = 900,
                item = new(EItemType.BAG_ITEM, 6001),
                count_formula = PlayerVariableGroupObj.readVariableGroup("CS_NUM@2", "")!,
            });
        // Either item may pay for this one, in list order: a cost of 4 uses up the three 6001 and
        // then one 6002, which leaves 1 and 0.
        Realm.Tables.rndItemCore.addRef(new() { id = 900, rnd_item_list = CommonItem.readList("6001|6002") });
        player.Add(Items("6002:2|6001:3"));
        // Try gives null when the payment goes through, which becomes 0, the default code of the
        // rows that expect success.
        Assert.Equal(code, Realm.Turns.Try("", () => player.Pay(Items(cost)))?.Code ?? 0);
        Assert.Equal((left, standInsLeft), (player.Has(EItemType.BAG_ITEM, 6002), player.Has(EItemType.BAG_ITEM, 6001)));
    }

    [Fact]
    public void Effects_give_and_their_gains_are_shown_once_after_the_changes()
    {
        var player = Enter();
        // Two charges are spent first, so that filling them up again has a gain to show: the
        // LAZY_CD:4:2 below.
        player.Spend(EPlayerLazyCD.ARENA_FIGHT, 2);
        var effects = PlayerEffectSerializeInfo.readEffectList(
            "S_GAIN_ITEM:CURRENCY-2:5;C_SPECIAL:X;S_GAIN_REWARD:6;S_SET_CD_FULL:ARENA_FIGHT");
        player.Show(EGameEvent.BAG_ITEM_USE, player.Run(effects, times: 3));
        var shown = Assert.Single(Pushes<GS2GC_003_050_OnGainItemList>());
        // The gains must be the last message heard, after those that tell of the changes
        // themselves.
        Assert.Same(shown, Heard[^1]);
        // Gains of three runs are summed by kind: 3 × 5 gold from the item effect and 60000 from
        // the reward make 60015. With the 10000 held at the start that is 70015.
        Assert.Equal(((int)EGameEvent.BAG_ITEM_USE, "CURRENCY:2:60015|CURRENCY:1:150|LAZY_CD:4:2"), (shown.eventId, Text(shown.itemList)));
        Assert.Equal(70_015, player.Has(ECurrency.GOLD));
        Assert.NotNull(
            Realm.Turns.Try("", () => player.Run(PlayerEffectSerializeInfo.readEffectList("S_GAIN_ITEM:CURRENCY-2:5;S_SET_KEY:1"))));
    }

    [Fact]
    public void Conditions_see_the_player_and_deeds_are_heard()
    {
        var heard = new List<Deed>();
        // Listening has to begin before Enter, or the login deed expected first would be missed.
        On((Player _, Deed deed) => heard.Add(deed));
        var player = Enter();
        var condition = PlayerConditionGroupObj.readConditionGroupList(
            "CS_RECORD:HUNTING:3#CS_V:LVL:4:-1#CS_HAS_ITEM:1001:1:-1#CS_BUF_LAYER:1:1",
            "");
        // The parts joined by # must all hold, so the condition stays unmet until the buff comes
        // as the last step. Level, item and buff changes are no deeds, which is why only two are
        // heard.
        foreach (var step in (Action[])
            [
                () => player.Record(ERecordValueType.HUNTING, 3),
                () => player.SetParam(EPlayerParam.LEVEL, 4),
                () => player.Add(Items("1001")),
                () => player.AddBuff(1, 9),
            ])
        {
            Assert.False(player.Meets(condition));
            step();
        }
        Assert.True(player.Meets(condition));
        Assert.Equal([new(ERecordValueType.PLAYER_LOGIN, 1), new(ERecordValueType.HUNTING, 3)], heard);
    }

    [Fact]
    public void A_seed_repeats_all_chance()
    {
        var player = Enter();
        Realm.Tables.rewardMap.addRef(
            new()
            {
                id = 900,
                itemList =
                [
                    new()
                    {
                        pro_item_count_list = Items("1001"),
                        pro_list = [2500],
                        wei_item_count_list = Items("1002|1003|1011"),
                        wei_list = [1, 0, 3],
                    },
                ],
            });
        var first = Draw(7);
        Assert.Equal(first, Draw(7));
        Assert.NotEqual(first, Draw(8));
        // The bag holds all three draws of 1000. A chance of 2500 in 10000 gives about 750 of
        // 1001; weights 1, 0 and 3 share 3000 picks as 750, 0 and 2250. The range for 1003 is 0 to
        // 0, so a weight of zero must never win.
        Assert.All(new[] { (1001, 750), (1002, 750), (1003, 0), (1011, 2250) }, one =>
            Assert.InRange(player.Has(EItemType.BAG_ITEM, one.Item1), one.Item2 * 0.85, one.Item2 * 1.15));

        // Sets the dice to the seed, then joins the gains with a random number from a formula, so
        // that both sources of chance must follow the seed.
        string Draw(int seed)
        {
            Realm.Obey(["dice", $"{seed}"]);
            return Text(player.Add(EItemType.REWARD, 900, 1000))
                + player.Calculate(PlayerVariableGroupObj.readVariableGroup("C_RND@1000000", "")!);
        }
    }

    [Fact]
    public void Charges_grow_while_nobody_looks_up_to_a_limit_that_properties_raise()
    {
        const EPlayerLazyCD Kind = EPlayerLazyCD.BAZAAR_ENERGY;
        var player = Enter();
        var full = player.Has(Kind);
        var period = Realm.Tables.lazyCdRefCore.Row((long)Kind).durantion * 1000;
        Assert.Throws<Refusal>(() => player.Spend(Kind, full + 1));
        player.Spend(Kind, 3);
        // Three are spent and two and a half periods pass: two come back, leaving one short of
        // full, with half a period to go until the next.
        Realm.Clock.MoveOn(period * 5L / 2);
        Assert.Equal(full - 1, Told().count);
        Assert.InRange(Told().remainMs, period / 2 - 2000, period / 2);

        Realm.Clock.MoveOn(Period.Day);
        Realm.Tables.playerBuffMap.addRef(new() { id = 900, player_pro_add = Cell.Value<PlayerPropertyModifier>("BAZAAR_MAX_ENERGY:4") });
        player.AddBuff(900, 60);
        Assert.Equal((full, full + 4), (Told().count, Told().maxCount));
        // Refill stops at the raised limit, full + 4, and Add goes one beyond it. When the
        // 60-second buff ends, the limit falls back but the charges stay: full + 5 of full.
        player.Refill(Kind);
        player.Add(Kind, 1);
        Realm.Clock.MoveOn(Period.Minute);
        Assert.Equal((full + 5, full), (Told().count, Told().maxCount));

        // Reads the last message pushed, not the player's state, so growth counts only if the
        // client was told of it.
        Common_PlayerLazyCD Told() =>
            Pushes<GS2GC_019_050_OnPlayerLazyCdChged>().Last(static one => one.cdInfo.cd_type == (int)Kind).cdInfo;
    }
}
