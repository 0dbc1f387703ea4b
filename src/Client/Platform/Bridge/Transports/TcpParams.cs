namespace Client.Platform.Bridge;

/// <summary>Where a host in another process is met. The callbacks come on the main thread.</summary>
public sealed class TcpParams
{
    /// <summary>0 connects to the host; with any other number the host connects to the game.</summary>
    public int Type { get; init; }

    public int Port { get; init; }

    /// <summary>Of this machine: passwords and tokens go through the connection as they are.</summary>
    public string Ip { get; init; } = "127.0.0.1";

    /// <summary>How long a call waits for its answer.</summary>
    public TimeSpan Patience { get; init; } = TimeSpan.FromSeconds(5);

    public Action<ITcpController>? ControllerGetter { get; init; }
    public Action? OnConnected { get; init; }

    /// <summary>Gets the reason.</summary>
    public Action<string>? OnDisconnected { get; init; }
}

public interface ITcpController
{
    /// <summary>The one that the system chose, for a game that listens on port 0.</summary>
    int Port { get; }

    void Close();
}
