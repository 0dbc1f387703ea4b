namespace Engine;

/// <summary>Which binding belongs to which template. The assemblies' registrations fill it.</summary>
public sealed class BindingTypes
{
    static readonly Static<BindingTypes> s_current = new(() => new BindingTypes());

    readonly Dictionary<(string Bundle, string Template), Type> _types = [];

    public static BindingTypes Current => s_current.Value;

    public IEnumerable<(string Bundle, string Template)> Templates => _types.Keys;

    public void Add<T>(string bundle, string template) where T : Binding, new() => _types[(bundle, template)] = typeof(T);

    public Type? Find(string bundle, string template) => _types.GetValueOrDefault((bundle, template));
}
