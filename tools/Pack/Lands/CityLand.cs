/*
 * Builds the town's ground from a CityPlan as 120 square pieces, a sheet of water and a plane far
 * below it. Draw first has Ground lay the net of each piece, coloured by Dress; paving, plants and
 * crops are then put on top through At, which finds the piece under a place. That order matters,
 * since Ground relies on starting with an empty piece. Sources names the same pieces for the
 * scene's object, so its count and names must agree with those that Jobs writes.
 */
using System.Numerics;
using System.Xml.Linq;
using Engine;
using Pack.Models;
using static Pack.Figurines.Profile;

namespace Pack.Lands;

/// <summary>Packs the ground of the palace town in pieces, so that only what is in sight is drawn: "cityland/piece_0" and so on.</summary>
static class CityLand
{
    /// <summary>
    /// Side must be a whole multiple of both steps, or the nets of neighbouring pieces would not
    /// meet at their borders.
    /// </summary>
    const float Side = 5, Fine = 0.25f, Coarse = 0.5f;

    /// <summary>How far inside a water its bed ends. Beyond, one looks into the depth, where things are mirrored.</summary>
    const float Bed = 0.26f, Level = -0.06f;

    /// <summary>
    /// With 10 by 12 pieces of 5 m this covers x from -25 to 25 and z from -32.5 to 27.5, a margin
    /// around what CityPlan.Least and Most enclose.
    /// </summary>
    static readonly Vector2 s_least = new(-25, -32.5f);
    const int Across = 10, Along = 12;

    static readonly Color s_grass = Of("#86BC50"),
        s_light = Of("#B4D466"),
        s_deep = Of("#5FA04A"),
        s_earth = Of("#DDBE8C"),
        s_trodden = Of("#C4A070"),
        s_shore = Of("#D8C898"),
        s_bed = Of("#3C7C8C"),
        s_joint = Of("#9C9084"),
        s_soil = Of("#B08C5C"),
        s_paddy = Of("#7CB0AC"),
        s_rock = Of("#C0B8B0");

    /// <summary>
    /// Only the scene is named as a source; the tables in CityPlan are code, so a change to them is
    /// noticed through the job's Tool.
    /// </summary>
    public static IEnumerable<Job> Jobs(WorkTree tree) =>
        from file in tree.Files("scenes/gscene_200", "gscene_200_1.xml")
        let scene = tree.Read(file)
        select new Job("game/models/cityland.qpk", [scene], bundle =>
        {
            var plan = new CityPlan(ObjectTemplate.Read(scene, "content/" + file));
            foreach (var (number, piece) in Draw(plan).Index())
                bundle.Add($"piece_{number}", "mesh", piece.ToBytes(), ("needs", "models/wilds.qpk#paintwork"));
            bundle.Add("water", "mesh", Water().ToBytes(), ("needs", "models/wilds.qpk#paintwork"));
            // Its points name no leaf, so unlike the others it is added without a need for the
            // paintwork.
            bundle.Add("depth", "mesh", Depth().ToBytes());
        });

    /// <summary>All pieces in their places.</summary>
    public static IEnumerable<ObjectMaker.Source> Sources(WorkTree tree) =>
        from scene in tree.Files("scenes/gscene_200", "gscene_200_1.xml")
        let pieces = from piece in Enumerable.Range(0, Across * Along)
            select new XElement("model", new XAttribute("mesh", $"cityland/piece_{piece}"), new XAttribute("castsShadow", "false"))
        select new ObjectMaker.Source("lands.qpk", "city", new XElement("land", pieces).ToString(), scene);

