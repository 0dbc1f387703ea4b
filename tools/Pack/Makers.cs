namespace Pack;

/// <summary>Everything that makes bundles. A new kind of content adds its line here.</summary>
static class Makers
{
    public static IEnumerable<Job> All(WorkTree tree) =>
    [
        .. SettingMaker.Jobs(tree),
        .. ThemeMaker.Jobs(tree),
        .. PictureMaker.Jobs(tree),
        .. LandscapeMaker.Jobs(tree),
        .. TemplateMaker.Jobs(tree),
        .. TextMaker.Jobs(tree),
        TableMaker.Job(tree),
        .. ClipMaker.Jobs(tree),
        .. Sounds.SoundMaker.Jobs(tree),
        .. ObjectMaker.Jobs(tree),
        .. Models.ModelMaker.Jobs(tree),
    ];
}
