/*
 * Opens saved worlds and compares what the player owns with a list in plain text. For a world of
 * an earlier version, the packed database replaces the test's own during a Restart and the list
 * comes from the folder; for one of this version, the world is played first and compared with
 * itself after a Restart. Owned writes the list, ReadAll forces the saved values to be read, and
 * Keep renews the files in the source tree, which it does only with KEEP_WORLD=1.
 */
using System.IO.Compression;
using System.Text;
using Engine;
using Pack;
using Protocol;
using Realm;
using Realm.Core;
using Realm.Features.Activities;
using Realm.Shared;
using Realm.Storage;
using Tables;

namespace Tests;

/// <summary>
/// Worlds that earlier versions have saved lie in <c>tests/worlds</c>, each with a list of what its player owns. KEEP_WORLD=1 adds
/// one of this version, and writes all lists anew.
/// </summary>
public sealed class SavedWorldTests : RuleTest
{
    const string Ending = ".db.gz";

    static readonly string s_folder = Path.Combine(WorkTree.Find().Root, "tests", "worlds");
    static readonly bool s_isKept = Environment.GetEnvironmentVariable("KEEP_WORLD") == "1";
    /// <summary>
    /// The first words of the holdings that are compared; lines that begin with another word are
    /// left out.
    /// </summary>
    static readonly string[] s_told = ["currency", "record", "item", "hero", "consort", "tribe"];

    string Saved => Path.Combine(Folder, "realm.db");

    /// <summary>
    /// A file "12.db.gz" gives the version "12", from which the test finds both the world and its
    /// list "12.txt".
    /// </summary>
    public static TheoryData<string> Versions =>
        [.. Directory.GetFiles(s_folder, "*" + Ending).Select(static file => Path.GetFileName(file)[..^Ending.Length]).Order()];

    /// <summary>Not by figures that follow from the tables, which may change.</summary>
    static string Owned(LocalRealm realm)
    {
        var player = realm.Players.All[0];
        return string.Join('\n',
        [
            player.Name,
            $"alliance {player.ToPerson().Alliance.Id}",
            $"children {player.Sum(EPlayerValueType.CHILD_COUNT)} and grown {player.Sum(EPlayerValueType.TITLE_CHILD_COUNT)}",
            .. Holdings.Of(player, realm.Tables).Where(static line => s_told.Contains(line.Split(' ')[0])),
            .. realm.Activities().SelectMany(opening => player.Progress(opening).Tallies, static (opening, one) =>
                $"activity {opening.Id} {one.Key} {one.Value}"),
            .. player.Mails().Select(static letter =>
                $"letter {letter.Row}: "
                    + string.Join(' ', letter.Attached.Select(static one => $"{one.itemType}-{one.subId}:{one.count}"))),
            "",
        ]);
    }

    /// <summary>A value is read when somebody asks for it, which might be long after.</summary>
    void ReadAll()
    {
        // A lookup gives an empty group for a kind that no class has, so such a row is passed over
        // without an exception.
        var kinds = typeof(LocalRealm).Assembly.GetTypes().Where(static type => type is { IsClass: true, IsAbstract: false })
            .ToLookup(Store.KindOf);
        // Rows come as "owner kind", joined by "|". The pattern takes exactly two words, so a kind
        // with a blank in it would be skipped.
        foreach (var value in $"{Sql("SELECT group_concat(owner || ' ' || kind, '|') FROM value")}".Split('|'))
            if (value.Split(' ') is [var owner, var kind] && kinds[kind].FirstOrDefault() is { } type)
                typeof(Store).GetMethod(nameof(Store.Peek))!.MakeGenericMethod(type).Invoke(Realm.Store, [long.Parse(owner)]);
    }

    static void Keep(string name, ReadOnlySpan<byte> bytes)
    {
        if (s_isKept)
            SafeFile.Write(Path.Combine(s_folder, name), bytes);
    }

    [Theory]
    [MemberData(nameof(Versions))]
    public void A_world_of_an_earlier_version_opens_whole_and_is_changed_once(string version)
    {
        Restart(() =>
        {
            using var packed = new GZipStream(File.OpenRead(Path.Combine(s_folder, version + Ending)), CompressionMode.Decompress);
            using var file = File.Create(Saved);
            packed.CopyTo(file);
        });
        // Has to come before the list is read: when lists are renewed, the comparison is with the
        // new one.
        Keep(version + ".txt", Encoding.UTF8.GetBytes(Owned(Realm)));
        var owned = File.ReadAllText(Path.Combine(s_folder, version + ".txt"));
        // The second round opens the file as the first has left it, so a change that was made
        // twice would show in the list.
        for (var start = 0; start < 2; start++)
        {
            ReadAll();
            Assert.Empty(Realm.Mishaps);
            Assert.Equal(owned, Owned(Realm));
            Restart();
        }
    }

    [Fact]
    public void A_rich_world_of_this_version_opens_as_it_was()
    {
        // A fixed seed, set before anything is played, keeps chance from making another world at
        // each run.
        Realm.Dice = new Random(1);
        Enter("Lin", 30);
        Ask<GS2GC_004_001_RetInitPlayerChar>(new GC2GS_004_001_ReqInitPlayerChar("Lin Yue", 3, "", 5));
        Enrich();
        Wait(1);
        var owned = Owned(Realm);
        // Makes sure that the evening left progress in an activity; without it the comparison
        // would say nothing about that part.
        Assert.Contains("activity 3033 Battles", owned);
        Restart(() =>
        {
            using var packed = new MemoryStream();
            // The packer must be closed before the bytes are taken, because GZipStream writes its
            // last block and checksum when disposed.
            using (var packer = new GZipStream(packed, CompressionLevel.SmallestSize))
                packer.Write(File.ReadAllBytes(Saved));
            Keep(Sql("PRAGMA user_version") + Ending, packed.ToArray());
            Keep(Sql("PRAGMA user_version") + ".txt", Encoding.UTF8.GetBytes(owned));
        });
        Assert.Equal(owned, Owned(Realm));
    }
}