    static IEnumerable<Mesh> Draw(CityPlan plan)
    {
        var pieces = new LandPiece[Across * Along];
        // Each run fills only its own slot and merely reads the plan, so no lock is needed. What
        // follows may reach into any piece and therefore runs one after another.
        Parallel.For(0, pieces.Length, i =>
        {
            pieces[i] = new LandPiece();
            Ground(pieces[i], plan, s_least + new Vector2(i % Across, i / Across) * Side);
        });
        // A slab goes whole into the piece under its first corner, even where it hangs over into
        // the next.
        var paver = new Paver((outline, color) => At(outline[0]).Slab(outline, color));
        paver.Ways();
        paver.Market();
        paver.Court();
        var emblem = CityPlan.Court.Middle;
        // The two plates lie 2 mm apart in height, so that the carved one is drawn clearly over
        // the other.
        At(emblem).Plate(new(emblem.X, 0.022f, emblem.Y), 0.92f, Of("#A9B3B4"));
        At(emblem).Plate(new(emblem.X, 0.024f, emblem.Y), 0.86f, Of("#F2ECE0"), Wilds.Carving);
        Grow(plan, At);
        Sow(At);
        // Only this last step is lazy: the meshes are made as the caller walks through them, when
        // all has been added.
        return pieces.Select(static piece => piece.ToMesh());

        // Places beyond the edge fall to the outermost pieces; the 0.01 keeps the far edge from
        // giving an index past the end. For (0, 0) the cell is (5, 6.5), thus piece 6 * 10 + 5 =
        // 65.
        LandPiece At(Vector2 place)
        {
            var cell = Vector2.Clamp((place - s_least) / Side, default, new(Across - 0.01f, Along - 0.01f));
            return pieces[(int)cell.Y * Across + (int)cell.X];
        }
    }

    static void Ground(LandPiece piece, CityPlan plan, Vector2 least)
    {
        var middle = least + new Vector2(Side / 2);
        // From the middle to a corner it is about 3.5 m, so a piece whose middle is farther than
        // this from water and paving has no fine edges to show.
        var isFine = CityPlan.Water(middle) > -Side || CityPlan.Paved(middle) < 0.8f * Side;
        var step = isFine ? Fine : Coarse;
        // One more point than there are steps: 21 a side when fine, 11 when coarse. Points on a
        // border exist in both pieces, and match because they depend on the place alone.
        var across = (int)(Side / step) + 1;
        var points = new List<(Vector2 Place, float Water)>();
        for (var i = 0; i < across * across; i++)
            Add(least + new Vector2(i % across, i / across) * step);
        for (var i = 0; i < across * (across - 1); i++)
        {
            if (i % across == across - 1)
                continue;
            var (a, b, c, d) = (i, i + across, i + across + 1, i + 1);
            // Turning the corners by one swaps the diagonal but keeps the winding. As the number
            // of points a side is odd, the diagonal changes from column to column.
            if ((i + i / across) % 2 == 0)
                (a, b, c, d) = (b, c, d, a);
            Cover(a, b, c);
            Cover(a, c, d);
        }

        // Adds to the list and to the piece together, so that one index serves both; Cover depends
        // on this.
        int Add(Vector2 place)
        {
            var water = CityPlan.Water(place);
            points.Add((place, water));
            var (color, leaf) = Dress(plan, place, water);
            return piece.Add(new(place.X, -0.5f * Soft(water + 0.12f, 0.6f), place.Y), color, leaf, 2);
        }

        // As far as the bed reaches.
        void Cover(params ReadOnlySpan<int> corners)
        {
            // Cuts the triangle where the water is deeper than Bed. What remains has no corners,
            // three or four, and is filled as a fan from the first.
            var line = new List<int>();
            for (var i = 0; i < 3; i++)
            {
                var (from, to) = (corners[i], corners[(i + 1) % 3]);
                if (points[from].Water <= Bed)
                    line.Add(from);
                // The edge crosses the limit, so the two depths differ and the division holds.
                // Between 0.16 and 0.36 the new point lies at (0.26 - 0.16) / 0.2, halfway.
                if (points[from].Water <= Bed != points[to].Water <= Bed)
                    line.Add(Add(Vector2.Lerp(
                        points[from].Place,
                        points[to].Place,
                        (Bed - points[from].Water) / (points[to].Water - points[from].Water))));
            }
            for (var i = 2; i < line.Count; i++)
                piece.Triangle(line[0], line[i - 1], line[i]);
        }
    }

