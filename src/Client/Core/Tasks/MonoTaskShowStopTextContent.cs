namespace Client.Core;

/// <summary>
/// Types a text, letter by letter, and rests at its marks. It ends in silence when its owner says stop or has taken
/// another serial; the done action runs once all is shown. Its maker hands it to the pump.
/// </summary>
/// <param name="speed">Letters a second.</param>
/// <param name="contentChg">Takes what is shown so far.</param>
public class MonoTaskShowStopTextContent(
    Func<bool>? checkStop, long serializeId, string? content, float speed, Action<string>? contentChg,
    Func<long>? getOrigSerialize, Action? onContentChgDone) : _IKVBaseMonoTask
{
    int _length;
    double _countsFrom = Time.Real;
    double? _pausedAt;

    public void setSpeed(float value) => speed = value;

    public void setPause() => _pausedAt ??= Time.Real;

    public void setStart()
    {
        _countsFrom += Time.Real - (_pausedAt ?? Time.Real);
        _pausedAt = null;
    }

    public void deal()
    {
        if (getOrigSerialize?.Invoke() != serializeId || checkStop?.Invoke() == true || string.IsNullOrEmpty(content))
            return;
        if (_length >= content.Length)
        {
            onContentChgDone?.Invoke();
            return;
        }
        var letters = _pausedAt == null ? speed * (Time.Real - _countsFrom) : 0;
        // Two frames of a sixtieth must make a thirtieth.
        if (letters >= 0.999)
            Show(content, (int)Math.Min(_length + Math.Round(letters), content.Length));
        KVMonoTaskMgr.instance.addNextFrameTask(this);
    }

    /// <summary>Where the text rests between two places, and for how many seconds; null for nowhere.</summary>
    protected virtual (int Length, double Seconds)? FindRest(string text, int from, int to)
    {
        foreach (var (mark, milliseconds) in CoreReaders.instance.TalkPauses())
        {
            // The first letters of a longer mark may have been shown before.
            var start = Math.Max(from - mark.Length + 1, 0);
            if (mark != "" && text.AsSpan(start..to).IndexOf(mark, StringComparison.Ordinal) is >= 0 and var at)
                return (start + at + mark.Length, milliseconds / 1000);
        }
        return null;
    }

    void Show(string text, int length)
    {
        var rest = FindRest(text, _length, length);
        _length = rest?.Length ?? length;
        // Half an emoji can't be drawn.
        if (_length < text.Length && char.IsLowSurrogate(text[_length]))
            _length++;
        // No letters are counted during the rest.
        _countsFrom = Time.Real + (rest?.Seconds ?? 0);
        contentChg?.Invoke(text[.._length]);
    }
}

/// <summary>Types a text without resting.</summary>
public sealed class MonoTaskShowTextContent(
    Func<bool>? checkStop, long serializeId, string? content, float speed, Action<string>? contentChg,
    Func<long>? getOrigSerialize, Action? onContentChgDone)
    : MonoTaskShowStopTextContent(checkStop, serializeId, content, speed, contentChg, getOrigSerialize, onContentChgDone)
{
    protected override (int Length, double Seconds)? FindRest(string text, int from, int to) => null;
}
