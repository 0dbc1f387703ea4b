using Client.Features.Alliance;

namespace Client.Features.Explore;

public sealed class GGUIMonoAllianceExploreStatusGoShow
{
    public EAllianceExploreState state;
    public List<SceneObject> goList = [];
}

/// <summary>What several windows of the expeditions show alike.</summary>
public static class ExploreCaptions
{
    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    public static AllianceExploreLevelRefObj? Level(long level) => Tables.allianceExploreLevelCore.getRef(level);
    public static string LevelName(long level) => Level(level)?.explore_name ?? "";

    public static List<ItemShowData> Preview(this AllianceExploreLevelRefObj row) =>
        Tables.rewardMap.getRef(row.standard_reward_id)?.getPreviewItemList() ?? [];

    /// <summary>Shows the groups of the state. All others are hidden before, since an object may stand in several.</summary>
    public static void Show(this List<GGUIMonoAllianceExploreStatusGoShow> groups, EAllianceExploreState state)
    {
        groups.ForEach(static group => group.goList.ShowIf(false));
        groups.FindAll(group => group.state == state).ForEach(static group => group.goList.ShowIf(true));
    }

    /// <param name="key">Takes the blessing's strength; the blessing's own sentence without one.</param>
    public static void SayBlessing(this Label label, EAllianceBlessType type, string? key = null)
    {
        if (GGUIWndAllianceExploreBlessDialog.getCurBlessDesc(type) is { } row)
            label.Say(key ?? row.effect_desc_cur, row.effect_desc_args);
    }

    public static string Sentence(this Common_AllianceAttackResult raid) =>
        Text("#1_attack_team_success_msg", raid.targetAllianceName.AsTyped(), LevelName(raid.targetExploreLevel), Hundredths(raid.hurtPer));

    /// <summary>
    /// Shows how long the expedition has been out, or how long it needs to come home. It ends one that is home without
    /// waiting for the server.
    /// </summary>
    public static void FollowClock(this Label label, Scope scope, Func<AllianceExploreInfo?> shown)
    {
        long? written = null;
        Tick();
        scope.EveryFrame(Tick);

        void Tick()
        {
            if (shown() is not { AllianceExploreState: >= EAllianceExploreState.HAS_OPEN and <= EAllianceExploreState.BACK } info)
                return;
            var isBack = info.AllianceExploreState == EAllianceExploreState.BACK;
            var seconds = isBack ? info.BackRemainTime.LeftSeconds : info.ContinueSeconds;
            if (seconds != written)
            {
                written = seconds;
                label.Text = TimeUtil.SecondsToTime_hms(written.Value);
            }
            if (isBack && info.BackRemainTime.IsOver)
                info.AllianceExploreState = EAllianceExploreState.END;
        }
    }
}
