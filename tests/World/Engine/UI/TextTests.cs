/*
 * Tests how text is measured, broken into lines, marked up and drawn. Most tests set a TextBlock
 * through Block and read its size, counts or caret places; those on drawing fill a DrawList and
 * inspect its quads and textures. Widths are taken from measured words rather than written as
 * numbers, so the expectations don't hang on the font's exact metrics.
 */
using System.Numerics;
using Engine;

namespace Tests;

public sealed class TextTests : WorldTest
{
    static readonly TextStyle s_wrapped = new() { Wrap = true };

    /// <summary>
    /// Without a width and height the block is unbounded, so its size is what the text asks for.
    /// </summary>
    static TextBlock Block(string text, TextStyle style, float width = float.PositiveInfinity, float height = float.PositiveInfinity)
    {
        var block = new TextBlock();
        block.Set(text, style, width, height);
        return block;
    }

    static float Width(string text) => Block(text, new TextStyle()).Size.X;

    /// <summary>The raw text cut where the caret changes its line.</summary>
    static string Lines(string text, float width)
    {
        var block = Block(text, s_wrapped, width);
        var lines = "";
        for (var i = 0; i < text.Length; i++)
            lines += (i > 0 && block.CaretAt(i).Y < block.CaretAt(i - 1).Y ? "|" : "") + text[i];
        return lines.Replace("\n", "");
    }

    /// <summary>
    /// Blanks at a break stay on the upper line and don't count against its width. A word that is
    /// too wide is cut inside. Chinese may break between characters, but "，" and "》" don't begin a
    /// line and "《" doesn't end one. In the first Chinese case the second line has room for three
    /// characters but takes two, so that the last isn't alone.
    /// </summary>
    [Theory]
    [InlineData("one two three", "one two", "one two |three")]
    [InlineData("one  two", "two", "one  |two")]
    [InlineData("wonderful", "wonder", "wonder|ful")]
    [InlineData("a\n\nb", "wide enough", "a||b")]
    [InlineData("春眠不觉晓处处", "春眠不", "春眠不|觉晓|处处")]
    [InlineData("春眠晓，处处", "春眠晓", "春眠|晓，|处处")]
    [InlineData("春眠《晓》处", "春眠《", "春眠|《晓》|处")]
    [InlineData("春眠 gold 晓", "gold", "春眠 |gold |晓")]
    public void Lines_break_between_words_and_around_characters(string text, string widest, string expected) =>
        Assert.Equal(expected, Lines(text, Width(widest)));

    [Fact]
    public void Text_fits_the_size_it_asked_for()
    {
        foreach (var text in (string[])["Jade Seal", "trailing blanks   ", "玉玺 <b>bold</b> 仍然 <size=50>下落</size>不明", "a\nlonger\nb"])
        {
            var free = Block(text, s_wrapped);
            // Given exactly its own size, the text must neither wrap again nor get an ellipsis,
            // which a small rounding error would cause.
            var boxed = Block(text, s_wrapped with { Ellipsis = true }, free.Size.X, free.Size.Y);
            Assert.Equal((free.Size, free.LineCount, free.VisibleCount), (boxed.Size, boxed.LineCount, boxed.VisibleCount));
        }
        // Blanks at the end are part of the measured width, also when a caller uses it as a limit.
        Assert.True(Width("ab   ") > Width("ab"));
    }

    /// <summary>
    /// Marks may cross, and a closing one too many vanishes. An unknown mark, or a colour that
    /// can't be read, stays as plain text and is counted.
    /// </summary>
    [Theory]
    [InlineData("<color=#FF0000>red <b>fat</b></color> end", "red fat end")]
    [InlineData("<b>a<i>b</b>c</i></i>d", "abcd")]
    [InlineData("3 < 4 <unknown> <color=red>", "3 < 4 <unknown> <color=red>")]
    [InlineData("<", "<")]
    public void Marks_are_obeyed_and_not_counted(string marked, string seen)
    {
        Assert.Equal(seen.Length, Block(marked, new TextStyle()).VisibleCount);
        // Escaped text must look like the same text with marks switched off, every character of
        // the marks included.
        var escaped = Block(TextMarks.Escape(marked), new TextStyle());
        var plain = Block(marked, new TextStyle { Rich = false });
        Assert.Equal((marked.Length, plain.Size), (escaped.VisibleCount, escaped.Size));
    }

