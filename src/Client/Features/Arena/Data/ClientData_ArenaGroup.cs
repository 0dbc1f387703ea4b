namespace Client.Features.Arena;

/// <summary>The heroes whom the player last sent into the ring, in the order in which they were chosen.</summary>
[ClientData(EClientData.ARENA_GROUP)]
public sealed class ClientData_ArenaGroup : ClientDataBase<ClientData_ArenaGroup>
{
    List<long> _heroes = [];

    public List<long> getArenaGroup() => _heroes;

    public void setArenaGroup(IEnumerable<long> heroList)
    {
        _heroes = [.. heroList];
        saveToServer();
    }

    public override void clear() => _heroes.Clear();

    protected override void Read(BinaryReader data)
    {
        for (var left = data.ReadInt32(); left > 0; left--)
            _heroes.Add(data.ReadInt64());
    }

    protected override void Write(BinaryWriter data)
    {
        data.Write(_heroes.Count);
        _heroes.ForEach(data.Write);
    }
}
