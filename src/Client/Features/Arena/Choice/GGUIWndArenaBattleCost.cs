/*
 * Asks the player to confirm an arena fight or a series, showing the price and the reduction of
 * the gains. Both entry points end in Ask, which fills in the texts, keeps the window at scale
 * zero and sends a request. The answer arrives as a message, and only one for the same target and
 * kind makes the window visible. The slider sets _count through its callback, and btnBattle passes
 * that count to the stored action and closes.
 */
namespace Client.Features.Arena;

[Binding("gui/game_gui.qpk", "win_arena_battle_cost")]
public sealed class GGUIMonoArenaBattleCost : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnBattle, btnTips, btnClosePop, goPopTips, goUnlockTips;
    public List<SceneObject> listZeroReduceHideGO = [];
    public Label txtTitle, txtContent, txtTotalReduceTips, txtGradeReduceTips, txtKillReduceTips, txtCost, txtLockTips;
    public Image imgCostIcon;
    public GGUIMonoNumSlider monoSlider;
    public Color enoughColor = new(1, 1, 1), notEnoughGoalColor = new(1, 0, 0);
}

/// <summary>What one fight or a series costs, and how much less it would bring. It is seen once the server has told that.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndArenaBattleCost : _A_GGUI_Wnd<GGUIMonoArenaBattleCost>
{
    /// <summary>
    /// The longest series, however many items are held.
    /// </summary>
    public const int MAX_USE_ITEM_COUNT = 5;

    [Part] GGUIWndNumSlider monoSlider;
    EArenaFightingType _kind;
    CommonItem? _letter;
    long _target;
    /// <summary>
    /// Set only by the slider's callback, so it follows what txtCost shows.
    /// </summary>
    int _count;
    bool _isSeriesOpen;
    Action<int>? _fight;

    public static string TitleOf(EArenaFightingType kind) => TextsOf(kind).Title;

    /// <summary>
    /// A single fight has no use for the count, so the wrapper drops it.
    /// </summary>
    [Node("GQueueArenaBattleOneCost", NeedAutoRemove = true, Type = EZRUIQueueNodeType.MAIN)]
    public void setShowData(EArenaFightingType type, _IArenaBattleTargetInfo target, Action? onClickDelegate) =>
        Ask(type, target, _ => onClickDelegate?.Invoke(), isSeries: false);

    [Node("GQueueArenaBattleMoreCost", NeedAutoRemove = true, Type = EZRUIQueueNodeType.MAIN)]
    public void setSeriesData(EArenaFightingType type, _IArenaBattleTargetInfo target, Action<int>? onClickDelegate) =>
        Ask(type, target, onClickDelegate, isSeries: true);

    protected override void _onWndInitDoneQX() => monoSlider.onNumValueChg += _onNumValueChg;

    protected override void _onShowWndQX()
    {
        // Ask only decides whether a series is open; the slider is switched here, when the window
        // is shown.
        wnd.monoSlider.Object.Active = _isSeriesOpen;
        wnd.goPopTips.Active = false;
    }

    static (string Title, string Content) TextsOf(EArenaFightingType kind) => kind switch
    {
        EArenaFightingType.CHALLEGE => ("#1_arena_challenge_fight", "#1_arena_challenge_fight_content"),
        EArenaFightingType.REVENGE => ("#1_arena_revenge_fight", "#1_arena_revenge_fight_content"),
        EArenaFightingType.CHASE => ("#1_arena_chasing_fight", "#1_arena_chasing_fight_content"),
        _ => ("#1_arena_fight", "#1_arena_fight_content")
    };

    void Ask(EArenaFightingType kind, _IArenaBattleTargetInfo target, Action<int>? fight, bool isSeries)
    {
        _kind = kind;
        _target = target.cid;
        _fight = fight;
        _letter = Sortie.LetterOf(kind);
        // Scale zero hides the window while it is open and listening; the server's answer sets it
        // back to one.
        wnd.Transform.LocalScale = new(0);
        wnd.txtTitle.Say(TextsOf(kind).Title);
        wnd.txtContent.Say(TextsOf(kind).Content, ArenaTexts.Name(target.name));
        wnd.imgCostIcon.Show(ZRGCommon.getItemIcon(_letter));
        // A single fight is never locked. A locked series shows the reason and loses its slider.
        var bar = isSeries ? Lock() : null;
        wnd.goUnlockTips.Active = bar != null;
        wnd.txtLockTips.Text = bar ?? "";
        _isSeriesOpen = isSeries && bar == null;
        // The range always starts at 1 and ends at what is held, within limits: 0 held gives 1, 3
        // gives 3 and 12 gives 5.
        monoSlider.setSliderData(1, 1, (int)Math.Clamp(ZRGCommon.getItemCount(_letter), 1, MAX_USE_ITEM_COUNT));
        Send(new GC2GS_021_019_ReqFightReduceInfo(kind, target.cid));
    }

    /// <summary>Why there can be no series; null if there can.</summary>
    static string? Lock()
    {
        var tables = GRefdataCoreMgr.instance;
        var grade = tables.arenaGradeRefCore.getRef(tables.general!.arena_multiple_challenge_grade);
        var seconds = tables.general.arena_settlement_before_seconds;
        // Nearness to the settlement is checked first, so it locks the series whatever the score.
        // The text wants hours: 7200 seconds become 2.
        if (PlayerArenaSeasonComponent.instance.endLeftMs / 1000 < seconds)
            return Text("#1_arena_settlement_before_seconds", seconds / 3600);
        // If the grade has no row, the comparison with null is false and the series stays locked.
        if (ZRPlayer.instance.playerInfo[EPlayerParam.ARENA_SCORE] >= grade?.score)
            return null;
        return Text("#1_arena_multi_lock_tips", grade?.name);
    }

    [Listen(WinMsgType.ON_ARENA_BATTLE_REDUCE_INFO)]
    void _onArenaBattleReduceInfo(EArenaFightingType kind, Common_FightReduceInfo info, long cid)
    {
        // An answer about someone else is ignored, and the window goes on waiting for its own.
        if (cid != _target)
            return;
        // The right target but another kind of fight: what the window says no longer fits, so it
        // closes.
        if (kind != _kind)
        {
            _doQuitNode();
            return;
        }
        wnd.Transform.LocalScale = new(1);
        // These objects make sense only when something is taken off, so at zero they are hidden.
        wnd.listZeroReduceHideGO.ShowIf(info.totalReduce > 0);
        // From 10_000 on the text says that the score will not rise; below that, at 2_500 for
        // instance, it tells the reduction.
        wnd.txtTotalReduceTips.Say(
            info.totalReduce >= 10_000 ? "#1_arena_score_wont_up" : "#1_arena_coin_attenuation", Hundredths(info.totalReduce));
        wnd.txtGradeReduceTips.Say("#1_arena_grade_score_down", Hundredths(info.gradeReduce));
        wnd.txtKillReduceTips.Say("#1_arena_protect_score_down", Hundredths(info.killReduce));
    }

    void _onNumValueChg(int count)
    {
        var held = ZRGCommon.getItemCount(_letter);
        _count = count;
        // Only the held number is coloured: with 2 held and 3 chosen the 2 takes
        // notEnoughGoalColor, while 3 of 3 counts as enough.
        wnd.txtCost.Say(
            "#1_{0}/{1}",
            ZRGCommon.addColorForRichText($"{held}", held < count ? wnd.notEnoughGoalColor : wnd.enoughColor),
            count);
    }

    [Click(Toggles = true)]
    void btnTips()
    {
        wnd.goPopTips.Active = !wnd.goPopTips.Active;
        // While the tips are open the back key closes them and not the window.
        scope.TakeBackKey(btnClosePop, () => wnd.goPopTips.Active);
    }

    [Click] void btnClosePop() => wnd.goPopTips.Active = false;

    [Click]
    void btnBattle()
    {
        // The action runs before the window closes and is then forgotten, so another click cannot
        // start a second fight.
        _fight?.Invoke(_count);
        _fight = null;
        _doQuitNode();
    }
}
