/*
 * Runs the real frame loop with the city open and checks what UI widgets show of the 3D world:
 * dressed figures on a showcase stage, guises worn by scene figures, and a marker that follows a
 * building. Loading spans several frames, so tests start an action, pump frames through Until and
 * then inspect the scene. Staged and All read the live scene roots instead of asking the widget,
 * which also exposes objects left over after hiding.
 */
using System.Numerics;
using Client.Actors;
using Client.Devtools;
using Client.Features.City;
using Client.Player;
using Client.Scenes;
using Client.UI;
using Engine;
using Protocol;
using Tables;

namespace Tests;

/// <summary>What windows show of the 3D world, with the game's own content and the city behind it.</summary>
public sealed class FigureWidgetTests : UITest
{
    readonly FrameLoop _loop;

    sealed class Marker(GGUIMonoCommonTDFollower mono) : GGUIWndSubCommonTDFollower<GGUIMonoCommonTDFollower>(mono);

    /// <summary>
    /// The main window must be up before a test starts, as tests use the city's camera and
    /// buildings; the further ninety frames let the scene settle.
    /// </summary>
    public FigureWidgetTests()
    {
        _loop = new FrameLoop();
        PlaceViewer.Open("city");
        Until(static () => GGUIWndMain.instance.isShow);
        Frames(90);
    }

    static Camera View => PTBCameraController.instance.controlCamera!;

    /// <summary>
    /// With alsoUnseen the search takes in inactive objects too, which is how the visit test counts
    /// what hiding has merely switched off.
    /// </summary>
    static List<T> All<T>(bool alsoUnseen = false)
        where T : class => [.. World.Roots.SelectMany(root => root.GetInChildren<T>(alsoUnseen))];

    /// <summary>
    /// A figure counts once it has a mesh, so one that is still loading is not yet staged.
    /// </summary>
    static List<Figure> Staged =>
        [.. All<ShowcaseTemplateMono>().SelectMany(static set => set.Object.GetInChildren<Figure>()).Where(static one => one.Mesh != null)];

    /// <summary>
    /// Runs a frame between checks, and none if the condition already holds. Patience ends the wait
    /// with a failure when the condition stays unmet.
    /// </summary>
    void Until(Func<bool> isMet)
    {
        for (var patience = new Patience("it doesn't come"); !isMet(); _loop.RunFrame())
            patience.Check();
    }

    static GGUIWndCommonBodyTdShow MakeWidget(EShowcaseCameraType camera, bool hasImage = true)
    {
        var mono = Box("figure", null, 300, 500).Add<GGUIMonoCommonBodyTdShow>();
        mono.cameraType = camera;
        mono.td_show_stage = new GActorIndex(1, 1);
        mono.imageBodyAndBG = hasImage ? Box("image", mono.Object, 300, 500).Add<RawImage>() : null;
        return new GGUIWndCommonBodyTdShow(mono);
    }

    /// <summary>
    /// Loads the actor 400:11 and activates it before the search, because GetInChildren is called
    /// here without asking for inactive objects.
    /// </summary>
    Figure MakePerson()
    {
        var loading = GActorPrefabResObjCore.instance.loadObj(400, 11, new KVResObjSingleContainer());
        Until(() => loading.IsCompleted);
        loading.Result!.Active = true;
        return loading.Result.GetInChildren<Figure>().Find(static one => one.Person != null)!;
    }

