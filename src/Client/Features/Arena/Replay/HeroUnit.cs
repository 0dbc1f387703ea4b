using System.Numerics;

namespace Client.Features.Arena;

/// <summary>A hero on the field of a replay. One without a view fights unseen.</summary>
public sealed class HeroUnit(EUnitCamp camp, BattleHeroInfo info, _IHeroPlayer? view) : _IRVOMoveAgent
{
    readonly List<long> _buffs = [];
    bool _isRunning;

    public ArenaBattle.HeroInfo Info { get; private set; } = new(info);
    public HeroIndex heroIndex { get; } = new(camp, info.heroRefId);
    public Vector3 curPos { get; private set; }
    public bool isDead { get; private set; }

    /// <summary>How the record's operations name him.</summary>
    public int indexId => Info.index;

    public long uId => indexId;
    public bool isMonoLoaded => view?.isLoaded == true;
    public Transform? headTipPos => view?.getHeadTipPos();
    public Transform? jumpValuePos => view?.getJumpValuePos();
    public HeroBars Bars => new(Info.hpCur, Info.hpMax, Info.rageCur, ArenaBattle.HeroInfo.rageMax, Info.shieldCur, Info.shieldMax);

    public void updateData(BattleHeroInfo newer) => Info = new(newer);
    public void setCurHp(long value) => Info.hpCur = value;
    public void setCurRage(short value) => Info.rageCur = value;
    public void setCurShield(long value) => Info.shieldCur = value;
    public void setMaxShield(long value) => Info.shieldMax = value;

    public void switchMode(bool isMelee) => view?.switchMode(isMelee);
    public void doIdle() => Stop()?.doIdle();
    public void doWin() => Stop()?.doWin();
    public void doBeHurt(bool isCritial) => view?.doBeHurt(isCritial);

    public void doRun()
    {
        _isRunning = true;
        view?.doRun();
    }

    public void doDie()
    {
        if (isDead)
            return;
        isDead = true;
        Stop()?.doDie();
    }

    public void doAttack(bool isMelee, float durationMs, HeroIndex targetIndex)
    {
        if (Stop() is { } seen && durationMs != 0)
            seen.doAttack(isMelee, durationMs, targetIndex);
    }

    public void doCastSkill(float durationMs, int skillId, List<HeroIndex> targetList)
    {
        if (Stop() is { } seen && durationMs != 0)
            seen.doCastSkill(durationMs, skillId, targetList);
    }

    public void addBuff(long instanceId, long buffRefId)
    {
        _buffs.Add(instanceId);
        view?.addBuff(instanceId, buffRefId);
    }

    public void removeBuff(long instanceId)
    {
        _buffs.Remove(instanceId);
        view?.removeBuff(instanceId);
    }

    public void clearBuff(Action<long>? onClear)
    {
        foreach (var id in _buffs.ToArray())
        {
            onClear?.Invoke(id);
            removeBuff(id);
        }
    }

    public void playDrinkCure(Action onComplete)
    {
        if (view == null)
            onComplete();
        else
            view.playDrinkCure(onComplete);
    }

    public void setFocus(Vector3 focusTarget, bool isFade) => view?.setFocus(focusTarget, isFade);

    public void FaceFoes(bool isFade) =>
        setFocus(
            curPos + (camp == EUnitCamp.PLAYER ? ArenaBattle.Config.playerHeroIdleLook : ArenaBattle.Config.enemyHeroIdleLook),
            isFade);

    public void setPos(Vector3 newPos)
    {
        curPos = newPos;
        view?.setPos(newPos);
    }

    public void update(float deltaTime) => view?.update(deltaTime);
    public void onMonoLoaded(Action<_IHeroPlayer> callback) => view?.onLoaded(callback);

    public void discard()
    {
        view?.discard();
        _buffs.Clear();
    }

    // The others wait for one without a class, too, when all go back to their places.
    public float getSpeed() => Info.classRef is { move_speed: > 0 } kind ? kind.move_speed : ArenaBattle.Config.maxSpeed;

    public Vector3 getLoomPos() => curPos;
    public void onDirectionChg(Vector3 direction) { }

    public void onLoomPosChg(Vector3 pos)
    {
        if (pos != curPos)
        {
            setFocus(pos, isFade: true);
            setPos(pos);
            if (!_isRunning)
                doRun();
        }
        else if (_isRunning)
            doIdle();
    }

    _IHeroPlayer? Stop()
    {
        _isRunning = false;
        return view;
    }
}
