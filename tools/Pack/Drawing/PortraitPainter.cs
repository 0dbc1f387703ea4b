/*
 * Composes a portrait from SVG path strings whose numbers are worked out for each person. Draw
 * sets up a bitmap with the origin in its middle and lets one Sitting paint on it. The constructor
 * of Sitting settles features and clothes from the XML or from a random sequence seeded by a name;
 * Paint then calls the parts from back to front. That sequence goes on in Features, so the order
 * of its draws is part of what makes a face. Fill and Stroke draw the strings, by way of Path.
 */
using System.Xml.Linq;
using SkiaSharp;

namespace Pack.Drawing;

/// <summary>
/// Paints people from the shoulders up: "face" is lady, lord, granny, elder, girl or boy; "hair" how it is worn; "robe" and "jewel" are
/// materials of the theme; "beard" is none, thin or full. The rest follows from "who", so that a person keeps the same face in other clothes.
/// </summary>
sealed class PortraitPainter(Style style, float scale)
{
    /// <summary>
    /// The order matters: women are given one of the first three. Adding or moving entries changes
    /// existing faces.
    /// </summary>
    static readonly SKColor[] s_skins = [new(0xFF, 0xE6, 0xD2), new(0xFA, 0xDB, 0xC0), new(0xF2, 0xCB, 0xA8), new(0xDE, 0xB0, 0x8A)];
    static readonly SKColor[] s_hairs = [new(0x26, 0x1E, 0x22), new(0x36, 0x26, 0x22), new(0x4A, 0x30, 0x22), new(0x22, 0x24, 0x30)];

    static readonly SKColor s_grey = new(0xB8, 0xB4, 0xAE);

