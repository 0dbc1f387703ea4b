namespace Client.Player;

/// <summary>What this client keeps on the server. Features declare their own, see <see cref="ClientDataAttribute"/>.</summary>
[PlayerComponent(EPlayerCompType.CLIENT_DATA, "clientDataComp")]
public sealed partial class PlayerClientDataComponent : _AZRBasicPlayerComponent
{
    /// <summary>Seconds after which a record that couldn't be had is asked for again.</summary>
    const double RetryDelay = 5;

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

    /// <summary>The login doesn't wait for the answers.</summary>
    protected override void _dealInit()
    {
        _records.ForEach(Query);
        setInitDone();
    }

    [Handles(OwnErrors = true)]
    internal void setData(GS2GC_011_001_RetQueryClientData msg)
    {
        if (_records.Find(record => (int)record.Type == msg.index) is not { } record)
            return;
        if (msg.errorCode == 0)
            record.fromBytes(msg.data);
        else
            scope.Run(async () =>
            {
                await scope.Wait(RetryDelay);
                Query(record);
            });
    }

    static void Query(ClientDataBase record) => Send(new GC2GS_011_001_ReqQueryClientData((int)record.Type));
}
