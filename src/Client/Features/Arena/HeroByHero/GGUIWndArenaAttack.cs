/*
 * Lets the player choose which of the opponent's heroes to fight next. The scene keeps the
 * opponent and the fight it was given and passes them to the window when it is shown; setShowData
 * then fills the enemy slots, the player's hero and the scores. A click on a slot goes through
 * Pick, which may ask first and then records the choice in PlayerArenaComponent.
 */
namespace Client.Features.Arena;

[Page(EMainUIView.ARENA_ATTACK, typeof(GGUIWndArenaAttack))]
public sealed partial class GUIAddSceneArenaAttack : _A_AdditionMainUIScene
{
    (ArenaOpponentInfo? Opponent, ArenaFightingInfo? Fight) _shown;

    /// <summary>
    /// Only stores the pair; the window gets it in _onShowScene.
    /// </summary>
    [Node("GQueueMainNodeArenaAttack", isOnlyUINode = false)]
    public void setShowParam(ArenaOpponentInfo opponentInfo, ArenaFightingInfo fightingInfo) => _shown = (opponentInfo, fightingInfo);

    protected override void _onShowScene() => GGUIWndArenaAttack.instance.setShowData(_shown.Opponent, _shown.Fight);
}

public sealed class ArenaEnemyHeroUIMonoData : _A_GGUI_BasicUIWndMono
{
    public Image icon, titleBg;
    public Label txtName;
    public SceneObject selectBtn, rootNode;
}

[Binding("gui/game_gui.qpk", "win_arena_battle_select_enemy")]
public sealed class GGUIMonoArenaAttack : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnBack, btnOneKeyFight;
    public Label txtEnemyNameAndScore, txtEnemyHeroCount, txtPlayerScore, txtGemNum;
    public Label txtHeroHp, txtHeroName, txtHeroLevel, txtHeroTalent, txtHeroAttackPlus, txtHeroSkillPlus;
    public Image imgPlayerHeroIcon, imgPlayerHeroTitleBg;
    public Slider sldHeroHP;
    public GGUIMonoCommonTab togHideBuyBuffTip;
    /// <summary>
    /// A slot's place here is also the index into the fight's Selection, for drawing as well as for
    /// clicks.
    /// </summary>
    public List<ArenaEnemyHeroUIMonoData> listEnemyHeroSelectionList = [];
    public List<GGUIMonoArenaBuffBtn> listArenaBuffInfo = [];
}

