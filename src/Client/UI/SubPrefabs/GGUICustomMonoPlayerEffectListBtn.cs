namespace Client.UI;

/// <summary>Effects of the table kind, and when they happen.</summary>
public sealed class GGUIAutoPlayerEffectInfo
{
    public PlayerConditionGroupObj condition = new();
    public List<PlayerEffectSerializeInfo> playerEffectList = [];
}

/// <summary>Runs effects by itself when it comes into sight: those whose conditions hold.</summary>
[TemplateComponent]
public sealed class GGUICustomMonoPlayerEffectListBtn : Binding
{
    public List<GGUIAutoPlayerEffectInfo> autoPlayerEffectList = [];

    /// <summary>How many of them at most; 0 for all.</summary>
    public int maxCount;

    protected override void OnEnable() => QXTask.doInNextUpdate(() =>
    {
        if (!IsRunning)
            return;
        // What one does may decide about the next.
        var left = maxCount > 0 ? maxCount : int.MaxValue;
        foreach (var info in autoPlayerEffectList)
            if (left > 0 && info.condition.IsEnable())
            {
                left--;
                PlayerEffectSerializeInfo.dealEffect(info.playerEffectList);
            }
    });
}
