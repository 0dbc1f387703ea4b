/*
 * Adds hair to a beast as separate strands and sheets: its mane, forelock, tail hair or scut,
 * whiskers and beard. Shape picks one mane by the beast's Mane and makes it at any sight, then
 * stops unless the sight is near, since the rest is small. Most strands start from a place that
 * the body gives on neck, trunk, head or tail, and many are drawn by Lock, which bends four points
 * from a root. All use c.Hang, which is the skin except while Whiskers works.
 */
using System.Numerics;
using Engine;
using Pack.Figurines;
using Pack.Models;
using static Pack.Figurines.Profile;

namespace Pack.Beasts;

/// <summary>Locks that stand out from the skin: manes, whiskers and the hair of tails.</summary>
sealed class Fur(Clay c, Anatomy body)
{
    readonly Beast _beast = body.Beast;

    Glaze Hair => new(_beast.Hair) { Fade = _beast.HairTips };
    float Size => _beast.Height;

    public void Shape(Sight sight)
    {
        c.Hang = body.OnSkin;
        switch (_beast.Mane)
        {
            case Mane.Falling:
                // From afar one wave is enough; it also cuts the steps along the neck from 42 to
                // 6, as Falling makes six for each wave.
                Falling(sight == Sight.Far ? 1 : 7);
                break;
            case Mane.Bristles:
                Bristles();
                break;
            case Mane.Flames:
                Flames();
                break;
        }
        if (sight != Sight.Near)
            return;
        if (_beast.Mane is Mane.Falling or Mane.Flames)
            Forelock();
        if (_beast.Tail == Tail.Hair)
            Plume();
        else if (_beast.Tail == Tail.Scut)
            Scut();
        if (_beast.Coat == Coat.Scales)
            Whiskers();
    }

    /// <summary>From the skin, at first along its way, then curling up.</summary>
    void Lock(Vector3 root, Vector3 way, float length, float width, float curl, Vector3 face) => c.Strand(
        Hair,
        [
            root - way * length * 0.1f,
            root + way * length * 0.36f,
            root + (way * 0.72f + Vector3.UnitY * curl * 0.25f) * length,
            root + (way + Vector3.UnitY * curl) * length,
        ],
        [width * 0.7f, width, width * 0.7f, 0],
        0.42f,
        face);

    /// <summary>Hair that falls over the one side of the neck in waves, and a little over the other.</summary>
    void Falling(int waves)
    {
        // Each entry is a side and how many degrees the hair falls there.
        foreach (var (side, length) in (ReadOnlySpan<(int, float)>)[(1, 74), (-1, 34)])
            c.Surface(Hair with { Lining = _beast.Hair }, 6 * waves, 6, (u, v) =>
            {
                // The absolute sine makes a row of humps that meet at 0, one for each wave, so the
                // hem is scalloped. On the long side it reaches from 67 degrees between the humps
                // to 93 at their middle.
                var wave = MathF.Abs(Sin(u * 180 * waves));
                // The -7 starts each sheet a little over the crest on the other side, so the two
                // overlap there and no parting shows.
                var place = body.OnNeck(1.04f - 1.02f * u - 0.14f * v, side * (v * (length + 26 * wave) - 7));
                // The sheet stands highest at the crest and comes down to a sixth of that at the
                // hem, where 1.2 - v is 0.2; it never reaches the skin.
                return body.Flesh.Above(place, Size * (0.016f + 0.012f * wave) * (1.2f - v));
            }, outside: new(side, 0.4f, 0));
    }

    /// <summary>Between the ears and down the brow.</summary>
    void Forelock()
    {
        var size = _beast.Head.Y;
        // Three strands fan out with each step: at the last they are at -12, 9 and 30 degrees, all
        // swept 9 to one side. The term 14 * i * i ends the outer two at 50 and the middle one
        // lower, at 36. Their height over the skin halves on the way, from 0.09 to 0.045.
        for (var i = -1; i <= 1; i++)
            c.Strand(
                Hair,
                [
                    .. new[] { 100 + _beast.Bow, 76 + _beast.Bow, 56 + _beast.Bow * 0.6f, 36 + 14 * i * i }.Select((up, step) =>
                        body.Flesh.Above(body.OnHead(i * 7 * step + 3 * step, up), size * (0.09f - 0.015f * step))),
                ],
                [size * 0.1f, size * 0.13f, size * 0.08f, 0],
                0.45f,
                new(0, 0.5f, 1));
    }

