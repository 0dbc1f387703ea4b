/*
 * Turns the cells of a person's line into typed looks, which modelling, painting and movement then
 * read. The constructor does all the parsing and throws on a bad cell, so a finished Likeness has
 * three colors and a rank from 1 to 5. The properties after those are worked out on each read from
 * the parsed ones: rank picks metal and jewel, and the glazes pair a color with its paint or leaf.
 */
using Engine;
using Pack.Figurines;
using Pack.Models;

namespace Pack.Cast;

/// <summary>What a person's line says of their looks.</summary>
sealed class Likeness
{
    /// <summary>
    /// Rank is listed with the rest but kept out of the word cells below, since it is read as a
    /// number.
    /// </summary>
    public static readonly string[] Columns =
    [
        "body", "face", "hair", "beard", "hat", "dress", "colors", "pattern", "wears", "holds", "temper", "rank",
    ];

    /// <exception cref="FormatException">Names the word that means nothing.</exception>
    public Likeness(string name, Func<string, string> cell)
    {
        var words = Columns.Where(column => column != "rank").ToDictionary(column => column, column => new Words(column, cell(column)));
        Name = name;
        Build = Build.Of(words["body"].One<Body>());
        var face = words["face"];
        var hair = words["hair"];
        Features = face.One<Features>();
        Skin = Dyes.Of(face.One<Complexion>());
        Marks = face.All<Mark>();
        // The first color named wins, and a cell without one falls back to this default.
        Eyes = face.Colors().DefaultIfEmpty(Color.Parse("#8A5230")).First();
        Cut = hair.One<Cut>();
        Fringe = hair.One<Fringe>();
        Hair = hair.Colors().DefaultIfEmpty(Color.Parse("#352A33")).First();
        Beard = words["beard"].One<Beard>();
        Hats = words["hat"].All<Hat>();
        Dress = words["dress"].One<Dress>();
        Pattern = words["pattern"].One<Pattern>();
        Extras = words["wears"].All<Extra>();
        Prop = words["holds"].One<Prop>();
        Temper = words["temper"].One<Temper>();
        var colors = words["colors"].Colors();
        // End has to come after all the reads above. A cell's leftover words can only be told once
        // each kind of word has been asked for.
        foreach (var one in words.Values)
            one.End();
        (Cloth, Trim, Accent) = colors is [var cloth, var trim, var accent]
            ? (cloth, trim, accent)
            : throw new FormatException("colors are three: cloth, trim and accent");
        // Text, an empty cell, 0 and 6 all end in the same exception.
        Rank =
            int.TryParse(cell("rank"), out var rank) && rank is >= 1 and <= 5
                ? rank
                : throw new FormatException("rank is a number from 1 to 5");
    }

    public string Name { get; }
    public Build Build { get; }
    public Features Features { get; }
    public List<Mark> Marks { get; }
    public Cut Cut { get; }
    public Fringe Fringe { get; }
    public Beard Beard { get; }
    public List<Hat> Hats { get; }
    public Dress Dress { get; }
    public Pattern Pattern { get; }
    public List<Extra> Extras { get; }
    public Prop Prop { get; }
    public Temper Temper { get; }
    public int Rank { get; }
    public Color Skin { get; }
    public Color Eyes { get; }
    public Color Hair { get; }
    public Color Cloth { get; }
    public Color Trim { get; }
    public Color Accent { get; }

    /// <summary>
    /// Manners narrows the stance and halves many leg turns by this, so a new long dress belongs in
    /// the list.
    /// </summary>
    public bool HasLongSkirt => Dress is Dress.Robe or Dress.Court or Dress.Gown;
    public Color MetalColor => Rank switch { 1 => Dyes.Bronze, 2 => Dyes.Silver, _ => Dyes.Gold };
    public Glaze Metal => Glaze.Metal(MetalColor);
    public Glaze Jewel => Glaze.Gloss(Rank >= 4 ? Dyes.Red : Dyes.Jade);
    public Glaze Flesh => new(Skin, MeshPaint.Skin);
    public Glaze Locks => new(Hair, MeshPaint.Hair, Leaves.Hair);
    public Glaze Border => new(Trim, Leaf: Leaves.Border, Tile: Glaze.Band);

    /// <summary>From 0 to 1, and the same for a name in every build.</summary>
    public float Chance => Name.Aggregate(17, static (sum, letter) => (sum * 31 + letter) % 997) / 997f;

    public Glaze Woven(Color color) => new(color, Leaf: Leaves.Cloth, Tile: 0.24f) { Lining = Trim.Darker(0.25f) };
}
