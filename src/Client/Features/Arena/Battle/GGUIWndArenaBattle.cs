/*
 * Draws the overlay of an arena replay and lends out the tips that float over the heroes. The page
 * calls setShowParam first, which resets the counts and the drunk wines, and setPlayerController,
 * without which the skip buttons do nothing. After that the replay reports deaths, wines, hits and
 * cures, and each call about a hero goes through Of, which picks the pool of his camp. Head tips
 * are kept by hero in _tips until they are released, while the jumping values are shown and
 * forgotten.
 */
namespace Client.Features.Arena;

[Binding("gui/game_gui.qpk", "win_arena_battle")]
public sealed class GGUIMonoArenaBattle : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnSkipRound, btnSkipBattle, btnViewWine;
    public Label txtEnemyNameAndScore, txtEnemyHeroCount, txtPlayerName, txtRound;

    /// <summary>Seen only while a round is fought.</summary>
    public List<SceneObject> listBattleShow = [];

    /// <summary>What floats over the heroes is copied from these.</summary>
    public GGUIMonoArenaBattleHeadTip playerHeroHeadTip, enemyHeroHeadTip;
    public GGUIMonoArenaBattleJumpValue playerDamageJumpValue, playerCriticalDamageJumpValue, playerCureJumpValue;
    public GGUIMonoArenaBattleJumpValue enemyDamageJumpValue, enemyCriticalDamageJumpValue, enemyCureJumpValue;
    public GGUIMonoArenaBattleJumpIconValue playerSkillShow, enemySkillShow;
}

