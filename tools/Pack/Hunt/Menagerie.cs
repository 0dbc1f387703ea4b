using System.Numerics;
using Engine;
using Pack.Drawing;
using Pack.Models;
using SkiaSharp;

namespace Pack.Hunt;

/// <summary>The beasts of the hunt with their portraits: each pet as a cub, grown, as a spirit and as a terror, and the quarry.</summary>
static class Menagerie
{
    const int PortraitSide = 200;
    const string Portraits = "sprites/spt_4200.qpk";

    /// <param name="Number">Of its portrait.</param>
    sealed record Creature(int Number, Beast Beast, Action<Sculptor, Beast>? Adorn = null);

    /// <summary>In the order of their ids, with the coats of the spirit and the terror.</summary>
    static readonly (string Kind, string Spirit, string Terror)[] s_pets =
    [
        ("fox", "#FFF4EA", "#B8382C"), ("wolf", "#C4E0FF", "#3E4666"), ("tiger", "#F6F6FA", "#C85A24"),
        ("panda", "#FFE6A8", "#9C94AC"), ("deer", "#B4F0DC", "#5C7A4C"), ("qilin", "#F2C24E", "#6A4CA8"),
    ];

    static readonly string[] s_quarry = ["deer", "boar", "wolf", "tiger", "fox", "ox", "bear", "qilin"];

    static readonly Beast s_steed = Army.Horse with { Color = Color.Parse("#F4EEE4"), Belly = Color.White };

    static IEnumerable<Creature> Pets => s_pets.SelectMany(static (pet, at) =>
    {
        var grown = Kind(pet.Kind) with { Name = pet.Kind + "_grown" };
        var number = 10 * (at + 1);
        var cub = grown with
        {
            Name = pet.Kind + "_cub",
            Height = grown.Height * 0.62f,
            Length = grown.Length * 0.58f,
            Bulk = grown.Bulk * 0.8f,
            Neck = grown.Neck * new Vector2(0.6f, 0.5f) + new Vector2(0, 0.1f),
            Head = grown.Head * 1.3f,
            Muzzle = grown.Muzzle * 0.55f,
            Ears = grown.Ears * 1.25f,
            Color = grown.Color.Lighter(0.12f),
            HasAntlers = false,
            HasTusks = false,
        };
        var spirit = grown with
        {
            Name = pet.Kind + "_spirit",
            Color = Color.Parse(pet.Spirit),
            Belly = Color.White,
            Ears = grown.Ears * 1.3f,
        };
        var terror = grown with
        {
            Name = pet.Kind + "_terror",
            Color = Color.Parse(pet.Terror),
            Belly = Color.Parse(pet.Terror).Lighter(0.35f),
            Bulk = grown.Bulk * 1.3f,
            Legs = grown.Legs * 1.35f,
            Head = grown.Head * 1.2f,
            HasHorns = true,
            HasTusks = true,
            HasMane = true,
        };
        return (Creature[])
        [
            new(number + 1, cub.WithBones(), Trappings.Collar),
            new(number + 2, grown, Trappings.Collar),
            new(number + 3, spirit.WithBones(), Trappings.Wings),
            new(number + 4, terror.WithBones(), Trappings.Spines),
        ];
    });

    public static IEnumerable<Job> Jobs() => [new("game/models/hunt.qpk", [], Models), new("game/" + Portraits, [], PaintPortraits)];

    static void Models(BundleWriter bundle)
    {
        var pets = Pets.AsParallel().AsOrdered().Select(static one => (one.Beast.Name, Make(one), one.Beast.Bake()));
        foreach (var (name, mesh, rig) in pets)
        {
            bundle.Add(name, "mesh", mesh.ToBytes());
            bundle.Add(name + "_rig", "rig", rig.ToBytes());
        }
        bundle.Add("steed", "mesh", Make("steed", static s => Beasts.Draw(s, s_steed)).ToBytes());
        bundle.Add("steed_rig", "rig", ArmyMoves.BakeSteed().ToBytes());
        bundle.Add("bow", "mesh", Make("bow", Trappings.Bow).ToBytes());
        bundle.Add("arrow", "mesh", Make("arrow", Trappings.Arrow).ToBytes());
    }

    static void PaintPortraits(BundleWriter bundle)
    {
        var creatures = Pets.Concat(s_quarry.Select(static (kind, at) => new Creature(at + 1, Kind(kind))));
        Atlas.Write([.. creatures.AsParallel().AsOrdered().Select(Portrait)], "page", bundle, Portraits, bundle);
    }

    /// <summary>They stand on dark frames.</summary>
    static SKBitmap Brighten(SKBitmap picture)
    {
        picture.Pixels = Array.ConvertAll(picture.Pixels, static dot => new SKColor(
            Lift(dot.Red),
            Lift(dot.Green),
            Lift(dot.Blue),
            dot.Alpha));
        return picture;

        static byte Lift(byte value) => (byte)(255 * Math.Pow(value / 255.0, 0.72));
    }

    static Beast Kind(string name) => Beasts.All.First(beast => beast.Name == name);

    static Mesh Make(Creature one) => Make(one.Beast.Name, s =>
    {
        Beasts.Draw(s, one.Beast);
        one.Adorn?.Invoke(s, one.Beast);
    });

    static Mesh Make(string name, Action<Sculptor> draw)
    {
        var sculptor = new Sculptor();
        draw(sculptor);
        return MeshMaker.Make(name, sculptor.Facets, ground: false);
    }

    static Picture Portrait(Creature one)
    {
        var beast = one.Beast;
        var rig = one.Beast.Bake();
        var top = beast.HeadPlace.Y + beast.Head.Y * 0.5f + (beast.HasAntlers ? 0.4f : beast.Ears);
        var close = (new Vector3(0, top * 0.54f, beast.Length * 0.16f), 1.12f * MathF.Max(top * 0.95f, beast.Length * 0.95f));
        var photograph = new Photograph(Make(one), rig, rig.Find("idle")!.FrameAt(0), yaw: 212, close);
        return new($"spt_4200_{one.Number}", Brighten(photograph.Develop(PortraitSide, dye: null)));
    }
}
