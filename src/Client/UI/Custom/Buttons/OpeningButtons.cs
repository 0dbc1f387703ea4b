namespace Client.UI;

/// <summary>Opens the rules of a window: <c>&lt;rules title="#..." content="#..."/&gt;</c>.</summary>
[TemplateComponent]
public sealed class GGUICustomMonoOpenRuleWndBtn : CustomButton
{
    public string txtTitleKey = "", txtContentKey = "";

    protected override void Click() => new GUIQueueAddNodeRule(txtTitleKey, txtContentKey).Open();
}

/// <summary>Opens a page of the web in the player's browser.</summary>
[TemplateComponent]
public sealed class GGUICustomMonoOpenUrlBtn : CustomButton
{
    public string url = "";

    protected override void Click() => WebAddress.Open(url);
}

/// <summary>From the least score to below the other.</summary>
public sealed class GGUICustomActivityOpenScoreRewardMono
{
    public long minScore, maxScore, rewardId;
}

/// <summary>Shows the reward that the player's best score in an activity stands for.</summary>
[TemplateComponent]
public sealed class GGUICustomMonoActivityOpenScoreRewardWndBtn : CustomButton
{
    public long activityId;
    public List<GGUICustomActivityOpenScoreRewardMono> rewardList = [];

    protected override void Click()
    {
        var score = ZRGCommon.getItemCount(EItemType.ACTIVITY_RANK_SCORE, activityId);
        if (rewardList.Find(one => one.minScore <= score && score < one.maxScore) is { rewardId: not 0 and var reward })
            ActivityReaders.instance.ShowScoreReward(reward);
    }
}
