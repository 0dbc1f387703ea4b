namespace Engine;

/// <summary>
/// Which binding belongs to which template. A window names its own; the assemblies' registrations know all, and are asked
/// only when one is missing.
/// </summary>
public sealed class BindingTypes
{
    static readonly Static<BindingTypes> s_current = new(() => new BindingTypes());

    readonly Dictionary<(string Bundle, string Template), Type> _types = [];
    Action<BindingTypes>? _rest;

    public static BindingTypes Current => s_current.Value;

    public IEnumerable<(string Bundle, string Template)> Templates
    {
        get
        {
            AddRest();
            return _types.Keys;
        }
    }

    public void Add<T>(string bundle, string template) where T : Binding => _types[(bundle, template)] = typeof(T);

    public void Later(Action<BindingTypes> addAll) => _rest += addAll;

    public Type? Find(string bundle, string template)
    {
        if (!_types.ContainsKey((bundle, template)))
            AddRest();
        return _types.GetValueOrDefault((bundle, template));
    }

    void AddRest()
    {
        var rest = _rest;
        _rest = null;
        rest?.Invoke(this);
    }
}
