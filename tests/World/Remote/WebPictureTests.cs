/*
 * Checks on one image that a WebPicture shows what it was asked for last, hides the image when
 * that fails, and gives its textures back. The texture count of the headless device, taken before
 * the first picture, is the measure throughout.
 */
using Client.UI;
using Engine;

namespace Tests.Remote;

public sealed class WebPictureTests : CdnTest
{
    [Fact]
    public void Only_the_picture_that_is_wanted_last_stays()
    {
        SafeFile.Write(Path.Combine(Served, "wide.png"), Picture(200, 100));
        SafeFile.Write(Path.Combine(Served, "small.png"), Picture(20, 10));
        SafeFile.Write(Path.Combine(Served, "none.png"), [1, 2, 3]);
        var textures = ((HeadlessDevice)World.Device).TextureCount;
        var image = new SceneObject("picture", UIRoot.Current.Object).Add<Image>();
        image.Fill = ImageFill.KeepAspect;
        var holder = image.Holder<WebPicture>()!;
        _ = holder.Show(Cdn.Address + "/small.png");
        _ = holder.Show(Cdn.Address + "/wide.png");
        Until(() => image.Object.Active && !World.Main.IsBusy);
        // At a width of 50, the 200 by 100 picture keeps its aspect with a height of 50 * 100 /
        // 200 = 25.
        Assert.Equal((new(200, 100), new(50, 25)), (image.Sprite!.Size, image.PreferredSize(50)));
        Assert.Equal(textures + 1, ((HeadlessDevice)World.Device).TextureCount);

        foreach (var address in (string[])["file:///etc/hostname", Cdn.Address + "/none.png", Cdn.Address + "/missing.png"])
            _ = holder.Show(address);
        Until(() => !World.Main.IsBusy);
        Assert.False(image.Object.Active);

        _ = holder.Show(Cdn.Address + "/small.png");
        Until(() => image.Object.Active);
        _ = holder.Show(Cdn.Address + "/wide.png");
        // The image goes while wide.png may still be on its way; neither it nor small.png may
        // leave a texture behind.
        image.Object.Destroy();
        Until(() => !World.Main.IsBusy);
        Frames();
        Assert.Equal(textures, ((HeadlessDevice)World.Device).TextureCount);
    }
}
