using System.Buffers;

namespace Engine;

/// <summary>Where a line may end: between words, and between any two characters of Chinese and its kin.</summary>
static class LineBreaks
{
    static readonly SearchValues<char> s_neverFirst = SearchValues.Create(
        "!),.:;?]}%>…‥·、。〉》」』】〕〗〞﹐﹒﹔﹕﹖！％），．：；？］｝～’”ーぁぃぅぇぉっゃゅょァィゥェォッャュョ々");

    static readonly SearchValues<char> s_neverLast = SearchValues.Create("([{<£¥$‘“〈《「『【〔〖（［｛￥＄#＃");

    public static bool Allowed(int before, int after)
    {
        if (Scripts.IsBlank(after))
            return false;
        if (Scripts.IsBlank(before))
            return true;
        if (after < 0xFFFF && s_neverFirst.Contains((char)after) || before < 0xFFFF && s_neverLast.Contains((char)before))
            return false;
        return Scripts.IsIdeograph(before) || Scripts.IsIdeograph(after) || before is '-' or '–' or '—' or '/' && after is < '0' or > '9';
    }

    /// <summary>A Chinese character that would stand alone on the last line takes the one before it along.</summary>
    /// <returns>Where the line that begins at <paramref name="first"/> ends, instead of at <paramref name="end"/>.</returns>
    public static int KeepCompany(ReadOnlySpan<PlacedChar> text, int first, int end)
    {
        if (!Scripts.IsIdeograph(text[end].Rune))
            return end;
        for (var i = end + 1; i < text.Length && text[i].Rune != '\n'; i++)
            if (Allowed(text[i - 1].Rune, text[i].Rune))
                return end;
        var last = end - 1;
        while (last > first && !Allowed(text[last - 1].Rune, text[last].Rune))
            last--;
        return last > first && Scripts.IsIdeograph(text[last].Rune) ? last : end;
    }
}
