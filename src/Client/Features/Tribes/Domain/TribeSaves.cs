/*
 * Remembers which tribe scenes have been shown or are still due, in two stores. Seen area openings
 * are kept as one text for each account; rebuildings still to be shown go to the server as binary
 * pairs of tribe and hero. The methods that record a change also save it, while clear empties the
 * memory alone.
 */
namespace Client.Features.Tribes;

/// <summary>The areas whose opening this account has seen on this device.</summary>
public sealed class TribeLocalSave(long accountId) : _AKVBasicSettingInfo($"{accountId}_cache_acctount_tribe_20190402")
{
    /// <summary>
    /// Written and read with the same sign; under another one, a saved "3|7" would be a single
    /// piece that is no number, and both ids would be lost.
    /// </summary>
    const char settingLocalSaveSplit = '|';

    List<long> _areas = [];

    public bool isTribeAreaUnlockPlayed(long tribeAreaId) => _areas.Contains(tribeAreaId);

    public void localSaveUnlockAreaId(long tribeAreaId)
    {
        if (isTribeAreaUnlockPlayed(tribeAreaId))
            return;
        _areas.Add(tribeAreaId);
        saveSetting();
    }

    protected override string _makeSettingStr() => string.Join(settingLocalSaveSplit, _areas);

    /// <summary>
    /// Pieces that are not whole numbers within int's range are dropped, which also turns an empty
    /// text into an empty list.
    /// </summary>
    protected override void _initSettingStr(string text) =>
        _areas = [.. text.Split(settingLocalSaveSplit).Where(static piece => int.TryParse(piece, out _)).Select(long.Parse)];
}

/// <summary>The tribes whose rebuilding is still to be shown, each with the hero who has won it.</summary>
[ClientData(EClientData.TRIBE_FIRST_GET_SHOW)]
public sealed class ClientData_PlayerTribeFirstGetShow : ClientDataBase<ClientData_PlayerTribeFirstGetShow>
{
    readonly Dictionary<long, long> _heroes = [];

    public bool isNeedShowTribeRebuild(long tribeId) => _heroes.ContainsKey(tribeId);
    public long getRebuildHeroId(long tribeId) => _heroes.GetValueOrDefault(tribeId);

    public void setRebuildHeroId(long tribeId, long heroId)
    {
        _heroes[tribeId] = heroId;
        saveToServer();
    }

    public void setViewedTribeRebuildShow(long tribeId)
    {
        if (_heroes.Remove(tribeId))
            saveToServer();
    }

    public override void clear() => _heroes.Clear();

    /// <summary>Of a record that is cut short, what is there.</summary>
    protected override void Read(BinaryReader data)
    {
        // A pair takes 16 bytes. With a count of 3 but 40 bytes after it, two pairs are read and
        // the last 8 bytes are left.
        for (var count = Holds(sizeof(int)) ? data.ReadInt32() : 0; count > 0 && Holds(2 * sizeof(long)); count--)
            _heroes[data.ReadInt64()] = data.ReadInt64();

        bool Holds(int bytes) => data.BaseStream.Position + bytes <= data.BaseStream.Length;
    }

    /// <summary>
    /// Count first, then tribe before hero: Read depends on this order, as C# evaluates the index
    /// before the assigned value.
    /// </summary>
    protected override void Write(BinaryWriter data)
    {
        data.Write(_heroes.Count);
        foreach (var (tribe, hero) in _heroes)
        {
            data.Write(tribe);
            data.Write(hero);
        }
    }
}
