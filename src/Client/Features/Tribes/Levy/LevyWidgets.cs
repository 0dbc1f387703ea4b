namespace Client.Features.Tribes;

/// <summary>Three labels, one for each thing that is levied: <c>&lt;rates id="monoSpeeds"/&gt;</c>.</summary>
public sealed class GGUIMonoLevyRates : _A_GGUI_BasicUIWndMono
{
    public Label texGold, texFood, texSoldier;

    public void Write(Func<ELevyType, string> text)
    {
        texGold.Text = text(ELevyType.GOLD);
        texFood.Text = text(ELevyType.FOOD);
        texSoldier.Text = text(ELevyType.SOLDIER);
    }

    public void Show(Levy perMinute, string sign = "") =>
        Write(type => sign + Text("#1_tribe_per_minute", perMinute[type].ToLargeString()));
}

public sealed class GGUIMonoSortMenu<T> : _A_GGUI_BasicUIWndMono where T : struct, Enum
{
    public Label texButtonName;
    public Image? imgType;
    public ClipPlayer animation;
    public Group choices;
    public string expendAnim = "unfold", contractAnim = "fold";
    public SceneObject btnSelect;
    public List<SceneObject> isOnShow = [], isOffShow = [];
    public List<TabEntry<T>> monoSortTabList = [];
}

/// <summary>A button that names the order of a list, and unfolds to offer the others.</summary>
public sealed class GGUIWndSortMenu<T>(GGUIMonoSortMenu<T> wnd) : _A_GGUI_SubWnd<GGUIMonoSortMenu<T>>(wnd) where T : struct, Enum
{
    readonly Dictionary<T, GGUIWndCommonTab> _tabs = [];
    Func<T, (string Key, GSpriteIndex? Icon)> _look = static _ => ("", null);
    bool _isOpen;

    /// <summary>Told of another order that the player has chosen.</summary>
    public event Action<T>? Chosen;

    public T Order { get; private set; }

    /// <summary>Folded, with this order; nobody is told.</summary>
    public void initState(T order, Func<T, (string Key, GSpriteIndex? Icon)> look)
    {
        _look = look;
        Mark(order);
        setSelected(false);
        wnd.animation.Sample(wnd.contractAnim, 1);
    }

    /// <summary>Folds it out or in.</summary>
    public void setSelected(bool isSelect)
    {
        _isOpen = isSelect;
        wnd.isOnShow.ShowIf(isSelect);
        wnd.isOffShow.ShowIf(!_isOpen);
        // While it folds, a click is meant for what lies beneath.
        wnd.choices.IsHit = _isOpen;
        wnd.animation.ForcePlay(_isOpen ? wnd.expendAnim : wnd.contractAnim);
        scope.TakeBackKey(Fold, () => _isOpen);
    }

    void Fold() => setSelected(false);

    protected override void _onWndInitDone()
    {
        OnToggle(wnd.btnSelect, () => setSelected(!_isOpen));
        foreach (var entry in wnd.monoSortTabList.Where(static entry => entry.monoTab != null))
            _tabs[entry.tabType] = new GGUIWndCommonTab(entry.monoTab!) { onClickTab = _ => _onSortTabSelect(entry.tabType) };
    }

    void _onSortTabSelect(T order)
    {
        setSelected(false);
        if (order.Equals(Order))
            return;
        Mark(order);
        Chosen?.Invoke(order);
    }

    void Mark(T order)
    {
        Order = order;
        var (key, icon) = _look(order);
        wnd.texButtonName.Say(key);
        wnd.imgType.Show(icon);
        wnd.imgType?.Object.Active = icon != null;
        foreach (var (type, tab) in _tabs)
            tab.setSelected(type.Equals(order));
    }
}
