using System.Numerics;
using Engine;

namespace Pack.Models;

/// <param name="Coat">Of the horse; null for one on foot.</param>
sealed record Soldier(Person Person, Color? Coat = null, bool HasShield = true, bool HasBarding = false);

/// <summary>The riders and footmen of the campaign.</summary>
static class Army
{
    /// <summary>At rest a horse stands beside its rider, so that neither shades the other; each move brings it under him.</summary>
    public static readonly Vector3 Stable = new(2, 0, 0);
    public static readonly Beast Horse = Beasts.All.First(static beast => beast.Name == "horse");

    public static readonly Soldier[] All =
    [
        new(new("scout", Dress.Tunic, Headdress.Band, Palette.Vermilion, Palette.Wood) { Held = Held.Sword }, Color.Parse("#A8744F")),
        new(new("lancer", Dress.Armour, Headdress.Helmet, Palette.Vermilion, Palette.Iron) { Held = Held.Spear }, Color.Parse("#5A4A4C")),
        new(
            new("guardsman", Dress.Armour, Headdress.Plume, Palette.Vermilion, Palette.Gold) { Held = Held.Spear, HasCape = true },
            Color.Parse("#F4EEE4"),
            HasBarding: true),
        new(new("bandit", Dress.Tunic, Headdress.Band, Palette.Pine, Palette.DarkWood) { Held = Held.Sword, HasBeard = true }),
        new(new("swordsman", Dress.Armour, Headdress.Helmet, Palette.Pine, Palette.Iron) { Held = Held.Sword }),
        new(new("poacher", Dress.Tunic, Headdress.Straw, Palette.Pine, Palette.DarkWood) { Held = Held.Bow }, HasShield: false),
        new(new("bowman", Dress.Armour, Headdress.Helmet, Palette.Pine, Palette.Iron) { Held = Held.Bow }, HasShield: false),
    ];

    public static void Draw(Sculptor s, Soldier soldier)
    {
        People.Draw(s, soldier.Person);
        if (soldier.HasShield)
            Shield(s, soldier.Person);
        if (soldier.Coat is not { } coat)
            return;
        Pennant(s, soldier.Person);
        Mount(s, Horse with { Color = coat, Belly = coat.Lighter(0.2f) }, soldier.HasBarding);
    }

    /// <summary>On the outside of the left forearm.</summary>
    static void Shield(Sculptor s, Person person) => s.At(new Vector3(-0.27f, 0.86f, 0), () =>
    {
        var sides = s.IsRough ? 7 : 12;
        s.Pen = People.On("elbow_l");
        s.Color = Palette.Gold;
        s.Lathe(sides, (0, -0.012f), (0.42f, -0.01f), (0.42f, 0.025f));
        s.Pen = People.On("elbow_l", MeshPaint.Dye);
        s.Color = person.Cloth;
        s.Lathe(sides, (0.33f, 0.025f), (0.1f, 0.075f));
        s.Pen = People.On("elbow_l");
        s.Color = Palette.Gold;
        s.Lathe(6, (0.085f, 0.075f), (0, 0.14f));
    }, new Vector3(0, 0, 90));

    /// <summary>Flies from a staff on the back.</summary>
    static void Pennant(Sculptor s, Person person)
    {
        s.Pen = People.On("chest") with { HasOutline = false };
        s.Color = Palette.DarkWood;
        s.Beam(0.025f, 0.025f, new(0.06f, 0.95f, -0.15f), new(0.16f, 2.15f, -0.3f));
        s.Pen = People.On("chest", MeshPaint.Dye) with { HasOutline = false };
        s.Color = person.Cloth.Lighter(0.1f);
        Vector3 top = new(0.16f, 2.15f, -0.3f), foot = new(0.125f, 1.75f, -0.25f), tip = new(0.62f, 2.02f, -0.7f);
        s.Triangle(top, tip, foot);
        s.Triangle(foot, tip, top);
    }

    /// <summary>Its bones follow the rider's. Its coat takes no dye, and its cloths take his.</summary>
    static void Mount(Sculptor s, Beast horse, bool hasBarding)
    {
        var own = new Sculptor { IsRough = s.IsRough };
        var first = PeopleMoves.Skeleton.Count;
        Beasts.Draw(own, horse);
        if (hasBarding)
            foreach (var (bone, from, to) in (ReadOnlySpan<(string, float, float)>)[("hips", -0.7f, -0.24f), ("chest", 0.2f, 0.66f)])
            {
                own.Pen = horse.On(bone);
                own.Color = Palette.Gold.Darker(0.1f);
                own.Hull(8, (new(0, 1.04f, from), 0.56f, 0.68f), (new(0, 1.04f, to), 0.56f, 0.68f));
            }
        s.Grain = 0;
        foreach (var (a, b, c, color, pen) in own.Facets)
        {
            var joint = pen.Joint is { } bent
                ? new Joint(place => bent.At(place - Stable) is var (one, other, share) ? (first + one, first + other, share) : default)
                : null;
            s.Color = color;
            s.Pen = pen with
            {
                Bone = first + pen.Bone,
                Joint = joint,
                Paint = pen.Paint == MeshPaint.SecondDye ? MeshPaint.Dye : MeshPaint.Own,
            };
            s.Triangle(a + Stable, b + Stable, c + Stable);
        }
    }
}