    [Fact]
    public void The_page_shows_the_player_as_dressed_now_and_ten_visits_leave_nothing_behind()
    {
        // Each visit adds its camera and stage counts after closing. A set keeps equal pairs once,
        // so a single entry at the end means that no visit added to what the first one left.
        var counts = new HashSet<(int Cameras, int Sets)>();
        for (var visit = 0; visit < 10; visit++)
        {
            // Cycles of four and five keep the pair changing: visit 0 expects player_11, visit 4
            // player_15 and visit 5 player_21.
            var face = 1 + visit % 4;
            var fashion = 1 + visit % 5;
            ZRPlayer.instance.playerInfo.updatePlayerParam((int)EPlayerParam.PLAYER_CHAR_ID, face);
            ZRPlayer.instance.playerInfo.updatePlayerParam((int)EPlayerParam.FASHIONID, fashion);
            PlayerEffectSerializeInfo.readEffect("C_UI_MAIN_NODE_SHOW:HOTFIX_PAGE:win_exchange")!.dealEffect();
            Until(static () => Staged.Count > 0 && UITree.Find("win_exchange/loading") == null);
            Assert.Equal($"player_{face}{fashion}", Assert.Single(Staged).Person!.Name);

            ZRGUIQueueMgr.instance.DoUIRollBackByEsc();
            Until(static () => UITree.Find("win_exchange") == null && GGUIWndMain.instance.isShow);
            // After closing, the city camera must be the one running camera; a showcase camera
            // still running would make Assert.Single fail.
            Assert.Equal((View, 0), (Assert.Single(All<Camera>(), static camera => camera.IsRunning), Staged.Count));
            counts.Add((All<Camera>(alsoUnseen: true).Count, All<ShowcaseTemplateMono>(alsoUnseen: true).Count));
        }
        Assert.Single(counts);
    }

    [Fact]
    public void A_head_with_a_rig_of_its_own_does_what_the_body_does()
    {
        var isDone = false;
        MakeWidget(EShowcaseCameraType.MainCamera).showWnd(fashionId: 2, faceId: 3, () => isDone = true);
        Until(() => isDone);
        var head = Assert.Single(Staged);

        // The animation is played on the leader while the head's own rig is read, so the assertion
        // holds only if the head follows. Thirty frames are half a second, the middle of the
        // accepted 0.4 to 0.6.
        head.Leader!.Object.Get<Animator>()!.Play("bow");
        Frames(30);
        var bow = head.Rig!.Find("bow")!;
        Assert.InRange(head.Current.Frame, bow.FrameAt(0.4f), bow.FrameAt(0.6f));
    }

    /// <summary>
    /// The cases are a render texture camera without an image, a camera type of Any, and a fashion
    /// with nothing to show. The callback must still come exactly once, and before showWnd returns,
    /// since no frame runs before the assertion.
    /// </summary>
    [Theory]
    [InlineData(EShowcaseCameraType.RTCamera, false, 1)]
    [InlineData(EShowcaseCameraType.Any, true, 1)]
    [InlineData(EShowcaseCameraType.RTCamera, true, 99)]
    public void Who_can_be_shown_nothing_is_told_all_the_same(EShowcaseCameraType camera, bool hasImage, long fashion)
    {
        var told = 0;
        MakeWidget(camera, hasImage).showWnd(fashion, 1, () => told++);
        Assert.Equal((1, 0), (told, Staged.Count));
    }

    [Fact]
    public void A_soft_picture_is_taken_once_and_its_size_holds_until_the_widget_is_hidden()
    {
        Camera.IsSmooth = true;
        var widget = MakeWidget(EShowcaseCameraType.RTCamera);
        var isDone = false;
        widget.setRenderTextureSetting(new(64, 32));
        widget.enableBlurOnce(2, 2, 1);
        widget.showWnd(new GActorIndex(100, 101), onAllDone: () => isDone = true);
        Until(() => isDone);
        // The requested width of 64 is halved by the blur to 32. The camera is off because the
        // blurred picture is taken once and then kept.
        Assert.Equal((32, false), (widget.wnd.imageBodyAndBG!.Texture!.Width, widget.getCamera()!.Enabled));

        widget.hideWnd();
        Assert.Null(widget.wnd.imageBodyAndBG.Texture);
        widget.showWnd(new GActorIndex(100, 101));
        // Hiding dropped the requested size, so the texture takes the 300 of the image box. It is
        // there right after showWnd, before the figure has loaded.
        Assert.Equal(300, widget.wnd.imageBodyAndBG.Texture!.Width);
    }

