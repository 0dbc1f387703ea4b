/*
 * Shows a progress bar and two texts over the whole screen. The setters store their values and
 * call Fill, which draws them only while the scene is shown; what was set earlier is drawn by
 * _onShowScene. Quitting resets the values, so the next use starts from 0 and empty texts.
 */
using System.Numerics;

namespace Client.UI;

[Binding("gui/plat_gui.qpk", "win_loading_progress")]
public sealed class PGUIMonoLoadingProgress : _A_GGUI_BasicUIWndMono
{
    public Label txtLoadingTxt;

    /// <summary>Grows from the left end of its parent to the right one.</summary>
    public UIRect sldProgress;

    public Label txtProgress;
}

[Window(EKVUIWndLayer.TOP)]
public sealed partial class PGUIWndLoadingBk : _A_GGUI_Wnd<PGUIMonoLoadingProgress>;

/// <summary>How far the start, a download or the login has come.</summary>
public sealed class PUIAddSceneLoading : CoverScene
{
    const float GlideTime = 0.35f;

    Tween? _glide;
    float _process;
    string _progress = "", _text = "";

    public static PUIAddSceneLoading instance => PTBSingleton<PUIAddSceneLoading>.instance;

    protected override IReadOnlyList<ILoadWindow> Shows => [PGUIWndLoadingBk.instance];

    /// <param name="process">0 to 1.</param>
    public void setProcess(float process) => setProcess(process, _progress);

    public void setProcess(float process, string txt)
    {
        _process = process;
        _progress = txt;
        Fill();
    }

    public void setLoadingTxt(string txt)
    {
        _text = txt;
        Fill();
    }

    protected override void _onShowScene()
    {
        // Puts the bar in place at once; otherwise it would glide from wherever it was left.
        Stretch(Math.Clamp(_process, 0, 1));
        Fill();
    }

    protected override void _onQuitUIScene()
    {
        // Keeps a running glide from moving the bar after the scene has quit.
        _glide?.Kill();
        _process = 0;
        _progress = "";
        _text = "";
    }

    void Fill()
    {
        if (!IsShow)
            return;
        var window = PGUIWndLoadingBk.instance.wnd;
        // Two glides would pull at the same bar. The new one starts where the bar stands: at 0.4
        // on its way to 0.5, a call with 0.8 glides from 0.4 to 0.8, and 1.2 would end at 1.
        _glide?.Kill();
        _glide = Tween.Value(window.sldProgress.AnchorMax.X, Math.Clamp(_process, 0, 1), GlideTime, Stretch, window);
        window.txtProgress.Text = _progress;
        window.txtLoadingTxt.Text = _text;
    }

    static void Stretch(float process)
    {
        var bar = PGUIWndLoadingBk.instance.wnd.sldProgress;
        bar.AnchorMax = new Vector2(process, bar.AnchorMax.Y);
    }
}
