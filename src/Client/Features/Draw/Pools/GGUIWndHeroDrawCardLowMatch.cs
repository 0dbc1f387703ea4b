/*
 * Adds to the common pool window a display of the next hero that feats unlock. It is filled at
 * each showing, after the base class has done its part, and a tap on it opens the unlock view.
 */
namespace Client.Features.Draw;

[Binding("gui/game_gui.qpk", "win_draw_card_low_match")]
public sealed class GGUIMonoHeroDrawCardLowMatch : GGUIMonoHeroDrawCardMatch
{
    public Label heroName;
    public Image icon, iconPicture;
    public SceneObject btnClickUnLockHeroIcon;
    public List<SceneObject> onHaveHeroLockedShow = [];
}

/// <summary>The pool that is always open, with the hero whom feats bring into it next.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndHeroDrawCardLowMatch : GGUIWndHeroDrawCardMatch<GGUIMonoHeroDrawCardLowMatch>
{
    public override EHeroDrawCardMatch drawCardMatch => EHeroDrawCardMatch.LOW;

    protected override void _onShowWndQX()
    {
        base._onShowWndQX();
        refreshAllHeroRollLock();
    }

    void refreshAllHeroRollLock()
    {
        var next = Draws.getNextUnlockHero();
        wnd.onHaveHeroLockedShow.ShowIf(next != null);
        if (next == null)
            return;
        wnd.heroName.Say(next.hero_name);
        wnd.icon.ShowOrHide(next.spt_icon_small);
        wnd.iconPicture.ShowOrHide(next.Quality()?.icon_picture_2);
    }

    [Click]
    void btnClickUnLockHeroIcon()
    {
        // The hero is asked for anew, as he may have been unlocked since the icon was filled in.
        // IsCanClick holds the view back while the pool takes no clicks.
        if (IsCanClick && Draws.getNextUnlockHero() != null)
            new GQueueAddNodeHeroDrawCardUnlockView().Open();
    }
}
