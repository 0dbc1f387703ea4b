namespace Client.Player;

/// <summary>Declares something that only this client understands and that the server keeps for the player.</summary>
[Numbered<ClientDataBase>]
[AttributeUsage(AttributeTargets.Class)]
public sealed class ClientDataAttribute(EClientData type) : Attribute
{
    public EClientData Type => type;
}

/// <summary>A small record that the server keeps as bytes, the lowest of each number first.</summary>
public abstract class ClientDataBase
{
    /// <summary>The server has told what it keeps. Nothing is saved before that, or it would be lost.</summary>
    public bool isLoaded { get; private set; }

    /// <summary>Raised when it has come, which may be after the player has entered.</summary>
    public event Action? Loaded;

    internal EClientData Type { get; set; }

    public EClientData getType() => Type;

    /// <returns>False where nothing has been kept yet, or nothing that can be read: then all is as at the start.</returns>
    public bool fromBytes(byte[]? bytes)
    {
        var isReadable = TryRead(bytes);
        isLoaded = true;
        Loaded?.Invoke();
        return isReadable;
    }

    bool TryRead(byte[]? bytes)
    {
        clear();
        if (bytes is not { Length: > 0 })
            return false;
        try
        {
            using var data = new BinaryReader(new MemoryStream(bytes));
            Read(data);
            return true;
        }
        catch (Exception fault) when (fault is EndOfStreamException or ArgumentException)
        {
            Log.Error($"The player's {Type} can't be read", fault);
            clear();
            return false;
        }
    }

    public byte[] toBytes()
    {
        using var bytes = new MemoryStream();
        using (var data = new BinaryWriter(bytes))
            Write(data);
        return bytes.ToArray();
    }

    public void saveToServer()
    {
        if (isLoaded)
            Send(new GC2GS_011_002_ReqSaveClientData((int)Type, toBytes()));
        else
            Log.Warning($"{Type} isn't saved: the server hasn't told yet what it keeps");
    }

    public abstract void clear();
    protected abstract void Read(BinaryReader data);
    protected abstract void Write(BinaryWriter data);
}

/// <summary>The same with the current player's own.</summary>
public abstract class ClientDataBase<T> : ClientDataBase where T : ClientDataBase<T>
{
    public static T instance => PlayerClientDataComponent.instance.Get<T>();
}
