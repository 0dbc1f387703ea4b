namespace Engine;

/// <summary>
/// Tells which keys belong to an input method, such as one for Chinese, where the system shows them to the game all the
/// same. A letter that types nothing begins a word; the keys after it work on that word until it is typed or given up.
/// </summary>
public sealed class Composition
{
    int _letters, _newLetters;

    /// <summary>A letter went down, and no shortcut.</summary>
    public void Letter() => _newLetters++;

    /// <summary>Characters have come. Whether they are the one letter before them, which the input method has let through late.</summary>
    public bool EndsLetter()
    {
        var isLate = _letters == 1;
        _letters = isLate ? 0 : _letters;
        return isLate;
    }

    /// <summary>Whether another key that went down is none of the game's.</summary>
    public bool Takes(Key key)
    {
        if (_letters == 0 || key is Key.Shift or Key.Control or Key.Alt)
            return false;
        if (key is Key.Enter or Key.Escape)
            _letters = 0;
        else if (key == Key.Backspace)
            _letters--;
        return true;
    }

    /// <param name="hasTyped">Whether characters have come in it.</param>
    public void EndFrame(bool hasTyped)
    {
        _letters = hasTyped ? 0 : _letters + _newLetters;
        _newLetters = 0;
    }
}
