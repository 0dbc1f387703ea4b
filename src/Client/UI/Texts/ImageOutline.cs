using System.Numerics;

namespace Client.UI;

/// <summary>Draws a frame of light around the picture beside it.</summary>
public abstract class ImageOutline : Behaviour
{
    /// <summary>Pieces of the frame, in each of which the light changes evenly.</summary>
    const int Pieces = 32;

    Graphic? _graphic;

    /// <summary>Room between the picture and the frame: at its sides, and above and below.</summary>
    [Field] public Vector2 Gap { get; set; }

    /// <summary>The width of the frame at the sides, and above and below.</summary>
    [Field] public Vector2 Width { get; set; } = new(5);

    [Field] public Color Color { get; set; } = Color.White;

    /// <summary>How bright it is at a place.</summary>
    /// <param name="along">0 to 1, clockwise from the upper left corner.</param>
    protected abstract float Light(float along, bool isOuter);

    protected override void OnEnable()
    {
        _graphic = Object.Get<Graphic>();
        if (_graphic != null)
            _graphic.Drawn += Draw;
    }

    protected override void OnDisable()
    {
        if (_graphic != null)
            _graphic.Drawn -= Draw;
    }

    void Draw(UIPainter painter, Span<Vertex> corners)
    {
        var area = Rect.LocalRect;
        var inner = Engine.Rect.FromCorners(area.Min - Gap, area.Max + Gap);
        var outer = Engine.Rect.FromCorners(inner.Min - Width, inner.Max + Width);
        for (var i = 0; i < Pieces && !corners.IsEmpty; i++)
        {
            var (from, to) = ((float)i / Pieces, (float)(i + 1) / Pieces);
            painter.Add(null, At(outer, from, true), At(outer, to, true), At(inner, to, false), At(inner, from, false));
        }

        Vertex At(Rect frame, float along, bool isOuter)
        {
            var side = (int)(along * 4) % 4;
            var part = along * 4 % 1;
            var (a, b) = side switch
            {
                0 => (new Vector2(frame.X, frame.Top), frame.Max),
                1 => (frame.Max, new Vector2(frame.Right, frame.Y)),
                2 => (new Vector2(frame.Right, frame.Y), frame.Min),
                _ => (frame.Min, new Vector2(frame.X, frame.Top)),
            };
            return new Vertex(Vector2.Lerp(a, b, part), default, painter.Fade(Color * new Color(1, 1, 1, Light(along, isOuter))));
        }
    }
}

/// <summary>Fades away from the picture.</summary>
[TemplateComponent]
public sealed class ImageFadeOutline : ImageOutline
{
    protected override float Light(float along, bool isOuter) => isOuter ? 0 : 1;
}

/// <summary>A glimmer runs around the picture.</summary>
[TemplateComponent]
public sealed class ImageGlitterOutline : ImageOutline
{
    const double Round = 2;

    protected override float Light(float along, bool isOuter)
    {
        var behind = (float)(Time.Real / Round - along);
        return isOuter ? 0.2f : MathF.Max(0.2f, 1 - 3 * (behind - MathF.Floor(behind)));
    }
}
