/*
 * Declares what can happen at a place on the map, from triggers and summons to moves, teleports,
 * sounds and landings, as one small partial class for each member of EPTBPosEffectType named in a
 * Rule attribute. The constructor parameters are the typed values of the effect, and those with a
 * default are the ones a configuration may leave out. The static using lets the attributes name
 * enum members bare; SUMMON is also a member of EPTBTeamTriggerType, so importing both enums here
 * would make that name ambiguous. Only the round move adds a computed value of its own.
 */
using static Client.Rules.EPTBPosEffectType;

namespace Client.Rules;

[Rule(TRIGGER_EFFECT, "位置效果配置错误 - TRIGGER_EFFECT example: enum:triggerId:triggerId.... Error Str: ", SkipsItems = true)]
partial class PTBPosEffectDoTrigger(List<long> trigger_effect_list);

[Rule(SUMMON, "位置效果配置错误 - pos effect summon example: enum:type:actorId:level(:pos_x:pos_z:level_calc) Error Str: ")]
partial class PTBPosEffectSummon(
    EPTBUnitType UnitType,
    long ActorID,
    int Level,
    [Header(Headers.X)] PTBVariableGroupObj? PosX = null,
    [Header(Headers.Z)] PTBVariableGroupObj? PosZ = null,
    [Header("pos effect summon 等级高级公式错误： ")] PTBVariableGroupObj? LevelVariable = null);

[Rule(SPECIAL)] partial class PTBPosEffectSpecial(EPTBPosEffectSpecialType PosEffectSpecialType);

[Rule(
    ROUND_MOVE,
    TooFew = "Error Format for PTBEffectKnockRound -  example: enum:searchRange:relation:weight:distance:speed:time Error Str: ")]
partial class PTBPosEffectRoundMove(
    int searchTargetRange, [Relations] int relationValue, int moveWeight, int moveDistance, int moveSpeed, int moveTimeMS,
    PTBBothConditionGroupObj? PTBBothConditionGroupObj = null)
{
    /// <summary>
    /// Speed is taken per second and time in milliseconds, so the product is divided by 1000.
    /// Multiplying first keeps part seconds: speed 5 for 1500 ms gives 7500 / 1000 = 7, while
    /// dividing first would give 5 * 1 = 5. The division drops the fraction, and the product is
    /// formed in int, so speed times time must stay within 2,147,483,647.
    /// </summary>
    public int maxMovDis => moveSpeed * moveTimeMS / 1000;
}

[Rule(TELEPORT, TooFew = "Error Format for PTBEffectKnockBack -  example: enum:distance:knock_move_time_ms(:weight) Error Str: ")]
partial class PTBPosEffectTeleport(int moveDis, int knockMoveTimeMS, int moveWeight = 0);

[Rule(PLAY_SFX, "效果配置错误 - play_sfx example: enum:sfx_id: Error Str: ")]
partial class PTBPosEffectPlaySfx(long SfxID);

[Rule(TIME_LAND, TooFew = "Error Format for PTBEffectKnockRound -  example: enum:time:weight Error Str: ")]
partial class PTBPosEffectTimeLand(int moveTimeMS, [Rest] int weight);
