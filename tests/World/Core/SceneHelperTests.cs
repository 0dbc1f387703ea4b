/*
 * Checks the helpers that work on a scene and on its data: screen points cast to the ground,
 * movement seen from a camera, ground lookup, child lookup, and the reading of numbers, vectors,
 * colours and XML. Expected positions are worked out by geometry and compared through `Near`. Some
 * tests build `SceneObject` trees or set state on shared instances, so they rely on the world that
 * `WorldTest` provides.
 */
using System.Numerics;
using Client.App;
using Client.Core;
using Engine;

namespace Tests;

public sealed class SceneHelperTests : WorldTest
{
    /// <summary>
    /// Compares by distance, because rotations and normalising leave small float errors; a failure
    /// prints the actual point.
    /// </summary>
    static void Near(Vector3 expected, Vector3 actual) => Assert.True(Vector3.Distance(expected, actual) < 1e-3f, $"{actual}");

    [Fact]
    public void A_camera_sees_the_ground()
    {
        var middle = new Vector2(0.5f);
        Near(new(3, 0, 4), QXUtil.getGroundPosByPerspectiveCamera(new Vector3(3, 10, 4), -Vector3.UnitY, 60, middle, 0));
        // The camera drops 9 units from height 10 to the plane at 1, and its slope of 45 degrees
        // carries it 9 forward.
        Near(new(0, 1, 9), QXUtil.getGroundPosByOrthographicCamera(new Vector3(0, 10, 0), Vector3.Normalize(new(0, -1, 1)), 5, middle, 1));
        // The screen is 540 by 960: half of the width is 9/16 of half the height.
        Near(
            new(10 * 540 / 960f, 0, 10),
            QXUtil.getGroundPosByPerspectiveCamera(new Vector3(0, 10, 0), -Vector3.UnitY, 90, Vector2.One, 0));
        // A screen point outside 0 to 1 is held at the edge: y = 7 acts as 1, which is the
        // orthographic half height of 5 from the centre.
        Near(new(0, 0, 5), QXUtil.getGroundPosByOrthographicCamera(new Vector3(0, 10, 0), -Vector3.UnitY, 5, new(0.5f, 7), 0));
        var camera = new SceneObject("camera").Transform;
        camera.Position = new(0, 10, 0);
        // Pitched down 45 degrees and turned to +X, the view meets the ground as far ahead as the
        // camera is high.
        camera.LocalEuler = new(45, 90, 0);
        Near(new(10, 0, 0), QXUtil.getGroundPosByPerspectiveCamera(camera, 60, middle, 0));
    }

    /// <summary>
    /// Directions lie on the ground, so the camera's slope is dropped: forward (1, -1, 0) acts as
    /// +X and right is -Z. A camera looking straight down leaves nothing to flatten, and opposite
    /// flags cancel out; both give zero.
    /// </summary>
    [Fact]
    public void Ways_are_told_from_the_camera()
    {
        var forward = Vector3.Normalize(new(1, -1, 0));
        Near(-Vector3.UnitZ, KVLoomCommon.getMoveDirection(KVLoomCommon.MOVE_RIGHT, forward));
        Near(Vector3.Zero, KVLoomCommon.getMoveDirection(-Vector3.UnitY, Vector2.One));
        Near(Vector3.Zero, KVLoomCommon.getMoveDirection(KVLoomCommon.MOVE_FORWARD | KVLoomCommon.MOVE_BACK, forward));
        Near(Vector3.Normalize(new(1, 0, -1)), KVLoomCommon.getMoveDirection(forward, Vector2.One));
        // Unlike the moves above, this offset keeps the slope: z runs along the camera's forward
        // and y along its own up, (1, 1, 0) normalised.
        Near(forward * 3 + Vector3.Normalize(new(1, 1, 0)) * 2, KVLoomCommon.getTransPosByCameraForward(forward, new Vector3(0, 2, 3)));
        Near(Vector3.Normalize(new(-0.005f, 0, 1)), Vector3.Transform(Vector3.UnitZ, KVLoomCommon.getForwardQuaternion(Vector3.UnitZ)));
    }

