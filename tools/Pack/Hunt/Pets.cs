/*
 * Derives 24 pets from six kinds: each row of s_looks becomes a cub, a grown beast, a spirit and a
 * terror. Grown takes the beast of its kind from Kinds and gives it a name and a collar. The other
 * three start from Grown and change a copy, so whatever they don't set stays as it is in the grown
 * beast. All is filled once, and Menagerie numbers the portraits by its order.
 */
using System.Numerics;
using Engine;
using Pack.Beasts;
using Pack.Models;

namespace Pack.Hunt;

/// <summary>The pets of the hunt, each as a cub, grown, as a spirit and as a terror.</summary>
static class Pets
{
    /// <param name="Coat">Of the spirit, with the two colours of its feathers.</param>
    /// <param name="Hide">Of the terror, with the colours of its hair and of what glows about it.</param>
    sealed record Looks(string Kind, string Coat, string Feathers, string Tips, string Hide, string Hair, string Glow);

    /// <summary>In the order of their ids.</summary>
    static readonly Looks[] s_looks =
    [
        new("fox", "#FFF6F0", "#FFF2E4", "#FF9A5A", "#7A2A2C", "#FF7A2A", "#FFB040"),
        new("wolf", "#D4E4FA", "#E4F0FF", "#6A8EE0", "#3A4266", "#5A6CA8", "#9CE4FF"),
        new("tiger", "#FBFAFC", "#FFF6DC", "#E8B04A", "#EC7A34", "#4A2A30", "#FFD04A"),
        new("panda", "#FFE9B0", "#FFF0B8", "#E8A02C", "#6E6484", "#3E3450", "#F06AFF"),
        new("deer", "#C4F2E2", "#D8FFF0", "#3EB890", "#4A6244", "#6A8A3A", "#FF5A4A"),
        new("qilin", "#F6CC5E", "#FFE48A", "#F0682C", "#5E44A0", "#B8C8FF", "#8CF0FF"),
    ];

    /// <summary>
    /// Static fields are set in the order of the text, so s_looks must stand above this. A pet's
    /// place is 4 * kind + form, both from 0: the tiger's spirit is at 4 * 2 + 2 = 10. Menagerie
    /// counts on four forms a kind, and a new kind anywhere but at the end would renumber those
    /// after it.
    /// </summary>
    public static readonly Beast[] All =
    [
        .. s_looks.SelectMany(static looks => (Beast[])[Cub(looks), Grown(looks), Spirit(looks), Terror(looks)]),
    ];

    /// <summary>
    /// Cub and Spirit inherit the collar; Terror takes it off.
    /// </summary>
    static Beast Grown(Looks looks) => Kinds.Of(looks.Kind).Beast with { Name = looks.Kind + "_grown", HasCollar = true };

    static Beast Cub(Looks looks)
    {
        var grown = Grown(looks);
        // The head grows while the body shrinks, so against its height it is 1.25 / 0.62, about
        // twice as large. The neck is scaled first and then gets 0.1 more in Y: (0.5, 0.4) becomes
        // (0.3, 0.3).
        return grown with
        {
            Name = looks.Kind + "_cub",
            Height = grown.Height * 0.62f,
            Length = grown.Length * 0.58f,
            Bulk = grown.Bulk * 0.8f,
            Neck = grown.Neck * new Vector2(0.6f, 0.5f) + new Vector2(0, 0.1f),
            Head = grown.Head * 1.25f,
            Muzzle = grown.Muzzle * 0.5f,
            Eye = grown.Eye * 1.22f,
            Frown = 0,
            Ears = grown.Ears * 1.1f,
            Antlers = 0,
            HasTusks = false,
            Color = grown.Color.Lighter(0.12f),
        };
    }

    /// <summary>Pale, with wings in whose colours it also steps.</summary>
    static Beast Spirit(Looks looks)
    {
        var grown = Grown(looks);
        var (coat, tips) = (Color.Parse(looks.Coat), Color.Parse(looks.Tips));
        // Plain and spotted coats get marks tinted towards the feather tips; the other coats keep
        // the marks of their kind.
        return grown with
        {
            Name = looks.Kind + "_spirit",
            Color = coat,
            Belly = Color.White,
            Marks = grown.Coat is Coat.Plain or Coat.Spots ? Color.Lerp(coat, tips, 0.35f) : grown.Marks,
            Socks = Color.Lerp(coat, tips, 0.7f),
            Hair = tips,
            HairTips = Color.Parse(looks.Feathers),
            Bone = Color.Lerp(Color.White, tips, 0.45f),
            Feathers = Color.Parse(looks.Feathers),
            FeatherTips = tips,
        };
    }

    /// <summary>Heavy in the shoulders, with the head low, and lit from within.</summary>
    static Beast Terror(Looks looks)
    {
        var grown = Grown(looks);
        // The glow colours the eyes, the tips of the hair and the marks, but patches and stripes
        // are a darker hide instead.
        var (hide, glow) = (Color.Parse(looks.Hide), Color.Parse(looks.Glow));
        // Every value is read from the grown beast, so Muzzle adds 0.28 of the head's width before
        // that grows. Bulk has a floor: 0.4 at a height of 1 gives 0.5, which is raised to 0.52. A
        // Nose of 0.3 would give 0.33 and is held at 0.38. Kinds are compared as text, so one
        // renamed in s_looks must be renamed here too, or it loses its tails or horns.
        return grown with
        {
            Name = looks.Kind + "_terror",
            Color = hide,
            Belly = hide.Lighter(grown.HasRuff ? 0.6f : 0.25f),
            Marks = grown.Coat is Coat.Patches or Coat.Stripes ? hide.Darker(0.7f) : glow,
            Socks = hide.Darker(0.5f),
            Hair = Color.Parse(looks.Hair),
            HairTips = glow,
            Eyes = glow,
            Bulk = MathF.Max(grown.Bulk * 1.25f, grown.Height * 0.52f),
            Legs = grown.Legs * 1.35f,
            Neck = grown.Neck * new Vector2(1.15f, 0.55f),
            Head = grown.Head * 1.35f,
            Muzzle = grown.Muzzle + grown.Head.X * 0.28f,
            Nose = Math.Clamp(grown.Nose * 1.1f, 0.38f, 0.7f),
            Ears = grown.Ears * 1.2f,
            Bow = MathF.Min(grown.Bow, 12),
            Eye = 0.13f,
            Gaze = MathF.Min(grown.Gaze, 42),
            Frown = 24,
            Antlers = grown.Antlers * 1.1f,
            Mane = Mane.Flames,
            Tails = looks.Kind == "fox" ? 7 : 1,
            IsFierce = true,
            HasHorns = looks.Kind is "wolf" or "panda",
            HasCollar = false,
        };
    }
}
