/*
 * Lists the kinds of people and draws one of them on a Sculptor. Draw goes from the body to the
 * headgear and then to what is held, and hands each the same person, so that colours and options
 * agree. The shapes hang on the bones of PeopleMoves.Skeleton, which On looks up by name. A new
 * kind of person is one more entry in All, made of existing dresses, headdresses and things to
 * hold.
 */
using System.Numerics;
using Engine;

namespace Pack.Models;

enum Dress { Robe, Gown, Tunic, Armour }

enum Headdress { Knot, Pins, Crown, Phoenix, Wings, Cap, Helmet, Plume, Straw, Buns, Band }

enum Held { Nothing, Sword, Spear, Bow, Fan, Staff }

/// <summary>A kind of person. Cloth can be dyed, and so can its trims.</summary>
sealed record Person(string Name, Dress Dress, Headdress Head, Color Cloth, Color Trim)
{
    /// <summary>
    /// Left out, it is the first value of the enum, Nothing, and Draw then skips the weapon.
    /// </summary>
    public Held Held { get; init; }
    public bool IsWoman { get; init; }
    public bool HasBeard { get; init; }
    public bool HasCape { get; init; }
    public Color Hair { get; init; } = Palette.Hair;

}

/// <summary>Draws people who look towards +z.</summary>
static class People
{
    /// <summary>
    /// Cloth and trim are plain colours, so a palette entry such as Wood gives its colour here but
    /// not its craft. Options that an entry leaves out are false, and its hair is Palette.Hair.
    /// </summary>
    public static readonly Person[] All =
    [
        new("man", Dress.Tunic, Headdress.Knot, Color.Parse("#7FA3B8"), Palette.Wood),
        new("farmer", Dress.Tunic, Headdress.Straw, Color.Parse("#B9A27C"), Palette.DarkWood),
        new("scholar", Dress.Robe, Headdress.Cap, Color.Parse("#A9C4CF"), Palette.White),
        new("official", Dress.Robe, Headdress.Wings, Color.Parse("#B8453F"), Palette.Gold) { HasBeard = true },
        new("emperor", Dress.Robe, Headdress.Crown, Color.Parse("#E9B44C"), Palette.Vermilion) { HasBeard = true },
        new("elder", Dress.Robe, Headdress.Knot, Color.Parse("#9C8FB0"), Palette.White)
        {
            HasBeard = true,
            Hair = Color.Parse("#E4DEDA"),
            Held = Held.Staff,
        },
        new("woman", Dress.Gown, Headdress.Pins, Color.Parse("#F2A7A0"), Palette.White) { IsWoman = true },
        new("lady", Dress.Gown, Headdress.Phoenix, Color.Parse("#C9DCEB"), Color.Parse("#D986A0")) { IsWoman = true, Held = Held.Fan },
        new("empress", Dress.Gown, Headdress.Phoenix, Color.Parse("#C8463E"), Palette.Gold) { IsWoman = true },
        new("maid", Dress.Gown, Headdress.Buns, Color.Parse("#9CCBB0"), Palette.White) { IsWoman = true },
        new("boy", Dress.Tunic, Headdress.Knot, Color.Parse("#E58B4E"), Palette.Plaster),
        new("girl", Dress.Gown, Headdress.Buns, Color.Parse("#F4B3B8"), Palette.White) { IsWoman = true },
        new("young_lord", Dress.Robe, Headdress.Crown, Color.Parse("#D9A650"), Palette.White),
        new("wanderer", Dress.Robe, Headdress.Knot, Color.Parse("#C98F45"), Palette.DarkWood) { Held = Held.Sword },
        new("young_lady", Dress.Gown, Headdress.Pins, Color.Parse("#E0B163"), Palette.White) { IsWoman = true, Held = Held.Fan },
        new("dancer", Dress.Gown, Headdress.Buns, Color.Parse("#DDA05A"), Palette.Vermilion) { IsWoman = true },
        new("soldier", Dress.Armour, Headdress.Helmet, Color.Parse("#B5483E"), Palette.Iron) { Held = Held.Sword },
        new("spearman", Dress.Armour, Headdress.Helmet, Color.Parse("#4F7FA3"), Palette.Iron) { Held = Held.Spear },
        new("archer", Dress.Tunic, Headdress.Band, Color.Parse("#6F9A68"), Palette.DarkWood) { Held = Held.Bow },
        new("general", Dress.Armour, Headdress.Plume, Color.Parse("#A63A3A"), Palette.Gold)
        {
            Held = Held.Sword,
            HasCape = true,
            HasBeard = true,
        },
        new("heroine", Dress.Armour, Headdress.Plume, Color.Parse("#D67A8C"), Palette.White)
        {
            Held = Held.Spear,
            HasCape = true,
            IsWoman = true,
        },
    ];

    /// <summary>
    /// Centre and full size of the head, shared by all headgear. Half the height above the centre
    /// is the crown, at 1.445 + 0.19 = 1.635, where DrawHelmet puts the helmet.
    /// </summary>
    static readonly Vector3 s_head = new(0, 1.445f, 0.01f), s_headSize = new(0.34f, 0.38f, 0.34f);

    /// <summary>
    /// Read from the moves, so that figures and animations use one skeleton.
    /// </summary>
    static Skeleton Bones => PeopleMoves.Skeleton;

    /// <summary>
    /// A rough sculptor asks for the version seen from afar, and body and headgear are both told
    /// so. The grain is set before anything is drawn and stays set on the sculptor.
    /// </summary>
    public static void Draw(Sculptor s, Person person)
    {
        var isFar = s.IsRough;
        s.Grain = 0.012f;
        var body = new Body(s, person, isFar);
        body.Draw();
        new Headgear(s, person, isFar, s_head, s_headSize).Draw();
        if (person.Held != Held.Nothing)
            Weapons.Draw(s, person.Held, person.Trim);
    }

    /// <summary>By itself, to be put on and taken off.</summary>
    public static void DrawHelmet(Sculptor s, Person person) =>
        new Headgear(s, person, isFar: false, s_head, s_headSize).Helmet(s_head + new Vector3(0, s_headSize.Y / 2, -0.03f));

    /// <summary>
    /// What is drawn with this pen belongs to the named bone. The name has to be one of those added
    /// to the skeleton in PeopleMoves.
    /// </summary>
    public static Pen On(string bone, MeshPaint paint = MeshPaint.Own, Joint? joint = null) => new(paint, Bone: Bones[bone], Joint: joint);
}
