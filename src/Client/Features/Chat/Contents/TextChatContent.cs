/*
 * Turns a plain text payload into a line with masked words, and draws it in a bubble sized to its
 * text. TextKind decodes the payload and supplies the template and the view. The text is masked
 * once, on construction; SizeOf and Show both read it through getMiniViewContent, so what is
 * measured is what is drawn.
 */
using System.Numerics;

namespace Client.Features.Chat;

[ChatContent(EMsgType.TEXT)]
public sealed class TextKind : ChatKind
{
    public override BaseChatContent Decode(ChatPayload payload) => new TextChatContent(payload);
    /// <summary>
    /// One template serves both sides, so own and others' bubbles share a pool, and Show has to set
    /// the side on each loan.
    /// </summary>
    public override string Template(bool isLeft) => "chat_bubble";
    public override IChatDetail MakeView(GGUIMonoChatDetail view) =>
        new GGUIWndChatItemContentBubbles((GGUIMonoChatItemContentBubbles)view);
}

public sealed class TextChatContent : BaseChatContent
{
    public TextChatContent(ChatPayload payload) : base(payload)
    {
        var text = payload.Text;
        CharacterDetermineMgr.instance.replaceIllegalCharacter(ref text);
        content = text;
    }

    /// <summary>With forbidden words masked.</summary>
    public string content { get; }

    public override string Wording => content;

    /// <summary>There is one style of bubble.</summary>
    public long bubbleId => 1;

    public override string getMiniViewContent() => TextMarks.Escape(content);

    /// <summary>No service translates, so the answer never comes.</summary>
    public void translate(Action? complete) { }
}

[Binding("gui/game_gui.qpk", "chat_bubble")]
public sealed class GGUIMonoChatItemContentBubbles : GGUIMonoChatDetail
{
    public Label txtContent;
    public SceneObject goOwn, goOthers;
    public SceneObject? btnTranslation;
    public float widthWithoutText, heightWithoutText;

    /// <summary>As wide as its text, up to its own width.</summary>
    public override Vector2 SizeOf(BaseChatContent content)
    {
        txtContent.Text = content.getMiniViewContent();
        // With width 400 and widthWithoutText 40, text 123.4 wide gives a line of 125 and a bubble
        // of 165. Text 600 wide is held to 360, and the height is then measured at that width.
        var line = MathF.Min(MathF.Ceiling(txtContent.PreferredSize().X) + 1, width - widthWithoutText);
        return new(line + widthWithoutText, MathF.Max(height, txtContent.PreferredSize(line).Y + heightWithoutText));
    }
}

[Window]
public sealed partial class GGUIWndChatItemContentBubbles : ChatDetail<TextChatContent, GGUIMonoChatItemContentBubbles>
{
    protected override void Show(TextChatContent content)
    {
        wnd.txtContent.Text = content.getMiniViewContent();
        wnd.goOwn.Active = isMyMsg;
        wnd.goOthers.Active = !isMyMsg;
    }
}
