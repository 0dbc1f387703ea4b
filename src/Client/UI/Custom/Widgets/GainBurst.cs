namespace Client.UI;

/// <summary>Lets what the player gains of a currency burst out of its object and fly to where it is counted.</summary>
[TemplateComponent]
public sealed class GainBurst : Behaviour
{
    public ECurrency currency = ECurrency.GOLD;
    public EParticleType particleType = EParticleType.GOLD;
    public int count = 20;
    public UIRect? target;

    protected override void OnEnable() => WinMsg.RegisterMsg(WinMsgType.ON_PLAYER_RES_CHANGE, Hear);
    protected override void OnDisable() => WinMsg.UnregisterMsg(WinMsgType.ON_PLAYER_RES_CHANGE, Hear);

    void Hear(object?[] arguments)
    {
        if (arguments is [ECurrency changed, long old, long now] && changed == currency && now > old && target != null)
            GUIAddSceneBurstParticle.instance.showBurstParticle(
                particleType, count, Rect, target, flyDone: _ => WinMsg.SendMsg(WinMsgType.ON_RESBAR_SCALE_CURRENCY_ICON, currency));
    }
}
