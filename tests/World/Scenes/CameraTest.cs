/*
 * Sets up the camera that the controllers steer and a driver that runs their frame checks in late
 * update, PTBCameraController first and then RTCameraController, so that a derived test only has
 * to let frames pass.
 */
using System.Numerics;
using Client.Scenes;
using Engine;

namespace Tests;

/// <summary>Base of the tests with a main camera that the game drives.</summary>
public abstract class CameraTest : WorldTest
{
    protected CameraTest()
    {
        Camera = new SceneObject("main camera").Add<Camera>();
        Main.setControlCamera(Camera);
        new SceneObject("driver").Add<Driver>();
    }

    protected static PTBCameraController Main => PTBCameraController.instance;

    protected Camera Camera { get; }

    /// <summary>
    /// The bound is strict, so a distance of exactly most fails.
    /// </summary>
    protected static void Near(Vector3 expected, Vector3 actual, float most = 1e-3f) =>
        Assert.True(Vector3.Distance(expected, actual) < most, $"{actual} instead of {expected}");

    public sealed class Driver : Behaviour, ILateUpdate
    {
        public override int Order => FrameOrder.MainCamera;

        public void LateUpdate()
        {
            Main.frameCheck();
            RTCameraController.frameCheckAvailableCamera();
        }
    }
}
