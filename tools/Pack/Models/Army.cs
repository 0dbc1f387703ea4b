/*
 * Lists the soldiers and turns one of them into a mesh, with rougher shapes when it is far off.
 * Make sculpts the person, adds a shield or a pennant with the same sculptor, and for a rider
 * joins on the horse that Mount recolours and binds to new bones. ArmyMoves.BakeRider must put the
 * person's bones first and the horse's after them, moved by Stable, or the horse's corners would
 * follow the wrong bones.
 */
using System.Numerics;
using Engine;
using Pack.Beasts;

namespace Pack.Models;

/// <param name="Coat">Of the horse; null for one on foot.</param>
sealed record Soldier(Person Person, Color? Coat = null, bool HasShield = true, bool HasBarding = false);

/// <summary>The riders and footmen of the campaign.</summary>
static class Army
{
    /// <summary>At rest a horse stands beside its rider, so that neither shades the other; each move brings it under him.</summary>
    public static readonly Vector3 Stable = new(2, 0, 0);
    public static readonly BeastModel Horse = Kinds.Of("horse");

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

    public static Mesh Make(Soldier soldier, bool isFar)
    {
        var s = new Sculptor { IsRough = isFar };
        People.Draw(s, soldier.Person);
        if (soldier.HasShield)
            Shield(s, soldier.Person);
        if (soldier.Coat != null)
            Pennant(s, soldier.Person);
        var man = MeshMaker.Make(soldier.Person.Name, s.Facets, ground: false);
        // The man comes first and keeps his bone numbers; a footman's mesh holds him alone and
        // suits the foot rig.
        return soldier.Coat is { } coat ? Mesh.Join([man, Mount(coat, soldier.HasBarding, isFar)]) : man;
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
        // The same corners in reverse order give the flag a face on its other side.
        s.Triangle(foot, tip, top);
    }

    /// <summary>Its bones follow the rider's. Its coat takes no dye, and its cloths take his.</summary>
    static Mesh Mount(Color coat, bool hasBarding, bool isFar)
    {
        var horse = new BeastModel(Horse.Beast with { Color = coat, Belly = coat.Lighter(0.2f), HasBarding = hasBarding })
            .Shape(isFar ? Sight.Far : Sight.Crowd)
            .Moved(Matrix4x4.CreateTranslation(Stable));
        var first = (uint)PeopleMoves.Skeleton.Count;
        var corners = horse.Vertices.ToArray();
        foreach (ref var corner in corners.AsSpan())
        {
            // The paint sits in bits 24 to 27. What had the second dye now takes the first, and
            // all the rest keeps its own colour, so that the coat given here shows.
            var paint = (MeshPaint)(corner.Bones >> 24 & 15) == MeshPaint.SecondDye ? MeshPaint.Dye : MeshPaint.Own;
            // The low two bytes are bone numbers, and both move up by the rider's bone count: with
            // 20 bones, 3 and 5 become 23 and 25. The third byte stays as it was. A number above
            // 255 would carry into the next byte, so both skeletons together must stay within 256
            // bones.
            corner.Bones = (corner.Bones & 0xFFFFFF) + (first | first << 8) | (uint)paint << 24;
        }
        // The outline's indices follow the surface's, and the count tells where the one ends and
        // the other begins.
        return new Mesh(corners, [.. horse.Surface, .. horse.Outline], horse.SurfaceIndexCount);
    }
}