    /// <summary>Along neck and back, raised as in anger.</summary>
    void Bristles()
    {
        const int count = 14;
        for (var i = 0; i < count; i++)
        {
            var at = i / (count - 1f);
            // The first seven roots run along the trunk from -0.2 of its length forward, and the
            // other seven go up the neck, where at * 2 - 1 stretches the upper half to the whole
            // neck.
            var root = at > 0.5f ? body.OnNeck(at * 2 - 1, 0) : body.OnTrunk(_beast.Length * (at - 0.2f), 0);
            // Short at both ends, 0.12 of the height, and nearly twice that in the middle, where
            // back and neck meet.
            var size = Size * (0.12f + 0.12f * Sin(at * 180));
            foreach (var side in (int[])[-1, 1])
                Lock(root, Vector3.Normalize(new(side * 0.3f, 0.7f, -0.75f)), size, size * 0.26f, 0, Vector3.UnitX);
        }
    }

    /// <summary>Locks that lick up and back like fire: around the neck, and on along the back.</summary>
    void Flames()
    {
        // Counts the crest as the first ring, so only a fierce beast gets more: rings 1 and 2 down
        // each side of the neck.
        var count = _beast.IsFierce ? 3 : 1;
        for (var i = 0; i < 8; i++)
        {
            var size = Size * (0.34f - 0.02f * i);
            // Six roots go down the neck, from 1.05 to 0.1, and the last two go on along the trunk
            // at 0.15 and 0.105 of its length.
            var root = i < 6 ? body.OnNeck(1.05f - i * 0.19f, 0) : body.OnTrunk(_beast.Length * (0.42f - i * 0.045f), 0);
            foreach (var side in (int[])[-1, 1])
            {
                Lock(root, Vector3.Normalize(new(side * (0.28f + 0.12f * (i % 2)), 0.3f, -1)), size, size * 0.2f, 0.42f, Vector3.UnitX);
                for (var ring = 1; ring < count && i < 5; ring++)
                {
                    // Rings lie 46 degrees apart, and each odd row is turned by 16 more, so that
                    // its locks fall between those of its neighbours.
                    var flank = body.OnNeck(1 - i * 0.2f, side * (ring * 46 + i % 2 * 16));
                    var way = Vector3.Normalize(body.Flesh.Outward(flank) + new Vector3(0, 0.12f, -0.7f));
                    Lock(flank, way, size * 0.86f, size * 0.18f, 0.24f, new(0, 0.4f, 1));
                }
            }
        }
    }

    /// <summary>Two long ones that float beside the mouth, and a beard.</summary>
    void Whiskers()
    {
        var size = _beast.Head.X;
        c.Hang = body.On("head");
        foreach (var side in (int[])[-1, 1])
        {
            var root = body.InHead(side * _beast.Nose * 0.4f, -0.12f, 0.3f, _beast.Muzzle * 0.9f);
            c.Strand(
                Hair,
                [
                    root,
                    root + new Vector3(side * 0.45f, 0.02f, 0.2f) * size,
                    root + new Vector3(side * 0.85f, -0.32f, -0.05f) * size,
                    root + new Vector3(side * 1.2f, -0.1f, -0.35f) * size,
                ],
                [size * 0.045f, size * 0.036f, size * 0.028f, 0]);
        }
        // The beard has to move with the jaw, while the whiskers above stay with the head.
        c.Hang = body.On("jaw");
        for (var i = -1; i <= 1; i++)
        {
            var chin = body.InHead(i * 0.12f, -0.4f, 0.2f, _beast.Muzzle * 0.4f);
            Lock(chin, Vector3.Normalize(new(i * 0.25f, -1, -0.1f)), size * 0.6f, size * 0.12f, 0.08f, Vector3.UnitZ);
        }
        // Gives back the setting that Shape made, so that hair added after this call still follows
        // the skin.
        c.Hang = body.OnSkin;
    }

    void Plume()
    {
        var line = body.TailLine();
        for (var i = 0; i < 9; i++)
        {
            // Nine strands start from 0.1 to about 0.59 along the tail and overlap, as each covers
            // 0.32 of it. Every three in a row go to one side, the middle and the other side.
            var start = 0.1f + i / 9f * 0.55f;
            var side = (i % 3 - 1) * 0.05f * Size;
            c.Strand(
                Hair,
                [
                    line(start),
                    line(start + 0.14f) + new Vector3(side, 0, -0.03f * Size),
                    line(MathF.Min(start + 0.32f, 1)) + new Vector3(side * 1.5f, -0.02f * Size, -0.05f * Size),
                ],
                [0.03f * Size, 0.05f * Size, 0.035f * Size, 0],
                0.5f,
                Vector3.UnitX);
        }
    }

    /// <summary>All that shows of a stub on a round rump.</summary>
    void Scut()
    {
        // A ray from the hips, back and slightly up, finds the rump, however fat the beast is.
        var rump = body.Flesh.Toward(body.Skeleton.PlaceOf("hips"), new(0, 0.18f, -1));
        c.Ball(_beast.Color.Darker(0.04f), rump, new Vector3(0.085f, 0.1f, 0.07f) * Size, new(24, 0, 0));
    }
}
