namespace Client.Features.Arena;

/// <summary>How one fight ended.</summary>
public sealed record ArenaBattleResult(ArenaFigherInfo attacker, ArenaFigherInfo defender, int defenderTotalHero, BattleResult result)
{
    public static ArenaBattleResult Of(FullBattle battle) =>
        new(battle.fighters[0], battle.fighters[1], battle.enemyHeroNum, battle.result);
}

/// <summary>Keeps the latest result on this device until the player has seen it. A text that can't be read is none.</summary>
public abstract class UnreadSaver<T>(string file) : _AKVBasicSettingInfo(file) where T : class
{
    protected const char Split = '|';

    protected T? Unread { get; private set; }

    protected abstract IEnumerable<object> Write(T result);
    protected abstract T? Read(string[] parts);

    protected static string Pack(_IKVProtocolStructure record) => Convert.ToBase64String(record.makePackage());
    protected static TRecord Unpack<TRecord>(string text)
        where TRecord : _IKVProtocolStructure, new() => ChatBytes.Read<TRecord>(Convert.FromBase64String(text));

    /// <returns>What it held before.</returns>
    protected T? Keep(T? result)
    {
        var old = Unread;
        Unread = result;
        if (old != null || result != null)
            saveSetting();
        return old;
    }

    protected override string _makeSettingStr() => Unread == null ? "" : string.Join(Split, Write(Unread));

    protected override void _initSettingStr(string text)
    {
        try
        {
            Unread = Read(text.Split(Split));
        }
        catch (Exception fault) when (fault is FormatException or OverflowException or ProtocolException)
        {
            Unread = null;
        }
    }
}

public sealed class ArenaBattleResultSaver(long account) : UnreadSaver<ArenaBattleResult>($"{account}_arena_battle_result")
{
    public bool hasUnreadBattleResult() => Unread != null;
    public void setUnreadBattleResult(ArenaBattleResult result) => Keep(result);

    /// <summary>Forgets the result while handing it out, so that it is shown only once.</summary>
    public ArenaBattleResult? getUnreadBattleResult() => Keep(null);

    protected override IEnumerable<object> Write(ArenaBattleResult one) =>
        [Pack(one.attacker), Pack(one.defender), one.defenderTotalHero, Pack(one.result)];

    protected override ArenaBattleResult? Read(string[] parts) => parts is [var attacker, var defender, var total, var result, ..]
        ? new(Unpack<ArenaFigherInfo>(attacker), Unpack<ArenaFigherInfo>(defender), int.Parse(total), Unpack<BattleResult>(result))
        : null;
}

/// <summary>Offers a result that the player has missed.</summary>
public sealed class NoticeDealer_UnreadArenaBattleResult(ArenaBattleResult fight)
    : NodeNotice(() => new GQueueAddNodeArenaBattleResult(fight));
