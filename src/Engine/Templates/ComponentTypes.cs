namespace Engine;

/// <summary>The components of the engine by their names.</summary>
static class ComponentTypes
{
    static readonly Lazy<Dictionary<string, Type>> s_types = new(() => typeof(Behaviour).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(Behaviour)) && !type.IsAbstract)
        .ToDictionary(type => type.Name));

    public static Type? Find(string name) => s_types.Value.GetValueOrDefault(name);
}
