using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What gives a corner of a mesh its colour.</summary>
public enum MeshPaint : byte
{
    /// <summary>Its own colour, in the light.</summary>
    Own,
    /// <summary>Its own colour, unless the renderer dyes it; then only how light it is.</summary>
    Dye,
    /// <summary>Likewise for a second colour.</summary>
    SecondDye,
    /// <summary>Shines by itself, as lanterns and eyes do.</summary>
    Glow,
    /// <summary>Ripples and glitters.</summary>
    Water,
    /// <summary>Takes a warm shade and no shadows. This and those below show only on meshes with paintwork.</summary>
    Skin,
    /// <summary>Has a ring of light.</summary>
    Hair,
    /// <summary>Glints.</summary>
    Metal,
    /// <summary>Has a sheen, as lacquer, jade and polished stone do.</summary>
    Gloss,
}

/// <summary>A corner of a mesh, as the graphics device keeps it.</summary>
[StructLayout(LayoutKind.Sequential)]
public record struct MeshVertex
{
    public const int Size = 28;

    public Vector3 Position;

    /// <summary>Four signed bytes: a direction, and 1 for the corners of the outline.</summary>
    public uint Normal;

    /// <summary>The alpha of solid meshes tells how much of the sky the corner sees.</summary>
    public uint Color;

    /// <summary>Two half floats.</summary>
    public uint Uv;

    /// <summary>
    /// Four bytes: two bones, the weight of the second, and the <see cref="MeshPaint"/> with the leaf of the
    /// <see cref="Paintwork"/> in its upper half. In meshes without bones the first is how far the wind moves the corner, in 1/255 m.
    /// </summary>
    public uint Bones;

    public readonly bool HasLeaf => Bones >> 28 != 0;
    public readonly MeshPaint Paint => (MeshPaint)(Bones >> 24 & 15);

    public static uint PackDirection(Vector3 direction, bool isOutline = false)
    {
        return Byte(direction.X) | Byte(direction.Y) << 8 | Byte(direction.Z) << 16 | (isOutline ? 127u << 24 : 0);

        static uint Byte(float value) => (byte)(sbyte)MathF.Round(Math.Clamp(value, -1, 1) * 127);
    }

    public static uint PackUv(Vector2 uv) =>
        BitConverter.HalfToUInt16Bits((Half)uv.X) | (uint)BitConverter.HalfToUInt16Bits((Half)uv.Y) << 16;

    public static Vector2 UnpackUv(uint uv) =>
        new((float)BitConverter.UInt16BitsToHalf((ushort)uv), (float)BitConverter.UInt16BitsToHalf((ushort)(uv >> 16)));

    public static uint PackBones(int first, int second = 0, float secondWeight = 0, MeshPaint paint = MeshPaint.Own, int leaf = 0) =>
        (uint)first | (uint)second << 8 | (uint)MathF.Round(secondWeight * 255) << 16 | (uint)paint << 24 | (uint)leaf << 28;
}
