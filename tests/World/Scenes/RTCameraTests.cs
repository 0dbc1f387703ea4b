/*
 * Checks how RTCameraController instances are lent out, what happens to their textures, and how a
 * showcase places them. An instance is taken with getAvailableInstance, given a texture by init
 * and returned by hideCamera, which also makes it available again.
 */
using System.Numerics;
using Client.App;
using Client.Scenes;
using Engine;

namespace Tests;

public sealed class RTCameraTests : CameraTest
{
    [Fact]
    public void A_camera_belongs_to_its_window_until_that_is_closed()
    {
        var first = RTCameraController.getAvailableInstance();
        var second = RTCameraController.getAvailableInstance();
        // Being handed out is enough to count as taken; neither has been given a texture yet.
        Assert.NotSame(first, second);
        first.init(new RenderTextureDescriptor(400, 300));
        first.enableBlur(2, 2, 2);
        first.pauseBlur();
        // The blurred picture has a quarter of each side, 400 to 100 and 300 to 75, and pausing
        // keeps it.
        Assert.Equal(new Vector2(100, 75), first.renderTexture!.Size);
        // Its still picture is shown somewhere.
        Assert.NotSame(first, RTCameraController.getAvailableInstance());
        Assert.NotEqual(0, first.renderTexture.Handle);

        first.disableBlur();
        // Ending the blur restores the full size without another init.
        Assert.Equal(new Vector2(400, 300), first.renderTexture.Size);
        first.hideCamera();
        Assert.Null(first.getRenderTexture());
        Assert.Same(first, RTCameraController.getAvailableInstance());
    }

    [Fact]
    public void Textures_are_given_back()
    {
        var camera = RTCameraController.getAvailableInstance();
        // Counted before init, so that the picture and whatever the blur needs must both be gone
        // after hideCamera.
        var before = World.Device.Graphics.TextureCount;
        // Without one it must not draw over the game.
        camera.showCamera();
        Assert.False(camera.controlCamera!.Enabled);
        camera.init();
        camera.enableBlur(2, 1, 9);
        Assert.Equal(new Vector2(16, 16), camera.renderTexture!.Size);
        camera.hideCamera();
        Assert.Equal(before, World.Device.Graphics.TextureCount);
    }

    [Fact]
    public void A_showcase_places_it_by_its_own_camera()
    {
        var stage = new SceneObject("stage");
        stage.Transform.Position = new Vector3(100, 0, 0);
        stage.Transform.LocalEuler = new Vector3(0, 90, 0);
        var data = new CameraData
        {
            localPosition = new Vector3(0, 1, -5),
            euler = new Vector3(0, 90, 0),
            fieldOfView = 25,
            farClipPlane = 50,
        };
        var camera = RTCameraController.getAvailableInstance();
        camera.init();
        camera.setDataTo(stage.Transform, data);
        camera.showCamera();
        Frames(2);
        // The stage's quarter turn carries the local offset of -5 along Z to -5 along X, hence 100
        // - 5 = 95.
        Near(new Vector3(95, 1, 0), camera.controlCamera!.Transform.Position);
        // The angles are taken as the world's: added to the stage's own 90 degrees they would make
        // the camera look along -Z.
        Near(Vector3.UnitX, camera.controlCamera.Transform.Forward);
        Assert.Equal((25, 50), (camera.controlCamera.FieldOfView, camera.controlCamera.Far));
    }
}
