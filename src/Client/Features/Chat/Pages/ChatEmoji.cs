namespace Client.Features.Chat;

public enum GGUIChatEmojiShowState { NONE, SHOW, HIDE, INIT }

static class ChatEmojiClip
{
    /// <summary>One clip opens the panel, and backwards closes it.</summary>
    public static void Play(this GGUIChatEmojiShowState state, ClipPlayer? player, string clip)
    {
        if (state == GGUIChatEmojiShowState.INIT)
        {
            player?.Stop();
            player?.Rewind(clip);
        }
        else if (state != GGUIChatEmojiShowState.NONE)
            player?.Play(clip, state == GGUIChatEmojiShowState.SHOW ? 1 : -1);
    }
}

public sealed class GGUIMonoChatEmojiItem : _TKVCNVMonoGridItem
{
    public Image imgIcon;
}

[Window]
public sealed partial class GGUIWndChatEmojiItem : ListCell<ChatEmojiRefObj, GGUIMonoChatEmojiItem>
{
    protected override void Show(ChatEmojiRefObj row) => wnd.imgIcon.Show(row.icon);
}
