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
        foreach (var page in GalleryPage.Find(part))
        {
            void Hear(LogLevel level, string text)
            {
                if (level >= LogLevel.Warning)
                    faults.Add($"{page.Name}: {text}");
            }

            Log.Written += Hear;
            try
            {
                Check(page, faults);
            }
            catch (Exception fault)
            {
                faults.Add($"{page.Name}: {fault}");
            }
            Log.Written -= Hear;
        }
        return faults;
    }

    static void Check(GalleryPage page, List<string> faults)
    {
        // What all windows share comes with the first one that needs it.
        Close(page.Open());
        var before = Count();
        var close = page.Open();
        for (var language = 0; language < Gallery.Languages.Count; language++)
        {
            Gallery.SwitchLanguage();
            Pass(Frames);
            faults.AddRange(
                from label in UIRoot.Current.Object.GetInChildren<Label>()
                where Texts.IsKey(label.Text)
                select $"{page.Name}: {label.Object.Name} has no text for {label.Text} in {GameSetting.instance.getCurrentLanguage()}");
        }
        Close(close);
        var after = Count();
        if (after.Objects <= before.Objects && after.Textures <= before.Textures)
            return;
        // New letters may have needed another page, which stays; a leak happens every time.
        Close(page.Open());
        var (objects, textures) = Count();
        if (objects > after.Objects || textures > after.Textures)
            faults.Add($"{page.Name}: leaves {objects - after.Objects} objects and {textures - after.Textures} textures behind");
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
