/*
 * Checks that SafeFile.Write, besides writing values.json, removes a ".new" file beside it that
 * was last written in 2020 and spares one written just now.
 */
using Engine;

namespace Tests;

public sealed class SafeFileTests : WorldTest
{
    [Fact]
    public void What_a_killed_game_left_half_written_is_removed()
    {
        var path = Path.Combine(Folders.Data, "values.json");
        string[] others = [$"{path}.1.new", $"{path}.2.new"];
        Array.ForEach(others, static other => SafeFile.Write(other, "{"));
        File.SetLastWriteTimeUtc(others[0], new DateTime(2020, 1, 1));
        SafeFile.Write(path, "{}");
        Assert.Equal([path, others[1]], Directory.GetFiles(Folders.Data, "values.json*").Order());
    }
}
