/*
 * Shows the settlement of a closed visit. setInfo fills in the grade, the score and a list of
 * flowers; _onShowWndQX rewinds the settle animation and starts Count. Count waits for the opening
 * animation time, lets all rows drain at once, and then plays an effect with playSettleAnim as its
 * callback. Each row works out its own two numbers from the share of time that has passed.
 */
namespace Client.Features.Visits;

[Binding("gui/game_gui.qpk", "win_visit_close_reward")]
public sealed class GGUIMonoVisitCloseReward : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, sfxParent;
    public Image imgScoreGrade;
    public Label txtScore, txtScoreAdd, txtGrade;
    public _TKVCNVMonoContainerWnd<GGUIMonoVisitAttrTranItem> monoAttrTranContainer;
    public ClipPlayer settleAnimation;
    public string settleAnim = "";
    public long sfxRefId;
    public int sfxLimit;

    /// <summary>The seconds that it takes.</summary>
    public float value_lerp_time = 1;
}

/// <summary>The settlement: the flowers drain into score, and then the grade is stamped on.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndVisitCloseReward : _A_GGUI_Wnd<GGUIMonoVisitCloseReward>
{
    readonly LimitedEffects _effects = new();

    [Part] Container<VisitAttrTran, GGUIWndVisitAttrTranItem> monoAttrTranContainer;

    [Node("GQueueAddNodeVisitCloseReward", Type = EZRUIQueueNodeType.MAIN, View = EZRUIQueueUIViewType.VISIT)]
    public void setInfo(VisitClosedSettle settleInfo)
    {
        wnd.imgScoreGrade.Show(settleInfo.scorelevelRefObj?.spt_icon);
        wnd.txtGrade.Say(settleInfo.scorelevelRefObj?.show_name ?? "");
        wnd.txtScore.Say("#1_visit_close_reward_score", settleInfo.resultScore);
        wnd.txtScoreAdd.Say(
            "#1_visit_close_reward_score_add",
            settleInfo.chapterAddValue,
            Percent(settleInfo.chapterAddPercent));
        monoAttrTranContainer.Show(settleInfo.trans);
    }

    public void playSettleAnim() => wnd.settleAnimation.ForcePlay(wnd.settleAnim);

    protected override void _onShowWndQX()
    {
        // Without a configured name there is nothing to rewind and an error is logged, but the
        // counting still runs.
        if (wnd.settleAnim == "")
            KVLog.Error($"窗口预制win_visit_close_reward上的脚本的动画没有配置, wnd.settleAnim:  {wnd.settleAnim}");
        else
            wnd.settleAnimation.Rewind(wnd.settleAnim);
        scope.Run(Count);
    }

    protected override void _onHideWndQX()
    {
        VisitWays.TellTutorial(ETutorialTriggerType.TRIGGER_CLOSE_VISIT_OPEN_TIP, "关闭寻访开市弹框后");
        _effects.Forget();
    }

    async Task Count()
    {
        // The scope is taken once, so that the later waits stay bound to this showing of the
        // window and not to whatever scope it has afterwards.
        var shown = scope;
        await shown.Wait(wnd.showAniTime);
        // The rows run side by side, and the slowest is waited for. A configured time of 0 or less
        // is replaced by 1 second, which also keeps Drain from dividing by zero.
        await Task.WhenAll(monoAttrTranContainer.Cells.Select(row => row.Drain(shown, wnd.value_lerp_time > 0 ? wnd.value_lerp_time : 1)));
        // If no flower was left over, the effect's id is passed as 0, while the settle animation
        // is still handed on as the callback.
        var wasAny = monoAttrTranContainer.Things.Any(static one => one.value > 0);
        _effects.Play(shown, wasAny ? wnd.sfxRefId : 0, wnd.sfxParent, wnd.sfxLimit, playSettleAnim);
    }
}

public sealed class GGUIMonoVisitAttrTranItem : _TKVCNVMonoGridItem
{
    public Label txtAttrName, txtAttrValue, txtScore;
    public Image icon;
}

[Window]
public sealed partial class GGUIWndVisitAttrTranItem : ListCell<VisitAttrTran, GGUIMonoVisitAttrTranItem>
{
    /// <summary>Counts the flowers down and their score up.</summary>
    public async Task Drain(Scope shown, double seconds)
    {
        // The clock is real time, and the row is redrawn once a frame. A row with neither flowers
        // nor score skips the loop and is finished at once.
        for (var start = Time.Real; (Data.value != 0 || Data.scoreValue != 0) && Time.Real < start + seconds; await shown.NextFrame())
            ShowShare((Time.Real - start) / seconds);
        // The last frame in the loop falls short of the full time, so the end state is set
        // explicitly.
        ShowShare(1);
    }

    protected override void Show(VisitAttrTran tran)
    {
        wnd.icon.Show(tran.icon);
        wnd.txtAttrName.Text = tran.attrName;
        ShowShare(0);
    }

    void ShowShare(double drained)
    {
        // Both numbers are cut to whole ones: with 100 flowers worth 250 points, a quarter of the
        // time shows 75 flowers and 62 points.
        wnd.txtAttrValue.Text = (Data.value - (long)(Data.value * drained)).ToLargeString();
        wnd.txtScore.Text = ((long)(Data.scoreValue * drained)).ToLargeString();
    }
}
