namespace Client.Net;

/// <summary>The server's answer to a request that it refuses.</summary>
public static class ServerError
{
    /// <summary>The server can't write it down, as on a full disk.</summary>
    public const int Unsaved = 9006;

    /// <summary>In place of an answer that can't be read or never comes. What was asked may have been done.</summary>
    public const int AnswerLost = 9007;

    static readonly Static<Listeners> s_listeners = new(static () => new());

    /// <summary>Told of each refusal that the player is told of.</summary>
    public static Action? Heard { get => s_listeners.Value.Heard; set => s_listeners.Value.Heard = value; }

    /// <summary>Of the last refusal that the player was told of.</summary>
    public static int Last { get => s_listeners.Value.Last; set => s_listeners.Value.Last = value; }

    /// <summary>Tells the player, unless the code is 0, which means success.</summary>
    /// <returns>Whether there was an error.</returns>
    public static bool Show(int code)
    {
        if (code == 0)
            return false;
        Last = code;
        CenterTip.ShowError(code);
        Heard?.Invoke();
        return true;
    }

    sealed class Listeners
    {
        public Action? Heard;
        public int Last;
    }
}
