/*
 * Follows the main camera from the city to a showcase stage and back. The stage unloads the city
 * while it borrows the camera, and hiding it must restore the city, the camera's settings and the
 * dragging. Both runs do the same, except that in one a page has already asked for the city when
 * the stage is hidden.
 */
using System.Numerics;
using Client.Devtools;
using Client.Features.City;
using Engine;

namespace Tests;

public sealed class MainCameraShowcaseTests : UITest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_stage_takes_the_place_of_the_city_and_gives_it_back_to_be_dragged(bool pageAsksForCity)
    {
        PlaceViewer.Open("city");
        Until(static () => GGUIWndMain.instance.isShow);
        // Lets the city's camera come to rest, since its values are compared exactly at the end.
        Frames(90);
        var camera = PTBCameraController.instance.controlCamera!;
        var before = (camera.Transform.Position, camera.IsOrthographic, camera.Near, camera.Far);

        GGUIWndMain.instance.hideWnd();
        var stage = ShowcaseMgr.getAvailableInstance();
        var figure = (SceneObject?)null;
        // The null leaves the first place empty, so the only figure stands at the second.
        ShowcaseUtil.putMainCameraAt(stage, new(1, 3), [null, new(100, 101)], actorDealer: (actor, _) => figure = actor);
        Until(() => stage.isLoaded);
        Assert.Null(GTDSceneMain.instance.Current);
        stage.moveCameraTo(PTBCameraController.instance, 1);
        Frames(40);
        Assert.InRange(
            Vector3.Distance(camera.Transform.Position, stage.templateMono!.cameraPlaceholders[1].Transform.Position),
            0,
            0.001f);
        // The origin is at the feet; one unit up the tap meets the body.
        var chest = camera.ToCanvas(figure!.Transform.Position + Vector3.UnitY);
        Tap(chest.X, chest.Y);
        Assert.True(figure.Get<ShowcaseActorMono>()!.actorAnimator!.IsInTransition);

        // Asked before the stage is hidden but shown after it, so the request overlaps the stage's
        // own return to the city.
        var request = pageAsksForCity ? GTDSceneMain.instance.Ask(GTDAddSceneCity.instance) : null;
        ShowcaseUtil.hideShowcaseMgr(stage, EShowcaseCameraType.MainCamera);
        request?.Show();
        Frames(10);
        Assert.Equal(before, (camera.Transform.Position, camera.IsOrthographic, camera.Near, camera.Far));
        // Equal values would not prove that the map controls the camera again; a drag does.
        for (var x = 0; x < 400; x += 40)
            Point(x, 0, down: true);
        Assert.NotEqual(before.Position, camera.Transform.Position);
    }

    static void Until(Func<bool> isMet)
    {
        var loop = new FrameLoop();
        // The condition is tested first, so one that already holds runs no frame.
        for (var patience = new Patience(); !isMet(); loop.RunFrame())
            patience.Check();
    }
}
