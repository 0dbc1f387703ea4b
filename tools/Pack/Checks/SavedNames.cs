using System.Reflection;
using System.Text.Json.Serialization.Metadata;
using Realm;
using Realm.Core;
using Realm.Storage;

namespace Pack.Checks;

/// <summary>
/// What the realm's classes store by name, and what they say of earlier names. "Tally.Battles" is a field of a class or a member of
/// an enumeration, "Tally." the class itself.
/// </summary>
static class SavedNames
{
    /// <summary>What a world has had is saved, too.</summary>
    public const string UpgradeMark = "Upgrade ";

    const BindingFlags All =
        BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance | BindingFlags.DeclaredOnly;

    static readonly Type[] s_types = typeof(LocalRealm).Assembly.GetTypes();

    public static List<UpgradeAttribute> Upgrades { get; } =
        [.. s_types.SelectMany(static type => type.GetMethods(All)).SelectMany(static one => one.GetCustomAttributes<UpgradeAttribute>())];

    /// <summary>What upgrades have taken out of all saves.</summary>
    public static HashSet<string> Retired { get; } = [.. Upgrades.SelectMany(static one => one.Retires)];

    /// <summary>Of upgrades and renamings, and who has them.</summary>
    public static List<(string Owner, long Number)> Numbers { get; } =
    [
        .. LocalRealm.Declared().Numbered<Upgrade>().Select(static one => (string.Join('.', one.Entry.Name.Split('.')[^2..]), one.Number)),
    ];

    /// <summary>What had another name, and what it is called now.</summary>
    public static Dictionary<string, string> Renamed()
    {
        var names = new Dictionary<string, string>();
        foreach (var type in s_types)
        {
            var kind = Store.KindOf(type);
            Add(type, "", kind);
            foreach (var member in type.GetMembers(All).Where(static one => one is FieldInfo or PropertyInfo))
                Add(member, $"{kind}.", $"{kind}.{member.Name}");
        }
        return names;

        void Add(MemberInfo member, string owner, string now)
        {
            foreach (var former in member.GetCustomAttributes<FormerlyAttribute>())
                names[owner + former.Name] = now;
        }
    }

    /// <summary>All names with their types; members of enumerations with their numbers.</summary>
    public static SortedDictionary<string, string> Read()
    {
        var names = new SortedDictionary<string, string>(StringComparer.Ordinal);
        foreach (var (_, number) in Numbers)
            names[$"{UpgradeMark}{number:00}."] = "";
        var seen = new HashSet<Type>();
        foreach (var type in StoredTypes())
            Add(type);
        return names;

        void Add(Type? type)
        {
            if (type == null || !seen.Add(type))
                return;
            var info = SavedText.Json.GetTypeInfo(type);
            var kind = Store.KindOf(type);
            if (type.IsEnum || info.Kind == JsonTypeInfoKind.Object)
                names[$"{kind}."] = "";
            // Reserved numbers are for nobody.
            foreach (var name in type.IsEnum ? Enum.GetNames(type).Where(static name => !name.Contains("_UNUSE_")) : [])
                names[$"{kind}.{name}"] = $"{Enum.Parse(type, name):D}";
            // A field that can't be asked stands for an earlier name.
            foreach (var field in info.Kind == JsonTypeInfoKind.Object ? info.Properties.Where(static one => one.Get != null) : [])
            {
                names[$"{kind}.{field.Name}"] = TypeName(field.PropertyType);
                Add(field.PropertyType);
            }
            Array.ForEach(type.GetGenericArguments(), Add);
            Add(type.GetElementType());
        }
    }

    /// <summary>The classes with which any code asks for a value, or plans news.</summary>
    static IEnumerable<Type> StoredTypes() =>
        from method in RealmCode.GenericMethods
        let owner = method.DeclaringType
        where method.Name is "Get" or "Peek" or "At" or "After" or "Follow"
            && (owner == typeof(Store) || owner == typeof(Player) || owner == typeof(LocalRealm))
        select method.GetGenericArguments()[0];

    static string TypeName(Type type) => type.IsGenericType
        ? $"{type.Name[..type.Name.IndexOf('`')]}<{string.Join(", ", type.GetGenericArguments().Select(TypeName))}>"
        : Store.KindOf(type);
}
