/*
 * Announces a round with a clip and closes itself when the clip ends. Interlude plays whatever
 * Clip names and then closes the queue node, and the callback given to the node's constructor lets
 * the replay go on.
 */
namespace Client.Features.Arena;

/// <summary>Base of the short shows between rounds, which close when their clip is over.</summary>
public abstract class Interlude<T>(EKVUIWndLayer layer) : _A_GGUI_Wnd<T>(layer) where T : _A_GGUI_BasicUIWndMono
{
    protected abstract (ClipPlayer Player, string Name) Clip { get; }

    protected override void _onShowWndQX()
    {
        var (player, name) = Clip;
        // The closing is timed by the clip's own length, and only if the clip did start.
        if (player.Play(name))
            scope.Every(player.LengthOf(name), _doQuitNode);
    }

    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.forceCloseNode(Node);
}

[Binding("gui/game_gui.qpk", "win_arena_round_start")]
public sealed class GGUIMonoArenaBattleRoundStart : _A_GGUI_BasicUIWndMono
{
    public Label txtRound;
    public ClipPlayer animRound;
    public string animRoundName = "";
}

[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndArenaBattleRoundStart : Interlude<GGUIMonoArenaBattleRoundStart>
{
    protected override (ClipPlayer, string) Clip => (wnd.animRound, wnd.animRoundName);

    [Node("GQueueAddNodeArenaBattleRoundStart", isOnlyUINode = false)]
    public void setShowData(int round) => wnd.txtRound.Say("#1_battle_round", round);
}

partial class GQueueAddNodeArenaBattleRoundStart
{
    /// <summary>
    /// Builds the plain node first and then attaches the callback, which may be null.
    /// </summary>
    public GQueueAddNodeArenaBattleRoundStart(int round, Action? onClose) : this(round) => this.Then(onClose);
}
