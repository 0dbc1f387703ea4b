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
    public event Action<int>? onNumValueChg;

    public int selectNum => (int)wnd.sldNumSelect.Value;

    public void setSliderData(int initValue, int maxValue) => setSliderData(initValue, 0, maxValue);

    public void setSliderData(int initValue, int minValue, int maxValue)
    {
        (wnd.sldNumSelect.Max, wnd.sldNumSelect.Min, wnd.sldNumSelect.WholeNumbers) = (maxValue, minValue, true);
        wnd.sldNumSelect.Value = initValue;
        _onSliderChg(initValue);
    }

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
