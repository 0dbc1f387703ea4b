/*
 * Turns entries of the alliance's log into chat lines. AllianceLogKind ties the content type to
 * its decoder, template and view; decoding builds the finished text through Read, and both the
 * chat view and the short form reuse it. Before a line is laid out, SizeOf measures that text with
 * the label itself.
 */
using System.Numerics;
using Client.Features.Chat;

namespace Client.Features.Alliance;

[ChatContent(AllianceLog)]
public sealed class AllianceLogKind : ChatKind
{
    public override BaseChatContent Decode(ChatPayload payload) => new AllianceLogChatContent(payload);
    public override string Template(bool isLeft) => "chat_alliance_log";
    public override IChatDetail MakeView(GGUIMonoChatDetail view) => new GGUIWndChatItemAllianceLog((GGUIMonoChatItemAllianceLog)view);
}

/// <summary>A line of the alliance's chronicle.</summary>
public sealed class AllianceLogChatContent(ChatPayload payload) : BaseChatContent(payload)
{
    /// <summary>
    /// Built once, when the message is decoded, and not again for each view.
    /// </summary>
    public string content { get; } = Read(ChatBytes.Read<Common_MsgAlliance>(payload.Bytes));

    public override string getMiniViewHead() => Text("#1_chat_alliance_sys_msg");
    public override string getMiniViewContent() => content;

    public static string Read(Common_MsgAlliance entry)
    {
        // An entry of a type that the table doesn't know becomes an empty line.
        if (GRefdataCoreMgr.instance.allianceLogCore.getRef((long)entry.type) is not { } row)
            return "";
        // Escaped first, so that marks within the parameters aren't taken for formatting.
        var words = entry.descParams.ConvertAll(TextMarks.Escape);
        // Here the first two words form a text of their own: [a, b, c, d] fills the description
        // with Text(a, b), c and d. Fewer than four words give an empty line.
        if (entry.type == EAllianceLogMsgType.BLESS_UP_LEVEL)
            return words is [var effect, var amount, var name, var level, ..] ? Text(row.desc, Text(effect, amount), name, level) : "";
        var gains = entry.itemList.Select(static item => GainShows.GainText(Text(item.descParams ?? ""), item.count));
        // The list of gains is always the last argument: after two words it is the third.
        return Text(row.desc, [.. words, Listed(gains)]);
    }
}

[Binding("gui/game_gui.qpk", "chat_alliance_log")]
public sealed class GGUIMonoChatItemAllianceLog : GGUIMonoChatDetail
{
    public Label txtContent;
    public float widthWithoutText, heightWithoutText;

    public override Vector2 SizeOf(BaseChatContent content)
    {
        txtContent.Text = content.getMiniViewContent();
        // With a width of 400 of which 60 isn't text, the label wraps at 340. A text height of 50
        // and 40 for the rest then make 90.
        return new(width, heightWithoutText + txtContent.PreferredSize(width - widthWithoutText).Y);
    }
}

[Window]
public sealed partial class GGUIWndChatItemAllianceLog : ChatDetail<AllianceLogChatContent, GGUIMonoChatItemAllianceLog>
{
    protected override void Show(AllianceLogChatContent content) => wnd.txtContent.Text = content.content;
}
