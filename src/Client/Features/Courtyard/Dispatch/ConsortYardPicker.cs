namespace Client.Features.Courtyard;

/// <summary>The cell of all pickers; each template has only what its picker needs.</summary>
public sealed class GGUIMonoConsortYardCell : _TKVCNVMonoGridItem
{
    public Image imgIcon, imgSpec;
    public Label txtCharm;
    public SceneObject btnClick, goSelectMask;
    public Label? txtProfitRate, txtPlayName, txtCD;
    public SceneObject? goActiviting, goEffectSame, goCD, goMyLove;

    /// <summary>Of the rate, by whether the speciality is the activity's.</summary>
    public Color colorSame = new(1, 0.92f, 0.016f), colorDiffer = Color.White;
}

public abstract class ConsortYardCell<T>(GGUIMonoConsortYardCell wnd) : ListCell<T, GGUIMonoConsortYardCell>(wnd)
{
    public void setSelected(bool isSelected) => wnd.goSelectMask.Active = isSelected;

    /// <param name="activitySpecId">With one, the rate for it is seen.</param>
    protected void ShowConsort(ConsortRefObj row, long charm, long? activitySpecId = null)
    {
        var yard = PlayerConsortCourtyardComponent.instance;
        var isSame = row.spec_id == activitySpecId;
        wnd.imgIcon.Show(row.icon);
        wnd.imgSpec.Show(yard.getSpecLvlByCharm(row.spec_id, charm)?.spt_spec_bg);
        wnd.txtCharm.Text = $"{charm}";
        wnd.goEffectSame?.Active = isSame;
        wnd.txtProfitRate.Say("#1_+{0}", (MathF.Truncate(yard.getSpecRate(row.spec_id, charm, isSame) * 100) / 100).AsRate());
        KVCNVCommon.setUIObjColor(wnd.txtProfitRate, isSame ? wnd.colorSame : wnd.colorDiffer);
    }
}

public sealed class GGUIMonoConsortYardPicker : _AKVBasicUIWndMono
{
    public _TKVCNVMonoContainerWnd<GGUIMonoConsortYardCell> monoCells;
    public SceneObject btnSure;
    public SceneObject? btnMask;
    public Label? txtLimitNum;
}

/// <summary>Base of the rows of consorts in which a tap chooses one, and a second tap lets them go.</summary>
public abstract class ConsortYardPicker<T, TCell>(GGUIMonoConsortYardPicker wnd)
    : _A_GGUI_SubWnd<GGUIMonoConsortYardPicker>(wnd) where TCell : ConsortYardCell<T>
{
    protected Container<T, TCell> Cells { get; private set; } = null!;

    protected abstract bool IsChosen(T consort);
    protected abstract void _onClickItem(T consort);
    protected virtual void _onClickSure() => hideWnd();
    protected virtual void _onClickMask() => hideWnd();

    /// <summary>Opens over the window that the picker belongs to.</summary>
    public void Open()
    {
        _ = showWnd();
        scope.TakeBackKey(_onClickMask);
    }

    protected override void _onWndInitDone()
    {
        Cells = new(wnd.monoCells);
        Cells.Filled += (cell, consort) => cell.setSelected(IsChosen(consort));
        Cells.Clicked += consort =>
        {
            _onClickItem(consort);
            Cells.forceRefreshAllItem();
        };
        OnClick(wnd.btnSure, _onClickSure);
        OnClick(wnd.btnMask, _onClickMask);
    }
}
