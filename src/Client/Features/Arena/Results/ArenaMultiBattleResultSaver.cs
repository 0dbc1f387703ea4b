namespace Client.Features.Arena;

/// <summary>The defender of a series.</summary>
public sealed record FigherInfo(long Cid, string Name, long Icon, long IconBak)
{
    public string makePackage() => $"{Cid},{Name.Replace("%", "%25").Replace(",", "%2C").Replace("|", "%7C")},{Icon},{IconBak}";

    public static FigherInfo? readPackage(string? text) => text?.Split(',') is [var who, var name, var face, var frame, ..]
        && long.TryParse(who, out var cid) && long.TryParse(face, out var icon) && long.TryParse(frame, out var iconBak)
        ? new(cid, Uri.UnescapeDataString(name), icon, iconBak)
        : null;
}

/// <summary>How several fights against one player ended.</summary>
public sealed record ArenaMultiBattleResult(FigherInfo defender, List<Common_ArenaResultBrief> resultList);

public sealed class ArenaMultiBattleResultSaver(long account) : UnreadSaver<ArenaMultiBattleResult>($"{account}_arena_battle_multi_result")
{
    public bool hasUnreadMultiBattleResult() => Unread != null;
    public void setUnreadMultiBattleResult(ArenaMultiBattleResult result) => Keep(result);

    /// <summary>Forgets the result while handing it out, so that it is shown only once.</summary>
    public ArenaMultiBattleResult? getUnreadMultiBattleResult() => Keep(null);

    protected override IEnumerable<object> Write(ArenaMultiBattleResult series) =>
        [series.resultList.Count, .. series.resultList.Select(Pack), series.defender.makePackage()];

    protected override ArenaMultiBattleResult? Read(string[] parts) =>
        parts.Length > 2
        && int.Parse(parts[0]) is >= 0 and var count
        && FigherInfo.readPackage(parts.ElementAtOrDefault(count + 1)) is { } defender
            ? new(defender, [.. parts.Skip(1).Take(count).Select(Unpack<Common_ArenaResultBrief>)])
            : null;
}
