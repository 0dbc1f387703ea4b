namespace Client.Features.Heroes;

/// <summary>The heroes whom one press sends to train. Changes reach the server only when it is saved.</summary>
[ClientData(EClientData.TRAIN_GROUP)]
public sealed class ClientData_TrainGroup : ClientDataBase<ClientData_TrainGroup>
{
    readonly List<long> _heroes = [];

    public event Action<long>? OnTrainGroupAddHero, OnTrainGroupRemoveHero;

    public IReadOnlyList<long> HeroList => _heroes;
    public int HeroCount => _heroes.Count;

    /// <summary>It holds a hero for each slot.</summary>
    public bool IsFull => HeroCount >= PlayerTrainComponent.instance.SlotCount;

    /// <summary>0 where there is none.</summary>
    public long heroAt(int index) => _heroes.ElementAtOrDefault(index);

    public bool isHeroInGroup(long heroInfoId) => _heroes.Contains(heroInfoId);

    public void addHero(long heroId)
    {
        if (IsFull || isHeroInGroup(heroId))
            return;
        _heroes.Add(heroId);
        OnTrainGroupAddHero?.Invoke(heroId);
    }

    public bool removeHero(long heroId)
    {
        if (!_heroes.Remove(heroId))
            return false;
        OnTrainGroupRemoveHero?.Invoke(heroId);
        return true;
    }

    public override void clear() => _heroes.Clear();

    /// <summary>Only the ids that are there, whatever the count says.</summary>
    protected override void Read(BinaryReader data)
    {
        var count = data.ReadInt32();
        while (_heroes.Count < count && data.BaseStream.Length - data.BaseStream.Position >= sizeof(long))
            _heroes.Add(data.ReadInt64());
    }

    protected override void Write(BinaryWriter data)
    {
        data.Write(HeroCount);
        _heroes.ForEach(data.Write);
    }
}
