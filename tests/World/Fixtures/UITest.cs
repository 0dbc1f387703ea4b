using System.Numerics;
using Engine;

namespace Tests;

/// <summary>Base of the tests of the canvas: a window of half the design size, so that one pixel is two units.</summary>
public abstract class UITest : WorldTest
{
    protected static UIRoot Root => UIRoot.Current;

    /// <summary>A plain area that takes the pointer, placed from the middle of its parent.</summary>
    protected static SceneObject Box(string name, SceneObject? parent, float width, float height, float x = 0, float y = 0)
    {
        var box = new SceneObject(name, parent ?? Root.Object);
        box.Rect.SizeDelta = new Vector2(width, height);
        box.Rect.AnchoredPosition = new Vector2(x, y);
        box.Add<Image>().IsHit = true;
        return box;
    }

    /// <summary>One of the parts that windows are made of, by itself.</summary>
    protected static T Make<T>(string part) where T : Binding
    {
        BindingTypes.Current.Add<T>("gui/test.qpk", part);
        var made = new WindowTemplate("gui/test.qpk", part, $"<{part}/>", part).Make(Root.Object);
        made.Active = true;
        return made.Get<T>()!;
    }

    protected static void Resize(int width, int height)
    {
        World.Device.Resize(width, height);
        Frames();
    }

    /// <summary>Moves the pointer to a place of the canvas and lets a frame pass.</summary>
    protected static void Point(float x, float y, bool down = false, int pointer = 0)
    {
        World.Input.MovePointer(pointer, Root.ToScreen(new Vector2(x, y)), down);
        Frames();
    }

    protected static void Tap(float x, float y)
    {
        Point(x, y);
        Point(x, y, down: true);
        Point(x, y);
    }
}
