/*
 * Checks the camera that follows a target position from an offset of (-6, 8, -6). Each test
 * changes the target, distance, angle or look-at state, lets frames pass and compares the place
 * reached. The constructor lets 30 frames pass, so each test starts with the camera at rest.
 */
using System.Numerics;
using Client.Scenes;
using Engine;

namespace Tests;

public sealed class FollowCameraTests : CameraTest
{
    readonly KVPreCameraController _follower;

    public FollowCameraTests()
    {
        _follower = new SceneObject("follower").Add<KVPreCameraController>();
        _follower.setTargetPosition(Vector3.Zero);
        Frames(30);
    }

    Vector3 Place => _follower.Transform.Position;

    [Fact]
    public void A_short_way_is_even_and_a_long_one_takes_its_time()
    {
        Near(new Vector3(-6, 8, -6), Place);
        _follower.setTargetPosition(new Vector3(1.2f, 0, 0));
        // Five frames cover 0.6 of the 1.2, so ten would cover it all.
        Frames(5);
        Near(new Vector3(-6 + 0.6f, 8, -6), Place);
        Frames(6);
        Near(new Vector3(-4.8f, 8, -6), Place);

        _follower.setTargetPosition(new Vector3(21.2f, 0, 0));
        Time.Scale = 0;
        var before = Place;
        Frames(60);
        Assert.Equal(before, Place);
        Time.Scale = 1;
        // The way of 20 takes 17 frames, not counting those at time scale 0: after 16 it is just
        // short of 15.2.
        Frames(16);
        Assert.InRange(Place.X, 14.5f, 15.19f);
        Frames();
        Near(new Vector3(15.2f, 8, -6), Place);
    }

    [Fact]
    public void It_keeps_its_distance()
    {
        _follower.setMinBetweenTargetDistance(5);
        _follower.setBetweenTargetDistanceScale(0);
        Frames(30);
        Near(Vector3.Normalize(new Vector3(-6, 8, -6)) * 5, Place);
        _follower.rotate(180 * MathF.PI, 0);
        Frames(30);
        Near(Vector3.Normalize(new Vector3(6, 8, 6)) * 5, Place);
        _follower.rotate(0, 1000);
        Frames(30);
        // The climb stops at a height of 20. The offset's length is the root of 136, so at
        // distance 5 its side of 6 shrinks to about 2.57.
        var side = 5 * 6 / MathF.Sqrt(136);
        Near(Vector3.Normalize(new Vector3(side, 20, side)) * 5, Place);
    }

    [Fact]
    public void It_looks_at_what_it_is_told()
    {
        var target = new SceneObject("target").Transform;
        target.Position = new Vector3(10, 0, 0);
        var camera = _follower.Object.Add<Camera>();
        _follower.setTargetState(new KVCameraLookAtTargetState(target, Vector3.UnitY));
        Frames();
        Near(Vector3.Normalize(new Vector3(10, 1, 0) - Place), camera.Transform.Forward);
        // The state still holds the destroyed target; the next frame must not throw.
        target.Object.Destroy();
        Frames();
    }
}
