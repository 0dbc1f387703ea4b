namespace Client.Net;

/// <summary>The game server's messages, but for those of the session itself: main order 1 has a dispatcher of its own.</summary>
public sealed class ZRGSProtocolDispather(Registry registry) : ClientDispatcher(registry, Route.GS2GC, static mainOrder => mainOrder != 1)
{
    static readonly Static<ZRGSProtocolDispather> s_instance = new(static () => new(Declared.Registry));

    public static ZRGSProtocolDispather instance => s_instance.Value;

    /// <summary>Lets others answer than the declared handlers.</summary>
    public static void Use(Registry handlers) => s_instance.Use(new(handlers));

    protected override void OnUnhandled(byte mainOrder, byte subOrder, ReceivedBody body)
    {
        if (!IsDropped(mainOrder, subOrder))
            base.OnUnhandled(mainOrder, subOrder, body);
    }

    protected override void OnUnreadable(_IKVProtocolDealer dealer, byte mainOrder, byte subOrder) =>
        DoWithout(dealer, mainOrder, subOrder, ZRGSMsgDealer.instance.Open.Find(mainOrder, subOrder));

    protected override void OnDealt(byte mainOrder, byte subOrder, _IKVProtocolStructure? message)
    {
        var open = ZRGSMsgDealer.instance.Open;
        open.Close(open.Find(mainOrder, subOrder), (message?.Error ?? 0) == 0);
    }

    /// <summary>
    /// An answer that can't be read, or never comes, is one with an error, so that whoever waits for it goes on. One that can't hold
    /// an error only tells something, and is asked for once more.
    /// </summary>
    internal void DoWithout(_IKVProtocolDealer dealer, byte mainOrder, byte subOrder, OpenRequest? request)
    {
        if (MessageGroup.NewRefusal(Declared.Registry, Route, mainOrder, subOrder, ServerError.AnswerLost, request?.Request) is { } refusal)
            DealProtocol(dealer, refusal.makeFullPackage());
        else if (request is { IsRepeated: false, Request: not GC2GS_004_002_ReqGmCommand })
            ZRGSClientListener.Post(request.Request).IsRepeated = true;
        ZRGSMsgDealer.instance.Open.Close(request, false);
    }

    /// <summary>Comes in place of an answer that can't hold an error.</summary>
    [Handles]
    internal static void OnClosed(GS2GC_003_055_OnNotityProtoClosed message)
    {
        var open = ZRGSMsgDealer.instance.Open;
        open.Close(open.Find(message.mainId, message.subId), false);
    }

    /// <summary>What the server may send, but this client has no use for: not even for its error code.</summary>
    static bool IsDropped(byte mainOrder, byte subOrder) => (mainOrder, subOrder)
        is (2, (>= 18 and <= 23) or 37 or 48) or (3, 14 or 54 or 59) or (4, 3 or 9 or 22 or 23 or 59) or (7, 73) or (8, 61)
        or (21, 21) or (23, 67) or (24, 56) or (48, 3 or 50) or (9 or 14 or 46 or 51 or 54, _);
}
