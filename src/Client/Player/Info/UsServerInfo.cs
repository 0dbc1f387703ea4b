namespace Client.Player;

/// <summary>The server that the player is on, with the figures that all its players share.</summary>
public sealed class UsServerInfo
{
    Common_UsInfo _info = new();

    /// <summary>Told the old value and the new one.</summary>
    public Action<EUsParam, long, long>? onUsParamChged { get; set; }

    public void setInfo(Common_UsInfo info) => _info = info;

    public Common_UsParam? lookupParam(EUsParam param) => _info.usParams?.Find(one => one.eParam == param);

    /// <summary>0 for what the server hasn't told.</summary>
    public long getParam(EUsParam param) => lookupParam(param)?.value ?? 0;

    /// <summary>Changes a figure, if the server told it at the login.</summary>
    public void updateParam(EUsParam param, long value)
    {
        if (lookupParam(param) is not { } one || one.value == value)
            return;
        var old = one.value;
        one.value = value;
        onUsParamChged?.Invoke(param, old, value);
    }
}
