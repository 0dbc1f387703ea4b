using Engine;
using Tables;

namespace Tests;

/// <summary>Base of the tests that use the game's own tables and bundles, without a realm.</summary>
public abstract class ContentTest : PumpTest
{
    readonly FrameLoop _loop;

    protected ContentTest()
    {
        _loop = new FrameLoop();
        TableLoader.instance.LoadNow(GRefdataCoreMgr.instance);
        var ready = GameResCore.instance.init();
        Until(() => ready.IsCompleted);
    }

    /// <summary>Lets frames pass, and time only while no file is being read.</summary>
    protected void Until(Func<bool> isMet)
    {
        for (var patience = new Patience(); !isMet(); _loop.RunFrame())
            patience.Check();
    }

    protected void Pass(double seconds)
    {
        var end = Time.Real + seconds;
        Until(() => Time.Real >= end && !World.Main.IsBusy);
    }

    /// <summary>The objects that a file with this text describes, switched on.</summary>
    protected static SceneObject Make(string text, SceneObject? parent = null, string name = "test")
    {
        var template = new ObjectTemplate(name, text, "test");
        Assert.Empty(template.Check());
        var made = template.Make(parent);
        made.Active = true;
        return made;
    }

    public static List<SceneObject> AllObjects() =>
        [.. World.Roots.SelectMany(static root => Below(root.Transform))];

    static IEnumerable<SceneObject> Below(Transform tree) => tree.Children.SelectMany(Below).Prepend(tree.Object);
}
