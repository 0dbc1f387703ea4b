/*
 * Shows one gauge per class on a scale from 0 to 10, and the small tip that tells by how much a
 * class has changed. Jump sets a gauge at once, while setProgress lets it glide and compares the
 * old value with the new one to choose the labels and effects. Both move the slider through
 * _setSlider, which keeps the three section objects in step with it. An ended _moving scope is
 * what keeps one move from writing over the next.
 */
using System.Numerics;

namespace Client.Features.Tribes;

public sealed class GGUISubMonoDecree : _TKVCNVMonoGridItem
{
    public Image imgIcon;
    public Label txtName, txtAdd, txtReduce;
    public Slider sldProgress;
    public SceneObject go0To2, go2To8, go8To10;
    public List<SceneObject> goSameSectionEffect = [], goDiffSectionEffect = [];
    public float time = 1;
}

/// <summary>The gauge of a class.</summary>
[Window]
public sealed partial class GGUISubWndDecree : ListCell<AffairClassRefObj, GGUISubMonoDecree>
{
    const int Slider_Small = 2, Slider_Mighty = 8, Slider_Max = 10;

    enum ProgressSection { Small, Moderation, Mighty }

    /// <summary>
    /// The value that the gauge is heading for. It is set before the glide ends, so the slider may
    /// still show another.
    /// </summary>
    int _value;
    Scope? _moving;

    /// <summary>Shows the value at once. What the last decree has changed stays to be read.</summary>
    public void Jump(int value)
    {
        _moving?.End();
        _value = value;
        _setSlider(value);
    }

    /// <summary>Moves there from wherever it is; an earlier move is cut off.</summary>
    public async Task setProgress(int value)
    {
        _moving?.End();
        // Must run before _value is overwritten, as it needs the old value.
        _refreshEffect(_value, value);
        var move = scope.Inner();
        _moving = move;
        _value = value;
        // Starts from the slider itself, not from the old value, so a move that was cut off goes
        // on without a leap. The slider holds a fraction, hence the factor of 10.
        Tween.Value(wnd.sldProgress.Value * Slider_Max, value, wnd.time, _setSlider).In(move);
        await move.Wait(wnd.time);
    }

    protected override void Show(AffairClassRefObj row)
    {
        wnd.txtName.Say(row.name);
        wnd.imgIcon.Show(row.icon_bg);
        _onHideWnd();
    }

    /// <summary>
    /// Equal ends make a change of 0, which hides both labels and both groups of effects.
    /// </summary>
    protected override void _onHideWnd() => _refreshEffect(_value, _value);

    void _setSlider(float value)
    {
        var section = _getSection(value);
        wnd.sldProgress.Value = value / Slider_Max;
        wnd.go0To2.Active = section == ProgressSection.Small;
        wnd.go2To8.Active = section == ProgressSection.Moderation;
        wnd.go8To10.Active = section == ProgressSection.Mighty;
    }

    /// <summary>
    /// From 2 to 3 shows +1 and the effects for a new section; from 5 to 3 shows -2 and those for
    /// the same section.
    /// </summary>
    void _refreshEffect(int from, int to)
    {
        wnd.txtAdd.Say("#1_+{0}", to - from);
        wnd.txtReduce.Text = $"{to - from}";
        wnd.txtAdd.Object.Active = to > from;
        wnd.txtReduce.Object.Active = to < from;
        wnd.goSameSectionEffect.ShowIf(false);
        wnd.goDiffSectionEffect.ShowIf(false);
        (_getSection(from) == _getSection(to) ? wnd.goSameSectionEffect : wnd.goDiffSectionEffect).ShowIf(from != to);
    }

    /// <summary>
    /// Takes fractions, as it is also asked midway: 2 is Small, 2.5 and 7.9 are Moderation, 8 is
    /// Mighty.
    /// </summary>
    static ProgressSection _getSection(float value) =>
        value switch
        {
            <= Slider_Small => ProgressSection.Small,
            < Slider_Mighty => ProgressSection.Moderation,
            _ => ProgressSection.Mighty,
        };
}

public sealed class GGUISubMonoDecreeResultItem : _A_GGUI_BasicUIWndMono
{
    public Image imgIcon;
    public Label txtValue;
    public ClipPlayer anim;
    public float disableTime = 1.5f;
}

/// <summary>What an answer has done to a class.</summary>
[Window]
public sealed partial class GGUISubWndDecreeResultItem : _A_GGUI_SubWnd<GGUISubMonoDecreeResultItem>, IFloatingTip
{
    public float disableTime => wnd.disableTime;

    public void playShowAnim() => wnd.anim.Play();
    public void setTipPos(Vector2 screenPos) => rectTransform.AnchoredPosition = go.Parent!.Rect.FromScreen(screenPos);

    public void setData(AffairClassRefObj row, int value)
    {
        wnd.imgIcon.Show(row.icon_bg);
        // Only the plus has to be added; a negative number brings its own sign.
        wnd.txtValue.Text = value >= 1 ? Text("#1_value_plus", value) : $"{value}";
    }
}
