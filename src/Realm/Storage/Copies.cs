namespace Realm.Storage;

/// <summary>The latest copies of the world, each checked when it is made and again when it is needed.</summary>
sealed class Copies(string folder, bool outlastsPower)
{
    const int Kept = 5;

    /// <param name="Serial">Orders them, whatever the machine's clock does.</param>
    public sealed record Copy(string Path, long Serial, long MadeMs);

    /// <summary>There has been a world here, even if no copy is left of it.</summary>
    public bool HadWorld => Directory.Exists(folder);

    /// <summary>The newest first.</summary>
    public IEnumerable<Copy> Sound => All.Where(static copy => ValueFile.IsSound(copy.Path));

    List<Copy> All =>
        HadWorld ? [.. Directory.GetFiles(folder, "*.db").Select(Parse).OfType<Copy>().OrderByDescending(static copy => copy.Serial)] : [];

    public void MarkWorld() => Directory.CreateDirectory(folder);

    /// <returns>False where the world itself has turned out to be damaged; the older copies stay then.</returns>
    public bool Add(ValueFile world)
    {
        var older = All;
        var beside = Path.Combine(folder, "next");
        world.CopyTo(beside, outlastsPower);
        if (!ValueFile.IsSound(beside))
            return false;
        File.Move(beside, Path.Combine(folder, $"{(older.FirstOrDefault()?.Serial ?? 0) + 1}-{Time.UtcMs}.db"));
        foreach (var copy in older.Skip(Kept - 1))
            File.Delete(copy.Path);
        return true;
    }

    static Copy? Parse(string path) =>
        Path.GetFileNameWithoutExtension(path).Split('-') is [var first, var second]
        && long.TryParse(first, out var serial)
        && long.TryParse(second, out var ms)
            ? new Copy(path, serial, ms)
            : null;
}
