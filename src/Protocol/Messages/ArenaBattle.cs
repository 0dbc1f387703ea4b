namespace Protocol;

// A match as the server has fought it. Times are milliseconds; a hero's index is unique over both sides.

[Record] partial class FullBattle(
    List<ArenaFigherInfo> fighters, int enemyHeroNum, List<long> wineList, List<BattleRound> rounds, BattleResult result);
[Record] partial class ArenaFigherInfo(long cid, long iconId, long iconBgkId, int vipLvl, string name, int score, int grade);
[Record] partial class BattleRound(int roundNum, long usedWineId, BattleInit initData, List<BattleTimeLine> timeLines, RoundResult result);
[Record] partial class BattleInit(List<BattleHeroInfo> ourHeroes, List<BattleHeroInfo> enemyHeroes, List<WineEffect> wineEffects);
[Record] partial class BattleHeroInfo(long heroRefId, byte heroIndex, long atk, long hpCur, long hpMax, short curRage, int lvl, int title);
[Record] partial class WineEffect(byte heroIndex, long addHp, long finalHp);
[Record] partial class BattleTimeLine(int timeMs, List<BattleOperation> operations);
[Record] partial class BattleOperation(byte operationId, byte[]? opData);
[Record] partial class RoundResult(bool isWin, short killedNum);
[Record] partial class BattleResult(
    bool isWin, int killedNum, int ourScoreChg, int otherScoreChg, List<Common_ItemInfo> itemList, int reducePercent);

[Record] partial class BattleOp_Attack(byte attacker, byte target, int duration, bool isMelee);
[Record] partial class BattleOp_CastSkill(byte caster, List<byte> targets, int skillId, int duration);
[Record] partial class BattleOp_HpChange(byte heroIndex, long chgValue, long finalValue);
[Record] partial class BattleOp_AtkChange(byte heroIndex, long chgValue, long finalValue);
[Record] partial class BattleOp_RageChange(byte heroIndex, short chgValue, short finalValue);
[Record] partial class BattleOp_AddBuff(byte heroIndex, int buffId, int buffRefId);
[Record] partial class BattleOp_RemoveBuff(byte heroIndex, int buffId);
[Record] partial class BattleOp_HeroDie(byte heroIndex);
[Record] partial class BattleOp_RunToTarget(byte srcHeroIndex, byte targetHeroIndex, short duration);
[Record] partial class BattleOp_ShieldChg(byte heroIndex, long maxValue, long curValue);
[Record] partial class BattleOp_BeHit(byte heroIndex, long damage, bool isCritical);

/// <summary>An operation travels as the number of its kind and its body.</summary>
public static class BattleOperations
{
    /// <summary>In the order of <see cref="EBattleOperation"/>, from 1.</summary>
    static readonly Type[] s_kinds =
    [
        typeof(BattleOp_Attack),
        typeof(BattleOp_CastSkill),
        typeof(BattleOp_HpChange),
        typeof(BattleOp_AtkChange),
        typeof(BattleOp_RageChange),
        typeof(BattleOp_AddBuff),
        typeof(BattleOp_RemoveBuff),
        typeof(BattleOp_HeroDie),
        typeof(BattleOp_RunToTarget),
        typeof(BattleOp_ShieldChg),
        typeof(BattleOp_BeHit),
    ];

    public static BattleOperation Pack(_IKVProtocolStructure operation) =>
        new((byte)(Array.IndexOf(s_kinds, operation.GetType()) + 1), operation.makePackage());

    /// <summary>Null for one of an unknown kind or without a body. Fields that a short body lacks are 0.</summary>
    /// <exception cref="ProtocolException">The body is damaged.</exception>
    public static _IKVProtocolStructure? Unpack(this BattleOperation packed)
    {
        if (packed.opData is not { Length: > 0 } body || s_kinds.ElementAtOrDefault(packed.operationId - 1) is not { } kind)
            return null;
        var operation = (_IKVProtocolStructure)Activator.CreateInstance(kind)!;
        operation.readPackage([.. body, .. new byte[operation.GetBufSize()]]);
        return operation;
    }
}
