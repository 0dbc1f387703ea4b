namespace Client.UI;

[Binding("gui/game_gui.qpk", "win_main_loading")]
public sealed class GGUIMonoMainLoading : _A_GGUI_BasicUIWndMono;

/// <summary>Covers everything between the login and the first sight of the city.</summary>
[Window(EKVUIWndLayer.TOP)]
public sealed partial class GGUIWndMainLoading : _A_GGUI_Wnd<GGUIMonoMainLoading>;

[Page(typeof(GGUIWndMainLoading))]
public sealed partial class GGUIAddMainLoading : CoverScene;
