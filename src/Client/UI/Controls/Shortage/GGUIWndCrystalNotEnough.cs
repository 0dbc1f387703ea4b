namespace Client.UI;

/// <summary>A button that closes the window and then does something, such as opening another.</summary>
public sealed class CloseAndJumpData
{
    public SceneObject? btn;
    public PlayerEffectSerializeInfo effect = new();
}

[Binding("gui/game_gui.qpk", "win_crystal_not_enough")]
public sealed class GGUIMonoCrystalNotEnough : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public List<CloseAndJumpData> listJumpBtn = [];
}

/// <summary>Leads a player who lacks crystals to where they can be had.</summary>
[Window(EKVUIWndLayer.ADDITION)]
[Node("GQueueAddNodeCrystalNotEnough", Type = EZRUIQueueNodeType.MAIN, NeedAutoRemove = true, isOnlyUINode = false)]
public sealed partial class GGUIWndCrystalNotEnough : _A_GGUI_Wnd<GGUIMonoCrystalNotEnough>
{
    protected override void _onWndInitDoneQX()
    {
        foreach (var jump in wnd.listJumpBtn)
            OnClick(jump.btn, () =>
            {
                _doQuitNode();
                jump.effect.dealEffect();
            });
    }
}
