namespace Client.Net;

/// <summary>The servers on this machine, to play on where no other ones are configured.</summary>
/// <param name="LoginPort">Of the login server, on loopback.</param>
/// <param name="Content">The address of the content network.</param>
/// <param name="PackageKey">The public half of the key with which they sign what they publish.</param>
public sealed record LocalServers(int LoginPort, string Content, string PackageKey = "")
{
    public const string Address = "127.0.0.1";

    static readonly Static<Finder> s_finder = new(static () =>
        new Finder(static () => throw new InvalidOperationException("nobody runs servers here")));

    /// <summary>Waits for them, also while they are started again; starts them if they could not be started before.</summary>
    public static Task<LocalServers> Find() => s_finder.Value.Find();

    /// <summary>Tells how they are started.</summary>
    public static void Use(Func<Task<LocalServers>> find) => s_finder.Use(new Finder(find));

    sealed record Finder(Func<Task<LocalServers>> Find);
}
