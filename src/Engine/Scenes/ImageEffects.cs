using System.Numerics;

namespace Engine;

/// <summary>Draws a picture into another, through a material.</summary>
public static class PictureCopy
{
    static readonly Static<DrawList> s_list = new(() => new DrawList());

    /// <param name="to">Null for the screen.</param>
    /// <param name="area">Where it goes, in pixels.</param>
    public static void Draw(Texture picture, Texture? to, Rect area, Color color, Material? material = null)
    {
        var list = s_list.Value;
        list.Clear();
        var quad = list.AddQuad(picture.Handle, material);
        quad[0] = new Vertex(area.Min, new Vector2(0, 1), color.Packed);
        quad[1] = new Vertex(new Vector2(area.Right, area.Y), new Vector2(1, 1), color.Packed);
        quad[2] = new Vertex(area.Max, new Vector2(1, 0), color.Packed);
        quad[3] = new Vertex(new Vector2(area.X, area.Top), new Vector2(0, 0), color.Packed);
        World.Current.Device.Graphics.Draw(list, to?.Handle ?? 0);
    }
}

/// <summary>Makes a camera's picture soft, as behind a window.</summary>
public sealed class BlurEffect : Behaviour, IImageEffect
{
    readonly Material _material = new() { Name = "blur", Shading = Shading.Blur };

    /// <summary>How far the samples lie apart, in pixels.</summary>
    [Field] public float Spread { get; set; } = 2;

    /// <summary>How often the picture is softened, each time further.</summary>
    [Field] public int Rounds { get; set; } = 2;

    /// <summary>How often its sides are halved first, which costs less and softens more.</summary>
    [Field] public int Halvings { get; set; } = 1;

    public void Apply(Texture picture, Texture? to, Rect area)
    {
        var soft = picture;
        // One at a time, so that every pixel counts: what is left out would flicker as the camera moves.
        for (var halving = 0; halving < Halvings; halving++)
            soft = Redraw(soft, picture, Math.Max(1, soft.Width / 2), Math.Max(1, soft.Height / 2));
        for (var round = 0; round < Rounds; round++)
        {
            _material.Values["spread"] = Spread / (1 << Halvings) + round;
            soft = Redraw(soft, picture, soft.Width, soft.Height, _material);
        }
        PictureCopy.Draw(soft, to, area, Color.White);
        if (soft != picture)
            TextureLoan.Return(soft);
    }

    static Texture Redraw(Texture from, Texture original, int width, int height, Material? material = null)
    {
        var next = TextureLoan.Take(width, height);
        PictureCopy.Draw(from, next, new Rect(0, 0, width, height), Color.White, material);
        if (from != original)
            TextureLoan.Return(from);
        return next;
    }
}
