/*
 * Drives the client's city scene frame by frame and checks what a player would see and touch. The
 * constructor opens the city and runs frames until the main window shows, and since xUnit builds a
 * new instance for each test, every test starts from a freshly opened city. Tests then act through
 * the client's singletons or through taps, let a number of frames pass so that windows and
 * animations settle, and read the state back. Levels are written straight into the player's
 * parameters, and windows are closed through the UI queue's roll back.
 */
using System.Numerics;
using Client.App;
using Client.Devtools;
using Client.Features.City;
using Client.Features.Profile;
using Client.Features.Stores;
using Client.Player;
using Client.Scenes;
using Client.UI;
using Engine;
using Protocol;

namespace Tests;

/// <summary>The city as players see it, with all its content.</summary>
public sealed class CityTests : UITest
{
    public CityTests()
    {
        // Registration, the language database and the place come before the first frame, because
        // the loop below already draws the main window from them.
        Registration.Register(Declared.Registry);
        GGUILanguageSqlite.instance.initDB();
        PlaceViewer.Open("city");
        var loop = new FrameLoop();
        // The number of frames until the main window shows isn't fixed, so frames run until it
        // does, with the patience checked after each. The 90 frames that follow let the city
        // settle before a test measures or taps.
        for (var patience = new Patience("the city doesn't come"); !GGUIWndMain.instance.isShow; loop.RunFrame())
            patience.Check();
        Frames(90);
    }

    static MoveAndClickInputDealer City => GTDAddSceneCity.instance.inputDealer!;
    static Camera View => PTBCameraController.instance.controlCamera!;

    [Fact]
    public void A_steady_frame_allocates_nothing_and_draws_in_few_calls()
    {
        // The lambda is static, so it captures nothing and adds no closure of its own to the bytes
        // counted.
        Assert.Equal(0, Allocated(static () => Frames(20)));
        // The lower bound matters as much as the upper one: a frame that drew next to nothing
        // would otherwise pass as a cheap one.
        Assert.InRange(World.Device.Graphics3D.Counts.DrawCalls, 10, 120);
    }

    [Fact]
    public void Every_building_has_a_name_that_stays_on_it_and_leads_into_it()
    {
        // GetValues sorts by value, so Skip(1) leaves out the lowest member and the loop visits
        // the others.
        foreach (var building in Enum.GetValues<ECityBuilding>().Skip(1))
        {
            var place = CityBuildingPosMgr.instance.getBuildingPosMono(building)!.Transform.Position;
            // The camera is set at ground height, whatever the height of the building's own
            // position, and two frames let the label follow it.
            City.setCameraPos(place with { Y = 0 });
            Frames(2);
            var name = GGUIWndMain.instance.getUIRectBuildingWnd(building);
            var stands = View.ToCanvas(place);
            // The building's position projected to the canvas has to meet the centre of its label
            // within 0.1 canvas units.
            Assert.Equal(0, Vector2.Distance(new Vector2(stands.X, stands.Y), name.Center), 0.1f);

            // What the player hasn't reached is shown from afar, and the rest is entered.
            var city = ZRGUIQueueMgr.instance._lastNode;
            // The queue's last node is remembered before the tap, so any other node afterwards
            // proves that the building led somewhere, be it a preview or the place itself.
            Tap(name.Center.X, name.Center.Y);
            Frames(10);
            Assert.True(ZRGUIQueueMgr.instance._lastNode != city, $"{building} is closed");
            FinishLoading(10);
            // Going back returns to the city, and the longer wait lets it load before the next
            // building is looked up.
            ZRGUIQueueMgr.instance.DoUIRollBackByEsc();
            FinishLoading(150);
        }
    }

