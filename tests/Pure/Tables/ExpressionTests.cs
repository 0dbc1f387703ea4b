using Protocol;

namespace Tables;

public sealed class ExpressionTests
{
    sealed class Player : IPlayerState
    {
        public long Value(EPlayerValueType type) => type == EPlayerValueType.LVL ? 30 : 0;
        public long? Hero(long id, EHeroValueType type) => id == 12 ? 5 : null;
    }

    static readonly Registry s_kinds = Kinds();

    readonly List<string> _faults = [];
    readonly PlayerContext _context = new(new Player(), new GRefdataCoreMgr(), s_kinds);

    static Registry Kinds()
    {
        var kinds = new Registry();
        kinds.Add((long)EZRPlayerConditionType.CS_X_HERO_V, new ConditionKind("", static text =>
        {
            var id = Cell.Int64(text);
            return context => context.Player.Hero(id, EHeroValueType.NONE) != null;
        }));
        kinds.Add(
            (long)EZRPlayerConditionType.CS_BATTLE,
            new ConditionKind("", static _ => static _ => throw new InvalidOperationException()));
        kinds.Add((long)EZRPlayerConditionType.CS_CHECK, new ConditionKind("", static text => context =>
            PlayerConditionGroupObj.readConditionGroupList("CS_CHECK:1", "").IsEnable(context)));
        kinds.Add((long)EPlayerVariableType.CS_NUM, new VariableKind("", static text =>
        {
            var number = Cell.Int64(text);
            return _ => number;
        }));
        kinds.Add((long)EPlayerVariableType.CS_VAR_V, new VariableKind("", static text =>
            static context => context.Vars?.getValue(ELogicEventVarType.PRICE_BASE) ?? 0));
        return kinds;
    }

    [Theory]
    [InlineData("", true)]
    [InlineData("!()", false)]
    [InlineData("()", true)]
    [InlineData("CS_X_HERO_V:12", true)]
    [InlineData("cs_x_hero_v:13", false)]
    [InlineData("CS_X_HERO_V:13|CS_X_HERO_V:12", true)]
    [InlineData("CS_X_HERO_V:13#CS_X_HERO_V:12", false)]
    [InlineData("!CS_X_HERO_V:13#!!CS_X_HERO_V:12", true)]
    [InlineData("(CS_X_HERO_V:13|CS_X_HERO_V:12)#!CS_X_HERO_V:12", false)]
    [InlineData("CS_X_HERO_V:12!CS_X_HERO_V:13", false, "存在一个'!'")]
    [InlineData("CS_X_HERO_V:12|CS_X_HERO_V:13#CS_X_HERO_V:12", false, "只能使用一个关系符号")]
    [InlineData("CS_X_HERO_V:13|(CS_X_HERO_V:12", true, "there is no ')'")]
    [InlineData("CS_X_HERO_V:12)", true, "there is a ex ')'")]
    [InlineData("((((CS_X_HERO_V:12))))", true)]
    [InlineData("(((((CS_X_HERO_V:12)))))", true, "depth more than 5")]
    [InlineData("FOO:1", true, "Parse err value: FOO", "错误的条件类型:FOO:1, err:here")]
    [InlineData("!FOO:1", false, "Parse err value: FOO", "错误的条件类型")]
    [InlineData("S_EVENT_PARAM:1", false, "没有枚举：S_EVENT_PARAM")]
    [InlineData("CS_X_HERO_V:x", false, "解析过程中，发生异常")]
    [InlineData("CS_BATTLE:1", false, "unhandled exception")]
    [InlineData("!CS_CHECK:1", true, "without end")]
    public void Conditions(string text, bool expected, params string[] faults)
    {
        using (Faults.Collect(_faults.Add))
        {
            var condition = PlayerConditionGroupObj.readConditionGroupList(text, "here");
            Assert.Equal(expected, condition.IsEnable(_context));
            Assert.Equal(expected, condition.IsEnable(_context));
        }
        AssertFaults(faults);
    }

    [Fact]
    public void Brackets_from_outside_can_not_exhaust_the_stack()
    {
        // Closing ones before them don't make them shallower.
        var text = new string(')', 100_000) + new string('(', 100_000);
        using (Faults.Collect(_faults.Add))
        {
            Assert.False(PlayerConditionGroupObj.readConditionGroupList(text, "").IsEnable(_context));
            Assert.Equal(0, PlayerVariableGroupObj.readVariableGroup(text, "")!.CalculateVariableResult(_context));
        }
        AssertFaults("brackets stand 100000 deep");
    }

