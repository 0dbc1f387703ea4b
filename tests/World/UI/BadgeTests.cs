/*
 * Checks that counts travel up a graph of badges, that read marks are kept per user, and that the
 * graph stays free of circles. LogIn fills the table, then sets the user, then builds the badges;
 * a test calls it again to switch users. Parents and dots are checked after Frames, when they have
 * caught up with a change.
 */
using Client.Config;
using Client.UI;
using Engine;
using Tables;

namespace Tests;

public sealed class BadgeTests : PumpTest
{
    static RefdataRedTipMgr Badges => RefdataRedTipMgr.instance;

    static _ARedTipNode Badge(long id) => Badges.getNodeByRefRedTipId(id)!;

    /// <summary>Two menus (1, 2) with a common page (3) on which news (4) and gifts (5) wait.</summary>
    static void LogIn(long user)
    {
        GRefdataCoreMgr.instance.redTipRefCore.initData([Row(3, 1, 2), Row(1), Row(2), Row(4, 3), Row(5, 3)]);
        NewRedTipMgr.instance.init(user);
        Badges.initRefdataRedTipMgr();
        Frames();

        // Badge 4 is the one row that is not forced, and the one that the tests mark as read.
        static RedTipRefObj Row(long id, params long[] parents) => new() { id = id, is_force = id != 4, parentIdList = [.. parents] };
    }

    [Fact]
    public void A_deep_badge_lights_the_way_to_it_goes_dark_when_read_and_stays_so()
    {
        LogIn(7);
        var dot = new SceneObject("dot", UIRoot.Current.Object);
        dot.Add<RedTipDot>().redTipId = 1;
        var told = 0;
        WinMsg.RegisterMsgAct(WinMsgType.ON_RED_TIP_CHANGE, () => told++);
        Badges.setTagByRefRedTipId(4, 100);
        Badges.setCountByRefRedTipId(5, 2);
        Frames();
        // The tag counts as 1 and the gifts as 2, and page and menus each show the sum.
        Assert.Equal((3, 3, 3), (Badge(1).getCount(), Badge(2).getCount(), Badge(3).getCount()));
        // Each change, and one for all that follows from them.
        Assert.Equal((3, 1), (told, dot.Transform.LocalScale.X));

        Badges.setReadByRefRedTipId(4);
        // Taking 5 from a count of 2 must leave the badge dark, not below zero and still shown.
        Badges.addCountByRefRedTipId(5, -5);
        Frames();
        Assert.DoesNotContain(true, new long[] { 1, 2, 3, 4, 5 }.Select(id => Badge(id).needShow()));
        Assert.Equal(0, dot.Transform.LocalScale.X);

        LogIn(8);
        Assert.True(Badges.setTagByRefRedTipId(4, 100));
        Frames();
        Assert.True(Badge(1).needShow());

        LogIn(7);
        Badges.setTagByRefRedTipId(4, 100);
        Frames();
        Assert.False(Badge(1).needShow());
        Badges.setTagByRefRedTipId(4, 101);
        Frames();
        Assert.True(Badge(1).needShow());
    }

    [Fact]
    public void A_removed_badge_takes_along_what_has_no_other_parent_and_no_circle_arises()
    {
        LogIn(7);
        Badges.setCountByRefRedTipId(5, 1);
        var own = new CommonForceRedTipNode("own");
        Badges.registerDynamicRTN(own, 5);
        own.setCount(4);
        // Own already hangs under 5, thus under 3 and 1. Linking it with 1 again would close a
        // circle, so the call must change nothing and the count is 1 + 4.
        NewRedTipMgr.instance.addRedTipNode(Badge(1), own);
        Frames();
        Assert.Equal(5, Badge(1).getCount());

        NewRedTipMgr.instance.rmvRedTipNode(Badge(5));
        Frames();
        Assert.Equal(0, Badge(1).getCount());
        own.setCount(9);
        Frames();
        Assert.Equal(0, Badge(1).getCount());
    }
}
