namespace Client.UI;

public sealed class GGUIRemoteEffectPrefabInfo : GGUISubPrefabInfo
{
    /// <summary>Of the table of effects that the server does.</summary>
    public long remoteEffectId;
}

/// <summary>Shows templates whose effect the player could have now. It looks when it comes into sight, not later.</summary>
[TemplateComponent]
public sealed class GGUICustomMonoRemoteEffectPrefab : SubPrefabSlot<GGUIRemoteEffectPrefabInfo>
{
    protected override int Limit => Math.Max(1, maxLoadCount);

    protected override bool IsWanted(GGUIRemoteEffectPrefabInfo info) =>
        GRefdataCoreMgr.instance.remoteEffectMap.getRef(info.remoteEffectId) is { } row
        && row.client_condition.IsEnable() && ZRGCommon.isItemEnough(row.cost_item_list);
}
