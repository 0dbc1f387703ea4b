/*
 * Lets the default hero of affairs tell a tribe's news line by line. The queue node opens the
 * scene, which waits for the stage, calls onComplete and hands the row with the current tribe to
 * setInfo. Say types a line, or, without line or tribe, closes the node and calls back. Taps
 * follow next_dialogue_id until no row is found.
 */
using Client.Features.Tribes;

namespace Client.Features.Dialogues;

[Binding("gui/game_gui.qpk", "win_dlg_one_with_tribe")]
public sealed class GGUIMonoDialogue_OneWithTribe : _A_GGUI_BasicUIWndMono
{
    public Label txtName, txtDialogue;
    public SceneObject btnNext;
    public GGUIMonoCommonBodyTdShow monoTdShow;
}

/// <summary>The hero in charge of affairs tells what has happened in a tribe. A tap moves on, also in the middle of a line.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndDialogue_OneWithTribe : _A_GGUI_Wnd<GGUIMonoDialogue_OneWithTribe>
{
    [Part] GGUIWndCommonBodyTdShow monoTdShow;

    TypingLabel _typing = null!;
    AffairPlotDlgRefObj? _line;
    /// <summary>
    /// Null means that nothing can be told: Say then closes, whatever the line is.
    /// </summary>
    TribeRefObj? _tribe;
    Action? _done;

    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    /// <param name="onDialogueDone">Comes also if there is nothing to tell.</param>
    public void setInfo(long tribeId, AffairPlotDlgRefObj? show, Action? onDialogueDone)
    {
        _done = onDialogueDone;
        // Without a game object the tribe stays null, so the window is not touched and Say goes
        // straight to the callback.
        _tribe = getGameObj() == null ? null : Tables.tribeRefCore.getRef(tribeId);
        // Checks row and window first, so the error appears only when the tribe's row is what is
        // missing.
        if (show != null && getGameObj() != null && _tribe == null)
            Debug.LogError($"tribeRefCore is null. id : {tribeId}");
        if (show != null && _tribe != null)
        {
            // Falls back to 0 without a general table; the portrait call then gets null if no hero
            // has that id.
            var hero = Tables.general?.affair_default_npc_id ?? 0;
            monoTdShow.showWnd(Tables.heroRefCore.getRef(hero)?.td_show);
            wnd.txtName.Text = DialogueUtil.getDialogueActorName(EDialogueNpcEnum.HERO, hero);
        }
        Say(show);
    }

    protected override void _onWndInitDoneQX() => _typing = new(this, wnd.txtDialogue);
    protected override void _onShowWndQX() => scope.TakeNextKey(wnd.btnNext);
    protected override void _onDiscard() => _tribe = null;

    void Say(AffairPlotDlgRefObj? line)
    {
        _line = line;
        if (line != null && _tribe != null)
        {
            _typing.Perform(Text(line.dialogue_key, _tribe.tribe_name));
            return;
        }
        var done = _done;
        _done = null;
        // The node is closed before the callback, which can therefore open what follows. Closing
        // goes by type and takes the last such node.
        ZRGUIQueueMgr.instance.forceCloseLastNodeByType(typeof(GQueueDialogue_OneWithTribe));
        done?.Invoke();
    }

    [Click] void btnNext() => Say(_line?.nextShow());
}

public static class AffairPlotLines
{
    /// <summary>Null after the last line.</summary>
    public static AffairPlotDlgRefObj? nextShow(this AffairPlotDlgRefObj line) =>
        GRefdataCoreMgr.instance.affairPlotDlgRefCore.getRef(line.next_dialogue_id);
}

[Page(typeof(GGUIWndDialogue_OneWithTribe))]
public sealed partial class GUIAddSceneDialogue_OneWithTribe : _A_AdditionMainUIScene
{
    public async void showScene(long showId, Action? onDialogueDone, Action? onComplete)
    {
        await GStageMain.instance.Show(this);
        onComplete?.Invoke();
        var row = GRefdataCoreMgr.instance.affairPlotDlgRefCore.getRef(showId);
        // Reported but still passed on: setInfo ends at once on null, and the callback comes.
        if (row == null)
            Debug.LogError($"AffairPlotDlgRefObj is null, id ：{showId}");
        GGUIWndDialogue_OneWithTribe.instance.setInfo(PlayerAffairComponent.instance.TribeId, row, onDialogueDone);
    }
}

public sealed class GQueueDialogue_OneWithTribe(long showId, Action? onDialogueDone, Action? onComplete = null)
    : ZRUIQueueBaseNode(EZRUIQueueStageType.MAIN, EZRUIQueueNodeType.MAIN)
{
    public override bool IsCanRollBackQuit => false;
    public override bool NeedEnterLastNode => true;
    public override bool isOnlyUINode => false;

    public override void EnterNode() => GUIAddSceneDialogue_OneWithTribe.instance.showScene(showId, onDialogueDone, onComplete);

    /// <summary>The page that follows takes its place.</summary>
    public override void QuitNode() { }
}
