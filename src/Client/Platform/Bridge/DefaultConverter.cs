/*
 * Turns arguments into text for the host and the host's texts back into values, for calls in both
 * directions. Plain values cross as invariant text or JSON. Interfaces and delegates cross as a
 * RefObject: ours are entered in the bridge's reference manager, the host's are wrapped in a proxy
 * that calls through the same bridge.
 */
using System.Globalization;

namespace Client.Platform.Bridge;

/// <summary>Writes values for the host and reads its texts. The declared type decides the form, not the value's own.</summary>
public sealed class DefaultConverter(CrossHolder bridge)
{
    static readonly Dictionary<Type, Func<string, object?>> s_readers = new()
    {
        [typeof(int)] = static text => int.Parse(text, CultureInfo.InvariantCulture),
        [typeof(float)] = static text => float.Parse(text, CultureInfo.InvariantCulture),
        [typeof(double)] = static text => double.Parse(text, CultureInfo.InvariantCulture),
        [typeof(bool)] = static text => bool.Parse(text),
        // Hosts take the letter, but send its number.
        [typeof(char)] = static text => (char)int.Parse(text, CultureInfo.InvariantCulture),
        [typeof(void)] = static _ => null,
        [typeof(TovelVoid)] = static _ => null,
        [typeof(Exception)] = NativeEx.CreateNativeEx,
    };

    /// <summary>
    /// A char declared as char goes out bare, as a; declared as object it falls through to JSON and
    /// gains quotes.
    /// </summary>
    public string ValueToString(Type declared, object? value) => value switch
    {
        int or bool or float or double or char when declared.IsValueType => Convert.ToString(value, CultureInfo.InvariantCulture)!,
        Delegate action => Lend(typeof(EngineAction), new EngineAction(action)),
        not null when declared.IsInterface => Lend(declared, value),
        _ => BridgeJson.Write(value),
    };

    /// <exception cref="ConvertEx">The text is no such value.</exception>
    public object? StringToValue(Type type, string? text)
    {
        // No text means the type's default, so 0 for int; void is excepted because it can't be
        // instantiated.
        if (text == null)
            return type.IsValueType && type != typeof(void) ? Activator.CreateInstance(type) : null;
        try
        {
            if (s_readers.TryGetValue(type, out var read))
                return read(text);
            if (!type.IsInterface && !type.IsSubclassOf(typeof(Delegate)))
                return BridgeJson.Read(type, text);
            // The JSON text null stands for no object, so no proxy is made for it.
            if (BridgeJson.Read<RefObject>(text) is not { } native)
                return null;
            if (type.IsInterface)
                return BaseNativeProxy.Of(type, native, bridge);
            return ProxyFunc.Of(type, native, bridge);
        }
        catch (Exception fault)
        {
            throw new ConvertEx(ConvertEx.Order.ToSingleObject, fault);
        }
    }

    /// <summary>
    /// Each lending takes a new number, even for the same object, and keeps the object alive until
    /// that number is released.
    /// </summary>
    string Lend(Type type, object value) => BridgeJson.Write(RefObject.Engine(bridge.ReferenceManager.Ref(type, value)));
}
