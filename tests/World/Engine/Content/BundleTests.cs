/*
 * Writes small bundles to disk and checks how they load, share and free what they hold. The
 * constructor points PackagedFiles at a folder in the test's data, and Write puts bundles under
 * "game" there, where Bundle.Find looks. Textures are counted on the device, so a page freed too
 * early or too late shows up.
 */
using Engine;

namespace Tests;

public sealed class BundleTests : WorldTest
{
    public BundleTests() => PackagedFiles.Use(Path.Combine(Folders.Data, "content"));

    string Write(string path, Action<BundleWriter> fill)
    {
        var writer = new BundleWriter(path);
        fill(writer);
        var file = Path.Combine(PackagedFiles.Root, "game", path);
        SafeFile.Write(file, writer.ToBytes());
        return file;
    }

    /// <summary>
    /// What the picture shows doesn't matter, but it has to be a real PNG that can be decoded.
    /// </summary>
    static byte[] Picture(int width, int height)
    {
        using var bitmap = new SkiaSharp.SKBitmap(width, height);
        return bitmap.Encode(SkiaSharp.SKEncodedImageFormat.Png, 100).ToArray();
    }

    [Fact]
    public async Task A_sprite_brings_its_page_from_another_bundle_and_keeps_it()
    {
        Write("ui/pages.qpk", b => b.Add("page0", "texture", Picture(64, 32)));
        var file = Write("sprites/spt_a.qpk", b =>
        {
            // An area of 32 by 32 at scale 2 gives a sprite of 16 by 16.
            b.Add("spt_a_1", "sprite", null, ("needs", "ui/pages.qpk#page0"), ("area", "0 0 32 32"), ("border", "4 4 4 4"), ("scale", "2"));
            // This area ends at 40 + 32 = 72, beyond the page's width of 64, so the sprite comes
            // back as null. The next one does too, because it needs a page that isn't there.
            b.Add("spt_a_2", "sprite", null, ("needs", "ui/pages.qpk#page0"), ("area", "40 0 32 32"));
            b.Add("spt_a_3", "sprite", null, ("needs", "ui/pages.qpk#page1"), ("area", "0 0 32 32"));
        });
        var bundle = Bundle.Open(file);
        Assert.Equal(["spt_a_1", "spt_a_2", "spt_a_3"], bundle.Names);

        var both = Task.WhenAll(bundle.LoadAsync<Sprite>("spt_a_1"), bundle.LoadAsync<Sprite>("spt_a_1"));
        // Nothing else steps the world here, so frames are run until both loads are done; the
        // awaits below then return at once.
        while (!both.IsCompleted)
            Frames();
        var sprite = (await both)[0]!;
        Assert.Same(sprite, (await both)[1]);
        Assert.Same(sprite, bundle.Load<Sprite>("spt_a_1"));
        Assert.Equal(new System.Numerics.Vector2(16, 16), sprite.Size);
        Assert.Null(bundle.Load<Sprite>("spt_a_2"));
        Assert.Null(bundle.Load<Sprite>("spt_a_3"));
        Assert.Null(bundle.Load<Texture>("spt_a_1"));

        // The texture outlives its own bundle while the sprite needs it, and goes when the
        // sprite's bundle is unloaded.
        Bundle.Find("ui/pages.qpk")!.Unload();
        Assert.Equal(1, World.Device.Graphics.TextureCount);
        bundle.Unload();
        Assert.Equal(0, World.Device.Graphics.TextureCount);
    }

    [Theory]
    [InlineData("not a bundle at all")]
    [InlineData("")]
    public void A_damaged_file_is_refused(string text)
    {
        var file = Path.Combine(PackagedFiles.Root, "game", "bad.qpk");
        SafeFile.Write(file, text);
        Assert.Throws<InvalidDataException>(() => Bundle.Open(file));
        Assert.Null(Bundle.Find("bad.qpk"));
        File.Delete(file); // no handle is left open
    }

    [Theory]
    [InlineData("../secret")]
    [InlineData("/etc/hostname")]
    public void Paths_stay_inside(string path) => Assert.Throws<ArgumentException>(() => PackagedFiles.Exists(path));

    [Fact]
    public void A_picture_that_is_wanted_again_in_time_stays()
    {
        var picture = Texture.FromPixels("picture", 1, 1, new byte[4]);
        picture.Retain();
        // The last release comes from another thread, but the texture is freed only in a frame, so
        // taking it again before then saves it. Join makes sure the release has happened first.
        Elsewhere(picture.Release);
        picture.Retain();
        Frames();
        Assert.NotEqual(0, picture.Handle);
        Elsewhere(picture.Release);
        Frames();
        Assert.Equal(0, picture.Handle);

        static void Elsewhere(Action action)
        {
            var thread = new Thread(() => action());
            thread.Start();
            thread.Join();
        }
    }
}
