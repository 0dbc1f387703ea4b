using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What a frame cost the graphics device.</summary>
public readonly record struct DrawCounts(int DrawCalls, int Quads, int Textures)
{
    /// <summary>Lists that are drawn in one frame mostly share their textures.</summary>
    public static DrawCounts operator +(DrawCounts a, DrawCounts b) =>
        new(a.DrawCalls + b.DrawCalls, a.Quads + b.Quads, Math.Max(a.Textures, b.Textures));
}

/// <summary>
/// Brings the quads of a list into as few draw calls as the picture allows: a run joins an earlier one of its
/// texture and material if it touches nothing that was drawn since. So the texts and icons of a whole grid are
/// drawn together.
/// </summary>
public sealed class Batcher
{
    // Runs further back are seldom free of overlaps, and looking for them costs more than a draw call.
    const int MaxLookBack = 24, MaxRunsCompared = 64;

    struct Bounds(Vector2 min, Vector2 max)
    {
        public Vector2 Min = min, Max = max;

        public readonly bool Overlaps(in Bounds other) =>
            other.Min.X < Max.X && other.Max.X > Min.X && other.Min.Y < Max.Y && other.Max.Y > Min.Y;
    }

    struct Batch
    {
        public int Texture, FirstRun, LastRun, RunCount, QuadCount;
        public Material? Material;
        public Bounds Bounds;
    }

    readonly List<Batch> _batches = [];
    readonly List<DrawCommand> _commands = [];
    readonly HashSet<int> _textures = [];
    (Bounds Bounds, int Next)[] _runs = new (Bounds, int)[64];
    Vertex[] _vertices = [];

    /// <summary>The corners in the order of <see cref="Commands"/>.</summary>
    public ReadOnlySpan<Vertex> Vertices => _vertices.AsSpan(0, Counts.Quads * 4);
    public ReadOnlySpan<DrawCommand> Commands => CollectionsMarshal.AsSpan(_commands);
    public DrawCounts Counts { get; private set; }

    public void Arrange(DrawList list)
    {
        _batches.Clear();
        _commands.Clear();
        _textures.Clear();
        var runs = list.Commands;
        if (_runs.Length < runs.Length)
            _runs = new (Bounds, int)[runs.Length * 2];
        for (var i = 0; i < runs.Length; i++)
            Join(i, runs[i], list.Vertices.Slice(runs[i].FirstQuad * 4, runs[i].QuadCount * 4));

        if (_vertices.Length < list.Vertices.Length)
            _vertices = new Vertex[(int)BitOperations.RoundUpToPowerOf2((uint)list.Vertices.Length)];
        var filled = 0;
        foreach (ref var batch in CollectionsMarshal.AsSpan(_batches))
        {
            _commands.Add(new DrawCommand(batch.Texture, batch.Material, filled / 4, batch.QuadCount));
            _textures.Add(batch.Texture);
            for (var run = batch.FirstRun; run >= 0; run = _runs[run].Next)
            {
                var corners = list.Vertices.Slice(runs[run].FirstQuad * 4, runs[run].QuadCount * 4);
                corners.CopyTo(_vertices.AsSpan(filled));
                filled += corners.Length;
            }
        }
        Counts = new DrawCounts(_commands.Count, list.QuadCount, _textures.Count);
    }

    void Join(int index, in DrawCommand run, ReadOnlySpan<Vertex> corners)
    {
        Vector2 min = corners[0].Position, max = min;
        foreach (ref readonly var corner in corners)
            (min, max) = (Vector2.Min(min, corner.Position), Vector2.Max(max, corner.Position));
        var bounds = new Bounds(min, max);
        _runs[index] = (bounds, -1);
        var batches = CollectionsMarshal.AsSpan(_batches);
        for (var i = batches.Length - 1; i >= 0 && i >= batches.Length - MaxLookBack; i--)
        {
            ref var batch = ref batches[i];
            if (batch.Texture == run.Texture && batch.Material == run.Material)
            {
                _runs[batch.LastRun].Next = index;
                batch.LastRun = index;
                batch.RunCount++;
                batch.QuadCount += run.QuadCount;
                batch.Bounds = new Bounds(Vector2.Min(batch.Bounds.Min, min), Vector2.Max(batch.Bounds.Max, max));
                return;
            }
            if (Touches(batch, bounds))
                break;
        }
        _batches.Add(new Batch
        {
            Texture = run.Texture, Material = run.Material, FirstRun = index, LastRun = index,
            RunCount = 1, QuadCount = run.QuadCount, Bounds = bounds,
        });
    }

    bool Touches(in Batch batch, in Bounds bounds)
    {
        if (!batch.Bounds.Overlaps(bounds))
            return false;
        if (batch.RunCount > MaxRunsCompared)
            return true;
        for (var run = batch.FirstRun; run >= 0; run = _runs[run].Next)
            if (_runs[run].Bounds.Overlaps(bounds))
                return true;
        return false;
    }
}