    [Theory]
    [InlineData("CS_NUM@2+CS_NUM@3*CS_NUM@4", 20)]
    [InlineData("CS_NUM@2+(CS_NUM@3*CS_NUM@4)", 14)]
    [InlineData("CS_NUM@0-CS_NUM@7|CS_NUM@2", -3)]
    [InlineData("CS_NUM@7|CS_NUM@0", 0)]
    [InlineData("-CS_NUM@7", -7)]
    [InlineData("(CS_NUM@5)>(CS_NUM@9)", 9)]
    [InlineData("CS_NUM@5<CS_NUM@9", 5)]
    [InlineData("CS_NUM@5+", 5)]
    [InlineData("-CS_NUM@9223372036854775807-CS_NUM@1|(-CS_NUM@1)", long.MinValue)]
    [InlineData("CS_VAR_V@PRICE_BASE*CS_NUM@2", 400)]
    [InlineData("CS_NUM@5+-CS_NUM@2", 3, "同一个对象前")]
    [InlineData("()", 0, "variableObj解析失败，返回0")]
    [InlineData("CS_NUM@4+FOO", 4, "Parse err value: FOO", "readVariable() err", "variableObj解析失败，返回0")]
    [InlineData("CS_NUM@abc", 0, "解析过程中，发生异常", "计算公式数据读取失败:CS_NUM:abc")]
    [InlineData("S_RND", 0, "没有枚举：S_RND", "计算公式数据读取失败:S_RND:")]
    public void Formulas(string text, long expected, params string[] faults)
    {
        var vars = new PlayerVariableVarInfo();
        vars.addObj(ELogicEventVarType.PRICE_BASE, 200);
        vars.addObj(ELogicEventVarType.PRICE_BASE, 300);
        using (Faults.Collect(_faults.Add))
        using (_context.With(vars))
            Assert.Equal(expected, PlayerVariableGroupObj.readVariableGroup(text, "")!.CalculateVariableResult(_context));
        AssertFaults(faults);
    }

    [Fact]
    public void Values_travel_in_messages()
    {
        var buf = new KVProtocolBuf();
        var vars = new PlayerVariableVarInfo();
        vars.addObj(ELogicEventVarType.PRICE_BASE, 1);
        vars.toBuffer(buf);
        Assert.Equal([0, 1, 0, 17, 0, 0, 0, 0, 0, 0, 0, 1], buf.Written.ToArray());
        Assert.Equal(vars.getSize(), buf.getCurPos());
        buf.resetPosition();
        Assert.Equal("PRICE_BASE:1", $"{PlayerVariableVarInfo.fromBuffer(buf)}");
        Assert.Null(PlayerVariableVarInfo.fromBuffer(new KVProtocolBuf(new byte[2])));
    }

    [Fact]
    public void Effects_run_in_their_order_and_are_read_once()
    {
        var done = new List<string>();
        var kinds = new Registry();
        kinds.Add((long)EPlayerEffectType.C_DLG_SHAKE, new EffectKind("", text => _ => done.Add($"shake {text}")));
        kinds.Add((long)EPlayerEffectType.C_PLAY_DATE, new EffectKind("", text => _ => done.Add($"date {text ?? "none"}")));
        var context = new PlayerContext(new Player(), new GRefdataCoreMgr(), kinds);
        using (Faults.Collect(_faults.Add))
        {
            var effects = PlayerEffectSerializeInfo.readEffectList("c_dlg_shake:300;;54:5:10;C_PLAY_DATE;S_GAIN_ITEM:1");
            PlayerEffectSerializeInfo.dealEffect(effects, context);
            PlayerEffectSerializeInfo.dealEffect(effects, context);
        }
        Assert.Equal(["shake 300", "date 5:10", "date none"], done.Take(3));
        Assert.Equal(6, done.Count);
        AssertFaults("效果没有读取成功: NONE:", "效果没有读取成功: S_GAIN_ITEM:1");
        Assert.Null(PlayerEffectSerializeInfo.readEffectList(""));
    }

    void AssertFaults(params string[] expected)
    {
        var faults = _faults.Distinct().ToList();
        Assert.Equal(expected.Length, faults.Count);
        foreach (var (fault, part) in faults.Zip(expected))
            Assert.Contains(part, fault);
    }
}
