using System.Text.Json.Serialization;

namespace Client.Platform.Bridge;

/// <summary>What a frame holds. An answer has the number of its question.</summary>
/// <param name="RequestData">A <see cref="SocketMessage"/> as text.</param>
public sealed record MessagePack(
    [property: JsonPropertyName("MessageId")] int MessageId,
    [property: JsonPropertyName("RequestData")] string RequestData);

/// <summary>A call, a release or an answer on the socket.</summary>
public sealed class SocketMessage
{
    public const string Invoke = "invoke", UnRef = "unref", Return = "return";

    public string? type;

    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)]
    public long? @ref;

    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)]
    public string? func, args, value;

    /// <summary>In the place of the value, a <see cref="NativeExData"/>: without it a call that failed would pass for done.</summary>
    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)]
    public string? error;

    public static SocketMessage Calling(long objRef, string func, string?[] args) =>
        new() { type = Invoke, @ref = objRef, func = func, args = BridgeJson.Write(args) };

    public static SocketMessage Releasing(long objRef) => new() { type = UnRef, @ref = objRef };

    public string[] Arguments() => BridgeJson.Read<string[]>(args ?? "[]") ?? [];
}
