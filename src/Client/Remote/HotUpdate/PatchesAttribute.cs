namespace Client.Remote;

/// <summary>
/// Marks a static method of a patch file, which runs in place of a method of the client. It takes that method's parameters
/// by their names, its object as <c>__instance</c> and its result as <c>ref __result</c>, and returns whether the
/// original is to run as well.
/// </summary>
/// <param name="parameters">Tell methods of one name apart.</param>
[AttributeUsage(AttributeTargets.Method)]
public sealed class PatchesAttribute(Type type, string method, params Type[] parameters) : Attribute
{
    public Type Type => type;
    public string Method => method;
    public Type[] Parameters => parameters;
}
