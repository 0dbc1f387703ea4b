namespace Client.Core;

public enum EPTBMoveType { NONE, GROUND, FLY }

/// <summary>A map's grid: its size, heights in hundredths, and what may enter or be seen.</summary>
public interface _IKXBasicMapData
{
    int mapWidth { get; }
    int mapLength { get; }
    short getPointHeight(KXMapPos pos) => getPointHeight(pos.x, pos.z);
    short getPointHeight(int x, int z);

    /// <summary>In the world's units, at a place between cells on the way to one.</summary>
    float getPosHeight(float x, float z, int endX, int endZ);

    /// <summary>Where things are drawn.</summary>
    short getShowPointHeight(KXMapPos pos) => getShowPointHeight(pos.x, pos.z);
    short getShowPointHeight(int x, int z);

    /// <param name="srcHeight">Where the walker comes from.</param>
    /// <param name="ignoreCollide">Leaves other walkers out of account.</param>
    bool walkable(int x, int z, short srcHeight, int weight, EPTBMoveType moveType, bool ignoreCollide);

    bool viewable(int x, int z, short srcHeight, EPTBMoveType moveType);
}
