namespace Client.Core;

/// <summary>Everything that the game's assemblies declare, put together at first use.</summary>
public static class Declared
{
    static readonly Static<Registry> s_registry = new(static () =>
    {
        var registry = new Registry();
        Protocol.Registration.Register(registry);
        Tables.Registration.Register(registry);
        Client.Registration.Register(registry);
        return registry;
    });

    public static Registry Registry => s_registry.Value;
}
