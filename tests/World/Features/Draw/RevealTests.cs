/*
 * Checks what the client shows after a draw and that it always finds its way out again.
 * HeroDrawCardShowMgr runs a reveal: readyForDrawCard starts it, then either onGetDrawCardShow
 * deals the cards or onDrawCardErr gives up. The tests call these by hand with made-up answers,
 * which lets them try orders and gaps that a realm would hardly send. Other tests feed the draw
 * component with times, feats and log lines and look at the badge, the pool and the list.
 */
using Client.Features.Draw;
using Client.Features.Heroes;
using Protocol;
using Realm.Core;
using Tables;

namespace Tests.Features.Draw;

public sealed class RevealTests : PlayerTest
{
    const long Known = 101, Plain = 105, Noble = 106, Stranger = 116, FirstLocked = 114;

    static readonly Common_ItemInfo s_gift = new((int)EItemType.BAG_ITEM, 2051, 10);

    public RevealTests() => Enter(level: 9);

    static HeroDrawCardShowMgr Reveal => HeroDrawCardShowMgr.instance;
    static Common_ItemInfo Coins(long count) => new((int)EItemType.CURRENCY, (long)ECurrency.HERO_ROLL_COIN, count);
    static Common_HeroInfo Told(long hero) => HeroSamples.Told(GRefdataCoreMgr.instance.heroRefCore.getRef(hero)!);

    /// <summary>
    /// A negative id is a new hero, who comes without a gift; a positive one is known already and
    /// brings one. Plain is worth two screens when new and none when known. Noble, known, gets HALF
    /// FRAGMENT alone but FULL as well when drawn in company.
    /// </summary>
    [Theory]
    [InlineData("FULL HALF", -Plain)]
    [InlineData("HALF FRAGMENT", Noble)]
    [InlineData("", Plain, Known, 999L)]
    [InlineData("FULL HALF FRAGMENT FULL HALF", Plain, Noble, -Plain)]
    public void A_hero_gets_the_screens_that_he_is_worth(string screens, params long[] knownOrNegativeNew)
    {
        var heroes = knownOrNegativeNew.Select(static id => new DrawCardHeroInfo(Math.Abs(id), id > 0 ? s_gift : null)).ToList();
        Assert.Equal(screens, string.Join(' ', DrawCardShowWndInfo.StepsOf(heroes).Select(static step => step.showType)));
    }

    [Fact]
    public void Odd_answers_stall_nothing_and_lose_nobody()
    {
        Reveal.readyForDrawCard(isTen: true);
        Reveal.addRollHeroInfo(Told(Known));
        Reveal.addRollHeroInfo(Told(Stranger));
        // The answer does not fit the news: Plain was not told before, and Stranger was told but
        // is missing here. Stranger must still join the player's heroes in the end.
        Reveal.onGetDrawCardShow([new(Plain, []), new(Known, [])], EHeroRollType.LOW_CHANGE, s_gift);

        Driver.Run("""
            click win_draw_card_half/btnSkip
            click win_draw_card_skip/btnClose
            click win_draw_card_reward/mask
            """);

        Until(static () => Me.heroComp.isHeroUnlock(Stranger));
        Assert.False(Reveal.isShow);
    }

    [Fact]
    public void A_refused_draw_shows_the_coins_of_those_before_it()
    {
        Reveal.readyForDrawCard(isTen: true);
        Reveal.onGetDrawCardShow([new(Known, [s_gift]), new(Known, [s_gift])], EHeroRollType.LOW_CHANGE, Coins(50));
        // The client is made to believe that it has nine lanterns, the price of ten draws, so the
        // button sends a request that the realm refuses.
        Me.bagComp.updateItem(new(3401, 9, 0, 0, 0));
        // The news comes after the cards are dealt, and so after the press.
        Realm.Trouble.Delay = 5;
        ZRGSClientListener.sendMsgByLog(new GC2GS_004_002_ReqGmCommand("give BAG_ITEM 3401 -12"));

        // The 50 coins belong to the draw that succeeded, and they must be shown although the next
        // one failed.
        Driver.Run("""
            click win_draw_card_reward/btnRollTen
            expect win_get_reward/monoRewardGrid/[0]/txtNum 50
            """);
        ZRGUIQueueMgr.instance.DoUIRollBackByEsc();

        Until(static () => !Reveal.isShow);
        // A reveal holds back tips, marks a draw as running and locks the back key. All three must
        // be undone.
        Assert.True(
            Me.powerTipComp.isCanShowTip && !Me.drawCardComp.heroDrawCardInfo.isDrawCardNow && ZRGUIQueueMgr.instance.canRollBack());
    }

