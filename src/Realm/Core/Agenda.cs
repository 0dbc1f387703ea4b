using System.Text.Json;

namespace Realm.Core;

/// <summary>News that waits for its time. It is stored, so it outlasts restarts and is undone with the turn that planned it.</summary>
sealed class Agenda(LocalRealm realm)
{
    sealed class Book
    {
        /// <summary>The soonest first.</summary>
        public List<Entry> Entries = [];
    }

    sealed record Entry(long DueMs, long Owner, string Kind, string News, Period? Period);

    public long NextMs => realm.Store.Peek<Book>().Entries is [var first, ..] ? first.DueMs : long.MaxValue;

    /// <summary>Takes the place of equal news that already waits for that owner.</summary>
    public void Plan(long owner, long dueMs, object news, Period? period = null)
    {
        var kind = Store.KindOf(news.GetType());
        if (realm.Hearers.Find(kind) != news.GetType())
            throw new InvalidOperationException($"{news.GetType()} needs a rule that is marked [On], and a name of its own");
        Cancel(owner, news);
        Insert(new Entry(Math.Max(dueMs, realm.Clock.NowMs), owner, kind, Write(news), period));
    }

    public void Cancel(long owner, object news)
    {
        var kind = Store.KindOf(news.GetType());
        var text = Write(news);
        realm.Store.Get<Book>().Entries.RemoveAll(entry => entry.Owner == owner && entry.Kind == kind && entry.News == text);
    }

    /// <summary>
    /// Puts what an earlier version has planned into the words of this one, or it would plan the same beside it.
    /// </summary>
    /// <param name="change">Gives the news that is to wait in its place, or null for none.</param>
    public void Reword(Func<object, object?> change)
    {
        foreach (var entry in realm.Store.Get<Book>().Entries.ToList())
            if (Read(entry) is { } old)
            {
                var entries = realm.Store.Get<Book>().Entries;
                if (change(old) is { } news)
                    entries[entries.IndexOf(entry)] = entry with { Kind = Store.KindOf(news.GetType()), News = Write(news) };
                else
                    entries.Remove(entry);
            }
    }

    /// <summary>Takes the first off the list.</summary>
    /// <param name="isTold">Otherwise it is passed over.</param>
    public void Next(bool isTold)
    {
        var entries = realm.Store.Get<Book>().Entries;
        var entry = entries[0];
        entries.RemoveAt(0);
        if (Read(entry) is not { } news)
            return;
        if (entry.Period != null)
            Insert(entry with { DueMs = entry.Period.NextChangeMs(realm.Clock) });
        if (!isTold || (entry.Owner == Store.Everybody ? realm : (object?)realm.Players.Find(entry.Owner)) is not { } subject)
            return;
        realm.Hearers.Tell(subject, news);
    }

    void Insert(Entry entry)
    {
        var entries = realm.Store.Get<Book>().Entries;
        var dueMs = Math.Max(entry.DueMs, realm.Calendar.LeaptToMs);
        entries.Insert(entries.FindLastIndex(one => one.DueMs <= dueMs) + 1, entry with { DueMs = dueMs });
    }

    static string Write(object news) => JsonSerializer.Serialize(news, news.GetType(), SavedText.Json);

    /// <summary>Null for news that a later version has no rule for any more, or can't read.</summary>
    object? Read(Entry entry)
    {
        try
        {
            return realm.Hearers.Find(entry.Kind) is { } type ? JsonSerializer.Deserialize(entry.News, type, SavedText.Json) : null;
        }
        catch (JsonException fault)
        {
            Log.Error($"What was planned: {entry}", fault);
            return null;
        }
    }
}
