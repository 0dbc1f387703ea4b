namespace Client.Features.Heroes;

public class GGUIMonoHeroResult : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, sfxParent;
    public List<long> sfxIdList = [];
}

/// <summary>Base of the windows that celebrate what a hero has become.</summary>
public abstract class HeroResultWnd<T>(EKVUIWndLayer layer) : _A_GGUI_Wnd<T>(layer) where T : GGUIMonoHeroResult
{
    protected override void _onShowWndQX() => wnd.sfxIdList.ForEach(id => scope.playUISfx(id, wnd.sfxParent));
}
