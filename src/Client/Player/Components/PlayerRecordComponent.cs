/*
 * Holds one number for each record type, in an array indexed by the type's value. The full list
 * and the later single updates from the server both end in setValue, which stores the number
 * before it tells onRecordValueChg.
 */
namespace Client.Player;

/// <summary>How often the player has done what the server counts.</summary>
[PlayerComponent(EPlayerCompType.RECORD, "recordComp", Ask = typeof(GC2GS_002_030_ReqRecordList))]
public sealed partial class PlayerRecordComponent : _AZRBasicPlayerComponent
{
    readonly long[] _values = new long[Enum.GetValues<ERecordValueType>().Length];

    /// <summary>Told the type, the old value and the new one, also when they are equal.</summary>
    public Action<ERecordValueType, long, long>? onRecordValueChg { get; set; }

    /// <summary>
    /// As uint a negative type becomes huge, so one comparison rejects both ends; such a type reads
    /// as 0.
    /// </summary>
    public long getValue(ERecordValueType type) => (uint)type < _values.Length ? _values[(int)type] : 0;

    public void setValue(ERecordValueType type, long value)
    {
        if ((uint)type >= _values.Length)
            return;
        var old = _values[(int)type];
        _values[(int)type] = value;
        onRecordValueChg?.Invoke(type, old, value);
    }

    [Handles(Then = WinMsgType.ON_QUESTS_INIT)]
    public void retRecordList(GS2GC_002_030_RetRecordList msg)
    {
        // Nothing is reset first: a type that the list leaves out keeps its value.
        foreach (var record in msg.recordList)
            setValue(record.type, record.value);
        setInitDone();
    }

    [Handles(Then = WinMsgType.CUSTOM_RELOAD)]
    public void onPlayerRecordUpdated(GS2GC_004_057_OnPlayerRecordUpdated msg) => setValue(msg.record.type, msg.record.value);
}

partial class ZRPlayer
{
    long IPlayerState.Record(ERecordValueType record) => recordComp.getValue(record);
}
