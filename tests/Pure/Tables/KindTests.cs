/*
 * Checks that static methods marked as conditions, variables or effects can be called by name from
 * table texts, with arguments read according to their parameter types. SampleKinds holds the
 * marked methods, and the static constructor of KindTests registers them once in a shared
 * registry. Each test parses a text and evaluates it with a PlayerContext that carries the player,
 * the tables and that registry.
 */
using Protocol;
using Tables;

namespace Tests;

static class SampleKinds
{
    /// <summary>
    /// Held per thread, so tests running in parallel do not mix their notes. The effects must
    /// therefore run on the thread that reads the result.
    /// </summary>
    [ThreadStatic]
    public static string? Done;

    /// <summary>
    /// The default for max applies when the text stops early: "CS_V:LVL:39" compares 39 &lt; 40 and
    /// holds, while "CS_V:LVL:40" does not.
    /// </summary>
    [Condition] internal static bool CS_V(EPlayerValueType type, long min, long max = 40) => type == EPlayerValueType.LVL && min < max;
    /// <summary>
    /// The list takes the remaining arguments, so "3:4" arrives as two ids.
    /// </summary>
    [Condition] internal static bool C_TUTORIAL_DONE(List<long> ids) => ids.Count > 1 && ids.TrueForAll(static id => id < 10);
    /// <summary>
    /// The context is not read from the text but is the one given to IsEnable, so the first written
    /// argument is the id.
    /// </summary>
    [Condition] internal static bool CS_JUD_COND_PRE(PlayerContext context, long id) => context.Player.IsTutorialDone(id);
    [Variable]
    internal static long CS_COND_V(PlayerConditionGroupObj condition, PlayerContext context) => condition.IsEnable(context) ? 1 : 0;
    [Effect] internal static void C_DLG_SHAKE(long time = 7) => Done += $"shake {time} ";
    [Effect(Error = "no animation: ")] internal static void C_PLAY_DLG_ANIMATION(long id, string text) => Done += $"{text} {id} ";
}

public sealed class KindTests
{
    sealed class Player : IPlayerState
    {
        bool IPlayerState.IsTutorialDone(long id) => id == 3;
    }

    static readonly Registry s_kinds = new();
    readonly PlayerContext _context = new(new Player(), new GRefdataCoreMgr(), s_kinds);
    readonly List<string> _faults = [];

    static KindTests() => Registration.Register(s_kinds);

    /// <summary>
    /// Arguments that cannot be read make the condition false and leave a report, instead of
    /// throwing.
    /// </summary>
    [Theory]
    [InlineData("CS_V:lvl:30:50", true)]
    [InlineData("CS_V:LVL:39", true)]
    [InlineData("CS_V:LVL:40", false)]
    [InlineData("CS_V:LVL", false, "Can not read str for EZRPlayerConditionType.CS_V[LVL]")]
    [InlineData("CS_V:LVL:x", false, "解析过程中，发生异常")]
    [InlineData("CS_V:FOO:1", false, "Parse err value: FOO")]
    [InlineData("C_TUTORIAL_DONE:3:4", true)]
    [InlineData("C_TUTORIAL_DONE:3:14", false)]
    [InlineData("CS_JUD_COND_PRE:3", true)]
    [InlineData("CS_JUD_COND_PRE:", false, "Can not read str")]
    public void A_condition_reads_its_arguments_by_their_types(string text, bool holds, string fault = "")
    {
        using var _ = Faults.Collect(_faults.Add);
        Assert.Equal(holds, PlayerConditionGroupObj.readConditionGroupList(text, "").IsEnable(_context));
        Assert.Contains(fault, string.Concat(_faults));
        Assert.Equal(fault == "", _faults.Count == 0);
    }

    /// <summary>
    /// The parentheses keep the "|" inside the condition. Each condition holds because 1 and 2 are
    /// below 40, so the sum is 1 + 1 * 1 = 2.
    /// </summary>
    [Fact]
    public void A_variable_may_take_a_whole_condition() => Assert.Equal(
        2,
        PlayerVariableGroupObj.readVariableGroup("CS_COND_V@(CS_V:LVL:1|CS_V:LVL:2)+CS_COND_V@CS_V:LVL:1*CS_COND_V@CS_V:LVL:1", "")!
            .CalculateVariableResult(_context));

    [Fact]
    public void An_effect_does_what_its_method_does()
    {
        SampleKinds.Done = null;
        using var _ = Faults.Collect(_faults.Add);
        // The third effect falls back on time 7. The fourth lacks its text, so its method is not
        // run and the fault begins with the Error text of the attribute.
        PlayerEffectSerializeInfo.dealEffect(
            PlayerEffectSerializeInfo.readEffectList("C_DLG_SHAKE:300;C_PLAY_DLG_ANIMATION:4:wave;C_DLG_SHAKE;C_PLAY_DLG_ANIMATION:4"),
            _context);
        Assert.Equal("shake 300 wave 4 shake 7 ", SampleKinds.Done);
        Assert.StartsWith("no animation: 4", _faults[0]);
    }
}
