namespace Client.Features.Heroes;

public sealed class GGUIMonoHeroSlotContainer : _TKVCNVMonoContainerWnd<GGUIMonoHeroSlotItem>
{
    public Label? txtNum;
}

/// <summary>A row of places for the heroes that were picked in a window. A click takes one out.</summary>
public sealed class GGUIWndHeroSlotContainer(GGUIMonoHeroSlotContainer view) : Container<long, GGUIWndHeroSlotItem>(view)
{
    List<long> _picked = [];
    Action<long>? _clicked;
    int _limit;

    /// <param name="clickItemDelegate">Gets the hero before he leaves the list; the host sets the list again.</param>
    public void setInit(int limitNum, Action<long>? clickItemDelegate)
    {
        _limit = limitNum;
        _clicked = clickItemDelegate;
        setItemList([]);
    }

    /// <param name="heroIdList">It is kept, not copied: a click removes from it, and hiding the row empties it.</param>
    public void setItemList(List<long> heroIdList)
    {
        _picked = heroIdList;
        Show([.. Enumerable.Range(0, _limit).Select(heroIdList.ElementAtOrDefault)], keepsPlace: true);
        view.txtNum?.Text = Text("#1_{0}/{1}", heroIdList.Count, _limit);
    }

    protected override void _onWndInitDone() => Clicked += TakeOut;

    protected override void _onHideWnd()
    {
        _picked.Clear();
        setItemList(_picked);
    }

    void TakeOut(long heroId)
    {
        if (!PlayerHeroComponent.instance.isHeroUnlock(heroId))
            return;
        _clicked?.Invoke(heroId);
        _picked.Remove(heroId);
    }
}

public sealed class GGUIMonoHeroSlotItem : _TKVCNVMonoGridItem
{
    public SceneObject markSelect, btnClick;
    public Image imgIcon;
}

[Window]
public sealed partial class GGUIWndHeroSlotItem : ListCell<long, GGUIMonoHeroSlotItem>
{
    protected override void Show(long heroId)
    {
        var hero = PlayerHeroComponent.instance.getHeroInfo(heroId);
        wnd.markSelect.Active = hero != null;
        wnd.imgIcon.Show(hero?.getHeadIcon());
    }
}