    /// <param name="water">How far inside the water it is.</param>
    static (Color Color, int Leaf) Dress(CityPlan plan, Vector2 place, float water)
    {
        // The colours are laid over each other in order: grass, ways, court, shade, then either a
        // field or shore and bed. A later one hides those before it.
        var (x, z) = (place.X, place.Y);
        var light = 0.5f + 0.5f * MathF.Sin(x * 0.5f + 1.4f * MathF.Sin(z * 0.31f)) * MathF.Cos(z * 0.43f + 0.7f * MathF.Sin(x * 0.37f));
        var deep = 0.5f + 0.5f * MathF.Sin(x * 0.83f - z * 0.36f + 2) * MathF.Sin(z * 0.71f + x * 0.21f);
        var color = Color.Lerp(Color.Lerp(s_grass, s_light, light), s_deep, deep * deep * 0.75f);
        // At most 0.16 either way; it frays the edges of the ways and also mixes the two earths,
        // between 0.18 and 0.82.
        var worn = 0.09f * MathF.Sin(x * 3.1f + z * 1.7f) + 0.07f * MathF.Sin(z * 5.3f - x * 2.2f);
        var paved = CityPlan.Paved(place);
        var way = 1 - Soft(paved + worn - 0.02f, 0.42f);
        var built = plan.Built(place);
        way = MathF.Max(way, 0.3f * (1 - Soft(built + worn, 0.5f)));
        color = Color.Lerp(color, Color.Lerp(s_earth, s_trodden, 0.5f + 2 * worn), way);
        if (CityPlan.Outside(CityPlan.Court, place) < 0)
            color = s_joint;
        // Below walls it is shady and damp.
        color = color.Darker(0.22f * (1 - Soft(built, 0.7f)));
        // Outside all fields Inside is 0, which does not match. A field returns early and so gets
        // neither shore nor blades.
        if (CityPlan.FieldAt(place) is { Inside: > 0 } field)
            return (Color.Lerp(color, field.IsFlooded ? s_paddy : s_soil, Soft(field.Inside, 0.25f)), 0);
        color = Color.Lerp(color, s_shore, Soft(water + 0.3f, 0.26f));
        color = Color.Lerp(color, s_bed, Soft(water, 0.25f));
        // Reading pictures is dear, so only where the grass is high it has blades.
        return (color, way < 0.3f && water < -0.3f && deep + 0.4f * light > 0.8f ? Wilds.Turf : 0);
    }

    static void Grow(CityPlan plan, Func<Vector2, LandPiece> at)
    {
        // A fixed seed, so that each packing gives the same plants.
        var random = new Random(5);
        ReadOnlySpan<Color> petals = [Of("#FFFFFF"), Of("#FFA4B8"), Of("#FFE070"), Of("#C8A4F0")];
        for (var i = 0; i < 7000; i++)
        {
            var place = CityPlan.Least
                + new Vector2(random.NextSingle(), random.NextSingle()) * (CityPlan.Most - CityPlan.Least);
            // All numbers are drawn before anything is skipped. Thus a changed condition below
            // does not shift the plants that come after.
            var (size, turn, kind, luck) = (random.NextSingle(), random.NextSingle() * 9, random.Next(100), random.NextSingle());
            var water = CityPlan.Water(place);
            var dry = MathF.Min(CityPlan.Paved(place), plan.Built(place));
            // A strip along the waterline, on both sides of it, bears stones or reeds but no
            // grass; hence the continue even where neither is set.
            if (water > -0.16f && water < 0.16f && dry > 0.5f)
            {
                if (kind < 55)
                    at(place).Boulder(place, 0.09f + 0.15f * size * size, turn, Color.Lerp(s_rock, s_earth, luck * 0.4f));
                else if (MathF.Sin(place.X * 0.9f) + MathF.Sin(place.Y * 1.3f) > -0.4f)
                    Reeds(at(place), place, 0.5f + 0.3f * size, turn);
                continue;
            }
            // Denser in some places than in others.
            if (water > -0.2f || dry < 0.14f || CityPlan.FieldAt(place).Inside > 0
                || luck > 0.55f + 0.5f * MathF.Sin(place.X * 0.8f + 2) * MathF.Cos(place.Y * 0.9f))
                continue;
            // The limit for luck swings between 0.05 and 1.05 with the place, which makes both
            // bare patches and full ones.
            at(place).Tuft(place, 0.2f + 0.16f * size, 6, turn, s_deep.Darker(0.1f), Color.Lerp(s_light.Lighter(0.25f), s_grass, luck));
            if (kind < 26 && dry > 0.3f)
                for (var k = 0; k < 4; k++)
                {
                    // Four blossoms around the tuft, at heights of 0.1 and 0.15 in turn. Their
                    // colour follows slow waves over the ground, so neighbours mostly share it;
                    // the remainder by 4 catches the peak, where the index would be 4.
                    var aside = new Vector2(MathF.Sin(k * 2.1f + turn), MathF.Cos(k * 2.9f + turn)) * 0.16f;
                    at(place).Blossom(
                        new(place.X + aside.X, 0.1f + 0.05f * k % 0.1f, place.Y + aside.Y),
                        0.045f + 0.012f * size,
                        Of("#FFC838"),
                        petals[(int)(MathF.Abs(MathF.Sin(place.X * 0.35f) + MathF.Sin(place.Y * 0.3f)) * 2) % 4]);
                }
        }
    }

