/*
 * Plays the scene in which a newly won tribe is rebuilt. setInfo fills in the text and the hero's
 * figure; btnGo, pressed by the player or called by the tutorial effect, runs the effect and the
 * rising buildings together. When that is over it tells the tutorial, marks the show as viewed,
 * refreshes the buildings and hands over to the tribe's detail page. _rebuilding holds the whole
 * run, and _show only the part in which the return button is grey.
 */
namespace Client.Features.Tribes;

[Binding("gui/game_gui.qpk", "win_tribe_levy_unlock_before")]
public sealed class GGUIMonoTribeDetailUnlockPlot : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnGo;
    public Label txtContent;
    public GGUIMonoCommonBodyTdShow monoTdShow;

    /// <summary>Hidden while the effect plays.</summary>
    public List<SceneObject> hideGoList = [];
    public long sfxId;
    public Transform sfxPosition;
}

/// <summary>The hero who has won a tribe offers to rebuild it.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndTribeDetailUnlockPlot : FullPageWnd<GGUIMonoTribeDetailUnlockPlot>
{
    [Part] GGUIWndCommonBodyTdShow monoTdShow;

    TribeInfo? _tribe;
    Scope? _rebuilding;
    bool _isPreDeal;

    /// <summary>Of the rebuilding. The player can only watch it.</summary>
    Scope? _show;

    public void setInfo(TribeInfo? tribeInfo)
    {
        _tribe = tribeInfo;
        if (tribeInfo == null || scope.IsEnded)
            return;
        wnd.txtContent.Say("#1_tribe_unlock_plot_content", tribeInfo.tribeName);
        var heroId = ClientData_PlayerTribeFirstGetShow.instance.getRebuildHeroId(tribeInfo.id);
        if (GRefdataCoreMgr.instance.heroRefCore.getRef(heroId) is { } hero)
            monoTdShow.showWnd(hero.td_show);
        else
            Log.Error($"展示大臣形象错误 id:{heroId}");
    }

    /// <summary>Rebuilds the tribe; if the window isn't seen yet, as soon as it is.</summary>
    public void dealPlayerEffect_C_SPECIAL_C_BUILD_TRIBE()
    {
        // If the window isn't shown, the tutorial step is told at once and _isPreDeal leaves the
        // start to _onShowWndQX. The run tells the same step again when it finishes.
        _isPreDeal = scope.IsEnded;
        if (_isPreDeal)
            Tell(ETutorialTriggerType.TRIGGER_AFTER_TRIBE_BUILD);
        else
            btnGo();
    }

    protected override void _onShowWndQX()
    {
        wnd.hideGoList.ShowIf(true);
        scope.GreyUnless(() => _show is not { IsEnded: false }, wnd.btnReturn);
        if (_isPreDeal)
            btnGo();
        _isPreDeal = false;
        if (Debug.IsTracing)
            Debug.Log($"【{Time.Frame}】[Tutorial] -----部族大臣治理对话出现之后，发送消息  TIRGGER_WIN_TRIBE_LEVY_UNLOCK_BEFORE 触发下一步---");
        Tell(ETutorialTriggerType.TIRGGER_WIN_TRIBE_LEVY_UNLOCK_BEFORE);
    }

    [Click]
    void btnGo()
    {
        // A second call ends the run before it, so two never play at once.
        _rebuilding?.End();
        var work = scope.Inner();
        _rebuilding = work;
        wnd.hideGoList.ShowIf(false);
        work.Run(async () =>
        {
            if (GRefdataCoreMgr.instance.sfxRefCore.getRef(wnd.sfxId) is { } effect)
            {
                using var show = _show = work.Inner();
                show.TakeStage();
                work.playUISfx(wnd.sfxId, wnd.sfxPosition);
                // The wait starts before the rebuilding and is awaited after it, so the longer one
                // decides: an effect of 3000 ms and a rebuilding of 1.6 seconds take 3 seconds
                // together.
                var end = show.Wait(effect.duration_ms / 1000.0);
                await GTDAddSceneTribeDetail.instance.Rebuild(show);
                await end;
            }
            else
                Log.Error($"获取特效表数据错误，id：{wnd.sfxId}");

            // These steps also run when the effect has no row, so that the player still reaches
            // the detail page.
            Tell(ETutorialTriggerType.TRIGGER_AFTER_TRIBE_BUILD);
            ClientData_PlayerTribeFirstGetShow.instance.setViewedTribeRebuildShow(_tribe?.id ?? 0);
            // Buildings that were loaded only now are still plots.
            GTDAddSceneTribeDetail.instance.Refresh();
            GUIAddSceneTribeDetail.instance.hideUnlockPlotAndShowTribeDetail();
        });
    }

    static void Tell(ETutorialTriggerType step) => WinMsg.SendMsg(WinMsgType.CONTROL_TUROTIAL_SETP, step);
}
