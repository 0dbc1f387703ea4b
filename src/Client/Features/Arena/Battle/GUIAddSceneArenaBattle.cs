/*
 * Stands between the replay and its overlay: the ring's player calls it as an _IUIPlayer, and it
 * passes the calls on to GGUIWndArenaBattle or opens a short show. setShowParam stores the battle,
 * and _onShowScene then hands it to the ring and the overlay and connects the two. The shows
 * before a round take a callback with which the replay goes on. Either outcome leads to
 * ShowResult, whose window closes the page.
 */
namespace Client.Features.Arena;

/// <summary>The page of a replay. It can be left only through its result.</summary>
[Page(EMainUIView.ARENA_BATTLE, typeof(GGUIWndArenaBattle), View = ETDSceneType.ARENA_BATTLE)]
public sealed partial class GUIAddSceneArenaBattle : _A_AdditionMainUIScene, _IUIPlayer
{
    FullBattle _battle = new();
    bool _hasShownResult;

    static GGUIWndArenaBattle Hud => GGUIWndArenaBattle.instance;
    static ZRGUIQueueMgr Queue => ZRGUIQueueMgr.instance;

    [Node("GQueueMainNodeArenaBattle", IsCanRollBackQuit = false, isOnlyUINode = false)]
    public void setShowParam(FullBattle battle) => _battle = battle;

    public void setPlayerController(PlayerController controller) => Hud.setPlayerController(controller);

    /// <summary>
    /// The wine counts as drunk as soon as the show opens, so an open wine view marks it at once;
    /// onComplete goes with the node.
    /// </summary>
    public void playDrinkShow(long wineId, Action onComplete)
    {
        Hud.addDrinkWine(wineId);
        new GQueueAddNodeArenaDrinkWine(wineId, onComplete).Open();
    }

    /// <summary>
    /// The round's number changes in the overlay before the announcement covers it.
    /// </summary>
    public void playRoundStartShow(int roundId, Action onComplete)
    {
        Hud.updateRound(roundId);
        new GQueueAddNodeArenaBattleRoundStart(roundId, onComplete).Open();
    }

    public void updateEnemyHeroCount(int dieCount) => Hud.updateEnemyHeroCount(dieCount);
    public void setBattleStart(bool start) => Hud.setBattleStart(start);

    /// <summary>
    /// Binding and filling go together; when no tip can be had, the hero simply goes without one.
    /// </summary>
    public void bindHeadTip(HeroIndex index, Transform? tdFollowTarget, long heroRefId, int level, int titleId, HeroBars bars) =>
        Hud.bindHeadTip(index)?.init(tdFollowTarget, heroRefId, level, titleId, bars);

    public void releaseHeadTip(HeroIndex index) => Hud.releaseHeadTip(index);
    /// <summary>
    /// This and the calls below do nothing for a hero whose tip is not bound or was released.
    /// </summary>
    public void updateBlood(HeroIndex index, HeroBars bars) => Hud.TipOf(index)?.updateBlood(bars);
    public void doDamage(HeroIndex index, long chgValue, long finalValue) => Hud.TipOf(index)?.doDamage(chgValue);
    public void doCure(HeroIndex index, long chgValue, long finalValue) => Hud.TipOf(index)?.doCure(chgValue);
    public void doRageUp(HeroIndex index, long chgValue, long finalValue) => Hud.TipOf(index)?.doRageUp(chgValue);
    public void doRageDown(HeroIndex index, long chgValue, long finalValue) => Hud.TipOf(index)?.doRageDown(chgValue);
    public void updateShield(HeroIndex index, long curValue, long maxValue) => Hud.TipOf(index)?.udpateShield(curValue, maxValue);
    public void addBuff(HeroIndex index, long instanceId, long refId) => Hud.TipOf(index)?.addBuff(instanceId, refId);
    public void removeBuff(HeroIndex index, long instanceId) => Hud.TipOf(index)?.removeBuff(instanceId);

    public void jumpCureValue(HeroIndex index, long value, Transform? jumpPos) => Hud.jumpCureValue(index, value, jumpPos);
    public void jumpHitValue(HeroIndex index, long value, bool isCritical, Transform? jumpPos) =>
        Hud.jumpHitValue(index, value, isCritical, jumpPos);
    public void jumpSkillShow(HeroIndex index, long skillId, Transform? jumpPos) => Hud.jumpSkillValue(index, skillId, jumpPos);

    /// <summary>
    /// Winning and losing share one way, because the result object itself tells how the fight
    /// ended.
    /// </summary>
    public void showBattleWin() => ShowResult();
    public void showBattleLose() => ShowResult();

    protected override void _onShowScene()
    {
        var ring = GTDAddSceneArenaBattle.instance;
        // Reset on each showing, as the same page serves one replay after another.
        _hasShownResult = false;
        // Whatever the player was still running is stopped before it receives the new battle.
        ring.Player.stop();
        ring.setPlayParam(_battle, this);
        // Fighter 0 is our side and fighter 1 the enemy, the same order as in the line-ups.
        Hud.setShowParam(_battle.fighters[0], _battle.fighters[1], _battle.enemyHeroNum, _battle.wineList);
        setPlayerController(ring.getPlayerController());
        // Otherwise the player starts it by closing the line-ups.
        if (!GUIAddSceneArenaVSShowBridge.instance.isEntered)
            ring.WhenLoaded(ring.playBattle);
    }

    void ShowResult()
    {
        // A second report of the end must not open a second result.
        if (_hasShownResult)
            return;
        _hasShownResult = true;
        // A saved result not yet read goes first; otherwise one is worked out from the battle
        // itself.
        var result = PlayerArenaComponent.instance.battleResultSaver.getUnreadBattleResult() ?? ArenaBattleResult.Of(_battle);
        new GQueueAddNodeArenaBattleResult(result, static () =>
        {
            // The wine view may still be open over the page, so it is closed before the page
            // itself.
            Queue.forceCloseNodeByType(typeof(GQueueAddNodeArenaWineView));
            Queue.forceCloseNodeByType(typeof(GQueueMainNodeArenaBattle));
        }).Open();
    }
}
