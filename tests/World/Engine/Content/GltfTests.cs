/*
 * Builds a tiny glTF model in memory, reads it back through GltfFile and checks the mesh and the
 * rig. The x axis points the other way in the engine, so places and movements must come out
 * mirrored while the front stays the front. Store packs raw values for Write, which sets up one
 * triangle, one bone and an animation of one second.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Engine;
using Pack.Models;
using SharpGLTF.Memory;
using SharpGLTF.Schema2;

namespace Tests;

public sealed class GltfTests : WorldTest
{
    /// <summary>
    /// The items are copied as plain bytes, so T must take up just as many as size and encoding
    /// describe.
    /// </summary>
    static Accessor Store<T>(ModelRoot root, DimensionType size, EncodingType encoding, params T[] items) where T : unmanaged
    {
        var accessor = root.CreateAccessor("");
        accessor.SetVertexData(
            root.UseBufferView(MemoryMarshal.AsBytes<T>(items).ToArray()),
            0,
            items.Length,
            new AttributeFormat(size, encoding));
        return accessor;
    }

    /// <summary>A triangle that faces forward and hangs on a bone which moves up and to its left.</summary>
    static byte[] Write()
    {
        var root = ModelRoot.CreateModel();
        var part = root.CreateMesh("flag").CreatePrimitive();
        part.SetVertexAccessor(
            "POSITION",
            Store(root, DimensionType.VEC3, EncodingType.FLOAT, new Vector3(0, 0, 1), new Vector3(2, 0, 1), new Vector3(0, 3, 1)));
        // Each uint holds four bone numbers of one byte, all 0 for the only joint; the weights
        // below give the first of them everything.
        part.SetVertexAccessor("JOINTS_0", Store(root, DimensionType.VEC4, EncodingType.UNSIGNED_BYTE, 0u, 0u, 0u));
        part.SetVertexAccessor(
            "WEIGHTS_0",
            Store(root, DimensionType.VEC4, EncodingType.FLOAT, Vector4.UnitX, Vector4.UnitX, Vector4.UnitX));
        // The test finds this material again as the dye paint in the top byte of Bones.
        part.Material = root.CreateMaterial("dye");
        var scene = root.UseScene(0);
        var bone = scene.CreateNode("pole");
        var node = scene.CreateNode("flag");
        node.Mesh = root.LogicalMeshes[0];
        node.Skin = root.CreateSkin("skin");
        node.Skin.BindJoints(bone);
        root.CreateAnimation("wave")
            .CreateTranslationChannel(bone, new Dictionary<float, Vector3> { [0] = Vector3.Zero, [1] = new(4, 6, 0) }, true);
        return root.WriteGLB(null).ToArray();
    }

    [Fact]
    public void What_faces_forward_still_does_with_left_and_right_kept()
    {
        var file = new GltfFile("flag", Write());
        var mesh = file.Mesh;
        var corners = mesh.Surface.ToArray().Select(i => mesh.Vertices[i]).ToArray();
        // There the own left is +x, here it is -x.
        Assert.Equal(new Bounds(new(-2, 0, 1), new(0, 3, 1)), mesh.Bounds);
        // Mirroring x alone would turn the triangle's back to the front, so the order of its
        // corners has to change as well.
        Assert.True(Vector3.Cross(corners[1].Position - corners[0].Position, corners[2].Position - corners[0].Position).Z > 0);
        Assert.All(corners, corner => Assert.Equal((uint)MeshPaint.Dye, corner.Bones >> 24));

        var rig = file.Rig!;
        Assert.Equal("pole", rig.Bones.Single().Name);
        Assert.Equal((60, 1, false), (rig.Clips[0].FrameCount, rig.Clips[0].Clip.Length, rig.Clips[0].Clip.Loops));
        // Frame 30 of 60 is half way to (4, 6, 0), which is (2, 3, 0), or (-2, 3, 0) when
        // mirrored.
        Assert.Equal(0, Vector3.Distance(new Vector3(-2, 3, 0), rig.Matrix(0, new FigurePose(30)).Translation), 0.01f);
    }
}
