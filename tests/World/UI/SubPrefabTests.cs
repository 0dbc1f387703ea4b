/*
 * Tests the components that load templates into a slot when conditions, costs or levels allow it.
 * Most tests fill a component while its object is inactive and then activate it, so that it starts
 * with its full list. After some frames they compare the names of the active children, or the
 * calls that effects made.
 */
using Client.Config;
using Client.Player;
using Client.UI;
using Engine;
using Protocol;
using Tables;

namespace Tests;

public sealed class SubPrefabTests : PumpTest
{
    /// <summary>
    /// An empty group "()" holds and its negation "!()" does not, so a test can set either outcome
    /// without any player data.
    /// </summary>
    static PlayerConditionGroupObj Condition(bool holds) => PlayerConditionGroupObj.readConditionGroupList(holds ? "()" : "!()", "");

    [Fact]
    public void A_slot_shows_the_first_templates_whose_conditions_hold()
    {
        var slot = new SceneObject("slot", UIRoot.Current.Object).Add<GGUICustomMonoConditionPrefab>();
        slot.Object.Active = false;
        // With room for two, "a" fails and takes no place, "b" and "c" are shown, and "d" is one
        // too many.
        slot.maxLoadCount = 2;
        foreach (var name in new[] { "a", "b", "c", "d" })
            slot.loadInfoList.Add(
                new()
                {
                    assetPath = "gui/test.qpk",
                    wndObjName = name,
                    parentObj = slot.Object,
                    conditionGroup = Condition(name != "a"),
                });
        slot.Object.Active = true;
        Assert.Equal("b c", Shown());

        slot.loadInfoList[0].conditionGroup = Condition(true);
        // The conditions are looked at again only on this message. Now "a" and "b" are the first
        // two, so "c" goes. The result reads "b a" because children stand in the order in which
        // they were loaded, and "b" was there before.
        WinMsg.SendMsg(WinMsgType.CUSTOM_RELOAD);
        Assert.Equal("b a", Shown());

        slot.Object.Active = false;
        Assert.Equal("", Shown());

        string Shown()
        {
            Frames(2);
            return string.Join(' ', slot.Transform.Children.Where(static one => one.Object.Active).Select(static one => one.Object.Name));
        }
    }

    /// <summary>
    /// With 5 crystals in the purse, id 0 has no table row, 1 fails its condition and 2 costs 9. Id
    /// 3 costs exactly 5 and is taken, so the price may use up the whole purse. Id 4 is free but
    /// comes too late, as the slot shows one.
    /// </summary>
    [Fact]
    public void A_slot_of_remote_effects_shows_the_first_that_the_player_may_have_and_can_pay()
    {
        GRefdataCoreMgr.instance.ReadAll(static name =>
            name == "remote_effect"
                ? "id\tclient_condition\tcost_item_list\n1\t!()\n2\t()\tCURRENCY-1:9\n3\t()\tCURRENCY-1:5\n4\t()"u8
                : default);
        ZRPlayer.instance.rescourceComp.setValue(ECurrency.CRYSTAL, 5);
        var slot = new SceneObject("slot", UIRoot.Current.Object) { Active = false }.Add<GGUICustomMonoRemoteEffectPrefab>();
        for (var id = 0; id <= 4; id++)
            slot.loadInfoList.Add(
                new()
                {
                    assetPath = "gui/test.qpk",
                    wndObjName = $"effect{id}",
                    parentObj = slot.Object,
                    remoteEffectId = id,
                });
        slot.Object.Active = true;
        Frames(2);
        Assert.Equal("effect3", Assert.Single(slot.Transform.Children).Object.Name);
    }

    [Fact]
    public void Effects_that_run_by_themselves_keep_to_their_conditions_and_their_number()
    {
        // Notes each function that an effect asks for. The answer false keeps it from being
        // opened, so the list shows which effects were run and nothing else happens on screen.
        QXGame.instance.IsFuncUnlocked = function =>
        {
            Calls.Add($"{function}");
            return false;
        };
        var widget = new SceneObject("widget", UIRoot.Current.Object) { Active = false }.Add<GGUICustomMonoPlayerEffectListBtn>();
        // HERO fails its condition and does not use up one of the two places, so ARENA still runs
        // and CHAT does not. The three frames also show that the effects are not repeated each
        // frame.
        widget.maxCount = 2;
        foreach (var place in new[] { "BAG", "HERO", "ARENA", "CHAT" })
            widget.autoPlayerEffectList.Add(
                new() { playerEffectStr = "C_UI_MAIN_NODE_SHOW:" + place, conditionStr = place == "HERO" ? "!()" : "()" });
        widget.Object.Active = true;
        Frames(3);
        Assert.Equal(["BAG", "ARENA"], Calls);
    }

    [Fact]
    public void A_template_is_made_once_and_the_last_word_on_it_counts()
    {
        var parent = new SceneObject("parent", UIRoot.Current.Object);
        var map = new GGUICommonSubPrefabWndLazyLoadingMap(parent);
        var told = 0;
        // Both calls come before the template is loaded: it is made once, but each caller is told.
        // "b" is hidden again while it is loading, and must not appear when the load is done.
        map.showItem("gui/test.qpk", "a", _ => told++);
        map.showItem("gui/test.qpk", "a", _ => told++);
        map.showItem("gui/test.qpk", "b");
        map.hideItem("gui/test.qpk", "b");
        Frames(3);
        var shown = parent.Transform.Children.Where(static one => one.Object.Active).Select(static one => one.Object.Name);
        Assert.Equal((2, "a"), (told, string.Join(' ', shown)));

        map.discard();
        Frames(2);
        Assert.Empty(parent.Transform.Children);
    }

    /// <summary>
    /// The level itself already opens the lock: 5 is enough for an unlock level of 5, 4 is not. The
    /// tip is filled in either way.
    /// </summary>
    [Theory]
    [InlineData(4, false)]
    [InlineData(5, true)]
    public void A_lock_opens_at_its_level_and_tells_what_is_missing(int level, bool isOpen)
    {
        GRefdataCoreMgr.instance.ReadAll(static name => name == "simp_unlock" ? "id\tunlock_level\tunlock_tip\n3\t5\tat five"u8 : default);
        ZRPlayer.instance.context.Player = new Level(level);
        var mono = new SceneObject("lock", UIRoot.Current.Object).Add<GGUISimpleUnlockData>();
        mono.simpleUnlockId = 3;
        mono.btnLockClick = new SceneObject("click", mono.Object);
        mono.listLockShow.Add(new SceneObject("locked", mono.Object));
        mono.listUnlockShow.Add(new SceneObject("open", mono.Object));
        mono.txtUnlockTip = new SceneObject("tip", mono.Object).Add<Label>();
        // The dealer reads the fields of the component when it is made, so all of them are set
        // before this.
        var dealer = new GGUISimpleUnlockDealer(mono);
        Assert.Equal((isOpen, !isOpen, "at five"), (mono.listUnlockShow[0].Active, mono.listLockShow[0].Active, mono.txtUnlockTip.Text));
        dealer.discard();
    }

    sealed class Level(int level) : IPlayerState
    {
        public long Value(EPlayerValueType type) => type == EPlayerValueType.LVL ? level : 0;
    }
}
