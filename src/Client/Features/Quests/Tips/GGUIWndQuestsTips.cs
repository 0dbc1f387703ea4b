namespace Client.Features.Quests;

[Binding("gui/game_gui.qpk", "quests_tips")]
public sealed class GGUIMonoQuestsTips : _A_GGUI_BasicUIWndMono
{
    public SceneObject goTipParent;
    public GGUIMonoIconNumTip monoStrTip;
}

[Window(EKVUIWndLayer.TOP_NOOP)]
public sealed partial class GGUIWndQuestsTips : _A_GGUI_Wnd<GGUIMonoQuestsTips>
{
    [Part] FloatingTips<GGUIWndIconNumTip> monoStrTip;

    /// <summary>
    /// When the floating tips give no cell, the tip is dropped silently.
    /// </summary>
    public void showTip(QuestsTip tip) => monoStrTip.Show()?.setTipData(tip.icon, tip.str);
}

[Page(typeof(GGUIWndQuestsTips))]
public sealed partial class GUIAddSceneQuestsTips : _A_AdditionUIScene
{
    /// <param name="onShowTipDone">Comes as soon as the tip is there.</param>
    public async void showTip(QuestsTip tip, Action? onShowTipDone = null)
    {
        // The window gets its tip only once the scene is shown. A caller can't await this method,
        // so it learns of the tip through the callback or waits by its own clock.
        await showScene();
        GGUIWndQuestsTips.instance.showTip(tip);
        onShowTipDone?.Invoke();
    }
}
