using System.Numerics;

namespace Client.Features.Chat;

/// <summary>Base of the bindings of what a line shows beside its sender: a bubble or a card.</summary>
public abstract class GGUIMonoChatDetail : _A_GGUI_BasicUIWndMono
{
    public float width, height;

    /// <summary>Asked of the template, for rows that have no view.</summary>
    public virtual Vector2 SizeOf(BaseChatContent content) => new(width, height);
}

public interface IChatDetail
{
    Window Window { get; }

    void setShowData(bool isMyMsg, BaseChatContent content);
}

/// <summary>Base of their views. One is hidden before it shows another line, so its scope lasts for one.</summary>
public abstract class ChatDetail<TContent, TMono>(TMono wnd) : _A_GGUI_SubWnd<TMono>(wnd), IChatDetail
    where TContent : BaseChatContent where TMono : GGUIMonoChatDetail
{
    public bool isMyMsg { get; private set; }

    protected TContent? Content { get; private set; }

    Window IChatDetail.Window => this;

    public void setShowData(bool isMyMsg, BaseChatContent content)
    {
        this.isMyMsg = isMyMsg;
        Content = (TContent)content;
        Show(Content);
    }

    protected abstract void Show(TContent content);
}
