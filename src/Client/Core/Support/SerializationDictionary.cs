using System.Text.Json.Serialization;

namespace Client.Core;

/// <summary>A map as it is stored in JSON: its keys and its values, each as a list.</summary>
public sealed class SerializationDictionary<TKey, TValue> : IJsonOnSerializing, IJsonOnDeserialized where TKey : notnull
{
    Dictionary<TKey, TValue> _target;

    public SerializationDictionary() => _target = [];

    public SerializationDictionary(Dictionary<TKey, TValue> target) => _target = target;

    [JsonInclude] public List<TKey> keys { get; internal set; } = [];
    [JsonInclude] public List<TValue> values { get; internal set; } = [];

    public Dictionary<TKey, TValue> ToDictionary() => _target;

    public void OnSerializing() => (keys, values) = ([.. _target.Keys], [.. _target.Values]);

    public void OnDeserialized() => _target = keys.Zip(values).ToDictionary(static pair => pair.First, static pair => pair.Second);
}
