/*
 * Serves the chat's emojis: the movement of their panel, the character each is written as, and the
 * pictures that fonts draw for those characters. Draw loads the pictures into one container, hands
 * them to Fonts, and withdraws them when the given scope ends. Play turns the panel's states into
 * movements of one clip.
 */
using System.Text;

namespace Client.Features.Chat;

public enum GGUIChatEmojiShowState { NONE, SHOW, HIDE, INIT }

static class ChatEmojiClip
{
    /// <summary>One clip opens the panel, and backwards closes it.</summary>
    public static void Play(this GGUIChatEmojiShowState state, ClipPlayer? player, string clip)
    {
        // INIT puts the clip back to its start without playing it, and NONE leaves the player
        // alone.
        if (state == GGUIChatEmojiShowState.INIT)
        {
            player?.Stop();
            player?.Rewind(clip);
        }
        else if (state != GGUIChatEmojiShowState.NONE)
            player?.Play(clip, state == GGUIChatEmojiShowState.SHOW ? 1 : -1);
    }
}

/// <summary>The smileys that the chat offers. Each is written as one character.</summary>
static class ChatEmojis
{
    public static string Text(this ChatEmojiRefObj row) => TextTranslate.instance.getLanguage($"#1_chat_emoji_{row.id}");

    /// <summary>Until the life ends, every text of the game draws them as their pictures.</summary>
    public static async Task Draw(Scope life)
    {
        var rows = GRefdataCoreMgr.instance.chatEmojiRefCore.refList;
        var held = new KVResObjListContainer();
        var loaded = await Task.WhenAll(rows.Select(row => GSpriteResObjCore.instance.loadObj(row.icon.mainId, row.icon.subId, held)));
        // The scope may end while the pictures load; they are then released and the fonts don't
        // get them.
        if (life.IsEnded)
        {
            held.discard();
            return;
        }
        var pictures = new Dictionary<Rune, Sprite>();
        // Runes are counted, not chars: U+1F600 is two chars but one rune. A row with a longer
        // text or without a picture is left out.
        foreach (var (row, picture) in rows.Zip(loaded))
            if (picture != null && row.Text().EnumerateRunes().ToList() is [var character])
                pictures[character] = picture;
        Fonts.UsePictures(pictures);
        life.Token.Register(() =>
        {
            // The fonts let go first, so that they don't draw a picture already released.
            Fonts.UsePictures(new Dictionary<Rune, Sprite>());
            held.discard();
        });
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
