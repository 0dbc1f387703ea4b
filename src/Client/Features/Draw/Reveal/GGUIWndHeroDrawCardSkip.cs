/*
 * Puts a skip button over the reveal while it is offered. HeroDrawCardShowMgr calls Offer before
 * each step it shows; quitting here drops the remaining cards and withdraws the button.
 */
namespace Client.Features.Draw;

[Binding("gui/game_gui.qpk", "win_draw_card_skip")]
public sealed class GGUIMonoHeroDrawCardSkip : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
}

/// <summary>Stands over the lesser cards of a ten-draw.</summary>
[Window(EKVUIWndLayer.TOP)]
public sealed partial class GGUIWndHeroDrawCardSkip : _A_GGUI_Wnd<GGUIMonoHeroDrawCardSkip>
{
    bool _isOffered;

    public async void Offer(bool isOffered)
    {
        if (isOffered == _isOffered)
            return;
        // Set before the awaits, so that a repeated offer during loading returns at once.
        _isOffered = isOffered;
        if (isOffered)
        {
            await load();
            await showWnd();
        }
        else
            discard();
    }

    protected override void _doQuitNode()
    {
        HeroDrawCardShowMgr.instance.skipDrawCardShow();
        Offer(false);
    }
}
