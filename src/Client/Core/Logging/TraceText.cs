/*
 * Lets Debug.Trace skip formatting: when the constructor sets isWritten to false, the appends are
 * not called and the expressions in the text are not evaluated.
 */
using System.Runtime.CompilerServices;

namespace Client.Core;

/// <summary>A text that is only put together where it will be written.</summary>
[InterpolatedStringHandler]
public ref struct TraceText
{
    DefaultInterpolatedStringHandler _text;

    public TraceText(int literalLength, int formattedCount, out bool isWritten)
    {
        isWritten = Debug.IsTracing;
        _text = isWritten ? new(literalLength, formattedCount) : default;
    }

    public void AppendLiteral(string text) => _text.AppendLiteral(text);
    public void AppendFormatted<T>(T value, string? format = null) => _text.AppendFormatted(value, format);

    /// <summary>
    /// Also gives up the handler's buffer, so take the text once.
    /// </summary>
    internal string Take() => _text.ToStringAndClear();
}
