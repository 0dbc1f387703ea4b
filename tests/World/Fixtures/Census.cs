using System.Reflection;

namespace Tests;

/// <summary>
/// All objects that the game's static fields lead to, by whatever way: windows, listeners, tasks, textures, sounds, stages.
/// Where a kind grows each time that something is done, somebody has forgotten to let go.
/// </summary>
sealed class Census
{
    static readonly Dictionary<Type, FieldInfo[]> s_fields = [];
    static readonly Dictionary<Type, bool> s_bare = [];

    /// <summary>The object through which each was found first.</summary>
    readonly Dictionary<object, object?> _finders = new(ReferenceEqualityComparer.Instance);

    readonly Queue<object> _open = new();

    public Census()
    {
        foreach (var field in Roots)
            Meet(field.GetValue(null), field);
        while (_open.TryDequeue(out var one))
            if (one is Array array)
                foreach (var item in array)
                    Enter(item, one);
            else
                foreach (var field in FieldsOf(one.GetType()))
                    Enter(field.GetValue(one), one);
        Counts = _finders.Keys.CountBy(static one => one.GetType()).ToDictionary();
    }

    public IReadOnlyDictionary<Type, int> Counts { get; }

    /// <summary>The way by which most of the objects can be reached that were not there yet, and how many they are.</summary>
    public string NewSince(Census other, Type type) =>
        _finders.Keys.Where(one => one.GetType() == type && !other._finders.ContainsKey(one))
            .CountBy(WayTo)
            .OrderByDescending(static way => way.Value)
            .Select(static way => $"{way.Value} by {way.Key}")
            .FirstOrDefault("");

    static IEnumerable<FieldInfo> Roots =>
        from assembly in AppDomain.CurrentDomain.GetAssemblies()
        where assembly.GetName().Name is "Engine" or "Client" or "Protocol" or "Tables" or "Desktop"
        from type in assembly.GetTypes()
        where !type.ContainsGenericParameters
        from one in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
        where !one.IsLiteral && !IsBare(one.FieldType)
        select one;

    string WayTo(object one)
    {
        var names = new List<string>();
        for (object? at = one; at != null && names.Count < 25; at = _finders.GetValueOrDefault(at))
            names.Add(at is FieldInfo field ? $"{field.DeclaringType?.Name}.{field.Name}" : at.GetType().Name);
        return string.Join(" < ", names);
    }

    void Meet(object? one, object finder)
    {
        if (one != null && _finders.TryAdd(one, finder) && !IsLeaf(one.GetType()))
            _open.Enqueue(one);
    }

    /// <summary>Values lie inside their owner, and count as a part of it.</summary>
    void Enter(object? one, object owner)
    {
        if (one?.GetType() is not { IsValueType: true } type)
            Meet(one, owner);
        else if (!IsBare(type))
            foreach (var field in FieldsOf(type))
                Enter(field.GetValue(one), owner);
    }

    /// <summary>What leads to nothing of the game.</summary>
    static bool IsLeaf(Type type) =>
        type == typeof(string)
        || type.IsArray && IsBare(type.GetElementType()!)
        || typeof(MemberInfo).IsAssignableFrom(type)
        || type.Namespace?.StartsWith("System.Reflection") == true
        || type == typeof(Thread)
        || typeof(WeakReference).IsAssignableFrom(type);

    static FieldInfo[] FieldsOf(Type type)
    {
        if (s_fields.TryGetValue(type, out var known))
            return known;
        var fields = new List<FieldInfo>();
        for (var at = type; at != null; at = at.BaseType)
            fields.AddRange(at.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                .Where(static field => !IsBare(field.FieldType)));
        return s_fields[type] = [.. fields];
    }

    /// <summary>A value that can hold no object.</summary>
    static bool IsBare(Type type)
    {
        if (type.IsPointer || type.IsByRefLike || type.IsPrimitive || type.IsEnum || type.IsFunctionPointer)
            return true;
        if (!type.IsValueType)
            return false;
        if (!s_bare.TryGetValue(type, out var isBare))
            s_bare[type] = isBare = type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
                .All(static field => IsBare(field.FieldType));
        return isBare;
    }
}
