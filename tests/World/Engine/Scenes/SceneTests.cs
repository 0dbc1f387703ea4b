/*
 * Checks scenes from camera to collider: projection, ray casts, ground heights, loading and
 * unloading, templates and stage views. MakeCamera and Put build small set-ups, while the loading
 * tests use a sample bundle. What is drawn or left over is judged by the device's counts of
 * instances, textures and resources, compared between two moments or between visits, so frames
 * have to run before they are read. Ray casts need no such frame after a scene is shown or hidden.
 */
using System.Numerics;
using Engine;

namespace Tests;

public sealed class SceneTests : WorldTest
{
    /// <summary>
    /// This constant hides the engine's class of the same name here, hence Engine.Bundle further
    /// down.
    /// </summary>
    const string Bundle = "scenes/sample.qpk", Courtyard = "courtyard";

    static Camera MakeCamera(Vector3 at, Vector3 euler, bool orthographic = false)
    {
        var camera = new SceneObject("camera").Add<Camera>();
        camera.Transform.Position = at;
        camera.Transform.LocalEuler = euler;
        camera.IsOrthographic = orthographic;
        return camera;
    }

    static T Put<T>(string name, Vector3 at, int layer = 0) where T : Collider, new()
    {
        var made = new SceneObject(name) { Layer = layer };
        made.Transform.Position = at;
        return made.Add<T>();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Places_turn_into_pixels_and_back(bool orthographic)
    {
        var camera = MakeCamera(new Vector3(0, 2, -10), default, orthographic);
        var size = World.Device.ScreenSize;
        var middle = camera.WorldToScreen(new Vector3(0, 2, 0));
        // The third part is the distance along the view, from z -10 to 0, not a pixel.
        Assert.Equal(new Vector3(size / 2, 10), middle);
        // Turned nowhere it looks to +z, with +x on the right.
        var other = camera.WorldToScreen(new Vector3(1, 3, 5));
        Assert.True(other.X > middle.X && other.Y > middle.Y && other.Z == 15);

        camera.Transform.LocalEuler = new Vector3(40, 30, 0);
        camera.Viewport = new Rect(0.1f, 0.2f, 0.5f, 0.6f);
        var place = new Vector3(2, -3, 4);
        var pixels = camera.WorldToScreen(place);
        Assert.Equal(0, Vector3.Distance(place, camera.ScreenToWorld(pixels)), 1e-3f);
        var ray = camera.ScreenRay(new Vector2(pixels.X, pixels.Y));
        // With a direction of length 1, the length of the cross product is the distance of the
        // place from the ray's line.
        Assert.Equal(0, Vector3.Cross(place - ray.Origin, ray.Direction).Length(), 1e-3f);
        // The picture is drawn where the projections say.
        var drawn = Vector4.Transform(place, camera.WorldToCamera * camera.Projection);
        var area = camera.PixelArea;
        // Dividing by W gives -1 to 1 across the picture, and adding 1 and halving turns that into
        // 0 to 1 across the area: 0 lands in its middle.
        Assert.Equal(pixels.X, area.X + (drawn.X / drawn.W + 1) / 2 * area.Width, 1e-2f);
        Assert.Equal(pixels.Y, area.Y + (drawn.Y / drawn.W + 1) / 2 * area.Height, 1e-2f);
    }

    [Fact]
    public void A_ray_meets_the_nearest_thing_of_its_layers()
    {
        var near = Put<BoxCollider>("near", new Vector3(0, 0, 5), layer: 3);
        var far = Put<BoxCollider>("far", new Vector3(0, 0, 9));
        far.Size = new Vector3(2, 2, 2);
        far.Transform.LocalEuler = new Vector3(0, 90, 0);
        var ray = new Ray(Vector3.Zero, Vector3.UnitZ);

        Assert.True(Rays.Cast(ray, out var hit));
        // The near box keeps its default size of 1, so its face is at 5 - 0.5 = 4.5; the far one
        // is 2 deep, with its face at 9 - 1 = 8.
        Assert.Equal((near, 4.5f), (hit.Collider, hit.Distance));
        // The mask has every bit but 3 set, which leaves out the near box.
        Assert.True(Rays.Cast(ray, out hit, ~(1 << 3)));
        Assert.Equal((far, 8f), (hit.Collider, hit.Distance));
        Assert.Equal(0, Vector3.Distance(-Vector3.UnitZ, hit.Normal), 1e-4f);
        Assert.False(Rays.Cast(ray, out _, ~(1 << 3), distance: 7));
        Assert.False(Rays.Cast(new Ray(Vector3.Zero, -Vector3.UnitZ), out _));
    }

    [Fact]
    public void Ground_heights_follow_the_mesh()
    {
        // A slope that rises along x, as a grid of triangles.
        const int side = 12;
        var corners =
            from z in Enumerable.Range(0, side + 1)
            from x in Enumerable.Range(0, side + 1)
            select new MeshVertex { Position = new(x, x * 0.5f, z) };
        // Each row has side + 1 = 13 corners, so at + 13 is the neighbour in the next row. Two
        // triangles a square make 12 * 12 * 6 = 864 indices.
        var triangles = from z in Enumerable.Range(0, side) from x in Enumerable.Range(0, side) let at = z * (side + 1) + x
                        from corner in new[] { at, at + side + 1, at + side + 2, at, at + side + 2, at + 1 } select (ushort)corner;
        var ground = Put<MeshCollider>("ground", new Vector3(-6, 1, -6));
        ground.Mesh = new Mesh([.. corners], [.. triangles], side * side * 6);
        // The position (-6, 1, -6) moves the slope to 1 + (x + 6) / 2. The point's height of 2 is
        // no upper limit: near x 5.9 the ground found is at 6.95.
        for (var x = -5.8f; x < 6; x += 1.3f)
            Assert.Equal(1 + (x + 6) * 0.5f, Rays.GroundBelow(new Vector3(x, 2, -x), Rays.AllLayers)!.Value, 1e-3f);
        Assert.Null(Rays.GroundBelow(new Vector3(7, 2, 0), Rays.AllLayers));
        // Meets the slope near x -1.25 at height 3.375, well inside the mesh.
        Assert.True(Rays.Cast(new Ray(new(-20, 9, -3), Vector3.Normalize(new(20, -6, 3))), out var hit));
        Assert.Equal(1 + (hit.Point.X + 6) * 0.5f, hit.Point.Y, 1e-3f);
    }

    [Fact]
    public void A_scene_that_is_not_shown_is_neither_drawn_nor_hit()
    {
        var first = SceneLoader.Load(Bundle, Courtyard)!;
        var second = SceneLoader.Load(Bundle, Courtyard)!;
        Assert.Equal([first, second], Scene.Loaded);
        Frames();
        var both = World.Device.Graphics3D.Counts.Instances;
        second.IsShown = false;
        Frames();
        Assert.InRange(World.Device.Graphics3D.Counts.Instances, 1, both - 1);
        Assert.Equal(first, Scene.Active);
        // Both copies hold the same ground in the same place, so it is gone only with both hidden.
        first.IsShown = false;
        Assert.Null(Rays.GroundBelow(new Vector3(3, 0, 3), Rays.AllLayers));
        second.IsShown = true;
        Assert.NotNull(Rays.GroundBelow(new Vector3(3, 0, 3), Rays.AllLayers));
    }

    /// <summary>Fails each time.</summary>
    public sealed class Spoiler : Behaviour, IImageEffect
    {
        public void Apply(Texture picture, Texture? to, Rect area) => throw new InvalidOperationException("on purpose");
    }

    [Fact]
    public void A_steady_picture_allocates_nothing_and_a_failing_effect_costs_no_textures()
    {
        SceneLoader.Load(Bundle, Courtyard);
        Camera.IsSmooth = true;
        var camera = MakeCamera(new Vector3(0, 8, -30), new Vector3(10, 0, 0)).Object;
        camera.Add<BlurEffect>();
        Frames(10);
        Assert.Equal(0, Allocated(() => Frames(30)));

        // Added after the measurement, because throwing an exception allocates.
        camera.Add<Spoiler>();
        Frames(3);
        var textures = World.Device.Graphics.TextureCount;
        Frames(3);
        Assert.Equal(textures, World.Device.Graphics.TextureCount);
    }

    [Fact]
    public async Task Twenty_visits_leave_nothing_behind()
    {
        // Made here, not within the first loading, so that the rest of each loading comes back to this thread.
        _ = World;
        var counts = new List<(int, int, int, int)>();
        for (var visit = 0; visit < 20; visit++)
        {
            var shares = new List<float>();
            var loading = SceneLoader.LoadAsync(Bundle, Courtyard, new Shares(shares));
            // Frames are run while the loading is pending, since its later steps come back to this
            // thread; awaiting it right away would leave nothing to run them.
            while (!loading.IsCompleted)
                Frames();
            var scene = (await loading)!;
            Assert.Equal((0, 1), (shares[0], shares[^1]));
            Assert.Contains(scene.Roots, root => root.Name == "great_hall");
            Frames(2);
            scene.Unload();
            Frames();
            counts.Add((
                World.Roots.Count,
                Space.Current.Renderers.Count,
                World.Device.Graphics.TextureCount,
                World.Device.Graphics3D.ResourceCount));
        }
        // One distinct value means that the first visit and the last leave the same. The model
        // sets may stay loaded between visits, so they are unloaded before the resource count has
        // to be 0.
        Assert.Single(counts.Distinct());
        foreach (var set in (string[])["palace", "nature", "wilds", "town", "rooms", "people", "beasts"])
            Engine.Bundle.Find($"models/{set}.qpk")!.Unload();
        Assert.Equal(0, World.Device.Graphics3D.ResourceCount);
    }

    [Fact]
    public void One_element_stands_for_many()
    {
        SceneObject Make() => new ObjectTemplate("field", """
            <scene>
              <object name="row" times="3x2" step="2 0 5" at="1 0 0"><object name="inner" at="0 1~2 0"/></object>
              <object name="tree" times="50" spread="10 0 4" off="-1 -2 2 4; 3 -2 2 4" scale="0.5~1.5"/>
              <object name="boulder" times="5" spread="20 0 20" apart="4"/>
              <object name="bush" times="20" spread="20 0 20" apart="1"/>
              <model name="flag" SortingOrder="3"><Line links="row tree" width="0.2 0.4"/></model>
            </scene>
            """, "field.xml").Make(null);
        var first = Make();
        var second = Make();
        Vector3[] Places(SceneObject field, string name) =>
            [.. field.Transform.Children.Where(c => c.Object.Name == name).Select(c => c.LocalPosition)];
        Assert.Equal([new(1, 0, 0), new(3, 0, 0), new(5, 0, 0), new(1, 0, 5), new(3, 0, 5), new(5, 0, 5)], Places(first, "row"));
        // Chance places must repeat from one make to the next.
        Assert.Equal(Places(first, "tree"), Places(second, "tree"));
        Assert.All(Places(first, "tree"), place => Assert.True(MathF.Abs(place.X) <= 5 && place.Y == 0 && MathF.Abs(place.Z) <= 2));
        // An off area reads x, z, width, depth: here x from -1 to 1 and from 3 to 5, both over the
        // whole depth from -2 to 2. Testing x alone is therefore enough.
        Assert.DoesNotContain(Places(first, "tree"), static place => place.X is > -1 and < 1 or > 3);
        // Between two kinds the larger apart counts: bushes ask for 1, yet keep the boulders' 4.
        Assert.All(Places(first, "bush"), bush =>
            Assert.All(Places(first, "boulder"), boulder => Assert.True(Vector3.Distance(bush, boulder) >= 4)));
        Assert.True(
            first.GetInChildren<Engine.Line>(includeInactive: true)
                .Single()
                .Links.SequenceEqual([first.Find("row")!.Transform, first.Find("tree")!.Transform]));
        Assert.InRange(first.Find("row/inner")!.Transform.LocalPosition.Y, 1, 2);
        // Nine million objects are refused as the template is read, before any Make.
        Assert.Throws<ContentFault>(() => new ObjectTemplate("bad", "<scene><object times='1000000x9'/></scene>", "bad.xml"));
    }

    [Fact]
    public void A_stage_in_a_window_never_draws_onto_the_screen()
    {
        var view = new SceneObject("view", UIRoot.Current.Object).Add<StageView>();
        view.Show(new ObjectTemplate("stage", "<scene><camera at='0 0 -5'/></scene>", "stage.xml"));
        // Checked before a frame runs: the stage's camera must not become the main one even for a
        // moment.
        Assert.Null(Camera.Main);
        Frames();
        Assert.NotNull(Space.Current.Cameras.Single().Target);
    }

    [Fact]
    public void A_missing_scene_is_reported() => Assert.Null(SceneLoader.Load(Bundle, "nowhere"));

    /// <summary>
    /// Notes each share straight on the reporting thread. Progress&lt;T&gt; would post it, and the
    /// last share could still be missing when the loading has completed.
    /// </summary>
    sealed class Shares(List<float> shares) : IProgress<float>
    {
        public void Report(float value) => shares.Add(value);
    }
}
