using static Client.Rules.EPTBTeamTriggerType;

namespace Client.Rules;

[Rule(SUMMON, "ai 指挥官技能SUMMON配置错误 正确配置: 枚举:单位类型:id:等级", Logs = Logged.Briefly)]
partial class PTBTeamTriggerSummon(EPTBUnitType UnitType, long ActorId, int Level);

[Rule(EFFECT_ID)] partial class PTBTeamTriggerEffectID(List<long> EffectList);

[Rule(COMPLETE_BATTLE_TASK, "效果配置错误 - PTBTeamTriggerCompleteBattleTask example: enum:taskId， Error Str: ")]
partial class PTBTeamTriggerCompleteBattleTask(long battleTaskId);

[Rule(DO_TUTORIAL, "效果配置错误 - PTBTeamTriggerDoTutorialEffect example: 枚举:tutorial effect字符串， Error Str: ", NotEmpty = true)]
partial class PTBTeamTriggerDoTutorialEffect(List<PTBTutorialEffectSerializeInfo>? tutorialEffectList);
