using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Engine;

/// <summary>
/// How records are kept as JSON: with their fields, and with all letters as they are. Types that an assembly lists are read by code
/// made for them. All others are looked into first, and at a start that takes longer than the reading.
/// </summary>
public static class RecordJson
{
    public static JsonSerializerOptions Options { get; } = new()
    {
        IncludeFields = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        TypeInfoResolver = JsonTypeInfoResolver.Combine(EngineRecords.Default, new DefaultJsonTypeInfoResolver()),
    };

    /// <summary>To be called before anything is read; later it changes nothing.</summary>
    public static void Know(JsonSerializerContext types)
    {
        if (!Options.IsReadOnly)
            Options.TypeInfoResolverChain.Insert(0, types);
    }
}

[JsonSourceGenerationOptions(IncludeFields = true)]
[JsonSerializable(typeof(Dictionary<string, string>))]
[JsonSerializable(typeof(KVSOAssetBundleVersionSet))]
partial class EngineRecords : JsonSerializerContext;