    [Fact]
    public void A_typewriter_shows_whole_characters_in_their_colours()
    {
        var block = Block("a<color=#102030>b</color>c", new TextStyle());
        for (var shown = 0; shown <= 3; shown++)
        {
            var list = new DrawList();
            block.Draw(list, Matrix3x2.Identity, Color.White, new Rect(-1000, -1000, 2000, 2000), shown);
            Assert.Equal(shown, list.QuadCount);
            if (shown > 1)
                Assert.Equal(Color.Parse("#102030").Packed, list.Vertices[4].Color);
        }
    }

    [Fact]
    public void An_ellipsis_ends_what_does_not_fit()
    {
        var style = new TextStyle { Ellipsis = true };
        var line = Block("a long line without an end", style, 150);
        // The ellipsis itself has to fit into the 150 too, and a fair part of the 26 characters
        // must be left.
        Assert.True(line.Size.X <= 150 && line.VisibleCount is > 3 and < 20);

        // The words need three lines at this width and the height has room for two, so the second
        // line is the one to be shortened.
        var lines = Block(
            "one two three four five six seven",
            style with
            {
                Wrap = true,
            },
            Width("one two three"),
            2 * 32 * TextBlock.LineHeight);
        Assert.Equal(2, lines.LineCount);
        Assert.True(lines.Size.X <= Width("one two three"));
    }

    [Fact]
    public void The_caret_goes_where_the_pointer_pressed()
    {
        var text = "玉玺 seal\nsecond";
        var block = Block(text, new TextStyle { Rich = false });
        // Goes from index to place and back, including the end after the last character. The
        // offset moves the point a little right and up from the caret, into the line it belongs
        // to.
        for (var i = 0; i <= text.Length; i++)
            Assert.Equal(i, block.IndexAt(block.CaretAt(i) + new Vector2(1, 5)));
    }

    [Fact]
    public void A_steady_text_allocates_nothing()
    {
        var list = new DrawList();
        var block = new TextBlock();
        var text = "Steady <b>text</b> 稳定";
        // The first run makes the glyphs and lets the buffers grow; only the second is measured.
        Write();
        Assert.Equal(0, Allocated(Write));

        void Write()
        {
            for (var i = 0; i < 50; i++)
            {
                list.Clear();
                block.Set(text, s_wrapped, 300);
                block.Draw(list, Matrix3x2.CreateScale(0.5f), Color.White, new Rect(-1000, -1000, 2000, 2000));
            }
        }
    }

    [Fact]
    public void Glyph_pages_are_used_anew_but_never_within_a_frame()
    {
        var list = new DrawList();
        var block = new TextBlock();
        // Eight rounds of 200 new characters at a large size, a frame apart, to need more room
        // than the pages offer at once.
        for (var first = 0x4E00; first < 0x4E00 + 1600; first += 200)
        {
            block.Set(string.Concat(Enumerable.Range(first, 200).Select(rune => (char)rune)), new TextStyle { Size = 120 });
            list.Clear();
            block.Draw(list, Matrix3x2.Identity, Color.White, new Rect(-1e6f, -1e6f, 2e6f, 2e6f));
            var places = Enumerable.Range(0, list.QuadCount)
                .Select(quad => (list.Commands.ToArray().Last(run => run.FirstQuad <= quad).Texture, list.Vertices[quad * 4].Uv));
            Assert.Equal(200, places.Distinct().Count());
            Frames();
        }
        // Without reuse the number of textures would go on growing with the rounds.
        Assert.InRange(World.Device.Graphics.TextureCount, 2, 10);
    }

    [Fact]
    public void A_glyph_larger_than_a_page_takes_none()
    {
        var style = new TextStyle { Size = 256, Outline = 120, ShadowColor = Color.Black, ShadowBlur = 120 };
        // Repeated over frames, because a page taken in vain for each try would show up in the
        // count.
        for (var frame = 0; frame < 4; frame++)
        {
            Block("\u2E3B", style).Draw(new DrawList(), Matrix3x2.Identity, Color.White, new Rect(-1e6f, -1e6f, 2e6f, 2e6f));
            Frames();
        }
        Assert.InRange(World.Device.Graphics.TextureCount, 0, 1);
    }
}
