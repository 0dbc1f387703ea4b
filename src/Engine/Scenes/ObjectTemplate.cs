using System.Xml.Linq;

namespace Engine;

/// <summary>
/// A tree of objects of the world, as authored:
/// <code>
/// &lt;scene haze="#E9CDA8" hazeEnd="120"&gt;
///   &lt;light euler="50 -30 0" color="#FFE6C0"/&gt;
///   &lt;model mesh="palace/hall" at="0 0 12" name="hall"&gt;
///     &lt;BoxCollider size="8 5 6"/&gt;
///   &lt;/model&gt;
/// &lt;/scene&gt;
/// </code>
/// An element in lower case is an object. If a component has that name, the object gets it, and with it the attributes
/// that aren't the object's own. An element with a capital is one more component of the object around it. Fields for
/// objects and components take names of objects. With "times" one element stands for many; see <see cref="Repeats"/>.
/// A "canvas" and all in it are objects of the UI, as large as their "rect" says.
/// </summary>
public sealed class ObjectTemplate : Template
{
    readonly XElement _source;

    /// <exception cref="FormatException">Says what is wrong and where.</exception>
    public ObjectTemplate(string name, string text, string file)
    {
        Name = name;
        _source = Read(text, file);
    }

    /// <summary>What is written, with each element as often as it stands there.</summary>
    public static XElement Read(string text, string file)
    {
        var source = Markup.Parse(text, file);
        Repeats.Expand(source);
        return source;
    }

    internal override IEnumerable<(string Path, string Name)> References => ObjectBuilder.Assets(_source).Distinct();

    public override SceneObject Make(SceneObject? parent) => Make(parent, Warn);

    /// <summary>Makes it to see what is wrong in the file.</summary>
    /// <param name="look">Is shown the copy before it goes.</param>
    public IReadOnlyList<(Origin Origin, string Text)> Check(Action<SceneObject>? look = null)
    {
        var faults = new List<(Origin, string)>();
        var made = Make(null, (origin, text) => faults.Add((origin, text)));
        look?.Invoke(made);
        made.Destroy();
        return faults;
    }

    SceneObject Make(SceneObject? parent, Action<Origin, string> report)
    {
        var builder = new ObjectBuilder(_source, Name, parent, report);
        while (builder.Step()) { }
        return builder.Root;
    }

    static void Warn(Origin origin, string text) => Log.Warning($"{origin}: {text}");

    /// <summary>Makes it bit by bit, so that no frame takes long.</summary>
    internal async Task<SceneObject> MakeAsync(IProgress<float>? progress)
    {
        const double secondsPerFrame = 0.004;
        var builder = new ObjectBuilder(_source, Name, null, Warn);
        var total = Math.Max(1, _source.DescendantsAndSelf().Count());
        var start = Time.Machine;
        for (var done = 1; builder.Step(); done++)
            if (Time.Machine - start > secondsPerFrame)
            {
                progress?.Report(done / (float)total);
                await Task.Yield();
                start = Time.Machine;
            }
        return builder.Root;
    }

    internal static Func<Asset> Read(ObjectData data)
    {
        var template = new ObjectTemplate(data.Name, data.Text(), data.Values.GetValueOrDefault("source", data.Name));
        return () => template;
    }
}
