namespace Realm.Shared;

/// <summary>Declares how the items of a type are counted and changed.</summary>
[Numbered<Belonging>, AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class BelongingAttribute(EItemType type) : Attribute
{
    public EItemType Type => type;
}

/// <summary>One kind of what players own. It keeps no state of its own, and only <see cref="Belongings"/> calls it.</summary>
public abstract class Belonging
{
    static readonly Dictionary<EItemType, Belonging> s_all = LocalRealm.Declared().Numbered<Maker<Belonging>>().Select(static one =>
    {
        var kind = one.Entry.Make();
        kind.Type = (EItemType)one.Number;
        return kind;
    }).ToDictionary(static kind => kind.Type);

    public EItemType Type { get; private set; }

    /// <summary>False for what is never taken away again.</summary>
    public virtual bool CanPay => true;

    /// <summary>Null where no feature has declared it.</summary>
    public static Belonging? Of(EItemType type) => s_all.GetValueOrDefault(type);

    public abstract long Count(Player player, long id);

    /// <summary>Adds so many, or takes what the player is known to have, and tells the client.</summary>
    public abstract void Change(Player player, long id, long count);

    /// <summary>What is given in its place, as the contents of a reward; null for the item itself.</summary>
    public virtual IEnumerable<CommonCostItem>? Becomes(Player player, long id, long count) => null;
}
