using HarfBuzzSharp;
using Buffer = HarfBuzzSharp.Buffer;

namespace Engine;

/// <summary>
/// Chooses the glyphs of letters that stand together: pairs move closer, accents find their letters, and scripts
/// such as Arabic join. Chinese characters need none of it.
/// </summary>
sealed class Shaper : IDisposable
{
    // Every letter keeps a glyph of its own, so that carets and typewriters find it. Quotation marks and dashes, which
    // Chinese fonts make as wide as their characters, are narrow among letters.
    static readonly Feature[] s_features = [Feature.Parse("liga=0"), Feature.Parse("clig=0"), Feature.Parse("pwid=1")];

    readonly Buffer _buffer = new();

    public void Shape(Span<PlacedChar> text, List<GlyphPiece> pieces)
    {
        var isChinese = false;
        foreach (ref readonly var at in text)
            isChinese |= Scripts.IsIdeograph(at.Rune);
        for (int first = 0, end; first < text.Length; first = Math.Max(end, first + 1))
        {
            ref readonly var start = ref text[first];
            var isRightToLeft = Scripts.IsRightToLeft(start.Rune);
            for (end = first; end < text.Length && NeedsShape(text, end, isChinese); end++)
                if (text[end].Glyph.Face != start.Glyph.Face
                    || text[end].Size != start.Size
                    || Scripts.IsRightToLeft(text[end].Rune) != isRightToLeft)
                    break;
            if (end > first && start.Glyph.Face != null)
                ShapeRun(text[first..end], pieces);
        }
    }

    static bool NeedsShape(ReadOnlySpan<PlacedChar> text, int at, bool isChinese)
    {
        var rune = text[at].Rune;
        if (rune <= ' ' || Scripts.IsIdeograph(rune))
            return false;
        // An apostrophe within a word belongs to it, whatever stands around.
        return !isChinese
            || !Scripts.IsShared(rune)
            || at > 0 && at + 1 < text.Length && IsLetter(text[at - 1].Rune) && IsLetter(text[at + 1].Rune);

        static bool IsLetter(int rune) => rune > ' ' && !Scripts.IsIdeograph(rune) && !Scripts.IsShared(rune);
    }

    void ShapeRun(Span<PlacedChar> run, List<GlyphPiece> pieces)
    {
        var face = run[0].Glyph.Face;
        _buffer.ClearContents();
        _buffer.ContentType = ContentType.Unicode;
        for (var i = 0; i < run.Length; i++)
            _buffer.Add((uint)run[i].Rune, (uint)i);
        _buffer.GuessSegmentProperties();
        face.Shapes.Shape(_buffer, s_features);

        foreach (ref var at in run)
            at.Glyph = default;
        var glyphs = _buffer.GetGlyphInfoSpan();
        var places = _buffer.GetGlyphPositionSpan();
        for (int i = 0, end; i < glyphs.Length; i = end)
        {
            ref var at = ref run[(int)glyphs[i].Cluster];
            var advance = 0f;
            at.FirstPiece = pieces.Count;
            for (end = i; end < glyphs.Length && glyphs[end].Cluster == glyphs[i].Cluster; end++)
            {
                pieces.Add(new GlyphPiece((ushort)glyphs[end].Codepoint,
                    advance + places[end].XOffset / FontFace.ShapeScale, places[end].YOffset / FontFace.ShapeScale));
                advance += places[end].XAdvance / FontFace.ShapeScale;
            }
            at.Glyph = new Glyph(face, pieces[at.FirstPiece].Index, advance);
            at.PieceCount = end - i;
            if (at.PieceCount == 1 && pieces[^1] is { X: 0, Y: 0 })
            {
                pieces.RemoveAt(pieces.Count - 1);
                at.PieceCount = 0;
            }
        }
    }

    public void Dispose() => _buffer.Dispose();
}
