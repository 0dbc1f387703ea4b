/*
 * Gives the windows that announce tokens a common start: on showing, every effect in sfxIdList is
 * played under sfxParent through the window's scope, and an empty list plays nothing. Derived
 * windows fill in txtDinnerCoin themselves.
 */
namespace Client.Features.Banquets;

public abstract class DinnerGainMono : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, sfxParent;
    public Label txtDinnerCoin;
    public List<long> sfxIdList = [];
}

/// <summary>Base of the bands that announce tokens.</summary>
public abstract class DinnerGainWnd<T>(EKVUIWndLayer layer) : _A_GGUI_Wnd<T>(layer) where T : DinnerGainMono
{
    protected override void _onShowWndQX() => wnd.sfxIdList.ForEach(id => scope.playUISfx(id, wnd.sfxParent));
}
