namespace Engine;

/// <summary>Fills the room beside the design area, so that a wide window looks as if it were made for the game.</summary>
public static class Backdrop
{
    public static void Show()
    {
        foreach (var side in new[] { UIRoot.Current.FirstSide, UIRoot.Current.SecondSide })
        {
            var frame = new SceneObject("backdrop", side.Object).Add<Frame>();
            frame.Look = "side";
            frame.Rect.Stretch();
            frame.Object.Add<Mask>();
            var crest = new SceneObject("crest", frame.Object).Add<Frame>();
            crest.Look = "crest";
            crest.Rect.SetSize(new(700));
        }
    }
}
