using System.Numerics;
using Raylib_cs;

namespace Engine;

/// <summary>Graphics memory that is filled anew for each picture, and grows as needed.</summary>
sealed unsafe class StreamBuffer : IDisposable
{
    uint _id;
    int _capacity;

    /// <param name="size">Of an item, in bytes.</param>
    public void Fill<T>(ReadOnlySpan<T> items, int size) where T : unmanaged
    {
        var bytes = items.Length * size;
        if (bytes > _capacity)
        {
            Dispose();
            _capacity = (int)BitOperations.RoundUpToPowerOf2((uint)bytes);
            _id = Rlgl.LoadVertexBuffer(null, _capacity, true);
        }
        if (bytes == 0)
            return;
        fixed (T* data = items)
            Rlgl.UpdateVertexBuffer(_id, data, bytes, 0);
    }

    public void Bind() => Rlgl.EnableVertexBuffer(_id);

    public void Dispose()
    {
        if (_id != 0)
            Rlgl.UnloadVertexBuffer(_id);
        _id = 0;
    }
}
