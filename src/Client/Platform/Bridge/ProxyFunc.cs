/*
 * Builds a delegate of the requested type whose call goes over the bridge to a host function and
 * waits for the answer. Of picks the Do or Ask overload that fits and binds it to a new ProxyFunc;
 * all overloads end in Call.
 */
using System.Reflection;

namespace Client.Platform.Bridge;

/// <summary>Makes a plain delegate of a function that lives in the host.</summary>
sealed class ProxyFunc(RefObject native, CrossHolder bridge, MethodInfo declared)
{
    /// <param name="type">An action or a function of up to four arguments.</param>
    public static Delegate Of(Type type, RefObject native, CrossHolder bridge)
    {
        var declared = type.GetMethod(nameof(Action.Invoke))!;
        var types = type.GenericTypeArguments;
        var name = declared.ReturnType == typeof(void) ? nameof(Do) : nameof(Ask);
        // The count includes the result type: Func<int, bool> has two, so it gets Ask<T1, TR>,
        // while Action<int, bool> gets Do<T1, T2>.
        var method = typeof(ProxyFunc).GetMethods().Single(one => one.Name == name && one.GetGenericArguments().Length == types.Length);
        return (types.Length == 0 ? method : method.MakeGenericMethod(types)).CreateDelegate(type, new ProxyFunc(native, bridge, declared));
    }

    public void Do() => Call();
    public void Do<T1>(T1 a) => Call([a]);
    public void Do<T1, T2>(T1 a, T2 b) => Call(a, b);
    public void Do<T1, T2, T3>(T1 a, T2 b, T3 c) => Call(a, b, c);
    public void Do<T1, T2, T3, T4>(T1 a, T2 b, T3 c, T4 d) => Call(a, b, c, d);
    public TR Ask<TR>() => (TR)Call()!;
    public TR Ask<T1, TR>(T1 a) => (TR)Call([a])!;
    public TR Ask<T1, T2, TR>(T1 a, T2 b) => (TR)Call(a, b)!;
    public TR Ask<T1, T2, T3, TR>(T1 a, T2 b, T3 c) => (TR)Call(a, b, c)!;
    public TR Ask<T1, T2, T3, T4, TR>(T1 a, T2 b, T3 c, T4 d) => (TR)Call(a, b, c, d)!;

    /// <summary>
    /// The closed Invoke method supplies the concrete types by which arguments and answer are
    /// converted.
    /// </summary>
    object? Call(params object?[] values) => bridge.Invoke(native.__ref, EngineAction.Call, declared, values);
}
