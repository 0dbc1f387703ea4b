/*
 * Keeps one tip for the open quest of the story. On show it notes the quest's id and follows the
 * story; as long as the id stays the same, news refills the same tip through Name. Another id
 * stamps the old tip, lets it go and has Name build a new one.
 */
using System.Numerics;

namespace Client.Features.Quests;

[Binding("gui/game_gui.qpk", "win_quests_plot_tip_Mgr")]
public sealed class GGUIMonoPlotQuestsTipMgr : _A_GGUI_BasicUIWndMono
{
    public SceneObject parentGo;
    public CommonAssetPathInfo PlotQuestsTipAssetPath = new();
}

/// <summary>Names the story's quest. When the next one comes, the old tip is stamped and fades.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndPlotQuestsTipMgr : _A_GGUI_Wnd<GGUIMonoPlotQuestsTipMgr>
{
    GGUIWndPlotQuestsTip? _tip;
    long _questId;

    static PlayerPlotQuestsComponent Story => PlayerPlotQuestsComponent.instance;

    protected override void _onShowWndQX()
    {
        if (Story.OpenQuest is not { } quest || !quest.refObj!.show_name_condition.IsEnable() || !wnd.PlotQuestsTipAssetPath.enable)
            return;
        // Set before the story is followed, so that a change of quest from here on is what stamps
        // a tip.
        _questId = quest.Id;
        // Pages that open over this one lie lower than the tip. One that comes meanwhile still fades in.
        scope.EveryFrame(() =>
            wnd.parentGo.Transform.LocalScale = ZRGUIQueueMgr.instance._lastNode?.IsMainViewNode != false ? Vector3.One : Vector3.Zero);
        On(WinMsgType.ON_PLOTQUESTS_TIP, static _ => Story._onOpenDialogue());
        Story.Follow(scope, () =>
        {
            // No quest counts as id 0, so the story's end is a change too: from 12 to 0 the old
            // tip is stamped, and Name(null) makes no new one.
            if ((Story.OpenQuest?.Id ?? 0) != _questId)
            {
                _tip?.refreshTip(EQuestsState.REACH);
                // Dropped without a discard, because refreshTip sees to that after its delay. The
                // null makes Name build a fresh tip instead of renaming the fading one.
                _tip = null;
            }
            Name(Story.OpenQuest);
        });
    }

    protected override void _onHideWndQX() => _ = _tip?.hideWnd();

    protected override void _onDiscard() => _tip = null;

    void Name(PlotQuestsInfo? quest)
    {
        _questId = quest?.Id ?? 0;
        if (quest == null)
            return;
        if (_tip == null)
        {
            _tip = Own(() => new GGUIWndPlotQuestsTip(wnd.PlotQuestsTipAssetPath, wnd.parentGo));
            _ = _tip.load();
        }
        _tip.setInfo(quest.name, EQuestsState.UNREACH, quest.isCanDone());
    }
}
