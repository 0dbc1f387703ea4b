namespace Client.Features.Dialogues;

/// <summary>What the templates of all dialogues with figures have.</summary>
public abstract class _AGGUIMonoStageDialogue : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoCommonBodyTdShow? monoPlayerTdShow, monoTdShow;
    public SceneObject btnNext, btnQuitDialogue;

    /// <summary>Seen while answers are offered; once a line has been typed.</summary>
    public List<SceneObject> onDialogueRespondShow = [], onDialogueSentenceEndShow = [];

    /// <summary>Where the box for the lines goes, and its template.</summary>
    public UIRect? dialogueContentParent;
    public CommonAssetPathInfo dialogueContentAssetInfo = new("gui/game_gui.qpk", "dialogue_chat");
    public GGUIMonoDialogueBar_RespondContainer? container_respond;
    public UIRect? sfxParent;

    /// <summary>Seconds that a figure takes from place to place.</summary>
    public float moveTime = 1.5f;
}
