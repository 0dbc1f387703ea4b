namespace Client.Login;

[Binding("gui/game_gui.qpk", "win_make_face_set_name")]
public sealed class GGUIMonoMakeFaceSetName : _A_GGUI_BasicUIWndMono
{
    public InputField nameInput;
    public SceneObject btnRandomName, btnReturn, btnEnter;
    public GGUIMonoMakeFaceIconContainer charGrid;

    /// <summary>Shows the chosen one from head to foot.</summary>
    public GGUIMonoCommonBodyTdShow monoTdShow;
}

/// <summary>A new player chooses a face and a name.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndMakeFaceSetName : _A_GGUI_Wnd<GGUIMonoMakeFaceSetName>
{
    const double Patience = 10;

    [Part("charGrid", Selects = Selects.One)] GGUIWndMakeFaceIconContainer _icons;
    [Part("monoTdShow")] GGUIWndCommonBodyTdShow _figure;
    Scope? _request;

    /// <summary>What was chosen before the player went back to the title.</summary>
    (string Name, PlayerChooseActorRefObj? Actor) _draft = ("", null);

    static List<PlayerChooseActorRefObj> Actors => GRefdataCoreMgr.instance.playerChooseActorRefCore.refList;

    PlayerChooseActorRefObj? FirstActor => _draft.Actor ?? Actors.FirstOrDefault();

    /// <summary>Loads what it will show first, while the player still looks at something else.</summary>
    public void Prepare()
    {
        _icons.Show(Actors);
        if (FirstActor is { } actor)
            _figure.Prepare(actor.fashion_id, actor.id);
    }

    /// <summary>The server wants another name: the player may try again at once.</summary>
    public void OnRefused() => _request?.Skip();

    [Chosen(nameof(_icons))]
    public void showPlayerBody(PlayerChooseActorRefObj chooseActorRef, Action? onAllDone = null) =>
        _figure.showWnd(chooseActorRef.fashion_id, chooseActorRef.id, onAllDone);

    protected override void _onShowWndQX()
    {
        scope.TakeBackKey(_doQuitNode);
        EvenTrackingListener.instance.sendStepReport(2400, "开始进入创角场景", true);
        if (_draft.Name == "")
            btnRandomName();
        else
            wnd.nameInput.Text = _draft.Name;
        _icons.Show(Actors);
        _icons.SetSelection();
        if (FirstActor is { } actor)
            _icons.Select(actor);
        _draft = ("", null);
    }

    protected override void _doQuitNode()
    {
        _draft = (wnd.nameInput.Text, _icons.Selected);
        GUISceneLogin.instance.enterView(EUISceneLoginView.START_GAME);
    }

    [Click] void btnRandomName() => wnd.nameInput.Text = GRefdataCoreMgr.instance.GetRandomInitName();

    [Click]
    async Task btnEnter()
    {
        var name = NameOf(wnd.nameInput.Text);
        if (name.Trim() == "")
        {
            CenterTip.Show("#1_make_face_no_name");
            return;
        }
        if (name.checkSpecialCharacter() || CharacterDetermineMgr.instance.isPlayerNameIllegal(name))
        {
            CenterTip.Show("#1_input_name_illegal");
            return;
        }
        if (_icons.Selected is not { } actor)
            return;
        Send(new GC2GS_004_001_ReqInitPlayerChar(name, actor.id, "", actor.player_icon_id));
        // A second press must not ask for a second character.
        _request = scope.Inner();
        using (_request)
            await _request.Wait(Patience);
    }

    /// <summary>A Chinese name stays on one line.</summary>
    static string NameOf(string text) =>
        text.Any(static letter => letter is >= '\u4e00' and <= '\u9fa5') ? text.Replace(' ', '\u00a0') : text;
}
