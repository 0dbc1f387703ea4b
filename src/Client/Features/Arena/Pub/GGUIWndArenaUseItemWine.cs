namespace Client.Features.Arena;

[Binding("gui/game_gui.qpk", "win_arena_useitem_wine")]
public sealed class GGUIMonoArenaUseItemWine : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoWineItem monoItem;
    public SceneObject btnCarry, btnCancelCarry;
}

/// <summary>Puts a wine into a slot, or back into the cellar.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndArenaUseItemWine : _A_GGUI_Wnd<GGUIMonoArenaUseItemWine>
{
    [Part] GGUIWndWineItem monoItem;
    Action? _move;

    /// <param name="slotId">0 is the cellar.</param>
    /// <param name="carryDelegate">Runs in place of the request.</param>
    [Node("GQueueArenaUseItemWine", NeedAutoRemove = true)]
    public void setInfo(Common_WineInfo info, int slotId, Action? carryDelegate)
    {
        monoItem.setItemId(info);
        wnd.btnCarry.Active = carryDelegate != null || slotId > 0;
        wnd.btnCancelCarry.Active = carryDelegate == null && slotId == 0;
        _move = carryDelegate ?? (() => ArenaWineComponent.instance.reqExchangeWine(info.wineUniqueId, slotId));
    }

    [Click("btnCarry"), Click("btnCancelCarry")]
    void Move()
    {
        _move?.Invoke();
        _doQuitNode();
    }
}
