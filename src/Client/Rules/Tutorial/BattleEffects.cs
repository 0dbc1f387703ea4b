using static Client.Rules.EPTBTutorialEffectType;

namespace Client.Rules;

// Actors, operations and cards of a guided battle.

[Rule(CLICK_ARMS_UI)] partial class PTBTutorialEffectClickArmsUI(int ActorID);
[Rule(CLICK_HERO_UI, "CLICK_HERO_UI needs the id of a hero: ")] partial class PTBTutorialEffectClickHeroUI(int HeroID);
[Rule(MOVE_FOCUS_TO_HERO, "MOVE_FOCUS_TO_HERO needs the id of a hero: ")] partial class PTBTutorialEffectMoveFocusToHero(int HeroID);
[Rule(SET_TRIGGER_WITH_ACTOR)]
partial class PTBTutorialEffectSetTriggerWithActor(long ActorID, List<PTBAITriggerObj>? TriggerObjList = null);

[Rule(
    PUT_ACTOR,
    "效果配置错误 - TutorialEffectPutActor example: enum:ActorID:pos.x:pos.z:PutNum:Level Error Str: ",
    Keeps = true,
    NeedsText = true)]
partial class PTBTutorialEffectPutActor(int ActorID, KXMapPos? MapPos, int PutNum, int Level);

[Rule(PUT_HERO, "效果配置错误 - TutorialPutHero example: enum:HeroID:pos.x:pos.z Error Str: ", Keeps = true, NeedsText = true)]
partial class PTBTutorialEffectPutHero(int HeroID, KXMapPos? MapPos);

[Rule(
    PUT_BUILDING,
    "效果配置错误 - TutorialEffectPutBuilding example: enum:BuildingActorID:pos.x:pos.z Error Str: ",
    Keeps = true,
    NeedsText = true)]
partial class PTBTutorialEffectPutBuilding(int ActorID, KXMapPos? MapPos);

[Rule(PUT_ACTOR_BUILDING, "效果配置错误 - TutorialEffectPutActorBuilding example: enum:BuildingActorID:pos.x:pos.z Error Str: ", Keeps = true,
    NeedsText = true)]
partial class PTBTutorialEffectPutActorBuilding(int ActorID, KXMapPos? MapPos);

[Rule(PUT_HERO_BUILDING, "效果配置错误 - TutorialEffectPutHeroBuilding example: enum:BuildingActorID:pos.x:pos.z Error Str: ", Keeps = true,
    NeedsText = true)]
partial class PTBTutorialEffectPutHeroBuilding(int ActorID, KXMapPos? MapPos);

[Rule(
    USE_TEAM_SKILL,
    "效果配置错误 - TutorialEffectUseTeamSkill example: enum:TeamSkillID:pos.x:pos.z Error Str: ",
    Keeps = true,
    NeedsText = true)]
partial class PTBTutorialEffectUseTeamSkill(int SkillID, KXMapPos? MapPos);

[Rule(USE_HERO_SKILL, "效果配置错误 - TutorialEffectUseHeroSkill example: enum:HeroID:pos.x:pos.z Error Str: ", Keeps = true, NeedsText = true)]
partial class PTBTutorialEffectUseHeroSkill(int HeroID, KXMapPos? MapPos);

[Rule(PERFORM_OPERATION,
    TooFew = "教程窗口PerformOperation配置错误 - TutorialPerformOperation example: enum:ActorID:operationid:singleConditionObjStr Error Str: ")]
partial class PTBTutorialEffectPerformOperation(long ActorID, long OperationID, PTBSingleConditionGroupObj? SingleCondition = null);

[Rule(
    PERFORM_SHARD_OPERATION,
    TooFew = "教程窗口PerformShareOperation配置错误 - TutorialPerformShareOperation "
        + "example: enum:ActorID:operationid:singleConditionObjStr Error Str: ")]
partial class PTBTutorialEffectPerformShareOperation(long ActorID, long OperationID, PTBSingleConditionGroupObj? SingleCondition = null);

[Rule(
    MOVE_FOCUS_TO_OPERATION_BAR,
    TooFew = "教程窗口MoveFocusToOperationBar配置错误 - TutorialMoveFocusToOperationBar "
        + "example: enum:ActorID:operationid:singleConditionObjStr Error Str: ")]
partial class PTBTutorialEffectMoveFocusToOperationBar(long ActorID, long OperationID, PTBSingleConditionGroupObj? SingleCondition = null);

[Rule(
    MOVE_FOCUS_TO_SHARE_OPERATION_BAR,
    TooFew = "教程窗口MoveFocusToShareOperationBar配置错误 - TutorialMoveFocusToShareOperationBar "
        + "example: enum:ActorID:operationid:singleConditionObjStr Error Str: ")]
partial class PTBTutorialEffectMoveFocusToShareOperationBar(
    long ActorID, long OperationID, PTBSingleConditionGroupObj? SingleCondition = null);

[Rule(PRODUCE_ACTOR, TooFew = "教程窗口ProduceActor配置错误 - TutorialProduceActor example: enum:ActorID:ActorLevel Error Str: ")]
partial class PTBTutorialEffectProduceActor(long ActorID, int ActorLevel, int Count = 1);

[Rule(CLICK_BUILDING_UI, TooFew = "教程窗口点击建筑卡牌配置错误 - TutorialBeginDrag example: enum:TargetID:EPTBOperationType Error Str: ")]
partial class PTBTutorialEffectClickBuildingUI(int BuildingID, EPTBOperationType OperationType);

[Rule(C_CLICK_TEAM_SKILL, "效果配置错误 - PTBTutorialEffectClickTeamSkill example: enum:skillId Error Str: ", Keeps = true)]
partial class PTBTutorialEffectClickTeamSkill(long skillID);

[Rule(CLICK_HERO_SKILL, "效果配置错误 - PTBTutorialEffectClickHeroSkill example: enum:HeroID Error Str: ", Keeps = true)]
partial class PTBTutorialEffectClickHeroSkill(long HeroID);

[Rule(RELIVE_HERO, "效果配置错误 - PTBTutorialEffectReliveHero example: enum:heroID:groupID， Error Str: ",
    TooFew = "教程窗口DragSuccess配置错误 - PTBTutorialEffectReliveHero example: enum:heroID:groupID Error Str: ")]
partial class PTBTutorialEffectReliveHero(long HeroID, int GroupID);

[Rule(USE_CARD, "效果配置错误 - PTBTutorialEffectTutorialUseCard example: enum:cardId， Error Str: ")]
partial class PTBTutorialEffectTutorialUseCard([Narrow] long cardId);

[Rule(BATTLE_TEAM_ADD_CARD, "效果配置错误 - PTBTutorialEffectTutorialTeamAddCard example: enum:card_id(:cardLevel) Error Str: ",
    TooFew = "效果配置错误 - PTBTutorialEffectTutorialTeamAddCard example: enum:cardId(:cardLevel)， Error Str: ", NotEmpty = true)]
partial class PTBTutorialEffectTutorialTeamAddCard(long cardId, int cardLevel = 0);

[Rule(C_BATTLE_TASK_ADD_STAR, "PTBTutorialEffectBattleTaskAddStar 正确配置: 枚举:任务ID", Logs = Logged.Briefly)]
partial class PTBTutorialEffectBattleTaskAddStar(int starIndex);

[Rule(C_COMPLETE_BATTLE_TASK, "PTBTutorialEffectCompleteBattleTask 正确配置: 枚举:任务IDIndex", Logs = Logged.Briefly)]
partial class PTBTutorialEffectCompleteBattleTask(int starIndex);
