/*
 * Holds the domain of the script module and reaches into it by the names of types and members.
 * Reading appDomain creates the domain, which happens when KVHotfixMgr_Scriptor loads a module.
 * The methods that take a type name go through Domain instead, which creates nothing: before that
 * moment they log an error and give null or do nothing. The overloads that take a Type work by
 * reflection alone and need no domain.
 */
using System.Reflection;

namespace Client.Remote;

/// <summary>The way into the script module, whose types the game knows only by name. What the module throws reaches the caller.</summary>
public sealed class KVHotfixMgr_Scriptor_Global : PTBSingleton<KVHotfixMgr_Scriptor_Global>, IDisposable
{
    /// <summary>Has the static methods "init", "setSCVersion" and "initDataComponent".</summary>
    public const string EntryType = PackageWords.ModuleEntry;

    const BindingFlags Public = BindingFlags.Public | BindingFlags.Instance | BindingFlags.Static;

    ScriptDomain? _domain;

    public static ScriptDomain g_AppDomain => instance.appDomain;

    /// <summary>
    /// Creates the domain at the first reading. A mere check must look at _domain, or the error for
    /// calls that come too early would no longer appear.
    /// </summary>
    public ScriptDomain appDomain => _domain ??= new();

    /// <summary>All 0 until the module has told it.</summary>
    public HotfixSCVersion version { get; private set; } = new(0, 0, 0, 0);

    public void setVersion(int main, int sub, int patch, int build) => version = new(main, sub, patch, build);

    /// <summary>
    /// Null can mean that there is no domain yet, or that the method itself returned null; only the
    /// first is logged here.
    /// </summary>
    public object? dealStaticFunc(string classPath, string funcName, params object?[] arguments) =>
        Domain($"调用dealStaticFunc {classPath} {funcName} ")?.Invoke(classPath, funcName, arguments);

    public Type? getDllType(string typeName) => Domain($"getDllType {typeName}")?.FindType(typeName);

    public object? createDllObj(string typeName) => Make(Domain($"createDllObj {typeName}")?.FindType(typeName));

    /// <summary>Calls a public method of a new object of the type.</summary>
    public void invokeDllFunc(string typeName, string funcName) => Call(typeName, funcName, Public);

    /// <summary>The same for any method.</summary>
    public void invokeDllFuncByIL(string typeName, string funcName) => Call(typeName, funcName, Public | BindingFlags.NonPublic);

    /// <param name="objInstance">Null for a static field.</param>
    public void setDllFieldVal(Type? type, string fieldName, object? objInstance, object? val) =>
        type?.GetField(fieldName)?.SetValue(objInstance, val);
    public void setDllFieldVal(string typeName, string fieldName, object? objInstance, object? val) =>
        setDllFieldVal(getDllType(typeName), fieldName, objInstance, val);

    /// <summary>
    /// Finds public fields only. Null stands for a missing type, a missing field or an empty value
    /// alike; an instance field read without an object throws.
    /// </summary>
    public object? getDllFieldVal(Type? type, string fieldName, object? objInstance) => type?.GetField(fieldName)?.GetValue(objInstance);
    public object? getDllFieldVal(string typeName, string fieldName, object? objInstance) =>
        getDllFieldVal(getDllType(typeName), fieldName, objInstance);

    /// <summary>
    /// Null if the type, the field or the attribute type is missing, but an empty array if the
    /// field merely lacks the attribute.
    /// </summary>
    public object[]? getDllAttributes(Type? type, string fieldName, Type? attributeType) =>
        attributeType == null ? null : type?.GetField(fieldName)?.GetCustomAttributes(attributeType, inherit: false);

    public object[]? getDllAttributes(string typeName, string fieldName, Type? attributeType) =>
        getDllAttributes(getDllType(typeName), fieldName, attributeType);
    public object[]? getDllAttributes(Type? type, string fieldName, string attributeTypeName) =>
        getDllAttributes(type, fieldName, getDllType(attributeTypeName));
    public object[]? getDllAttributes(string typeName, string fieldName, string attributeTypeName) =>
        getDllAttributes(getDllType(typeName), fieldName, attributeTypeName);

    public void Dispose() => _domain?.Dispose();

    /// <summary>
    /// Needs a public constructor without parameters. DoNotWrapExceptions lets the constructor's
    /// own exception through, where reflection would otherwise wrap it in a
    /// TargetInvocationException.
    /// </summary>
    static object? Make(Type? type) =>
        type == null
            ? null
            : Activator.CreateInstance(type, Public & ~BindingFlags.Static | BindingFlags.DoNotWrapExceptions, null, null, null);

    /// <summary>
    /// The empty parameter list picks the overload without parameters. A method that isn't found is
    /// passed over silently, though the object has been made by then, and a result is dropped.
    /// </summary>
    void Call(string typeName, string funcName, BindingFlags kinds)
    {
        if (getDllType(typeName) is { } type && Make(type) is { } target)
            type.GetMethod(funcName, kinds, [])?.Invoke(target, BindingFlags.DoNotWrapExceptions, null, null, null);
    }

    /// <summary>
    /// The caller's text opens the log entry, so that it tells which call came too early.
    /// </summary>
    ScriptDomain? Domain(string call)
    {
        if (_domain == null)
            Debug.LogError(call + "时，_m_appDomain还未初始化完成");
        return _domain;
    }

    public sealed record HotfixSCVersion(int main, int sub, int patch, int build)
    {
        public int curVersionNum => QXClientInfo.getClientVersion(main, sub, patch, build);

        public override string ToString() => $"{main}.{sub}.{patch}.{build}";
    }
}
