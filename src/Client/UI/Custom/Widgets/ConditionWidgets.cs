namespace Client.UI;

public sealed class GGUIConditionDisableInfo
{
    public string conditionStr = "";

    /// <summary>False: the objects are seen while the condition doesn't hold.</summary>
    public bool isFitConditionEnable = true;

    public List<SceneObject> go = [];

    PlayerConditionGroupObj? _condition;

    public PlayerConditionGroupObj conditionGroup => getConditionGroup("condPref");

    /// <param name="err">Stands before what is wrong with the text, which is read only once.</param>
    public PlayerConditionGroupObj getConditionGroup(string err) =>
        _condition ??= PlayerConditionGroupObj.readConditionGroupList(conditionStr, err);
}

/// <summary>
/// Switches objects by conditions: <c>&lt;entry of="GGUICustomMonoConditionDisable.disableList" conditionStr="..." go="open"/&gt;</c>.
/// </summary>
[TemplateComponent]
public sealed class GGUICustomMonoConditionDisable : TemplateWidget
{
    public List<GGUIConditionDisableInfo> disableList = [];

    protected override WinMsgType[] Follows => PlayerChanges;

    protected override void Refresh()
    {
        foreach (var info in disableList)
            KVCNVCommon.setGameObjEnable(info.go, info.conditionGroup.IsEnable() == info.isFitConditionEnable);
    }
}

/// <summary>Keeps the lock on its object current, where no window does.</summary>
[TemplateComponent]
public sealed class GGUICustomMonoSimpleUnlock : TemplateWidget
{
    /// <summary>Unless it is on the same object.</summary>
    public GGUISimpleUnlockData? simpleUnlock;

    GGUISimpleUnlockDealer? _dealer;

    protected override void Refresh()
    {
        if ((simpleUnlock ?? Object.Get<GGUISimpleUnlockData>()) is { } data)
            (_dealer ??= new GGUISimpleUnlockDealer(data)).refresh();
    }

    protected override void OnDestroy() => _dealer?.discard();
}
