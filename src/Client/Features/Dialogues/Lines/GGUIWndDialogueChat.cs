namespace Client.Features.Dialogues;

[Binding("gui/game_gui.qpk", "dialogue_chat")]
public sealed class GGUIMonoDialogueChat : _A_GGUI_BasicUIWndMono
{
    public Label txtName, txtRulerName, txtDialogue;
    public SceneObject goName, goRulerName;

    /// <summary>Letters a second; 0 leaves it to the tables.</summary>
    public float respondSpeed;
}

/// <summary>Base of the boxes in which lines are typed. They must be shown before they get one.</summary>
public abstract class TypingBox<T>(CommonAssetPathInfo asset, SceneObject parent)
    : _A_GGUI_PrefabSubWnd<T>(parent) where T : _A_GGUI_BasicUIWndMono
{
    public string AssetPath => asset.assetPath;
    public string ObjName => asset.wndObjName;

    protected TypingLabel? Typing { get; set; }
    protected override string _monoAssetPath => AssetPath;
    protected override string _monoObjName => ObjName;

    /// <returns>False if nothing was being typed.</returns>
    public bool speedUpShowDialogue() => Typing?.Finish() == true;
}

/// <summary>A line under the name of who says it.</summary>
public sealed class GGUIWndDialogueChat(CommonAssetPathInfo asset, SceneObject parent) : TypingBox<GGUIMonoDialogueChat>(asset, parent)
{
    public void setInfo(string npcName, string str, float showSpeed, Action? onTyped, bool isPlayer)
    {
        wnd.txtRulerName.Text = isPlayer ? npcName : "";
        wnd.txtName.Text = isPlayer ? "" : npcName;
        wnd.goRulerName.Active = isPlayer;
        wnd.goName.Active = !isPlayer && npcName != "";
        Typing?.Type(Text(str), showSpeed, onTyped);
    }

    protected override void _onWndInitDoneQX() => Typing = new(this, wnd.txtDialogue, wnd.respondSpeed);
}

[Binding("gui/game_gui.qpk", "dialogue_aside")]
public sealed class GGUIMonoDialogueAside : _A_GGUI_BasicUIWndMono
{
    public Label txtDialogue;
    public float asideSpeed;
}

/// <summary>A line of the narrator.</summary>
public sealed class GGUIWndDialogueAside(CommonAssetPathInfo asset, SceneObject parent) : TypingBox<GGUIMonoDialogueAside>(asset, parent)
{
    public void setInfo(string str, Action? onTyped) => Typing?.Type(Text(str), done: onTyped);

    protected override void _onWndInitDoneQX() => Typing = new(this, wnd.txtDialogue, wnd.asideSpeed);
}
