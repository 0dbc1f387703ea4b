namespace Client.Features.City;

[Binding("gui/game_gui.qpk", "win_resbar")]
public sealed class GGUIMonoResBar : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnAddCrystal;
}

/// <summary>What the player has, at the upper edge of the city and of many pages, which share the one bar.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndResBar : _A_GGUI_Wnd<GGUIMonoResBar>
{
    /// <summary>Holds until the bar is shown again.</summary>
    public void setAddBtnEnable(bool isEnable) => wnd.btnAddCrystal.Active = isEnable;

    /// <summary>Puts the bar in front of the other windows of its layer.</summary>
    public void setAsLastSibling()
    {
        if (getGameObj() != null)
            UILayers.Raise(wnd.Object, wnd.additionLayer);
    }

    protected override void _onShowWndQX() => setAddBtnEnable(true);
}
