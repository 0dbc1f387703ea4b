/*
 * Checks how rule texts, a keyword and its arguments, become rule objects. Some tests go through
 * the holder classes, which keep the text and read it when their property is first asked for;
 * others find the rule families by reflection and call their dispatch methods directly. A text may
 * read, give null or throw FormatException, and Said gathers what is logged on the way. The
 * remaining tests follow groups, nested rules and lists down to single rules.
 */
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;
using Client.Rules;

namespace Tests;

public sealed class RuleTextTests : PumpTest
{
    /// <summary>
    /// Fields are written as well as properties, and enums by name, so that the expected texts can
    /// name them.
    /// </summary>
    static readonly JsonSerializerOptions s_json = new() { IncludeFields = true, Converters = { new JsonStringEnumConverter() } };

    /// <summary>
    /// Asking for the inner rule is what makes a holder read its text. The result is typed object,
    /// so the serializer writes the class that was really made.
    /// </summary>
    static readonly Dictionary<string, Func<string, object?>> s_holders = new()
    {
        ["single"] = static text => PTBSingleConditionObj.readCondition(text)?.condition,
        ["team"] = static text => PTBTeamConditionObj.readCondition(text)?.condition,
        ["ab"] = static text => PTBABConditionObj.readCondition(text)?.condition,
        ["guide"] = static text => PTBTutorialConditionObj.readCondition(text)?.condition,
        ["variable"] = static text => PTBVariableObj.readVariable(text)?.variableInfo,
        ["player"] = static text => PTBPlayerVariableObj.readVariable(text)?.variableInfo,
        ["ai"] = static text => PTBAITriggerObj.readTriggerList(text)?[0].triggerInfo,
        ["pos"] = static text => PTBPosEffectSerializeInfo.readEffect(text)?.effectInfo,
        ["effect"] = static text => PTBTutorialEffectSerializeInfo.readEffect(text)?.effectInfo,
    };

    /// <summary>
    /// Found by attribute, so a new family is tested without a change here. Its dispatch method
    /// must be public and static, as GetMethod and the null target below need.
    /// </summary>
    static IEnumerable<(Type Keywords, MethodInfo Dispatch, RuleFamilyAttribute Family)> Families() =>
        from type in typeof(RuleAttribute).Assembly.GetTypes()
        let family = type.GetCustomAttribute<RuleFamilyAttribute>(inherit: false)
        where family != null
        select (family.Names.Keywords, type.GetMethod(family.Names.Dispatch)!, family);

