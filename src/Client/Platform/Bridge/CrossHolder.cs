using System.Reflection;

namespace Client.Platform.Bridge;

/// <summary>
/// One bridge to a host: its parts, and the way that calls take to the other side. Everything crosses as text, and a call
/// waits for its answer.
/// </summary>
public sealed class CrossHolder : IDisposable
{
    /// <param name="connect">Makes the transport, which brings the host's own calls to the engine.</param>
    public CrossHolder(IEnumerable<Type> services, Func<CrossHolder, INative> connect)
    {
        Types = new(services);
        Converter = new(this);
        Engine = new(ReferenceManager, Converter);
        Native = connect(this);
    }

    public RunOnMainThread Pump { get; } = RunOnMainThread.Instance;
    public DefaultReferenceManager ReferenceManager { get; } = new();
    public ProxyTypeStorage Types { get; }
    public DefaultConverter Converter { get; }
    public DefaultEngine Engine { get; }
    public INative Native { get; }

    /// <param name="extra">Which provider's; empty for the usual one.</param>
    public T GetService<T>(string extra) where T : class
    {
        var name = Types.Demand(typeof(T));
        var answer = Native.Invoke(GlobalDefine.REF_PRESET, "findService", [BridgeJson.Write(name), BridgeJson.Write(extra)]);
        return (T?)Converter.StringToValue(typeof(T), answer) ?? throw new IOException($"the host names no {name}");
    }

    /// <param name="declared">Has the types of the arguments and of the result.</param>
    internal object? Invoke(long objRef, string methodName, MethodInfo declared, object?[] values)
    {
        string[] texts =
        [
            .. declared.GetParameters().Zip(values, (parameter, value) => Converter.ValueToString(parameter.ParameterType, value)),
        ];
        return Converter.StringToValue(declared.ReturnType, Native.Invoke(objRef, methodName, texts));
    }

    /// <summary>Gives the object up. Any thread may call this, which doesn't wait.</summary>
    internal void Release(long objRef) => Pump.Once(() => Native.UnRef(objRef));

    public void Dispose() => Native.Dispose();
}
