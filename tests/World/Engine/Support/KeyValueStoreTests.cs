/*
 * Checks that stored values reach the disk and outlast failed, interrupted or damaged writes.
 * Changes to KeyValueStore.Current are written as a frame runs, and a second store on the same
 * path shows what truly lies in the file. The last two tests prepare the files themselves through
 * SafeFile.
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
        Assert.Equal(5, next.Get("name", 5));
    }

    [Fact]
    public void What_could_not_be_written_is_written_with_the_next_change()
    {
        // In the way of the new file.
        var obstacle = Directory.CreateDirectory($"{Path}.{Environment.ProcessId}.new");
        KeyValueStore.Current.Set("first", 1);
        Frames();
        obstacle.Delete();
        KeyValueStore.Current.Set("second", 2);
        Frames();
        var next = new KeyValueStore(Path);
        // 1 + 2 gives 3 only if both values are there, so the failed first write has been made up
        // for.
        Assert.Equal(3, next.Get("first", 0) + next.Get("second", 0));
    }

    [Fact]
    public void What_a_killed_game_left_half_written_is_removed()
    {
        string[] others = [$"{Path}.1.new", $"{Path}.2.new"];
        Array.ForEach(others, static other => SafeFile.Write(other, "{"));
        // Made old, so it counts as left behind; the other is fresh and has to stay.
        File.SetLastWriteTimeUtc(others[0], new DateTime(2020, 1, 1));
        SafeFile.Write(Path, "{}");
        Assert.Equal([Path, others[1]], Directory.GetFiles(Folders.Data, "values.json*").Order());
    }

    [Fact]
    public void A_damaged_file_is_kept()
    {
        SafeFile.Write(Path, "{\"name\":");
        // A file that can't be parsed counts as empty, and its text is kept under another name.
        Assert.Equal("", KeyValueStore.Current.Get("name"));
        Assert.Equal("{\"name\":", File.ReadAllText(Path + ".damaged"));
    }
}
