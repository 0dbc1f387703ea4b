namespace Client.Features.Visits;

/// <summary>A choice between events; a binding without a window.</summary>
[Binding("gui/game_gui.qpk", "win_visit_select")]
public sealed class GGUIMonoVisitCommonEvent : _A_GGUI_BasicUIWndMono
{
    public List<GGUIMonoVisitCommonEventBtn> btnList = [];
}

public sealed class GGUIMonoVisitCommonEventBtn
{
    public long commonEventId;
    public SceneObject? btnClick;
}
