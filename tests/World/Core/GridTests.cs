/*
 * Pins down the arithmetic of the map: numbers held as whole hundredths, vectors built on them,
 * and the cells a straight line passes. Most expected values sit at a border, such as a half, a
 * zero divisor or the edge of a polygon. The nested Map turns rows of text into terrain, which the
 * line checks ask cell by cell for height, walking and sight.
 */
using Client.Core;
using Tables;

namespace Tests;

public sealed class GridTests
{
    /// <summary>
    /// Up means towards the larger number: 1.5 hundredths become 2, but -1.5 become -1. A value
    /// that is already whole, like 29, must not gain one.
    /// </summary>
    [Theory]
    [InlineData(0.015f, 2)]
    [InlineData(-0.015f, -1)]
    [InlineData(1.005f, 101)]
    [InlineData(0.29f, 29)]
    public void A_float_is_rounded_up_to_hundredths(float value, int hundredths) => Assert.Equal(hundredths, new PTBFloatValue(value).v);

    [Fact]
    public void Hundredths_are_reckoned_with_as_whole_numbers()
    {
        // The results match adding 50 and cutting off the last two digits: -149 + 50 = -99 gives
        // 0, and -150 + 50 = -100 gives -1.
        Assert.Equal((1, 2, 0, -1), (Raw(149).roundIV, Raw(150).roundIV, Raw(-149).roundIV, Raw(-150).roundIV));
        // 150 times -33 is -4950, and dropping back to hundredths cuts -49.5 to -49.
        Assert.Equal(-49, Raw(150).mul(Raw(-33)).v);
        // A zero divisor counts as one hundredth, so 3 / 0 gives 300, held as 30000. dived turns
        // the operands round: here 5 is divided by the zero value.
        Assert.Equal((30000, 30000, 50000), (Raw(300).div(0).v, Raw(300).div(Raw(0)).v, Raw(0).dived(5).v));
        Assert.Equal((141, 10, 0), (Raw(200).sqrt().v, Raw(1).sqrt().v, Raw(-400).sqrt().v));
        // Beyond what 32 bits hold on the way.
        Assert.Equal(100_000_000, Raw(100_000).pow2().v);
        // The fraction is cut off unless the value lies very close to the next whole number:
        // 2.9995 counts as 3, while 2.9985 is already too far off and gives 2.
        Assert.Equal((3, -3, 2, 0), (KXCommon.toInt(2.9995f), KXCommon.toInt(-2.9995f), KXCommon.toInt(2.9985f), KXCommon.toInt(-0.0005f)));

        static PTBFloatValue Raw(int hundredths) => PTBFloatValue.makeFromValue(hundredths);
    }

    [Fact]
    public void Vectors_of_the_ground()
    {
        var vector = new PTBVector(3, 4);
        Assert.Equal("(0.6,0.8)", $"{vector.normalized}");
        Assert.Equal("(0.6,0.8)", $"{PTBVector.Normalize(new KXMapPos(30_000, 40_000))}");
        Assert.Equal(default, PTBVector.createZero().normalized);
        Assert.Equal("(1.5,2)", $"{PTBVector.ClampMagnitude(vector, new PTBFloatValue(2.5f))}");
        Assert.Equal(vector, PTBVector.ClampMagnitude(vector, 5));
        // CrossPoint gives the foot of the perpendicular from the third point to the line through
        // the first two. The line has no ends, so (7,3) lands on (7,0), beyond (4,0). The upright
        // line, where x does not change, is checked as well.
        Assert.Equal("(1,1)", $"{PTBVector.CrossPoint(new(0, 0), new(2, 2), new KXMapPos(2, 0))}");
        Assert.Equal("(7,0)", $"{PTBVector.CrossPoint(new(0, 0), new(4, 0), new KXMapPos(7, 3))}");
        Assert.Equal("(0,3)", $"{PTBVector.CrossPoint(new(0, 0), new(0, 5), new KXMapPos(7, 3))}");
        Assert.Equal("(1.5,2) (3,4.25)", string.Join(' ', PTBVector.readPosList("1.5:2;;3:4.25;5")));
    }

    [Theory]
    [InlineData(2, 2, true)]
    [InlineData(0, 2, true)]
    [InlineData(2, 4, false)]
    [InlineData(2, 0, true)]
    [InlineData(5, 2, false)]
    public void A_cell_in_a_polygon(int x, int z, bool isInside)
    {
        // The last point repeats the first to close the ring. Of the edges tried, those at x = 0
        // and z = 0 count as inside and the one at z = 4 as outside.
        KXMapPos[] ring = [new(0, 0), new(4, 0), new(4, 4), new(0, 4), new(0, 0)];
        Assert.Equal(isInside, KXCommon.checkPointInPolygon(new KXMapPos(x, z), ring));
    }

