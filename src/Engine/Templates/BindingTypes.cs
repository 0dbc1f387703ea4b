namespace Engine;

/// <summary>Which binding belongs to which template. The assemblies' registrations fill it.</summary>
public sealed class BindingTypes
{
    static readonly Static<BindingTypes> s_current = new(() => new BindingTypes());

    readonly Dictionary<(string Bundle, string Template), Func<SceneObject, Binding>> _attach = [];

    public static BindingTypes Current => s_current.Value;

    /// <param name="attach">Adds the binding to the template's root.</param>
    public void Add(string bundle, string template, Func<SceneObject, Binding> attach) => _attach[(bundle, template)] = attach;

    public Func<SceneObject, Binding>? Find(string bundle, string template) => _attach.GetValueOrDefault((bundle, template));
}
