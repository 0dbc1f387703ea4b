/*
 * Lists the grown children of one status and shows the chosen one on the stage with its details.
 * Refresh fetches the sorted list, Choose settles who is chosen, and Present draws the figures and
 * common labels, then calls the subclass's Describe and Speak. A click in the grid enters at
 * Choose, a changed child at Refresh, and late partner data at Present.
 */
namespace Client.Features.Marriage;

public abstract class AdultListMono : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnTribe;
    public GGUIMonoCommonBodyTdShow monoTdShow;
    public GGUIMonoAdultCommonGrid monoAdultCommonGrid;
    public Label txtName, txtTitle, txtTotalAttr, txtMother, txtIntimacy;
    public CommonAssetPathInfo? bg_prefab;

    /// <summary>Seconds from one line to the next.</summary>
    public float refreshTime = 3;
}

/// <summary>Base of the pages that list the grown children of one status. The chosen one stands on the stage and speaks.</summary>
public abstract class AdultListWindow<T>(EKVUIWndLayer layer) : _A_GGUI_Wnd<T>(layer) where T : AdultListMono
{
    GGUIWndAdultCommonGrid _grid = null!;
    GGUIWndCommonBodyTdShow _stage = null!;
    /// <summary>
    /// The figures now on the stage; null makes the next Present load it.
    /// </summary>
    List<GActorIndex?>? _figures;

    protected static PlayerAdultComponent Adults => PlayerAdultComponent.instance;

    /// <summary>Null while the list is empty.</summary>
    protected AdultInfo? Chosen { get; private set; }

    protected abstract EAdultAllianceStatus Status { get; }
    protected abstract AdultLines[] Lines { get; }

    /// <summary>What only this page tells of the child.</summary>
    protected abstract void Describe(AdultInfo adult);

    protected abstract void Speak(AdultInfo adult);

    protected virtual List<GActorIndex?> FiguresOf(AdultInfo adult) => [adult.ChildImageInfoRefObj?.td_show];
    protected virtual void OnListed(int count) { }

    protected override void BindParts()
    {
        base.BindParts();
        _stage = Own(() => new GGUIWndCommonBodyTdShow(wnd.monoTdShow));
        _grid = Own(() => new GGUIWndAdultCommonGrid(wnd.monoAdultCommonGrid) { Selects = Selects.One });
        // A clicked child is in view already, so the row need not scroll.
        _grid.Clicked += index => Choose(_grid.Adults[index], scrolls: false);
        OnClick(wnd.btnTribe, () => AdultTribe.Visit(Chosen));
    }

    protected override void Listen()
    {
        base.Listen();
        On(WinMsgType.ON_ADULT_INFO_CHANGE, _ => Refresh());
        On(WinMsgType.ON_ADULT_ALLIANCE_SUC_LIST_RET, static _ => Adults.TellNews());
        On(WinMsgType.ON_ADULT_ALLIANCE_FAIL_LIST_RET, static _ => Adults.TellNews());
        On(WinMsgType.ON_ADULT_TARGET_INFO_LIST_RET, _ =>
        {
            // The rows show partner pictures too, so they are redrawn along with the details; list
            // and choice stay.
            _grid.forceRefreshAllItem();
            Present();
        });
    }

    protected override void _onShowWndQX()
    {
        Refresh();
        // With looks up Chosen at each tick, so the timer follows the choice and does nothing
        // while the list is empty.
        scope.Every(wnd.refreshTime, () => With(Speak));
    }

    protected override void _onHideWndQX()
    {
        // With both forgotten, the next showing starts at the first child and loads the stage
        // anew.
        Chosen = null;
        _figures = null;
    }
    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.DoUIRollBackByEsc();

    protected void With(Action<AdultInfo> action)
    {
        if (Chosen != null)
            action(Chosen);
    }

    /// <summary>The choice stays as long as nobody has come or gone.</summary>
    void Refresh()
    {
        // Must be read before setAdultList replaces the grid's list.
        var before = _grid.Adults.Count;
        var adults = Adults.Sorted(Status);
        _grid.setAdultList(adults);
        // With 3 children before and 3 now, the chosen one stays if still listed; with 3 before
        // and 2 now, the first takes over.
        Choose(adults.Count == before && adults.Contains(Chosen!) ? Chosen : adults.FirstOrDefault(), scrolls: true);
        OnListed(adults.Count);
    }

    void Choose(AdultInfo? adult, bool scrolls)
    {
        Chosen = adult;
        if (adult != null)
            _grid.setSelect(adult, scrolls);
        // The lines left over were picked for the sex of the former speaker.
        Array.ForEach(Lines, static lines => lines.Clear());
        Present();
    }

    void Present()
    {
        var figures = Chosen == null ? [] : FiguresOf(Chosen);
        // Compared element by element, since FiguresOf builds a new list at each call.
        if (_figures?.SequenceEqual(figures) != true)
        {
            _figures = figures;
            _stage.showWnd(figures, wnd.bg_prefab);
        }
        // The var accepts a null ConsortInfo, so only an empty list stops here; the labels then
        // keep their text.
        if (Chosen is not { ConsortInfo: var parent } adult)
            return;
        wnd.txtName.ShowName(adult.Name);
        wnd.txtTitle.Text = adult.title;
        wnd.txtTotalAttr.Text = adult.TotalAttr.ToLargeString();
        wnd.txtMother.Text = parent?.getName() ?? "";
        wnd.txtIntimacy.Text = $"{parent?.Intimacy}";
        Describe(adult);
        Speak(adult);
    }
}

static class AdultTribe
{
    /// <summary>Leads to where the child's parent comes from, if that tribe is the player's.</summary>
    public static void Visit(AdultInfo? adult)
    {
        if (adult?.TribeInfo is not { } tribe)
            return;
        if (ZRGCommon.getItemCount(EItemType.TRIBE, tribe.id) > 0)
            QXGame.instance.enterUIMainNodeShow(EMainNodeEffectOp.TRIBE_DETAIL, [$"{tribe.id}"]);
        else
            CenterTip.Show("#1_child_no_tribe", tribe.tribe_name);
    }
}
