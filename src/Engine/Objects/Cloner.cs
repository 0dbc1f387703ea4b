/*
 * Copies a scene object and everything below it in two passes that share one map from originals to
 * copies. The first pass builds the objects, transforms and behaviours and enters them in the map;
 * the second fills the behaviours' fields. By then a reference to any part of the tree can be
 * found in the map, whichever part was built first.
 */
using System.Collections;

namespace Engine;

/// <summary>Copies a tree of objects. What points into the tree points into the copy afterwards.</summary>
static class Cloner
{
    public static SceneObject Clone(SceneObject source, SceneObject? parent)
    {
        var copies = new Dictionary<object, object>(ReferenceEqualityComparer.Instance);
        // Inactive while it is built, so that no callback sees half a copy.
        var root = CopyTree(source, parent, copies, active: false);
        // The list is needed because copying fields adds to the map while this loop runs.
        foreach (var (from, to) in copies.Where(pair => pair.Key is Behaviour).ToList())
            CopyFields(from, to, copies);
        // Comes last, since switching the root on refreshes the behaviours below it, which need
        // their fields by then.
        root.Active = source.Active;
        return root;
    }

    static SceneObject CopyTree(SceneObject source, SceneObject? parent, Dictionary<object, object> copies, bool active)
    {
        var copy = new SceneObject(source.Name, parent, source.Transform is UIRect, active) { Layer = source.Layer };
        copies[source] = copy;
        copies[source.Transform] = copy.Transform;
        CopyFields(source.Transform, copy.Transform, copies);
        // Copying SizeDelta above also overwrote OwnSize, so this has to follow it.
        if (source.Transform is UIRect from && copy.Transform is UIRect to)
            to.OwnSize = from.OwnSize;
        foreach (var behaviour in source.Behaviours)
            copies[behaviour] = copy.Add(behaviour.GetType());
        foreach (var child in source.Transform.Children)
            CopyTree(child.Object, copy, copies, child.Object.Active);
        return copy;
    }

    static void CopyFields(object from, object to, Dictionary<object, object> copies)
    {
        foreach (var field in FieldPlan.Of(from.GetType()).Fields)
            field.Set(to, Copy(field.Get(from), copies));
    }

    static object? Copy(object? value, Dictionary<object, object> copies)
    {
        if (value == null || value is string or Asset or Delegate || value.GetType().IsValueType)
            return value;
        // Must come before the entity check: an entity of the tree yields its copy, one outside it
        // stays shared.
        if (copies.TryGetValue(value, out var known))
            return known;
        if (value is Entity)
            return value;
        if (value is Array array)
        {
            var copy = Array.CreateInstance(array.GetType().GetElementType()!, array.Length);
            // Entered before it is filled, so that a cycle leading back here ends.
            copies[value] = copy;
            for (var i = 0; i < array.Length; i++)
                copy.SetValue(Copy(array.GetValue(i), copies), i);
            return copy;
        }
        // Without a public parameterless constructor no new instance can be made here, so original
        // and copy share this one.
        if (value.GetType().GetConstructor(Type.EmptyTypes) == null)
            return value;
        var made = Activator.CreateInstance(value.GetType())!;
        copies[value] = made;
        if (value is IDictionary map)
            foreach (DictionaryEntry entry in map)
                ((IDictionary)made).Add(Copy(entry.Key, copies)!, Copy(entry.Value, copies));
        else if (value is IList list)
            foreach (var item in list)
                ((IList)made).Add(Copy(item, copies));
        else
            CopyFields(value, made, copies);
        return made;
    }
}
