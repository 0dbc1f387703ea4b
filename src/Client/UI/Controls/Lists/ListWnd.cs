using System.Numerics;

namespace Client.UI;

/// <summary>
/// What all lists have in common. Order and filter are those of the query that they are given, which
/// <see cref="Refresh"/> asks again: <c>monoGrid.Show(heroes.Where(IsWanted).OrderBy(hero => hero.level))</c>.
/// </summary>
public abstract partial class ListWnd<TView, T, TCell>(TView wnd) : _A_GGUI_SubWnd<TView>(wnd) where TView : ListMono where TCell : Window
{
    static readonly Vector2 Start = Vector2.UnitY;

    readonly List<T> _things = [];
    IEnumerable<T>? _source;
    (float? X, float? Y)? _place;

    /// <summary>What is listed, in its order.</summary>
    public IReadOnlyList<T> Things => _things;

    /// <summary>A cell has been made; for owners that listen to their cells.</summary>
    public event Action<TCell>? Made;

    /// <summary>A cell has got its thing; for owners that have more to tell it.</summary>
    public event Action<TCell, T>? Filled;

    private protected List<Slot> Slots { get; } = [];

    /// <summary>Who comes back from another view finds the list where it was scrolled to.</summary>
    protected virtual bool IsFoundAsLeft => true;

    /// <summary>
    /// Lists the things from the start, or where the list is scrolled to now. Who comes back to it from another view finds it
    /// as it was left.
    /// </summary>
    /// <param name="things">Null until they are known: the list is empty then, and doesn't say that there is nothing.</param>
    public void Show(IEnumerable<T>? things, bool keepsPlace = false)
    {
        _source = things;
        Refresh();
        var left = _things.Count > 0 ? ZRGUIQueueMgr.instance.tryGetLastMainNode()?.TakePlace(go.Path) : null;
        if (left is { } place)
            Move(place.X, place.Y);
        if (left != null || keepsPlace)
            return;
        MoveToStart();
        BeginEntrance();
    }

    /// <summary>Reads the things again. Place, selection and folded sections stay.</summary>
    public void Refresh()
    {
        var things = _source?.Where(static thing => thing != null).ToList() ?? [];
        wnd.noneItemsTips?.Active = _source != null && things.Count == 0;
        _things.Clear();
        _things.AddRange(Arrange(things));
        ThingsChanged();
    }

    /// <summary>-1 for what isn't listed.</summary>
    public int IndexOf(T thing) => _things.IndexOf(thing);

    /// <summary>The cell that shows the thing of the index now, if any does.</summary>
    public TCell? getItemWnd(int index) => Slots.Find(slot => slot.Index == index && index >= 0)?.Cell;

    /// <summary>Calls for each cell that shows something.</summary>
    public void refreshAllItem(Action<TCell, int> action)
    {
        foreach (var slot in Slots.FindAll(static slot => slot.Index >= 0))
            action(slot.Cell, slot.Index);
    }

    /// <summary>The same things, which have changed.</summary>
    public void forceRefreshAllItem() => Slots.FindAll(static slot => slot.Index >= 0).ForEach(slot => Put(slot, slot.Index));

    public void forceRefreshItem(int index) => Slots.FindAll(slot => slot.Index == index && index >= 0).ForEach(slot => Put(slot, index));

    /// <summary>Lets go of things and cells.</summary>
    public virtual void clearAll()
    {
        RemoveSlots(0);
        _source = null;
        Refresh();
    }

    public void moveToLeft() => Move(0, null);
    public void moveToRight() => Move(1, null);
    public void moveToTop() => Move(null, 1);
    public void moveToBottom() => Move(null, 0);

    /// <param name="rate">0 is the top.</param>
    public void moveToVerticalRate(float rate) => Move(null, 1 - rate);

    /// <param name="rate">0 is the right end.</param>
    public void moveToHorizontalRate(float rate) => Move(1 - rate, null);

    /// <summary>Follows the size of the view, the things and the scrolling. Done each frame while the list is seen.</summary>
    public virtual void frameRefresh() { }

    protected abstract void Fill(TCell cell, T thing);

    /// <summary>The logic of a new cell; null for one that isn't wanted.</summary>
    protected virtual TCell? Create(_AKVBasicUIWndMono view) => (TCell?)Activator.CreateInstance(typeof(TCell), view);