    [Fact]
    public void A_preview_gives_the_city_back_as_it_was_however_soon_it_is_closed()
    {
        var harem = CityBuildingPosMgr.instance.getBuildingPosMono(ECityBuilding.CHILD);
        var locked = ZRPlayer.instance.funcUnlockComp.getFuncUnlockInfo(EFunctionType.ADULT)!;
        // A tall window shows more than the camera is told.
        World.Device.Resize(540, 1100);
        Frames(2);
        City.setCameraPos(new Vector3(3, 0, 5));
        Frames(2);
        // Place and size are read after the resize and the move have had their frames, so they are
        // what each preview below has to restore.
        var place = City.cameraPos;
        var size = View.OrthographicSize;
        // Zero frames closes the preview before it has run at all, 1 and 10 close it early, and 60
        // leaves it time to settle. The four rounds share one city, so a small drift left by one
        // would add up in the next.
        foreach (var frames in new[] { 0, 1, 10, 60 })
        {
            ZRGUIQueueMgr.instance.AddNode(new GQueueAddNodeFunctionPreview(locked, harem));
            Frames(frames);
            ZRGUIQueueMgr.instance.DoUIRollBackByEsc();
            Frames(60);
            Assert.True(City.enable);
            Assert.Equal(0, Vector3.Distance(place, City.cameraPos), 0.01f);
            Assert.Equal(size, View.OrthographicSize, 0.01f);
        }
    }

    [Fact]
    public void A_promotion_names_what_it_opens_once_and_nothing_that_has_been_used()
    {
        // The promotion from 1 to 4 and the visit to the store both happen inside the scope. The
        // level window is read after the scope has ended, and by then the store has been used, so
        // the expected text doesn't name it.
        using (var battle = new Scope())
        {
            battle.TakeEyes();
            ZRPlayer.instance.playerInfo.updatePlayerParam((int)EPlayerParam.LEVEL, 1);
            // The result is dropped. The call stands between the two levels so that 1 counts as
            // the last level known when 4 arrives.
            ZRPlayer.instance.playerInfoComp.getPlayerLastLevel();
            ZRPlayer.instance.playerInfo.updatePlayerParam((int)EPlayerParam.LEVEL, 4);
            QXGame.instance.enterUIMainNodeShow(EMainNodeEffectOp.STORE);
            Frames(60);
            ZRGUIQueueMgr.instance.DoUIRollBackByEsc();
            Frames(60);
        }
        Frames(60);
        Assert.Equal("Opens Levy, Chat, Friends, Star Altar, Consorts", GGUIWndPlayerAutoLevelUp.instance.wnd.texUnlockTip.Text);
        ZRGUIQueueMgr.instance.DoUIRollBackByEsc();
        Frames(60);
        // What the level window has named must not be announced again by a window of its own.
        Assert.False(GGUIWndNewFunctionUnlock.instance.isShow);
    }

    [Fact]
    public void A_page_that_was_asked_for_before_a_promotion_came_does_not_hide_it_for_good()
    {
        var player = ZRPlayer.instance;
        player.playerInfo.updatePlayerParam((int)EPlayerParam.LEVEL, 1);
        player.playerInfoComp.getPlayerLastLevel();
        player.playerInfo.updatePlayerParam((int)EPlayerParam.LEVEL, 4);
        Frames(30);
        // The store is asked for 30 frames after the promotion, while its window may still be on
        // the way, so the two compete for the queue.
        QXGame.instance.enterUIMainNodeShow(EMainNodeEffectOp.STORE);
        Frames(120);
        Assert.Equal((true, true), (GGUIWndStoreMain.instance.isShow, GGUIWndPlayerAutoLevelUp.instance.isShow));
        ZRGUIQueueMgr.instance.DoUIRollBackByEsc();
        Frames(60);
        // One step back has to close the level window and also clear the new level, or it would be
        // celebrated again.
        Assert.Equal((false, false), (GGUIWndPlayerAutoLevelUp.instance.isShow, player.playerInfoComp.HasNewLevel));
    }

