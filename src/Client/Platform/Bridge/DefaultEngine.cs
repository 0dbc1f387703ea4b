using System.Reflection;

namespace Client.Platform.Bridge;

/// <summary>Runs what the host asks of the game's objects: the methods of the interface they were lent as, and no others.</summary>
public sealed class DefaultEngine(DefaultReferenceManager references, DefaultConverter converter)
{
    public void Invoke(long objRef, string funcName, string?[] argStrings)
    {
        var (type, target) = references.Get(objRef);
        if (Find(type, target, funcName) is not [var method])
            throw new MissingMethodException($"Type: {type}, Method:{funcName} expected");
        var parameters = method.GetParameters();
        if (argStrings.Length > parameters.Length)
            throw new TargetParameterCountException($"{funcName} takes {parameters.Length} arguments, not {argStrings.Length}");
        object?[] values = [.. parameters.Select((one, i) => converter.StringToValue(one.ParameterType, argStrings.ElementAtOrDefault(i)))];
        method.Invoke((target as EngineAction)?.Action ?? target, BindingFlags.DoNotWrapExceptions, null, values, null);
    }

    static MethodInfo[] Find(Type type, object target, string funcName)
    {
        if (target is EngineAction action)
            return funcName == EngineAction.Call ? [action.Method] : [];
        return [.. type.GetInterfaces().Append(type).SelectMany(static one => one.GetMethods())
            .Where(one => ProxyTypeStorage.NativeName(one) == funcName || one.Name == funcName)];
    }

    public void UnRef(long objRef) => references.UnRef(objRef);

    /// <summary>What fails is logged; the host isn't told.</summary>
    public void Take(NativeMessage message)
    {
        if (message.messageType == NativeMessage.Invoke)
            Log.Guard("a call of the host", () => Invoke(message.@ref, message.funcName, message.@params ?? []));
        else if (message.messageType == NativeMessage.UnRef)
            UnRef(message.@ref);
    }

    /// <summary>The host has gone: whoever waits for it fails, and nothing is kept for it.</summary>
    public void Abandon(string reason)
    {
        foreach (var number in references.Numbers)
        {
            if (references.Get(number).Object is IAwaiter awaiter)
                Log.Guard(reason, () => awaiter.OnError(new IOException(reason)));
            UnRef(number);
        }
    }
}
