using System.Numerics;
using Client.Devtools;
using Engine;

namespace Tests;

/// <summary>Base of the tests of the developers' windows. Places are from the upper left corner.</summary>
public abstract class DeveloperWindowTest : PumpTest
{
    protected DeveloperWindowTest() => Stage.enterStage();

    protected _AKVBaseGuiStage Stage { get; } = new PlainStage();

    protected static void Point(float x, float y, bool down = false)
    {
        World.Input.MovePointer(0, new Vector2(x, World.Device.ScreenSize.Y - y), down);
        Frames();
    }

    sealed class PlainStage() : _AKVBaseGuiStage(0)
    {
        protected override void _init() { }
        protected override void _onEnterStage() { }
        protected override void _onQuitStage() { }
    }
}
