/*
 * Two dialogs about the alliance's flame: one for a level that has been reached, one for how last
 * week ended. Both take the level from their node, store the follow-up action for AllianceNewsWnd
 * to run on hiding, and leave the drawing to the shared Show of GGUIMonoFlameNews.
 */
namespace Client.Features.Alliance;

public abstract class GGUIMonoFlameNews : GGUIMonoAllianceNews
{
    /// <summary>One for each level.</summary>
    public List<SceneObject> goFlameList = [];

    public Label txtDesc;

    /// <summary>
    /// The same level lights the flames and fills the text, so picture and words can't differ; the
    /// key is what sets the two dialogs apart.
    /// </summary>
    public void Show(long flameLevel, string key)
    {
        GGUIWndAllianceFlames.Light(goFlameList, flameLevel);
        txtDesc.Say(key, flameLevel);
    }
}

[Binding("gui/game_gui.qpk", "win_alliance_fete_flame_upgrade")]
public sealed class GGUIMonoAllianceFeteFlameMsg : GGUIMonoFlameNews;

[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndAllianceFeteFlameMsg : AllianceNewsWnd<GGUIMonoAllianceFeteFlameMsg>
{
    [Node("GQueueAllianceFtetFlameMsg", View = EZRUIQueueUIViewType.ALLIANCE)]
    public void setInfo(long flameLevel, Action? action)
    {
        Then = action;
        wnd.Show(flameLevel, "#1_alliance_fete_flame_tip");
    }
}

[Binding("gui/game_gui.qpk", "win_alliance_fete_flame_settle")]
public sealed class GGUIMonoAllianceFeteLastFlameMsg : GGUIMonoFlameNews
{
    /// <summary>For a week without a flame, and for one with.</summary>
    public List<SceneObject> goList = [], goFlameEnoughList = [];
}

[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndAllianceFeteLastFlameMsg : AllianceNewsWnd<GGUIMonoAllianceFeteLastFlameMsg>
{
    [Node("GQueueAllianceFeteLastFlameMsg", View = EZRUIQueueUIViewType.ALLIANCE)]
    public void setInfo(long flameLevel, Action? action)
    {
        Then = action;
        wnd.Show(flameLevel, "#1_alliance_fete_flame_settle_tip");
        // Level 0 shows goList and hides goFlameEnoughList; any other level, such as 3, does the
        // reverse.
        wnd.goList.ShowIf(flameLevel == 0);
        wnd.goFlameEnoughList.ShowIf(flameLevel != 0);
    }
}
