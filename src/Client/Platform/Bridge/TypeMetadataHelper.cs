/*
 * Reads and sets public fields and finds public methods by name through reflection. Each lookup
 * goes through Find, which on the first request for a type stores its members grouped by name in
 * _members and later reuses them.
 */
using System.Reflection;

namespace Client.Platform.Bridge;

/// <summary>The public fields and methods of objects by their names, looked up once for each type.</summary>
public sealed class TypeMetadataHelper : Singleton<TypeMetadataHelper>
{
    readonly Dictionary<Type, ILookup<string, MemberInfo>> _members = [];

    public object? GetFieldValue(object obj, string fieldName) =>
        TryGetFieldValue(obj, fieldName, out var field)
            ? field.Value
            : throw new MissingFieldException($"type: {obj.GetType()},fieldName: {fieldName}");

    /// <summary>
    /// True with a null Value means that the field exists and holds null; false means there is no
    /// such field. Type is the declared type, not that of the value held.
    /// </summary>
    public bool TryGetFieldValue(object obj, string fieldName, out (Type Type, object? Value) field)
    {
        var found = Find<FieldInfo>(obj.GetType(), fieldName);
        field = found == null ? default : (found.FieldType, found.GetValue(obj));
        return found != null;
    }

    /// <param name="objGetter">Gives the value for the field's type.</param>
    public void SetFieldValue(object obj, string fieldName, Func<Type, object?> objGetter)
    {
        var field = Find<FieldInfo>(obj.GetType(), fieldName)
            ?? throw new MissingFieldException($"type: {obj.GetType()},fieldName: {fieldName},objGetter: {objGetter}");
        // The getter runs after the field is found, so a wrong name throws without calling it.
        field.SetValue(obj, objGetter(field.FieldType));
    }

    /// <summary>The first of that name.</summary>
    public bool TryGetMethod(Type type, string name, out MethodInfo? method)
    {
        method = Find<MethodInfo>(type, name);
        return method != null;
    }

    T? Find<T>(Type type, string name) where T : MemberInfo
    {
        if (!_members.TryGetValue(type, out var members))
            _members[type] = members = type.GetMembers().ToLookup(static member => member.Name);
        // Names are case-sensitive. An unknown name gives an empty group and so null, and a
        // property is passed over when a field is asked for.
        return members[name].OfType<T>().FirstOrDefault();
    }
}
