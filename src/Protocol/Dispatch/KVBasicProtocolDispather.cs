namespace Protocol;

/// <summary>Finds the handler of each message that arrives on one route.</summary>
public abstract class KVBasicProtocolDispather
{
    readonly SubDealer?[]?[] _dealers = new SubDealer?[256][];

    /// <param name="takes">The main orders that are dealt with here; all of them when left out.</param>
    protected KVBasicProtocolDispather(Registry registry, Route route, Func<byte, bool>? takes = null)
    {
        foreach (var (number, dealer) in registry.Numbered<SubDealer>())
        {
            var (main, sub) = ((byte)(number >> 8), (byte)number);
            if (number >> 16 == (long)route && takes?.Invoke(main) != false)
                (_dealers[main] ??= new SubDealer?[256])[sub] = dealer;
        }
    }

    /// <summary>True when the message has a handler, and that ran to its end.</summary>
    public bool DealProtocol(_IKVProtocolDealer dealer, byte[] msg)
    {
        var buf = new KVProtocolBuf(msg);
        var (main, sub) = (buf.get(), buf.get());
        if (_dealers[main]?[sub] is not { } handler)
            return false;
        var body = new ReceivedBody(this, dealer, buf);
        try
        {
            handler.Deal(body);
            return true;
        }
        catch (Exception fault)
        {
            OnFault(body.IsRead ? $"Handling Protocol: {main} - {sub}" : $"Reading Protocol: {main} - {sub} Error!", fault);
            return false;
        }
    }

    protected abstract void OnFault(string where, Exception fault);

    /// <summary>Sees each message before its handler does.</summary>
    protected internal virtual void OnReceived(_IKVProtocolStructure message) { }
}
