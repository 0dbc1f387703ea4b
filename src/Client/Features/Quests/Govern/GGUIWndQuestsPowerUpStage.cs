/*
 * Plays a count of stages and then shows the reward items. setData copies both lists, and showing
 * the window starts the run on its scope: old items are cleared, the first text stands during the
 * delay, the rest follow at intervals, and the grid is filled last.
 */
namespace Client.Features.Quests;

[Binding("gui/game_gui.qpk", "win_quests_power_up_stage")]
public sealed class GGUIMonoQuestsPowerUpStage : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public Label txtLevel;
    public GGUIMonoGetItemGrid monoItemGrid;
    /// <summary>Seconds before the count begins, and for each number.</summary>
    public float fdelayTime = 0.6f, fIntervalTime = 0.25f;
}

/// <summary>Counts up to the new stage, and then shows what it has brought.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndQuestsPowerUpStage : _A_GGUI_Wnd<GGUIMonoQuestsPowerUpStage>
{
    [Part(Interval = 0.14)] GGUIWndGetItemGrid monoItemGrid;
    List<string> _stages = [];
    List<Common_ItemInfo> _items = [];

    [Node("GQueueQuestsPowerUpStage")]
    public void setData(IEnumerable<string> content, IEnumerable<Common_ItemInfo> commonItemInfoList)
    {
        _stages = [.. content];
        _items = [.. commonItemInfoList];
    }

    protected override void _onShowWndQX() => scope.Run(async () =>
    {
        monoItemGrid.clearAll();
        wnd.txtLevel.Text = _stages.FirstOrDefault() ?? "";
        await scope.Wait(wnd.fdelayTime);
        foreach (var stage in _stages)
        {
            // The first text is already up, so it plays no clip: with 3 and 4 and the default
            // times, 4 appears after 0.85 seconds and the items after 1.1.
            if (wnd.txtLevel.Text != stage)
                wnd.txtLevel.Object.Get<ClipPlayer>()?.Play();
            wnd.txtLevel.Text = stage;
            await scope.Wait(wnd.fIntervalTime);
        }
        monoItemGrid.showItemList(_items);
    });
}
