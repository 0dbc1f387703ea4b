namespace Client.Core;

public enum EPTBMoveType { NONE, GROUND, FLY }

/// <summary>A map's grid: its size, heights in hundredths, and what may enter or be seen.</summary>
public interface _IKXBasicMapData
{
    int mapWidth { get; }
    int mapLength { get; }
    short getPointHeight(int x, int z);

    /// <param name="srcHeight">Where the walker comes from.</param>
    /// <param name="ignoreCollide">Leaves other walkers out of account.</param>
    bool walkable(int x, int z, short srcHeight, int weight, EPTBMoveType moveType, bool ignoreCollide);

    bool viewable(int x, int z, short srcHeight, EPTBMoveType moveType);
}
