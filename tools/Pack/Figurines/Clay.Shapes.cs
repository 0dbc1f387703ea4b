using System.Numerics;
using static Pack.Figurines.Profile;

namespace Pack.Figurines;

sealed partial class Clay
{
    /// <summary>By half its sizes.</summary>
    public void Ball(Glaze glaze, Vector3 middle, Vector3 radii, Vector3 euler = default)
    {
        var size = MathF.Max(radii.X, MathF.Max(radii.Y, radii.Z));
        var sides = size switch
        {
            < 0.015f => 6,
            < 0.04f => 10,
            _ => 16,
        };
        At(middle, () => Surface(glaze, sides, sides * 2 / 3, (u, v) => Round(u, v) * radii), euler);
    }

    public void Bead(Glaze glaze, Vector3 middle, float radius) => Ball(glaze, middle, new Vector3(radius));

    /// <summary>A round shape about the y axis, softly through its radius at each height.</summary>
    public void Lathe(Glaze glaze, params (float Radius, float Y)[] points)
    {
        var line = Through([.. points.Select(point => new Vector3(point.Radius, point.Y, 0))]);
        Surface(glaze, points.Max(point => point.Radius) < 0.05f ? 10 : 20, points.Length == 2 ? 1 : points.Length * 2 - 2, (u, v) =>
        {
            var at = line(v);
            return new Vector3(-Sin(u * 360) * at.X, at.Y, -Cos(u * 360) * at.X);
        });
    }

    /// <summary>A cord, lock, blade or ribbon through points.</summary>
    /// <param name="radii">Half its width, at even steps.</param>
    /// <param name="flat">Its thickness as a part of its width.</param>
    /// <param name="face">Where its flat side looks; +z if nothing is said.</param>
    public void Strand(Glaze glaze, Vector3[] points, float[] radii, float flat = 1, Vector3 face = default) =>
        Strand(glaze, Through(points), Math.Max(points.Length * 5 - 9, radii.Length * 2 - 2), Even(radii), flat, _ =>
            face == default ? Vector3.UnitZ : face);

    public void Strand(Glaze glaze, Func<float, Vector3> path, int steps, Profile radius, float flat, Func<float, Vector3> face)
    {
        var rings = new (Vector3 Middle, Vector3 Wide, Vector3 Thick)[steps + 1];
        var length = 0f;
        var widest = 0f;
        for (var i = 0; i <= steps; i++)
        {
            var t = i / (float)steps;
            var way = Vector3.Normalize(path(MathF.Min(t + 0.01f, 1)) - path(MathF.Max(t - 0.01f, 0)));
            var wide = Vector3.Normalize(Vector3.Cross(way, face(t) + new Vector3(1e-4f, 2e-4f, 0)));
            var size = MathF.Max(radius[t], 0);
            rings[i] = (path(t), wide * size, Vector3.Cross(wide, way) * size * flat);
            length += i == 0 ? 0 : Vector3.Distance(rings[i].Middle, rings[i - 1].Middle);
            widest = MathF.Max(widest, size);
        }
        var sides = 10;
        if (widest < 0.008f || flat < 0.35f && widest < 0.03f)
            sides = 4;
        else if (widest < 0.035f || flat < 0.5f)
            sides = 6;
        // A first and a last row close its ends.
        Surface(glaze, sides, steps + 2, (u, v) =>
        {
            var (middle, wide, thick) = rings[Ring(v)];
            return v is 0 or 1 ? middle : middle + wide * Cos(u * 360) + thick * Sin(u * 360);
        }, (u, v) => glaze.Tile == Glaze.Band
            ? new Vector2(Ring(v) * length / steps / widest / 2, 0.5f + 0.49f * Cos(u * 360))
            : new Vector2(0.5f + 0.49f * Cos(u * 360), Ring(v) * 0.99f / steps));

        int Ring(float v) => Math.Clamp((int)MathF.Round(v * (steps + 2)) - 1, 0, steps);
    }

    /// <summary>A ring about the y axis.</summary>
    public void Ring(Glaze glaze, Vector3 middle, float radius, float thickness, Vector3 euler = default) => At(
        middle,
        () =>
            Surface(glaze, thickness < 0.015f ? 5 : 8, 18, (u, v) =>
                new Vector3(Sin(v * 360), 0, Cos(v * 360)) * (radius + thickness * Cos(u * 360))
                + Vector3.UnitY * thickness * Sin(u * 360)),
        euler);

    /// <summary>A flat sheet by its middle and the ways from there to its right and its upper edge.</summary>
    public void Sheet(
        Glaze glaze, Vector3 middle, Vector3 right, Vector3 up, int across = 1, int along = 1, Func<float, float, float>? shade = null) =>
        Surface(
            glaze.Bare,
            across,
            along,
            (u, v) => middle + right * (2 * u - 1) + up * (1 - 2 * v),
            shade: shade,
            outside: Vector3.Cross(up, right));

    /// <summary>A round plate that looks to +z and carries its leaf once.</summary>
    public void Disc(Glaze glaze, Vector3 middle, float radius, float bulge = 0.002f) =>
        Surface(glaze, 24, 2, (u, v) => middle + new Vector3(Cos(u * 360) * v * radius, Sin(u * 360) * v * radius, bulge * (1 - v * v)),
            (u, v) => new Vector2(0.5f + Cos(u * 360) * v * 0.49f, 0.5f - Sin(u * 360) * v * 0.49f), outside: Vector3.UnitZ);

    /// <summary>Petals around a heart, open towards +z.</summary>
    public void Flower(Glaze petal, Glaze heart, Vector3 middle, float radius, Vector3 euler = default) => At(middle, () =>
    {
        Surface(
            petal with
            {
                Lining = petal.Color,
            },
            20,
            2,
            (u, v) =>
                new Vector3(Cos(u * 360), Sin(u * 360), 0.35f * v)
                * radius
                * v
                * (0.62f + 0.38f * MathF.Sqrt(MathF.Abs(Sin(u * 900)))),
            shade: (_, v) => 0.75f + 0.25f * v,
            outside: Vector3.UnitZ);
        Bead(heart.Bare, new(0, 0, radius * 0.12f), radius * 0.26f);
    }, euler);

    /// <summary>A bead with a brush of threads that hangs from a point.</summary>
    public void Tassel(Glaze threads, Glaze bead, Vector3 top, float length)
    {
        Bead(bead, top - Vector3.UnitY * length * 0.1f, length * 0.11f);
        Strand(
            threads,
            [top - Vector3.UnitY * length * 0.15f, top - Vector3.UnitY * length],
            [length * 0.05f, length * 0.11f, length * 0.13f]);
    }
}
