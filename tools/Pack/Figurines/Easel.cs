/*
 * Draws a mesh in software, with no perspective. Draw first poses each vertex into sample
 * coordinates, then Cover notes for every sample the nearest triangle that faces the viewer. Only
 * after that is colour worked out, once for each covered sample: Sample reads the leaf, Light
 * shades it, and the samples of a pixel are averaged. Depths, triangles and bone poses live in
 * locals of Draw, so calls share nothing but the constructor's arguments.
 */
using System.Numerics;
using Engine;
using SkiaSharp;
using static Pack.Figurines.Profile;

namespace Pack.Figurines;

/// <summary>
/// Pictures a posed figure without a graphics device, from the front and in the light of a studio. It lights as the engine's
/// shader for painted meshes does; change both together.
/// </summary>
sealed class Easel(Mesh mesh, SKBitmap paintwork, Func<int, Matrix4x4> bones, FaceCue face)
{
    /// <summary>So many points a side make one pixel.</summary>
    const int Fineness = 2;

    /// <summary>
    /// In view space, where +z points at the viewer and +x to the left of the picture. The sun thus
    /// stays at the upper left in front, however the figure is turned.
    /// </summary>
    static readonly Vector3 s_toSun = Vector3.Normalize(new(0.45f, 0.5f, 0.75f)),
        s_sun = new(0.78f, 0.7f, 0.6f),
        s_sky = new(0.7f, 0.7f, 0.78f),
        s_ground = new(0.62f, 0.54f, 0.52f);

    readonly record struct Corner(Vector3 Place, Vector3 Normal, Vector4 Color, Vector2 Uv, int Paint, int Leaf);

