/*
 * Gives the path search its ground: a height for each whole x and z, measured once by rays when
 * the map is made. Later changes to the colliders aren't seen. Heights are kept in hundredths of a
 * unit, and the step rules compare them in that measure.
 */
using System.Numerics;

namespace Client.Devtools;

/// <summary>A grid that is measured from the scene's colliders. One can climb a slope and jump down anywhere.</summary>
public sealed class YardMap : _IKXBasicMapData
{
    /// <summary>
    /// In hundredths, so half a unit.
    /// </summary>
    const int HighestStep = 50;

    readonly short[,] _heights;

    public YardMap(int width, int length)
    {
        _heights = new short[width, length];
        for (var x = 0; x < width; x++)
            for (var z = 0; z < length; z++)
                _heights[x, z] = (short)MathF.Round(100 * getPosHeight(x, z, x, z));
    }

    public int mapWidth => _heights.GetLength(0);
    public int mapLength => _heights.GetLength(1);

    public short getPointHeight(int x, int z) => _heights[x, z];
    public short getShowPointHeight(int x, int z) => _heights[x, z];
    /// <summary>
    /// Where the ray finds no ground the height is 0. The end cell plays no part.
    /// </summary>
    public float getPosHeight(float x, float z, int endX, int endZ) =>
        Rays.GroundBelow(new Vector3(x, 0, z), KVGlobalControl.instance.mapItemLayerMask) ?? 0;

    /// <summary>
    /// Only the way up is limited: from 100 one gets to 150 but not to 151, while a drop from 200
    /// to 0 gives -200 and passes. The cell must lie within the grid.
    /// </summary>
    public bool walkable(int x, int z, short srcHeight, int weight, EPTBMoveType moveType, bool ignoreCollide) =>
        moveType == EPTBMoveType.FLY || _heights[x, z] - srcHeight <= HighestStep;

    public bool viewable(int x, int z, short srcHeight, EPTBMoveType moveType) => _heights[x, z] - srcHeight < 150;

    /// <summary>The nearest of the grid.</summary>
    public KXMapPos CellAt(Vector3 place) =>
        new(Math.Clamp(MathF.Round(place.X), 0, mapWidth - 1), Math.Clamp(MathF.Round(place.Z), 0, mapLength - 1));
}