    [Fact]
    public void Whatever_opens_on_the_way_to_level_20_is_told_once()
    {
        var player = ZRPlayer.instance;
        player.playerInfo.updatePlayerParam((int)EPlayerParam.LEVEL, 1);
        player.playerInfoComp.getPlayerLastLevel();
        // The list is refreshed at level 1 before it is read, so that it holds what is locked at
        // that level and not what an earlier level had opened.
        player.funcUnlockComp.refreshFuncUnlockList();
        var locked = new List<FuncUnlockInfo>();
        player.funcUnlockComp.AddRangeFuncUnlockList(locked, static function => !function.isUnloock);
        var told = new List<string>();
        // Levels rise one at a time, since a jump would merge several promotions into one window
        // and leave the levels between unchecked.
        for (var level = 2; level <= 20; level++)
        {
            player.playerInfo.updatePlayerParam((int)EPlayerParam.LEVEL, level);
            Frames(30);
            Assert.True(GGUIWndPlayerAutoLevelUp.instance.isShow, $"nobody celebrates level {level}");
            var opened = GGUIWndPlayerAutoLevelUp.instance.wnd.texUnlockTip.Text;
            // "Opens Levy, Chat" becomes Levy and Chat. An empty text adds nothing, because empty
            // entries are removed.
            told.AddRange(opened.Replace("Opens ", "").Split(", ", StringSplitOptions.RemoveEmptyEntries));
            ZRGUIQueueMgr.instance.DoUIRollBackByEsc();
            // Sixty frames run before each look, both at the start and after each closed window,
            // so an announcement that follows another is still found.
            for (Frames(60); GGUIWndNewFunctionUnlock.instance.isShow; Frames(60))
            {
                told.Add(GGUIWndNewFunctionUnlock.instance.wnd.txtTitle.Text.Replace("Now Open: ", ""));
                ZRGUIQueueMgr.instance.DoUIRollBackByEsc();
            }
        }
        // Both sides are sorted, so the order of telling is free, but a function told twice or not
        // at all makes the lists differ.
        Assert.Equal(locked.Select(static function => function.funcName).Order(), told.Order());
    }

    [Fact]
    public void What_is_touched_on_the_screen_never_reaches_the_ground()
    {
        // The arena lies under the menu, and is neither entered nor dragged.
        City.setCameraPos(CityBuildingPosMgr.instance.getBuildingPosMono(ECityBuilding.ARENA)!.Transform.Position + new Vector3(0, 0, 11));
        Frames(2);
        var before = City.cameraPos;
        // The canvas has its origin in the middle, so the lower edge is at minus half the height,
        // and 80 above it lies the menu.
        var bottom = -Root.Rect.Height / 2 + 80;
        // The finger goes down on the menu and is dragged up and right in steps of 40, well out of
        // the menu, before it is lifted at 400. The ground must ignore the whole gesture because
        // of where it began.
        Point(0, bottom, down: true);
        for (var i = 0; i < 10; i++)
            Point(i * 40, bottom + i * 40, down: true);
        Point(400, bottom + 400);
        Frames(30);
        Assert.Equal((false, before), (GGUIWndFunctionPreview.instance.isShow, City.cameraPos));
    }

    [Fact]
    public void The_column_of_buttons_folds_where_it_was_unfolded()
    {
        var bar = GGUIWndMainPlayer.instance.wnd.mainSidebar;
        var folded = bar.sidebarBg!.Height;
        // The position is read once and tapped twice, so the second tap folds the column only if
        // the button stayed where it was.
        var button = bar.btnSpread.Rect.Position;
        Tap(button.X, button.Y);
        Frames(60);
        Assert.True(bar.sidebarBg.Height > folded);
        Tap(button.X, button.Y);
        Frames(60);
        Assert.Equal(folded, bar.sidebarBg.Height);
    }

    /// <summary>
    /// Top 20, bottom 30, 80 per button and 10 between two: 3 buttons need 20 + 240 + 20 + 30 =
    /// 310. Beyond needSroll the height stops growing, so 7 count as 5: 20 + 400 + 40 + 30 = 490.
    /// With none, no gap is subtracted and 50 remains.
    /// </summary>
    [Theory]
    [InlineData(3, 310)]
    [InlineData(7, 490)]
    [InlineData(0, 50)]
    public void The_column_of_buttons_is_as_high_as_they_need(int buttons, float height)
    {
        var mono = new SceneObject("sidebar", Root.Object).Add<GGUIMonoMainSidebar>();
        mono.btnHeight = 80;
        mono.btnSpace = 10;
        mono.top = 20;
        mono.bottom = 30;
        mono.needSroll = 5;
        mono.btnSpread = mono.Object;
        Assert.Equal(height, new GGUIWndMainSidebar(mono).calculateHeight(buttons));
    }
}
