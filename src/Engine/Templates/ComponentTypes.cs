using System.Reflection;

namespace Engine;

/// <summary>Lets files name a component of the game. Those of the engine need no mark.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class TemplateComponentAttribute : Attribute;

/// <summary>The components that files may name.</summary>
public static class ComponentTypes
{
    static readonly Lock s_gate = new();
    static readonly Dictionary<string, Type> s_types = [];
    static readonly HashSet<Assembly> s_searched = [];

    public static Type? Find(string name)
    {
        lock (s_gate)
        {
            if (s_types.TryGetValue(name, out var known))
                return known;
            // Assemblies may have been loaded since the last time.
            foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
                if (s_searched.Add(assembly) && !assembly.IsDynamic)
                    Add(assembly);
            return s_types.GetValueOrDefault(name);
        }
    }

    static void Add(Assembly assembly)
    {
        var own = typeof(Behaviour).Assembly;
        var name = own.GetName().Name;
        if (assembly != own && !Array.Exists(assembly.GetReferencedAssemblies(), other => other.Name == name))
            return;
        foreach (var type in assembly.GetTypes())
            if (type.IsSubclassOf(typeof(Behaviour)) && !type.IsAbstract && (assembly == own || type.IsDefined(typeof(TemplateComponentAttribute), inherit: false)))
                s_types.TryAdd(type.Name, type);
    }
}
