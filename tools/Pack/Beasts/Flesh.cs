using System.Numerics;
using Engine;

namespace Pack.Beasts;

/// <summary>All muscles of a body, which flow into one another under one skin. Its soles are flat.</summary>
sealed class Flesh(IReadOnlyList<Muscle> muscles)
{
    const float Step = 0.002f, Exact = 0.0005f;

    /// <summary>Where muscles meet, they bulge at most so far.</summary>
    const float Swell = 1.25f;

    public Bounds Bounds => Bounds.Around(
        [.. muscles.SelectMany(static muscle => (Vector3[])
            [
                muscle.From - new Vector3(muscle.Thick * Swell),
                muscle.From + new Vector3(muscle.Thick * Swell),
                muscle.To - new Vector3(muscle.Thin * Swell),
                muscle.To + new Vector3(muscle.Thin * Swell),
            ])]);

    /// <summary>
    /// Only what matters so near to one place along z, which is much faster to ask; and how far away all else is at least.
    /// </summary>
    public (Flesh Flesh, float Free) Near(float z, float reach)
    {
        var (near, free) = (new List<Muscle>(), float.MaxValue);
        foreach (var muscle in muscles)
        {
            var thick = MathF.Max(muscle.Thick, muscle.Thin);
            var (back, front) = (MathF.Min(muscle.From.Z, muscle.To.Z), MathF.Max(muscle.From.Z, muscle.To.Z));
            var far = MathF.Max(back - z, z - front) - thick * Swell;
            if (far < reach + thick)
                near.Add(muscle);
            else
                free = MathF.Min(free, far);
        }
        return (new Flesh(near), free);
    }

    /// <summary>How far a place is from the skin, below 0 inside.</summary>
    public float At(Vector3 place)
    {
        var sum = float.MaxValue;
        foreach (var muscle in muscles)
        {
            var (distance, _, radius) = muscle.Near(place);
            var soft = radius * muscle.Softness;
            var overlap = MathF.Max(soft - MathF.Abs(sum - distance), 0);
            sum = MathF.Min(sum, distance) - (soft > 0 ? overlap * overlap / soft / 4 : 0);
        }
        return MathF.Max(sum, -place.Y);
    }

    /// <summary>Which way is out of the skin.</summary>
    public Vector3 Outward(Vector3 place)
    {
        var way = new Vector3(Slope(Vector3.UnitX), Slope(Vector3.UnitY), Slope(Vector3.UnitZ));
        return way == default ? Vector3.UnitY : Vector3.Normalize(way);

        float Slope(Vector3 axis) => At(place + axis * Step) - At(place - axis * Step);
    }

    /// <summary>Where the skin is, seen from a place inside.</summary>
    public Vector3 Toward(Vector3 inside, Vector3 way)
    {
        way = Vector3.Normalize(way);
        for (var i = 0; i < 40 && At(inside) is < -Exact and var depth; i++)
            inside -= way * depth;
        return inside;
    }

    /// <summary>So high above a place of the skin.</summary>
    public Vector3 Above(Vector3 place, float height) => place + Outward(place) * height;

    /// <summary>How much light gets to a place of the skin: less between the legs and under the chin.</summary>
    public float Open(Vector3 place, Vector3 outward, float reach)
    {
        var open = 1f;
        for (var i = 1; i <= 3; i++)
        {
            var far = reach * i / 3;
            open -= 0.3f * Math.Clamp(1 - At(place + outward * far) / far, 0, 1);
        }
        return open;
    }

    /// <summary>The colour of the skin over a place, and the two bones that it follows most, with the share of the second.</summary>
    public (Color Color, int First, int Second, float Share) Under(Vector3 place)
    {
        Span<float> pulls = stackalloc float[256];
        pulls.Clear();
        var nearest = float.MaxValue;
        foreach (var muscle in muscles)
            nearest = MathF.Min(nearest, muscle.Near(place).Distance);
        var (color, all) = (Vector3.Zero, 0f);
        foreach (var muscle in muscles)
        {
            var (distance, along, radius) = muscle.Near(place);
            var pull = MathF.Exp((nearest - distance) / (radius * 0.22f));
            pulls[muscle.Bone] += pull * (1 - along);
            pulls[muscle.LastBone] += pull * along;
            var tint = MathF.Exp((nearest - distance) / (radius * 0.07f));
            color += tint * new Vector3(muscle.Color.R, muscle.Color.G, muscle.Color.B);
            all += tint;
        }
        var (first, second) = (0, 0);
        for (var bone = 1; bone < pulls.Length; bone++)
            if (pulls[bone] > pulls[first])
                (first, second) = (bone, first);
            else if (pulls[bone] > pulls[second] || second == first)
                second = bone;
        color /= all;
        return (new Color(color.X, color.Y, color.Z, 1), first, second, pulls[second] / (pulls[first] + pulls[second]));
    }
}
