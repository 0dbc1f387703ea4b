using System.Text.Json;
using System.Text.Json.Serialization;

namespace Client.Platform.Bridge;

/// <summary>The result of calls that return nothing.</summary>
public sealed class TovelVoid;

/// <summary>A yes or no that the host may also leave out.</summary>
[JsonConverter(typeof(Form))]
public sealed record TovelBool(bool Value)
{
    public static implicit operator TovelBool(bool value) => new(value);
    public static bool operator true(TovelBool? answer) => answer is { Value: true };
    public static bool operator false(TovelBool? answer) => answer is not { Value: true };

    public override string ToString() => $"{Value}";

    /// <summary>Written as an object; read from that, or from a plain truth value.</summary>
    sealed class Form : JsonConverter<TovelBool>
    {
        public override TovelBool Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            reader.TokenType == JsonTokenType.StartObject ? JsonElement.ParseValue(ref reader).Flag(nameof(Value)) : reader.GetBoolean();

        public override void Write(Utf8JsonWriter writer, TovelBool answer, JsonSerializerOptions options)
        {
            writer.WriteStartObject();
            writer.WriteBoolean(nameof(Value), answer.Value);
            writer.WriteEndObject();
        }
    }
}
