namespace Engine;

/// <summary>A tree of groups, with named parameters that set their volumes and snapshots that change many at once.</summary>
public sealed class Mixer : Asset
{
    /// <summary>Parents first.</summary>
    public IReadOnlyList<MixerGroup> Groups { get; init; } = [];

    /// <summary>The group whose volume each sets.</summary>
    public IReadOnlyDictionary<string, MixerGroup> Parameters { get; init; } = new Dictionary<string, MixerGroup>();

    /// <summary>Decibels by group, added to its own volume; groups that aren't named return to 0.</summary>
    public IReadOnlyDictionary<string, IReadOnlyDictionary<string, float>> Snapshots { get; init; } =
        new Dictionary<string, IReadOnlyDictionary<string, float>>();

    /// <summary>The group and all below it; none if there is no such group.</summary>
    public IEnumerable<MixerGroup> FindGroups(string name) => Groups.Where(group =>
    {
        for (var at = group; at != null; at = at.Parent)
            if (at.Name == name)
                return true;
        return false;
    });

    /// <summary>In decibels; false if there is no such parameter.</summary>
    public bool SetParameter(string name, float decibels)
    {
        if (!Parameters.TryGetValue(name, out var group))
            return false;
        group.Volume = decibels;
        return true;
    }

    /// <summary>False if there is no such snapshot.</summary>
    public bool ChangeTo(string snapshot, float seconds)
    {
        if (!Snapshots.TryGetValue(snapshot, out var volumes))
            return false;
        foreach (var group in Groups)
            group.UseSnapshot(volumes.GetValueOrDefault(group.Name), seconds);
        return true;
    }
}
