namespace Client.Player;

/// <summary>What this client keeps on the server. Features declare their own, see <see cref="ClientDataAttribute"/>.</summary>
[PlayerComponent(EPlayerCompType.CLIENT_DATA, "clientDataComp")]
public sealed partial class PlayerClientDataComponent : _AZRBasicPlayerComponent
{
    readonly List<ClientDataBase> _records = [];

    public PlayerClientDataComponent()
    {
        foreach (var (number, maker) in Declared.Registry.Numbered<Maker<ClientDataBase>>())
        {
            var record = maker.Make();
            record.Type = (EClientData)number;
            _records.Add(record);
        }
    }

    public T Get<T>() where T : ClientDataBase => _records.OfType<T>().First();

    protected override void _dealInit()
    {
        foreach (var record in _records)
            ZRGSClientListener.sendMsgByLog(new GC2GS_011_001_ReqQueryClientData((int)record.Type));
    }

    [Handles(OnError = true)]
    internal void setData(GS2GC_011_001_RetQueryClientData msg)
    {
        if (msg.errorCode != 0)
            setInitFail();
        else if (_records.Find(record => (int)record.Type == msg.index) is { } record)
            record.fromBytes(msg.data);
        if (_records.TrueForAll(static record => record.isLoaded))
            setInitDone();
    }
}
