using System.Reflection;

namespace Client.Platform.Bridge;

/// <summary>Stands for an object of the host, behind whichever interface it has. Once it is collected the host may drop that.</summary>
public class BaseNativeProxy : DispatchProxy
{
    CrossHolder? _bridge;

    // The bridge that made it: by now the process may have another one, or none.
    ~BaseNativeProxy() => _bridge?.Release(__ref);

    public long __ref { get; private set; }

    internal static object Of(Type service, RefObject native, CrossHolder bridge)
    {
        bridge.Types.Demand(service);
        var proxy = (BaseNativeProxy)Create(service, typeof(BaseNativeProxy));
        proxy.__ref = native.__ref;
        proxy._bridge = bridge;
        return proxy;
    }

    protected override object? Invoke(MethodInfo? method, object?[]? values) =>
        _bridge!.Invoke(__ref, ProxyTypeStorage.NativeName(method!), method!, values ?? []);
}
