namespace Client.Core;

/// <summary>Holds an action that may be replaced before it runs.</summary>
public sealed class ZRActionContainer
{
    public Action? action { get; set; }

    public void dealAction() => action?.Invoke();
}
