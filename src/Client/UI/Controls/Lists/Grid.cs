namespace Client.UI;

/// <summary>What the header of a section shows.</summary>
public readonly record struct Section<TKey>(TKey Key, int Count);

/// <summary>
/// A long list or grid: <c>[Part(Selects = Selects.One)] Grid&lt;HeroInfo, GGUIWndHeroCell&gt; monoGrid;</c> over a
/// <see cref="_TKVCNVMonoGridWnd{T}"/>. Its headers and detail bars are windows with templates of their own.
/// </summary>
public class Grid<T, TCell>(GridMono wnd) : VirtualGrid<GridMono, T, TCell>(wnd) where TCell : Window, IShows<T>
{
    readonly List<(Predicate<T>? IsFor, Lazy<GUICommonWndGridBar> Bar)> _details = [];
    Func<List<T>, List<T>>? _group;
    Action? _unfold, _caption;
    GUICommonWndGridBar? _detail;
    UIRect? _pointer;
    bool _revealsDetail;

    /// <summary>
    /// Groups the things under headers, in the order in which their keys first come. A header is clicked and marked as a cell
    /// is, and is on while its section is open.
    /// </summary>
    /// <param name="always">Sections that stand, in this order, even if they are empty, unless all are.</param>
    /// <param name="emptyClicked">Told of a click on the header of such an empty one.</param>
    public void Sections<TKey, THeader>(Func<T, TKey> keyOf, bool folds = true, TKey[]? always = null, Action? emptyClicked = null)
        where THeader : Window, ILoadWindow, IShows<Section<TKey>>
    {
        var headers = new List<(GUICommonWndGridBar Bar, CellParts Parts)>();
        var keys = new List<TKey>();
        var folded = new HashSet<TKey>();
        ILookup<TKey, T>? sections = null;
        _unfold = folded.Clear;
        _group = things =>
        {
            var open = new List<T>();
            keys.Clear();
            headers.ForEach(header => removeBar(header.Bar));
            sections = things.ToLookup(keyOf);
            foreach (var key in (things.Count > 0 ? always ?? [] : []).Union(things.Select(keyOf)))
            {
                if (headers.Count == keys.Count)
                    AddHeader(headers.Count);
                var (bar, parts) = headers[keys.Count];
                ((THeader)bar.Window).Show(new(key, sections[key].Count()));
                parts.Mark(sections.Contains(key) && !folded.Contains(key));
                Insert(bar, open.Count, priority: keys.Count);
                keys.Add(key);
                if (!folded.Contains(key))
                    open.AddRange(sections[key]);
            }
            return open;
        };

        void AddHeader(int place)
        {
            var bar = MakeBar<THeader>(isAfterLine: false);
            headers.Add((bar, new CellParts(bar.Window)));
            if (folds)
                OnToggle(CellParts.ClickArea(bar.Window.getGameObj()!), () =>
                {
                    if (!sections!.Contains(keys[place]))
                        emptyClicked?.Invoke();
                    else if (!folded.Remove(keys[place]))
                        folded.Add(keys[place]);
                    Refresh();
                });
        }
    }

    /// <summary>Opens all sections with the next refresh.</summary>
    public void Unfold() => _unfold?.Invoke();

    /// <summary>
    /// Puts a bar over each run of things with the same key, below the header of their section. What has no key gets none.
    /// </summary>
    public void Captions<TKey, TCaption>(Func<T, TKey?> keyOf) where TKey : class where TCaption : Window, ILoadWindow, IShows<TKey> =>
        CaptionsAt<TKey, TCaption>(() =>
            from i in Enumerable.Range(0, Things.Count) let key = keyOf(Things[i])
            where key != null && (i == 0 || !key.Equals(keyOf(Things[i - 1]))) select (key, i));

    /// <summary>The same before the things at these places, where several bars may follow each other.</summary>
    public void CaptionsAt<TKey, TCaption>(Func<IEnumerable<(TKey Key, int Index)>> places)
        where TCaption : Window, ILoadWindow, IShows<TKey>
    {
        const int belowHeaders = 1 << 20;
        var bars = new List<GUICommonWndGridBar>();
        _caption = () =>
        {
            bars.ForEach(removeBar);
            foreach (var (used, (key, index)) in places().Index())
            {
                if (used == bars.Count)
                    bars.Add(MakeBar<TCaption>(isAfterLine: false));
                ((TCaption)bars[used].Window).Show(key);
                Insert(bars[used], index, priority: belowHeaders + used);
            }
        };
    }

    /// <summary>
    /// Opens a bar below the line of the selected thing; its goItemPointer points at the cell. Of several kinds the first that
    /// is for the thing opens.
    /// </summary>
    /// <param name="made">Gets the window when it is first needed.</param>
    public void Details<TBar>(Predicate<T>? isFor = null, Action<TBar>? made = null) where TBar : Window, ILoadWindow, IShows<T> =>
        _details.Add((isFor, new(() =>
        {
            var bar = MakeBar<TBar>(isAfterLine: true);
            made?.Invoke((TBar)bar.Window);
            return bar;
        })));

    public override void frameRefresh()
    {
        base.frameRefresh();
        if (_detail is not { insertItemIndex: > 0 } bar || !go.ActiveInHierarchy)
            return;
        var cell = getItemPos(bar.insertItemIndex - 1);
        _pointer?.AnchoredPosition = _pointer.AnchoredPosition with { X = cell.X + Lines.Cell.X / 2 - Lines.Margin };
        if (_revealsDetail)
            Reveal(wnd.IsVertical ? -cell.Y : cell.X, bar.showEndPos);
        _revealsDetail = false;
    }

    protected override void Fill(TCell cell, T thing) => cell.Show(thing);

    protected override void _onReset()
    {
        Unfold();
        base._onReset();
    }

    private protected override List<T> Arrange(List<T> things) => _group?.Invoke(things) ?? things;

    private protected override void ThingsChanged()
    {
        base.ThingsChanged();
        _caption?.Invoke();
        OpenDetail();
    }

    private protected override void SelectionChanged()
    {
        base.SelectionChanged();
        _revealsDetail = true;
        OpenDetail();
    }

    void OpenDetail()
    {
        if (_details.Count == 0)
            return;
        var index = Selection.Count > 0 ? IndexOf(Selected!) : -1;
        var bar = index < 0 ? null : _details.Find(one => one.IsFor?.Invoke(Things[index]) != false).Bar?.Value;
        if (_detail != bar && _detail != null)
        {
            removeBar(_detail);
            _ = _detail.Window.hideWnd();
        }
        _detail = bar;
        _pointer = bar?.Window.getGameObj()?.FindInChildren("goItemPointer")?.Rect;
        if (bar == null)
            return;
        // Before the header of the next section.
        Insert(bar, index + 1, priority: -1);
        ((IShows<T>)bar.Window).Show(Things[index]);
    }

    void Insert(GUICommonWndGridBar bar, int index, int priority)
    {
        bar.setInsertIndex(index);
        bar.setSortPrority(priority);
        addBar(bar);
        _ = bar.Window.showWnd();
    }
}
