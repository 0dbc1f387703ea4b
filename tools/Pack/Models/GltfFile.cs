/*
 * Turns a GLB file into facets, from which a mesh and, if there are bones, a rig with its clips
 * are made. The constructor gathers the facets of all nodes; Mesh and Rig are then worked out anew
 * at every read, so callers should keep the result. Points are mirrored as they are read, and the
 * matrices of the joints are mirrored to match, so neither may be changed without the other. The
 * rig's bones are those of the first skin, in its order, which is what the joint numbers of the
 * corners refer to.
 */
using System.Numerics;
using Engine;
using SharpGLTF.Schema2;
using Mesh = Engine.Mesh;

namespace Pack.Models;

/// <summary>
/// Brings models from other programs into the style of the house. Their world is right-handed, so everything is mirrored
/// here, once. Materials named as a <see cref="MeshPaint"/> get that paint; pictures on the surface are left out.
/// </summary>
public sealed class GltfFile
{
    /// <summary>
    /// It is its own inverse, so the same matrix leads into the mirrored world and back.
    /// </summary>
    static readonly Matrix4x4 s_mirror = Matrix4x4.CreateScale(-1, 1, 1);

    readonly ModelRoot _file;
    readonly string _name;
    readonly List<Facet> _facets = [];

    public GltfFile(string name, byte[] bytes)
    {
        _name = name;
        _file = ModelRoot.ReadGLB(new MemoryStream(bytes), null);
        // A mesh that hangs on two nodes is added twice, each time at its node's place.
        foreach (var node in _file.LogicalNodes)
            if (node.Mesh != null)
                foreach (var part in node.Mesh.Primitives)
                    Add(node, part);
    }

    public Mesh Mesh => MeshMaker.Make(_name, _facets, ground: Skin == null);

    /// <summary>Null for what has no bones.</summary>
    public Rig? Rig => Skin == null ? null : Bake(Skin);

    Skin? Skin => _file.LogicalSkins.Count > 0 ? _file.LogicalSkins[0] : null;

    void Add(Node node, MeshPrimitive part)
    {
        // Positions are required, and joints and weights too where the node has a skin; normals
        // and colours may be missing.
        var places = Accessor("POSITION")!.AsVector3Array();
        var normals = Accessor("NORMAL")?.AsVector3Array();
        var colors = Accessor("COLOR_0")?.AsColorArray(1);
        // Bones place a skinned mesh, whatever its node says.
        var place = (node.Skin == null ? node.WorldMatrix : Matrix4x4.Identity) * s_mirror;
        var points = places.Select(point => Vector3.Transform(point, place)).ToArray();
        var joint =
            node.Skin == null ? null : FindJoint(points, Accessor("JOINTS_0")!.AsVector4Array(), Accessor("WEIGHTS_0")!.AsVector4Array());
        var material = part.Material?.FindChannel("BaseColor")?.Color ?? Vector4.One;
        // Without a name, or with one that is no paint, the enum's zero value remains.
        Enum.TryParse<MeshPaint>(part.Material?.Name, ignoreCase: true, out var paint);
        foreach (var (a, b, c) in part.GetTriangleIndices())
        {
            var color = ((colors?[a] ?? Vector4.One) + (colors?[b] ?? Vector4.One) + (colors?[c] ?? Vector4.One)) / 3 * material;
            // Taken from the unmirrored places, since the file's normals are unmirrored too. A
            // triangle without area gives NaN, which fails the comparison below and leaves the
            // facet flat.
            var flat = Vector3.Normalize(Vector3.Cross(places[b] - places[a], places[c] - places[a]));
            // A normal that leans more than about 2.6 degrees from the facet's own means that the
            // surface is rounded. Only the first corner is asked.
            var isSmooth = normals != null && Vector3.Dot(flat, normals[a]) < 0.999f;
            // Mirroring turns a triangle inside out, so the second and third corners change places
            // to set it right.
            _facets.Add(new Facet(
                points[a], points[c], points[b], new Color(color.X, color.Y, color.Z), new Pen(paint, Joint: joint, IsSmooth: isSmooth)));
        }

        Accessor? Accessor(string name) => part.GetVertexAccessor(name);
    }