    /// <summary>Rice and grain in rows.</summary>
    static void Sow(Func<Vector2, LandPiece> at)
    {
        // The order is tied to CityPlan.FieldAt, which floods the fields whose number leaves 2
        // when divided by 4: the third colour is what grows in water.
        ReadOnlySpan<string> crops = ["#D8EC70", "#F4D468", "#B8E07C", "#ECDC84"];
        foreach (var (number, middle) in CityPlan.Fields.Index())
            for (var row = 0; row < 6; row++)
                for (var i = 0; i < 13; i++)
                {
                    // The rows reach about 1.45 m and 0.9 m from the middle, which stays inside a
                    // field's half size of 1.65 by 1.15.
                    var place = middle + new Vector2((i - 6) * 0.235f + 0.04f * MathF.Sin(i * 5 + row), (row - 2.5f) * 0.36f);
                    var tips = Of(crops[number % 4]);
                    at(place).Tuft(place, 0.24f + 0.05f * MathF.Sin(i * 3 + row * 2), 3, i + row, tips.Darker(0.45f), tips, 0.14f);
                }
    }

    static void Reeds(LandPiece piece, Vector2 place, float size, float turn)
    {
        piece.Tuft(place, size, 7, turn, Of("#5C8C3C"), Of("#C4D468"), 0.06f);
        for (var i = 0; i < 2; i++)
        {
            var foot = place + new Vector2(0.05f * i - 0.02f, 0.03f);
            piece.Tuft(foot, size * (1.15f - 0.15f * i), 1, turn + i, Of("#8C9C4C"), Of("#8C5C38"), 0.05f);
        }
    }

    /// <summary>Light at its shores and deeper in its middle. What lies below shows through.</summary>
    static Mesh Water()
    {
        var piece = new LandPiece();
        const float step = 0.5f;
        const int across = (int)(Across * Side / step), along = (int)(Along * Side / step);
        // Cells share their corners through this, so each point is added once.
        var corners = new Dictionary<(int, int), int>();
        // Cells up to 0.6 outside the water are kept too. The sheet thus runs on below the bank,
        // and the slope of the ground draws the shoreline instead of the cells' jagged edge.
        for (var k = 0; k < along; k++)
            for (var i = 0; i < across; i++)
                if (CityPlan.Water(s_least + new Vector2(i + 0.5f, k + 0.5f) * step) > -0.6f)
                {
                    var (a, b, c, d) = (Corner(i, k), Corner(i, k + 1), Corner(i + 1, k + 1), Corner(i + 1, k));
                    piece.Triangle(a, b, c);
                    piece.Triangle(a, c, d);
                }
        return piece.ToMesh();

        int Corner(int i, int k)
        {
            if (corners.TryGetValue((i, k), out var known))
                return known;
            var place = s_least + new Vector2(i, k) * step;
            var color = Color.Lerp(Of("#B4E4DC"), Of("#4C9CB8"), Soft(CityPlan.Water(place) - 0.05f, 0.8f));
            return corners[(i, k)] = piece.Add(new(place.X, Level, place.Y), color, Wilds.Ripples, 3, paint: MeshPaint.Water);
        }
    }

    /// <summary>Under all water, and what is mirrored there: the sky.</summary>
    static Mesh Depth()
    {
        var piece = new LandPiece();
        const int side = 36;
        for (var i = 0; i < side * side; i++)
        {
            // From -36 to 34 on both axes, which is wider than the pieces on all sides.
            var (x, z) = (i % side * 2 - side, i / side * 2 - side);
            var cloud = Soft(MathF.Sin(x * 0.45f + MathF.Sin(z * 0.6f)) * MathF.Cos(z * 0.5f + x * 0.2f), 0.9f);
            piece.Add(new(x, -5, z), Color.Lerp(Of("#34707F"), Of("#5494A4"), cloud), paint: MeshPaint.Glow);
            // Each point closes the cell behind it, so those of the first row and column have none
            // to close.
            if (i % side == 0 || i < side)
                continue;
            piece.Triangle(i - side - 1, i - 1, i);
            piece.Triangle(i - side - 1, i, i - side);
        }
        return piece.ToMesh();
    }

    static Color Of(string color) => Color.Parse(color);
}
