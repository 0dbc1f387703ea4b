using System.Numerics;

namespace Client.Features.Arena;

/// <summary>The scene of a replay. Places are those of the hero with that number among so many of his camp.</summary>
public interface _ITDPlayer
{
    Vector3 getPlayerBattlePosByIndex(int index, int totalHeroCount);
    Vector3 getEnemyBattlePosByIndex(int index, int totalHeroCount);
    Vector3 getPlayerBornPosByIndex(int index, int totalHeroCount);
    Vector3 getEnemyBornPosByIndex(int index, int totalHeroCount);
    _IHeroPlayer? createEnemyHero(long heroRefId);
    _IHeroPlayer? createPlayerHero(long heroRefId);

    /// <summary>A fight is over, whichever side has won it.</summary>
    void onFightRoundWin();
}

/// <summary>What is seen of one hero.</summary>
public interface _IHeroPlayer
{
    bool isLoaded { get; }

    Transform? getHeadTipPos();
    Transform? getJumpValuePos();
    void switchMode(bool isMelee);
    void doRun();
    void doAttack(bool isMelee, float animDurationMS, HeroIndex targetIndex);
    void doCastSkill(float animDurationMS, int skillId, List<HeroIndex> targetList);
    void doIdle();
    void doDie();
    void doBeHurt(bool isCritial);
    void doBeCure(bool isCritial);
    void doWin();

    /// <param name="onComplete">Comes at once where nothing can be played.</param>
    void playDrinkCure(Action onComplete);

    void setFocus(Vector3 focusTarget, bool isFade);
    void setPos(Vector3 newPos);
    void discard();
    void update(float deltaTime);

    /// <summary>Calls at once if the model is there, and never after the view was discarded.</summary>
    void onLoaded(Action<_IHeroPlayer> callback);

    void addBuff(long instanceId, long refId);
    void removeBuff(long instanceId);
}

/// <summary>The screen over the scene.</summary>
public interface _IUIPlayer
{
    void updateEnemyHeroCount(int dieCount);
    void setBattleStart(bool start);
    void playDrinkShow(long wineId, Action onComplete);
    void playRoundStartShow(int roundId, Action onComplete);
    void bindHeadTip(HeroIndex index, Transform? tdFollowTarget, long heroRefId, int level, int titleId, HeroBars bars);
    void releaseHeadTip(HeroIndex index);
    void updateBlood(HeroIndex index, HeroBars bars);
    void doDamage(HeroIndex index, long chgValue, long finalValue);
    void doCure(HeroIndex index, long chgValue, long finalValue);
    void doRageUp(HeroIndex index, long chgValue, long finalValue);
    void doRageDown(HeroIndex index, long chgValue, long finalValue);
    void updateShield(HeroIndex index, long curValue, long maxValue);
    void jumpCureValue(HeroIndex index, long value, Transform? jumpPos);
    void jumpHitValue(HeroIndex index, long value, bool isCritical, Transform? jumpPos);
    void jumpSkillShow(HeroIndex index, long skillId, Transform? jumpPos);
    void addBuff(HeroIndex index, long instanceId, long refId);
    void removeBuff(HeroIndex index, long instanceId);
    void showBattleWin();
    void showBattleLose();
}

/// <summary>All that the screen may do to a replay.</summary>
public sealed class PlayerController(BattlePlayer player)
{
    public void setPlaySpeed(float speed) => player.setPlaySpeed(speed);
    public void startPlay() => player.play();
    public void pausePlay() => player.pause();
    public void skipRound() => player.skipRound();
    public void skipBattle() => player.skipBattle();
}
