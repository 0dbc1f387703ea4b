/*
 * Shows the bar of feats with its reward above the list of achievements. The two halves are
 * refreshed apart: feats when that currency changes or a reward is gained, the list when
 * PlayerAchieveComponent tells of a changed achievement. Buttons only send requests or open the
 * preview; what they bring about comes back through those messages.
 */
namespace Client.Features.Quests;

[Binding("gui/game_gui.qpk", "quests_page_achievement")]
public sealed class GGUIMonoQuestsAchievementPage : _A_GGUI_BasicUIWndMono
{
    /// <summary>They show the next reward, too, also while it can be claimed.</summary>
    public SceneObject btnPreview, btnFeatMedal;
    public Label txtFeatDesc, txtFeatProgress;
    public Slider sldFeat;
    public SceneObject btnCheckReward, btnRecieve;
    /// <summary>Once every reward for feats has been taken.</summary>
    public List<SceneObject> goFeatHideList = [], goFeatShowList = [];
    public _TKVCNVMonoGridWnd<GGUIMonoAchievementItem> monoAchieveGrid;
}

/// <summary>The achievements under the bar of the feats that they give. One of them may be unfolded into its steps.</summary>
[Window]
public sealed partial class GGUIWndQuestsAchievementPage : _A_GGUI_PrefabSubWnd<GGUIMonoQuestsAchievementPage>
{
    [Part(Selects = Selects.OneOrNone)] Grid<AchieveInfo, GGUIWndAchievementItem> monoAchieveGrid;

    protected override void _onWndInitDoneQX() => monoAchieveGrid.Details<GGUIWndAchievementItemDetailBar>();

    protected override void _onShowWndQX()
    {
        var achievements = PlayerAchieveComponent.instance;
        // One judging tells a change for each step it touches, so Changed only asks for a redraw
        // and OnceAFrame joins the requests of a frame into one.
        var list = new OnceAFrame(scope, () => _refreshAchieve(AchieveInfo.AchieveSortRefresh));
        achievements.onAchieveChanged += Changed;
        // The component outlives this window, so the handler has to be taken off when the scope
        // ends; otherwise a closed page would go on being redrawn.
        scope.Token.Register(() => achievements.onAchieveChanged -= Changed);
        _refreshFeats();
        // The first drawing sorts by the answers already held, which spares judging every
        // achievement during the sort; redraws after a change judge anew.
        _refreshAchieve(AchieveInfo.AchieveSortNoRefresh);

        void Changed(AchieveInfo achievement) => list.Ask();
    }

    [Listen(WinMsgType.ON_PLAYER_RES_CHANGE)]
    void _onResChange(ECurrency currency)
    {
        if (currency == ECurrency.FEATS)
            _refreshFeats();
    }

    [Listen(WinMsgType.ON_GAIN_FEAT_STEP_REWARD)]
    void _refreshFeats()
    {
        var next = PlayerAchieveComponent.NextFeatReward;
        var feats = ZRPlayer.instance.feats;
        // With no reward left the two lists of objects change places, and the rest of the bar is
        // left as it is.
        QuestCaptions.Either(next == null, wnd.goFeatShowList, wnd.goFeatHideList);
        if (next == null)
            return;
        wnd.txtFeatDesc.Say("#1_player_feat_point", next.feats);
        wnd.txtFeatProgress.Say("#1_func_unlock_progress_num", feats.ToLargeString(), next.feats.ToLargeString());
        // 30 feats of 120 give 0.25. The lower bound of 1 keeps a reward that asks for 0 feats
        // from dividing by zero.
        wnd.sldFeat.Value = (float)feats / Math.Max(1, next.feats);
        // Exactly one of the two buttons is visible: claim when the feats suffice, look when they
        // don't.
        wnd.btnRecieve.Active = feats >= next.feats;
        wnd.btnCheckReward.Active = !wnd.btnRecieve.Active;
    }

    void _refreshAchieve(Comparison<AchieveInfo> order)
    {
        // An unfolded achievement is folded again once its reward can be claimed.
        if (monoAchieveGrid.Selected is { } unfolded && unfolded.isCanDone())
            monoAchieveGrid.Deselect(unfolded);
        // Without an enabled step there would be nothing to draw in the line.
        var current = PlayerAchieveComponent.instance.Achievements.Where(static one => one.CurStepInfo != null);
        monoAchieveGrid.Show(current.Order(Comparer<AchieveInfo>.Create(order)));
    }

    [Chosen(nameof(monoAchieveGrid))]
    void Unfolded(AchieveInfo achievement) => monoAchieveGrid.smoothMoveToItemTop(monoAchieveGrid.IndexOf(achievement));

    [Click, Click("btnPreview"), Click("btnFeatMedal")] void btnCheckReward() => new GQueueQuestsAchievementBox().Open();

    [Click] void btnRecieve() => PlayerInfoComponent.instance.reqGainFeatStepReward(PlayerInfoComponent.instance.getCurFeatStepReward());
}
