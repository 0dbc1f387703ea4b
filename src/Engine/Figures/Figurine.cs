namespace Engine;

/// <summary>A person that bears a close look: a painted mesh, a simple one for afar, and a rig of their own size and temper.</summary>
public sealed class Figurine(Mesh mesh, Mesh farMesh, Rig rig) : Asset
{
    public Mesh Mesh => mesh;
    public Mesh FarMesh => farMesh;
    public Rig Rig => rig;

    /// <summary>Each has a bundle, in which they have their own name.</summary>
    public static string BundleOf(string name) => $"people/{name}.qpk";

    /// <summary>Null if there is nobody of that name.</summary>
    public static Figurine? Find(string name) => Bundle.Find<Figurine>(BundleOf(name), name);

    internal static Func<Asset> Read(ObjectData data) => () =>
    {
        var figurine = new Figurine(data.Reference<Mesh>("mesh"), data.Reference<Mesh>("far"), data.Reference<Rig>("rig"))
        {
            Name = data.Name,
        };
        figurine.Hold(figurine.Mesh);
        figurine.Hold(figurine.FarMesh);
        figurine.Hold(figurine.Rig);
        return figurine;
    };
}
