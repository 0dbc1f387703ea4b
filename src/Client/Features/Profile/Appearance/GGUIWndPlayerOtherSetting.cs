/*
 * Offers a menu of appearance settings in which each button opens a node above this one. Outfits
 * and titles lead to two nodes of the same browser, heads and frames share one window, and scenes
 * only bring a notice.
 */
using static Client.Features.Profile.Self;

namespace Client.Features.Profile;

[Page(typeof(GGUIWndPlayerOtherSetting))]
[Node("GQueueAddNodePlayerOtherSetting", NeedEnterLastNode = true, Type = EZRUIQueueNodeType.MAIN)]
public sealed partial class GUIAddScenePlayerOtherSetting : _A_AdditionMainUIScene;

[Binding("gui/game_gui.qpk", "win_player_other_main")]
public sealed class GGUIMonoPlayerOtherSetting : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnFashion, btnTitle, btnHead, btnScene;
}

/// <summary>A button for each kind of appearance.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndPlayerOtherSetting : _A_GGUI_Wnd<GGUIMonoPlayerOtherSetting>
{
    /// <summary>
    /// The node is declared on the page and not on this window, so it is closed by its type.
    /// </summary>
    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.forceCloseNodeByType(typeof(GQueueAddNodePlayerOtherSetting));

    [Click] void btnFashion() => new GQueueAddNodePlayerOtherSettingFashion().Open();
    [Click] void btnTitle() => new GQueueAddNodePlayerOtherSettingGear().Open();
    [Click] void btnHead() => new GQueueAddNodePlayerOtherSettingHead().Open();
    [Click] void btnScene() => CenterTip.Show("#1_player_coming_soon");
}
