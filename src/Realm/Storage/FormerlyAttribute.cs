namespace Realm.Storage;

/// <summary>
/// Lets what was renamed still be read from older saves: <c>[Formerly(4, "Victories")] Battles</c>. It stands on a stored class,
/// a field of one, or a member of an enumeration whose names are keys. What is saved has the new name.
/// </summary>
/// <param name="upgrade">A number of its own among the upgrades, since earlier programs can't read the new name.</param>
[AttributeUsage(
    AttributeTargets.Class | AttributeTargets.Field | AttributeTargets.Property, AllowMultiple = true, Inherited = false)]
public sealed class FormerlyAttribute(int upgrade, string name) : Attribute
{
    public int Upgrade => upgrade;

    /// <summary>For a class as <see cref="Store.KindOf"/> gave it.</summary>
    public string Name => name;
}
