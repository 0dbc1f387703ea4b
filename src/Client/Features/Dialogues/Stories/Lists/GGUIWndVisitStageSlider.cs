/*
 * Shows a value as a number and as its share of the maximum on a slider; calls made before the
 * prefab has loaded are dropped, not kept for later.
 */
namespace Client.Features.Dialogues;

[Binding("gui/game_gui.qpk", "stage_slider")]
public sealed class GGUIMonoVisitStageSlider : _A_GGUI_BasicUIWndMono
{
    public Label txtStage;
    public Slider sliderCurStage;
}

/// <summary>How far somebody's liking has come.</summary>
public sealed class GGUIWndVisitStageSlider(CommonAssetPathInfo asset, SceneObject parent)
    : _A_GGUI_PrefabSubWnd<GGUIMonoVisitStageSlider>(parent)
{
    protected override string _monoAssetPath => asset.assetPath;
    protected override string _monoObjName => asset.wndObjName;

    public void setInfo(long nowValue, long maxValue)
    {
        if (maxValue != 0 && isLoaded)
        {
            wnd.txtStage.Text = $"{nowValue}";
            // The cast keeps the fraction: 30 of 120 gives 0.25, where whole-number division would
            // give 0.
            wnd.sliderCurStage.Value = (float)nowValue / maxValue;
        }
    }
}
