/*
 * Shows what finished activities have brought: one result in the single block, several in the list
 * of blocks. setData picks the layout by the number of profits and hands each block its own, and
 * the block fills in the activity's name and an icon with the experience for each consort. Closing
 * the queue node invokes the callback.
 */
using Client.Features.Heroes;

namespace Client.Features.Courtyard;

[Binding("gui/game_gui.qpk", "win_consort_yard_activity_finish")]
public sealed class GGUIMonoConsortYardActivityFinish : GGUIMonoHeroResult
{
    public SceneObject goSingleParent, goMultipleParent;
    public GGUIMonoSubConsortYardActivityFinish monoSingle;

    /// <summary>As many as there are places.</summary>
    public List<GGUIMonoSubConsortYardActivityFinish> monoMultipleList = [];
}

/// <summary>What one activity has brought, or several.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndConsortYardActivityFinish : HeroResultWnd<GGUIMonoConsortYardActivityFinish>
{
    [Part] GGUIWndSubConsortYardActivityFinish monoSingle;
    [Part] List<GGUIWndSubConsortYardActivityFinish> monoMultipleList;

    /// <param name="callback">Comes when it has been closed.</param>
    [Node("GQueueConsortYardActivityFinish", Type = EZRUIQueueNodeType.MAIN, isOnlyUINode = false)]
    public void setData(List<Common_CyActivityProfit> profits, Action? callback)
    {
        // An empty list switches both parents off, since neither comparison holds.
        wnd.goSingleParent.Active = profits.Count == 1;
        wnd.goMultipleParent.Active = profits.Count > 1;
        // Walks the blocks and not the profits, so that blocks left over from a longer list get
        // hidden. With four blocks and two profits, the last two are hidden; profits beyond the
        // number of blocks aren't shown.
        foreach (var (index, block) in (profits.Count == 1 ? [monoSingle] : monoMultipleList).Index())
        {
            block.ShowIf(index < profits.Count);
            // Past the end of the list this passes null, which the block ignores, so a hidden
            // block keeps its old content.
            block.setData(profits.ElementAtOrDefault(index));
        }
    }
}

partial class GQueueConsortYardActivityFinish
{
    /// <summary>
    /// Tied to the closing of the node, so the caller goes on however the window was left.
    /// </summary>
    public override void onClose() => callback?.Invoke();
}

public sealed class GGUIMonoSubConsortYardActivityFinish : _AKVBasicUIWndMono
{
    public Label txtActivityName;
    public List<GGUIMonoSubConsortSingleIcon> monoIconList = [];
}

[Window]
public sealed partial class GGUIWndSubConsortYardActivityFinish : _A_GGUI_SubWnd<GGUIMonoSubConsortYardActivityFinish>
{
    [Part] List<GGUIWndSubConsortSingleIcon> monoIconList;

    public void setData(Common_CyActivityProfit? profit)
    {
        if (profit == null)
            return;
        var tables = GRefdataCoreMgr.instance;
        var activity = tables.consortYardActivityRefCore.getRef(profit.activityId);
        wnd.txtActivityName.Say(activity?.name ?? "");
        // Without an activity or quality row the colour isn't touched, so the label keeps the one
        // it had.
        if (tables.consortYardQualityRefCore.getRef(activity?.quality ?? 0) is { } quality)
            KVCNVCommon.setUIObjColor(wnd.txtActivityName, quality.font_color.ToColor());
        GGUIWndSubConsortSingleIcon.Fill(
            monoIconList,
            profit.consortProfitList.Select(one => (one.consortId, (string?)Text("#1_consort_experience", one.experience))));
    }
}
