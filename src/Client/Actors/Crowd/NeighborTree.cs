/*
 * Answers which discs of a crowd lie within the sight of a given one. Build sorts disc indices
 * into nested halves, and Find walks them with a Search whose reach shrinks once the result is
 * full. Build must run before Find, and again when places change. Find writes only to the caller's
 * span, so several threads can search one built tree.
 */
using System.Numerics;

namespace Client.Actors;

/// <summary>
/// Finds who is near: a k-d tree without nodes. The middle of each range of the order divides the range, along x and along y by turns.
/// </summary>
sealed class NeighborTree
{
    Disc[] _discs = [];
    int[] _order = [];
    float[] _keys = [];
    int _count;

    public void Build(Disc[] discs, int count)
    {
        _discs = discs;
        _count = count;
        if (_order.Length < count)
        {
            _order = new int[discs.Length];
            _keys = new float[discs.Length];
        }
        for (var i = 0; i < count; i++)
            _order[i] = i;
        Divide(_order.AsSpan(0, count), axis: 0);
    }

    /// <summary>Fills in the nearest ones that a disc sees, the nearest first.</summary>
    /// <returns>How many there are.</returns>
    public int Find(int disc, Span<(float Square, int Disc)> nearest)
    {
        var search = new Search(_discs, disc, nearest);
        if (nearest.Length > 0)
            search.Visit(_order.AsSpan(0, _count), axis: 0);
        return search.Count;
    }

    void Divide(Span<int> range, int axis)
    {
        if (range.Length < 2)
            return;
        for (var i = 0; i < range.Length; i++)
            _keys[i] = _discs[range[i]].Place[axis];
        // Carries the indices along with their keys. Of 5 entries, index 2 then divides 0-1 from
        // 3-4. Visit must cut and alternate axes alike. The recursion may overwrite the keys, as
        // they are used up here.
        _keys.AsSpan(0, range.Length).Sort(range);
        Divide(range[..(range.Length / 2)], 1 - axis);
        Divide(range[(range.Length / 2 + 1)..], 1 - axis);
    }

    ref struct Search(Disc[] discs, int seeker, Span<(float Square, int Disc)> nearest)
    {
        readonly Span<(float Square, int Disc)> _nearest = nearest;
        readonly Vector2 _place = discs[seeker].Place;
        float _reach = discs[seeker].Sight * discs[seeker].Sight;

        public int Count { get; private set; }

        public void Visit(ReadOnlySpan<int> range, int axis)
        {
            if (range.IsEmpty)
                return;
            var middle = range.Length / 2;
            var way = _place - discs[range[middle]].Place;
            if (range[middle] != seeker && way.LengthSquared() < _reach)
                Take(range[middle], way.LengthSquared());
            var beside = way[axis];
            Visit(beside < 0 ? range[..middle] : range[(middle + 1)..], 1 - axis);
            // The other half matters only if the dividing line is nearer than the reach, which the
            // first half may have shrunk.
            if (beside * beside < _reach)
                Visit(beside < 0 ? range[(middle + 1)..] : range[..middle], 1 - axis);
        }

        void Take(int disc, float square)
        {
            // A full list gives up its farthest: 1, 4, 9 and a new 2 become 1, 2, 4, and the reach
            // drops to 4.
            var at = Count < _nearest.Length ? Count++ : Count - 1;
            for (; at > 0 && _nearest[at - 1].Square > square; at--)
                _nearest[at] = _nearest[at - 1];
            _nearest[at] = (square, disc);
            if (Count == _nearest.Length)
                _reach = _nearest[^1].Square;
        }
    }
}
