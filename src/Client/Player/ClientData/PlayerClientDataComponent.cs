namespace Client.Player;

/// <summary>What this client keeps on the server. Features declare their own, see <see cref="ClientDataAttribute"/>.</summary>
[PlayerComponent(EPlayerCompType.CLIENT_DATA, "clientDataComp")]
public sealed partial class PlayerClientDataComponent : _AZRBasicPlayerComponent
{
    /// <summary>Seconds after which a record that couldn't be had is asked for again. Each time it takes twice as long.</summary>
    const double FirstRetryDelay = 5;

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
        _records.ForEach(record => scope.Run(() => Load(record)));
        setInitDone();
    }

    [Handles(OwnErrors = true)]
    internal void setData(GS2GC_011_001_RetQueryClientData msg)
    {
        if (msg.errorCode == 0)
            _records.Find(record => (int)record.Type == msg.index)?.fromBytes(msg.data);
    }

    async Task Load(ClientDataBase record)
    {
        for (var delay = FirstRetryDelay; !await scope.Of(Ask(new GC2GS_011_001_ReqQueryClientData((int)record.Type))); delay *= 2)
            await scope.Wait(delay);
    }
}
