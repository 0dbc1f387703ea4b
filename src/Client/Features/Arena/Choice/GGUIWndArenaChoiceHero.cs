/*
 * Lets the player pick four heroes for an arena fight and sends them off in the request that fits
 * the kind of fight. setStartTypeAndShow stores kind, target and callback, then fills the list and
 * the slots. Taps go through Toggle, which edits selectHeroList and redraws both views. btnBattle
 * checks the number of picks, then either starts at once or opens a cost window that is handed
 * StartBattle. There the queue node starts to listen before the request goes out; when the battle
 * begins, it runs the callback and closes itself.
 */
using Client.Features.Heroes;

namespace Client.Features.Arena;

[Binding("gui/game_gui.qpk", "win_arena_Choice_hero")]
public sealed class GGUIMonoArenaChoiceHero : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnGrowUp, btnBattle;
    public Label txtBattle;

    /// <summary>From which level heroes may fight, while some are below it.</summary>
    public SceneObject goLeftOut;
    public _TKVCNVMonoGridWnd<GGUIMonoArenaChoiceHeroGridItem> monoHeroListGrid;
    public GGUIMonoHeroSlotContainer monoHeroSlotGrid;
}

/// <summary>Every fight begins here, with the choice of four heroes.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndArenaChoiceHero : _A_GGUI_Wnd<GGUIMonoArenaChoiceHero>
{
    /// <summary>
    /// Ceiling in Toggle and floor in btnBattle: a fifth pick is refused, and so is a fight with
    /// three.
    /// </summary>
    public const int HERO_LIMIT_NUM = 4;

    [Part] Grid<HeroInfo, GGUIWndArenaChoiceHeroGridItem> monoHeroListGrid;
    [Part] GGUIWndHeroSlotContainer monoHeroSlotGrid;
    EArenaFightingType _kind;
    _IArenaBattleTargetInfo? _target;
    Action? _begun;

    /// <summary>
    /// Kept in the order of picking, which is also the order saved and sent. Taking out 2 from 1,
    /// 2, 3, 4 and adding it again gives 1, 3, 4, 2.
    /// </summary>
    public List<long> selectHeroList { get; private set; } = [];

    static PlayerArenaComponent Arena => PlayerArenaComponent.instance;
    static ZRGUIQueueMgr Queue => ZRGUIQueueMgr.instance;
    static int FreeADay => GRefdataCoreMgr.instance.general!.arena_max_free_attack_time;
    /// <summary>
    /// Five a day with two used leaves 3. Callers test for more than zero, so a count at or past
    /// the limit means the fight must be paid for.
    /// </summary>
    static long FreeLeft => FreeADay - ZRPlayer.instance.playerInfo[EPlayerParam.ARENA_FREE_ATTACK_COUNT];

    /// <param name="target">None for the ranked fight, which is against the opponent.</param>
    [Node("GQueueArenaChoiceHero")]
    public void setStartTypeAndShow(EArenaFightingType type, _IArenaBattleTargetInfo? target, Action? onFigthCallBack)
    {
        _kind = type;
        _target = target;
        _begun = onFigthCallBack;
        // Copied, because Toggle edits the list in place and getArenaGroup hands out its own:
        // without the copy, each tap would change the stored group.
        selectHeroList = [.. ClientData_ArenaGroup.instance.getArenaGroup()];
        var fighters = PlayerArenaComponent.Fighters(HeroInfo.sortByPowerDesc, Arena.checkHeroCanDailyRankFightAttack);
        monoHeroListGrid.Show(fighters);
        // Shown for 7 fighters among 10 heroes, but not for 0 or for all 10.
        wnd.goLeftOut.Active = fighters.Count > 0 && fighters.Count < ZRPlayer.instance.heroComp.heroCount;
        ShowPicks();
        if (type == EArenaFightingType.RANK && FreeLeft > 0)
            wnd.txtBattle.Say("#1_arena_fight_free", Text("#1_{0}/{1}", FreeLeft, FreeADay));
        else
            wnd.txtBattle.Say(GGUIWndArenaBattleCost.TitleOf(type));
    }

    protected override void _onWndInitDoneQX()
    {
        // Reads the property at each fill instead of holding a list, so the marks follow the new
        // list that setStartTypeAndShow assigns.
        monoHeroListGrid.Filled += (cell, hero) => cell.Mark(selectHeroList.Contains(hero.id));
        monoHeroSlotGrid.setInit(HERO_LIMIT_NUM, Toggle);
    }

    protected override void _doQuitNode() => Queue.forceCloseNode(Node);

    [Click(nameof(monoHeroListGrid))] void Pick(HeroInfo hero) => Toggle(hero.id);

    [Click]
    void btnGrowUp()
    {
        GGUIWndArenaPrepare.instance.showPlayAnim = false;
        new GQueueMainNodeHeroList(EHeroListTabType.MY_HERO).Open();
    }

    /// <summary>
    /// The order of the cases counts: too few picks, then a free ranked fight, then the paid ones.
    /// HasLetter stands last in its condition because it also shows the ways to get a letter, which
    /// makes sense only with an opponent; if it fails, no later case takes a ranked fight. Only a
    /// challenge passes on a count, the others fight once.
    /// </summary>
    [Click]
    void btnBattle()
    {
        if (selectHeroList.Count < HERO_LIMIT_NUM)
            ArenaTexts.Tip(selectHeroList.Count == 0 ? "#1_arena_prepare_not_select_hero" : "#1_arena_battle_on_4hero");
        else if (_kind == EArenaFightingType.RANK && FreeLeft > 0)
            StartBattle(1);
        else if (_kind == EArenaFightingType.RANK && Arena.opponentInfo is { } opponent && Sortie.HasLetter(_kind))
            new GQueueArenaBattleOneCost(_kind, opponent, () => StartBattle(1)).Open();
        else if (_kind == EArenaFightingType.CHALLEGE && _target != null)
            new GQueueArenaBattleMoreCost(_kind, _target, StartBattle).Open();
        else if (_kind is EArenaFightingType.REVENGE or EArenaFightingType.CHASE && _target != null)
            new GQueueArenaBattleOneCost(_kind, _target, () => StartBattle(1)).Open();
    }

    /// <summary>
    /// Remove returns false for a hero who wasn't picked, who is then added. With 1, 2, 3, 4
    /// picked, 5 only brings the tip, while 2 can still be taken out.
    /// </summary>
    void Toggle(long hero)
    {
        if (selectHeroList.Count >= HERO_LIMIT_NUM && !selectHeroList.Contains(hero))
            ArenaTexts.Tip("#1_hunting_hero_amount_reach_limit");
        else if (!selectHeroList.Remove(hero))
            selectHeroList.Add(hero);
        ShowPicks();
    }

    /// <summary>
    /// Must follow each change of selectHeroList, since a plain list tells nobody that it changed.
    /// </summary>
    void ShowPicks()
    {
        monoHeroListGrid.forceRefreshAllItem();
        monoHeroSlotGrid.setItemList(selectHeroList);
    }

    /// <summary>
    /// The count reaches only the challenge request. The target may be taken as present for all but
    /// the ranked fight, because btnBattle checks it first.
    /// </summary>
    void StartBattle(int count)
    {
        GGUIWndArenaPrepare.instance.showPlayAnim = false;
        (Node as GQueueArenaChoiceHero)?.LeaveWhenItBegins(_begun);
        // Saved as the group that setStartTypeAndShow offers next time.
        ClientData_ArenaGroup.instance.setArenaGroup(selectHeroList);
        if (_kind == EArenaFightingType.RANK)
            Arena.reqBeginArenaFight(selectHeroList);
        else if (_kind == EArenaFightingType.CHALLEGE)
            Arena.reqBeginChallengeFight(_target!.cid, selectHeroList, count);
        else if (_kind == EArenaFightingType.REVENGE)
            Arena.reqBeginRevengeFight(_target!.cid, selectHeroList);
        else
            Arena.reqBeginChaseFight(_target!.cid, selectHeroList);
    }
}

partial class GQueueArenaChoiceHero
{
    /// <summary>
    /// Also the sign that the node listens already: a second StartBattle on the same node neither
    /// registers twice nor replaces the first callback. The same delegate is needed again to
    /// unregister.
    /// </summary>
    Action<object?[]>? _leave;

    /// <summary>The node listens, since the replay has put the window away by then.</summary>
    internal void LeaveWhenItBegins(Action? begun)
    {
        if (_leave != null)
            return;
        _leave = _ =>
        {
            begun?.Invoke();
            ZRGUIQueueMgr.instance.forceCloseNode(this);
        };
        WinMsg.RegisterMsg(WinMsgType.ON_ARENA_BATTLE_START, _leave);
        // Tied to the node's closing, however that comes about; else a later battle would run the
        // callback of a node long gone.
        this.Then(() => WinMsg.UnregisterMsg(WinMsgType.ON_ARENA_BATTLE_START, _leave));
    }
}
