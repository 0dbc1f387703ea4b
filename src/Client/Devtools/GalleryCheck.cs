namespace Client.Devtools;

/// <summary>Opens and closes every window of the gallery, and tells what goes wrong on the way.</summary>
public static class GalleryCheck
{
    /// <summary>Long enough for a window to come in, or to go.</summary>
    const int Frames = 30;

    /// <returns>One line a fault: the window and what is wrong with it.</returns>
    public static List<string> Run(string part = "")
    {
        var faults = new List<string>();
        // The city comes back after each window, and would first stand behind a curtain.
        QXGame.instance.isRealEnterGame = true;
        // The texts are still coming.
        while (World.Current.Main.IsBusy)
            Pass(1);
        foreach (var page in GalleryPage.Find(part))
        {
            using var log = Log.Collect(text => faults.Add($"{page.Name}: {text}"));
            try
            {
                Check(page, faults);
            }
            catch (Exception fault)
            {
                faults.Add($"{page.Name}: {fault}");
            }
        }
        return faults;
    }

    static void Check(GalleryPage page, List<string> faults)
    {
        // What all windows share comes with the first one that needs it.
        CheckLook(page, faults);
        var held = Count();
        CheckLook(page, faults);
        for (var tries = 0; tries < 3; tries++)
        {
            var now = Count();
            if (now.Objects <= held.Objects && now.Textures <= held.Textures)
                return;
            // New letters may have needed another page, and tips another line, which stay; a leak happens every time.
            held = now;
            Close(page.Open());
        }
        var (objects, textures) = Count();
        if (objects > held.Objects || textures > held.Textures)
            faults.Add($"{page.Name}: leaves {objects - held.Objects} objects and {textures - held.Textures} textures behind");
    }

    /// <summary>Looks the page over in the current language, and then switches to the next one.</summary>
    static void CheckLook(GalleryPage page, List<string> faults)
    {
        var close = page.Open();
        Pass(Frames);
        var language = GameSetting.instance.getCurrentLanguage();
        foreach (var label in UIRoot.Current.Object.GetInChildren<Label>())
            if (Texts.IsKey(label.Text))
                faults.Add($"{page.Name}: {label.Object.Name} has no text for {label.Text} in {language}");
            else if (page.IsReal && label.Text is not ("" or Samples.Word) && label.FindLack() is { } needed)
                faults.Add(
                    $"{page.Name}: {label.Object.Path} cuts '{label.Text}' in {language}: "
                        + $"it needs {needed.X:0} x {needed.Y:0} and has {label.Rect.Width:0} x {label.Rect.Height:0}");
        // What is as wide as the screen answers by leading on.
        foreach (var heard in UIRoot.Current.Object.GetInChildren<KVCNVEventTriggerListener>())
            if (heard.Object.Get<Control>() == null && heard.Object.Rect is { Width: < 1000 })
                faults.Add($"{page.Name}: {heard.Object.Path} doesn't give way to a press");
        if (page.IsReal)
            faults.AddRange(new PressCheck().Run().Select(fault => $"{page.Name}: {fault}"));
        Gallery.SwitchLanguage();
        Close(close);
    }

    static void Close(Action close)
    {
        Pass(Frames);
        close();
        Pass(Frames);
    }

    static void Pass(int frames)
    {
        for (var i = 0; i < frames; i++)
            World.Current.Step(1 / 60.0);
    }

    static (int Objects, int Textures) Count() =>
        (World.Current.Roots.Sum(static root => Count(root.Transform)), World.Current.Device.Graphics.TextureCount);

    static int Count(Transform tree) => 1 + tree.Children.Sum(Count);
}
