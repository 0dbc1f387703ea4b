/*
 * Plays a second player over a bare connection. Once logged in it sends the reconnect info; after
 * that, requests go out in numbered wrappers, and what comes in is unwrapped and put in two lists,
 * the whole history and what nobody has awaited yet. Waiting is left to the caller's delegate,
 * which has to let the connection work until the condition holds.
 */
using Protocol;
using Realm.Core;

namespace Tests;

/// <summary>A second player: no client, only the messages that go to the game server and come from it.</summary>
public sealed class Guest(PTBLS2GC_001_002_EnterGameRes admission, Players players, Action<Func<bool>> until, string facts = "")
    : _AKVBasicClient(admission.gateServerIp!, admission.gateServerPort, 0, admission.accountId!, admission.checkCode, facts)
{
    readonly List<byte[]> _unread = [];
    int _sent;

    /// <summary>All messages since the login.</summary>
    public List<byte[]> Heard { get; } = [];

    public Player There => players.Of(long.Parse(admission.accountId!), admission.serverId);

    public void Send(_IKVProtocolStructure request) => sendMes(new GC2GS_001_022_SendSerializeMsg(++_sent, request.makeFullPackage()));

    /// <summary>Takes the oldest answer or push of that kind, and waits for one if there is none.</summary>
    public T Await<T>() where T : _IKVProtocolStructure, new()
    {
        until(() => _unread.Exists(Is<T>));
        var package = _unread.Find(Is<T>)!;
        // Arrays compare by reference, so this takes out the very package found, not another with
        // equal bytes.
        _unread.Remove(package);
        return Read<T>(package);
    }

    /// <summary>
    /// Await takes the oldest unread package of the kind, so earlier ones have to be taken first if
    /// the result is to answer this request.
    /// </summary>
    public T Ask<T>(_IKVProtocolStructure request) where T : _IKVProtocolStructure, new()
    {
        Send(request);
        return Await<T>();
    }

    public override void receiveMes(byte[] mes)
    {
        // An unwrapped package begins with its own two order bytes, so Is and Read treat it like
        // one that came bare.
        Heard.Add(Is<GS2GC_001_022_SendSerializeMsg>(mes) ? Read<GS2GC_001_022_SendSerializeMsg>(mes).msg! : mes);
        _unread.Add(Heard[^1]);
    }


    public override void LoginSuc(string? customRetMsg) => sendMes(new GC2GS_001_020_ReconnectInfo());
    public override void InitFail() { }
    public override void ConnectFail() { }
    public override void LoginFail() { }
    public override void Disconnect(DisconnectReason reason) { }
    protected override bool _onInitConnection() => true;

    static bool Is<T>(byte[] package) where T : _IKVProtocolStructure, new() =>
        new T() is var kind && package[0] == kind.getMainOrder() && package[1] == kind.getSubOrder();

    static T Read<T>(byte[] package) where T : _IKVProtocolStructure, new()
    {
        var message = new T();
        message.readPackage(package[2..]);
        return message;
    }
}
