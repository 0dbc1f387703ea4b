namespace Client.Net;

/// <summary>What the player sees of the connection to the game server. The screens put theirs in by <see cref="Use"/>.</summary>
public class ConnectionScreen
{
    static readonly Static<ConnectionScreen> s_current = new(static () => new ConnectionScreen());

    public static ConnectionScreen Current => s_current.Value;

    public static void Use(ConnectionScreen screen) => s_current.Use(screen);

    /// <summary>Free text of the handshake: language, version and device as JSON.</summary>
    public virtual string HandshakeText => "{}";

    /// <summary>The connection is lost and sought again, or that has ended.</summary>
    public virtual bool IsReconnecting { get; set; }

    /// <summary>A step of the login, for those who watch over it.</summary>
    public virtual void Report(int step, string text) => Log.Info($"[{step}] {text}");

    /// <summary>It can't be had back: tells the player, and leads to the login.</summary>
    public virtual void GiveUp(string textKey) => Log.Warning(Text(textKey));

    /// <summary>The server is back but has forgotten its sessions: brings who was playing back into the game, without a question.</summary>
    public virtual void StartOver() { }

    /// <summary>The server's first words after each login and each resumption.</summary>
    public virtual void Greeted(GS2GC_001_001_RetBasicInfo greeting) { }
}
