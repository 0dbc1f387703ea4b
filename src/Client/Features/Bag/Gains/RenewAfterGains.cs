namespace Client.Features.Bag;

/// <summary>
/// The button pays. Whoever taps away what it has brought has to see it before it can be meant again:
/// <c>&lt;stack id="btnBuy" add="Button RenewAfterGains" Button.IsForGood="true"/&gt;</c>.
/// </summary>
[TemplateComponent]
public sealed class RenewAfterGains : Behaviour
{
    protected override void OnEnable() => WinMsg.RegisterMsg(WinMsgType.ON_WINDOW_HIDE, Renew);
    protected override void OnDisable() => WinMsg.UnregisterMsg(WinMsgType.ON_WINDOW_HIDE, Renew);

    void Renew(object?[] told)
    {
        if (told is ["win_get_reward"])
            Button.Renew(Transform);
    }
}
