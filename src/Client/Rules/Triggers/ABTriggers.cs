using static Client.Rules.EPTBABTriggerType;

namespace Client.Rules;

[Rule(SET_AB_V, "ab set_ab_value配置错误 正确配置: 枚举:下标索引:值", Logs = Logged.Briefly)]
partial class PTBABTriggerSetIndexValue(int Index, int Value, [Header(Headers.ABValue)] PTBABVariableGroupObj? ValueVariable = null);

[Rule(CHG_AB_VALUE, "ab CHG_AB_VALUE配置错误 正确配置: 枚举:下标索引:值", Logs = Logged.Briefly)]
partial class PTBABTriggerChgIndexValue(int Index, int Value, [Header(Headers.ABValue)] PTBABVariableGroupObj? ValueVariable = null);

[Rule(START_TIMER, "ab START_TIMER配置错误 正确配置: 枚举:对应的定时AB:指定时间", Logs = Logged.Briefly)]
partial class PTBABTriggeStartTimer([Narrow] long TimerID, int DelayMS);

[Rule(PRINT)] partial class PTBABTriggerPrint(string text);
