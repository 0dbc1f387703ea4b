/*
 * Tests the client's view of the consorts against a running realm. The constructor enters with
 * level 4, commands change the player on the realm's side, and Until runs on until the client has
 * heard of it, as the client's state lags behind. Me is the client's player and There the realm's,
 * and one test demands that both count alike.
 */
using Client.Features.Consorts;
using Protocol;
using Realm.Shared;

namespace Tests.Features.Consorts;

public sealed class RosterTests : PlayerTest
{
    const long Lin = 201, Rising = 10055;

    public RosterTests() => Enter(level: 4);

    static PlayerConsortComponent Roster => Me.consortComp;

    void Tell(string words) => Realm.Obey(words.Split(' '));

    [Fact]
    public void The_badge_comes_with_the_experience_and_goes_with_the_level()
    {
        // The node is looked up once and asked again later, so its state has to follow the player
        // without a new lookup.
        var badge = RefdataRedTipMgr.instance.getNodeByRefRedTipId(Rising)!;
        // 32 is just what the first level costs, so the badge appears and nothing is left over to
        // keep it lit.
        Tell($"court {Lin} EXP 32");
        Until(badge.needShow);

        Roster.reqUpConsortLevel(Lin, 1);

        Until(() => !badge.needShow());
    }

    [Fact]
    public void A_locked_touch_gets_the_plain_reaction()
    {
        var played = new List<EConsortPlayerEffectType>();
        // The effects are collected in the order they are played, from the message's second
        // argument.
        WinMsg.RegisterMsg(WinMsgType.ON_CONSORT_EFFECT_PLAY, args => played.Add(((ConsortEffectInfoObj)args[1]!).type));

        ConsortPlayerEffectCenter.instance.PlayerEffect(Lin, EConsortPlayerEffectType.CLICK_HAND);
        Tell($"court {Lin} INTIMACY 2");
        // Lin starts at intimacy 1, and the second touch has to wait until the client knows of the
        // 3, or it would still be locked.
        Until(static () => Roster.getConsortInfo(Lin)!.Intimacy == 3);
        ConsortPlayerEffectCenter.instance.PlayerEffect(Lin, EConsortPlayerEffectType.CLICK_HAND);

        // The same touch gives the plain reaction first and the one asked for once it is unlocked.
        Assert.Equal([EConsortPlayerEffectType.CLICK_EMPTY, EConsortPlayerEffectType.CLICK_HAND], played);
    }

    [Fact]
    public void Who_asks_for_no_value_counts_all_whatever_the_range()
    {
        Tell("baby");
        Until(static () => Me.childComp.getChildCount() == 1);
        var range = new PTBLongRange(5, 9);
        // With NONE the range from 5 to 9 must not filter anything, and the client has to come to
        // the same counts as the realm.
        foreach (var player in (IPlayerState[])[Me, There])
            Assert.Equal(
                (3, 1, 1),
                (player.Heroes(EHeroValueType.NONE, range, []),
                    player.Consorts(EConsortValueType.NONE, range),
                    player.Children(EChildValueType.NONE, range)));
    }

    /// <summary>
    /// The notice for Lin, whom the player already has, must not queue a wedding, while that for
    /// 203 does.
    /// </summary>
    [Theory]
    [InlineData(203, true)]
    [InlineData(Lin, false)]
    public void Nobody_is_wed_twice(long consort, bool isWed)
    {
        new NoticeDealer_NewConsortMarry(consort).showNotice();
        Assert.Equal(isWed, ZRGUIQueueMgr.instance.Nodes.OfType<GQueueConsortMarry>().Any());
    }

    [Fact]
    public void A_miracle_is_told_in_shares_and_one_without_values_is_not()
    {
        // The answer always carries 40 experience of its own, which comes first in the list, so
        // what follows is the miracle's part.
        static List<long>? Told(Common_EventMiracle miracle) =>
            ConsortSleepInfo.Of(new GS2GC_008_004_RetCallRandom { consortId = Lin, addExp = 40, eventMiracle = miracle }).addExpList;

        // A miracle of 60 with multi 2 is told as two shares of 30. Without a value or without
        // multi there is nothing to share out, and the 40 stands alone.
        Assert.Equal([40, 30, 30], Told(new() { miracleId = 1, multi = 2, value = [60] }));
        Assert.Equal([40], Told(new() { miracleId = 1, multi = 2 }));
        Assert.Equal([40], Told(new() { miracleId = 1, value = [60] }));
    }

    [Fact]
    public void An_invitation_that_cannot_be_paid_asks_for_crystals_and_sends_nothing()
    {
        Tell($"court {Lin} INTIMACY 1");
        // Paying 491 leaves 9 crystals, one less than the 10 that the window shows as its price.
        There.Pay(ECurrency.CRYSTAL, 491);
        Until(static () => ZRGCommon.getItemCount(EItemType.CURRENCY, (long)ECurrency.CRYSTAL) == 9);

        ZRGUIQueueMgr.instance.AddNode(new GQueueConsortInviteCheck(Roster.getConsortInfo(Lin)!));
        // The script checks the price, presses the button and waits for the window to go. The 30
        // frames at the end give a wrongly sent request time to show in the invite count.
        Driver.Run(
            "expect win_consort_invite/textInviteConsume 10\nclick win_consort_invite/btnInvite\ngone win_consort_invite\nframes 30");

        Assert.Equal(0, Roster.getConsortInfo(Lin)!.InviteCount);
        // The offer to get crystals has to be the last node, which is the one the player faces
        // next.
        Assert.IsType<GQueueAddNodeCrystalNotEnough>(ZRGUIQueueMgr.instance.Nodes.Last());
    }
}
