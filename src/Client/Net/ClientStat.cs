namespace Client.Net;

/// <summary>How far a connection has come.</summary>
public enum ClientStat { NONE, INIT, CONNECTED, LOGIN, DISCONNECTED }

/// <summary>Why a connection ended.</summary>
public enum DisconnectReason
{
    /// <summary>There was none.</summary>
    NONE,
    /// <summary>The server closed it.</summary>
    DATA_EMPTY,
    READING_ERROR,
    /// <summary>The server's greeting can't be read.</summary>
    READING_VERIFY_ERROR,
    DISCONNECTED,
}
