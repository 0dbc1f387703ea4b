namespace Client.Features.Chat;

/// <summary>One line of a channel or a conversation. Lists of them have the newest first.</summary>
public class ChatMsgInfo : IComparable<ChatMsgInfo>
{
    readonly string _text;
    readonly List<byte> _payload;

    /// <exception cref="ProtocolException">The sender can't be read.</exception>
    public ChatMsgInfo(Common_Msg msg, EChatChannelType channel) : this(
        channel, msg.msgFlag, msg.msgType, msg.createdAt, ChatBytes.Read<Common_ChatUserInfo>(msg.gameUser), msg.content, msg.gameContent)
    {
    }

    protected ChatMsgInfo(
        EChatChannelType channel, EMsgFlag flag, EMsgType type, int time, Common_ChatUserInfo sender, string? text, List<byte> payload)
    {
        this.channel = channel;
        this.flag = flag;
        this.type = type;
        msgTime = time;
        playerInfo = new(sender);
        _text = text ?? "";
        _payload = payload;
        Kind = ChatKind.Of(flag, type);
        try
        {
            content = Kind?.Decode(new(playerInfo, channel, _text.InWords(), payload));
        }
        catch (ProtocolException fault)
        {
            Log.Error($"A chat line of {playerInfo.cid} can't be read: {fault.Message}");
        }
    }

    public EChatChannelType channel { get; }
    public EMsgFlag flag { get; }
    public EMsgType type { get; }

    /// <summary>Seconds since 1970, by the server.</summary>
    public int msgTime { get; }
    public ChatMsgPlayerInfo playerInfo { get; }
    public ChatKind? Kind { get; }

    /// <summary>Null for a kind that nobody declares, and for a damaged line.</summary>
    public BaseChatContent? content { get; }

    public bool isMyMsg => ZRPlayer.instance.isPlayerSelf(playerInfo.cid);

    /// <summary>It has something to show, and the player wants to hear of its sender.</summary>
    public bool IsShown => content != null && !ZRPlayer.instance.playerInfoComp.checkPlayerShield(playerInfo.cid);

    public void updateSender(Common_ChatUserInfo sender) => playerInfo.updateInfo(sender);

    public bool Repeats(ChatMsgInfo other) =>
        (msgTime, playerInfo.cid, flag, type, _text) == (other.msgTime, other.playerInfo.cid, other.flag, other.type, other._text)
        && _payload.SequenceEqual(other._payload);

    public int CompareTo(ChatMsgInfo? other) => other!.msgTime.CompareTo(msgTime);

    /// <summary>Where it belongs in a list: before all that are no newer.</summary>
    public int PlaceIn(IEnumerable<ChatMsgInfo> lines) => lines.TakeWhile(line => line.CompareTo(this) < 0).Count();
}
