/*
 * Checks the camera offset that a device's motion gives, and the turning of FaceCamera objects by
 * the rotation held in FaceCameraMgr.
 */
using System.Numerics;
using Client.Scenes;
using Engine;

namespace Tests;

public sealed class GyroCameraTests : WorldTest
{
    static readonly Vector3 s_most = new(0.1f, 0.2f, 0);

    [Fact]
    public void A_device_held_still_shows_the_place_straight_again()
    {
        var gyro = new GyroCameraController(EGyroRotateType.ROTATE_RATE, s_most);
        // X is far past its limit and gives the full 0.1, while Y of -0.5 gives half of 0.2, with
        // its sign kept.
        World.Input.Acceleration = new Vector3(9, -0.5f, 0);
        Frames(1, 0.5);
        Assert.Equal(new Vector3(0.1f, -0.1f, 0), gyro.getExtraFocusPosition());
        // The acceleration stays as it was, so only passing time can bring the offset back to
        // zero.
        for (var i = 0; i < 4; i++)
        {
            Frames(1, 0.6);
            gyro.getExtraFocusPosition();
        }
        Frames(1, 0.5);
        Assert.Equal(Vector3.Zero, gyro.getExtraFocusPosition());

        World.Input.RotationRate = new Vector3(1, 2, 0);
        gyro.init(EGyroRotateType.ROTATE_RATE, s_most, 2, 2, 1);
        Frames(1, 0.5);
        Assert.Equal(new Vector3(0.2f, 0.2f, 0), gyro.getExtraFocusPosition());
    }

    [Fact]
    public void Pictures_turn_to_the_camera()
    {
        var sign = new SceneObject("sign") { Active = false };
        sign.Transform.LocalEuler = new Vector3(10, 0, 0);
        sign.Add<FaceCamera>();
        FaceCameraMgr.instance.setRotation(Angles.FromEuler(new Vector3(45, 30, 0)));
        sign.Active = true;
        var euler = sign.Transform.LocalEuler;
        // The sign keeps its own X of 10 and takes Y as 30 + 180 = 210; no frame runs after it is
        // activated.
        Assert.Equal((10, 210), (MathF.Round(euler.X, 2), MathF.Round(euler.Y, 2)));
    }
}
