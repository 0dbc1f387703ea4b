namespace Engine;

/// <summary>Lets files name a component of the game. Those of the engine need no mark.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class TemplateComponentAttribute : Attribute;

/// <summary>The components that files may name. The assemblies' registrations are asked only for one that isn't the engine's.</summary>
public static class ComponentTypes
{
    static readonly Lock s_gate = new();
    static readonly Dictionary<string, Type> s_types = [];
    static Action<List<Type>>? s_rest;

    public static void Later(Action<List<Type>> addAll)
    {
        lock (s_gate)
            s_rest += addAll;
    }

    public static Type? Find(string name)
    {
        lock (s_gate)
        {
            if (s_types.TryGetValue(name, out var known))
                return known;
            if (typeof(Behaviour).Assembly.GetType($"{nameof(Engine)}.{name}") is { IsAbstract: false } own
                && own.IsSubclassOf(typeof(Behaviour)))
                return s_types[name] = own;
            AddRest();
            return s_types.GetValueOrDefault(name);
        }
    }

    static void AddRest()
    {
        var types = new List<Type>();
        s_rest?.Invoke(types);
        s_rest = null;
        foreach (var type in types)
            s_types[type.Name] = type;
    }
}
