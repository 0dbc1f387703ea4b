using System.Text.Json;
using Client.Platform.Bridge;

namespace Client.Platform.StandIn;

/// <summary>A call as the stand-in gets it. The game's objects among its arguments are released after it, unless they are kept.</summary>
sealed class HostCall(string name, string[] arguments)
{
    readonly HashSet<long> _kept = [];

    public string Name => name;

    /// <summary>An argument as it was written.</summary>
    public string this[int index] => arguments[index];

    public string Text(int index) => BridgeJson.Read<string>(arguments[index]) ?? "";

    /// <summary>Takes an object of the game out of the arguments. Whoever keeps it releases it himself.</summary>
    public long Keep(int index)
    {
        var number = EngineRef(arguments[index]) ?? throw new ArgumentException($"{name} needs an object to call");
        _kept.Add(number);
        return number;
    }

    public IEnumerable<long> Unused() => arguments.Select(EngineRef).OfType<long>().Except(_kept);

    static long? EngineRef(string? argument)
    {
        try
        {
            return argument is ['{', ..] && BridgeJson.Read<RefObject>(argument) is { } known && known.IsEngine() ? known.__ref : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
