namespace Client.Features.Courtyard;

/// <summary>One step of the gauge: it fills on the way to the next multiplier.</summary>
public sealed class SliderStepProfit : _AKVBasicUIWndMono
{
    /// <summary>Seen on the last step that is reached, and on each one.</summary>
    public SceneObject goEffec, mask;
    public Slider slider;
}

public sealed class GGUIMonoSubProfitGauge : _AKVBasicUIWndMono
{
    public Label txtProfitRate, txtProfitRateAfter;
    public Image imgSpecAdd;
    public List<SliderStepProfit> sliderProfitList = [];

    /// <summary>Flares when the multiplier rises.</summary>
    public ClipPlayer anim;
    public float stepsPerSecond = 3;
}

/// <summary>Shows what the rates of the chosen consorts add up to. Its bars run there one after another.</summary>
[Window]
public sealed partial class GGUIWndSubProfitGauge : _A_GGUI_SubWnd<GGUIMonoSubProfitGauge>
{
    double _sum, _shown;
    int _multiplier = 1;

    public void Show(float baseRate, double sum, int multiplier)
    {
        if (multiplier > _multiplier)
        {
            wnd.anim.Play();
            scope.playUISfx(Sfx.Sparkle, wnd.imgSpecAdd);
        }
        _sum = sum;
        _multiplier = multiplier;
        wnd.txtProfitRate.Text = baseRate.AsRate();
        wnd.txtProfitRateAfter.Text = (baseRate * multiplier).AsRate();
        wnd.imgSpecAdd.Show(PlayerConsortCourtyardComponent.instance.getProfitRateSprite(multiplier));
        foreach (var (index, step) in wnd.sliderProfitList.Index())
        {
            step.mask.Active = index < multiplier;
            step.goEffec.Active = index == multiplier - 1;
        }
    }

    protected override void _onShowWnd() => scope.EveryFrame(Run);

    void Run()
    {
        var most = wnd.stepsPerSecond * Time.Delta;
        _shown += Math.Clamp(_sum - _shown, -most, most);
        for (var i = 0; i < wnd.sliderProfitList.Count; i++)
            wnd.sliderProfitList[i].slider.Value = (float)Math.Clamp(_shown - i, 0, 1);
    }
}
