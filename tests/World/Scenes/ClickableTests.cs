/*
 * Checks how things in the place answer touches and how what follows the camera is loaded and
 * cleared. The first test puts clickable things into the world, touches them at points of the
 * screen and compares the hooks that ran, in order, through a list it shares with the door. The
 * second watches the children of the view's transform.
 */
using System.Numerics;
using System.Text;
using Client.Scenes;
using Client.UI;
using Engine;

namespace Tests;

public sealed class ClickableTests : PlaceTest
{
    T Put<T>(string name, float x) where T : Behaviour, new()
    {
        // What is hit may lie below what listens.
        var thing = new SceneObject(name);
        thing.Transform.Position = new Vector3(x, 0, 0);
        new SceneObject("roof", thing).Add<BoxCollider>();
        return thing.Add<T>();
    }

    [Fact]
    public void A_building_hears_the_finger_and_says_why_it_is_shut()
    {
        GameInputListener.instance.setDefaultInputDealer(new PressAndUnpressInputDealer(Row(), enableScale: false));
        Put<Door>("door", 0).Calls = Calls;
        var gate = Put<TDClickMonoCityCustomEffect>("gate", 2);
        gate.clickConditionStr = "CS_PARAM:LEVEL:5:9";
        gate.cantClickTipKey = "#1_locked";
        Frames(10);

        Touch(270, 480);
        LetGo();
        Assert.Equal(["press", "click", "release"], Calls);
        Frames();
        Calls.Clear();
        Touch(270, 480);
        // Moving 70 along x before letting go makes this a drag, so no click is expected. The
        // release at the head of the list below belongs to the tap before.
        Touch(200, 480);
        Frames(20);
        LetGo();
        // The last one is let go once more, in case its release was missed.
        Assert.Equal(["release", "press", "drag", "release"], Calls);

        Frames(30);
        // The queue must be empty first, or the single node below would not prove that the tap on
        // the shut gate made it.
        Assert.Empty(ZRGUIQueueMgr.instance.Nodes);
        var place = View.WorldToScreen(gate.Transform.Position);
        Touch(place.X, place.Y);
        LetGo();
        Assert.Single(ZRGUIQueueMgr.instance.Nodes);
    }

    [Fact]
    public void Weather_stays_before_the_camera_until_the_place_is_left()
    {
        Pack(Path.Combine(Packaged, "game"), ("sfx/sfx_1.qpk", bundle =>
        {
            bundle.Add("sfx_1_1", "object", Encoding.UTF8.GetBytes("<rain/>"));
            bundle.Add("sfx_1_2", "object", Encoding.UTF8.GetBytes("<snow/>"));
        }));
        var weather = TDSceneFollowGoMgr.instance;
        weather.loadAllFollowGo([new() { mainId = 1, subId = 1 }, null]);
        Until(() => View.Object.Find("rain") != null || View.Transform.Children.Count > 0);
        weather.clearAllFollowGo();
        Assert.Empty(View.Transform.Children);
        // It comes too late.
        weather.loadAllFollowGo([new() { mainId = 1, subId = 2 }]);
        // No frame passes between loading and clearing, so the snow is still on its way. The 30
        // frames after it would let it turn up if clearing had not called it off.
        weather.clearAllFollowGo();
        Frames(30);
        Assert.Empty(View.Transform.Children);
    }

    sealed class Door : _ATDPressDragStartMono
    {
        public List<string> Calls = [];

        protected override void _onPress() => Calls.Add("press");
        protected override void _onUnPress() => Calls.Add("release");
        protected override void _onDragStart() => Calls.Add("drag");
        protected override void _onClick() => Calls.Add("click");
    }
}
