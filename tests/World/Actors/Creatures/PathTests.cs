/*
 * Checks the path search and the arithmetic of map cells on a tiny map written as strings, without
 * a scene. Find runs the search with fixed settings, and the tests compare the cells of the
 * result, the order in which a walker or flyer is given them, and the memory that repeated
 * searches use. The map's two height methods return different values, so that a conversion shows
 * which of them it used.
 */
using Tables;

namespace Tests;

public sealed class PathTests : PumpTest
{
    /// <summary>
    /// Each string is one z and each character one x, with X for a blocked cell. The wall at x = 3
    /// is open only at z = 0, and the cell (6,3) is shut in on its sides.
    /// </summary>
    static readonly Map s_map = new(".......", "...X...", "...X.XX", "...X.X.");

    /// <summary>It fails when it is asked about a cell outside.</summary>
    sealed class Map(params string[] rows) : _IKXBasicMapData
    {
        public int mapWidth => rows[0].Length;
        public int mapLength => rows.Length;
        public short getPointHeight(int x, int z) => 0;
        public short getShowPointHeight(int x, int z) => 150;
        public float getPosHeight(float x, float z, int endX, int endZ) => x;
        public bool walkable(int x, int z, short srcHeight, int weight, EPTBMoveType moveType, bool ignoreCollide) => rows[z][x] != 'X';
        public bool viewable(int x, int z, short srcHeight, EPTBMoveType moveType) => true;
    }

    static KXAStarRes Find(KXMapPos from, KXMapPos to, int limit = 0, int reach = 0) =>
        KXAStar.findPath(from, to, s_map, limit, reach, 1, EPTBMoveType.GROUND, true, 99);

    /// <summary>
    /// A failed search still gives a path from the start to a near cell, or just the start when the
    /// limit stops it. With a reach of 2 the search for (6,1) may end at (5,0), as 1 + 1 = 2. The
    /// goal (9,0) lies off the map, so the path stops at its edge.
    /// </summary>
    [Theory]
    [InlineData("0:0", "0:0", 0, 0, true, "(0,0)")]
    [InlineData("0:0", "2:0", 0, 0, true, "(0,0),(1,0),(2,0)")]
    [InlineData("2:2", "4:2", 0, 0, true, "(2,2),(2,1),(2,0),(3,0),(4,0),(4,1),(4,2)")]
    [InlineData("2:2", "4:2", 3, 0, false, "(2,2)")]
    [InlineData("2:1", "6:1", 0, 2, true, "(2,1),(2,0),(3,0),(4,0),(5,0)")]
    [InlineData("4:0", "6:3", 0, 0, false, "(4,0),(4,1),(4,2),(4,3)")]
    [InlineData("0:0", "9:0", 0, 0, false, "(0,0),(1,0),(2,0),(3,0),(4,0),(5,0),(6,0)")]
    public void A_path_leads_to_the_end_or_as_near_as_it_can(string from, string to, int limit, int reach, bool isFound, string cells)
    {
        var path = Find(KXMapPos.readPos(from), KXMapPos.readPos(to), limit, reach);
        Assert.Equal((isFound, "寻路结果：" + cells), (path.pathFound, $"{path}"));
    }

    /// <summary>
    /// The full path is (2,2) (2,1) (2,0) (3,0) (4,0) (4,1) (4,2). A walker skips both upper
    /// corners, a flyer (2,1) too, and neither is given the start.
    /// </summary>
    [Theory]
    [InlineData(false, "(2,1) (3,0) (4,1) (4,2)")]
    [InlineData(true, "(3,0) (4,1) (4,2)")]
    public void Corners_are_cut(bool flies, string cells)
    {
        var path = Find(new(2, 2), new(4, 2));
        var passed = new List<KXMapPos>();
        while ((flies ? path.getNextFlyPos() : path.getNextPos(0, s_map, 1, EPTBMoveType.GROUND, true)) is { } next)
            passed.Add(next);
        Assert.Equal(cells, string.Join(' ', passed));
    }

    [Fact]
    public void Warm_searches_allocate_nothing()
    {
        KXMapPos from = new(0, 3), behind = new(4, 3), inSight = new(2, 0);
        Assert.Equal(0, Allocated(() =>
        {
            // Each result is handed back before the next search, so it can be used again. The
            // goals alternate between one behind the wall and one that is not.
            for (var i = 0; i < 1000; i++)
                KXAStar.pushbackAstarRes(Find(from, i % 2 == 0 ? behind : inSight));
        }));
    }

    [Fact]
    public void Cells_round_divide_and_are_read()
    {
        // Fractions go to the nearest cell, division drops the remainder towards zero (-7 / 2 is
        // -3), and division by zero gives the zero cell.
        Assert.Equal(
            [new(3, -1), new(0, 0), new(3, -3), new(0, 0)],
            (KXMapPos[])[new(2.9995f, -0.9995f), new(0.4f, -0.4f), new KXMapPos(7, -7) / 2, new KXMapPos(7, -7) / 0]);
        // Lengths are in hundredths: the root of 2 is 141.4 and must come out as 142, and 3/5 and
        // 4/5 as 60 and 80.
        Assert.Equal(
            (142, 60, 80),
            (KXMapPos.Distance(new KXMapPos(1, 1)).v, new KXMapPos(3, 4).normalized.x.v, new KXMapPos(3, 4).normalized.z.v));
        // A cell takes its height from getShowPointHeight, 150 hundredths or 1.5. Halfway to (4,2)
        // the height comes from getPosHeight, which returns x, so 2.
        Assert.Equal(
            (new(1, 1.5f, 2), new(2, 2, 1)),
            (new KXMapPos(1, 2).ToVector3(s_map), KXMapPos.Percent(default, new(4, 2), 0.5f, s_map)));
        // Empty entries and entries with a single number are dropped.
        Assert.Equal([new(1, 2), new(3, 4)], KXMapPos.readPosList("1:2;;3:4;5"));
    }
}
