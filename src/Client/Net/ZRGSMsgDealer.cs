namespace Client.Net;

/// <summary>
/// Keeps requests to the game server until it has them, and counts what came from it, so that nothing is lost or comes
/// twice when a connection is resumed.
/// </summary>
public sealed class ZRGSMsgDealer
{
    static readonly Static<ZRGSMsgDealer> s_instance = new(static () => new ZRGSMsgDealer());

    readonly List<_IKVProtocolStructure> _kept = [];

    public static ZRGSMsgDealer instance => s_instance.Value;

    /// <summary>The highest serial that the server has acknowledged.</summary>
    public int getListFirstSendedMsgSerialize { get; private set; }

    /// <summary>The server's messages that were accepted.</summary>
    public int getReceivedMsgCount { get; private set; }

    public int sendBackMsgCount => _kept.Count;

    /// <summary>Begins anew, for a fresh login.</summary>
    public static void resetMsgDealer() => s_instance.Use(new ZRGSMsgDealer());

    /// <returns>The request's serial; -1 for none.</returns>
    public int addSendBackMsg(_IKVProtocolStructure? msg)
    {
        if (msg == null)
            return -1;
        _kept.Add(msg);
        return getListFirstSendedMsgSerialize + _kept.Count;
    }

    /// <summary>The server has received so many requests.</summary>
    public void checkSendedMsg(int sendedMsgCount)
    {
        var news = sendedMsgCount - getListFirstSendedMsgSerialize;
        if (news < 0 || news > _kept.Count)
            throw new ProtocolException(
                $"{sendedMsgCount} requests acknowledged, where {getListFirstSendedMsgSerialize} were and {_kept.Count} are open");
        _kept.RemoveRange(0, news);
        getListFirstSendedMsgSerialize = sendedMsgCount;
    }

    /// <returns>What the server lacks, in its order; null for nothing.</returns>
    public List<_IKVProtocolStructure>? getNeedSendBackMsg(int sendedMsgCount)
    {
        checkSendedMsg(sendedMsgCount);
        return _kept.Count == 0 ? null : [.. _kept];
    }

    /// <returns>The new count of accepted messages; 0 for a repeated one, -1 where others are missing before it.</returns>
    public int checkClientMsgSerialize(int serverMsgSerialize)
    {
        if (serverMsgSerialize <= getReceivedMsgCount)
            return 0;
        return serverMsgSerialize > getReceivedMsgCount + 1 ? -1 : ++getReceivedMsgCount;
    }
}
