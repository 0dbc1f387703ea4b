namespace Client.Features.Chat;

/// <summary>What a line says, read once. Its texts are fit for labels: what players wrote is escaped in them.</summary>
public abstract class BaseChatContent(ChatPayload payload)
{
    public ChatMsgPlayerInfo playerInfo { get; } = payload.Sender;
    public EChatChannelType channel { get; } = payload.Channel;

    public virtual string getMiniViewHead() => TextMarks.Escape(playerInfo.name);

    /// <summary>As its sender wrote it, for a preview or a report.</summary>
    public virtual string Wording => getMiniViewContent();

    /// <summary>What the line says, in one sentence.</summary>
    public abstract string getMiniViewContent();

    /// <summary>The chat has been opened: what was asked of the server may be out of date.</summary>
    public virtual void resetMsg() { }
}
