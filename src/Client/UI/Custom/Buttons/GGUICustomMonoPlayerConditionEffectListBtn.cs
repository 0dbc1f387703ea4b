namespace Client.UI;

public sealed class GGUIMonoPlayerConditionEffectInfo
{
    public string tutorialEffectStr = "", clickConditionStr = "";

    public List<PlayerEffectSerializeInfo> playerEffectList => field ??= PlayerEffectSerializeInfo.MakeListFromString(tutorialEffectStr);
    public PlayerConditionGroupObj clickCondition => field ??= PlayerConditionGroupObj.readConditionGroupList(clickConditionStr, "custLB");

    /// <returns>False if its condition doesn't hold.</returns>
    public bool dealEffect()
    {
        if (!clickCondition.IsEnable())
            return false;
        PlayerEffectSerializeInfo.dealEffect(playerEffectList);
        return true;
    }
}

/// <summary>Runs the first effects whose conditions hold, or tells that there are none.</summary>
[TemplateComponent]
public sealed class GGUICustomMonoPlayerConditionEffectListBtn : CustomButton
{
    public List<GGUIMonoPlayerConditionEffectInfo> dealPlayerEffectList = [];

    /// <summary>How many at most. With 0 the first decides: if it holds, all that hold are run.</summary>
    public int maxDealEffect;

    public string noticeTxt = "";

    protected override void Click()
    {
        var done = 0;
        foreach (var info in dealPlayerEffectList)
        {
            if (info.dealEffect())
                done++;
            if (done == maxDealEffect)
                break;
        }
        if (done == 0)
            Explain(noticeTxt);
    }
}
