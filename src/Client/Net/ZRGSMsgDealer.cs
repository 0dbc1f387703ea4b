namespace Client.Net;

/// <summary>The requests to the game server, and what came from it.</summary>
public sealed class ZRGSMsgDealer : MsgDealer
{
    static readonly Static<ZRGSMsgDealer> s_instance = new(static () => new ZRGSMsgDealer());

    public static ZRGSMsgDealer instance => s_instance.Value;

    internal OpenRequests Open { get; } = new();

    /// <summary>Begins anew, for a fresh login.</summary>
    public static void resetMsgDealer()
    {
        var last = instance;
        s_instance.Use(new ZRGSMsgDealer());
        last.Open.CloseAll();
    }
}
