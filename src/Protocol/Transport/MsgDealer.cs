namespace Protocol;

/// <summary>
/// One side's half of a session that outlives its connections: keeps what it sent until the other side has it, and
/// counts what came, so that nothing is lost or comes twice.
/// </summary>
public class MsgDealer
{
    readonly List<byte[]> _kept = [];

    /// <summary>The highest serial that the other side has acknowledged.</summary>
    public int getListFirstSendedMsgSerialize { get; private set; }

    /// <summary>The other side's messages that were accepted.</summary>
    public int getReceivedMsgCount { get; private set; }

    public int sendBackMsgCount => _kept.Count;

    /// <returns>The message's serial, from 1.</returns>
    public int addSendBackMsg(byte[] msg)
    {
        _kept.Add(msg);
        return getListFirstSendedMsgSerialize + _kept.Count;
    }

    /// <summary>The other side has received so many.</summary>
    /// <exception cref="ProtocolException">It can't have; nothing changes.</exception>
    public void checkSendedMsg(int sendedMsgCount)
    {
        var news = (long)sendedMsgCount - getListFirstSendedMsgSerialize;
        if (news < 0 || news > _kept.Count)
            throw new ProtocolException(
                $"{sendedMsgCount} messages acknowledged, where {getListFirstSendedMsgSerialize} were and {_kept.Count} are open");
        _kept.RemoveRange(0, (int)news);
        getListFirstSendedMsgSerialize = sendedMsgCount;
    }

    /// <summary>What the other side lacks, in its order.</summary>
    public IReadOnlyList<byte[]> getNeedSendBackMsg(int sendedMsgCount)
    {
        checkSendedMsg(sendedMsgCount);
        return [.. _kept];
    }

    /// <returns>The new count of accepted messages; 0 for a repeated one, -1 where others are missing before it.</returns>
    public int checkClientMsgSerialize(int msgSerialize)
    {
        if (msgSerialize <= getReceivedMsgCount)
            return 0;
        return msgSerialize > getReceivedMsgCount + 1 ? -1 : ++getReceivedMsgCount;
    }
}
