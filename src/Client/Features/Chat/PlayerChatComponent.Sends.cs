/*
 * Sends texts and shares to a public session or to one partner and tells how long each kind is
 * still cooling down. The public methods pick the message kind, the payload and the time stamp,
 * and one of the two Say overloads builds and sends the request. Public lines need an open
 * session, private ones just a partner.
 */
namespace Client.Features.Chat;

// The cool-downs begin here, but it is the windows that ask for them before they send.
partial class PlayerChatComponent
{
    /// <summary>
    /// Negative infinity makes the first send free: adding any cool-down still leaves it before
    /// now, so the remainder is zero. Shares to channels and to partners use the same stamp, texts
    /// have one each.
    /// </summary>
    double _lastText = double.NegativeInfinity, _lastPrivateText = double.NegativeInfinity, _lastShare = double.NegativeInfinity;

    static GeneralRefObj? General => GRefdataCoreMgr.instance.general;

    public bool isSendMsgInCd(out long remainTicks) => IsCooling(_lastText, General?.chat_msg_send_cd, out remainTicks);
    public bool isPrivateSendMsgInCd(out long remainTicks) =>
        IsCooling(_lastPrivateText, General?.chat_private_msg_send_cd, out remainTicks);
    public bool isSendShareMsgInCd(out long remainTicks) => IsCooling(_lastShare, General?.chat_share_msg_send_cd, out remainTicks);

    /// <returns>Null while the channel has no id; nothing is sent then, and the player is told so.</returns>
    public Task<bool>? reqSendNormalMsg(EChatSessionType session, string content) =>
        Say(session, EMsgType.TEXT, content, [], ref _lastText);

    /// <summary>
    /// Without a target nothing is sent and null comes back, here without a tip.
    /// </summary>
    public Task<bool>? reqSendNormalMsg(ChatMsgPlayerInfo? target, string content) =>
        target == null ? null : Say(target, EMsgType.TEXT, content, [], ref _lastPrivateText);

    /// <inheritdoc cref="reqSendNormalMsg(EChatSessionType, string)"/>
    public Task<bool>? reqSendShareMsg(EChatSessionType session, ChatShare share) =>
        Say(session, share.Type.toMsgType(), "", share.Pack(), ref _lastShare);

    public Task<bool>? reqSendShareMsg(ChatMsgPlayerInfo? target, ChatShare share) =>
        target == null ? null : Say(target, share.Type.toMsgType(), "", share.Pack(), ref _lastShare);

    public void reqSendMarriageRequestMsg(ChatMsgPlayerInfo target, Common_MsgShareAdult adult) =>
        reqSendShareMsg(target, new AdultShare(adult));

    /// <summary>
    /// Sent at second 100 with a cool-down of 5, at 103 there are 2 seconds left, which is
    /// 20,000,000 ticks. A missing setting counts as 0 seconds, and a time already past gives 0 and
    /// false.
    /// </summary>
    static bool IsCooling(double since, int? seconds, out long remainTicks)
    {
        remainTicks = (long)(Math.Max(0, since + (seconds ?? 0) - Time.Real) * TimeSpan.TicksPerSecond);
        return remainTicks > 0;
    }

    Task<bool>? Say(EChatSessionType type, EMsgType kind, string text, List<byte> payload, ref double stamp)
    {
        if (Open(type) is not { } session)
        {
            CenterTip.Show("#1_share_failed");
            return null;
        }
        // Set after the session is found, so a failed attempt starts no cool-down. It doesn't wait
        // for the answer, so a send the server refuses starts one too.
        stamp = Time.Real;
        // The whole line is packed into bytes for the request, with the sender's own details
        // packed once more inside it.
        var line = new Common_Msg(
            _server.vxnUid, session.sessionId, vxnGameId, EMsgFlag.NORMAL, kind,
            text, 0, ChatBytes.Of(ChatMsgPlayerInfo.Self.toChatUserInfo()), payload);
        return Ask(new GC2GS_025_020_ReqSendMsg(type, session.sessionId, line.makePackage()));
    }

    /// <summary>
    /// Needs no session id, so unlike the public overload it has no case in which it returns null.
    /// </summary>
    static Task<bool> Say(ChatMsgPlayerInfo target, EMsgType kind, string text, List<byte> payload, ref double stamp)
    {
        stamp = Time.Real;
        return Ask(
            new GC2GS_036_001_ReqSendMsg(
                target.cid,
                new((int)kind, text, 0, ChatMsgPlayerInfo.Self.toChatUserInfo(), target.toChatUserInfo(), payload)));
    }
}
