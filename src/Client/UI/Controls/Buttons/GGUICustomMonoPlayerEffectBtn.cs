namespace Client.UI;

/// <summary>
/// A button that does what its texts say, without a window's help:
/// <c>&lt;button GGUICustomMonoPlayerEffectBtn.tutorialEffectStr="C_UI_MAIN_NODE_SHOW:BAG"/&gt;</c>.
/// </summary>
[TemplateComponent]
public sealed class GGUICustomMonoPlayerEffectBtn : Behaviour
{
    /// <summary>What is clicked, unless it is the object itself.</summary>
    [Field] public SceneObject? Btn;

    /// <summary>Effects between ";".</summary>
    [Field] public string tutorialEffectStr = "";

    /// <summary>Always met if empty.</summary>
    [Field] public string clickConditionStr = "";

    /// <summary>False for the opposite of the condition.</summary>
    [Field] public bool trueEnable = true;

    /// <summary>The key of why nothing happens; told in a box, or in passing.</summary>
    [Field] public string noticeTxt = "";
    [Field] public bool useWeakTip;

    public List<PlayerEffectSerializeInfo> playerEffectList => field ??= PlayerEffectSerializeInfo.readEffectList(tutorialEffectStr) ?? [];
    public PlayerConditionGroupObj clickCondition => field ??= PlayerConditionGroupObj.readConditionGroupList(clickConditionStr, "custB");

    protected override void OnCreate() => (Btn.Exists() ? Btn : Object).AddMissingComponent<KVCNVEventTriggerListener>().Clicked += Click;

    void Click()
    {
        if (clickCondition.IsEnable() == trueEnable)
            PlayerEffectSerializeInfo.dealEffect(playerEffectList);
        else if (noticeTxt == "")
            return;
        else if (useWeakTip)
            CenterTip.Show(noticeTxt);
        else
            MesMgr.instance.showOneBtnMes(TextTranslate.instance.getLanguage(noticeTxt), TextTranslate.instance.getLanguage("#1_ok"));
    }
}
