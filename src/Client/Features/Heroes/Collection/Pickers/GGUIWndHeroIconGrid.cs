/*
 * Shows hero faces in a grid and marks the one whose id equals _selectedId. A click on another
 * face sends ON_SELECT_HERO with its row and changes nothing here; the mark moves once setInfo is
 * called with the new id.
 */
using Client.Features.Dialogues;

namespace Client.Features.Heroes;

public sealed class GGUIMonoHeroIconGrid : _TKVCNVMonoGridWnd<GGUIMonoHeroIconItem>;

/// <summary>Faces of heroes, owned or not. A click on another one is sent as a window message; the host decides who is selected.</summary>
public sealed class GGUIWndHeroIconGrid(GGUIMonoHeroIconGrid view) : Grid<HeroRefObj, GGUIWndHeroIconItem>(view)
{
    long _selectedId;

    public void setInfo(List<HeroRefObj> heroRefList, long selectHeroId)
    {
        // Set before Show, because Fill compares each cell with it.
        _selectedId = selectHeroId;
        Show(heroRefList);
    }

    protected override void Fill(GGUIWndHeroIconItem cell, HeroRefObj hero)
    {
        base.Fill(cell, hero);
        // Done by the grid, as the cell knows its hero but not the selection.
        cell.wnd.onSelectShow.ShowIf(hero.id == _selectedId);
    }

    protected override void _onWndInitDone()
    {
        base._onWndInitDone();
        Clicked += hero =>
        {
            // A click on the face already selected sends nothing.
            if (hero.id != _selectedId)
                WinMsg.SendMsg(WinMsgType.ON_SELECT_HERO, hero);
        };
    }
}

public sealed class GGUIMonoHeroIconItem : _TKVCNVMonoGridItem
{
    public SceneObject btnSelect, goRedTip;
    public List<SceneObject> onSelectShow = [];
    public Image icon;
}

[Window]
public sealed partial class GGUIWndHeroIconItem : ListCell<HeroRefObj, GGUIMonoHeroIconItem>
{
    protected override void Show(HeroRefObj hero)
    {
        // Asked only when the cell is filled, so a change in the dialogues appears at the next
        // fill.
        wnd.goRedTip.Active = PlayerDialogueComponent.instance.hasOpenedDialogue(EDialogueNpcEnum.HERO, hero.id);
        wnd.icon.Show(hero.spt_icon_small);
    }
}
