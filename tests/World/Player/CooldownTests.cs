/*
 * Checks three kinds of timed player state: waits that count down, counters that refill by
 * periods, and buffs that end. Each test hands server messages straight to a component, lets game
 * time pass with Frames and compares what the callbacks noted in _told. Counters and buffs also
 * need table rows, which Fill supplies before the component is used.
 */
using System.Text;
using Client.Config;
using Client.Player;
using Client.UI;
using Engine;
using Protocol;
using Tables;

namespace Tests;

public sealed class CooldownTests : WorldTest
{
    readonly List<string> _told = [];

    /// <summary>
    /// A slash starts a new row and a blank a new column, so "cd_type name/ARENA_FIGHT x" is a
    /// heading and one row. Tables that are not named are read as empty.
    /// </summary>
    static void Fill(params (string Table, string Text)[] texts) =>
        GRefdataCoreMgr.instance.ReadAll(name =>
            Encoding.UTF8.GetBytes((texts.FirstOrDefault(one => one.Table == name).Text ?? "").Replace('/', '\n').Replace(' ', '\t')));

    /// <summary>
    /// Empties the list as it reads, so each assertion sees only what was told since the one
    /// before.
    /// </summary>
    string Told()
    {
        var told = string.Join(' ', _told);
        _told.Clear();
        return told;
    }

    [Fact]
    public void A_wait_tells_each_second_and_once_its_end()
    {
        var waits = PlayerCDComponent.instance;
        waits.onCDChg = one => _told.Add($"{one.remainSec}/{one.maxRemainSec}");
        waits.onCDDone = one => _told.Add($"{one.tickCdType}");
        // LEVY_FOOD has 3 of 60 seconds left. The entries of kind 7 and -1 leave no trace in what
        // is told.
        waits.retPlayerCDList(new([new((int)EPlayerTickingCD.LEVY_FOOD, 3, 60), new(7, 1, 1), new(-1, 1, 1)]));
        Frames(240);
        Assert.Equal("3/60 3/60 2/60 1/60 LEVY_FOOD", Told());
        Assert.Equal((0, 0), (waits.getRemainSec(EPlayerTickingCD.LEVY_FOOD), waits.getMaxRemainSec(EPlayerTickingCD.NONE)));
    }

    [Fact]
    public void A_counter_grows_by_the_periods_that_passed_until_it_is_full()
    {
        Fill(("player_lazy_cd", "cd_type name/ARENA_FIGHT x"));
        var counters = PlayerLazyCDComponent.instance;
        counters.onCountChg = one => _told.Add($"{one.LastCount}>{one.Count}");
        counters.onCDDone = one => _told.Add("full");
        const int Arena = (int)EPlayerLazyCD.ARENA_FIGHT, Visits = (int)EPlayerLazyCD.CONSORT_VISIT_ENERGY;
        // Kind, part, milliseconds left, count, most, step, period.
        counters.retPlayerCDList(new([new(Arena, 0, 1500, 3, 9, 2, 60_000), new(Visits, 0, 1000, 1, 5, 1, 1000)]));
        Frames(120);
        Assert.Equal("3>5", Told());
        Assert.InRange(counters.getSecValue(EPlayerLazyCD.ARENA_FIGHT), 59, 60);

        // The game stood still for one period and a half.
        Frames(1, seconds: 90);
        Assert.Equal("5>7", Told());
        Frames(1, seconds: 1000);
        Assert.Equal("7>9 full", Told());
        // What no table describes is for the server to say.
        Assert.Equal(1, counters.getCountValue(EPlayerLazyCD.CONSORT_VISIT_ENERGY));

        // The server sets 4 of 8, with no time left and a period of 0. The change is told twice,
        // then a single step follows; a period of 0 must not go on filling the counter.
        counters.onPlayerCdChged(new(new(Arena, 0, 0, 4, 8, 1, 0)));
        Frames(5);
        Assert.Equal("9>4 9>4 4>5", Told());
        Assert.Equal(5, ZRGCommon.getItemCount(EItemType.LAZY_CD, Arena));
    }

    [Fact]
    public void Buffs_add_their_bonus_once_a_layer_until_they_end()
    {
        Fill(("player_buff", "id player_pro_add/1 LEVY_ADD_GOLD:10/2 LEVY_ADD_GOLD:1/3 LEVY_ADD_GOLD:100"));
        var buffs = ZRPlayerBuffComponent.instance;
        // Buff 1 has two layers of 10, buff 2 has no end (-1) and buff 9 has no row in the table:
        // 2 × 10 + 1 + 100 = 121.
        buffs.retList(new([new(1, 2, 0, 10_000), new(2, 1, 0, -1), new(9, 1, 0, 500), new(3, 1, 0, 500)]));
        buffs.onChgPlayerBuff = (buff, layer, seconds) => _told.Add($"{buff.buffId}:{layer}:{seconds}");
        buffs.onRemovePlayerBuff = buff => _told.Add($"-{buff.buffId}");
        Assert.Equal(121, Bonus());
        Frames(70);
        Assert.Equal(("3:0:0 -3", 21L), (Told(), Bonus()));

        // An update replaces the layers instead of adding to them: one layer of 10 and the 1 of
        // buff 2 make 11.
        buffs.pushUpdate(new(new(1, 1, 0, 2000)));
        Assert.Equal(("1:1:2", 11L), (Told(), Bonus()));
        Assert.Equal(2, ZRPlayer.instance.context.Player.BuffSeconds(1));
        // These frames outlast the 2 seconds of buff 1, which ends by itself; buff 2 goes only
        // because the server removes it.
        Frames(190);
        buffs.pushRemove(new(2));
        Assert.Equal(("1:0:0 -1 2:0:0 -2", 0L), (Told(), Bonus()));

        long Bonus() => buffs.playerPropertyContainer.getValue(EPlayerPropertyType.LEVY_ADD_GOLD);
    }
}
