namespace Engine;

/// <summary>Names the template whose parts a <see cref="Binding"/> binds.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class BindingAttribute(string bundle, string template) : Attribute
{
    /// <summary>The bundle's path, as in "gui/game_gui.qpk".</summary>
    public string Bundle => bundle;

    public string Template => template;
}
