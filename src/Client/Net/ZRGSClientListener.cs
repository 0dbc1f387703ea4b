namespace Client.Net;

/// <summary>The way to the game server.</summary>
public sealed partial class ZRGSClientListener
{
    static readonly Static<Outbox> s_outbox = new(static () => new());

    /// <summary>Sends a request. Without a connection it waits for one.</summary>
    public static void sendMsgByLog(_IKVProtocolStructure protocol) => s_outbox.Value.Send(protocol);

    /// <summary>From now on requests go this way, first those that have waited; null stops them again.</summary>
    public static void Connect(Action<_IKVProtocolStructure>? send) => s_outbox.Value.Connect(send);

    sealed class Outbox
    {
        readonly Queue<_IKVProtocolStructure> _waiting = [];
        Action<_IKVProtocolStructure>? _send;

        public void Send(_IKVProtocolStructure message)
        {
            if (_send == null)
                _waiting.Enqueue(message);
            else
                _send(message);
        }

        public void Connect(Action<_IKVProtocolStructure>? send)
        {
            _send = send;
            while (_send != null && _waiting.TryDequeue(out var message))
                _send(message);
        }
    }
}
