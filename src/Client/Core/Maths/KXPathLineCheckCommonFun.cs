/*
 * Follows a line from cell to cell and either hands the cells over or asks the map about them,
 * stopping at the first refusal. Lines along one axis are counted down in whole steps, which needs
 * no rounding; slanting ones are walked with GridLine, whose Corner has to be handled before its
 * new cell, because it is passed first. The map is asked only through the judge methods, which
 * check its bounds beforehand. What changes along the way is kept in locals, so calls don't affect
 * each other.
 */
namespace Client.Core;

/// <summary>What a straight line between two cells passes: the cells, whether all can be seen, whether all can be walked.</summary>
public static class KXPathLineCheckCommonFun
{
    /// <summary>Hands over the cells of the line, up to the first within reach of the end.</summary>
    public static void getLinePath(KXMapPos startPoint, KXMapPos endPoint, Action<int, int> addPoint, PTBFloatValue reachDis)
    {
        if (IsStraight(startPoint, endPoint))
        {
            // Counts the steps still to go, so the start comes first. From (0,0) to (5,0) with a
            // reach of 2 the cells 0, 1, 2 and 3 are handed over. If both cells are the same, it
            // is handed over once.
            for (var left = Steps(startPoint, endPoint); left >= 0; left--)
            {
                var (x, z) = Before(endPoint, startPoint, left);
                addPoint(x, z);
                if (left <= reachDis.iV)
                    return;
            }
            return;
        }
        addPoint(startPoint.x, startPoint.z);
        // Distances are compared as squares in whole numbers, so the decimals of the squared reach
        // are cut: 1.5 gives 2.25 and then 2.
        var reach = reachDis.pow2().iV;
        var distance = SqrDistance(startPoint.x, startPoint.z, endPoint);
        var line = new GridLine(startPoint, endPoint);
        // Rounded steps may miss the end cell, so the walk also ends once the distance grows. An
        // equal distance has to go on, since a step can stay in its cell. From (0,0) to (2,1) with
        // reach 0 the steps are (0.89,0.44), and the cells are (0,0), (1,0), the corner (1,1) and
        // (2,1).
        for (var last = distance; distance > reach && distance <= last;)
        {
            line.Next();
            // The pattern matches only if there is a corner; null skips the block.
            if (line.Corner is var (x, z))
            {
                addPoint(x, z);
                if (IsAt(endPoint, x, z))
                    return;
            }
            if (line.Moved)
                addPoint(line.X, line.Z);
            last = distance;
            distance = SqrDistance(line.X, line.Z, endPoint);
        }
    }

    /// <summary>Whether each cell can be seen from the height of the start.</summary>
    public static bool lineVisable(int startX, int startZ, int endX, int endZ, _IKXBasicMapData map, EPTBMoveType moveType)
    {
        var (start, end) = (new KXMapPos(startX, startZ), new KXMapPos(endX, endZ));
        if (IsAt(end, startX, startZ))
            return true;
        // Taken once and used for the whole line, unlike in lineWalkable, where the height follows
        // the walker.
        var height = map.getPointHeight(startX, startZ);
        if (IsStraight(start, end))
        {
            for (var left = Steps(start, end); left >= 0; left--)
            {
                var (x, z) = Before(end, start, left);
                if (!judgePointVisable(x, z, height, map, moveType))
                    return false;
            }
            return true;
        }
        var line = new GridLine(start, end);
        var distance = SqrDistance(startX, startZ, end);
        for (var last = distance; distance > 0 && distance <= last;)
        {
            line.Next();
            if (line.Corner is var (x, z))
            {
                if (!judgePointVisable(x, z, height, map, moveType))
                    return false;
                if (IsAt(end, x, z))
                    return true;
            }
            if (line.Moved && !judgePointVisable(line.X, line.Z, height, map, moveType))
                return false;
            last = distance;
            distance = SqrDistance(line.X, line.Z, end);
        }
        return true;
    }

    /// <summary>Whether each cell can be walked from the height of the one before it.</summary>
    public static bool lineWalkable(
        KXMapPos startPoint, KXMapPos endPoint, _IKXBasicMapData map, int weight, EPTBMoveType moveType, bool ignoreCollide) =>
        lineWalkable(startPoint, endPoint, map, 0, weight, moveType, ignoreCollide, int.MaxValue);

