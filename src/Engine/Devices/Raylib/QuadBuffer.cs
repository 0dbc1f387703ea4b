/*
 * Holds the corners of a whole draw list in one growing vertex buffer, beside an index buffer that
 * never changes. Fill uploads a list, Draw may then be called for any ranges of its quads, and End
 * closes the sequence. Draw relies on the vertex array that Fill leaves enabled. Because indices
 * have 16 bits, Draw cuts ranges at multiples of Reach, and Bind moves the attributes to the
 * stretch in question.
 */
using Raylib_cs;

namespace Engine;

/// <summary>The quads of a draw list in graphics memory: one upload for a list, whatever its draw calls.</summary>
sealed unsafe class QuadBuffer : IDisposable
{
    // Indices have two bytes, so a draw call reaches this many quads from where the corners are bound.
    public const int Reach = 65536 / 4;
    const int ByteType = 0x1401, FloatType = 0x1406;

    readonly uint _array = Rlgl.LoadVertexArray();
    readonly uint _indices;
    uint _corners;
    /// <summary>
    /// The capacity counts corners, not bytes. The other is the stretch of Reach quads that the
    /// attributes point to, or -1 for none.
    /// </summary>
    int _capacity, _bound = -1;

    public QuadBuffer()
    {
        // A vertex array remembers the index buffer that is bound while it is enabled, so it must
        // be enabled before MakeIndices runs.
        Rlgl.EnableVertexArray(_array);
        _indices = MakeIndices();
        Rlgl.DisableVertexArray();
    }

    /// <summary>Those of as many quads as a draw call reaches, for the vertex array in use.</summary>
    public static uint MakeIndices()
    {
        // Six indices make two triangles of four corners: quad 1 gets 4, 5, 6, 4, 6, 7. The last
        // corner is 65535, the highest that a ushort holds.
        var indices = new ushort[Reach * 6];
        for (int i = 0, corner = 0; i < indices.Length; corner += 4)
        {
            foreach (var step in (ReadOnlySpan<int>)[0, 1, 2, 0, 2, 3])
                indices[i++] = (ushort)(corner + step);
        }
        fixed (ushort* data = indices)
            return Rlgl.LoadVertexBufferElement(data, indices.Length * sizeof(ushort), false);
    }

    public void Fill(ReadOnlySpan<Vertex> corners)
    {
        Rlgl.EnableVertexArray(_array);
        // Attributes point into a particular buffer, which may be replaced below, so the next Draw
        // has to set them again.
        _bound = -1;
        fixed (Vertex* data = corners)
            if (corners.Length <= _capacity)
                Rlgl.UpdateVertexBuffer(_corners, data, corners.Length * sizeof(Vertex), 0);
            else
            {
                if (_corners != 0)
                    Rlgl.UnloadVertexBuffer(_corners);
                // Room for twice the need spares a new buffer for each slightly longer list: 3000
                // corners reserve 6000, and 100 reserve 4096.
                _capacity = Math.Max(corners.Length * 2, 4096);
                _corners = Rlgl.LoadVertexBuffer(null, _capacity * sizeof(Vertex), true);
                Rlgl.UpdateVertexBuffer(_corners, data, corners.Length * sizeof(Vertex), 0);
            }
    }

    public void Draw(int firstQuad, int quadCount)
    {
        while (quadCount > 0)
        {
            Bind(firstQuad / Reach);
            // With a Reach of 16384, 1000 quads from 16000 on take two calls: 384 up to the end of
            // stretch 0, then 616 from the start of stretch 1.
            var count = Math.Min(quadCount, Reach - firstQuad % Reach);
            Rlgl.DrawVertexArrayElements(firstQuad % Reach * 6, count * 6, null);
            firstQuad += count;
            quadCount -= count;
        }
    }

    public void End() => Rlgl.DisableVertexArray();

    public void Dispose()
    {
        Rlgl.UnloadVertexBuffer(_corners);
        Rlgl.UnloadVertexBuffer(_indices);
        Rlgl.UnloadVertexArray(_array);
    }

    void Bind(int reach)
    {
        if (_bound == reach)
            return;
        _bound = reach;
        Rlgl.EnableVertexBuffer(_corners);
        // In bytes, with four corners to a quad. The offsets 0, 8 and 16 below must match the
        // fields of Vertex, and the indices 0 to 2 the locations in QuadShader's vertex code.
        var start = reach * Reach * 4 * sizeof(Vertex);
        Rlgl.SetVertexAttribute(0, 2, FloatType, false, sizeof(Vertex), start);
        Rlgl.SetVertexAttribute(1, 2, FloatType, false, sizeof(Vertex), start + 8);
        Rlgl.SetVertexAttribute(2, 4, ByteType, true, sizeof(Vertex), start + 16);
        for (uint i = 0; i < 3; i++)
            Rlgl.EnableVertexAttribute(i);
    }
}
