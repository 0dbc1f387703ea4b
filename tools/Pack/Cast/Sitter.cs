using System.Numerics;
using Engine;
using Pack.Figurines;
using SkiaSharp;

namespace Pack.Cast;

/// <summary>A person shaped and painted, ready to be packed or pictured.</summary>
sealed class Sitter : IDisposable
{
    const float Turn = -14;

    readonly Likeness _who;
    readonly Bones _bones;

    public Sitter(Likeness who)
    {
        _who = who;
        _bones = new Bones(who.Build);
        Mesh = Shape(new Clay());
        Paintwork = Leaves.Paint(who);
        Manners = new Manners(who, _bones);
    }

    public Mesh Mesh { get; }

    /// <summary>For shadows, and for a figure that is seen from afar.</summary>
    public Mesh FarMesh => Shape(new Clay(isFar: true));

    public Brush Paintwork { get; }
    public Manners Manners { get; }

    /// <summary>Head and shoulders on a clear ground.</summary>
    public SKBitmap Portrait(int side, Expression expression = Expression.Calm)
    {
        var rig = Manners.Still();
        var build = _who.Build;
        var head = Vector3.Transform(Head.MiddleOf(build) * build.Height, rig.Matrix(rig.IndexOfBone("head"), default));
        var size = build.Height * build.Head;
        var metres = 0.66f * size;
        // Who wears something high is seen from a little farther away; only long feathers may leave the picture.
        var more = TopOf(rig) + 0.02f * size - head.Y - metres / 2;
        if (more < 0 || more > 0.2f * size)
            more = 0;
        // Of a pole only a stray piece would show.
        return Draw(
            side, rig, head + Vector3.UnitY * (0.005f * size + more / 2), metres + more, !Props.IsPole(_who.Prop), expression);
    }

    /// <summary>What is worn, without the face above it.</summary>
    public SKBitmap Outfit(int side) =>
        Draw(side, Manners.Still(), Vector3.UnitY * 0.95f * _who.Build.Height, 0.6f * _who.Build.Height, showsHeld: false);

    /// <summary>From head to foot, all at the same scale.</summary>
    public SKBitmap Whole(int width, int height, Rig rig, int frame, float turn = Turn) =>
        new Easel(Mesh, Paintwork.Picture, bone => rig.Matrix(bone, new FigurePose(frame)), rig.FaceAt(frame)).Draw(
            width, height, new(0, 1.1f, 0), 2.3f, turn);

    public void Dispose() => Paintwork.Dispose();

    Mesh Shape(Clay clay)
    {
        new Tailor(clay, _who, _bones).Shape();
        new Head(clay, _who, _bones).Shape();
        new Props(clay, _who).Shape(_bones);
        return clay.ToMesh("mesh", _who.Build.Height);
    }

    /// <summary>How high hair and hat reach.</summary>
    float TopOf(Rig rig)
    {
        var held = rig.IndexOfBone("held");
        return Mesh.Vertices.ToArray()
            .Where(vertex => (byte)vertex.Bones != held)
            .Max(vertex => Vector3.Transform(vertex.Position, rig.Matrix((byte)vertex.Bones, default)).Y);
    }

    SKBitmap Draw(int side, Rig rig, Vector3 middle, float metres, bool showsHeld, Expression expression = Expression.Calm)
    {
        return new Easel(Mesh, Paintwork.Picture, Posed, new FaceCue(expression)).Draw(side, side, middle, metres, Turn);

        Matrix4x4 Posed(int bone) =>
            bone == rig.IndexOfBone("held") && !showsHeld ? Matrix4x4.CreateTranslation(0, -9, 0) : rig.Matrix(bone, default);
    }
}
