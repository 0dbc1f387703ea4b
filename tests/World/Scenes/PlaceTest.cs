using System.Numerics;
using System.Text;
using Client.Scenes;
using Engine;
using Tables;

namespace Tests;

/// <summary>Base of the tests of places of the 3D world: a camera, fingers, and scenes to go to.</summary>
public abstract class PlaceTest : ResourceTest
{
    protected PlaceTest()
    {
        Entry.Object.Add<Game>();
        View = new SceneObject("camera").Add<Camera>();
        PTBCameraController.instance.setControlCamera(View);
        InputListener.instance.setInputObj(GameInputListener.instance);
        Frames();
    }

    protected Camera View { get; }

    /// <summary>As the city has it, so that 6.75 units of the ground are seen from the left to the right.</summary>
    protected static TDSceneRefObj Row(int scene = 1) =>
        new()
        {
            td_scene_idx = new() { mainId = 9, subId = scene },
            camera_setting = new()
            {
                cameraPosition = new(0, 20, -20),
                isOrthographic = true,
                orthographicSize = 6,
                clippingFar = 100,
            },
            min_org_scale = 4,
            max_org_scale = 10,
            min_org_scale_elastic_dis = 1,
            max_org_scale_elastic_dis = 1,
            org_scale_elastic_duration = 0.3f,
            map_drag_rect = new(-24, -24, 48, 48),
            map_elastic_rect = new(-20, -20, 40, 40),
            elastic_total_time = 0.5f,
            drag_speed = 12,
            drag_inertia_full_time_speed = 30,
            drag_air_friction = 1,
            drag_slide_friction = 1,
            drag_ignore_click_speed = 2,
            scene_memory_size = 40,
        };

    protected static void PackScenes(string packaged, params string[] scenes) => Pack(
        Path.Combine(packaged, "game"),
        ("scenes/gscene_9.qpk", bundle =>
        {
            for (var i = 0; i < scenes.Length; i++)
                bundle.Add($"gscene_9_{i + 1}", "object", Encoding.UTF8.GetBytes(scenes[i]));
        }));

    /// <summary>Puts a finger to a place of the window, 540 wide and 960 high, and lets a frame pass.</summary>
    protected static void Touch(float x, float y, int finger = 0, double seconds = 1 / 60.0)
    {
        World.Input.MovePointer(finger, new Vector2(x, y), isDown: true);
        Frames(1, seconds);
    }

    protected static void LetGo(int finger = 0)
    {
        World.Input.MovePointer(finger, World.Input.Pointers[finger].Position, isDown: false);
        Frames();
    }

    /// <summary>What the game's entry object does each frame.</summary>
    sealed class Game : Behaviour, IUpdate, ILateUpdate
    {
        public override int Order => FrameOrder.Gestures;
        public void Update() => InputListener.instance.Update();
        public void LateUpdate() => PTBCameraController.instance.frameCheck();
    }
}
