namespace Tables;

/// <summary>
/// Goes through a condition or formula: brackets, operators of one character, and leaves between them. A leaf keeps the
/// brackets within it. Faults are reported and reading goes on.
/// </summary>
public ref struct ExpressionText(ReadOnlySpan<char> text, string operators, ExpressionLog log)
{
    /// <summary>Deeper than designers write on purpose; reported.</summary>
    const int DeepLevel = 5;

    /// <summary>Texts from outside must not exhaust the stack.</summary>
    const int MaxLevel = 64;

    readonly ReadOnlySpan<char> _text = text;
    int _at;

    public readonly bool IsDone => _at >= _text.Length;

    public char Next() => _text[_at++];

    /// <summary>Moves over the character if it comes next.</summary>
    public bool Skip(char expected)
    {
        if (IsDone || _text[_at] != expected)
            return false;
        _at++;
        return true;
    }

    /// <summary>Whether brackets stand so deep within each other that the text can't be read at all; reported.</summary>
    public static bool IsTooDeep(ReadOnlySpan<char> text)
    {
        var level = 0;
        var deepest = 0;
        foreach (var letter in text)
        {
            level = Math.Max(0, level + letter switch { '(' => 1, ')' => -1, _ => 0 });
            deepest = Math.Max(deepest, level);
        }
        if (deepest > MaxLevel)
            Faults.Report($"brackets stand {deepest} deep in {text}");
        return deepest > MaxLevel;
    }

    public readonly void CheckLevel(int level)
    {
        if (level > DeepLevel)
            log.Deep(_text, level);
    }

    /// <summary>What stands between the bracket that was just read and its partner; all the rest without one.</summary>
    public ReadOnlySpan<char> Group()
    {
        var start = _at;
        var end = Partner();
        return _text[start..end];
    }

    /// <summary>The leaf whose first character was just read.</summary>
    public ReadOnlySpan<char> Leaf()
    {
        var before = "";
        var start = --_at;
        while (!IsDone && !operators.Contains(_text[_at]))
            switch (Next())
            {
                case '(':
                    Partner();
                    break;
                case ')':
                    log.StrayEndInLeaf(_text);
                    before += _text[start..(_at - 1)].ToString();
                    start = _at;
                    break;
            }
        return before == "" ? _text[start.._at] : before + _text[start.._at].ToString();
    }

    /// <summary>Moves behind the closing bracket and tells where it stands.</summary>
    int Partner()
    {
        for (var open = 1; !IsDone;)
        {
            open += Next() switch { '(' => 1, ')' => -1, _ => 0 };
            if (open == 0)
                return _at - 1;
        }
        log.Unclosed(_text);
        return _text.Length;
    }
}
