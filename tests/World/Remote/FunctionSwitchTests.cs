/*
 * Feeds lists of switches to two managers and checks what is off afterwards. An answer that can't
 * be read as a whole must change nothing, and entries without a usable id must not spoil the
 * others.
 */
using Client.Platform;
using Client.Remote;

namespace Tests;

public sealed class FunctionSwitchTests : WorldTest
{
    [Theory]
    [InlineData("""[{"id": 7, "st": 0}]""", true, "7")]
    [InlineData("""[{"id": "5"}, {"id": 2, "st": "2"}, {"id": 2, "st": 1}, null, {"id": null, "st": 0}, {"st": 0}]""", true, "2")]
    [InlineData("[]", true, "")]
    [InlineData("closed", false, "4")]
    [InlineData("""{"id": 7, "st": 0}""", false, "4")]
    [InlineData("""[{"id": 7, "st": 0}, {"id": "seven"}]""", false, "4")]
    public void What_the_service_doesnt_switch_off_is_on(string answer, bool isRead, string off)
    {
        var functions = PHPGameFunctionConfigMgr.instance;
        // Function 4 is switched off first. If it is still off at the end, the answer was refused;
        // if it is on again, the answer has replaced the earlier list.
        Assert.True(functions.analysisgData("""[{"id": 4, "st": 0}]"""));
        Assert.Equal(isRead, functions.analysisgData(answer));
        Assert.Equal(off, string.Join(' ', Enumerable.Range(0, 10).Where(one => !functions.isEnable(one))));
    }

    [Fact]
    public void A_switch_that_names_nothing_keeps_no_other_from_working()
    {
        // The two useless entries stand in front, so a manager that stopped at them would never
        // reach ARENA.
        FunctionSwitchMgr.instance.Init([null!, new() { id = null!, is_open = 1 }, new() { id = "ARENA", is_open = 1 }]);
        Assert.True(FunctionSwitchMgr.instance.getConfig("ARENA")!.IsClosed);
    }
}
