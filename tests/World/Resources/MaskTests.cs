/*
 * Checks how ResCommon turns lists of names into bit masks, and what it gives for empty, missing
 * or unknown names.
 */
using Client.Resources;

namespace Tests;

public sealed class MaskTests : PumpTest
{
    [Fact]
    public void A_text_lists_the_members_of_a_mask()
    {
        // Without text the mask is 30 = 2 + 4 + 8 + 16; the two names, in either case, give 10 = 2
        // + 8.
        Assert.Equal((30, 10), (ResCommon.readRelationBitValue(""), ResCommon.readRelationBitValue("SELF$enemy")));
        // Index 3 is past the end and gives the default of 6; index 2 reads FLY as 4.
        Assert.Equal(
            (6, 4),
            (ResCommon.readMoveTypeBitValue(["5", "GROUND", "FLY"], 3), ResCommon.readMoveTypeBitValue(["5", "GROUND", "FLY"], 2)));
        Assert.Equal((6, 48), (ResCommon.readArmorTypeBitValue(null), ResCommon.readArmorTypeBitValue("WALL:HERO")));
        // Sunday is bit 0 and Saturday bit 6: 1 + 64 = 65.
        Assert.Equal((0, 65), (ResCommon.readDayOfWeekBitValue(null), ResCommon.readDayOfWeekBitValue("Sunday;Saturday")));
        Assert.Contains(Logged(static () => Assert.Equal(5, ResCommon.readQualityBitValue("BLUE$nothing"))), static line =>
            line.Contains("nothing"));
    }
}
