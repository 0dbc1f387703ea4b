namespace Client.UI;

public sealed class GGUIConditionPrefabInfo : GGUISubPrefabInfo
{
    public PlayerConditionGroupObj conditionStr = new();
}

/// <summary>Shows templates as long as their conditions hold.</summary>
public sealed class GGUICustomMonoConditionPrefab : SubPrefabSlot<GGUIConditionPrefabInfo>
{
    protected override bool IsWanted(GGUIConditionPrefabInfo info) => info.conditionStr.IsEnable();

    protected override void OnEnable()
    {
        WinMsg.RegisterMsgAct(WinMsgType.CUSTOM_RELOAD, Refresh);
        base.OnEnable();
    }

    protected override void OnDisable()
    {
        WinMsg.UnregisterMsgAct(WinMsgType.CUSTOM_RELOAD, Refresh);
        base.OnDisable();
    }
}
