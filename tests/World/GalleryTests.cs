/*
 * Opens the windows of the gallery in a new world, once to see that each opens and goes without
 * faults, and once to see that changes of the screen's size leave no trace in the layout.
 */
using Client.App;
using Client.Devtools;
using Engine;

namespace Tests;

public sealed class GalleryTests : WorldTest
{
    public GalleryTests()
    {
        Client.Registration.Register(new Protocol.Registry());
        GGUILanguageSqlite.instance.initDB();
        // The language database may still be loading on another thread, and windows need its
        // texts.
        while (World.Main.IsBusy)
            Frames();
    }

    [Fact]
    public void Every_window_opens_and_leaves_nothing_behind() => Assert.Empty(GalleryCheck.Run());

    [Fact]
    public void Windows_keep_their_places_through_other_sizes()
    {
        foreach (var page in GalleryPage.Find())
        {
            World.Device.Resize(540, 960);
            var window = page.Open();
            Frames(30);
            var before = Places(window);
            // The last size is the one the window was opened at, so its places have to be the same
            // again.
            foreach (var (width, height) in new[] { (960, 540), (1600, 1600), (300, 1200), (540, 960) })
            {
                World.Device.Resize(width, height);
                Frames(2);
            }
            Assert.Equal(before, Places(window));
            window.Destroy();
            Frames();
        }

        // The path stands beside the area, so a failure shows which graphic has moved, come or
        // gone.
        static List<string> Places(SceneObject window) =>
            [.. window.GetInChildren<Graphic>().Select(graphic => $"{graphic.Object.Path} {UITree.AreaOf(graphic.Object)}")];
    }
}
