/*
 * Shows which wine is drunk before a round, using Interlude to play the clip and close the node
 * afterwards, so that the callback given to the constructor can carry the replay on.
 */
namespace Client.Features.Arena;

[Binding("gui/game_gui.qpk", "win_arena_drink_wine")]
public sealed class GGUIMonoArenaDrinkWine : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoWineItem monoWineItem;
    public ClipPlayer animDrink;
    public string animDrinkName = "";
    public SceneObject btnClose;
}

/// <summary>A wine goes round before a round.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndArenaDrinkWine : Interlude<GGUIMonoArenaDrinkWine>
{
    [Part] GGUIWndWineItem monoWineItem;

    protected override (ClipPlayer, string) Clip => (wnd.animDrink, wnd.animDrinkName);

    /// <summary>
    /// The node carries only the id; the row is looked up when the window is filled.
    /// </summary>
    [Node("GQueueAddNodeArenaDrinkWine", isOnlyUINode = false)]
    public void setShowData(long wineId) => monoWineItem.setItem(GRefdataCoreMgr.instance.arenaWineRefCore.getRef(wineId));
}

partial class GQueueAddNodeArenaDrinkWine
{
    public GQueueAddNodeArenaDrinkWine(long wineId, Action? onClose) : this(wineId) => this.Then(onClose);
}
