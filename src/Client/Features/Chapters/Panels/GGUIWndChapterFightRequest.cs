/*
 * Lets a hero offer himself for the boss fight, with his figure, his power and a request.
 * Accepting runs the given attack callback, and refusing opens the hero list of the boss window.
 * Both go through Answer, which checks the battle's getter and closes the node before going on.
 */
using Client.Features.Heroes;

namespace Client.Features.Chapters;

[Binding("gui/game_gui.qpk", "win_boss_hero_request")]
public sealed class GGUIMonoChapterFightRequest : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoCommonBodyTdShow monoHeroTdShow;
    public SceneObject btnRefuse, btnOK;
    public Label txtHeroName, txtHeroPower, txtRequest;
}

/// <summary>A hero asks to be sent against the boss.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndChapterFightRequest : _A_GGUI_Wnd<GGUIMonoChapterFightRequest>
{
    /// <summary>
    /// The id modulo 4 picks one of the texts 0 to 3, so a hero keeps his own: id 10 gives number
    /// 2.
    /// </summary>
    const int Requests = 4;

    [Part] GGUIWndCommonBodyTdShow monoHeroTdShow;

    HeroInfo? _hero;
    Action? _onAttack;
    Func<bool>? _getCanAttack;

    /// <summary>
    /// Without a getter the answer is yes, since null differs from false.
    /// </summary>
    bool CanAnswer => _getCanAttack?.Invoke() != false;

    [Node("GQueueAddNodeChapterHeroFightRequest", Type = EZRUIQueueNodeType.MAIN, IsCanRollBackQuit = false, isOnlyUINode = false)]
    public void setShowData(HeroInfo? heroInfo, Action? onAttack, Func<bool>? getCanAttack)
    {
        _hero = heroInfo;
        _onAttack = onAttack;
        _getCanAttack = getCanAttack;
        // If the scope has ended, the fields are merely kept, and _onShowWndQX draws them at the
        // next showing.
        if (!scope.IsEnded)
            ShowHero();
    }

    protected override void _onShowWndQX()
    {
        ShowHero();
        scope.GreyUnless(() => CanAnswer, wnd.btnOK, wnd.btnRefuse);
        WinMsg.SendMsg(WinMsgType.CONTROL_TUROTIAL_SETP, ETutorialTriggerType.TRIGGER_BOSS_BATTLE_SELECT);
    }

    void ShowHero()
    {
        if (_hero == null)
            return;
        monoHeroTdShow.showWnd(_hero.heroRef.td_show);
        wnd.txtHeroName.Text = _hero.heroName;
        wnd.txtHeroPower.Text = $"{_hero.power}";
        wnd.txtRequest.Say($"#1_chapter_hero_request_{_hero.id % Requests}");
    }

    [Click] void btnOK() => Answer(_onAttack);
    [Click] void btnRefuse() => Answer(GGUIWndChapterBossBattle.instance.OpenHeroSelect);

    void Answer(Action? then)
    {
        if (!CanAnswer)
            return;
        // Closes first, so that the request is out of the queue before the attack or the hero list
        // begins.
        ZRGUIQueueMgr.instance.forceCloseNode(Node);
        then?.Invoke();
    }
}

partial class GQueueAddNodeChapterHeroFightRequest
{
    /// <summary>Nobody asks any more once the player has left the battle.</summary>
    protected override Lack? Lacks => ZRGUIQueueMgr.instance.Nodes.OfType<GQueueMainNodeBattle>().Any() ? null : Lack.Untold;

    /// <summary>By the back key, or by the battle's arrow back, which isn't covered.</summary>
    public override void onCannotEscBack() => ZRGUIQueueMgr.instance.forceCloseNode(this);
}
