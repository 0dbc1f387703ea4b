using System.Reflection;
using System.Runtime.Loader;

namespace Client.Remote;

/// <summary>
/// Where script modules live. It finds no assembly by itself, so they share those of the game, and with them its
/// instances: their classes simply derive from ours.
/// </summary>
public sealed class ScriptDomain() : AssemblyLoadContext("scripts", isCollectible: true), IDisposable
{
    public Assembly LoadAssembly(byte[] module, byte[]? symbols = null) =>
        LoadFromStream(new MemoryStream(module), symbols == null ? null : new MemoryStream(symbols));

    /// <summary>Fails if a module builds on something that this client lacks.</summary>
    public void Bind()
    {
        foreach (var module in Assemblies)
            module.GetTypes();
    }

    public Type? FindType(string name) => Assemblies.Select(module => module.GetType(name)).FirstOrDefault(static type => type != null);

    /// <summary>Calls a static method. What it throws reaches the caller as it is.</summary>
    public object? Invoke(string typeName, string method, object?[] arguments) =>
        (FindType(typeName) ?? throw new TypeLoadException(typeName)).InvokeMember(
            method,
            BindingFlags.InvokeMethod
                | BindingFlags.Static
                | BindingFlags.Public
                | BindingFlags.NonPublic
                | BindingFlags.DoNotWrapExceptions,
            null,
            null,
            arguments);

    public void Dispose() => Unload();
}