    /// <summary>The same as far as the reach from the end.</summary>
    /// <param name="judgeWalkCount">How many cells after the first are judged; later ones count as free of walkers.</param>
    public static bool lineWalkable(
        KXMapPos startPoint, KXMapPos endPoint, _IKXBasicMapData map, PTBFloatValue reachDis, int weight, EPTBMoveType moveType,
        bool ignoreCollide, int judgeWalkCount)
    {
        if (IsAt(endPoint, startPoint.x, startPoint.z))
            return true;
        var height = map.getPointHeight(startPoint.x, startPoint.z);
        if (IsStraight(startPoint, endPoint))
        {
            // Only towards smaller x the ground is judged to the end.
            var judgesAll = endPoint.x < startPoint.x;
            for (var left = Steps(startPoint, endPoint); left >= 0; left--)
            {
                var (x, z) = Before(endPoint, startPoint, left);
                // The start is judged too and uses up one of the count, so with 2 the start and
                // the next two cells are judged before the count falls below zero. From then on
                // cells are passed over here, unless judgesAll holds.
                if (judgesAll || judgeWalkCount >= 0)
                {
                    if (!CanEnter(x, z))
                        return false;
                    height = map.getPointHeight(x, z);
                    judgeWalkCount--;
                }
                if (left <= reachDis.iV)
                    return true;
            }
            return true;
        }
        var reach = reachDis.pow2().iV;
        var line = new GridLine(startPoint, endPoint);
        var distance = SqrDistance(startPoint.x, startPoint.z, endPoint);
        for (var last = distance; distance > reach && distance <= last;)
        {
            line.Next();
            if (line.Corner is var (x, z))
            {
                // A corner is judged from the height of the last cell entered; it neither changes
                // that height nor uses up the count.
                if (!CanEnter(x, z))
                    return false;
                if (IsAt(endPoint, x, z))
                    return true;
            }
            if (line.Moved)
            {
                if (!CanEnter(line.X, line.Z))
                    return false;
                // Must come after CanEnter, which compares the new cell with the height of the one
                // before.
                height = map.getPointHeight(line.X, line.Z);
                judgeWalkCount--;
            }
            last = distance;
            distance = SqrDistance(line.X, line.Z, endPoint);
        }
        return true;

        // Reads height and judgeWalkCount as they stand at the time of the call. The map is asked
        // with collisions ignored first, and a second time with them only if the caller wants them
        // and the count isn't used up.
        bool CanEnter(int x, int z) =>
            judgePointWalkable(x, z, height, map, weight, moveType, ignoreCollide: true) &&
            (ignoreCollide || judgeWalkCount < 0 || judgePointWalkable(x, z, height, map, weight, moveType, ignoreCollide: false));
    }

    public static bool judgePointVisable(int x, int z, short srcHeight, _IKXBasicMapData map, EPTBMoveType moveType) =>
        judgeInMap(map, x, z) && map.viewable(x, z, srcHeight, moveType);

    public static bool judgePointWalkable(
        int x, int z, short srcHeight, _IKXBasicMapData map, int weight, EPTBMoveType moveType, bool ignoreCollide) =>
        judgeInMap(map, x, z) && map.walkable(x, z, srcHeight, weight, moveType, ignoreCollide);

    /// <summary>
    /// Valid cells run from 0 to one below the width and length.
    /// </summary>
    public static bool judgeInMap(_IKXBasicMapData map, int x, int z) =>
        x >= 0 && x < map.mapWidth && z >= 0 && z < map.mapLength;

    static bool IsStraight(KXMapPos a, KXMapPos b) => a.x == b.x || a.z == b.z;
    static bool IsAt(KXMapPos cell, int x, int z) => cell.x == x && cell.z == z;
    static int SqrDistance(int x, int z, KXMapPos end) => PTBVector.SqrDistance(x, z, end.x, end.z);

    // On a line along one axis: its length, and the cell that many steps before the end.
    static int Steps(KXMapPos start, KXMapPos end) => Math.Abs(end.x - start.x) + Math.Abs(end.z - start.z);

    /// <summary>
    /// The sign is 0 on the axis that doesn't change, so that coordinate stays. Three steps before
    /// (5,2), coming from (1,2), is (2,2).
    /// </summary>
    static (int X, int Z) Before(KXMapPos end, KXMapPos start, int steps) =>
        (end.x - steps * Math.Sign(end.x - start.x), end.z - steps * Math.Sign(end.z - start.z));
}
