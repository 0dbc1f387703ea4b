namespace Client.Features.Heroes;

[Binding("gui/game_gui.qpk", "win_hero_unlock_dialogue")]
public sealed class GGUIMonoHeroUnlockDialogue : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoCommonBodyTdShow monoTdShow;
    public SceneObject btnSkip, btnNext;
    public Label txtHeroName, txtDialogue;

    /// <summary>Seconds until the first line.</summary>
    public float beginTime;
}

/// <summary>A new hero's first words, line by line.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndHeroUnlockDialogue : _A_GGUI_Wnd<GGUIMonoHeroUnlockDialogue>
{
    const float UsualSpeed = 12;

    [Part] GGUIWndCommonBodyTdShow monoTdShow;

    HeroInfo? _hero;
    HeroDialogueRefObj? _line;
    Scope? _speaking;
    bool _isTyping;

    /// <summary>For a host that shows the window itself, in place of going back.</summary>
    public Action? Ended { get; set; }

    [Node("HeroUnlockDialogueNode")]
    public void setInfo(HeroInfo hero)
    {
        _hero = hero;
        if (!scope.IsEnded)
            _onShowWndQX();
    }

    protected override void _onShowWndQX()
    {
        if (_hero is not { } hero)
            return;
        (_line, _isTyping, wnd.txtHeroName.Text, wnd.txtDialogue.Text) = (null, false, "", "");
        monoTdShow.showWnd(hero.heroRef.td_show, hero.qualityRefObj?.bg_prefab);
        var wait = Interrupt();
        wait.Run(async () =>
        {
            await wait.Wait(wnd.beginTime);
            wnd.txtHeroName.Text = hero.heroName;
            _showUnlockHeroDialogue(hero.heroRef.unlock_dialogue_id);
        });
    }

    [Click("btnSkip")]
    protected override void _doQuitNode() => (Ended ?? base._doQuitNode)();

    [Click]
    void btnNext()
    {
        Interrupt();
        if (_isTyping && _line != null)
            (_isTyping, wnd.txtDialogue.Text) = (false, TextTranslate.instance.getLanguage(_line.dialogue));
        else
            _showUnlockHeroDialogue(_line?.next_dialogue_id ?? 0);
    }

    void _showUnlockHeroDialogue(long id)
    {
        if ((_line = GRefdataCoreMgr.instance.heroDialogueRefCore.getRef(id)) == null)
        {
            _doQuitNode();
            return;
        }
        var (typing, speed) = (Interrupt(), GRefdataCoreMgr.instance.general?.hero_dialogue_show_speed ?? 0);
        _isTyping = true;
        KVMonoTaskMgr.instance.addMonoTask(new MonoTaskShowStopTextContent(
            () => typing.IsEnded, 0, TextTranslate.instance.getLanguage(_line.dialogue), speed > 0 ? speed : UsualSpeed,
            text => wnd.txtDialogue.Text = text, static () => 0, () => _isTyping = false));
    }

    Scope Interrupt()
    {
        _speaking?.End();
        return _speaking = scope.Inner();
    }
}
