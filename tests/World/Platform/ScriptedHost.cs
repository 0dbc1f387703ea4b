using Client.Platform.Bridge;

namespace Tests.Platform;

/// <summary>A host that answers what a test tells it to, and otherwise with an object of its own.</summary>
sealed class ScriptedHost : IActivity
{
    public const string Object = """{"__ref":5,"__type":"native"}""";

    public readonly List<string> Asked = [];
    public readonly Dictionary<string, (string?, string?)> Answers = [];

    readonly Queue<NativeMessage> _messages = [];

    public ScriptedHost()
    {
        AndroidNative.currentActivity = this;
        SDK.Android();
    }

    /// <summary>Of the game's object that it got last.</summary>
    public static long Latest => SDK.Bridge!.ReferenceManager.Numbers.Max();

    public void Call(long objRef, string func, params string?[] args) => _messages.Enqueue(new(NativeMessage.Invoke, objRef, func, args));
    public void Release(long objRef) => _messages.Enqueue(new(NativeMessage.UnRef, objRef));

    public (string? Answer, string? Error) invoke(long objRef, string funcName, string[] argStrings)
    {
        Asked.Add($"{objRef} {funcName}({string.Join(", ", argStrings)})");
        return Answers.GetValueOrDefault(funcName, (Object, ""));
    }

    public void unref(long objRef) { }
    public NativeMessage? consume() => _messages.TryDequeue(out var message) ? message : null;
    public void connectLoomToSDK(string? json) => Asked.Add($"{json}");
}