    /// <param name="middle">What lies in the middle of the picture.</param>
    /// <param name="metres">How much its height takes in.</param>
    /// <param name="turn">Of the figure.</param>
    public SKBitmap Draw(int width, int height, Vector3 middle, float metres, float turn)
    {
        var (w, h) = (width * Fineness, height * Fineness);
        // Row vectors and quaternion products apply in this order: move the middle to the origin,
        // turn about y, then tilt by 4 degrees about x.
        var view =
            Matrix4x4.CreateTranslation(-middle)
            * Matrix4x4.CreateFromQuaternion(Angles.FromEuler(new(4, 0, 0)) * Angles.FromEuler(new(0, turn, 0)));
        var poses = new Dictionary<int, Matrix4x4>();
        var corners = Array.ConvertAll(mesh.Vertices.ToArray(), Posed);
        var depths = new float[w * h];
        // Holds the triangle's first index and the shares of its second and third corners; the
        // first corner's share is what is left to 1.
        var seen = new (int First, float B, float C)[w * h];
        Array.Fill(depths, float.MinValue);
        ushort[] indices = [.. mesh.Surface, .. mesh.Outline];
        for (var i = 0; i < indices.Length; i += 3)
            Cover(i, corners[indices[i]].Place, corners[indices[i + 1]].Place, corners[indices[i + 2]].Place);

        var pixels = new Vector4[width * height];
        var leaves = paintwork.GetPixelSpan();
        var size = (paintwork.Width, paintwork.Height);
        for (var i = 0; i < seen.Length; i++)
        {
            if (depths[i] == float.MinValue)
                continue;
            var (first, toB, toC) = seen[i];
            var a = corners[indices[first]];
            var b = corners[indices[first + 1]];
            var c = corners[indices[first + 2]];
            var toA = 1 - toB - toC;
            var color = a.Color * toA + b.Color * toB + c.Color * toC;
            var over = a.Leaf == 0 ? default : Sample(leaves, size, a.Leaf, a.Uv * toA + b.Uv * toB + c.Uv * toC);
            // The leaf's colour is already multiplied by its alpha, so only the vertex colour is
            // weighted here. The vertex alpha is no opacity: it goes to Light as the amount of
            // light that gets in.
            var own = color.AsVector3() * (1 - over.W) + over.AsVector3();
            var lit =
                a.Paint < 0
                    ? own
                    : Light(own, Vector3.Normalize(a.Normal * toA + b.Normal * toB + c.Normal * toC), color.W, (MeshPaint)a.Paint);
            // Each sample adds a quarter, with 1 as alpha. A pixel with three of its four samples
            // covered ends at alpha 0.75, its colour already multiplied to match the premultiplied
            // bitmap.
            pixels[i / w / Fineness * width + i % w / Fineness] +=
                new Vector4(Vector3.Clamp(lit, Vector3.Zero, Vector3.One), 1) / (Fineness * Fineness);
        }
        var picture = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        var bytes = picture.GetPixelSpan();
        for (var i = 0; i < bytes.Length; i++)
            bytes[i] = (byte)(pixels[i / 4][i % 4] * 255 + 0.5f);
        return picture;

        Matrix4x4 Pose(int bone) => poses.TryGetValue(bone, out var known) ? known : poses[bone] = bones(bone) * view;

        Corner Posed(MeshVertex vertex)
        {
            // The lowest two bytes name the bones and the third is the second bone's share: 0
            // follows the first alone, 255 the second alone.
            var pose = Matrix4x4.Lerp(Pose((byte)vertex.Bones), Pose((byte)(vertex.Bones >> 8)), (byte)(vertex.Bones >> 16) / 255f);
            var normal = Vector3.Normalize(
                Vector3.TransformNormal(new((sbyte)vertex.Normal, (sbyte)(vertex.Normal >> 8), (sbyte)(vertex.Normal >> 16)), pose));
            var place = Vector3.Transform(vertex.Position, pose) * h / metres;
            // Outline corners move outwards across the picture by 2.4 mm, but at least one final
            // pixel: with h = 800 and 2 metres that is 0.96 samples, raised to 2. The tiny Z keeps
            // Normalize from a zero vector where the normal looks straight at the viewer.
            var isOutline = vertex.Normal >> 24 != 0;
            if (isOutline)
                place += Vector3.Normalize(normal with { Z = 1e-4f }) * MathF.Max(0.0024f * h / metres, Fineness);
            var uv = new Vector2(
                (float)BitConverter.UInt16BitsToHalf((ushort)vertex.Uv),
                (float)BitConverter.UInt16BitsToHalf((ushort)(vertex.Uv >> 16)));
            var color = new Vector4((byte)vertex.Color, (byte)(vertex.Color >> 8), (byte)(vertex.Color >> 16), vertex.Color >> 24) / 255;
            return new Corner(
                new(w / 2f - place.X, h / 2f - place.Y, place.Z),
                normal,
                color,
                uv,
                isOutline ? -1 : (int)(vertex.Bones >> 24 & 15),
                (int)(vertex.Bones >> 28));
        }

        void Cover(int first, Vector3 a, Vector3 b, Vector3 c)
        {
            // Twice the signed area. Triangles that look away are dropped, and so are those with
            // no area, which would divide by zero below. As Clay winds outlines the other way
            // round, only their far side remains, showing as a rim behind the surface.
            var area = (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
            if (area <= 0)
                return;
            var (min, max) = (Vector3.Min(a, Vector3.Min(b, c)), Vector3.Max(a, Vector3.Max(b, c)));
            for (var y = Math.Max(0, (int)MathF.Ceiling(min.Y)); y <= Math.Min(h - 1, (int)max.Y); y++)
                for (var x = Math.Max(0, (int)MathF.Ceiling(min.X)); x <= Math.Min(w - 1, (int)max.X); x++)
                {
                    // For corners (0, 0), (4, 0) and (0, 4) the area is 16, and the sample (1, 1)
                    // gets 0.25 for both shares.
                    var toB = ((x - a.X) * (c.Y - a.Y) - (y - a.Y) * (c.X - a.X)) / area;
                    var toC = ((b.X - a.X) * (y - a.Y) - (b.Y - a.Y) * (x - a.X)) / area;
                    var depth = a.Z + toB * (b.Z - a.Z) + toC * (c.Z - a.Z);
                    // The small tolerance avoids gaps along shared edges. At equal depth the
                    // earlier triangle stays, so the surface wins over its outline.
                    if (toB >= -1e-4f && toC >= -1e-4f && toB + toC <= 1.0001f && depth > depths[y * w + x])
                    {
                        depths[y * w + x] = depth;
                        seen[y * w + x] = (first, toB, toC);
                    }
                }
        }
    }

    Vector4 Sample(ReadOnlySpan<byte> leaves, (int Width, int Height) size, int leaf, Vector2 uv)
    {
        var isFace = leaf == Paintwork.Face;
        // The face takes its picture from two leaves, eyes above the mouth line and mouth below.
        // These count from 0, while other leaves count from 1.
        if (isFace)
            leaf = uv.Y < Paintwork.MouthLine ? face.Eyes : face.Mouth;
        else
            leaf--;
        // Other leaves repeat, so 2.25 and -0.75 both become 0.25. The margin keeps neighbouring
        // leaves out of the blend: at 256 pixels a side, the last position is 254.48, which reads
        // texels 254 and 255.
        var within = Vector2.Clamp(isFace ? uv : uv - new Vector2(MathF.Floor(uv.X), MathF.Floor(uv.Y)), new(0.004f), new(0.996f));
        var at =
            (new Vector2(leaf % Paintwork.Columns, leaf / Paintwork.Columns) + within) * (size.Height / Paintwork.Rows) - new Vector2(0.5f);
        var sum = Vector4.Zero;
        for (var i = 0; i < 4; i++)
        {
            var (x, y) = ((int)at.X + i % 2, (int)at.Y + i / 2);
            var texel = leaves[((y * size.Width + x) * 4)..];
            // Nearer texels weigh more: at 10.25, texel 10 counts 0.75 and texel 11 counts 0.25.
            sum += new Vector4(texel[0], texel[1], texel[2], texel[3]) * (1 - MathF.Abs(x - at.X)) * (1 - MathF.Abs(y - at.Y));
        }
        return sum / 255;
    }

    static Vector3 Light(Vector3 own, Vector3 n, float open, MeshPaint paint)
    {
        var toSun = Vector3.Dot(n, s_toSun);
        var edge = 1 - MathF.Max(n.Z, 0);
        var day = Step(0, 0.25f, toSun);
        var around = Vector3.Lerp(s_ground, s_sky, n.Y * 0.35f + 0.6f) * open;
        // Shade deepens a colour instead of only dimming it: 0.5 becomes 0.5 * 0.86 = 0.43 before
        // the tint.
        var deep = own * Vector3.Lerp(own, Vector3.One, 0.72f) * new Vector3(1.16f, 1.04f, 1.08f);
        if (paint == MeshPaint.Skin)
        {
            around = Vector3.Lerp(around, new(Vector3.Sum(around) * 0.36f), 0.6f);
            deep = own * new Vector3(1.38f, 1.14f, 1.08f);
        }
        var color = Vector3.Lerp(
            deep * around,
            own * Vector3.Min(around + s_sun * (0.38f + 0.2f * toSun) * open, new(paint == MeshPaint.Skin ? 1.01f : 1.08f)),
            day);
        var light = s_sun * (0.35f + 0.65f * day);
        var glint = MathF.Max(Vector3.Dot(n, Vector3.Normalize(Vector3.UnitZ + s_toSun)), 0);
        // Hair shines in a band where n.Y is near 0.42. For metal, 2 * n.Z * n.Y is the height of
        // the mirrored view direction, so it reflects a dark ground and a bright sky.
        color = paint switch
        {
            MeshPaint.Hair => color
                + (own * 0.9f + new Vector3(0.1f)) * light * (1 - Step(0.03f, 0.13f, MathF.Abs(n.Y - 0.42f))) * (1 - edge) * 0.9f,
            MeshPaint.Metal => color * Vector3.Lerp(own * 0.45f + new Vector3(0.36f), new(0.97f), Step(-0.35f, 0.1f, 2 * n.Z * n.Y))
                + light * Step(0.94f, 0.98f, glint) * 0.42f,
            MeshPaint.Gloss => color + light * (MathF.Pow(glint, 40) * 0.35f + edge * edge * edge * 0.12f),
            _ => color,
        };
        // Glow ignores all light and only dims from 1.15 to 0.85 towards the rim. Other paints get
        // a rim light where the surface turns away from both viewer and sun.
        return paint == MeshPaint.Glow
            ? own * (1.15f - 0.3f * edge)
            : color
                + (own * 0.6f + new Vector3(0.25f))
                    * s_sky
                    * Step(0.58f, 0.8f, edge)
                    * Step(0.45f, -0.2f, toSun)
                    * Step(-0.5f, 0.2f, n.Y)
                    * 0.6f;
    }
}
