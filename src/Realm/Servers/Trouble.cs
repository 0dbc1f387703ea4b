namespace Realm.Servers;

public enum Break
{
    /// <summary>The client gets an error.</summary>
    Cut,
    /// <summary>Nothing comes through any more, and nobody is told.</summary>
    Freeze,
}

/// <summary>What goes wrong on the way, on demand: for tests, and to see how the game bears it.</summary>
public sealed class Trouble
{
    readonly Lock _gate = new();
    Break _break;
    long _bytesToBreak = -1;
    readonly HashSet<object> _asked = [];

    /// <summary>Seconds that everything the realm sends is late.</summary>
    public double Delay { get; set; }

    /// <summary>Connections that broke on demand.</summary>
    public int Breaks { get; private set; }

    /// <summary>Every byte comes alone.</summary>
    public bool IsDripping { get; set; }

    /// <summary>Messages that are not sent, by a part of their name.</summary>
    public List<string> Withheld { get; } = [];

    /// <summary>Messages of which only the first bytes are sent, once each.</summary>
    public List<string> Garbled { get; } = [];

    /// <summary>Breaks the connection through which the last of so many more bytes goes, whichever that is.</summary>
    public void BreakAfter(long bytes, Break how)
    {
        lock (_gate)
        {
            _bytesToBreak = bytes;
            _break = how;
        }
    }

    /// <summary>Messages that stay behind while later ones go on, by a part of their name; once each.</summary>
    public List<string> Lost { get; } = [];

    /// <summary>The server that lets nobody in; 0 for none.</summary>
    public int FullServer { get; set; }

    /// <summary>Each kind of request is refused when it comes for the first time, as if its rule had failed.</summary>
    public bool IsRefusing { get; set; }

    /// <summary>The next frame claims to be 2 GB long.</summary>
    public bool IsLying { get; set; }

    /// <summary>Ends all trouble.</summary>
    public void Mend()
    {
        BreakAfter(-1, Break.Cut);
        Delay = 0;
        IsDripping = false;
        IsLying = false;
        FullServer = 0;
        IsRefusing = false;
        Lost.Clear();
        Withheld.Clear();
        Garbled.Clear();
    }

    /// <summary>What is left of a message that is to be sent; null for nothing.</summary>
    internal byte[]? Pass(_IKVProtocolStructure message, Func<_IKVProtocolStructure, byte[]> pack)
    {
        var name = message.GetType().Name;
        if (Withheld.Exists(name.Contains))
            return null;
        var package = pack(message);
        return Garbled.Find(name.Contains) is { } garbled && Garbled.Remove(garbled) ? package[..Math.Min(3, package.Length)] : package;
    }

    /// <summary>
    /// Whether a request is refused as the first of its kind. Those of a login have been asked before the trouble begins;
    /// what the client does by itself, as connecting, saving and fetching the chat, always passes.
    /// </summary>
    internal bool Refuses(_IKVProtocolStructure request) =>
        RefusesFirst(request.GetType()) && request.getMainOrder() is not (1 or 11 or 25);

    internal bool RefusesFirst(object kind) => _asked.Add(kind) && IsRefusing;

    internal bool Loses(_IKVProtocolStructure message) => Lost.Find(message.GetType().Name.Contains) is { } name && Lost.Remove(name);

    /// <summary>How many of the bytes still come through.</summary>
    /// <param name="how">What then happens to the connection; null for nothing.</param>
    internal int Take(int bytes, out Break? how)
    {
        lock (_gate)
        {
            how = null;
            if (_bytesToBreak < 0)
                return bytes;
            if (bytes < _bytesToBreak)
            {
                _bytesToBreak -= bytes;
                return bytes;
            }
            Breaks++;
            var passing = (int)_bytesToBreak;
            _bytesToBreak = -1;
            how = _break;
            return passing;
        }
    }
}
