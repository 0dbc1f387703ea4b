namespace Client.Net;

/// <summary>The servers on this machine, to play on where no other ones are configured.</summary>
/// <param name="LoginPort">Of the login server, on loopback.</param>
/// <param name="Content">The address of the content network.</param>
public sealed record LocalServers(int LoginPort, string Content)
{
    public const string Address = "127.0.0.1";

    static readonly Static<TaskCompletionSource<LocalServers>> s_found = new(static () => new());

    /// <summary>Done once they run; failed if they can't be started.</summary>
    public static Task<LocalServers> Found => s_found.Value.Task;

    public static void Use(LocalServers servers) => s_found.Value.TrySetResult(servers);
    public static void Fail(Exception fault) => s_found.Value.TrySetException(fault);
}
