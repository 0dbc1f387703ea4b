namespace Protocol;

/// <summary>A message or record; the generated half of its class implements it.</summary>
public interface _IKVProtocolStructure
{
    byte getMainOrder();
    byte getSubOrder();

    /// <summary>The code with which the server refuses; 0 for success, and for a message that has no such code.</summary>
    int Error => 0;

    /// <summary>The exact size of the body.</summary>
    int GetBufSize();

    /// <summary>Writes the body.</summary>
    void PutUnzipBuf(KVProtocolBuf buf);

    /// <summary>Reads the body.</summary>
    void ReadUnzipBuf(KVProtocolBuf buf);
}

/// <summary>What every message and record can do. A package is the body; a full package has the two orders before it.</summary>
public static class ProtocolStructure
{
    public static int GetFullPackBufSize(this _IKVProtocolStructure message) => message.GetBufSize() + 2;

    public static byte[] makeFullPackage(this _IKVProtocolStructure message)
    {
        var buf = new KVProtocolBuf(new byte[message.GetFullPackBufSize()]);
        message.makeFullPackage(buf);
        return buf.getBuf();
    }

    public static void makeFullPackage(this _IKVProtocolStructure message, KVProtocolBuf? buf)
    {
        if (buf == null)
            return;
        buf.put(message.getMainOrder());
        buf.put(message.getSubOrder());
        message.makePackage(buf);
    }

    public static byte[] makePackage(this _IKVProtocolStructure message)
    {
        var buf = new KVProtocolBuf(new byte[message.GetBufSize()]);
        message.makePackage(buf);
        return buf.getBuf();
    }

    /// <exception cref="ProtocolException">A text or list is too long for the form.</exception>
    public static void makePackage(this _IKVProtocolStructure message, KVProtocolBuf buf)
    {
        try
        {
            message.PutUnzipBuf(buf);
        }
        catch (ProtocolException fault)
        {
            throw fault.In(message);
        }
    }

    public static void readPackage(this _IKVProtocolStructure message, byte[] body) => message.readPackage(new KVProtocolBuf(body));

    /// <summary>Fields that an older peer doesn't send yet keep their defaults.</summary>
    /// <exception cref="ProtocolException">The body is damaged; the message is then half filled.</exception>
    public static void readPackage(this _IKVProtocolStructure message, KVProtocolBuf buf)
    {
        try
        {
            message.ReadUnzipBuf(buf);
        }
        catch (ProtocolException fault)
        {
            throw fault.In(message);
        }
    }
}
