namespace Realm.Core;

/// <summary>Brings news to the rules that were declared for it, so that who tells it knows none of them.</summary>
sealed class Hearers(Registry rules)
{
    readonly ILookup<(Type, Type), Hearer> _hearers = rules.All<Hearer>().ToLookup(static one => (one.Subject, one.News));
    readonly ILookup<string, Type> _kinds = rules.All<Hearer>()
        .Select(static one => one.News)
        .Distinct()
        .SelectMany(Store.KindsOf, static (type, kind) => (type, kind))
        .ToLookup(static one => one.kind, static one => one.type);

    /// <returns>The sum of the answers.</returns>
    public long Tell(object subject, object news)
    {
        var sum = 0L;
        foreach (var hearer in _hearers[(subject.GetType(), news.GetType())])
            sum += hearer.Hear(subject, news);
        return sum;
    }

    /// <summary>The news that is or was stored under the name; null if nobody hears it, or the name is that of two.</summary>
    public Type? Find(string kind) => _kinds[kind].ToList() is [var only] ? only : null;
}
