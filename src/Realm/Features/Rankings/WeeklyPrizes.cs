namespace Realm.Features.Rankings;

/// <summary>The standing lists of the Tower of Fame pay their places each Monday, by mail.</summary>
static class WeeklyPrizes
{
    [Pays]
    public static readonly ERankID[] Lists =
    [
        ERankID.GENERAL_NPOWER, ERankID.GENERAL_BATTLE, ERankID.GENERAL_INTIMACY,
        ERankID.CROSS_NPOWER, ERankID.CROSS_GUILD, ERankID.CROSS_INTIMACY,
    ];

    [On]
    internal static void Pay(LocalRealm realm, WeekBegins news)
    {
        foreach (var list in Lists)
        {
            realm.Settle(list);
            realm.Close(list);
        }
    }
}
