/*
 * Makes two bundles for each group of roles, one of textures and one of sprites, where the group
 * is the part of the "whole" cell before the colon. Both draw through Draw, which poses a Sitter,
 * renders it with an Easel and hands the PNG to Shelf under a key. They differ only in size and
 * framing.
 */
using Engine;
using Pack.Cast;
using Pack.Drawing;
using Pack.Figurines;
using SkiaSharp;

namespace Pack;

/// <summary>
/// Pictures from head to foot each person with an index in the column "whole": as a texture for cards, and as a smaller sprite.
/// The texture frames them as the stage set 1:32 does, so that a card can turn into the figure.
/// </summary>
static class WholeFigureMaker
{
    const int Width = 720, Height = 1280, SpriteWidth = 300, SpriteHeight = 480;
    const float Middle = 0.85f, Metres = 2.9f, SpriteMiddle = 0.98f, SpriteMetres = 2.1f, Turn = 6;

    /// <summary>
    /// These paths go into the key of Draw. This file is among them because its framing numbers
    /// shape the pictures, yet the key itself names only the width.
    /// </summary>
    public static readonly string[] Places = [.. CastMaker.Places, "tools/Pack/WholeFigureMaker.cs"];

    public static IEnumerable<Job> Jobs(WorkTree tree)
    {
        // A cell "court:3" belongs to the group "court" and becomes "tex_court_3" and
        // "spt_court_3".
        foreach (var list in CastMaker.Roles(tree).Where(static role => role["whole"] != "")
                .GroupBy(static role => role["whole"].Split(':')[0]))
        {
            string[] looks = [.. list.Select(static role => role["whole"] + role.Looks)];
            yield return new Job($"game/textures/tex_{list.Key}.qpk", looks, bundle =>
            {
                // Drawing runs in parallel, but AsOrdered keeps the order of the roles, and the
                // bundle is filled by this one loop.
                foreach (var (role, png) in list.AsParallel().AsOrdered()
                    .Select(static role => (role, Draw(role, Width, Height, Middle, Metres))))
                    bundle.Add(NameOf("tex", role), "texture", png);
            });
            var sprites = $"sprites/spt_{list.Key}.qpk";
            yield return new Job("game/" + sprites, looks, bundle => Atlas.Write(
                [
                    .. list.AsParallel()
                        .Select(static role => new Picture(
                            NameOf("spt", role),
                            SKBitmap.Decode(Draw(role, SpriteWidth, SpriteHeight, SpriteMiddle, SpriteMetres)))),
                ],
                "page",
                bundle,
                sprites,
                bundle));
        }
    }

    static string NameOf(string kind, Role role) => $"{kind}_{role["whole"].Replace(':', '_')}";

    /// <summary>
    /// The width alone tells the texture from the sprite in the key, so two framings must not share
    /// one.
    /// </summary>
    static byte[] Draw(Role role, int width, int height, float middle, float metres) =>
        Shelf.Take(Shelf.Key([Code.Of(Places), $"whole {width}", role.Looks]), () =>
        {
            using var sitter = new Sitter(role.ToLikeness());
            var rig = sitter.Manners.Still();
            using var picture = new Easel(
                sitter.Mesh,
                sitter.Paintwork.Picture,
                bone => rig.Matrix(bone, default),
                new FaceCue(Expression.Calm)).Draw(width, height, new(0, middle, 0), metres, Turn);
            // ToArray copies the bytes out, so that they outlast the picture and the sitter, which
            // are disposed on return.
            return picture.Encode(SKEncodedImageFormat.Png, 100).ToArray();
        });
}
