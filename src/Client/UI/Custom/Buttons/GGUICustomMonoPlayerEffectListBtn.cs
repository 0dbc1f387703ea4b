namespace Client.UI;

/// <summary>Effects, and when they happen.</summary>
public sealed class GGUIAutoPlayerEffectInfo
{
    public string playerEffectStr = "", conditionStr = "";

    public List<PlayerEffectSerializeInfo> playerEffectList => field ??= PlayerEffectSerializeInfo.MakeListFromString(playerEffectStr);
    public PlayerConditionGroupObj condition => field ??= PlayerConditionGroupObj.readConditionGroupList(conditionStr, "custB");
}

/// <summary>Runs effects by itself when it comes into sight: those whose conditions hold.</summary>
[TemplateComponent]
public sealed class GGUICustomMonoPlayerEffectListBtn : TemplateWidget
{
    public List<GGUIAutoPlayerEffectInfo> autoPlayerEffectList = [];

    /// <summary>How many of them at most; 0 for all.</summary>
    public int maxCount;

    protected override void Refresh()
    {
        // What one does may decide about the next.
        var left = maxCount > 0 ? maxCount : int.MaxValue;
        foreach (var info in autoPlayerEffectList)
            if (left > 0 && info.condition.IsEnable())
            {
                left--;
                PlayerEffectSerializeInfo.dealEffect(info.playerEffectList);
            }
    }
}
