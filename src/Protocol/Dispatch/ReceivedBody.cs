namespace Protocol;

/// <summary>Whoever received a message. A handler that answers gets to its connection through it.</summary>
public interface _IKVProtocolDealer;

/// <summary>Whoever received a request and can answer it.</summary>
public interface IAnswers : _IKVProtocolDealer
{
    void Answer(_IKVProtocolStructure message);
}

/// <summary>One message on its way to its handler.</summary>
public sealed class ReceivedBody(KVBasicProtocolDispather dispatcher, _IKVProtocolDealer dealer, KVProtocolBuf buf)
{
    public _IKVProtocolDealer Dealer => dealer;

    /// <summary>Null until it has been read.</summary>
    internal _IKVProtocolStructure? Message { get; private set; }

    /// <summary>Fills the message. Damaged bytes end the handling here, so that no handler meets half a message.</summary>
    public T Read<T>(T message) where T : class, _IKVProtocolStructure
    {
        message.readPackage(buf);
        Message = message;
        dispatcher.OnReceived(message);
        return message;
    }

    public void Answer(_IKVProtocolStructure message) => ((IAnswers)dealer).Answer(message);
}
