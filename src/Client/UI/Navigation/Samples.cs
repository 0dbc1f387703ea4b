namespace Client.UI;

/// <summary>Marks a static method that makes a plausible thing of its type, so that every window which shows one can be tried.</summary>
/// <param name="name">Of the parameters that it is for, where their type says too little.</param>
[AttributeUsage(AttributeTargets.Method)]
public sealed class SampleAttribute(string name = "") : Attribute
{
    public string Name => name;
}

public sealed record Sample(Type Type, string Name, Func<object> Make);

/// <summary>A declared node with sample arguments.</summary>
/// <param name="Space">Its namespace, which tells the feature.</param>
public sealed record NodeSample(string Name, string Space, Func<Samples, _AZRUIQueueBaseNode> Create)
{
    public _AZRUIQueueBaseNode Make(Samples samples)
    {
        var node = Create(samples);
        node.IsSample = true;
        return node;
    }
}

/// <summary>Makes sample arguments by their names and types.</summary>
public sealed class Samples(Registry registry)
{
    /// <summary>Stands for any text, whatever room that has.</summary>
    public const string Word = "Sample";

    readonly Dictionary<(Type, string), Func<object>> _made = registry.All<Sample>()
        .ToDictionary(static one => (one.Type, one.Name), static one => one.Make);

    public T Of<T>(string name) => (T)Of(typeof(T), name)!;

    /// <summary>For what a window can do without: null unless somebody has written a sample.</summary>
    public T? Find<T>(string name) where T : class => Make(typeof(T), name) as T;

    object? Make(Type type, string name) => (_made.GetValueOrDefault((type, name)) ?? _made.GetValueOrDefault((type, "")))?.Invoke();

    object? Of(Type type, string name)
    {
        if (Make(type, name) is { } made)
            return made;
        if (type == typeof(string))
            return Word;
        if (type.IsEnum)
            return Enum.GetValues(type) is { Length: > 1 } members ? members.GetValue(1) : Activator.CreateInstance(type);
        if (type.IsPrimitive)
            return Convert.ChangeType(1, type);
        if (type.IsSubclassOf(typeof(Delegate)) || Nullable.GetUnderlyingType(type) != null)
            return null;
        if (type.GenericTypeArguments is not [var element]
            || typeof(List<>).MakeGenericType(element) is var listType && !type.IsAssignableFrom(listType))
            throw new InvalidOperationException($"Write a [Sample] method for {type.Name}");
        var list = (System.Collections.IList)Activator.CreateInstance(listType)!;
        for (var i = 0; i < 3; i++)
            list.Add(Of(element, name));
        return list;
    }
}
