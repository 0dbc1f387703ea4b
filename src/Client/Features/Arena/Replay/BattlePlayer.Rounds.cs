using System.Numerics;

namespace Client.Features.Arena;

// The steps around the fights.
public sealed partial class BattlePlayer
{
    float _celebrating;

    void Begin()
    {
        _round = 0;
        _line = 0;
        _steps.Change(EBattleStep.FIRST_ROUND_INIT);
    }

    void WalkIn(bool withOurs)
    {
        if (currentRound?.initData is not { } start)
        {
            Debug.LogError("[ArenaBattle] 当前回合数据是空，却还是开始回合了，需要检查一下逻辑");
            skipBattle();
            return;
        }
        Enlist(_theirs, EUnitCamp.ENEMY, start.enemyHeroes, _scene.createEnemyHero);
        if (withOurs)
            Enlist(_ours, EUnitCamp.PLAYER, start.ourHeroes, _scene.createPlayerHero);
        var ways = Ways(_theirs, _scene.getEnemyBornPosByIndex, _scene.getEnemyBattlePosByIndex)
            .Concat(Ways(withOurs ? _ours : [], _scene.getPlayerBornPosByIndex, _scene.getPlayerBattlePosByIndex));
        AfterAll([.. ways], (way, done) => Walk(way.Unit, way.From, way.To, done), EBattleStep.ROUND_DRINK);

        static IEnumerable<(HeroUnit Unit, Vector3 From, Vector3 To)> Ways(
            List<HeroUnit> camp,
            Func<int, int, Vector3> from,
            Func<int, int, Vector3> to) => camp.Select((unit, at) => (unit, from(at, camp.Count), to(at, camp.Count)));
    }

    static void Enlist(List<HeroUnit> units, EUnitCamp camp, List<BattleHeroInfo> heroes, Func<long, _IHeroPlayer?> makeView) =>
        units.AddRange(heroes.ConvertAll(hero => new HeroUnit(camp, hero, makeView(hero.heroRefId))).OrderBy(static unit => unit.indexId));

    void Walk(HeroUnit unit, Vector3 from, Vector3 to, Action done)
    {
        unit.onMonoLoaded(view =>
            _screen?.bindHeadTip(unit.heroIndex, view.getHeadTipPos(), unit.Info.refId, unit.Info.level, unit.Info.titleId, unit.Bars));
        // A model that comes late has missed the order to run.
        var run = While(unit.doRun);
        unit.onMonoLoaded(_ => run());
        unit.setPos(from);
        unit.FaceFoes(isFade: false);
        unit.setFocus(to, isFade: true);
        Tween.Value(0, 1, ArenaBattle.Config.heroComeMoveDuration, part => unit.setPos(Vector3.Lerp(from, to, part)))
            .With(Ease.Linear)
            .In(_step)
            .OnKill(() =>
            {
                unit.setPos(to);
                Arrive(unit, done);
            });
    }

    static void Arrive(HeroUnit unit, Action done)
    {
        unit.doIdle();
        unit.FaceFoes(isFade: true);
        done();
    }

    void Drink()
    {
        var round = currentRound!;
        if (round.usedWineId < 1)
            Cure();
        else if (_screen == null)
            _steps.Change(EBattleStep.ROUND_START);
        else
            _screen.playDrinkShow(round.usedWineId, While(Cure));

        void Cure() => AfterAll(round.initData.wineEffects, (effect, done) =>
        {
            if (Unit(effect.heroIndex) is not { } unit)
            {
                done();
                return;
            }
            unit.playDrinkCure(done);
            _screen?.jumpCureValue(unit.heroIndex, effect.addHp, unit.jumpValuePos);
            _screen?.doCure(unit.heroIndex, effect.addHp, effect.finalHp);
        }, EBattleStep.ROUND_START);
    }

    void Announce()
    {
        if (_screen == null)
            _steps.Change(EBattleStep.ROUND_FIGHT);
        else
            _screen.playRoundStartShow(_round + 1, Then(EBattleStep.ROUND_FIGHT));
    }

    void WinRound()
    {
        foreach (var unit in _ours.Where(static unit => !unit.isDead))
            unit.clearBuff(id => _screen?.removeBuff(unit.heroIndex, id));
        _round++;
        _line = 0;
        Celebrate(_ours);
    }

    void Celebrate(List<HeroUnit> winners)
    {
        winners.FindAll(static unit => !unit.isDead).ForEach(static unit => unit.doWin());
        _celebrating = ArenaBattle.Config.roundOverCelebrateTime;
        _scene.onFightRoundWin();
    }

    void CountDown(float deltaTime)
    {
        _celebrating -= deltaTime;
        if (_celebrating > 0)
            return;
        if (Step == EBattleStep.ROUND_LOSE)
            _steps.Change(EBattleStep.LOSE);
        else if (currentRound is not { } round)
            _steps.Change(EBattleStep.WIN);
        else
        {
            Dismiss(_theirs);
            foreach (var fallen in CarryInto(round))
            {
                Dismiss(fallen);
                _ours.Remove(fallen);
            }
            _steps.Change(EBattleStep.NEXT_ROUND);
        }
    }

    /// <returns>Those who won't see it.</returns>
    List<HeroUnit> CarryInto(BattleRound round) => _ours.FindAll(unit =>
    {
        if (round.initData.ourHeroes.Find(hero => hero.heroRefId == unit.Info.refId) is not { } newer)
            return true;
        unit.updateData(newer);
        _screen?.updateBlood(unit.heroIndex, unit.Bars);
        return false;
    });

    void GoBack()
    {
        Gather(_ours);
        AfterAll(_ours, (unit, done) =>
        {
            unit.doRun();
            _crowd.moveAgentTo(unit, _scene.getPlayerBattlePosByIndex(_ours.IndexOf(unit), _ours.Count), () =>
            {
                _crowd.removeAgent(unit);
                Arrive(unit, done);
            });
        }, EBattleStep.ROUND_INIT);
    }

    void SettleRound()
    {
        if (!currentRound!.result.isWin)
        {
            _ours.ForEach(Fell);
            _steps.Change(EBattleStep.ROUND_LOSE);
            return;
        }
        foreach (var unit in _theirs.FindAll(static unit => !unit.isDead))
        {
            Fell(unit);
            _screen?.updateEnemyHeroCount(1);
        }
        if (nextRound is { } next)
            CarryInto(next).ForEach(Fell);
        _steps.Change(EBattleStep.ROUND_WIN);
    }

    void SettleBattle()
    {
        _round = totalRoundCount;
        _steps.Change(battleResult?.isWin == true ? EBattleStep.WIN : EBattleStep.LOSE);
    }

    void Fell(HeroUnit unit)
    {
        unit.onMonoLoaded(_ => _screen?.releaseHeadTip(unit.heroIndex));
        unit.doDie();
    }
}
