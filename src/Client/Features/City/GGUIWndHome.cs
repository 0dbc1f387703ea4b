namespace Client.Features.City;

[Binding("gui/game_gui.qpk", "win_home")]
public sealed class GGUIMonoHome : _A_GGUI_BasicUIWndMono;

/// <summary>Shows what its template holds, and nothing more.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndHome : _A_GGUI_Wnd<GGUIMonoHome>;
