namespace Client.Features.Alliance;

public class GGUIMonoAllianceNews : _A_GGUI_BasicUIWndMono
{
    public SceneObject? sfxParent;
    public List<long> sfxIdList = [];
}

/// <summary>Base of the windows that tell one piece of news.</summary>
public abstract class AllianceNewsWnd<T>(EKVUIWndLayer layer) : _A_GGUI_Wnd<T>(layer) where T : GGUIMonoAllianceNews
{
    /// <summary>Runs when the window goes, whichever way.</summary>
    protected Action? Then { get; set; }

    protected override void _onShowWndQX() => wnd.sfxIdList.ForEach(id => scope.playUISfx(id, wnd.sfxParent));

    protected override void _onHideWndQX()
    {
        var then = Then;
        Then = null;
        then?.Invoke();
    }
}
