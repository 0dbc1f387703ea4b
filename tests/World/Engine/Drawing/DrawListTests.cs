/*
 * Checks how quads are drawn: cutting them to a rectangle, joining them into batches and counting
 * the draw calls. Quad makes the four corners used throughout, in order round the edge, with
 * texture places from 0 to 1. The colours serve as marks by which the tests tell one quad from
 * another.
 */
using System.Numerics;
using Engine;

namespace Tests;

public sealed class DrawListTests : WorldTest
{
    static Vertex[] Quad(Vector2 center, float size, float angle, uint color) =>
    [
        .. new Vector2[] { new(0, 0), new(1, 0), new(1, 1), new(0, 1) }.Select(corner => new Vertex(
            center + Vector2.Transform((corner - new Vector2(0.5f)) * size, Matrix3x2.CreateRotation(angle)), corner, color)),
    ];

    [Theory]
    [InlineData(0)]
    [InlineData(0.4f)]
    [InlineData(2.5f)]
    public void A_cut_quad_stays_inside_and_keeps_its_picture(float angle)
    {
        var clip = new Rect(10, 10, 30, 50);
        // This undoes what Quad does and leads from a place back to the picture: the centre (30,
        // 30) gives (0.5, 0.5). Corners made by the cut must agree with it, or the picture would
        // shift.
        var toUv =
            Matrix3x2.CreateTranslation(-new Vector2(30))
            * Matrix3x2.CreateRotation(-angle)
            * Matrix3x2.CreateScale(1 / 40f)
            * Matrix3x2.CreateTranslation(new Vector2(0.5f));
        var list = new DrawList();
        QuadClip.Add(list, 1, null, Quad(new Vector2(30), 40, angle, 0xFFFFFFFF), clip);
        Assert.True(list.QuadCount > 0);
        foreach (var corner in list.Vertices)
        {
            Assert.True(clip.Grow(0.001f).Contains(corner.Position), $"{corner.Position}");
            Assert.True((corner.Uv - Vector2.Transform(corner.Position, toUv)).Length() < 1e-3f);
        }
        // This quad lies wholly outside, and its colour 0 would give away a corner that got in.
        QuadClip.Add(list, 1, null, Quad(new Vector2(200), 40, angle, 0), clip);
        Assert.DoesNotContain(list.Vertices.ToArray(), corner => corner.Color == 0);
    }

    [Fact]
    public void Batches_join_without_changing_the_picture()
    {
        var random = new Random(7);
        var batcher = new Batcher();
        for (var round = 0; round < 50; round++)
        {
            var list = new DrawList();
            // A quad's colour is its number, from 1 on, which leaves 0 for empty places. The sizes
            // are even, so edges fall on whole pixels.
            for (var i = 1u; i <= 100; i++)
                Quad(new Vector2(random.Next(100), random.Next(100)), 2 * random.Next(2, 10), 0, i).CopyTo(list.AddQuad(random.Next(1, 4)));
            batcher.Arrange(list);
            Assert.True(batcher.Counts.DrawCalls < list.Commands.Length);
            // Quads may change places only where that can't be seen; otherwise another colour
            // would end up in front.
            Assert.Equal(Foremost(list.Vertices), Foremost(batcher.Vertices));
        }

        // Paints the quads in their order on a grid of 100 by 100, later ones over earlier ones.
        // Corners 0 and 2 are taken as the lowest and the highest, which holds only for quads that
        // aren't turned.
        static uint[] Foremost(ReadOnlySpan<Vertex> vertices)
        {
            var seen = new uint[100 * 100];
            for (var i = 0; i < vertices.Length; i += 4)
                for (var y = (int)MathF.Max(0, vertices[i].Position.Y); y < vertices[i + 2].Position.Y && y < 100; y++)
                    for (var x = (int)MathF.Max(0, vertices[i].Position.X); x < vertices[i + 2].Position.X && x < 100; x++)
                        seen[y * 100 + x] = vertices[i].Color;
            return seen;
        }
    }

    [Fact]
    public void A_grid_of_cells_takes_one_draw_call_a_texture()
    {
        var list = new DrawList();
        // Cells stand 50 apart and the largest quad is 35 wide, so only the three in one cell
        // overlap. That lets the 180 quads be sorted by texture into three calls.
        for (var cell = 0; cell < 60; cell++)
            for (var texture = 1; texture <= 3; texture++)
                Quad(new Vector2(cell % 6 * 50, cell / 6 * 50), 40 - texture * 5, 0, 1).CopyTo(list.AddQuad(texture));
        World.Device.Graphics.Draw(list);
        World.Device.Present();
        Assert.Equal(new DrawCounts(3, 180, 3), World.Device.Graphics.Counts);
    }
}