    /// <summary>
    /// The box is 2 high about the origin, so its top is at y = 1. Without a hit the place itself
    /// comes back, raised by 0.1: that happens before the mask holds layer 9, and again from y =
    /// 20, which is too far above the box.
    /// </summary>
    [Fact]
    public void The_ground_is_found_on_its_layer_alone()
    {
        var ground = new SceneObject("ground") { Layer = 9 };
        ground.Add<BoxCollider>().Size = new(4, 2, 4);
        var place = new Vector3(1, 5, 1);
        Near(new(1, 5.1f, 1), KVLoomCommon.getInstanceGroundPoint(place));
        KVGlobalControl.instance.mapItemLayerMask = 1 << 9;
        Near(new(1, 1, 1), KVLoomCommon.getInstanceGroundPoint(place));
        Near(new(1, 20.1f, 1), KVLoomCommon.getInstanceGroundPoint(place with { Y = 20 }));
    }

    [Fact]
    public void Children_by_name()
    {
        // Two children share a name: the first twin holds "a", the second "b". The later one wins
        // the lookup, and a name in the set passed to the tree is left out, so asking for "b"
        // throws.
        var root = new SceneObject("root");
        new SceneObject("a", new SceneObject("twin", root));
        var twin = new SceneObject("twin", root);
        new SceneObject("b", twin);
        var tree = new RecursiveGameObject(root, new HashSet<string> { "b" });
        Assert.Same(twin, tree["twin"].gameObject);
        Assert.Throws<KeyNotFoundException>(() => tree["twin"]["b"]);
        // Releasing a component takes its whole object away, not the component alone.
        KVCommon.releaseGameObj(twin.AddMissingComponent<PTBDebug>());
        Assert.False(twin.Exists());
    }

    [Fact]
    public void Numbers_and_places_in_texts()
    {
        Assert.True(PembaLoom.IsNumberic("12", out var value) && value == 12);
        Assert.All((string[])["12abc", "007", "-5", ""], static text => Assert.False(PembaLoom.IsNumberic(text, out _)));
        Assert.Equal(
            (false, true, false, false),
            (PembaLoom.IsNum("0"), PembaLoom.IsNum("07"), PembaLoom.IsNum(""), PembaLoom.IsNum("1a")));
        Assert.Equal((false, true), (PembaLoom.IsFloat("3.", out _), PembaLoom.IsFloat("3.25", out _)));
        // The parts are read in the order y, z, x, so "1:2:3" becomes (3, 1, 2), and a single
        // number sets only y.
        Assert.Equal((new Vector3(3, 1, 2), new Vector3(0, 5, 0)), (PembaLoom.ParseOffset("1:2:3"), PembaLoom.ParseOffset("5")));
        // Fewer than three parts give zero instead of a partly filled vector.
        Assert.Equal(
            (new Vector3(1, 2, 3), Vector3.Zero),
            (PembaLoom.readXlsVector3String("1;2;3", "at"), PembaLoom.readXlsVector3String("1;2", "at")));
        Assert.Equal(128 / 255f, PembaLoom.stringToColor("FF000080").A);
    }

    [Fact]
    public void Elements_of_a_file()
    {
        // The upper-case extension and the mixed-case elements show that file search and node
        // paths ignore case.
        var file = Path.Combine(Folders.Data, "a.XML");
        SafeFile.Write(file, "<Config><heroes><hero>1</hero><Hero>2</Hero></heroes><name>x</name><empty/></Config>");
        Assert.Equal([file], XMLCommonFunc.findAllChildXMLFiles(Folders.Data));
        Assert.Equal(2, XMLCommonFunc.findAllChildNode(file, "config:heroes:hero").Count);
        var read = new List<string>();
        // Returning true for an element marks it as dealt with, so its children don't reach the
        // text callback; otherwise "hero 1" would be listed too. The empty element yields no text.
        XMLCommonFunc.readXML(File.ReadAllText(file), read, static (read, node, name) =>
        {
            if (name == "heroes")
                read.AddRange(XMLCommonFunc.readIntList(node, "hero").Select(static number => $"{number}"));
            return name == "heroes";
        }, static (read, name, text) => read.Add($"{name} {text}"));
        Assert.Equal(["1", "2", "name x"], read);
    }
}
