namespace Client.UI;

public sealed class GGUIMonoNumSlider : _A_GGUI_BasicUIWndMono
{
    public Slider sldNumSelect;
    public Button btnNumSelectPlus, btnNumSelectDec;
    public Label txtSelectNum;
}

/// <summary>Lets the player choose how many of something.</summary>
[Window]
public sealed partial class GGUIWndNumSlider : _A_GGUI_SubWnd<GGUIMonoNumSlider>
{
    object? _thing;

    public event Action<int>? onNumValueChg;

    public int selectNum => (int)wnd.sldNumSelect.Value;

    public void setSliderData(int initValue, int maxValue) => setSliderData(initValue, 0, maxValue);

    public void setSliderData(int initValue, int minValue, int maxValue)
    {
        wnd.sldNumSelect.Max = maxValue;
        wnd.sldNumSelect.Min = minValue;
        wnd.sldNumSelect.WholeNumbers = true;
        wnd.sldNumSelect.Value = initValue;
        _onSliderChg(initValue);
    }

    /// <summary>Begins at 1 for each thing. As long as that is the same the player's number stays, if there are still so many.</summary>
    public void Offer(object thing, int maxValue, int minValue = 0)
    {
        var isSame = Equals(thing, _thing);
        _thing = thing;
        setSliderData(isSame ? Math.Clamp(selectNum, 1, Math.Max(1, maxValue)) : 1, minValue, maxValue);
    }

    protected override void _onHideWnd() => _thing = null;

    protected override void _onWndInitDone() => wnd.sldNumSelect.Changed += _onSliderChg;

    protected override void _onDiscard()
    {
        wnd.sldNumSelect.Changed -= _onSliderChg;
        onNumValueChg = null;
    }

    [Click] void btnNumSelectPlus() => wnd.sldNumSelect.Value++;
    [Click] void btnNumSelectDec() => wnd.sldNumSelect.Value--;

    void _onSliderChg(float newValue)
    {
        // It rests on 0 only where there is nothing to choose.
        if (newValue <= 0)
            wnd.sldNumSelect.Value = 1;
        wnd.txtSelectNum.Text = $"{wnd.sldNumSelect.Value:0}/{wnd.sldNumSelect.Max:0}";
        if (newValue > 0)
            onNumValueChg?.Invoke(selectNum);
    }
}
