namespace Realm.Features.Children;

/// <summary>A child as it is kept.</summary>
public sealed class Child
{
    public const long HeartMs = 20 * Period.Minute;

    public long Id, BornMs, ConsortId, TalentId, ImageId, StateId, Level = 1, Exp;
    public string Name = "";
    public EBasicAttr Gift;

    /// <summary>By the number of the attribute.</summary>
    public List<long> Attrs = [0, 0, 0, 0, 0];

    public int Hearts;

    /// <summary>From when the next heart grows.</summary>
    public long RestsSinceMs;

    /// <summary>Adds the hearts that have grown since the last look. While it has them all, no time counts towards the next.</summary>
    public void Rest(long nowMs, int most)
    {
        var grown = Math.Max(0, nowMs - RestsSinceMs) / HeartMs;
        (Hearts, RestsSinceMs) = Hearts + grown >= most ? (most, nowMs) : (Hearts + (int)grown, RestsSinceMs + grown * HeartMs);
    }

    public Common_Child ToRecord(Player player) => new(
        Id, Name, Level, Exp, ImageId, StateId, TalentId, (int)Gift, Attrs.Sum(), ConsortId, BornMs, Hearts,
        Hearts >= player.MostHearts() ? -1 : RestsSinceMs + HeartMs - player.Clock.NowMs);
}
