/*
 * Runs methods by name on the components of an object. Call looks up each component's runtime type
 * in Of, which gathers the marked methods by reflection and keeps them for later calls. Invoke
 * then fits the value to the method's parameter. A failure is logged for its component, and the
 * rest still get their call.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;

namespace Engine;

/// <summary>Calls methods by names that came out of files, and only those marked for it.</summary>
public static class Callables
{
    static readonly ConcurrentDictionary<Type, Dictionary<string, MethodInfo>> s_methods = new();

    /// <summary>Calls the method on every component of the object that has it; false if none does.</summary>
    public static bool Call(SceneObject target, string name, object? value = null)
    {
        var found = false;
        foreach (var behaviour in target.BehaviourSpan)
            if (Of(behaviour.GetType()).TryGetValue(name, out var method))
            {
                // Set before the call, so a method that throws still counts as found.
                found = true;
                try
                {
                    Invoke(behaviour, method, value);
                }
                catch (Exception fault)
                {
                    Log.Error($"{target.Path} {behaviour.GetType().Name}.{name}", fault);
                }
            }
        return found;
    }

    /// <summary>
    /// Clip files give numbers as double, so 1003.0 becomes 1003 for an int parameter. Exceptions
    /// arrive unwrapped, so the log gets the method's own.
    /// </summary>
    static void Invoke(Behaviour behaviour, MethodInfo method, object? value) =>
        method.Invoke(behaviour, BindingFlags.DoNotWrapExceptions, null, method.GetParameters() switch
        {
            [] => null,
            [var only] => [value is IConvertible && !only.ParameterType.IsInstanceOfType(value)
                ? Convert.ChangeType(value, only.ParameterType, CultureInfo.InvariantCulture)
                : value],
            _ => throw new InvalidOperationException("a callable method takes one argument at most"),
        }, CultureInfo.InvariantCulture);

    static Dictionary<string, MethodInfo> Of(Type type) => s_methods.GetOrAdd(type, static t =>
    {
        var methods = new Dictionary<string, MethodInfo>();
        foreach (var method in t.GetMethods(BindingFlags.Public | BindingFlags.Instance))
            if (method.IsDefined(typeof(CallableAttribute), inherit: true))
                methods.TryAdd(method.Name, method);
        // Of marked overloads, the first one listed is kept; names are case-sensitive.
        return methods;
    });
}
