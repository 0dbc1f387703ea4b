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
    static readonly JsonDocumentOptions s_options = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    /// <exception cref="FormatException">Says what is wrong and where.</exception>
    public static Clip Read(string name, string json)
    {
        var at = "";
        try
        {
            using var document = JsonDocument.Parse(json, s_options);
            var root = document.RootElement;
            Allow(root, "wrap", "length", "tracks", "events");
            var tracks = new List<ClipTrack>();
            foreach (var track in List(root, "tracks"))
            {
                at = $", track {tracks.Count + 1}";
                tracks.Add(ReadTrack(track));
            }
            var events = new List<ClipEvent>();
            foreach (var e in List(root, "events"))
            {
                at = $", event {events.Count + 1}";
                events.Add(ReadEvent(e));
            }
            at = "";
            return new Clip
            {
                Name = name,
                Wrap = Text(root, "wrap") is { Length: > 0 } wrap ? Named<WrapMode>(wrap) : WrapMode.Once,
                Length = root.TryGetProperty("length", out var length) ? length.GetSingle() : 0,
                Tracks = tracks,
                Events = events,
            };
        }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException or KeyNotFoundException or FormatException)
        {
            throw new FormatException($"clip {name}{at}: {fault.Message}", fault);
        }
    }

    static ClipTrack ReadTrack(JsonElement element)
    {
        Allow(element, "path", "set", "offset", "keys");
        var isOffset = element.TryGetProperty("offset", out var offset) && offset.GetBoolean();
        var track = new ClipTrack(Text(element, "path"), element.GetProperty("set").GetString()!, isOffset);
        foreach (var key in element.GetProperty("keys").EnumerateArray())
            track.Keys.Add(new KeyFrame(key[0].GetSingle(), Value(key[1]),
                key.GetArrayLength() > 2 ? Named<Ease>(key[2].GetString()!) : Ease.Linear));
        return track;
    }

    static ClipEvent ReadEvent(JsonElement element)
    {
        Allow(element, "time", "path", "call", "value");
        object? value = !element.TryGetProperty("value", out var given) ? null
            : given.ValueKind == JsonValueKind.Number ? given.GetDouble() : given.GetString();
        return new ClipEvent(element.GetProperty("time").GetSingle(), Text(element, "path"), element.GetProperty("call").GetString()!, value);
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

    static T Named<T>(string name) where T : struct, Enum =>
        Enum.TryParse<T>(name, ignoreCase: true, out var value)
            ? value
            : throw new FormatException($"'{name}' is none of {string.Join(", ", Enum.GetNames<T>())}");

    static string Text(JsonElement element, string name) =>
        element.TryGetProperty(name, out var value) ? value.GetString() ?? "" : "";

    static IEnumerable<JsonElement> List(JsonElement element, string name) =>
        element.TryGetProperty(name, out var list) ? list.EnumerateArray() : [];

    static void Allow(JsonElement element, params ReadOnlySpan<string> names)
    {
        foreach (var property in element.EnumerateObject())
            if (!names.Contains(property.Name))
                throw new FormatException($"'{property.Name}' means nothing here; known are {string.Join(", ", names!)}");
    }
}
