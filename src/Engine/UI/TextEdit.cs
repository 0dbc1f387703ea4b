using System.Globalization;

namespace Engine;

/// <summary>
/// A text under the player's hands: a caret, a selection, and edits that never tear a character apart, however many
/// code units it has.
/// </summary>
public sealed class TextEdit
{
    public string Text { get; private set; } = "";

    /// <summary>The character before which typing goes on.</summary>
    public int Caret { get; private set; }

    /// <summary>Where the selection began; the caret itself if there is none.</summary>
    public int Anchor { get; private set; }

    /// <summary>0 for any.</summary>
    public int MaxLength { get; set; }
    public bool Multiline { get; set; }

    /// <summary>Takes digits only.</summary>
    public bool IsNumber { get; set; }

    /// <summary>Asked for every character, typed or pasted, with the text before it and its place there.</summary>
    public Func<string, int, char, bool>? Accepts { get; set; }

    public int Start => Math.Min(Caret, Anchor);
    public int End => Math.Max(Caret, Anchor);
    public bool HasSelection => Caret != Anchor;
    public string Selected => Text[Start..End];

    public void Set(string text)
    {
        Text = text;
        MoveTo(Math.Min(Caret, text.Length));
    }

    /// <summary>Puts what may stand there in the place of the selection.</summary>
    public void Insert(ReadOnlySpan<char> text)
    {
        // As the clipboard is for a text while it holds a picture.
        if (text.IsEmpty)
            return;
        Erase(Start, End);
        for (var i = 0; i < text.Length; i++)
            if (char.IsHighSurrogate(text[i]) && i + 1 < text.Length && char.IsLowSurrogate(text[i + 1]))
                TryInsert(text.Slice(i++, 2));
            else if (Clean(text, i) is { } character && !TryInsert([character]) && character == '\n'
                && !text[..i].IsWhiteSpace() && !text[i..].IsWhiteSpace())
                // It parted words.
                TryInsert(" ");
    }

    /// <summary>Obeys all that was typed in this frame.</summary>
    /// <param name="isSecret">The clipboard gets nothing of it.</param>
    public void Listen(Input input, bool isSecret)
    {
        var select = input.IsHeld(Key.Shift);
        var control = input.IsHeld(Key.Control);
        foreach (var key in input.Pressed)
            Obey(key, select, control, isSecret);
        if (input.Typed.Count > 0)
            Insert([.. input.Typed]);
    }

    /// <summary>Moves, deletes, copies or inserts if that is what the key does to a text.</summary>
    public void Obey(Key key, bool select, bool control, bool isSecret)
    {
        switch (key)
        {
            case Key.Left or Key.Right:
                Step(key == Key.Left ? -1 : 1, select, control);
                break;
            case Key.Home or Key.End:
                MoveTo(key == Key.Home ? 0 : Text.Length, select);
                break;
            case Key.Backspace or Key.Delete:
                Delete(key == Key.Backspace ? -1 : 1, control);
                break;
            case Key.A when control:
                SelectAll();
                break;
            case Key.C or Key.X when control && HasSelection && !isSecret:
                World.Current.Device.Clipboard = Selected;
                if (key == Key.X)
                    Delete(-1);
                break;
            case Key.V when control:
                Insert(World.Current.Device.Clipboard);
                break;
            case Key.Enter when Multiline && !control:
                // Where no line may end it parts words all the same.
                Insert(Accepts?.Invoke(Text, Start, '\n') == false ? " " : "\n");
                break;
        }
    }

    public void SelectAll()
    {
        Anchor = 0;
        Caret = Text.Length;
    }

    public void SelectWord()
    {
        var at = Caret;
        MoveTo(WordStart(at));
        MoveTo(WordEnd(at), select: true);
    }

    public void MoveTo(int index, bool select = false)
    {
        Caret = Math.Clamp(index, 0, Text.Length);
        if (!select)
            Anchor = Caret;
    }

    /// <param name="way">-1 or 1.</param>
    public void Step(int way, bool select, bool word)
    {
        if (HasSelection && !select)
            MoveTo(way < 0 ? Start : End);
        else
            MoveTo(Next(way, word), select);
    }

    /// <summary>Deletes the selection, or what lies beside the caret.</summary>
    /// <param name="way">-1 before the caret, 1 behind it.</param>
    public void Delete(int way, bool word = false)
    {
        if (HasSelection)
            Erase(Start, End);
        else if (Next(way, word) is var other)
            Erase(Math.Min(Caret, other), Math.Max(Caret, other));
    }

    int Next(int way, bool word)
    {
        if (word)
            return way < 0 ? WordStart(Caret) : WordEnd(Caret);
        if (way > 0)
            return Caret + StringInfo.GetNextTextElementLength(Text, Caret);
        var at = 0;
        for (var next = 0; next < Caret; next += StringInfo.GetNextTextElementLength(Text, next))
            at = next;
        return at;
    }

    int WordStart(int at)
    {
        while (at > 0 && char.IsWhiteSpace(Text[at - 1]))
            at--;
        while (at > 0 && !char.IsWhiteSpace(Text[at - 1]))
            at--;
        return at;
    }

    int WordEnd(int at)
    {
        while (at < Text.Length && char.IsWhiteSpace(Text[at]))
            at++;
        while (at < Text.Length && !char.IsWhiteSpace(Text[at]))
            at++;
        return at;
    }

    void Erase(int start, int end)
    {
        Text = Text.Remove(start, end - start);
        MoveTo(start);
    }

    /// <summary>What may be typed of a pasted character.</summary>
    static char? Clean(ReadOnlySpan<char> text, int index)
    {
        var character = text[index];
        if (character == '\r' && index + 1 < text.Length && text[index + 1] == '\n')
            return null;
        if (character == '\r')
            return '\n';
        if (character == '\t')
            return ' ';
        return character != '\n' && char.IsControl(character) || char.IsSurrogate(character) ? null : character;
    }

    bool TryInsert(ReadOnlySpan<char> piece)
    {
        if (piece is "\n" && !Multiline || MaxLength > 0 && Text.Length + piece.Length > MaxLength)
            return false;
        var before = Text;
        var at = Caret;
        foreach (var character in piece)
        {
            if (IsNumber && !char.IsAsciiDigit(character) || Accepts?.Invoke(Text, Caret, character) == false)
            {
                Text = before;
                MoveTo(at);
                return false;
            }
            Text = Text.Insert(Caret, character.ToString());
            MoveTo(Caret + 1);
        }
        return true;
    }
}
