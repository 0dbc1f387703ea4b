using System.Text.Json;

namespace Engine;

/// <summary>
/// Reads an animator's machine as authored; the first state is where it starts:
/// <code>
/// { "states": [ { "name": "Idle" }, { "name": "Charge", "clip": "Run", "speed": 1.5 } ],
///   "transitions": [ { "from": "Idle", "to": "Charge", "when": ["move", "anger > 0.5"], "fade": 0.2 },
///                    { "from": "Charge", "to": "Idle", "after": 0.9 } ] }
/// </code>
/// With "others": true, every further clip of the animator is a state of its own name.
/// </summary>
public static class AnimatorFile
{
    /// <exception cref="FormatException">Says what is wrong and where.</exception>
    public static AnimatorMachine Read(string name, string json) => JsonText.Read($"animator {name}", json, root =>
    {
        root.Allow("states", "transitions", "others");
        var states = root.List("states", state =>
        {
            state.Allow("name", "clip", "speed");
            return new AnimatorState(state.GetProperty("name").GetString()!, state.Text("clip"), state.Number("speed", 1));
        });
        return new AnimatorMachine
        {
            Name = name,
            States = states,
            Transitions = root.List("transitions", t => ReadTransition(t, states)),
            TakesOthers = root.Flag("others"),
        };
    });

    internal static Func<Asset> Read(ObjectData data)
    {
        var machine = Read(data.Name, data.Text());
        return () => machine;
    }

    static AnimatorTransition ReadTransition(JsonElement element, List<AnimatorState> states)
    {
        element.Allow("from", "to", "when", "fade", "after", "restarts");
        var when = element.List("when", condition => condition.GetString()!);
        return new AnimatorTransition(Known(element.Text("from")), Known(element.GetProperty("to").GetString()!), [.. when])
        {
            Fade = element.Number("fade", AnimatorTransition.UsualFade),
            After = element.Number("after", when.Count == 0 ? 1 : 0),
            Restarts = element.Flag("restarts"),
        };

        string Known(string state) => state.Length == 0 || states.Exists(known => known.Id == state)
            ? state
            : throw new FormatException($"there is no state '{state}'");
    }
}
