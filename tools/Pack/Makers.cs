/*
 * Collects the jobs of all makers into one list and notes for many of them which source code they
 * depend on. All calls each maker, and By stamps the jobs of a group with a value computed from
 * the folders and files it is given. Makers listed without By keep the Tool that their jobs
 * already carry.
 */
namespace Pack;

/// <summary>Everything that makes bundles. A new kind of content adds its line here.</summary>
static class Makers
{
    const string Painters = "tools/Pack/Drawing", Themes = "src/Engine/Templates";

    /// <summary>
    /// Folders and single files whose code shapes the sculpted models. If such a maker starts to
    /// use code elsewhere, add its path here, or Tool will not cover it.
    /// </summary>
    static readonly string[] Sculptures =
    [
        "tools/Pack/Models", "tools/Pack/Lands", "tools/Pack/Hunt", "tools/Pack/Beasts", "tools/Pack/Figurines", Painters,
        "src/Engine/Figures", "src/Engine/Scenes/Mesh", "src/Engine/Scenes/Paintwork.cs",
    ];

    /// <summary>Shapes the pieces that stages and paintings have in common.</summary>
    static readonly string[] Kit =
    [
        "tools/Pack/Sets", "tools/Pack/Figurines", "tools/Pack/Models/Palette.cs",
        "src/Engine/Scenes/Mesh", "src/Engine/Scenes/Paintwork.cs",
    ];

    /// <summary>
    /// The spreads run through every sequence when this is called, so a maker that throws on faulty
    /// content stops the whole list, not just its own jobs. Places have to match what a maker
    /// really runs: the kit, for example, is added only where a painting or set uses its pieces.
    /// </summary>
    public static IEnumerable<Job> All(WorkTree tree) =>
        [
            .. SettingMaker.Jobs(tree),
            .. ThemeMaker.Jobs(tree).By("tools/Pack/ThemeMaker.cs", Painters, Themes),
            .. PictureMaker.Jobs(tree).By(["tools/Pack/PictureMaker.cs", "tools/Pack/TableFile.cs", Painters, Themes, .. Kit]),
            .. LandscapeMaker.Jobs(tree).By(["tools/Pack/LandscapeMaker.cs", Painters, Themes, .. Kit]),
            .. WaterMaker.Jobs(tree).By(["tools/Pack/WaterMaker.cs", "tools/Pack/Lands/Wilds.cs", Painters, .. Kit]),
            .. TemplateMaker.Jobs(tree),
            .. TextMaker.Jobs(tree),
            .. TableMaker.Jobs(tree),
            DialogueMaker.Job(tree),
            // Scripts are signed, so only a publisher can fill it.
            new Job("game/" + Client.Remote.GameLuaMgr.BundlePath, [], static _ => { }),
            .. ClipMaker.Jobs(tree),
            .. Sounds.SoundMaker.Jobs(tree).By("tools/Pack/Sounds", "src/Engine/Audio"),
            .. ObjectMaker.Jobs(tree),
            .. Cast.CastMaker.Jobs(tree).By([.. Cast.CastMaker.Places, "tools/Pack/Drawing/Atlas.cs"]),
            .. WholeFigureMaker.Jobs(tree).By([.. WholeFigureMaker.Places, "tools/Pack/Drawing/Atlas.cs"]),
            .. CartMaker.Jobs(tree)
                .By([.. Cast.CastMaker.Places, .. Kit, "tools/Pack/CartMaker.cs", "tools/Pack/Beasts", "tools/Pack/Models", Painters]),
            .. Sets.SetMaker.Jobs().By(Kit),
            .. FighterMaker.Jobs(tree)
                .By("tools/Pack/FighterMaker.cs", "tools/Pack/Models", Painters, "src/Engine/Figures", "src/Engine/Scenes/Mesh"),
            .. Hunt.Menagerie.Jobs().By(Sculptures),
            .. Lands.Wilds.Jobs().By(Sculptures),
            .. Lands.CityLand.Jobs(tree)
                .By([.. Sculptures, "src/Engine/Scenes/Repeats.cs", "src/Engine/Scenes/SpaceValues.cs", "src/Engine/Templates/Markup.cs"]),
            .. Models.ModelMaker.Jobs(tree).By(Sculptures),
        ];

    /// <summary>Names the code that the jobs run, beside that of bundles.</summary>
    static IEnumerable<Job> By(this IEnumerable<Job> jobs, params string[] places)
    {
        // Computed once for each group and shared by its jobs. The two folders at the end are
        // added for everyone, so callers need not name them.
        var tool = Code.Of([.. places, "src/Engine/Content", "src/Engine/Support"]);
        return jobs.Select(job => job with { Tool = tool });
    }
}
