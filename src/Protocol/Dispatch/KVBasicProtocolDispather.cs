namespace Protocol;

/// <summary>Finds the handler of each message that arrives on one route.</summary>
public abstract class KVBasicProtocolDispather
{
    readonly SubDealer?[]?[] _dealers = new SubDealer?[256][];

    /// <param name="takes">The main orders that are dealt with here; all of them when left out.</param>
    protected KVBasicProtocolDispather(Registry registry, Route route, Func<byte, bool>? takes = null)
    {
        Route = route;
        foreach (var (number, dealer) in registry.Numbered<SubDealer>())
        {
            var (main, sub) = ((byte)(number >> 8), (byte)number);
            if (number >> 16 == (long)route && takes?.Invoke(main) != false)
                (_dealers[main] ??= new SubDealer?[256])[sub] = dealer;
        }
    }

    protected Route Route { get; }

    /// <summary>True when the message has a handler, and that ran to its end.</summary>
    public bool DealProtocol(_IKVProtocolDealer dealer, byte[] msg)
    {
        if (msg.Length < 2)
        {
            OnFault("Reading Protocol: Error!", new ProtocolException($"a message of {msg.Length} bytes"));
            return false;
        }
        var buf = new KVProtocolBuf(msg);
        var (main, sub) = (buf.get(), buf.get());
        var handler = _dealers[main]?[sub];
        var body = new ReceivedBody(this, dealer, buf);
        try
        {
            if (handler == null)
                OnUnhandled(main, sub, body);
            else
                handler.Deal(body);
        }
        catch (Exception fault)
        {
            OnFault(body.Message != null ? $"Handling Protocol: {main} - {sub}" : $"Reading Protocol: {main} - {sub} Error!", fault);
            handler = null;
            if (body.Message == null)
            {
                OnUnreadable(dealer, main, sub);
                return false;
            }
        }
        OnDealt(main, sub, body.Message);
        return handler != null;
    }

    /// <summary>No handler gets the message.</summary>
    protected virtual void OnUnreadable(_IKVProtocolDealer dealer, byte mainOrder, byte subOrder) { }

    /// <summary>The message is done with. Null where there was no need to read it.</summary>
    protected virtual void OnDealt(byte mainOrder, byte subOrder, _IKVProtocolStructure? message) { }

    /// <summary>Nobody takes the message.</summary>
    protected virtual void OnUnhandled(byte mainOrder, byte subOrder, ReceivedBody body) { }

    protected abstract void OnFault(string where, Exception fault);

    /// <summary>Sees each message before its handler does.</summary>
    protected internal virtual void OnReceived(_IKVProtocolStructure message) { }
}
