/*
 * Writes through the shared store and reads with a second one on the same path, as a restarted
 * process would.
 */
using Engine;

namespace Tests;

public sealed class KeyValueStoreTests : WorldTest
{
    static string Path => System.IO.Path.Combine(Folders.Data, "values.json");

    [Fact]
    public void Values_outlive_the_process_from_the_next_frame_on()
    {
        KeyValueStore.Current.Set("name", "宫殿");
        KeyValueStore.Current.Set("volume", 0.3);
        KeyValueStore.Current.Set("gone", 7);
        KeyValueStore.Current.Remove("gone");
        Frames();

        var next = new KeyValueStore(Path);
        Assert.Equal("宫殿", next.Get("name"));
        Assert.Equal(0.3, next.Get("volume", 1.0));
        Assert.False(next.Has("gone"));
        // The stored value is text, so a number as the fallback gets the fallback back, here 5,
        // and no conversion error.
        Assert.Equal(5, next.Get("name", 5));
    }

    [Fact]
    public void A_damaged_file_is_kept()
    {
        SafeFile.Write(Path, "{\"name\":");
        Assert.Equal("", KeyValueStore.Current.Get("name"));
        Assert.Equal("{\"name\":", File.ReadAllText(Path + ".damaged"));
    }
}
