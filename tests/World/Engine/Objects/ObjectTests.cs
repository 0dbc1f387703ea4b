/*
 * Checks the life of scene objects: callback order, faults, cloning, and the transforms of objects
 * and rectangles. Probe and Once write their callbacks to the static s_calls as the object's name
 * and the call, and the callback tests compare that list after running frames. The constructor
 * clears it, because xUnit makes a new instance for each test while the static list lives on.
 */
using System.Numerics;
using Engine;

namespace Tests;

public sealed class ObjectTests : WorldTest
{
    static readonly List<string> s_calls = [];

    public sealed class Probe : Behaviour, IUpdate
    {
        public SceneObject? Other;
        public List<Probe> Friends = [];
        public Dictionary<string, SceneObject> Places = [];
        [NotField] public bool Throws;

        protected override void OnCreate() => Tell("create");
        protected override void OnEnable() => Tell("enable");
        protected override void OnStart() => Tell("start");
        protected override void OnDisable() => Tell("disable");
        protected override void OnDestroy() => Tell("destroy");
        public void Update() => Tell("update");

        void Tell(string call)
        {
            // Noted before the throw, so a failing call still counts.
            s_calls.Add($"{Object.Name} {call}");
            if (Throws)
                throw new InvalidOperationException("on purpose");
        }
    }

    /// <summary>Does its work at the start and switches its object off.</summary>
    public sealed class Once : Behaviour
    {
        protected override void OnStart()
        {
            s_calls.Add($"{Object.Name} start");
            // Switches off while the frame is still giving out starts, the case in which the next
            // component could be passed over or this one started again later.
            Object.Active = false;
        }
    }

    public ObjectTests() => s_calls.Clear();

    [Fact]
    public void Callbacks_come_in_order_and_parents_first()
    {
        // Inactive from the outset, so not even create is called until Active is set, by when both
        // probes are in place.
        var parent = new SceneObject("a") { Active = false };
        parent.Add<Probe>();
        new SceneObject("b", parent).Add<Probe>();
        Frames();
        Assert.Empty(s_calls);

        parent.Active = true;
        Frames();
        parent.Destroy();
        Frames();
        // Both get their start before either is updated, while create and enable are finished for
        // a before b has its turn. Destroy leads to no further update, so each has just one.
        Assert.Equal(
            ["a create", "a enable", "b create", "b enable", "a start", "b start", "a update", "b update",
             "a disable", "a destroy", "b disable", "b destroy"], s_calls);
        Assert.False(parent.Exists());
    }

    [Fact]
    public void A_throwing_component_stops_no_other()
    {
        new SceneObject("bad").Add<Probe>().Throws = true;
        new SceneObject("good").Add<Probe>();
        Frames(2);
        Assert.Equal(2, s_calls.Count(call => call == "good update"));
        Assert.Equal(2, s_calls.Count(call => call == "bad update"));
    }

    [Fact]
    public void Each_starts_once_though_one_switches_itself_off()
    {
        new SceneObject("a").Add<Probe>();
        var second = new SceneObject("b").Add<Once>();
        new SceneObject("c").Add<Probe>();
        Frames(2);
        second.Object.Active = true;
        Frames();
        Assert.Equal(["a start", "b start", "c start"], s_calls.Where(call => call.EndsWith(" start", StringComparison.Ordinal)));
    }

    [Fact]
    public void A_clone_points_into_itself()
    {
        var outside = new SceneObject("outside");
        var root = new SceneObject("root");
        var child = new SceneObject("child", root);
        var probe = root.Add<Probe>();
        // A field, a list and a dictionary that point inside root must point inside the copy,
        // while the child's reference to outside must stay as it is.
        probe.Other = child;
        probe.Friends = [child.Add<Probe>()];
        probe.Places["child"] = child;
        child.Get<Probe>()!.Other = outside;

        var copy = root.Clone();
        var copied = copy.Get<Probe>()!;
        Assert.Same(copy.Find("child"), copied.Other);
        Assert.Same(copied.Other, copied.Places["child"]);
        Assert.Same(copied.Other!.Get<Probe>(), Assert.Single(copied.Friends));
        Assert.Same(outside, copied.Friends[0].Other);
    }

    [Fact]
    public void World_pose_survives_a_change_of_parent()
    {
        var parent = new SceneObject("parent");
        parent.Transform.LocalPosition = new Vector3(1, 2, 3);
        parent.Transform.LocalEuler = new Vector3(0, 90, 0);
        parent.Transform.LocalScale = new Vector3(2);
        var child = new SceneObject("child");
        child.Transform.Position = new Vector3(5, 5, 5);
        child.Transform.SetParent(parent.Transform);

        Near(new Vector3(5, 5, 5), child.Transform.Position);
        Near(Vector3.UnitX, parent.Transform.Forward);
        // The child's world scale stays 1, so under a parent of scale 2 its local scale becomes
        // 0.5.
        Near(new Vector3(0.5f), child.Transform.LocalScale);

        static void Near(Vector3 expected, Vector3 actual) => Assert.True((expected - actual).Length() < 1e-4f, $"{actual}");
    }

    [Fact]
    public void A_rectangle_follows_its_anchors()
    {
        var outer = new SceneObject("outer", ui: true);
        outer.Rect.SizeDelta = new Vector2(1000, 500);
        var inner = new SceneObject("inner", outer).Rect.Stretch(50);
        Assert.Equal(new Vector2(900, 400), inner.Size);

        inner.OffsetMin = new Vector2(100, 50);
        outer.Rect.SizeDelta = new Vector2(2000, 500);
        // The width is 2000 less 100 at the left and 50 at the right, 1850. The edges lie at -900
        // and 950 from the outer centre, so the middle is at 25.
        Assert.Equal(new Vector2(1850, 400), inner.Size);
        Assert.Equal(new Vector3(25, 0, 0), inner.Position);
    }
}
