using System.Numerics;
using System.Text.Json;

namespace Engine;

/// <summary>
/// Reads a clip as authored:
/// <code>
/// { "wrap": "loop", "length": 0.4,
///   "tracks": [ { "path": "body", "set": "Transform.LocalScale", "keys": [[0, 0.8], [0.3, 1, "outBack"]] } ],
///   "events": [ { "time": 0.1, "path": "body", "call": "PlaySound", "value": 1003 } ] }
/// </code>
/// A key is its time, its value (a number, a list of up to four, a colour as "#RRGGBB", or true) and the ease of the
/// way to it; "offset" adds the track to what the property is at rest.
/// </summary>
public static class ClipFile
{
    /// <exception cref="FormatException">Says what is wrong and where.</exception>
    public static Clip Read(string name, string json) => JsonText.Read($"clip {name}", json, root =>
    {
        root.Allow("wrap", "length", "tracks", "events");
        return new Clip
        {
            Name = name,
            Wrap = JsonText.Named<WrapMode>(root.Text("wrap", nameof(WrapMode.Once))),
            Length = root.Number("length"),
            Tracks = root.List("tracks", ReadTrack),
            Events = root.List("events", ReadEvent),
        };
    });

    internal static Func<Asset> Read(ObjectData data)
    {
        var clip = Read(data.Name, data.Text());
        return () => clip;
    }

    static ClipTrack ReadTrack(JsonElement element)
    {
        element.Allow("path", "set", "offset", "keys");
        var track = new ClipTrack(element.Text("path"), element.GetProperty("set").GetString()!, element.Flag("offset"));
        foreach (var key in element.List("keys", ReadKey))
            track.Keys.Add(key);
        return track;
    }

    static KeyFrame ReadKey(JsonElement key) => key.GetArrayLength() switch
    {
        2 => new(key[0].GetSingle(), Value(key[1])),
        3 => new(key[0].GetSingle(), Value(key[1]), JsonText.Named<Ease>(key[2].GetString()!)),
        _ => throw new FormatException("a key is [time, value] or [time, value, ease]"),
    };

    static ClipEvent ReadEvent(JsonElement element)
    {
        element.Allow("time", "path", "call", "value");
        object? value = null;
        if (element.TryGetProperty("value", out var given))
            value = given.ValueKind == JsonValueKind.Number ? given.GetDouble() : given.GetString();
        return new ClipEvent(element.Number("time"), element.Text("path"), element.GetProperty("call").GetString()!, value);
    }

    static Vector4 Value(JsonElement element)
    {
        switch (element.ValueKind)
        {
            case JsonValueKind.Number: return new Vector4(element.GetSingle());
            case JsonValueKind.True: return Vector4.One;
            case JsonValueKind.False: return Vector4.Zero;
            case JsonValueKind.String:
                var color = Color.Parse(element.GetString()!);
                return new Vector4(color.R, color.G, color.B, color.A);
            default:
                var value = Vector4.Zero;
                for (var i = 0; i < element.GetArrayLength(); i++)
                    value[i] = i < 4 ? element[i].GetSingle() : throw new FormatException("a value has four numbers at most");
                return value;
        }
    }
}