/// <summary>Lies over a replay: who fights, how many defenders stand, and all that floats over the heroes.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndArenaBattle : _A_GGUI_Wnd<GGUIMonoArenaBattle>
{
    [Part] FloatingTips<GGUIWndArenaBattleHeadTip> playerHeroHeadTip, enemyHeroHeadTip;
    [Part] FloatingTips<GGUIWndArenaBattleJumpValue> playerDamageJumpValue, playerCriticalDamageJumpValue, playerCureJumpValue;
    [Part] FloatingTips<GGUIWndArenaBattleJumpValue> enemyDamageJumpValue, enemyCriticalDamageJumpValue, enemyCureJumpValue;
    [Part] FloatingTips<GGUIWndArenaBattleJumpIconValue> playerSkillShow, enemySkillShow;

    /// <summary>
    /// Head tips now on loan from the pools. An entry here is what makes a second bindHeadTip
    /// return the same tip.
    /// </summary>
    readonly Dictionary<HeroIndex, GGUIWndArenaBattleHeadTip> _tips = [];
    readonly List<long> _usedWines = [];
    /// <summary>
    /// This is the caller's own list, not a copy.
    /// </summary>
    List<long> _wines = [];
    PlayerController? _controller;
    /// <summary>
    /// _standing falls as defenders die; _defenders keeps the number they began with.
    /// </summary>
    int _standing, _defenders;

    /// <summary>
    /// The counts must be set before updateEnemyHeroCount(0), which changes nothing and only writes
    /// the label, such as 5 of 5.
    /// </summary>
    public void setShowParam(ArenaFigherInfo player, ArenaFigherInfo enemy, int enemyHeroNum, List<long> wineList)
    {
        _standing = enemyHeroNum;
        _defenders = enemyHeroNum;
        _wines = wineList;
        _usedWines.Clear();
        wnd.txtPlayerName.Text = ArenaTexts.Name(player.name).Text;
        wnd.txtEnemyNameAndScore.Say("#1_arena_enemy_name_and_score", ArenaTexts.Name(enemy.name), enemy.score);
        updateEnemyHeroCount(0);
        updateRound(1);
    }

    public void setPlayerController(PlayerController controller) => _controller = controller;
    public void updateRound(int round) => wnd.txtRound.Say("#1_arena_battle_round", round);

    /// <summary>
    /// Takes the newly fallen, not the sum so far: with 5 of 5 standing, 2 gives 3 of 5, and a
    /// further 4 stops at 0 of 5.
    /// </summary>
    public void updateEnemyHeroCount(int dieCount)
    {
        _standing = Math.Max(0, _standing - dieCount);
        wnd.txtEnemyHeroCount.Say("#1_arena_hero_count", _standing, _defenders);
    }

    public void setBattleStart(bool start)
    {
        // The replay may report while the window has no object; there is nothing to switch then.
        if (getGameObj() != null)
            wnd.listBattleShow.ShowIf(start);
    }

    /// <summary>
    /// Sends the whole list along with the newest wine, so that a listener can redraw its marks
    /// from scratch.
    /// </summary>
    public void addDrinkWine(long refId)
    {
        _usedWines.Add(refId);
        WinMsg.SendMsg(WinMsgType.ON_ARENA_BATTLE_USE_WINE, refId, _usedWines);
    }

    /// <summary>Null before it is bound, and after it was released.</summary>
    public GGUIWndArenaBattleHeadTip? TipOf(HeroIndex index) => _tips.GetValueOrDefault(index);

    public GGUIWndArenaBattleHeadTip? bindHeadTip(HeroIndex index)
    {
        if (TipOf(index) is { } bound)
            return bound;
        var tip = Of(index, playerHeroHeadTip, enemyHeroHeadTip)?.Show();
        // Only a tip that was really shown is stored, so after a null the next call tries again.
        if (tip != null)
            _tips[index] = tip;
        return tip;
    }

    public void releaseHeadTip(HeroIndex index)
    {
        // Taking the entry out first makes a second release harmless. The tip returns to the pool
        // it came from, since the same camp picks it again.
        if (_tips.Remove(index, out var tip))
            Of(index, playerHeroHeadTip, enemyHeroHeadTip)?.pushBackCacheItem(tip);
    }

    public void jumpHitValue(HeroIndex index, long value, bool isCritical, Transform? hitPos)
    {
        var tips = isCritical
            ? Of(index, playerCriticalDamageJumpValue, enemyCriticalDamageJumpValue)
            : Of(index, playerDamageJumpValue, enemyDamageJumpValue);
        // The sign is dropped, so -120 and 120 both jump as 120; the pool alone tells damage from
        // cure.
        tips?.Show()?.setShowData(Math.Abs(value), hitPos);
    }

    public void jumpCureValue(HeroIndex index, long value, Transform? hitPos) =>
        Of(index, playerCureJumpValue, enemyCureJumpValue)?.Show()?.setShowData(Math.Abs(value), hitPos);

    public void jumpSkillValue(HeroIndex index, long skillId, Transform? jumpPos)
    {
        // A skill without a row shows nothing.
        if (GRefdataCoreMgr.instance.arenaSkillRefCore.getRef(skillId) is { } skill)
            Of(index, playerSkillShow, enemySkillShow)?.Show()?.setShowData(skill.spt_icon, Text(skill.skill_name), jumpPos);
    }

    protected override void _onShowWndQX() => scope.TakeEyes();

    // The pools take their tips back by themselves.
    protected override void _onHideWndQX() => _tips.Clear();

    [Click] void btnSkipRound() => _controller?.skipRound();
    [Click] void btnSkipBattle() => _controller?.skipBattle();
    /// <summary>
    /// Hands over the live list of drunk wines, which addDrinkWine goes on filling while the view
    /// is open.
    /// </summary>
    [Click] void btnViewWine() => new GQueueAddNodeArenaWineView(_wines, _usedWines).Open();

    /// <summary>
    /// Returns null once the window's scope has ended, and the callers' null checks then drop late
    /// reports from the replay.
    /// </summary>
    T? Of<T>(HeroIndex index, T ours, T theirs) where T : class
    {
        if (scope.IsEnded)
            return null;
        return index.camp == EUnitCamp.PLAYER ? ours : theirs;
    }
}
