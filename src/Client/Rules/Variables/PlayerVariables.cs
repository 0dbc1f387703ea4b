using static Client.Rules.EPTBPlayerVariableType;

namespace Client.Rules;

[Rule(NUM)] partial class PTBPlayerVariableNum(int Value);
[Rule(VALUE)] partial class PTBPlayerVariablePlayerValue(EPTBPlayerValueType ValueType);
[Rule(RND)] partial class PTBPlayerVariableRnd(int maxValue);
[Rule(PROPERTY)] partial class PTBPlayerVariablePlayerPro(EPTBPlayerPropertyType PropertyType);
[Rule(VAR_V)] partial class PTBPlayerVariableVarValue(EPTBPlayerVariableVarType vType);

[Rule(CARD, "高级公式——卡牌状态——配置错误 - CARD   example: enum@EZRQuality$EZRQuality@minLvl@maxLvl@minCount@maxCount@raceId@actorType Error Str: ",
    TooFew = "高级公式——卡牌状态——配置错误 - CARD example: enum@EZRQuality$EZRQuality@minLvl@maxLvl@minCount@maxCount@raceId@actorType Error Str: ")]
partial class PTBPlayerVariableCard(
    [Set<EZRQuality>] int quality, PTBIntRange Rangelevel, PTBIntRange RangeValue, [Narrow] long raceId = 0,
    [Set<EZRActorType>] int actorType = 0);

[Rule(BUF_L, "高级公式——卡牌状态——配置错误 - BUF_L   example: enum:bufId Error Str: ")]
partial class PTBPlayerVariableBufL(long bufId);

[Rule(BUF_T, "高级公式——卡牌状态——配置错误 - BUF_T   example: enum:bufId Error Str: ")]
partial class PTBPlayerVariableBufT(long bufId);

[Rule(ITEM_COUNT, "高级公式——物品数量 - item_count example: enum@itemType@subId Error Str: ")]
partial class PTBPlayerVariableItemCount(EPTBItemType itemType, long subId);

[Rule(ACT_STEP, "高级公式——物品数量 - item_count example: enum@actId Error Str: ")]
partial class PTBPlayerVariableActStep(long actId);