    [Fact]
    public void A_ceremony_whose_scene_goes_away_ends_and_frees_the_back_key()
    {
        var square = new SceneObject("square");
        // The animation is made so long that it cannot end by itself during the test.
        square.Add<HeroDrawCardAnimationMono>().houseRunAnimTime = 1000;
        Frames(1);
        Reveal.readyForDrawCard(isTen: false);
        // The failed draw alone does not free the back key, because the ceremony is still running.
        Reveal.onDrawCardErr();
        Frames(5);
        Assert.False(ZRGUIQueueMgr.instance.canRollBack());

        square.Destroy();
        Frames(5);

        Assert.True(ZRGUIQueueMgr.instance.canRollBack() && !Reveal.isShow);
    }

    [Fact]
    public void The_high_pool_that_ends_during_a_reveal_is_told_in_a_tip_and_after_it_in_a_box()
    {
        // The pool has two seconds left, so it ends while the reveal started below is still going
        // on.
        Me.drawCardComp.retHeroRollList(new([], 2000));
        _ = GGUIWndHeroDrawCardHighMatch.instance.load();
        _ = GGUIWndHeroDrawCardHighMatch.instance.showWnd();
        Reveal.readyForDrawCard(isTen: false);

        Driver.Run("""
            wait center_tips/text
            gone center_tips/text
            """);
        Reveal.onDrawCardErr();
        // The box waits for the reveal to be over. The tip must not come a second time beside it.
        Driver.Run("""
            wait mes_one_btn
            frames 5
            within 0.1 gone center_tips/text
            """);
    }

    [Fact]
    public void Each_opening_of_the_high_pool_shines_until_the_player_has_been_there()
    {
        var badge = RefdataRedTipMgr.instance.getNodeByRefRedTipId(PlayerDrawCardComponent.RED_DRAWCARD_HIGH_MATCH_OPEN_NUM)!;
        // The division cuts to the full hour: at 10:20 the end is 13:00. It is thus always more
        // than two hours away.
        var end = (Time.UtcMs / Period.Hour + 3) * Period.Hour;
        Assert.True(ShinesWhenTold(end));

        // Closing the node is what counts as having been there.
        new GQueueAddNodeHeroDrawCardHighMatch().onClose();
        Wait(3);

        Assert.False(ShinesWhenTold(end));
        // The server's clock runs 90 minutes ahead, so less time is left, but the end is the same
        // moment. It must be recognised as the opening already visited.
        Assert.False(ShinesWhenTold(end, serverAheadMs: 90 * Period.Minute));
        Assert.True(ShinesWhenTold(end + 3 * Period.Day));

        bool ShinesWhenTold(long endMs, long serverAheadMs = 0)
        {
            var now = Time.UtcMs + serverAheadMs;
            // The heartbeat sets the server's clock first, because the component gets a remaining
            // time and has to work out the end from it.
            ZRFpsAndPingMgr.instance.dealHeartPackMesg(Time.UtcMs, now);
            Me.drawCardComp.retHeroRollList(new([], endMs - now));
            return badge.needShow();
        }
    }

    [Fact]
    public void A_locked_hero_is_listed_once_his_step_is_rewarded()
    {
        Assert.Equal((FirstLocked, false), (Me.drawCardComp.getNextUnlockHero()!.id, IsListed()));

        ZRGSClientListener.sendMsgByLog(
            new GC2GS_004_002_ReqGmCommand($"give CURRENCY {(int)ECurrency.FEATS} {Me.drawCardComp.getNextUnlockHeroNeedFeats()}"));
        // The feats are given by the realm and arrive later. The step cannot be claimed before
        // that.
        Until(static () => Me.drawCardComp.HasFeatsForNextHero);
        Me.playerInfoComp.reqGainFeatStepReward(1);

        Until(IsListed);
        // The feats now have to be measured against the next locked hero, for whom they are not
        // enough.
        Assert.False(Me.drawCardComp.HasFeatsForNextHero);

        static bool IsListed() =>
            DrawPool.Of(EHeroRollType.LOW_CHANGE).SelectMany(static pool => pool.Heroes).Any(static hero => hero.id == FirstLocked);
    }

    [Fact]
    public void The_log_keeps_the_newest_of_a_batch_that_is_too_large()
    {
        var draws = Me.drawCardComp.heroDrawCardInfo;
        var limit = GRefdataCoreMgr.instance.general!.hero_roll_log_limit;

        // The batch has five lines too many and comes newest first. Serials 100 to 104 must go,
        // whatever their place in the batch.
        draws.addHeroRollLogList([
            .. Enumerable.Range(100, limit + 5)
                .Reverse()
                .Select(static serial => new Common_HeroRollLog(Known, "Mei", EHeroRollType.LOW_CHANGE, serial)),
        ]);
        // Serial 99 is older than all that is kept, so a full log drops it although it came last.
        draws.addHeroRollLogList([new(Known, "Late", EHeroRollType.LOW_CHANGE, 99)]);

        Assert.Equal(Enumerable.Range(105, limit), draws.logList.Select(static line => (int)line.serailId));
    }
}
