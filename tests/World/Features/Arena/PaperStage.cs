/*
 * Lets a replay run without graphics or waiting and records what it would have shown. The replay
 * creates figures, places them and reports blows and bar changes; the results gather in Bars,
 * Reaches, Told and Fallen for a test to read. Shows and loading call back at once, inside the
 * call, so the next step may begin before the current one returns. Figures look each other up
 * through the stage to measure distances.
 */
using System.Numerics;
using Client.Features.Arena;
using Engine;

namespace Tests.Features.Arena;

/// <summary>Scene and screen of a replay, which only keep book. The bars move by their changes, as the real ones do.</summary>
sealed class PaperStage : _ITDPlayer, _IUIPlayer
{
    readonly Dictionary<HeroIndex, Figure> _figures = [];

    /// <summary>
    /// Holds a hero only from the binding of its head tip until the release; a change reported
    /// outside that span throws, because the key is missing.
    /// </summary>
    public Dictionary<HeroIndex, (long Hp, long Rage)> Bars { get; } = [];

    /// <summary>The distance between the two heroes at each close blow.</summary>
    public List<float> Reaches { get; } = [];

    /// <summary>
    /// Collects cheers and outcomes in order, together with each bar that disagrees, so comparing
    /// the whole list also catches wrong sums.
    /// </summary>
    public List<string> Told { get; } = [];
    public int Fallen { get; private set; }

    /// <summary>
    /// Centres the row on zero: with four heroes, index 0 stands at -1.5 * 2.4 = -3.6 and index 3
    /// at 3.6, while a single hero stands at 0. Enemies mirror X, so two opposite heroes are 7.2
    /// apart.
    /// </summary>
    public Vector3 getPlayerBattlePosByIndex(int index, int count) => new(-3.6f, 0, (index - (count - 1) / 2f) * 2.4f);
    public Vector3 getEnemyBattlePosByIndex(int index, int count) => getPlayerBattlePosByIndex(index, count) with { X = 3.6f };
    public Vector3 getPlayerBornPosByIndex(int index, int count) => getPlayerBattlePosByIndex(index, count) with { X = -9 };
    public Vector3 getEnemyBornPosByIndex(int index, int count) => getPlayerBattlePosByIndex(index, count) with { X = 9 };
    /// <summary>
    /// Id 0 marks an empty place and creates no figure. A repeated id replaces the earlier figure
    /// under the same key.
    /// </summary>
    public _IHeroPlayer? createEnemyHero(long id) => id == 0 ? null : _figures[new(EUnitCamp.ENEMY, id)] = new(this);
    public _IHeroPlayer? createPlayerHero(long id) => id == 0 ? null : _figures[new(EUnitCamp.PLAYER, id)] = new(this);
    public void onFightRoundWin() => Told.Add("cheer");

    /// <summary>
    /// Adds up the counts, so each call is taken to report only the newly fallen.
    /// </summary>
    public void updateEnemyHeroCount(int dieCount) => Fallen += dieCount;
    public void playDrinkShow(long wineId, Action onComplete) => onComplete();
    public void playRoundStartShow(int roundId, Action onComplete) => onComplete();
    public void bindHeadTip(HeroIndex index, Transform? follow, long id, int level, int title, HeroBars bars) => updateBlood(index, bars);
    /// <summary>
    /// Sets both values outright and without a check; later changes are added to this base.
    /// </summary>
    public void updateBlood(HeroIndex index, HeroBars bars) => Bars[index] = (bars.curHp, bars.curRage);
    public void releaseHeadTip(HeroIndex index) => Bars.Remove(index);
    /// <summary>
    /// Damage takes the same path as a cure, so its change must come with a minus: 100 with -30
    /// must end at 70.
    /// </summary>
    public void doDamage(HeroIndex index, long change, long final) => doCure(index, change, final);
    public void doRageDown(HeroIndex index, long change, long final) => doRageUp(index, change, final);

    public void doCure(HeroIndex index, long change, long final)
    {
        Bars[index] = (Bars[index].Hp + change, Bars[index].Rage);
        Check(final, Bars[index].Hp);
    }

    public void doRageUp(HeroIndex index, long change, long final)
    {
        Bars[index] = (Bars[index].Hp, Bars[index].Rage + change);
        Check(final, Bars[index].Rage);
    }

    public void showBattleWin() => Told.Add("win");
    public void showBattleLose() => Told.Add("lose");

    public void setBattleStart(bool start) { }
    public void updateShield(HeroIndex index, long curValue, long maxValue) { }
    public void jumpCureValue(HeroIndex index, long value, Transform? jumpPos) { }
    public void jumpHitValue(HeroIndex index, long value, bool isCritical, Transform? jumpPos) { }
    public void jumpSkillShow(HeroIndex index, long skillId, Transform? jumpPos) { }
    public void addBuff(HeroIndex index, long instanceId, long refId) { }
    public void removeBuff(HeroIndex index, long instanceId) { }

    /// <summary>
    /// Notes a mismatch rather than throwing, so the replay runs to its end. The bar keeps its own
    /// sum and is not corrected to the final value.
    /// </summary>
    void Check(long final, long shown)
    {
        if (shown != final)
            Told.Add($"a bar shows {shown} instead of {final}");
    }

    /// <summary>
    /// Remembers nothing but its place, which changes at once with setPos.
    /// </summary>
    sealed class Figure(PaperStage stage) : _IHeroPlayer
    {
        Vector3 _place;

        public bool isLoaded => true;

        public void setPos(Vector3 newPos) => _place = newPos;
        public void onLoaded(Action<_IHeroPlayer> callback) => callback(this);
        public void playDrinkCure(Action onComplete) => onComplete();

        /// <summary>
        /// Only close blows are measured, at the moment they are struck. The target must have been
        /// created before, or the lookup throws.
        /// </summary>
        public void doAttack(bool isMelee, float ms, HeroIndex target)
        {
            if (isMelee)
                stage.Reaches.Add(Vector3.Distance(_place, stage._figures[target]._place));
        }

        /// <summary>
        /// There is no transform to follow, so the callers must accept null here.
        /// </summary>
        public Transform? getHeadTipPos() => null;
        public Transform? getJumpValuePos() => null;
        public void switchMode(bool isMelee) { }
        public void doRun() { }
        public void doCastSkill(float ms, int skillId, List<HeroIndex> targets) { }
        public void doIdle() { }
        public void doDie() { }
        public void doBeHurt(bool isCritial) { }
        public void doBeCure(bool isCritial) { }
        public void doWin() { }
        public void setFocus(Vector3 focusTarget, bool isFade) { }
        public void discard() { }
        public void update(float deltaTime) { }
        public void addBuff(long instanceId, long refId) { }
        public void removeBuff(long instanceId) { }
    }
}
