namespace Client.UI;

/// <summary>Runs effects: <c>&lt;button GGUICustomMonoPlayerEffectBtn.tutorialEffectStr="C_UI_MAIN_NODE_SHOW:BAG"/&gt;</c>.</summary>
[TemplateComponent]
public sealed class GGUICustomMonoPlayerEffectBtn : CustomButton
{
    /// <summary>Effects between ";".</summary>
    public string tutorialEffectStr = "";

    /// <summary>Always met if empty.</summary>
    public string clickConditionStr = "";

    /// <summary>False for the opposite of the condition.</summary>
    public bool trueEnable = true;

    /// <summary>The key of why nothing happens; told in a box, or in passing. Without it the condition stops nothing.</summary>
    public string noticeTxt = "";
    public bool useWeakTip;

    public List<PlayerEffectSerializeInfo> playerEffectList => field ??= PlayerEffectSerializeInfo.MakeListFromString(tutorialEffectStr);
    public PlayerConditionGroupObj clickCondition => field ??= PlayerConditionGroupObj.readConditionGroupList(clickConditionStr, "custB");

    protected override void Click()
    {
        if (clickCondition.IsEnable() == trueEnable || noticeTxt == "")
            PlayerEffectSerializeInfo.dealEffect(playerEffectList);
        else if (useWeakTip)
            CenterTip.Show(noticeTxt);
        else
            Explain(noticeTxt);
    }
}
