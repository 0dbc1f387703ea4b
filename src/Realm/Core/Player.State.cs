namespace Realm.Core;

// What conditions and formulas may ask about every player.
partial class Player
{
    /// <summary>Where gains are summed up now; see <see cref="Belongings.Gather"/>.</summary>
    internal List<Common_ItemInfo>? Gathered { get; set; }

    /// <summary>How many times the effects that run now count, as when several of an item are used at once.</summary>
    internal long GainFactor { get; set; } = 1;

    long IPlayerState.Value(EPlayerValueType type) => Sum(type);
    long IPlayerState.Param(EPlayerParam param) => this.Param(param);
    long IPlayerState.Property(EPlayerPropertyType property) => this.Property(property);
    long IPlayerState.Record(ERecordValueType record) => this.Recorded(record);
    long IPlayerState.Held(EItemType type, long id) => this.Has(type, id);
    long? IPlayerState.Counter(ECounterValueType type, long id)
    {
        var asked = new CounterAsked(type, id);
        Raise(asked);
        return asked.Count;
    }

    long IPlayerState.BuffLayers(long buff) => Buffs.All(this).Find(one => one.buffId == buff)?.layer ?? 0;
    long IPlayerState.BuffSeconds(long buff) => (Buffs.All(this).Find(one => one.buffId == buff)?.leftMs ?? 0) / Period.Second;
}
