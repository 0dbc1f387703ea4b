/*
 * Shows one hero by id with his icon and quality picture, and keeps him in _hero so that btnDetail
 * can open his preview.
 */
using Client.Features.Heroes;

namespace Client.Features.Draw;

[Binding("gui/game_gui.qpk", "draw_card_unlock_bar")]
public sealed class GGUIMonoHeroDrawCardTeamUnLockBar : _A_GGUI_BasicUIWndMono
{
    public Image iconHero, iconPicture;
    public Label txtUnLockTip;
    public SceneObject btnClick, btnDetail;
}

/// <summary>A bar for a hero whom feats unlock, with the way to his preview.</summary>
[Window]
public sealed partial class GGUIWndHeroDrawCardTeamUnLockBar : _A_GGUI_PrefabSubWnd<GGUIMonoHeroDrawCardTeamUnLockBar>
{
    HeroRefObj? _hero;

    public void setInfo(long heroId)
    {
        // An id the tables don't know leaves null here: both images are given null, and btnDetail
        // does nothing.
        _hero = GRefdataCoreMgr.instance.heroRefCore.getRef(heroId);
        wnd.iconHero.Show(_hero?.spt_icon_small);
        wnd.iconPicture.Show(_hero?.Quality()?.icon_picture_2);
    }

    [Click]
    void btnDetail()
    {
        if (_hero != null)
            new GQueueAddNodeHeroPreview(_hero, isCoverOtherWnd: false).Open();
    }
}
