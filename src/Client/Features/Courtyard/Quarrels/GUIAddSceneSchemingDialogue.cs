/*
 * Runs a quarrel as a queue node. EnterNode shows the banner first, and its callback enters the
 * page, which loads the reward overlay and hands the dialog to the window. On close the node
 * passes the dialog over and starts the quarrels that wait.
 */
namespace Client.Features.Courtyard;

/// <summary>A quarrel, with the overlay for its rewards, which stays until the last of them has been seen.</summary>
[Page(typeof(GGUIWndSchemingDialogue))]
public sealed partial class GUIAddSceneSchemingDialogue : _A_AdditionMainUIScene
{
    Common_ConsortEventDialog _dialog = new();
    bool _holdsRewards;

    public override bool quitWhenHide => true;
    public override bool canShowNotice => false;

    static GGUIWndConsortYardIncidentDialogueReward Rewards => GGUIWndConsortYardIncidentDialogueReward.instance;

    /// <param name="callback">Comes after the last quarrel that waits.</param>
    [Node("GQueueSchemingDialogue", IsCanRollBackQuit = false, NeedEnterLastNode = true, isOnlyUINode = false)]
    public void setShowParam(Common_ConsortEventDialog dialog, Action? callback) => _dialog = dialog;

    public async void showDialogueReward()
    {
        if (_holdsRewards)
            return;
        // Raised before the awaits, so a second call during loading does nothing.
        _holdsRewards = true;
        await Rewards.load();
        await Rewards.showWnd();
    }

    public void discardDialogueReward()
    {
        // If rewards are still being told when the page hides, the overlay and the flag stay, so a
        // later call can discard it.
        if (!_holdsRewards || IsShow || Rewards.IsTelling)
            return;
        _holdsRewards = false;
        Rewards.discard();
    }

    protected override void _onShowScene()
    {
        showDialogueReward();
        GGUIWndSchemingDialogue.instance.setInfo(_dialog);
    }

    protected override void _onHideScene() => discardDialogueReward();
}

partial class GQueueSchemingDialogue
{
    public override void EnterNode() => GUIAddSceneSchemingTips.instance.showSceneAndCallback(base.EnterNode);

    public override Task doQuitNode()
    {
        if (GUIAddSceneSchemingTips.instance.isEntered)
            GUIAddSceneSchemingTips.instance.quitScene();
        // Closed during the banner, the page isn't up yet and no switch is needed.
        return GUIAddSceneSchemingDialogue.instance.IsShow ? GUISceneMain.instance.Pages.Switch(null) : Task.CompletedTask;
    }

    public override void onClose()
    {
        PlayerConsortCourtyardComponent.instance.PassOver(dialog);
        PlayerConsortCourtyardComponent.instance.PlayQuarrels(callback);
    }
}
