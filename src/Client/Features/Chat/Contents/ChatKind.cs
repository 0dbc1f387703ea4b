namespace Client.Features.Chat;

/// <summary>
/// Declares a kind of line, from the folder of the feature that it belongs to; <see cref="KillBossKind"/> is a short one to
/// copy.
/// </summary>
[Numbered<ChatKind>]
[AttributeUsage(AttributeTargets.Class)]
public sealed class ChatContentAttribute(EMsgType type) : Attribute
{
    public EMsgType Type => type;
}

/// <summary>What a line brings for its content.</summary>
public sealed record ChatPayload(ChatMsgPlayerInfo Sender, EChatChannelType Channel, string Text, List<byte> Bytes);

/// <summary>How a kind of line is read and shown. Its height is told by the binding of its template.</summary>
public abstract class ChatKind
{
    /// <summary>Stands for the type of all lines with the alliance's flag. They are shown without their sender.</summary>
    public const EMsgType AllianceLog = (EMsgType)1000;

    /// <summary>Null where nobody has declared one.</summary>
    public static ChatKind? Of(EMsgFlag flag, EMsgType type) => flag switch
    {
        EMsgFlag.NORMAL when type != AllianceLog => Declared.Registry.Find<Maker<ChatKind>>((long)type)?.Make(),
        EMsgFlag.ALLIANCE => Declared.Registry.Find<Maker<ChatKind>>((long)AllianceLog)?.Make(),
        _ => null
    };

    /// <exception cref="ProtocolException">The bytes are damaged.</exception>
    public abstract BaseChatContent Decode(ChatPayload payload);

    /// <summary>The name of a window file whose binding is a <see cref="GGUIMonoChatDetail"/>. Others' lines stand left.</summary>
    public abstract string Template(bool isLeft);

    public abstract IChatDetail MakeView(GGUIMonoChatDetail view);
}
