/*
 * Compares the present level with the next, or shows the figures of the top level if there is no
 * next row. Opening draws the window and then asks the component to upgrade if that is due. The
 * new level comes back as a push, whose message draws the window again. Closing the node runs the
 * opener's callback.
 */
using Client.Features.Consorts;

namespace Client.Features.Courtyard;

[Binding("gui/game_gui.qpk", "win_consort_yard_grade")]
public sealed class GGUIMonoConsortYardGrade : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoConsortYardLevels monoLevels;
    public SceneObject btnReturn, btnReturnMax, btnGo;
    public Label txtConditionDesc, txtProgress, txtLevelMax, txtPlaceMax, txtConsortCountMax;
    public List<SceneObject> goUnMaxList = [], goMaxList = [];
    public List<Label> txtQualityProbabilityList = [];
}

/// <summary>What the next level brings and asks. If that is met, opening it is enough.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndConsortYardGrade : _A_GGUI_Wnd<GGUIMonoConsortYardGrade>
{
    static PlayerConsortCourtyardComponent Yard => PlayerConsortCourtyardComponent.instance;
    /// <summary>
    /// Null at the top level, which is how the window tells that there is nothing further.
    /// </summary>
    static ConsortYardRefObj? Next => GRefdataCoreMgr.instance.consortYardRefCore.getRef(Yard.yardLevel + 1);

    /// <param name="callback">Comes when it has been closed.</param>
    [Node("GQueueConsortYardGrade", Type = EZRUIQueueNodeType.MAIN, isOnlyUINode = false)]
    public void setData(Action? callback)
    {
        // Drawn before the upgrade is asked for, so the window shows the old level until the push
        // arrives.
        _refreshWnd();
        Yard.UpgradeIfDue();
    }

    /// <summary>Raises the courtyard, for templates that have a button for it.</summary>
    public static void _onClickUpgrade()
    {
        if (Yard.curConsortYardRef == null)
            return;
        // The tip is kept for a next level whose condition is not met; at the top level the
        // request is sent as well.
        if (Next == null || Yard.isCanUpgradeConsortYard())
            Yard.reqUpgradeConsortYard((int)Yard.yardLevel);
        else
            CenterTip.Show("#1_consort_yard_grade_can_not");
    }

    [Listen(WinMsgType.ON_CONSORT_YARD_UPGRADE)]
    void _refreshWnd()
    {
        var now = Yard.curConsortYardRef;
        var next = Next;
        // Without a row for the present level both groups are hidden and the rest is skipped.
        wnd.goUnMaxList.ShowIf(now != null && next != null);
        wnd.goMaxList.ShowIf(now != null && next == null);
        if (now == null)
            return;
        if (next != null)
        {
            wnd.monoLevels.Compare(now, next);
            wnd.txtConditionDesc.Text = next.getDesc();
            // The progress is capped at what is asked: 12 of 10 reads 10/10.
            wnd.txtProgress.Say("#1_{0}/{1}", Math.Min(next.getProcessCur(), next.getProcessMax()), next.getProcessMax());
            return;
        }
        wnd.txtLevelMax.Say("#1_level", now.level);
        wnd.txtPlaceMax.Text = $"{now.place_count}";
        wnd.txtConsortCountMax.Text = $"{now.confer_count}";
        // Pairs by position and stops at the shorter list, so a label without a weight keeps its
        // text.
        foreach (var (label, weight) in wnd.txtQualityProbabilityList.Zip(now.quality_weigh))
            label.Text = GGUIMonoConsortYardLevels.ChanceOf(weight);
    }

    [Click] void btnReturnMax() => _doQuitNode();
    [Click] static void btnGo() => new GQueueMainNodeConsortPreview().Open();
}

partial class GQueueConsortYardGrade
{
    /// <summary>
    /// Runs on any closing, whether or not the level has risen; the callback may be null.
    /// </summary>
    public override void onClose() => callback?.Invoke();
}