    [Fact]
    public void A_figure_is_seen_only_as_whom_it_stands_for_and_then_as_itself_again()
    {
        var figure = MakePerson();
        var own = figure.Person;
        Guise.Wear(figure.Object, new GActorIndex(400, 41));
        // Checked on every frame of the wait: the figure may be enabled only once its person has
        // changed, so its own looks must not show while the guise loads.
        Until(() =>
        {
            Assert.Equal(figure.Person != own, figure.Enabled);
            return figure.Enabled;
        });
        Assert.Equal("player_41", figure.Person!.Name);
        // Taking the guise off needs no loading, so person and visibility are back at once, with
        // no frame in between.
        Guise.Wear(figure.Object, null);
        Assert.Equal((own, true), (figure.Person, figure.Enabled));
    }

    [Fact]
    public void Who_stands_for_the_player_changes_clothes_with_them()
    {
        var figure = MakePerson();
        figure.Object.Add<PlayerGuise>();
        ZRPlayer.instance.playerInfo.updatePlayerParam((int)EPlayerParam.FASHIONID, 5);
        // The name joins face and fashion: face 1 stays and the new fashion 5 gives player_15,
        // without a further call on the figure.
        Until(() => figure.Person!.Name == "player_15");
    }

    [Fact]
    public void Nobody_is_seen_in_the_place_of_another()
    {
        var widget = MakeWidget(EShowcaseCameraType.RTCamera);
        widget.wnd.td_show_stage = new GActorIndex(1, 26);
        var isDone = false;
        var seen = new List<string>();
        widget.showWnd(new GActorIndex(100, 101), new CommonAssetPathInfo("rooms.qpk", "terrace"), onAllDone: () => isDone = true);
        Until(() => isDone);
        seen.Add(OnStage());

        isDone = false;
        widget.showWnd(new GActorIndex(100, 102), new CommonAssetPathInfo("rooms.qpk", "moon_court"), onAllDone: () => isDone = true);
        // The stage is sampled on each frame on which the camera draws, including the last. A mix
        // such as actor 101 in moon_court, or an empty stage, would add a third distinct entry and
        // fail.
        Until(() =>
        {
            if (widget.getCamera()!.Enabled)
                seen.Add(OnStage());
            return isDone;
        });
        Assert.Equal(
            [
                "Showcase_Actor_100:101, Showcase_Prop_rooms.qpk:terrace",
                "Showcase_Actor_100:102, Showcase_Prop_rooms.qpk:moon_court",
            ],
            seen.Distinct());

        static string OnStage()
        {
            // Actor places come before prop places, which fixes the order of the names in the
            // expected texts.
            var places = All<ShowcaseTemplateMono>().SelectMany(static set => set.actorPlaceholders.Concat(set.propPlaceholders));
            return string.Join(", ", places.SelectMany(static place => place.Children).Select(static one => one.Object.Name));
        }
    }

    [Fact]
    public void A_follower_stays_on_its_building_while_the_city_is_dragged_and_hides_behind_the_camera()
    {
        var building = CityBuildingPosMgr.instance.getBuildingPosMono(ECityBuilding.ARENA)!.Transform;
        var mono = new SceneObject("marker", Root.Object).Add<GGUIMonoCommonTDFollower>();
        mono.goFollowRoot = mono.Object;
        var marker = new Marker(mono);
        marker.setShowData(building);

        var start = View.ToCanvas(building.Position);
        // The first step presses at the origin and the rest drag. The marker is compared after
        // every step, so lagging behind the moving camera fails even if it would catch up later.
        for (var step = 0; step < 12; step++)
        {
            Point(step * 20, step * 15, down: true);
            Assert.Equal(0, Vector3.Distance(View.ToCanvas(building.Position), mono.Transform.Position), 0.1f);
        }
        Assert.True(Vector3.Distance(start, mono.Transform.Position) > 100);

        var behind = new SceneObject("behind").Transform;
        // A point straight behind the camera would project to the middle of the screen if its
        // depth were ignored, so the marker has to be moved out of the canvas on purpose.
        behind.Position = View.Transform.Position - View.Transform.Forward;
        marker.setShowData(behind);
        Frames();
        Assert.False(Root.Rect.LocalRect.Contains(new Vector2(mono.Transform.Position.X, mono.Transform.Position.Y)));
    }
}
