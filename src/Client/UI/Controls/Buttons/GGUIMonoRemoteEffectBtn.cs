namespace Client.UI;

/// <summary>Asks the server for an effect of the table.</summary>
[TemplateComponent]
public sealed class GGUIMonoRemoteEffectBtn : CustomButton
{
    public long remoteEffectId;

    public RemoteEffectRefObj? remoteEffect => GRefdataCoreMgr.instance.remoteEffectMap.getRef(remoteEffectId);

    protected override void Click() => RemoteEffects.Ask(remoteEffectId);
}
