using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A corner. The colour is not premultiplied.</summary>
[StructLayout(LayoutKind.Sequential)]
public record struct Vertex(Vector2 Position, Vector2 Uv, uint Color);

/// <summary>A run of quads with one texture and one material.</summary>
public readonly record struct DrawCommand(int Texture, Material? Material, int FirstQuad, int QuadCount);

/// <summary>
/// Quads in drawing order, gathered anew each frame into one array that is kept. Places are pixels of the target,
/// y up.
/// </summary>
public sealed class DrawList
{
    Vertex[] _vertices = new Vertex[4096];
    readonly List<DrawCommand> _commands = [];

    public int QuadCount { get; private set; }
    public ReadOnlySpan<Vertex> Vertices => _vertices.AsSpan(0, QuadCount * 4);
    public ReadOnlySpan<DrawCommand> Commands => CollectionsMarshal.AsSpan(_commands);

    public void Clear()
    {
        QuadCount = 0;
        _commands.Clear();
    }

    /// <summary>Room for a quad's corners: lower left, lower right, upper right, upper left.</summary>
    /// <param name="texture">0 for a plain area.</param>
    public Span<Vertex> AddQuad(int texture, Material? material = null)
    {
        if (_commands.Count > 0 && _commands[^1] is var last && last.Texture == texture && last.Material == material)
            _commands[^1] = last with { QuadCount = last.QuadCount + 1 };
        else
            _commands.Add(new DrawCommand(texture, material, QuadCount, 1));
        if (_vertices.Length < QuadCount * 4 + 4)
            Array.Resize(ref _vertices, _vertices.Length * 2);
        return _vertices.AsSpan(QuadCount++ * 4, 4);
    }

    /// <summary>The corners added since the list had so many quads, for effects that bend or tint what was drawn.</summary>
    public Span<Vertex> Since(int quadCount) => _vertices.AsSpan(quadCount * 4, (QuadCount - quadCount) * 4);
}
