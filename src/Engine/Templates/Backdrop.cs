using System.Numerics;

namespace Engine;

/// <summary>Fills the room beside the design area, so that a wide window looks as if it were made for the game.</summary>
public static class Backdrop
{
    const string Name = "backdrop", Crest = "crest", View = "view";

    /// <summary>Of the frame, which is seen around the picture.</summary>
    const float Rim = 8;

    static readonly Color s_dusk = new(0.46f, 0.42f, 0.46f);

    public static void Show()
    {
        foreach (var side in Sides)
        {
            var frame = new SceneObject(Name, side.Object).Add<Frame>();
            frame.Look = "side";
            frame.Rect.Stretch();
            frame.Object.Add<Mask>();
            var crest = new SceneObject(Crest, frame.Object).Add<Frame>();
            crest.Look = "crest";
            crest.Rect.SetSize(new(700));
            var view = new SceneObject(View, frame.Object).Add<RawImage>();
            view.Color = s_dusk;
            view.Rect.Stretch(Rim);
        }
    }

    /// <summary>Lays a picture of the whole screen into the room, where it is dusk.</summary>
    public static void Show(Texture picture)
    {
        var screen = World.Current.Device.ScreenSize;
        foreach (var side in Sides)
            if (side.Object.Find(Name) is { } frame && frame.Find(View)?.Get<RawImage>() is { } view)
            {
                var area = view.Rect.LocalRect;
                var (low, high) = (view.Rect.ToScreen(area.Min) / screen, view.Rect.ToScreen(area.Max) / screen);
                view.Texture = picture;
                view.Uv = new(low.X, 1 - high.Y, high.X, 1 - low.Y);
                frame.Find(Crest)?.Active = false;
            }
    }

    static UIRect[] Sides => [UIRoot.Current.FirstSide, UIRoot.Current.SecondSide];
}
