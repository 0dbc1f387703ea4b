/*
 * Opens the gallery's pages in a running interface and checks that they close cleanly and that
 * their layout doesn't depend on the sizes the screen has had before. The texts' database is
 * loaded before either test begins.
 */
using Client.App;
using Client.Devtools;
using Engine;

namespace Tests;

public sealed class GalleryTests : UITest
{
    public GalleryTests()
    {
        GGUILanguageSqlite.instance.initDB();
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
            var close = page.Open();
            Frames(30);
            var before = Places();
            // The last size is the first one again, so each graphic must return to exactly the
            // area it had.
            foreach (var (width, height) in new[] { (960, 540), (1600, 1600), (300, 1200), (540, 960) })
            {
                World.Device.Resize(width, height);
                // What moves by itself stands still meanwhile.
                Frames(2, seconds: 0);
            }
            Assert.Equal(before, Places());
            close();
            Frames(30);
        }

        static List<string> Places() =>
            [.. Root.Object.GetInChildren<Graphic>().Select(graphic => $"{graphic.Object.Path} {UITree.AreaOf(graphic.Object)}")];
    }
}
