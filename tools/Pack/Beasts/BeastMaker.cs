using Engine;

namespace Pack.Beasts;

static class BeastMaker
{
    /// <summary>Adds the shape of each, its rig as "name_rig" and perhaps a simple shape as "name_far".</summary>
    /// <param name="path">Of the bundle.</param>
    public static void Add(BundleWriter bundle, string path, IReadOnlyList<BeastModel> models, bool hasFar = false)
    {
        using var paintwork = Hides.Paint();
        var needs = ("needs", path + "#paintwork");
        bundle.Add("paintwork", "texture", paintwork.ToPng());
        foreach (var (name, near, far, rig) in models.AsParallel().AsOrdered().Select(model => (
            model.Beast.Name, model.Near, hasFar ? model.Shape(Sight.Far) : null, model.Rig)))
        {
            bundle.Add(name, "mesh", near.ToBytes(), needs);
            if (far != null)
                bundle.Add(name + "_far", "mesh", far.ToBytes(), needs);
            bundle.Add(name + "_rig", "rig", rig.ToBytes());
        }
    }
}
