using Client.App;
using Client.Core;
using Client.Devtools;
using Client.Net;
using Client.Platform.StandIn;
using Engine;
using Protocol;

namespace Desktop;

/// <summary>Begins the game, or opens what the options ask for instead.</summary>
static class Beginning
{
    /// <param name="firstPicture">Stands until the game has something better to show.</param>
    /// <returns>Asked once a frame: null goes on, a number ends the run and is its exit code.</returns>
    public static Func<int?> Open(Options options, SceneObject? firstPicture)
    {
        MessageLog.printProtocol = options.Messages;
        if (options.IsGame)
        {
            var entry = new SceneObject("main camera");
            entry.Add<Camera>();
            var main = entry.Add<QXMainCameraMono>();
            main.isDebug = options.Debug;
            main.showDebugOutput = options.ShowsLog;
            main.initShowGo = firstPicture;
            QXGame.instance.PlaysTutorial = options.Tutorial;
            if (options.Platform)
                UsePlatform(main, options);
            return static () => null;
        }
        Gallery? gallery = null;
        // Its first page is filled before the texts are there.
        GGUILanguageSqlite.instance.initDB(() => gallery?.Show(gallery.Index));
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
        gallery = Gallery.Open(options.Gallery!);
        if (options.Sheet == null)
            return static () => null;
        var sheet = new GallerySheet(gallery, options.Sheet);
        return () => sheet.IsDone ? 0 : null;
    }

    static void UsePlatform(QXMainCameraMono main, Options options)
    {
        main.clientLoginType = EGameClientType.SDK;
        main.isShowSDKLog = options.Messages;
        StandInPlatform.Start(static async () => (await LocalServers.Find()).Content, options.PlatformBehindSocket);
    }
}
