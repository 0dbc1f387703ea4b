using System.Numerics;
using Engine;
using SkiaSharp;

namespace Pack.Models;

/// <summary>One pose of a figure, seen from a little above, with a line of ink around it. Its feet are a quarter up the picture.</summary>
sealed class Photograph
{
    const int Side = 256, Line = 2;
    const float Metres = 3, Pitch = 28;

    static readonly Vector3 s_toSun = Vector3.Normalize(new(-0.3f, 0.7f, -0.65f));

    readonly record struct Dot(float Depth, Color Color, float Light, bool IsCloth);

    readonly Dot?[] _dots = new Dot?[Side * Side];

    /// <param name="yaw">At 180 it faces the viewer.</param>
    public Photograph(Mesh mesh, Rig rig, int frame, float yaw)
    {
        var view =
            Matrix4x4.CreateRotationY(float.DegreesToRadians(yaw))
            * Matrix4x4.CreateRotationX(float.DegreesToRadians(-Pitch));
        var bones = Enumerable.Range(0, rig.Bones.Count).Select(bone => rig.Matrix(bone, new FigurePose(frame)) * view).ToArray();
        for (var i = 0; i < mesh.Surface.Length; i += 3)
            Fill(Place(i), Place(i + 1), Place(i + 2), mesh.Vertices[mesh.Surface[i]]);

        Vector3 Place(int index)
        {
            var corner = mesh.Vertices[mesh.Surface[index]];
            var place = Vector3.Transform(
                corner.Position,
                Matrix4x4.Lerp(bones[(byte)corner.Bones], bones[(byte)(corner.Bones >> 8)], (byte)(corner.Bones >> 16) / 255f));
            return place * (Side / Metres) + new Vector3(Side / 2, Side / 4, 0);
        }
    }

    /// <param name="dye">Null leaves all its own colour.</param>
    public SKBitmap Develop(int side, Color? dye, bool isClothOnly = false)
    {
        var pixels = new SKColor[Side * Side];
        for (var y = Line; y < Side - Line; y++)
            for (var x = Line; x < Side - Line; x++)
            {
                var color = ColorOf(y * Side + x);
                pixels[(Side - 1 - y) * Side + x] = new SKColor(Byte(color.R), Byte(color.G), Byte(color.B), Byte(color.A));
            }
        using var fine = new SKBitmap(new SKImageInfo(Side, Side, SKColorType.Rgba8888, SKAlphaType.Premul)) { Pixels = pixels };
        return fine.Resize(fine.Info.WithSize(side, side), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));

        Color ColorOf(int place)
        {
            if (_dots[place] is { } dot)
                return dot.IsCloth || !isClothOnly ? Shade(dot, dye) : Color.Clear;
            return !isClothOnly && IsBeside(place) ? Palette.Ink : Color.Clear;
        }

        static byte Byte(float value) => (byte)(Math.Clamp(value, 0, 1) * 255);
    }

    static Color Shade(Dot dot, Color? dye)
    {
        var own = dot.Color;
        var (color, light) =
            dot.IsCloth && dye is { } cloth ? (cloth, dot.Light * 1.25f * MathF.Max(own.R, MathF.Max(own.G, own.B))) : (own, dot.Light);
        return new Color(color.R * light, color.G * light, color.B * light);
    }

    bool IsBeside(int at) => (_dots[at - Line] ?? _dots[at + Line] ?? _dots[at - Line * Side] ?? _dots[at + Line * Side]) != null;

    void Fill(Vector3 a, Vector3 b, Vector3 c, MeshVertex corner)
    {
        var outward = Vector3.Cross(b - a, c - a);
        if (outward.Z >= 0)
            return;
        var color = new Color((byte)corner.Color / 255f, (byte)(corner.Color >> 8) / 255f, (byte)(corner.Color >> 16) / 255f);
        var light = 0.62f + 0.48f * MathF.Max(0, Vector3.Dot(Vector3.Normalize(outward), s_toSun));
        var isCloth = (MeshPaint)(corner.Bones >> 24 & 15) == MeshPaint.Dye;
        var (low, high) = (
            Vector3.Max(Vector3.Min(a, Vector3.Min(b, c)), Vector3.Zero),
            Vector3.Min(Vector3.Max(a, Vector3.Max(b, c)), new(Side - 1)));
        for (var y = (int)low.Y; y <= high.Y; y++)
            for (var x = (int)low.X; x <= high.X; x++)
            {
                var at = new Vector3(x, y, 0);
                var areas = new Vector3(Vector3.Cross(b - at, c - at).Z, Vector3.Cross(c - at, a - at).Z, Vector3.Cross(a - at, b - at).Z);
                var shares = areas / outward.Z;
                var depth = Vector3.Dot(shares, new(a.Z, b.Z, c.Z));
                if (shares is { X: >= 0, Y: >= 0, Z: >= 0 } && !(_dots[y * Side + x]?.Depth < depth))
                    _dots[y * Side + x] = new Dot(depth, color, light, isCloth);
            }
    }
}
