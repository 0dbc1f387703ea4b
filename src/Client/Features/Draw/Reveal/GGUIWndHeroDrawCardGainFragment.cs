/*
 * Shows a known hero together with the item he was turned into. HeroDrawCardShowMgr opens the node
 * for a FRAGMENT step that is still wanted and waits until it closes; setInfo hands the hero to
 * one part and the item to the other.
 */
using Client.Features.Heroes;

namespace Client.Features.Draw;

[Binding("gui/game_gui.qpk", "win_draw_card_transform")]
public sealed class GGUIMonoHeroDrawCardGainFragment : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public GGUIMonoHeroDrawCardItem monoHeroFragment;
    public GGUIMonoCommonItem monoItem;
}

/// <summary>A hero whom the player has already, beside what came in his place.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndHeroDrawCardGainFragment : _A_GGUI_Wnd<GGUIMonoHeroDrawCardGainFragment>
{
    [Part] GGUIWndHeroDrawCardItem monoHeroFragment;
    [Part] GGUIWndCommonItem monoItem;

    /// <summary>
    /// The reveal makes FRAGMENT steps only for heroes who came with an item, so itemInfo is there.
    /// An id without reference data leaves the hero part unchanged, while the item is still set.
    /// </summary>
    [Node("GQueueAddNodeHeroDrawCardGainFragmentcs", isOnlyUINode = false)]
    public void setInfo(long heroId, Common_ItemInfo itemInfo)
    {
        if (GRefdataCoreMgr.instance.heroRefCore.getRef(heroId) is { } hero)
            monoHeroFragment.setInfo(hero);
        monoItem.setItemInfo(itemInfo);
    }
}

public sealed class GGUIMonoHeroDrawCardItem : _AKVBasicUIWndMono
{
    public Image iconHero, iconBgk, iconPicture;

    /// <summary>Seen if the player has him.</summary>
    public List<SceneObject> onHeroGainShow = [];
}

[Window]
public sealed partial class GGUIWndHeroDrawCardItem : _A_GGUI_SubWnd<GGUIMonoHeroDrawCardItem>
{
    public void setInfo(HeroRefObj heroInfo)
    {
        // Asked once, when the hero is set; a later unlock does not change it.
        wnd.onHeroGainShow.ShowIf(PlayerHeroComponent.instance.isHeroUnlock(heroInfo.id));
        wnd.iconHero.Show(heroInfo.spt_icon_small);
        wnd.iconBgk.Show(heroInfo.Quality()?.icon_bgk_2);
        wnd.iconPicture.Show(heroInfo.Quality()?.icon_picture_2);
    }
}
