using System.Text.Encodings.Web;
using System.Text.Json;

namespace Client.Platform.Bridge;

/// <summary>JSON as the host reads and writes it: keys begin with a small letter, and unknown ones are passed over.</summary>
public static class BridgeJson
{
    static readonly JsonSerializerOptions s_options = new()
    {
        IncludeFields = true, PropertyNamingPolicy = JsonNamingPolicy.CamelCase, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    public static string Write(object? value) => JsonSerializer.Serialize(value, s_options);
    public static object? Read(Type type, string text) => JsonSerializer.Deserialize(text, type, s_options);
    public static T? Read<T>(string text) => JsonSerializer.Deserialize<T>(text, s_options);
}
