namespace Realm.Shared;

/// <summary>For a player who has done something so many more times.</summary>
public sealed record Deed(ERecordValueType Type, long Count);

/// <summary>What players have done. A feature only reports it; quests and the like hear of the <see cref="Deed"/>.</summary>
public static class Deeds
{
    sealed class DeedFile
    {
        public SortedDictionary<ERecordValueType, long> Counts = [];
    }

    public static void Record(this Player player, ERecordValueType type, long count = 1)
    {
        var total = player.Recorded(type) + count;
        player.Get<DeedFile>().Counts[type] = total;
        player.Push(new GS2GC_004_057_OnPlayerRecordUpdated(new(type, total)));
        player.Raise(new Deed(type, count));
    }

    public static long Recorded(this Player player, ERecordValueType type) => player.Get<DeedFile>().Counts.GetValueOrDefault(type);

    [Handles]
    internal static GS2GC_002_030_RetRecordList All(GC2GS_002_030_ReqRecordList request, Player player) =>
        new([.. player.Get<DeedFile>().Counts.Select(static one => new Common_RecordInfo(one.Key, one.Value))]);
}
