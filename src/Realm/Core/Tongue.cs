namespace Realm.Core;

/// <summary>A language that players read. What is sent to them is written in it.</summary>
public sealed class Tongue
{
    readonly KVProtocolBuf _buf;
    readonly LocalRealm _realm;
    readonly bool _isChinese;

    internal Tongue(LocalRealm realm, bool isChinese)
    {
        _realm = realm;
        _isChinese = isChinese;
        _buf = new() { Wording = Say };
    }

    /// <summary>The text with each <see cref="Phrase"/> in words.</summary>
    public string Say(string text) => _realm.Tables.Read(text, _isChinese);

    /// <summary>The text as it was, where somebody has only sent back how it reads.</summary>
    public string Keep(string text, string typed) => Say(text) == typed ? text : typed;

    internal byte[] Pack(_IKVProtocolStructure record) => Write(record.makePackage);

    /// <summary>Private lines go as they are: clients keep them, and read them in whatever language the player has by then.</summary>
    internal byte[] PackWhole(_IKVProtocolStructure message) =>
        message is GS2GC_036_050_OnRecMsg ? message.makeFullPackage() : Write(message.makeFullPackage);

    /// <summary>For a record that is packed already.</summary>
    internal List<byte> PackAnew<T>(List<byte> package) where T : _IKVProtocolStructure, new() => [.. Pack(ChatBytes.Read<T>(package))];

    byte[] Write(Action<KVProtocolBuf> write)
    {
        _buf.resetPosition();
        write(_buf);
        return _buf.Written.ToArray();
    }
}
