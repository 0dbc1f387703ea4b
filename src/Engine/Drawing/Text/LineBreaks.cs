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
}
