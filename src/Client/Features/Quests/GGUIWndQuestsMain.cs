/*
 * Shows the quest pages behind tabs and remembers which tab to open. The node hands its tabView to
 * setShowParam, which stores it as the window's target; the next _onShowWndQX selects that tab and
 * forgets the target. When the node is left, doQuitNode writes the shown tab back into tabView, so
 * the same way leads there again.
 */
using Client.Features.City;

namespace Client.Features.Quests;

public enum EQuestsMainTabType { NONE, MAIN_QUESTS, DAILY_QUESTS, ACHIEVEMENT, PLOT_QUESTS }

[Binding("gui/game_gui.qpk", "win_quests_main")]
public sealed class GGUIMonoQuestsMain : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public TabsMono<EQuestsMainTabType> monoTabs;
    public UIRect pageParent;
}

/// <summary>The four kinds of quests, each behind a tab.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndQuestsMain : _A_GGUI_Wnd<GGUIMonoQuestsMain>
{
    [Part] Tabs<EQuestsMainTabType> monoTabs;
    [TabPage(EQuestsMainTabType.MAIN_QUESTS)] GGUIWndQuestsMainQuestsPage _main;
    [TabPage(EQuestsMainTabType.DAILY_QUESTS)] GGUIWndQuestsDailyQuestsPage _daily;
    [TabPage(EQuestsMainTabType.ACHIEVEMENT)] GGUIWndQuestsAchievementPage _achievements;
    [TabPage(EQuestsMainTabType.PLOT_QUESTS)] GGUIWndQuestsPlotQuestsPage _plot;
    EQuestsMainTabType _target;

    /// <summary>
    /// NONE while the window is hidden, so it must be read before hiding.
    /// </summary>
    public EQuestsMainTabType ShownTab => isShow ? monoTabs.Selected : EQuestsMainTabType.NONE;

    /// <summary>Chooses the tab for the next time that the window shows, and no longer.</summary>
    public void setTargetView(EQuestsMainTabType tabType) => _target = tabType;

    protected override void _onShowWndQX()
    {
        // Without a target, the default tab set in the layout is chosen.
        monoTabs.Select(_target == EQuestsMainTabType.NONE ? wnd.monoTabs.tabDefaultShow : _target);
        // Cleared at once; otherwise a later show without a target would land on this tab again.
        _target = EQuestsMainTabType.NONE;
    }

    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.DoUIRollBackByEscByType(typeof(GQueueMainNodeQuests));
}

[Page(EMainUIView.QUESTS, typeof(GGUIWndQuestsMain), typeof(GGUIWndResBar))]
public sealed partial class GUIAddSceneQuests : _A_AdditionMainUIScene
{
    [Node("GQueueMainNodeQuests", ClosesWith = EFunctionType.QUESTS)]
    public void setShowParam(EQuestsMainTabType tabView)
    {
        // A page already on show keeps its tab. A target stored now would lie unused and turn up
        // at the next show.
        if (!IsShow)
            GGUIWndQuestsMain.instance.setTargetView(tabView);
    }

    [JumpTarget(EMainNodeEffectOp.QUESTS)]
    internal static void Open() => new GQueueMainNodeQuests(EQuestsMainTabType.NONE).Open();
}

partial class GQueueMainNodeQuests
{
    /// <summary>Who comes back to it finds the tab that they left.</summary>
    public override Task doQuitNode()
    {
        // Read before the base call: once the window is hidden, ShownTab would give NONE and the
        // tab would be lost.
        tabView = GGUIWndQuestsMain.instance.ShownTab;
        return base.doQuitNode();
    }
}
