using Client.App;
using Client.Devtools;
using Client.Net;
using Engine;

namespace Desktop;

/// <summary>Begins the game, or opens what the options ask for instead.</summary>
static class Beginning
{
    /// <returns>Asked once a frame: null goes on, a number ends the run and is its exit code.</returns>
    public static Func<int?> Open(Options options)
    {
        MessageLog.printProtocol = options.Messages;
        if (options is { Gallery: null, Scene: null })
        {
            var entry = new SceneObject("main camera");
            entry.Add<Camera>();
            entry.Add<QXMainCameraMono>().isDebug = options.Debug;
            return static () => null;
        }
        GGUILanguageSqlite.instance.initDB();
        Backdrop.Show();
        if (options is { Gallery: { } part, Headless: true, Drive: null })
        {
            var code = Game.Report(GalleryCheck.Run(part));
            return () => code;
        }
        if (options.Scene != null)
        {
            SceneViewer.Open(options.Scene);
            return static () => null;
        }
        var gallery = Gallery.Open(options.Gallery!);
        if (options.Sheet == null)
            return static () => null;
        var sheet = new GallerySheet(gallery, options.Sheet);
        return () => sheet.IsDone ? 0 : null;
    }
}