/// <summary>The player's hero, as he stands, before those of the opponent's whom he may take on next.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndArenaAttack : _A_GGUI_Wnd<GGUIMonoArenaAttack>
{
    [Part] GGUIWndCommonToggle togHideBuyBuffTip;
    ArenaOpponentInfo? _opponent;
    ArenaFightingInfo? _fight;

    /// <summary>
    /// Empty until the window is initialised, then one wrapper for each buff button, in the same
    /// order.
    /// </summary>
    public List<GGUIWndArenaBuffBtn> Buffs { get; private set; } = [];

    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    /// <param name="opponentInfo">Without one it is the last.</param>
    public void setShowData(ArenaOpponentInfo? opponentInfo, ArenaFightingInfo? fightingInfo)
    {
        // Works on a clone, because the component updates its own opponent in place when a push
        // comes.
        _opponent = opponentInfo?.clone() ?? _opponent;
        _fight = fightingInfo;
        // Without a fight the display stays as it was, but Pick finds no enemy and ignores clicks.
        if (_fight is not { } fight)
            return;
        // Goes by slots, not by heroes: with 3 slots and 2 heroes the third gets null and is
        // hidden.
        foreach (var (at, slot) in wnd.listEnemyHeroSelectionList.Index())
            Show(slot, fight.getEnemySelectionHeroByIndex(at));
        ShowHero(fight);
        wnd.txtPlayerScore.Say("#1_arena_score", ZRPlayer.instance.playerInfo[EPlayerParam.ARENA_SCORE]);
        wnd.txtEnemyNameAndScore.Say("#1_arena_enemy_name_and_score", ArenaTexts.Name(_opponent?.name), fight.enemyScore);
        // With 20 heroes and 3 killed this gives 17 and 20. Without an opponent both values are
        // null.
        wnd.txtEnemyHeroCount.Say("#1_arena_hero_count", _opponent?.heroNum - fight.killedHeroNum, _opponent?.heroNum);
    }

    protected override void _onWndInitDoneQX()
    {
        Buffs = wnd.listArenaBuffInfo.ConvertAll(static buff => new GGUIWndArenaBuffBtn(buff));
        togHideBuyBuffTip.onClickButton = static toggle => toggle.setSelected(!toggle.isOn);
        // The loop variable is new in each round, so every click handler keeps its own place.
        foreach (var (at, slot) in wnd.listEnemyHeroSelectionList.Index())
            OnClick(slot.selectBtn, () => Pick(at));
    }

    protected override void _onShowWndQX()
    {
        togHideBuyBuffTip.setSelected(GameSetting.instance.isHideArenaBuyBuffTip, force: true);
        ShowSeals();
    }

    /// <summary>
    /// The toggle is saved only here, when the window is hidden, and read back at the next show.
    /// </summary>
    protected override void _onHideWndQX() => GameSetting.instance.isHideArenaBuyBuffTip = togHideBuyBuffTip.isOn;

    static void Show(ArenaEnemyHeroUIMonoData slot, ArenaHeroSelectionInfo? hero)
    {
        // An empty slot looks up id 0, and the lines below cope with a missing row.
        var row = Tables.heroRefCore.getRef(hero?.heroId ?? 0);
        slot.rootNode.Active = hero != null;
        slot.icon.Show(row?.spt_icon_small);
        slot.txtName.Say(row?.hero_name ?? "");
        slot.titleBg.Show(Tables.heroTitleRefCore.getRef(hero?.title ?? 0)?.spt_icon_circle_bg);
    }

    void ShowHero(ArenaFightingInfo fight)
    {
        // Needs both the hero and his title; if either is missing, this part of the window keeps
        // its former content.
        if (ZRPlayer.instance.heroComp.getHeroInfo(fight.fightingHeroId) is not { titleRef: { } title } hero)
            return;
        var hp = fight.fightingHeroHp;
        var most = fight.fightingHeroMaxHp;
        wnd.imgPlayerHeroIcon.Show(hero.heroRef.spt_icon_small);
        wnd.imgPlayerHeroTitleBg.Show(title.spt_icon_circle_bg);
        wnd.sldHeroHP.Min = 0;
        wnd.sldHeroHP.Max = 1;
        // The cast comes before the division, as whole numbers would give 0 for any hero below
        // full health. 300 of 1200 gives 0.25, and a maximum of 0 gives 0.
        wnd.sldHeroHP.Value = most == 0 ? 0 : (float)hp / most;
        // Multiplies before dividing, so 1 of 3 gives 33 and not 0.
        wnd.txtHeroHp.Say("#1_arena_hero_hp", hp.ToLargeString(), most.ToLargeString(), most == 0 ? 0 : hp * 100 / most);
        wnd.txtHeroName.Text = hero.heroName;
        wnd.txtHeroLevel.Say("#1_level", hero.level);
        wnd.txtHeroTalent.Say("#1_arena_hero_talent", hero.talentSkillAttr);
        // Whole division drops the rest: 1550 is shown as 15.
        wnd.txtHeroAttackPlus.Say("#1_arena_attack_bonus", fight.atkBonus / 100);
        wnd.txtHeroSkillPlus.Say("#1_arena_skill_bonus", fight.skillBonus / 100);
    }

    [Listen(WinMsgType.ON_PLAYER_RES_CHANGE)]
    void ShowSeals() => wnd.txtGemNum.Text = $"{ZRPlayer.instance.rescourceComp.getValue(ECurrency.ARENA_GEM)}";

    void Pick(int place)
    {
        // Looks the hero up at the click, so handlers that were attached once serve whichever
        // fight is shown.
        if (_fight?.getEnemySelectionHeroByIndex(place) is not { } enemy)
            return;
        // With the tip hidden the fight is chosen at once; otherwise only after the player agrees.
        if (togHideBuyBuffTip.isOn)
            Fight();
        else
            Alert.Ask("#1_arena_no_buff_fight_check", Fight);

        // Uses the hero found at the click, even if the selection changes while the question is
        // open.
        void Fight() => PlayerArenaComponent.instance.reqSingleFightWithHero(enemy.heroId);
    }

    [Click] void btnBack() => ZRGUIQueueMgr.instance.DoUIRollBackByEscByType(typeof(GQueueMainNodeArenaAttack));
}
