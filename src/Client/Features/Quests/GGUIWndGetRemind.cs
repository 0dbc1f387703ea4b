namespace Client.Features.Quests;

[Binding("gui/game_gui.qpk", "win_get_remind")]
public sealed class GGUIMonoGetRemind : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
}

/// <summary>Tells that a line of quests has come to its end.</summary>
[Window(EKVUIWndLayer.ADDITION)]
[Node("GQueueGetRemind", View = EZRUIQueueUIViewType.NONE)]
public sealed partial class GGUIWndGetRemind : _A_GGUI_Wnd<GGUIMonoGetRemind>;

/// <summary>It waits its turn among the notices, and lets none open over it.</summary>
public sealed class NoticeDealer_GetRemind() : NodeNotice(static () => new GQueueGetRemind(), isCovered: false);
