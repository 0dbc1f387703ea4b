namespace Client.Platform.Bridge;

/// <summary>A host in the game's own process.</summary>
public interface IActivity
{
    /// <returns>The error is empty after a success, and otherwise a <see cref="NativeExData"/>.</returns>
    (string? Answer, string? Error) invoke(long objRef, string funcName, string[] argStrings);

    void unref(long objRef);

    /// <summary>The next thing it wants of the game; null if there is none.</summary>
    NativeMessage? consume();

    /// <summary>Takes a request of the older kind, which names what it wants by two numbers.</summary>
    void connectLoomToSDK(string? json);
}

/// <summary>The host calls an object of the game, or releases it.</summary>
public sealed record NativeMessage(int messageType, long @ref, string funcName = "", string?[]? @params = null)
{
    public const int Invoke = 1, UnRef = 2;
}
