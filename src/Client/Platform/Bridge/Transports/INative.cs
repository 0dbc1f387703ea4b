namespace Client.Platform.Bridge;

/// <summary>The way to the host's objects.</summary>
public interface INative : IDisposable
{
    /// <summary>Waits for the answer; null if none comes in time.</summary>
    string? Invoke(long objRef, string funcName, string[] argStrings);

    void UnRef(long objRef);
}
