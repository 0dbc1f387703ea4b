using System.Numerics;

namespace Client.Features.Arena;

public enum EUnitCamp { PLAYER, ENEMY }

/// <summary>How scene and screen name a hero: each occurs once in a camp.</summary>
public readonly record struct HeroIndex(EUnitCamp camp, long refId);

public static class ArenaBattle
{
    /// <summary>How a replay looks; nothing here changes what happens in it.</summary>
    public static class Config
    {
        public const float heroComeMoveDuration = 1, roundOverCelebrateTime = 3;
        public const float rvoNeighborDist = 4, rvoTimeHorizon = 0.0001f, rvoTimeHorizonObst = 1, rvoRadius = 1.1f, maxSpeed = 3;
        public const int rvoMaxNeighbors = 4;

        public const string meleeIdleTrigger = "Idle", meleeAttackTrigger = "Attack", meleeRunTrigger = "Run";
        public const string meleeDieTrigger = "Die", meleeWinTrigger = "Win", meleeBeHurtTrigger = "BeHurt";
        public const string rangeIdleTrigger = "RangeIdle", rangeAttackTrigger = "RangeAttack", rangeRunTrigger = "RangeRun";
        public const string rangeDieTrigger = "RangeDie", rangeWinTrigger = "RangeWin", rangeBeHurtTrigger = "RangeBeHurt";

        public static readonly Vector3 playerHeroIdleLook = Vector3.UnitX, enemyHeroIdleLook = -Vector3.UnitX;
    }

    /// <summary>A hero's values as the record last stated them.</summary>
    public sealed class HeroInfo(BattleHeroInfo info)
    {
        public const short rageMax = 1000;

        public long refId => info.heroRefId;
        public int level => info.lvl;
        public int titleId => info.title;
        public byte index => info.heroIndex;
        public long atk => info.atk;
        public long hpMax => info.hpMax;

        public long hpCur { get; set; } = info.hpCur;
        public short rageCur { get; set; } = info.curRage;
        public long shieldCur { get; set; }
        public long shieldMax { get; set; }

        public HeroRefObj? heroRef => GRefdataCoreMgr.instance.heroRefCore.getRef(refId);
        public HeroClassRefObj? classRef =>
            field ??= heroRef is { } row ? GRefdataCoreMgr.instance.heroClassRefCore.getRef((long)row.class_type) : null;
    }
}

/// <summary>All that the bars over a hero show.</summary>
public readonly record struct HeroBars(long curHp, long maxHp, long curRage, long maxRage, long curShield, long maxShield);
