/*
 * Estimates how open a point of a model is by sending rays from it and weighing how far each one
 * gets. The constructor sorts the facets into a tree of boxes with Split, takes the reach of the
 * rays from the size of the whole model and spreads their directions. OpenTo then asks Nearest
 * about the rays that leave the surface, and Nearest tests single facets with Distance. The tree
 * holds indices into the given list, so that list must not change while the object is in use.
 */
using System.Numerics;
using Engine;

namespace Pack.Models;

/// <summary>Tells how much of the sky a place of a model sees: corners, eaves and feet are darker.</summary>
sealed class Occlusion
{
    const int RayCount = 40;

    readonly IReadOnlyList<Facet> _facets;
    readonly bool _hasGround;
    readonly float _reach;
    readonly Node _root;
    readonly Vector3[] _directions = new Vector3[RayCount];

    /// <summary>A box and what lies in it: two smaller ones, or facets.</summary>
    sealed record Node(Bounds Box, Node? Left, Node? Right, int[] Facets);

    public Occlusion(IReadOnlyList<Facet> facets, bool ground)
    {
        _facets = facets;
        _hasGround = ground;
        _root = Split([.. Enumerable.Range(0, facets.Count)]);
        // A quarter of the diagonal, kept within 0.2 and 4: a model 8 across gets 2. What lies
        // further off darkens nothing.
        _reach = Math.Clamp(_root.Box.Size.Length() * 0.25f, 0.2f, 4);
        for (var i = 0; i < RayCount; i++)
        {
            // Evenly over the ball.
            var y = 1 - 2 * (i + 0.5f) / RayCount;
            var (sin, cos) = MathF.SinCos(i * 2.399963f);
            _directions[i] = new Vector3(cos, 0, sin) * MathF.Sqrt(1 - y * y) + Vector3.UnitY * y;
        }
    }

    /// <returns>1 for all of it.</returns>
    public float OpenTo(Vector3 place, Vector3 normal)
    {
        // Lifted off the surface, or rays could meet the facet they start from.
        var from = place + normal * 0.01f;
        var open = 0f;
        var all = 0f;
        foreach (var direction in _directions)
        {
            var weight = Vector3.Dot(direction, normal);
            if (weight <= 0.05f)
                continue;
            all += weight;
            var distance = Nearest(_root, new Ray(from, direction), _reach);
            // The ground is the plane y = 0: from a height of 0.5, a direction with a y of -0.5
            // meets it after 1.
            if (_hasGround && direction.Y < 0)
                distance = MathF.Min(distance, from.Y / -direction.Y);
            open += weight * MathF.Min(1, distance / _reach);
        }
        return all > 0 ? open / all : 1;
    }

    Node Split(int[] facets)
    {
        var points = facets.SelectMany(i => (Vector3[])[_facets[i].A, _facets[i].B, _facets[i].C]).ToArray();
        var box = Bounds.Around(points);
        if (facets.Length <= 6)
            return new Node(box, null, null, facets);
        var size = box.Size;
        var axis = size.Y >= size.Z ? 1 : 2;
        if (size.X >= size.Y && size.X >= size.Z)
            axis = 0;
        // The halves are equal by count, so the tree stays shallow even where centres coincide.
        // Ranges of an array are copies, so each half sorts its own.
        Array.Sort(facets, (a, b) => Middle(a).CompareTo(Middle(b)));
        return new Node(box, Split(facets[..(facets.Length / 2)]), Split(facets[(facets.Length / 2)..]), []);

        float Middle(int i) => _facets[i].A[axis] + _facets[i].B[axis] + _facets[i].C[axis];
    }

    float Nearest(Node node, in Ray ray, float limit)
    {
        if (!node.Box.Hit(ray, out var enter) || enter > limit)
            return limit;
        foreach (var i in node.Facets)
            limit = MathF.Min(limit, Distance(_facets[i], ray, limit));
        if (node.Left == null)
            return limit;
        // What the left half found limits the right one, whose boxes beyond it are then skipped.
        return Nearest(node.Right!, ray, Nearest(node.Left, ray, limit));
    }

    static float Distance(in Facet facet, in Ray ray, float limit)
    {
        var ab = facet.B - facet.A;
        var ac = facet.C - facet.A;
        var side = Vector3.Cross(ray.Direction, ac);
        var scale = Vector3.Dot(ab, side);
        // A ray along the facet's plane, or a facet without area, gives about 0, which must not be
        // divided by.
        if (MathF.Abs(scale) < 1e-9f)
            return limit;
        var from = ray.Origin - facet.A;
        var u = Vector3.Dot(from, side) / scale;
        var cross = Vector3.Cross(from, ab);
        var v = Vector3.Dot(ray.Direction, cross) / scale;
        var distance = Vector3.Dot(ac, cross) / scale;
        return u < 0 || v < 0 || u + v > 1 || distance < 0.001f ? limit : distance;
    }
}
