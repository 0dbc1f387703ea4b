/*
 * Checks small helpers around the player: settings sent as bit masks, file sizes, numbers typed by
 * players, and the properties and specialities that cards show. The first test reads the packages
 * waiting to be sent and plays the server's answers by messages; the others only compare results.
 */
using System.Text;
using Client.Config;
using Client.Net;
using Client.Player;
using Client.UI;
using Protocol;
using Tables;

namespace Tests;

public sealed class PlayerHelperTests : WorldTest
{
    [Fact]
    public void A_second_switch_keeps_the_first_one_that_has_no_answer_yet()
    {
        ZRPlayer.instance.playerInfoComp.SetParam(EPlayerParam.ARENA_NEW_DEFENCE_COUNT, 0);
        ZRGCommon.setFlagValue(ESettingFlags.FORBID_APP_FRIEND, true);
        ZRGCommon.setFlagValue(ESettingFlags.TUTORIAL_FINISHED, true);
        ZRGCommon.setDailyFlagValue(EDailyFlag.HUNTING_FAIL_TIP, true);
        // Each request carries the whole mask, so the second one repeats the first bit: 0b10, then
        // 0b1010. The daily flags have a mask of their own and begin again with their bit alone.
        Assert.Equal(
            [
                Ask(EPlayerParam.ARENA_NEW_DEFENCE_COUNT, 0),
                Ask(EPlayerParam.SETTING_FLAGS, 0b10),
                Ask(EPlayerParam.SETTING_FLAGS, 0b1010),
                Ask(EPlayerParam.DAILY_FLAGS, 0b10),
            ],
            Sent());

        // The count was taken, and the first switch refused.
        WinMsg.SendMsg(WinMsgType.ON_SWITCH_FLAG);
        WinMsg.SendMsg(WinMsgType.ON_SWITCH_FLAG);
        ZRGCommon.setFlagValue(ESettingFlags.FORBID_STRANGER_CHAT, true);
        // Answers are matched to requests in the order of sending. The refused 0b10 is gone,
        // 0b1000 still waits for its answer, and the new 0b100 joins it.
        Assert.Equal(Ask(EPlayerParam.SETTING_FLAGS, 0b1100), Sent()[^1]);

        static byte[] Ask(EPlayerParam param, long value) => new GC2GS_004_008_ReqSetParam((int)param, value).makeFullPackage();
        static IReadOnlyList<byte[]> Sent() => ZRGSMsgDealer.instance.getNeedSendBackMsg(0);
    }

    /// <summary>
    /// A unit changes only above its limit: 1024 is still given in bytes, and 1024 × 1024 is still
    /// 1024.00Kb.
    /// </summary>
    [Theory]
    [InlineData(1024, "1024Byte ")]
    [InlineData(1025, "1.00Kb ")]
    [InlineData(1_048_576, "1024.00Kb ")]
    [InlineData(3_145_728, "3.00Mb ")]
    public void Sizes_of_files_are_short(long size, string expected)
    {
        var text = new StringBuilder();
        ZRGCommon.appendFileSize(size, text);
        Assert.Equal(expected, text.ToString());
    }

    /// <summary>
    /// Only positive numbers count, yet the value is read even where the answer is no: -5 stays -5.
    /// Letters and overflow read as 0, an empty text as -1.
    /// </summary>
    [Theory]
    [InlineData("12", true, 12)]
    [InlineData("007", true, 7)]
    [InlineData("0", false, 0)]
    [InlineData("-5", false, -5)]
    [InlineData("12a", false, 0)]
    [InlineData("99999999999999999999", false, 0)]
    [InlineData("", false, -1)]
    public void Numbers_that_players_write_are_of_digits(string text, bool isNumber, long value)
    {
        Assert.Equal(isNumber, ZRGCommon.IsNum(text));
        ZRGCommon.IsNum(text, out var read);
        Assert.Equal(value, read);
    }

    /// <summary>
    /// Properties that a card has no place for give 0.
    /// </summary>
    [Theory]
    [InlineData(EZRPropertyType.HP_STEAL_PER, 29)]
    [InlineData(EZRPropertyType.CRIT_V, 30)]
    [InlineData(EZRPropertyType.HIT_PER, 39)]
    [InlineData(EZRPropertyType.DEPLOY_TIME, 44)]
    [InlineData(EZRPropertyType.SUMMON_TIME, 0)]
    [InlineData(EZRPropertyType.WEIGHT, 0)]
    public void Cards_show_some_properties(EZRPropertyType type, int expected) =>
        Assert.Equal(expected, (int)ZRGCommon.cardPropToCardUIPanelProp(type));

    [Fact]
    public void Four_specialities_have_one_sign()
    {
        // The repeated STR doesn't matter once all four are there. With fewer, each keeps its
        // place, repeats included, and STR_PER is dropped because it has no sign.
        Assert.Equal(
            [EHeroSpecAttrType.ALL],
            ZRGCommon.getHeroSpecAttrs([EBasicAttr.STR, EBasicAttr.INT, EBasicAttr.POL, EBasicAttr.CHM, EBasicAttr.STR]));
        Assert.Equal(
            [EHeroSpecAttrType.INT, EHeroSpecAttrType.INT],
            ZRGCommon.getHeroSpecAttrs([EBasicAttr.INT, EBasicAttr.STR_PER, EBasicAttr.INT]));
    }
}