    /// <summary>
    /// A step changes x or z, never both, so a diagonal becomes a staircase. With a reach the line
    /// ends at the first cell near enough: for the end (6,3) and reach 1.5, the cell (4,3) is 2
    /// away and (5,3) is 1 away, so (5,3) is the last.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 5, 0, "0,0 0,1 0,2 0,3 0,4 0,5")]
    [InlineData(0, 0, 0, 5, 2, "0,0 0,1 0,2 0,3")]
    [InlineData(3, 1, 1, 1, 0, "3,1 2,1 1,1")]
    [InlineData(2, 2, 2, 2, 0, "2,2")]
    [InlineData(0, 0, 3, 1, 0, "0,0 1,0 1,1 2,1 3,1")]
    [InlineData(0, 0, 4, 4, 0, "0,0 0,1 1,1 1,2 2,2 2,3 3,3 3,4 4,4")]
    [InlineData(0, 0, 6, 3, 1.5, "0,0 1,0 1,1 2,1 3,1 3,2 4,2 4,3 5,3")]
    [InlineData(5, 5, 1, 2, 0, "5,5 4,5 4,4 3,4 3,3 2,3 1,3 1,2")]
    public void The_cells_of_a_line(int x, int z, int endX, int endZ, float reach, string expected)
    {
        var cells = new List<string>();
        KXPathLineCheckCommonFun.getLinePath(new(x, z), new(endX, endZ), (x, z) => cells.Add($"{x},{z}"), new PTBFloatValue(reach));
        Assert.Equal(expected, string.Join(' ', cells));
    }

    /// <summary>Letters are walls, digits heights; a walker stands on each "w".</summary>
    sealed class Map(params string[] rows) : _IKXBasicMapData
    {
        /// <summary>
        /// A row is one z and a character in it one x, which is why cells are read as rows[z][x].
        /// </summary>
        public int mapWidth => rows[0].Length;
        public int mapLength => rows.Length;
        public short getPointHeight(int x, int z) => (short)(char.IsDigit(rows[z][x]) ? rows[z][x] - '0' : 0);
        public short getShowPointHeight(int x, int z) => getPointHeight(x, z);
        public float getPosHeight(float x, float z, int endX, int endZ) => getPointHeight(endX, endZ);

        /// <summary>
        /// An X stops the walker in any case, a w only while collisions count. Heights may differ
        /// by one at most from srcHeight, and letters have height 0.
        /// </summary>
        public bool walkable(int x, int z, short srcHeight, int weight, EPTBMoveType moveType, bool ignoreCollide) =>
            rows[z][x] != 'X' && (ignoreCollide || rows[z][x] != 'w') && Math.Abs(getPointHeight(x, z) - srcHeight) <= 1;

        public bool viewable(int x, int z, short srcHeight, EPTBMoveType moveType) => getPointHeight(x, z) <= srcHeight;
    }

    [Fact]
    public void A_line_is_free_where_each_step_is()
    {
        var map = new Map("01234", "00X00", "000w0", "00090", "00000");
        // The climb from 0 to 4 passes because each cell is compared with the one before it, not
        // with the start.
        Assert.True(Walk(0, 0, 4, 0));
        Assert.False(Walk(0, 1, 4, 1));
        Assert.False(Walk(0, 2, 4, 2));
        Assert.True(Walk(0, 2, 4, 2, ignoreCollide: true));
        Assert.False(Walk(0, 0, 4, 4));
        // The end lies below the last row. Map would throw on such an index, so the line check has
        // to stop at the border by itself.
        Assert.False(Walk(4, 4, 4, 9));
        // Near enough to the end; only the first cells are judged.
        Assert.True(Reach(0, 1, 4, 1, reach: 3, count: 9));
        // The w stands at x = 3, past the cells that a count of 2 covers. In the next check a
        // count of -1 sets no such limit, so the X is met.
        Assert.True(Reach(0, 2, 4, 2, reach: 0, count: 2));
        Assert.False(Reach(4, 1, 0, 1, reach: 0, count: -1));
        // Sight is judged from the height of the start: from 0 the rising ground hides the end,
        // from 4 all of it lies below.
        Assert.False(KXPathLineCheckCommonFun.lineVisable(0, 0, 4, 0, map, EPTBMoveType.GROUND));
        Assert.True(KXPathLineCheckCommonFun.lineVisable(4, 0, 0, 0, map, EPTBMoveType.GROUND));

        bool Walk(int x, int z, int endX, int endZ, bool ignoreCollide = false) =>
            KXPathLineCheckCommonFun.lineWalkable(new(x, z), new(endX, endZ), map, 1, EPTBMoveType.GROUND, ignoreCollide);

        bool Reach(int x, int z, int endX, int endZ, int reach, int count) =>
            KXPathLineCheckCommonFun.lineWalkable(new(x, z), new(endX, endZ), map, reach, 1, EPTBMoveType.GROUND, false, count);
    }
}
