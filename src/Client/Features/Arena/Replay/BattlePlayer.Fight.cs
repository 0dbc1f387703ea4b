using System.Numerics;
using static Client.Features.Arena.ArenaBattle.Config;

namespace Client.Features.Arena;

// A round is fought: each operation is done when its time has come.
public sealed partial class BattlePlayer
{
    readonly RVOMoveManager _crowd = new();
    double _fought;

    /// <summary>Lets the heroes keep out of each other's way until the step ends.</summary>
    void Gather(IEnumerable<HeroUnit> units)
    {
        _crowd.init(rvoNeighborDist, rvoMaxNeighbors, rvoTimeHorizon, rvoTimeHorizonObst, rvoRadius, maxSpeed, Vector2.Zero);
        _step.Token.Register(_crowd.discard);
        foreach (var unit in units)
            _crowd.addAgent(unit, rvoRadius);
    }

    void BeginFight()
    {
        _step.Token.Register(() => _screen?.setBattleStart(false));
        if (EndsRound())
            return;
        _fought = 0;
        Gather(_ours.Concat(_theirs));
        _screen?.setBattleStart(true);
    }

    void Fight(float deltaTime)
    {
        if (EndsRound())
            return;
        _crowd.update(deltaTime);
        for (; currentTimeLine is { } line && line.timeMs <= _fought * 1000; _line++)
            foreach (var operation in line.operations)
                Log.Guard("an operation of a match", () => Do(operation.Unpack()));
        _fought += deltaTime;
    }

    bool EndsRound()
    {
        if (currentTimeLine != null)
            return false;
        _steps.Change(currentRound?.result.isWin == true ? EBattleStep.ROUND_WIN : EBattleStep.ROUND_LOSE);
        return true;
    }

    /// <summary>
    /// Plays one operation of the record. One that names nobody on the field is skipped, and a change of attack shows nothing.
    /// </summary>
    void Do(_IKVProtocolStructure? operation)
    {
        switch (operation)
        {
            case BattleOp_Attack { duration: not 0 } attack when Unit(attack.attacker) is { } unit && Unit(attack.target) is { } target:
                unit.switchMode(attack.isMelee);
                unit.doAttack(attack.isMelee, attack.duration / timeScale, target.heroIndex);
                unit.setFocus(target.curPos, isFade: true);
                _crowd.cancelMove(unit);
                break;
            case BattleOp_CastSkill { duration: not 0 } cast when Unit(cast.caster) is { } unit:
                if (unit.isMonoLoaded)
                    _screen?.jumpSkillShow(unit.heroIndex, cast.skillId, unit.headTipPos);
                unit.doCastSkill(
                    cast.duration / timeScale,
                    cast.skillId,
                    [.. cast.targets.Select(one => Unit(one)?.heroIndex).OfType<HeroIndex>()]);
                _crowd.cancelMove(unit);
                break;
            case BattleOp_HpChange { chgValue: not 0 } change when Unit(change.heroIndex) is { } unit:
                if (change.chgValue < 0)
                    _screen?.doDamage(unit.heroIndex, change.chgValue, change.finalValue);
                else
                    _screen?.doCure(unit.heroIndex, change.chgValue, change.finalValue);
                unit.setCurHp(change.finalValue);
                break;
            case BattleOp_RageChange { chgValue: not 0 } change when Unit(change.heroIndex) is { } unit:
                if (change.chgValue < 0)
                    _screen?.doRageDown(unit.heroIndex, change.chgValue, change.finalValue);
                else
                    _screen?.doRageUp(unit.heroIndex, change.chgValue, change.finalValue);
                unit.setCurRage(change.finalValue);
                break;
            case BattleOp_AddBuff buff when Unit(buff.heroIndex) is { } unit:
                unit.addBuff(buff.buffId, buff.buffRefId);
                _screen?.addBuff(unit.heroIndex, buff.buffId, buff.buffRefId);
                break;
            case BattleOp_RemoveBuff buff when Unit(buff.heroIndex) is { } unit:
                unit.removeBuff(buff.buffId);
                _screen?.removeBuff(unit.heroIndex, buff.buffId);
                break;
            case BattleOp_HeroDie death when Unit(death.heroIndex) is { } unit:
                _crowd.removeAgent(unit);
                Fell(unit);
                if (unit.heroIndex.camp == EUnitCamp.ENEMY)
                    _screen?.updateEnemyHeroCount(1);
                break;
            case BattleOp_RunToTarget { duration: not 0 } run when Unit(run.srcHeroIndex) is { } unit
                && Unit(run.targetHeroIndex) is { } target:
                unit.doRun();
                _crowd.followTarget(unit, target, 0);
                break;
            case BattleOp_ShieldChg shield when Unit(shield.heroIndex) is { } unit:
                _screen?.updateShield(unit.heroIndex, shield.curValue, shield.maxValue);
                unit.setCurShield(shield.curValue);
                unit.setMaxShield(shield.maxValue);
                break;
            case BattleOp_BeHit { damage: not 0 } hit when Unit(hit.heroIndex) is { } unit:
                if (unit.isMonoLoaded)
                    _screen?.jumpHitValue(unit.heroIndex, hit.damage, hit.isCritical, unit.jumpValuePos);
                unit.doBeHurt(hit.isCritical);
                break;
        }
    }
}
