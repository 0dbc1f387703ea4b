namespace Realm.Cdn;

/// <summary>What goes wrong on demand: for tests, and to see how the game bears it.</summary>
public sealed class CdnTrouble
{
    readonly Lock _gate = new();
    long _bytesToCut = -1;

    /// <summary>Every request is cut off.</summary>
    public bool IsDown { get; set; }

    /// <summary>How late each answer comes.</summary>
    public TimeSpan Delay { get; set; }

    /// <summary>One byte of each file whose path holds this text is sent wrong; null for none.</summary>
    public string? Garbled { get; set; }

    /// <summary>Connections that were cut on demand.</summary>
    public int Cuts { get; private set; }

    /// <summary>Of all files.</summary>
    public long SentBytes { get; private set; }

    /// <summary>Cuts the connection through which the last of so many more bytes goes, whichever that is.</summary>
    public void CutAfter(long bytes)
    {
        lock (_gate)
            _bytesToCut = bytes;
    }

    /// <summary>How many of the bytes still come through, and whether the connection ends then.</summary>
    internal (int Passing, bool IsCut) Take(int bytes)
    {
        lock (_gate)
        {
            var isCut = _bytesToCut >= 0 && bytes >= _bytesToCut;
            var passing = isCut ? (int)_bytesToCut : bytes;
            _bytesToCut = _bytesToCut < 0 || isCut ? -1 : _bytesToCut - bytes;
            Cuts += isCut ? 1 : 0;
            SentBytes += passing;
            return (passing, isCut);
        }
    }

    internal byte[] Garble(string path, byte[] content)
    {
        if (Garbled == null || !path.Contains(Garbled) || content.Length == 0)
            return content;
        content = [.. content];
        content[content.Length / 2] ^= 1;
        return content;
    }
}
