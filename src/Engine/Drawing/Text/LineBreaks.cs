using System.Buffers;

namespace Engine;

/// <summary>Where a line may end: between words, and between any two characters of Chinese and its kin.</summary>
static class LineBreaks
{
    static readonly SearchValues<char> s_neverFirst = SearchValues.Create(
        "!),.:;?]}%>…‥·、。〉》」』】〕〗〞﹐﹒﹔﹕﹖！％），．：；？］｝～’”ーぁぃぅぇぉっゃゅょァィゥェォッャュョ々");

    static readonly SearchValues<char> s_neverLast = SearchValues.Create("([{<£¥$‘“〈《「『【〔〖（［｛￥＄#＃");

    public static bool IsBlank(int rune) => rune is ' ' or '\t' or '\u3000';

    /// <summary>Takes no place and is never seen: joiners, and marks that choose a glyph's form.</summary>
    public static bool IsHidden(int rune) => rune is < ' ' or >= 0x200B and <= 0x200F or >= 0x2028 and <= 0x202E
        or >= 0x2060 and <= 0x206F or >= 0xFE00 and <= 0xFE0F or 0xFEFF or 0x7F;

    public static bool Allowed(int before, int after)
    {
        if (IsBlank(after))
            return false;
        if (before == '\u200B' || IsBlank(before))
            return true;
        if (after < 0xFFFF && s_neverFirst.Contains((char)after) || before < 0xFFFF && s_neverLast.Contains((char)before))
            return false;
        return IsIdeograph(before) || IsIdeograph(after) || before is '-' or '–' or '—' or '/' && after is < '0' or > '9';
    }

    static bool IsIdeograph(int rune) => rune is >= 0x2E80 and <= 0x9FFF or >= 0xAC00 and <= 0xD7AF or >= 0xF900 and <= 0xFAFF
        or >= 0xFF00 and <= 0xFFEF or >= 0x1F300 and <= 0x1FAFF or >= 0x20000 and <= 0x3FFFF;
}
