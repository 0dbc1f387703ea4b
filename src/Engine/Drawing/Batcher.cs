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
    const int MaxLookBack = 24;

    struct Batch
    {
        public int Texture, FirstRun, LastRun, QuadCount;
        public Material? Material;
        public Vector2 Min, Max;
    }

    readonly List<Batch> _batches = [];
    readonly List<DrawCommand> _commands = [];
    readonly HashSet<int> _textures = [];
    int[] _nextRun = new int[64];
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
        if (_nextRun.Length < runs.Length)
            _nextRun = new int[runs.Length * 2];
        for (var i = 0; i < runs.Length; i++)
            Join(i, runs[i], list.Vertices.Slice(runs[i].FirstQuad * 4, runs[i].QuadCount * 4));

        if (_vertices.Length < list.Vertices.Length)
            _vertices = new Vertex[(int)BitOperations.RoundUpToPowerOf2((uint)list.Vertices.Length)];
        var filled = 0;
        foreach (ref var batch in CollectionsMarshal.AsSpan(_batches))
        {
            _commands.Add(new DrawCommand(batch.Texture, batch.Material, filled / 4, batch.QuadCount));
            _textures.Add(batch.Texture);
            for (var run = batch.FirstRun; run >= 0; run = _nextRun[run])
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
        _nextRun[index] = -1;
        var batches = CollectionsMarshal.AsSpan(_batches);
        for (var i = batches.Length - 1; i >= 0 && i >= batches.Length - MaxLookBack; i--)
        {
            ref var batch = ref batches[i];
            if (batch.Texture == run.Texture && batch.Material == run.Material)
            {
                _nextRun[batch.LastRun] = index;
                batch.LastRun = index;
                batch.QuadCount += run.QuadCount;
                (batch.Min, batch.Max) = (Vector2.Min(batch.Min, min), Vector2.Max(batch.Max, max));
                return;
            }
            if (min.X < batch.Max.X && max.X > batch.Min.X && min.Y < batch.Max.Y && max.Y > batch.Min.Y)
                break;
        }
        _batches.Add(new Batch
        {
            Texture = run.Texture, Material = run.Material, FirstRun = index, LastRun = index,
            QuadCount = run.QuadCount, Min = min, Max = max,
        });
    }
}
