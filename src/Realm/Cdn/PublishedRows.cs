namespace Realm.Cdn;

/// <summary>Reports prices and gains of a published table that no rule could take or give.</summary>
sealed class PublishedRows(GRefdataCoreMgr tables) : IRowCheck
{
    public void Value(string column, object? value)
    {
        if (value is not CommonCostItem { item: { } item, count: var count })
            return;
        if (count < 0)
            Faults.Report($"{column}: {value} is less than nothing");
        if (!tables.Has(item))
            Faults.Report($"{column}: there is no {item}");
    }

    public void Key(long key) { }
    public void Below(string column, long value, long limit) { }
    public void Ref(string column, string table, long id, string? by = null) { }
    public void Text(string column, string key) { }
    public void Plain(string column, string text) { }
}
