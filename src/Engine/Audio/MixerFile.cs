namespace Engine;

/// <summary>
/// Reads a mixer as authored; a group's parent stands before it, and volumes are decibels:
/// <code>
/// { "groups": [ { "name": "Master" }, { "name": "Music", "in": "Master", "parameter": "music_main_volume" } ],
///   "snapshots": { "normal": {}, "dialogue": { "Music": -12 } } }
/// </code>
/// </summary>
public static class MixerFile
{
    /// <exception cref="FormatException">Says what is wrong and where.</exception>
    public static Mixer Read(string name, string json) => JsonText.Read($"mixer {name}", json, root =>
    {
        root.Allow("groups", "snapshots");
        var groups = new Dictionary<string, MixerGroup>();
        var parameters = new Dictionary<string, MixerGroup>();
        root.List("groups", element =>
        {
            element.Allow("name", "in", "parameter");
            var outer = element.Text("in");
            var group = new MixerGroup(element.GetProperty("name").GetString()!, outer.Length == 0 ? null : Find(outer));
            groups.Add(group.Name, group);
            if (element.Text("parameter") is { Length: > 0 } parameter)
                parameters.Add(parameter, group);
            return group;
        });
        var snapshots = new Dictionary<string, IReadOnlyDictionary<string, float>>();
        if (root.TryGetProperty("snapshots", out var list))
            foreach (var snapshot in list.EnumerateObject())
                snapshots[snapshot.Name] = snapshot.Value.EnumerateObject()
                    .ToDictionary(group => Find(group.Name).Name, group => group.Value.GetSingle());
        return new Mixer { Name = name, Groups = [.. groups.Values], Parameters = parameters, Snapshots = snapshots };

        MixerGroup Find(string group) => groups.GetValueOrDefault(group) ?? throw new FormatException($"there is no group '{group}' above");
    });

    internal static Func<Asset> Read(ObjectData data)
    {
        var text = data.Text();
        return () => Read(data.Name, text);
    }
}