    /// <summary>Of the up to four bones of a corner the two that count most.</summary>
    static Joint FindJoint(Vector3[] points, IReadOnlyList<Vector4> bones, IReadOnlyList<Vector4> weights)
    {
        // Looked up by exact place, so only points from this very array are found, and others
        // throw. Corners at the same place share the bones of the last one.
        var known = new Dictionary<Vector3, (int, int, float)>();
        for (var i = 0; i < points.Length; i++)
        {
            var bone = bones[i];
            var weight = weights[i];
            var most = Enumerable.Range(0, 4).OrderByDescending(k => weight[k]).ToArray();
            var first = weight[most[0]];
            var second = weight[most[1]];
            // The second bone's share of the two: weights 0.6, 0.3 and 0.1 give 0.3 / 0.9 = 0.33.
            // The floor keeps weights of zero from dividing by zero and leaves the corner to the
            // first bone.
            known[points[i]] = ((int)bone[most[0]], (int)bone[most[1]], second / MathF.Max(first + second, 1e-6f));
        }
        return new Joint(point => known[point]);
    }

    Rig Bake(Skin skin)
    {
        var joints = Enumerable.Range(0, skin.JointsCount).Select(skin.GetJoint).ToArray();
        var numbers = new List<Half>();
        var clips = new List<RigClip>();
        var frames = 0;
        foreach (var animation in _file.LogicalAnimations)
        {
            // At least one frame, so that a clip of a single pose is kept.
            var count = Math.Max(1, (int)MathF.Round(animation.Duration * Engine.Rig.FrameRate));
            // Frame by frame and within it joint by joint, in the order of the bones. Read from
            // the left, a matrix undoes the mirror, goes into the joint's space, out again with
            // its pose, and mirrors anew.
            for (var frame = 0; frame < count; frame++)
                foreach (var (joint, toJoint) in joints)
                    Engine.Rig.Write(
                        s_mirror * toJoint * joint.GetWorldMatrix(animation, frame / (float)Engine.Rig.FrameRate) * s_mirror,
                        numbers);
            clips.Add(new RigClip(
                new Clip
                {
                    Name = animation.Name,
                    Length = animation.Duration,
                    Loops = EndsAsItBegins(joints, animation),
                },
                frames,
                count));
            frames += count;
        }
        // The inverse of the bind matrix tells where the joint rests; one that can't be inverted
        // puts it at the origin. A parent is sought only among earlier joints, and -1 means that
        // none was found.
        var bones = joints.Select((joint, i) => new Bone(
            joint.Item1.Name, Matrix4x4.Invert(joint.Item2, out var rest) ? (rest * s_mirror).Translation : default,
            Array.FindIndex(joints, 0, i, above => above.Item1 == joint.Item1.VisualParent)));
        // Half the size is added on every side, as moves reach beyond the pose at rest.
        var bounds = Bounds.Around([.. _facets.Select(facet => facet.A)]);
        return new Rig([.. bones], clips, numbers.ToArray(), new Bounds(bounds.Min - bounds.Size / 2, bounds.Max + bounds.Size / 2))
        {
            Name = _name,
        };
    }

    /// <summary>
    /// Compares the poses at both ends by place and by the diagonal of the matrix; every joint must
    /// agree, or the clip does not loop.
    /// </summary>
    static bool EndsAsItBegins((Node Node, Matrix4x4)[] joints, Animation animation) => joints.All(joint =>
    {
        var change = joint.Node.GetWorldMatrix(animation, 0) - joint.Node.GetWorldMatrix(animation, animation.Duration);
        return change.Translation.Length() + MathF.Abs(change.M11) + MathF.Abs(change.M22) + MathF.Abs(change.M33) < 0.01f;
    });
}