    protected override void Listen()
    {
        if (wnd.Missing is { } missing)
            Log.Error($"{(wnd is GridMono ? "Grid" : "Container")} {GetType()} 的{missing}为空");
        Action tick = Settle;
        scope.EveryFrame(tick);
        if (wnd.scrollRect is not { } scroll)
            return;
        scope.Token.Register(() =>
        {
            if (IsFoundAsLeft && scroll.Exists() && scroll.NormalizedPosition is var place && place != Start)
                ZRGUIQueueMgr.instance.Covered?.KeepPlace(go.Path, place);
        });
        // The content moves after all updates; the cells are there before it is drawn.
        scroll.Scrolled += tick;
        scope.Token.Register(() => scroll.Scrolled -= tick);
    }

    protected override void _onReset()
    {
        _selection.Clear();
        clearAll();
    }

    private protected abstract void ThingsChanged();
    private protected virtual List<T> Arrange(List<T> things) => things;
    private protected virtual void MoveToStart() => Move(0, 1);

    private protected Slot? AddSlot()
    {
        if (!wnd.Template.Exists() || !wnd.Content.Exists())
            return null;
        var copy = wnd.Template.Object.Clone(wnd.Content.Object);
        copy.Active = true;
        if (Own(() => Create(copy.Get<_AKVBasicUIWndMono>()!)!) is not { } cell)
        {
            copy.Destroy();
            return null;
        }
        var slot = new Slot(cell, copy.Rect);
        if (Selects != Selects.None || Clicked != null)
            cell.OnClick(CellParts.ClickArea(copy), () => Click(slot.Index));
        Slots.Add(slot);
        Scale(slot);
        Made?.Invoke(cell);
        return slot;
    }

    private protected void RemoveSlots(int from)
    {
        foreach (var slot in Slots[from..])
        {
            slot.Cell.discard();
            slot.Rect.Object.Destroy();
        }
        Slots.RemoveRange(from, Slots.Count - from);
    }

    /// <param name="isScrolled">The player brings it into view, and sees it come.</param>
    private protected void Put(Slot slot, int index, bool isScrolled = false)
    {
        slot.Index = index;
        (slot.Cell as IGridItem)?.showGridItem(index);
        Scale(slot);
        // Not Log.Guard: scrolling allocates nothing.
        try
        {
            var thing = _things[index];
            if (!isScrolled && !EqualityComparer<T>.Default.Equals(thing, slot.Thing))
                Button.Renew(slot.Rect);
            slot.Thing = thing;
            Fill(slot.Cell, thing);
            Mark(slot);
            Filled?.Invoke(slot.Cell, thing);
        }
        catch (Exception fault)
        {
            Log.Error($"filling a {typeof(TCell).Name}", fault);
        }
    }

    private protected void Free(Slot slot)
    {
        if (slot.Index < 0)
            return;
        slot.Index = -1;
        (slot.Cell as IGridItem)?.resetGridItem();
        Scale(slot);
    }

    /// <summary>Does now what would wait for the next frame.</summary>
    private protected void Settle()
    {
        if (!go.ActiveInHierarchy)
            return;
        frameRefresh();
        if (_place is var (x, y) && wnd.scrollRect.Exists())
        {
            _place = null;
            wnd.Content?.Object.Get<Layout>()?.Arrange();
            var now = wnd.scrollRect.NormalizedPosition;
            wnd.scrollRect.StopMovement();
            wnd.scrollRect.NormalizedPosition = new Vector2(x ?? now.X, y ?? now.Y);
            frameRefresh();
        }
        Enter();
    }

    /// <summary>Scrolls there once the content has its size.</summary>
    void Move(float? x, float? y) => _place = (x ?? _place?.X, y ?? _place?.Y);

    /// <summary>A cell, and which thing it shows; -1 is none.</summary>
    private protected sealed class Slot(TCell cell, UIRect rect)
    {
        public TCell Cell => cell;
        public UIRect Rect => rect;
        public int Index { get; set; } = -1;

        /// <summary>What it has shown last.</summary>
        public T? Thing { get; set; }
        public CellParts Parts => field ??= new CellParts(cell);
    }
}
