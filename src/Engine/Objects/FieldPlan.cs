/*
 * Works out by reflection which members of a type can be read and set, and caches the result per
 * type. Cloner gets a plan through Of and walks its Fields in order, while Find looks up a single
 * name. A plan isn't altered after its constructor, so callers can share it.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>The members of a type that files set and clones copy.</summary>
public sealed class FieldPlan
{
    static readonly ConcurrentDictionary<Type, FieldPlan> s_plans = new();

    readonly Dictionary<string, PlannedField> _byName = [];

    FieldPlan(Type type)
    {
        // The walk climbs from the type to its bases; the stack turns that round, so bases come
        // out first.
        var levels = new Stack<Type>();
        for (var at = type; at != null && at != typeof(object); at = at.BaseType)
            levels.Push(at);
        var fields = new List<PlannedField>();
        // DeclaredOnly keeps inherited members from being listed again at each level.
        const BindingFlags own = BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly;
        foreach (var level in levels)
        {
            foreach (var field in level.GetFields(own))
                if (!field.IsInitOnly && !field.IsDefined(typeof(NotFieldAttribute)))
                    fields.Add(new PlannedField(field.Name, field.FieldType, field.GetValue, field.SetValue));
            foreach (var property in level.GetProperties(own))
                if (property.IsDefined(typeof(FieldAttribute)) && property.CanWrite)
                    fields.Add(new PlannedField(property.Name, property.PropertyType, property.GetValue, property.SetValue));
        }
        // Where a derived type declares a name again, its entry wins here, while Fields keeps
        // both.
        foreach (var field in fields)
            _byName[field.Name] = field;
        Fields = [.. fields];
    }

    /// <summary>Base types first, each in the order of its declaration.</summary>
    public IReadOnlyList<PlannedField> Fields { get; }

    public static FieldPlan Of(Type type) => s_plans.GetOrAdd(type, static t => new FieldPlan(t));

    public PlannedField? Find(string name) => _byName.GetValueOrDefault(name);
}

public sealed record PlannedField(string Name, Type Type, Func<object, object?> Get, Action<object, object?> Set);
