/*
 * Checks how meshes are joined, for plain models and for figures with bones. The test triangles
 * carry a surface half and an outline half, so the order of indexes shows whether the outlines
 * were kept apart. For figures the bone numbers of a part must be rewritten, because each part
 * lists its bones in an order of its own; names link them to the rig of the body.
 */
using System.Numerics;
using Client.Core;
using Engine;

namespace Tests;

public sealed class MeshCombineTests : WorldTest
{
    /// <summary>A triangle on the first bone and its outline on the second.</summary>
    static Mesh Triangle(float x) => new(
        [At(x, 0), At(x + 1, 0), At(x, 0), At(x, 1), At(x + 1, 1), At(x, 1)], [0, 1, 2, 3, 4, 5], surface: 3);

    /// <summary>
    /// The second bone is number 1 throughout, so a vertex refers to bones 0 and 1 or to bone 1
    /// twice.
    /// </summary>
    static MeshVertex At(float x, int bone) => new() { Position = new(x, 0, 0), Bones = MeshVertex.PackBones(bone, 1, 0.5f) };

    static Figure Part(string name, SceneObject? parent, params string[] bones)
    {
        var figure = new SceneObject(name, parent).Add<Figure>();
        figure.Rig = new Rig([.. bones.Select(static bone => new Bone(bone, default))], [], [], default);
        figure.Mesh = Triangle(0);
        return figure;
    }

    /// <summary>
    /// Keeps the low 16 bits of the packed value, which are the two bone numbers, and drops the
    /// rest.
    /// </summary>
    static int[] Bones(Figure figure) => [.. figure.Mesh!.Vertices.ToArray().Select(static vertex => (int)(vertex.Bones & 0xFFFF))];

    [Fact]
    public void Models_become_one_mesh_with_one_outline()
    {
        var models = new[] { 0, 5 }.Select(static x =>
        {
            var model = new SceneObject($"{x}").Add<Model>();
            model.Mesh = Triangle(x);
            return model;
        }).ToArray();
        var mesh = KVLoomCommon.combineMesh([models[0], null, models[1]])!;
        // The surface of the second model is moved on by the six vertices of the first, and the
        // surfaces come before the outlines. The null between the models is skipped.
        Assert.Equal([0, 1, 2, 6, 7, 8], mesh.Surface.ToArray());
        Assert.Equal((12, 12, 6), (mesh.VertexCount, mesh.IndexCount, mesh.Bounds.Max.X));
        Assert.All(models, static model => Assert.False(model.Object.Active));
        Assert.Null(KVLoomCommon.combineMesh(null));
    }

    [Fact]
    public void Parts_of_a_figure_move_on_its_own_bones()
    {
        var creature = new SceneObject("creature");
        var body = Part("body", creature, "hip", "head", "hand");
        var hat = Part("hat", creature, "head", "hip");
        var glove = Part("glove", creature, "hand", "thumb");
        KVLoomCommon.combineSkinnedMesh(creature.Transform, [body], [hat, null]);
        var whole = creature.Get<Figure>()!;
        Assert.Equal((body.Rig, false, false), (whole.Rig, body.Object.Active, hat.Object.Active));
        // The lower byte holds the first bone, the upper one the second.
        Assert.Equal([0x0001, 0x0001, 0x0001, 0x0000, 0x0000, 0x0000], Bones(whole));

        var log = new List<string>();
        Log.Written += Note;
        KVLoomCommon.linkSkinnedMeshBones([body], [glove]);
        // Written outlives this test, so the handler is taken off as soon as the call is over.
        Log.Written -= Note;
        Assert.Equal(["Bone: thumb Can not find in the basic model!"], log);
        // The hand is bone 2 in the body. The thumb has no match there and falls back to bone 0.
        Assert.Equal((body.Rig, true, 0x0002, 0x0000), (glove.Rig, glove.Object.Active, Bones(glove)[0], Bones(glove)[3]));

        KVLoomCommon.combineSkinnedMesh(creature.Transform);
        // The active figures, the whole and the glove, have 12 vertices together, so 18 shows that
        // hidden parts are gathered too.
        Assert.Equal(18, whole.Mesh!.VertexCount);

        void Note(LogLevel level, string text) => log.Add(text);
    }
}
