using Engine;

namespace Tests;

/// <summary>Makes and works the components that templates use without a window.</summary>
static class Widgets
{
    /// <param name="xml">"$" stands for the component.</param>
    public static SceneObject Make(string component, string xml)
    {
        var template = new WindowTemplate(
            "gui/test.qpk",
            "test",
            $"<column>{xml.Replace("$", "GGUICustomMono" + component)}</column>",
            "test");
        var root = template.Make(UIRoot.Current.Object);
        Assert.Empty(template.Faults);
        root.Active = true;
        WorldTest.Frames(2);
        return root.Transform.Children[0].Object;
    }

    public static void Click(SceneObject? target)
    {
        UIRoot.Current.Events.Click(target!);
        WorldTest.Frames(2);
    }

    public static Label LabelOf(SceneObject root) => root.GetInChildren<Label>(includeInactive: true)[0];
}
