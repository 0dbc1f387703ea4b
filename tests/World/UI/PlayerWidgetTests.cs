/*
 * Builds small templates around a single component each and checks that they follow a player's
 * state. The constructor enters a realm at level 1; Tell() changes the player through a command to
 * the realm, while some tests alter the local components directly, and the nodes named in the
 * template show the result.
 */
using Client.Config;
using Client.Player;
using Client.UI;
using Engine;
using Protocol;
using static Tests.Widgets;

namespace Tests;

/// <summary>The components of templates that follow a player on a realm.</summary>
public sealed class PlayerWidgetTests : PlayerTest
{
    public PlayerWidgetTests() => Enter(level: 1);

    /// <summary>
    /// The answer comes later, so this waits until hasArrived sees it in the player's data, then
    /// runs three more frames for the widgets to catch up.
    /// </summary>
    void Tell(string words, Func<bool> hasArrived)
    {
        ZRGSClientListener.sendMsgByLog(new GC2GS_004_002_ReqGmCommand(words));
        Until(hasArrived);
        Frames(3);
    }

    [Fact]
    public void A_declared_badge_lights_its_widget_when_the_player_can_rise()
    {
        var dot = Make("RedTipWnd", "<node $.redTipId='10083' $.goRedTip='dot'><node name='dot'/></node>").Find("dot")!;
        Assert.False(dot.Active);
        // Exactly the experience that the next level asks for, which is the least that should
        // light the badge.
        Me.rescourceComp.setValue(ECurrency.EXP, Me.playerInfo.nextLevelRef!.exp);
        Frames(2);
        Assert.True(dot.Active);
    }

    [Fact]
    public void A_lock_opens_while_it_is_seen()
    {
        // The player has level 1, so a row that asks for more is sure to start locked.
        var row = GRefdataCoreMgr.instance.simpleUnlockMap.refList.First(static row => row.unlock_level > 1);
        var bolt = Make(
                "SimpleUnlock",
                $"""
                <node add='$' GGUISimpleUnlockData.simpleUnlockId='{row.id}' GGUISimpleUnlockData.listLockShow='bolt'>
                  <node name='bolt'/>
                </node>
                """)
            .Find("bolt")!;
        Assert.True(bolt.Active);
        Tell("param LEVEL 60", static () => Me.playerInfo[EPlayerParam.LEVEL] == 60);
        Assert.False(bolt.Active);
    }

    [Fact]
    public void A_buff_is_counted_down_until_it_is_gone_whatever_others_do()
    {
        // Two components watch buff 1: one writes minutes and seconds, the other plain seconds.
        var root = Make(
            "PlayerBuffTimeWnd",
            """
            <node $.buffID='1' $.leftTimeText='seconds'
                  GGUIMonoBuffCountdown.buffID='1' GGUIMonoBuffCountdown.texCountdown='clock' GGUIMonoBuffCountdown.haveBuffShow='clock'>
              <label name='clock'/><label name='seconds'/>
            </node>
            """);
        var clock = root.Find("clock")!.Get<Label>()!;
        var seconds = root.Find("seconds")!.Get<Label>()!;
        Assert.False(clock.Object.Active);
        var buffs = Me.playerBuffComp;
        Tell("buff 1 600", () => buffs.lookup(1) != null);
        Tell("buff 2 600", () => buffs.lookup(2) != null);
        // Buff 2 comes and goes only to show that it doesn't disturb the countdown of buff 1.
        buffs.pushRemove(new(2));
        Frames(130);
        var left = buffs.lookup(1)!.curLeftTimeS;
        // With 600 left, the clock would read "10:00" and the other label "600".
        Assert.Equal((true, $"{left / 60:00}:{left % 60:00}", $"{left}"), (clock.Object.Active, clock.Text, seconds.Text));
        buffs.pushRemove(new(1));
        // No frame runs in between, so the removal itself has to hide the clock.
        Assert.False(clock.Object.Active);
    }

    [Fact]
    public void A_button_trades_by_its_row()
    {
        var button = Make("", "<node GGUIMonoRemoteEffectBtn.remoteEffectId='9001'/>");
        var purse = Me.rescourceComp;
        // Gives just what is missing to 30,000: a purse of 12,000 gets 18,000. The trade then has
        // to take 20,000.
        Tell($"give CURRENCY {(long)ECurrency.GOLD} {30_000 - purse.getValue(ECurrency.GOLD)}", () =>
            purse.getValue(ECurrency.GOLD) == 30_000);
        Click(button);
        Until(() => purse.getValue(ECurrency.GOLD) != 30_000);
        Assert.Equal(10_000, purse.getValue(ECurrency.GOLD));
    }

    [Fact]
    public void Tips_go_with_their_buttons()
    {
        var root = Make(
            "OpenTipBtn",
            """
            <node name='self' w='200' h='200' $.btnShow='show' $.btnClose='close' $.showPrefeb='tip' $.showParent='place'
                  GGUICustomMonoToolTipBtn.tipItemId='2' look='card' add='Button'>
              <node name='show'/><node name='close'/><node name='tip' hidden=''/><node name='place'/>
            </node>
            """);
        Click(root.Find("show"));
        // The second click must not make a second tip, as Assert.Single checks below.
        Click(root.Find("show"));
        // The pointer is pressed and stays down, which brings up the item's tip.
        World.Input.MovePointer(0, root.Rect.OnScreen().Center, true);
        Until(() => GGUIWndIconToolTip.instance.isShow);
        var tip = Assert.Single(root.Find("place")!.Transform.Children).Object;
        Assert.True(tip.Active);
        // Neither tip is closed by hand: hiding the buttons alone has to take both away.
        root.Active = false;
        Frames(20);
        Assert.Equal((false, false), (tip.Active, GGUIWndIconToolTip.instance.isShow));
    }
}