    /// <summary>The face is drawn in a square of 100 units around the origin.</summary>
    public Picture Draw(string name, XElement source, float side)
    {
        var pixels = (int)MathF.Ceiling(side * scale);
        var bitmap = new SKBitmap(new SKImageInfo(pixels, pixels, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        // With a side of 60 at scale 1.5 there are 90 pixels, so a unit is 0.9 of one. The move
        // that follows is in units and makes the square run from -50 to 50.
        canvas.Scale(pixels / 100f);
        canvas.Translate(50, 50);
        new Sitting(canvas, style, source, name).Paint();
        return new Picture(name, bitmap) { Scale = scale };
    }

    /// <summary>One person and the canvas.</summary>
    sealed class Sitting
    {
        readonly SKCanvas _canvas;
        /// <summary>
        /// Each draw moves the sequence on, so a new one placed before others changes every face;
        /// put it after the last.
        /// </summary>
        readonly Random _chance;
        readonly string _face, _hairStyle, _beard;
        readonly SKColor _skin, _hair, _line;
        readonly Ramp _robe, _jewel;
        readonly bool _isWoman, _isOld, _isChild;
        readonly float _width, _chin;

        /// <summary>
        /// The seed is computed by hand because string.GetHashCode differs from run to run. "ab"
        /// gives 17 * 31 + 97 = 624, then 624 * 31 + 98 = 19442; overflow wraps around. Without
        /// "who" the picture's name is the seed.
        /// </summary>
        public Sitting(SKCanvas canvas, Style style, XElement source, string name)
        {
            _canvas = canvas;
            // A person has the same face in every build.
            _chance = new Random(source.Text("who", name).Aggregate(17, static (sum, letter) => unchecked(sum * 31 + letter)));
            _face = source.Text("face");
            _isWoman = _face is "lady" or "girl" or "granny";
            _isOld = _face is "elder" or "granny";
            _isChild = _face is "girl" or "boy";
            // A girl or granny counts as a woman too, here and below.
            _skin = s_skins[_chance.Next(_isWoman ? 3 : 4)];
            _hair = _isOld ? s_grey : s_hairs[_chance.Next(4)];
            _line = Ramp.Mix(_skin, new SKColor(0x5A, 0x24, 0x1C), 0.75f);
            // Pick runs before Text is called, even if the source names a robe. So the sequence
            // moves on equally either way, and the rest of the face doesn't depend on the clothes.
            _robe = style.Ramp(source.Text("robe", Pick("vermilion", "azure", "jade", "violet")));
            _jewel = style.Ramp(source.Text("jewel", "gold"));
            // Being a woman is asked first, so a girl gets a woman's hair by default and only a
            // boy the tuft.
            _hairStyle = source.Text("hair", _isWoman ? Pick("bun", "loops", "long") : _isChild ? "tuft" : Pick("crown", "knot", "cap"));
            // "thin" stands twice to be as likely as the other two together.
            _beard = source.Text("beard", _isOld ? "full" : Pick("none", "thin", "thin", "full"));
            // Half the width of the head. Here being a child is asked first, so a girl has a
            // child's head.
            _width = (_isChild ? 19.5f : _isWoman ? 17.5f : 18.5f) + Vary(0.8f);
            // How far the chin lies below the origin; mouth and beard are placed by it.
            _chin = (_isChild ? 17 : _isWoman ? 21 : 22.5f) + Vary(1);
        }

        string Pick(params ReadOnlySpan<string> names) => names[_chance.Next(names.Length)];
        /// <summary>
        /// Evenly spread between -most and most.
        /// </summary>
        float Vary(float most) => (float)(_chance.NextDouble() * 2 - 1) * most;

        public void Paint()
        {
            Backdrop();
            // Room for hats.
            _canvas.Translate(0, 4.5f);
            // Only the figure shrinks, since the backdrop is already painted. The plume of the
            // helmet, up to -55, comes to about -46.7 and fits; the shoulders at 52 come to 52.9
            // and still run off the lower edge.
            _canvas.Scale(0.93f);
            BackHair();
            Shoulders();
            Head();
            Features();
            FrontHair();
            Headwear();
            // Women and children get no beard, even if the source asks for one.
            if (!_isWoman && !_isChild && _beard != "none")
                Beard();
        }

        void Backdrop()
        {
            // The lower corners are about 80 units from the centre, beyond the radius of 70, and
            // take the dark end colour.
            using var shader = SKShader.CreateRadialGradient(new(0, -12), 70, [_robe.At(0.42f), _robe.At(0.08f)], SKShaderTileMode.Clamp);
            using var paint = new SKPaint { Shader = shader };
            _canvas.DrawRect(-50, -50, 100, 100, paint);
            // A moon behind the head.
            using var moon = new SKPaint { IsAntialias = true, Color = _jewel.At(0.8f).WithAlpha(46) };
            _canvas.DrawCircle(0, -9, 34, moon);
        }

        void BackHair()
        {
            // The pattern binds before the "and", so each of the three styles needs a woman. This
            // hair is darker than the front, as it hangs behind the neck.
            if (_hairStyle is "long" or "loops" or "bun" && _isWoman)
                Fill($"M 0 -30 C -{_width + 6} -30 -{_width + 7} -4 -{_width + 5} 14 C -{_width + 5} 32 -{_width + 4} 40 -{_width + 1} 50 L {_width + 1} 50 C {_width + 4} 40 {_width + 5} 32 {_width + 5} 14 C {_width + 7} -4 {_width + 6} -30 0 -30 Z", Shade(_hair, 0.8f));
        }

        void Shoulders()
        {
            Fill("M -7 12 L -7 30 L 7 30 L 7 12 Z", Shade(_skin, 0.86f));
            var wide = _isChild ? 30 : _isWoman ? 35 : 42;
            // Ends at 52, below the square, so that no gap shows under the robe.
            Fill($"M -{wide} 52 C -{wide} 34 -{wide * 0.62f} 30 -8 25 L 0 38 L 8 25 C {wide * 0.62f} 30 {wide} 34 {wide} 52 Z", _robe.At(0.5f), _robe.At(0.25f));
            // The collar crosses from the left, over a white one.
            Stroke("M -9 24 L 4 43 L 8 52", new SKColor(0xFB, 0xF4, 0xE8), 4.5f);
            Stroke("M 9 24 L -6 45 L -9 52", new SKColor(0xFB, 0xF4, 0xE8), 4.5f);
            Stroke("M 12 25 L -5 50", _robe.At(0.72f), 4.2f);
            // Drawn after the band from the right, so that it lies on top where they cross.
            Stroke("M -12 25 L 1 43", _robe.At(0.72f), 4.2f);
            // Runs about 2.5 units outside the middle of the collar, whose half width is 2.1, and
            // so trims its outer edge.
            Stroke("M 14.4 26 L -2.5 51", _jewel.At(0.7f), 0.9f);
            Stroke("M -14.4 26 L -1.5 44", _jewel.At(0.7f), 0.9f);
        }

        void Head()
        {
            var (w, chin) = (_width, _chin);
            // Ears come before the face, which covers their inner ends. The side, -1 or 1, mirrors
            // x alone.
            foreach (var side in new[] { -1, 1 })
                Fill($"M {side * (w - 1)} -6 C {side * (w + 4)} -9 {side * (w + 4)} 4 {side * (w - 1.5f)} 5 Z", Shade(_skin, 0.92f));
            // Where the cheek turns into the chin, as a share of the half width; less makes a more
            // pointed face.
            var jaw = _isWoman ? 0.44f : _isChild ? 0.62f : 0.56f;
            var face = $"M -{w} -12 C -{w} -34 {w} -34 {w} -12 C {w + 0.5f} 3 {w * 0.86f} {chin - 9} {w * jaw} {chin - 3.5f} C {w * 0.2f} {chin + 1} -{w * 0.2f} {chin + 1} -{w * jaw} {chin - 3.5f} C -{w * 0.86f} {chin - 9} -{w + 0.5f} 3 -{w} -12 Z";
            // Its shadow on the neck.
            _canvas.Save();
            // The same outline, 3 units lower. The face then covers all but a strip under the
            // chin.
            _canvas.Translate(0, 3);
            Fill(face, Shade(_skin, 0.72f).WithAlpha(120));
            _canvas.Restore();
            Fill(face, _skin, Shade(_skin, 0.93f));
            using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 2.4f);
            using var blush = new SKPaint { IsAntialias = true, MaskFilter = blur, Color = new SKColor(0xE8, 0x6A, 0x5C, (byte)(_isWoman || _isChild ? 92 : 40)) };
            _canvas.DrawOval(-w * 0.56f, 6, 4.6f, 2.8f, blush);
            _canvas.DrawOval(w * 0.56f, 6, 4.6f, 2.8f, blush);
        }

        void Features()
        {
            // A man's tilt may be negative, and "-{tilt}" then writes two minus signs, which Path
            // removes. Both values are drawn before the loop, so that the eyes match.
            var (apart, tilt) = (_width * 0.47f + Vary(0.4f), _isWoman ? 1.2f + Vary(0.5f) : Vary(0.6f));
            var open = (_isChild ? 3.6f : _isWoman ? 2.9f : 2.3f) + Vary(0.25f);
            var iris = Ramp.Mix(_hair, new SKColor(0x5A, 0x3A, 0x26), 0.55f);
            foreach (var side in new[] { -1, 1 })
            {
                _canvas.Save();
                _canvas.Translate(side * apart, -1);
                // The negative scale mirrors the left eye, so negative x points to the nose on
                // either side.
                _canvas.Scale(side * 1.12f, 1.18f);
                // From the inner corner to the outer one.
                var eye = $"M -4.6 0.8 C -2.4 -{open} 2 -{open + 0.4f} 5 -{tilt} C 3 {open * 0.62f} -2 {open * 0.8f} -4.6 0.8 Z";
                Fill(eye, SKColors.White);
                using (var clip = Path(eye))
                {
                    _canvas.Save();
                    // The iris is cut off by the lids, which makes the eye look open or narrow.
                    _canvas.ClipPath(clip, antialias: true);
                    using var paint = new SKPaint { IsAntialias = true, Color = iris };
                    _canvas.DrawCircle(0.1f, -0.5f, open * 0.95f, paint);
                    paint.Color = new SKColor(0x18, 0x10, 0x10);
                    _canvas.DrawCircle(0.1f, -0.5f, open * 0.5f, paint);
                    paint.Color = SKColors.White;
                    // The mirrored canvas multiplies by the side once more, so the glint falls to
                    // the right in both eyes, as from one light.
                    _canvas.DrawCircle(side * 0.8f, -1.4f, open * 0.24f, paint);
                    _canvas.Restore();
                }
                Stroke($"M -4.8 0.6 C -2.4 -{open + 0.2f} 2 -{open + 0.7f} {(_isWoman ? 6.2f : 5)} -{tilt + 0.6f}", Ramp.Mix(_hair, SKColors.Black, 0.4f), _isWoman ? 1.1f : 0.8f);
                var brow = _isWoman ? 0.9f : 1.5f;
                Stroke($"M -4.6 -{(_isWoman ? 5.6f : 5.2f)} C -1 -{7.6f + tilt * 0.4f} 3 -{7.4f + tilt * 0.6f} 6.4 -{5 + tilt}", _isOld ? _hair : Shade(_hair, 1.15f), brow);
                _canvas.Restore();
            }
            Stroke("M 0.4 1 C 1.6 4.4 1.9 5.6 -0.6 6.6", _line.WithAlpha(120), 0.8f);
            // Beard uses the same 0.55 to find the mouth; change both together.
            var (y, wide) = (_chin * 0.55f, (_isChild ? 3.4f : 4.2f) + Vary(0.4f));
            if (_isWoman)
            {
                Fill($"M -{wide} {y} C -{wide * 0.5f} {y - 1.9f} -0.6 {y - 1.6f} 0 {y - 1} C 0.6 {y - 1.6f} {wide * 0.5f} {y - 1.9f} {wide} {y} C {wide * 0.5f} {y + 2.6f} -{wide * 0.5f} {y + 2.6f} -{wide} {y} Z", new SKColor(0xC8, 0x3C, 0x3A));
                Stroke($"M -{wide} {y} C -1.4 {y + 0.7f} 1.4 {y + 0.7f} {wide} {y}", new SKColor(0x8A, 0x22, 0x26), 0.5f);
            }
            else
                Stroke($"M -{wide} {y} C -1.6 {y + 2.1f} 1.6 {y + 2.1f} {wide} {y - 0.4f}", Ramp.Mix(_line, new SKColor(0xA8, 0x3C, 0x34), 0.5f), 1.1f);
            // The last draw from the sequence, and only for grown women, so it shifts nothing
            // else.
            if (_isWoman && !_isChild && _chance.Next(2) == 0)
                Fill("M 0 -17.5 C 1.6 -15.8 1.2 -13.8 0 -13 C -1.2 -13.8 -1.6 -15.8 0 -17.5 Z", new SKColor(0xD0, 0x30, 0x30));
        }

        void FrontHair()
        {
            var w = _width;
            // Headwear has no case for "bald", so nothing is added there either.
            if (_hairStyle == "bald")
                return;
            // From ear to ear over the crown, then back along the hairline.
            var line = _isWoman
                ? $"C {w * 0.7f} -17 {w * 0.35f} -22 0 -24.5 C -{w * 0.35f} -22 -{w * 0.7f} -17 -{w - 0.5f} -3"
                : _isChild ? $"C {w * 0.8f} -16 {w * 0.2f} -17 0 -15.5 C -{w * 0.2f} -17 -{w * 0.8f} -16 -{w - 0.5f} -6"
                : $"C {w * 0.92f} -18 {w * 0.5f} -23 0 -23 C -{w * 0.5f} -23 -{w * 0.92f} -18 -{w - 0.5f} -8";
            // Must equal the height at which the hairline above ends, else the outline closes with
            // a step.
            var start = _isWoman ? -3 : _isChild ? -6 : -8;
            // The -46 belongs to control points. The curve itself peaks at about three quarters of
            // the way there: from -3 it gets to -35.25.
            Fill($"M -{w - 0.5f} {start} C -{w + 5} -46 {w + 5} -46 {w - 0.5f} {start} {line} Z", Shade(_hair, 1.3f), _hair);
            // Strands beside the face; with "loops" the hair is tied up and the ribbons hang there
            // instead.
            if (_isWoman && _hairStyle != "loops")
                foreach (var side in new[] { -1, 1 })
                    Fill($"M {side * (w - 1)} -10 C {side * (w + 3)} 2 {side * (w + 2)} 16 {side * (w - 1)} 26 C {side * (w + 0.4f)} 14 {side * (w - 0.6f)} 4 {side * (w - 3)} -8 Z", _hair);
            Stroke($"M -{w * 0.55f} -31 C -{w * 0.2f} -35.5 {w * 0.3f} -35.5 {w * 0.6f} -30", Shade(_hair, 2.1f).WithAlpha(90), 1.4f);
        }

        void Headwear()
        {
            // A style without a case here leaves the head as FrontHair drew it.
            switch (_hairStyle)
            {
                case "bun":
                    Ball(0, -41, 9.5f, 7.5f);
                    Jewel("M -13 -37 C -6 -33.5 6 -33.5 13 -37 L 11.6 -33.4 C 5 -30.6 -5 -30.6 -11.6 -33.4 Z");
                    Pin(-14, -42, 14, -34);
                    break;
                case "loops":
                    foreach (var side in new[] { -1, 1 })
                    {
                        Ball(side * 13, -35, 8, 8);
                        Ribbon(side * 15, -27, side);
                    }
                    break;
                case "long":
                    Stroke($"M -{_width} -18 C -10 -25 10 -25 {_width} -18", _jewel.At(0.65f), 1.5f);
                    Jewel("M 0 -26.5 L 3 -23 L 0 -18.6 L -3 -23 Z");
                    break;
                case "crown":
                    Ball(0, -38, 7.5f, 6);
                    Jewel("M -9 -34 L -10.5 -45 L -5 -40.5 L 0 -48.5 L 5 -40.5 L 10.5 -45 L 9 -34 C 4 -31.8 -4 -31.8 -9 -34 Z");
                    Pin(-14, -36.5f, 14, -36.5f);
                    break;
                case "knot":
                    Ball(0, -40, 6.5f, 6.5f);
                    Stroke("M -6 -35.5 C -2 -34 2 -34 6 -35.5", _robe.At(0.7f), 3);
                    break;
                case "cap":
                    // In scope for the whole switch, which is why "helmet" below assigns it
                    // without declaring it.
                    var w = _width + 0.8f;
                    Fill($"M -{w} -19 C -{w} -30 -{w * 0.8f} -44 -8 -45 L -6 -49 L 6 -49 L 8 -45 C {w * 0.8f} -44 {w} -30 {w} -19 C 8 -24 -8 -24 -{w} -19 Z", _robe.At(0.24f), _robe.At(0.05f));
                    Stroke($"M -{w} -19.4 C -8 -24.4 8 -24.4 {w} -19.4", _jewel.At(0.62f), 2.2f);
                    Jewel("M 0 -31 C 3.4 -28 3.4 -25 0 -22.6 C -3.4 -25 -3.4 -28 0 -31 Z");
                    break;
                case "helmet":
                    w = _width + 2.5f;
                    Jewel($"M -{w} -8 C -{w + 2} -34 -9 -44 0 -46 C 9 -44 {w + 2} -34 {w} -8 L {w - 5} -12 C {w - 7} -20 6 -22 0 -19 C -6 -22 -{w - 7} -20 -{w - 5} -12 Z");
                    Fill("M -1.6 -45 C -7 -49 -4 -55 2 -54 C 7 -51 4 -47 1.6 -45 Z", new SKColor(0xC8, 0x30, 0x28));
                    break;
                case "tuft":
                    // A girl has a tuft on each side, a boy one in the middle, with side 0.
                    foreach (var side in _isWoman ? [-1, 1] : new[] { 0 })
                    {
                        Ball(side * 13, side == 0 ? -40 : -33, 6, 5.5f);
                        // A side of 0 would fold the tails of the ribbon into a line, so the
                        // single tuft passes 1.
                        Ribbon(side * 13, side == 0 ? -35 : -28, side == 0 ? 1 : side);
                    }
                    break;
            }
        }

        void Beard()
        {
            var y = _chin * 0.55f;
            // The moustache, just above the mouth, belongs to "thin" and "full" alike.
            foreach (var side in new[] { -1, 1 })
                Fill($"M {side * 0.4f} {y - 2.9f} C {side * 3} {y - 3.9f} {side * 5.4f} {y - 2} {side * 8} {y - 2.6f} C {side * 6} {y - 0.2f} {side * 3} {y - 1} {side * 0.4f} {y - 1.7f} Z", _hair);
            // Hangs from the chin by 12 units, or 20 for the old: a chin at 22.5 gives a tip at
            // 34.5 or 42.5.
            if (_beard == "full")
                Fill($"M -5 {_chin - 3.6f} C -4 {_chin + 6} -2 {_chin + 11} 0 {_chin + (_isOld ? 20 : 12)} C 2 {_chin + 11} 4 {_chin + 6} 5 {_chin - 3.6f} C 2 {_chin - 1.6f} -2 {_chin - 1.6f} -5 {_chin - 3.6f} Z", _hair, Shade(_hair, 0.82f));
        }

        void Ball(float x, float y, float wide, float high)
        {
            // The bright centre sits up and to the left of the middle, which makes the oval look
            // round.
            using var shader = SKShader.CreateRadialGradient(new(x - wide * 0.3f, y - high * 0.4f), wide * 1.3f, [Shade(_hair, 1.7f), _hair], SKShaderTileMode.Clamp);
            using var paint = new SKPaint { IsAntialias = true, Shader = shader };
            _canvas.DrawOval(x, y, wide, high, paint);
        }

        /// <summary>
        /// The side says which way the tails swing.
        /// </summary>
        void Ribbon(float x, float y, int side) =>
            Fill($"M {x - 4} {y - 2} C {x} {y - 3.5f} {x + 3} {y - 2} {x + 4} {y - 1} L {x + side * 5} {y + 12} L {x + side * 2} {y + 9} L {x} {y + 11} L {x - side} {y} Z", _robe.At(0.7f));

        void Pin(float x1, float y1, float x2, float y2)
        {
            Stroke(FormattableString.Invariant($"M {x1} {y1} L {x2} {y2}"), _jewel.At(0.75f), 1.3f);
            using var paint = new SKPaint { IsAntialias = true, Color = _robe.At(0.85f) };
            // The knob sits on the second point, so the order of the points decides which end has
            // it.
            _canvas.DrawCircle(x2, y2, 1.9f, paint);
        }

        void Jewel(string path)
        {
            // The fill covers the inner half of this dark stroke, leaving an outline of 0.45.
            Stroke(path, _jewel.At(0.1f), 0.9f);
            Fill(path, _jewel.At(0.92f), _jewel.At(0.42f));
        }

        /// <summary>Two minus signs come from the opposite of a negative number.</summary>
        static SKPath Path(string data) => SKPath.ParseSvgPathData(data.Replace("--", ""));

        /// <summary>From the colour at the top to the one at the bottom.</summary>
        void Fill(string data, SKColor top, SKColor? bottom = null)
        {
            // Bounds include control points, so a gradient may begin above the visible curve and
            // its top colour not show in full.
            using var path = Path(data);
            using var shader = bottom is { } foot
                ? SKShader.CreateLinearGradient(new(0, path.Bounds.Top), new(0, path.Bounds.Bottom), [top, foot], SKShaderTileMode.Clamp) : null;
            using var paint = new SKPaint { IsAntialias = true, Color = top, Shader = shader };
            _canvas.DrawPath(path, paint);
        }

        void Stroke(string data, SKColor color, float width)
        {
            using var path = Path(data);
            using var paint = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = width, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round, Color = color };
            _canvas.DrawPath(path, paint);
        }

        /// <summary>
        /// Below 1 darkens, above 1 lightens; the alpha stays.
        /// </summary>
        static SKColor Shade(SKColor color, float light) => new(Channel(color.Red, light), Channel(color.Green, light), Channel(color.Blue, light), color.Alpha);

        /// <summary>
        /// Clamped before the cast, since a lightened channel can pass 255: 184 * 1.7 is 312.8.
        /// </summary>
        static byte Channel(byte value, float light) => (byte)Math.Clamp(value * light, 0, 255);
    }
}
