using System.Reflection;

namespace Client.Platform.Bridge;

/// <summary>The host's name for an interface or a method, where it doesn't follow from ours.</summary>
[AttributeUsage(AttributeTargets.Interface | AttributeTargets.Method)]
public sealed class NativeProxyAttribute(string alias) : Attribute
{
    public string Alias => alias;
}

/// <summary>The interfaces that objects of the host can have, and what it calls them.</summary>
public sealed class ProxyTypeStorage(IEnumerable<Type> services)
{
    readonly Dictionary<Type, string> _names = services.Concat([typeof(IAwaitable<>), typeof(IAwaiter<>), typeof(INativeDisposable)])
        .ToDictionary(static type => type, static type => Alias(type) ?? type.Name[1..]);

    /// <summary>As in "getUserToken" for GetUserToken.</summary>
    public static string NativeName(MethodInfo method) => Alias(method) ?? char.ToLowerInvariant(method.Name[0]) + method.Name[1..];

    /// <returns>As in "AccountService" for IAccountService.</returns>
    /// <exception cref="KeyNotFoundException">It isn't one of them.</exception>
    public string Demand(Type type) =>
        type.IsConstructedGenericType
            ? _names.GetValueOrDefault(type.GetGenericTypeDefinition())
                ?? throw new KeyNotFoundException($"type: {type.GetGenericTypeDefinition()} not in Dict")
            : _names.GetValueOrDefault(type) ?? throw new KeyNotFoundException($"type: {type} not in Dict;Dict's Length is {_names.Count}");

    static string? Alias(MemberInfo member) => member.GetCustomAttribute<NativeProxyAttribute>()?.Alias;
}
