namespace Client.Rules;

/// <summary>Where the groups of effects would stand; the game doesn't load them.</summary>
public static class PTBSOTutorialEffectGroupRefSet
{
    public const string assetPath = "refdata/game_refdata.qpk", objName = "tutorial_eff_group";
}

public sealed class PTBTutorialEffectGroupRef
{
    public long id;
    public List<PTBTutorialEffectGroupItemRef?>? group_item_list;

    public long _refId => id;

    public void init() => group_item_list?.ForEach(static item => item?.tryInit());

    /// <summary>Effects are only read, so there is nothing to run.</summary>
    public void dealAutoTutorialEffect(int maxCount) { }
}

/// <summary>Effects, and the condition for them. Both texts are read once, when either is first needed.</summary>
public sealed class PTBTutorialEffectGroupItemRef
{
    (List<PTBTutorialEffectSerializeInfo>? Effects, PTBTutorialConditionGroupObj? Condition)? _read;

    public string tutorialEffectStr = "";
    public string conditionStr = "";

    public List<PTBTutorialEffectSerializeInfo>? tutorialEffectList => Read().Effects;
    public PTBTutorialConditionGroupObj? condition => Read().Condition;

    public void tryInit() => Read();

    (List<PTBTutorialEffectSerializeInfo>? Effects, PTBTutorialConditionGroupObj? Condition) Read() =>
        _read ??= (
            PTBTutorialEffectSerializeInfo.readEffectList(tutorialEffectStr),
            PTBTutorialConditionGroupObj.readConditionGroupList(conditionStr, "teg"));
}