    static object? Read(MethodInfo dispatch, object keyword, string? text)
    {
        try
        {
            // Without DoNotWrapExceptions a fault would arrive as TargetInvocationException and
            // miss the catch. Faults other than FormatException pass through and fail the test.
            return dispatch.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [keyword, text], null);
        }
        catch (FormatException)
        {
            return null;
        }
    }

    static string Said(Action action) => string.Join('\n', Logged(action));

    /// <summary>
    /// The columns are family, text, a part of the result and a part of the log. Texts may fail
    /// softly: TEAM_V_R with an unknown value type logs an error and still yields a rule. Arguments
    /// joined by $ add up: enemy$ally gives 12, while enemy alone gives 8 further down.
    /// </summary>
    [Theory]
    [InlineData("single", "RANGE:5:enemy$ally:ground:fly", "Range:5,RelationType:12,MoveType:6", "")]
    [InlineData("single", "range:5:self::fly", "RelationType:2,MoveType:5", "")]
    [InlineData(
        "single",
        "RANGE:5:enemy",
        "null",
        "Error: 条件配置错误 - Range_Enemy example: enum:range::enemy_type Error Str: 5:enemy\nError: [QXLog]条件数据读取失败:RANGE:5:enemy")]
    [InlineData("single", "RANGE:x:enemy:ground", "null", "enum:range:enemy_type Error Str: x:enemy:ground")]
    [InlineData("single", "RNG_FT:4", "Range:4,EnableValue:1", "")]
    [InlineData("single", "RNG_NUM_S_COND:3:enemy:1:-1", "CountRange:{min:1,max:-1},ConditionList:null", "")]
    [InlineData("single", "RNG_S_COND:3:enemy:a|b#c", "Range:3", "Error: [QXLog]RNG_S_COND 内置条件配置错误: a|b#c\nError: [QXLog]同一个括号内")]
    [InlineData("single", "ACT_ID:11::13", "null", "Error Str: 11::13;")]
    [InlineData(
        "single",
        "TEAM_V_R:nothing:0.5:2",
        "ValueType:MAIN_CITY_LV,Range:{min:0.5,max:2}",
        "Enum [EPTBTeamValueType] Parse err value: nothing")]
    [InlineData("team", "TEAM_S_R:1:x:SPECIAL:god", "null", "TEAM_S_R:min:max:condition Error Str: SPECIAL:god")]
    [InlineData("ab", "AB_S_COMP:(a:b)?NUM@2:equal", "CompareResult:EQUAL", "")]
    [InlineData("guide", "EVENT_PARAM:x", "{conditionType:NONE}", "")]
    [InlineData("guide", "GIFT_CAN_BUY:4294967296", "null", "GiftID Error Str: 4294967296")]
    [InlineData("guide", "C_PLAT:", "null", "enum:plat:plat Error Str: ")]
    [InlineData("guide", "C_P_NAME:a:b", "packName:a:b", "")]
    [InlineData("variable", "CAMP_PRO@TAR@BE_DEFEAT_TOWER_NUM", "TargetType:TAR,ValueType:BE_DEFEAT_TOWER_NUM,CampID:0", "")]
    [InlineData("variable", "NUM@1.5", "thrown", "")]
    [InlineData("player", "CARD@WHITE;GREEN@1@1@1@1@7@HERO$BUILDING", "raceId:7,actorType:12", "")]
    [InlineData("ai", "SELF_TRIGGER:1:x:3", "EffectList:[1,3]", "[QXLog]ai selftrigger 配置错误, 必须配置效果id: 1:x:3")]
    [InlineData("ai", "SET_AI_V:4", "null", "枚举:下标索引:值\nError: [QXLog]事件数据读取失败:SET_AI_V:4")]
    [InlineData("ai", "CHG_AB:1:2:3", "thrown", "")]
    [InlineData("ai", "PRINT:a;", "null", "")]
    [InlineData(
        "ai",
        "SHOW_NOTICE::hello:gui/a:win",
        "RelationType:30,Content:hello,NoticeInfo:{enable:true,assetPath:gui/a.qpk,wndObjName:win}",
        "")]
    [InlineData("ai", "SHOW_TIP:CLOCK:soon", "tipType:CLOCK,basicTime:0,variableGroupObj:null", "")]
    [InlineData("pos", "ROUND_MOVE:5:ENEMY:1:2:300:1500", "maxMovDis:450", "")]
    [InlineData("pos", "TELEPORT:5", "thrown", "PTBEffectKnockBack")]
    [InlineData("effect", "MOVE_FOCUS:(1.5,0,-2)", "{X:1.5,Y:0,Z:-2}", "")]
    [InlineData("effect", "STOP_MUSIC:3:4:x:5", "TargetMusicIndex:[3,4]", "long.... Error Str: 3:4:x:5")]
    [InlineData("effect", "STOP_MUSIC", "thrown", "")]
    [InlineData("effect", "PUT_ACTOR:7:10:x:2:1", "ActorID:7,MapPos:null,PutNum:0", "TutorialEffectPutActor")]
    [InlineData("effect", "RELIVE_HERO:7", "thrown", "教程窗口DragSuccess配置错误")]
    [InlineData("effect", "C_GOTO_URL", "url:null", "")]
    public void A_text_reads_or_fails_as_it_is_declared(string family, string text, string result, string logged)
    {
        var got = "thrown";
        var said = Said(() =>
        {
            // When reading throws, got is not assigned and stays "thrown". Catching inside the
            // action keeps the log up to that point.
            if (Record.Exception(() => got = JsonSerializer.Serialize(s_holders[family](text), s_json).Replace("\"", "")) is { } fault)
                Assert.IsType<FormatException>(fault);
        });
        // "null" has to match as a whole, since a rule with an empty field, such as url:null,
        // contains it too.
        Assert.True(result == "null" ? got == result : got.Contains(result), got);
        // An empty expectation means silence; Contains alone would accept any log.
        Assert.True(logged == "" ? said == "" : said.Contains(logged), said);
    }

    [Fact]
    public void Every_keyword_has_a_text_that_reads_into_its_own_class() => Said(static () =>
    {
        // Tried in this order until one reads. A keyword whose arguments fit none of them fails
        // below with null, and then needs a text added here.
        string[] texts = ["1", "1:1", "1:1:1:1:1:1:1", "1@1@1@1@1", "true:1", "1:true", "1:1:true", "(1)@(1)@1@1@"];
        foreach (var (keywords, dispatch, family) in Families())
        {
            // NONE and the names the family lists in Unread have no class to read into.
            var unread = $"NONE {family.Unread}".Split(' ');
            foreach (var keyword in Enum.GetValues(keywords).Cast<object>().Where(one => !unread.Contains($"{one}")))
            {
                var rule = texts.Select(text => Read(dispatch, keyword, text)).FirstOrDefault(static one => one != null);
                // The rule must name the same keyword itself, which shows that dispatch didn't
                // pick another one's class.
                Assert.Equal(keyword, rule?.GetType().GetProperty(family.Names.Property)!.GetValue(rule));
            }
        }
    });

    [Fact]
    public void No_text_ends_in_anything_but_a_fault_of_its_format() => Said(static () =>
    {
        // The colon stands twice to be drawn twice as often, and the long number overflows even 64
        // bits. The seed below repeats the same texts in each run.
        string[] pieces = ["1", "-1", "x", "99999999999999999999", ":", ":", "@", ";", "(", ")", "|", "#", "!", "$", ",", "true"];
        var dice = new Random(7);
        foreach (var (keywords, dispatch, _) in Families())
            foreach (var keyword in Enum.GetValues(keywords))
                for (var length = 0; length < 14; length++)
                    Read(dispatch, keyword, length == 13 ? null : string.Concat(dice.GetItems(pieces, length)));
        // Nesting this deep must be turned down, because a stack overflow can't be caught and
        // would end the whole test run.
        Assert.Null(PTBBothConditionGroupObj.readConditionGroupList(new string('(', 10_000)));
        Assert.Null(PTBVariableGroupObj.readVariableGroup(new string('(', 10_000), ""));
    });

    [Fact]
    public void Conditions_are_joined_at_once_and_read_when_they_are_asked_for()
    {
        // # joins by AND and | by OR, while ! turns trueEnable off. The empty !() at the end is
        // dropped, so three parts leave two children.
        var root = PTBSingleConditionGroupObj.readConditionGroupList("!(RANGE:5::ground|ACT_ID:11:12)#SPECIAL:god#!()")!;
        var either = root.childConditionList[0];
        var range = root.childConditionList[0].childConditionList[0].conditionObj!;
        Assert.Equal((EPTBJudgeChar.AND, 2), (root.judgeType, root.childConditionList.Count));
        Assert.Equal((EPTBJudgeChar.OR, false, 2), (either.judgeType, either.trueEnable, either.childConditionList.Count));
        Assert.Equal("5::ground", range.infoStr);
        // The tuple is evaluated from left to right: asking for the condition reads the text and
        // empties infoStr. The relation left out in 5::ground becomes 30.
        Assert.Equal((30, ""), (Assert.IsType<PTBConditionRange>(range.condition).RelationType, range.infoStr));
    }

    [Fact]
    public void Rules_within_rules_read_down_to_their_formula()
    {
        // Each rule hands the rest of its text on to the next one, colons included: the effect
        // gets what follows DO_TUTORIAL, the trigger what follows 9, and the formula what follows
        // 10. Its second factor is PRO@INS@HP.
        var team = PTBTeamTriggerObj.readTriggerList("DO_TUTORIAL:SET_TRIGGER_WITH_ACTOR:9:SET_AI_V:4:10:NUM@2*PRO@INS@HP")![0];
        var effect = Assert.IsType<PTBTeamTriggerDoTutorialEffect>(team.triggerInfo).tutorialEffectList![0];
        var trigger = Assert.IsType<PTBTutorialEffectSetTriggerWithActor>(effect.effectInfo).TriggerObjList![0];
        var factor = Assert.IsType<PTBAITriggerSetIndexValue>(trigger.triggerInfo).ValueVariable!.childGroupList[1];
        Assert.Equal(
            (EVariableCalType.MUL, EZRPropertyType.HP),
            (factor.calType, Assert.IsType<PTBVariablePro>(factor.variableObj!.variableInfo).PropertyType));

        // The plus inside the brackets belongs to the first argument, so the outer formula has a
        // single leaf and PosX has two children.
        var leaf = PTBABVariableGroupObj.readVariableGroup("POS_CS_C@(NUM@1+NUM@2)@(NUM@3)@5@enemy@SPECIAL:god", "")!
            .childGroupList.Single();
        var count = Assert.IsType<PTBABVariablePosCSCount>(leaf.variableObj!.variableInfo);
        Assert.Equal(
            (2, 5, 8, true),
            (count.PosX!.childGroupList.Count, count.Distance, count.RelationType, count.Condition!.hasCondition()));
    }

    [Fact]
    public void A_holder_fails_once_and_each_list_treats_a_bad_item_in_its_way()
    {
        // The semicolon at the end makes an empty second item. It stays in the list, throws when
        // first asked for and gives null from then on.
        var effects = PTBTutorialEffectSerializeInfo.readEffectList("PLAY_MUSIC:5;")!;
        Assert.Equal("效果没有读取成功: NONE:", Assert.Throws<FormatException>(() => effects[1].effectInfo).Message);
        Assert.Null(effects[1].effectInfo);
        // Here junk is left out and its neighbours stay, whereas in a product one bad factor
        // refuses the whole list.
        Assert.Equal(2, PTBPosEffectSerializeInfo.readEffectList("PLAY_SFX:1;junk;TELEPORT:1:2").Count);
        Assert.Null(PTBVariableObj.readVariablList("NUM@1*junk"));
        var condition = PTBTutorialConditionObj.readCondition("TUTORIAL_PLAYER_LEVEL:5")!;
        // The left side is null, so the condition is asked for twice, yet it logs one line: the
        // failure is remembered.
        Assert.Single(Logged(() => Assert.Null(condition.condition ?? condition.condition)));
    }
}
