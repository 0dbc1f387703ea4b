namespace Client.UI;

/// <summary>Binding of figures in a window: <c>&lt;figure id="monoBody" set="1:2" h="900"/&gt;</c>.</summary>
public sealed class GGUIMonoCommonBodyTdShow : _A_GGUI_BasicUIWndMono
{
    /// <summary>Shows what a camera of its own sees.</summary>
    public RawImage? imageBodyAndBG;

    /// <summary>Set, actors and props for whoever names none.</summary>
    public GActorIndex? td_show_stage;
    public List<GActorIndex> actor_list = [];
    public List<CommonAssetPathInfo> prop_list = [];

    public bool isShowProp = true;

    /// <summary>Of the set's places for the camera.</summary>
    public int camera_index;

    /// <summary>With the main camera the stage lies behind all windows, and its figures can be tapped.</summary>
    public EShowcaseCameraType cameraType = EShowcaseCameraType.MainCamera;
}
