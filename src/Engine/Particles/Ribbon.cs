/*
 * Turns a path of points into a strip of textured quads, for subclasses that hold the points and
 * pass them to the protected Draw. Draw first measures the whole path, as width, colour and a
 * stretched picture go by the share of it that has passed. It then walks from point to point: Side
 * gives the crosswise direction at each, AddPart cuts the stretch between two where a picture
 * ends, and Add writes one quad for each piece. Nothing is kept between calls, so the band follows
 * the camera and the path anew with each drawing.
 */
using System.Numerics;

namespace Engine;

/// <summary>A band along a path that turns its flat side to the camera, or lies level.</summary>
public abstract class Ribbon : Renderer
{
    [Field] public Sprite? Sprite { get; set; }
    [Field] public bool IsAdditive { get; set; }

    /// <summary>At the beginning and at the end of the path, in metres.</summary>
    [Field] public Vector2 Width { get; set; } = new(0.1f);
    /// <summary>
    /// Blended by the share of the path that has passed, then multiplied by the tint. On a closed
    /// path share 1 falls on the first point again, so unequal colours or widths meet there in a
    /// visible seam.
    /// </summary>
    [Field] public Color From { get; set; } = Color.White;
    [Field] public Color To { get; set; } = Color.White;

    /// <summary>Lies on the ground.</summary>
    [Field] public bool IsLevel { get; set; }

    /// <summary>Metres of the path for one picture; 0 stretches it over all.</summary>
    [Field] public float PictureLength { get; set; }

    /// <summary>Pictures a second that run along the path.</summary>
    [Field] public float Flow { get; set; }

    public override bool IsClear => true;

    /// <param name="isClosed">Leads back to the first point.</param>
    protected void Draw(SpaceList list, ReadOnlySpan<Vector3> path, bool isClosed)
    {
        var count = path.Length;
        if (count < 2)
            return;
        // A closed path has one more part, from the last point back to the first; the remainder by
        // count wraps the index for it.
        var steps = isClosed ? count : count - 1;
        var total = 0f;
        for (var i = 0; i < steps; i++)
            total += Vector3.Distance(path[i], path[(i + 1) % count]);
        // Points that all coincide would make the shares below divide by zero.
        if (total <= 0)
            return;
        var texture = Sprite?.Texture.Handle ?? 0;
        var uv = Quads.UvOf(Sprite);
        // The remainder is taken before narrowing to float, so the fraction stays fine however
        // long the game runs.
        var flow = (float)(Time.Now * Flow % 1) - TextureOffset.Y;
        // Metres for one picture, or 0 when one is simply stretched over the path; flow plays no
        // part then. A path of 6 m with no picture length and 3 repeats gives 2.
        var length = PictureLength > 0 || TextureRepeats != 1 || TextureOffset.Y != 0
            ? (PictureLength > 0 ? PictureLength : total) / MathF.Max(TextureRepeats, 1e-3f) : 0;
        var passed = 0f;
        var side = Side(list.View, path, 0, isClosed);
        for (var i = 0; i < steps; i++)
        {
            var (from, to) = (path[i], path[(i + 1) % count]);
            var next = passed + Vector3.Distance(from, to);
            // Handed on as the next part's first side, so neighbouring parts share their edge and
            // no gap opens at a bend.
            var nextSide = Side(list.View, path, (i + 1) % count, isClosed);
            AddPart(passed, next, from, to, side, nextSide);
            passed = next;
            side = nextSide;
        }

        // A part may need several pictures; each has a quad of its own, as pictures share pages.
        void AddPart(float start, float end, Vector3 from, Vector3 to, Vector3 fromSide, Vector3 toSide)
        {
            // The small margin ends the loop despite rounding, and passes over parts between equal
            // points, where end - start would be a zero divisor.
            for (var at = start; at < end - 1e-5f;)
            {
                var place = at / total;
                var until = end;
                if (length > 0)
                {
                    place = at / length - flow;
                    place -= MathF.Floor(place);
                    // Goes on to the end of the picture or of the part. With length 2 and no flow,
                    // a part from 1.5 to 4.5 yields 1.5 to 2, 2 to 4 and 4 to 4.5. At least a
                    // millimetre is taken, as a place rounded to just under 1 would hardly
                    // advance.
                    until = MathF.Min(end, at + MathF.Max((1 - place) * length, 1e-3f));
                }
                var (a, b) = ((at - start) / (end - start), (until - start) / (end - start));
                var placeEnd = length > 0 ? place + (until - at) / length : until / total;
                Add(
                    Vector3.Lerp(from, to, a),
                    Vector3.Lerp(from, to, b),
                    Vector3.Lerp(fromSide, toSide, a),
                    Vector3.Lerp(fromSide, toSide, b),
                    at / total,
                    until / total,
                    place,
                    placeEnd);
                at = until;
            }
        }

        void Add(Vector3 from, Vector3 to, Vector3 fromSide, Vector3 toSide, float start, float end, float u0, float u1)
        {
            var (a, b) = (fromSide * WidthAt(start) / 2, toSide * WidthAt(end) / 2);
            var quad = list.AddQuad(texture, IsAdditive);
            // Maps 0 to 1 onto the sprite's own rectangle. The end is capped at 1, since that
            // least step can reach past it into a neighbouring picture on the page.
            var (left, right) = (uv.X + (uv.Z - uv.X) * u0, uv.X + (uv.Z - uv.X) * MathF.Min(u1, 1));
            var (first, last) = ((Color.Lerp(From, To, start) * Tint).Packed, (Color.Lerp(From, To, end) * Tint).Packed);
            quad[0] = new SpaceVertex(from - a, new Vector2(left, uv.W), first);
            quad[1] = new SpaceVertex(to - b, new Vector2(right, uv.W), last);
            quad[2] = new SpaceVertex(to + b, new Vector2(right, uv.Y), last);
            quad[3] = new SpaceVertex(from + a, new Vector2(left, uv.Y), first);
        }
    }

    float WidthAt(float part) => Width.X + (Width.Y - Width.X) * part;

    Vector3 Side(in CameraView view, ReadOnlySpan<Vector3> path, int i, bool isClosed)
    {
        // Uses the direction from the point before to the point after, which halves a bend between
        // both parts; the ends of an open path use themselves in place of the missing neighbour.
        var (before, after) = isClosed
            ? (path[(i + path.Length - 1) % path.Length], path[(i + 1) % path.Length])
            : (path[Math.Max(i - 1, 0)], path[Math.Min(i + 1, path.Length - 1)]);
        var side = Vector3.Cross(after - before, IsLevel ? Vector3.UnitY : view.Forward);
        // A path that runs straight along the line of sight has no crosswise direction; zero
        // narrows the band to nothing there, where normalizing would give NaN.
        return side.LengthSquared() < 1e-10f ? Vector3.Zero : Vector3.Normalize(side);
    }
}
