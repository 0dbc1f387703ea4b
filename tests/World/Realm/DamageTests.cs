/*
 * Spoils the saved world on disk and checks how the next start copes. Play makes a player with
 * known belongings, and Damage, mostly run inside Restart while the realm is down, harms realm.db
 * in the way its argument names. The tests then look at the player who comes back, at
 * Realm.Mishaps and at the files in the copies folder. The last ones cover the world's lock and
 * saves written in another format.
 */
using Engine;
using Protocol;
using Realm.Core;
using Realm.Shared;
using Realm.Storage;

namespace Tests;

public sealed class DamageTests : RuleTest
{
    string Saved => Path.Combine(Folder, "realm.db");

    /// <summary>A player with 777 crystals, whom the latest copy knows.</summary>
    long Play()
    {
        var player = Enter();
        Ask<GS2GC_004_001_RetInitPlayerChar>(new GC2GS_004_001_ReqInitPlayerChar("Lin Yue", 3, "", 5));
        // A new player has 500 crystals, so 277 more make the 777 that the tests look for.
        player.Add(ECurrency.CRYSTAL, 277);
        return player.Cid;
    }

    /// <summary>
    /// The file is read before the choice is made, so it must exist even for "deleted". Any word
    /// without a case of its own is stored as the player's saved value, which is how "null" and the
    /// JSON texts get in.
    /// </summary>
    void Damage(string how)
    {
        var bytes = File.ReadAllBytes(Saved);
        switch (how)
        {
            case "cut": SafeFile.Write(Saved, bytes.AsSpan(0, bytes.Length / 2)); break;
            case "emptied": SafeFile.Write(Saved, ""); break;
            case "noise": Noise(Saved, from: 0); break;
            // The first 4096 bytes stay, and with them the SQLite header, so the file still looks
            // like a database when it is opened.
            case "noise after the first page": Noise(Saved, from: 4096); break;
            case "deleted": File.Delete(Saved); break;
            case "accounts": Sql("UPDATE value SET value = x'7b22ff00' WHERE kind = 'Accounts.Book'"); break;
            default: Sql($"UPDATE value SET value = '{how}' WHERE kind = 'PlayerFile'"); break;
        }
    }

    /// <summary>
    /// A fixed seed writes the same noise in every run, so a failure can be repeated.
    /// </summary>
    static void Noise(string path, int from)
    {
        var bytes = File.ReadAllBytes(path);
        new Random(1).NextBytes(bytes.AsSpan(from));
        SafeFile.Write(path, bytes);
    }

    [Theory]
    [InlineData("cut", null)]
    [InlineData("emptied", null)]
    [InlineData("noise", null)]
    [InlineData("noise after the first page", null)]
    [InlineData("deleted", null)]
    [InlineData("accounts", "Accounts.Book")]
    [InlineData("null", "PlayerFile")]
    [InlineData("""{"Params":7}""", "PlayerFile")]
    public void The_player_is_told_and_comes_back_from_the_copy(string how, string? kind)
    {
        var cid = Play();
        Restart(() => Damage(how));
        var player = Enter();
        Assert.Equal((cid, "Lin Yue", 777), (player.Cid, player.Name, player.Has(ECurrency.CRYSTAL)));
        var mishap = Assert.Single(Realm.Mishaps);
        // The kind is null when the whole file was unusable and names the value when only that one
        // was. The damaged file is kept, except where it was deleted and there is nothing to keep.
        Assert.Equal((kind, how != "deleted"), (mishap.Kind, File.Exists(mishap.KeptAs)));
        Assert.Contains(
            $"{DateTime.UnixEpoch.AddMilliseconds(Time.UtcMs).Year}/",
            Assert.Single(player.Mails(), mail => mail.Row == 0).Text);

        // A second start without a mishap shows that the restored world was itself saved, not just
        // held in memory.
        Restart();
        Assert.Equal(777, Enter().Has(ECurrency.CRYSTAL));
        Assert.Empty(Realm.Mishaps);
    }

    [Fact]
    public void The_game_tells_of_it_before_the_login()
    {
        var data = Path.Combine(Folder, "game");
        Assert.Equal(0, PlayTests.PlayIn(data, "realm give CURRENCY 1 77", "--headless", "--player", "Lin").Code);
        Noise(Path.Combine(data, "realm.db"), from: 0);
        // The notice is closed before the player logs in. The 577 crystals, 500 and the 77 given
        // in the first run, can only come from a copy, as realm.db is noise.
        var (code, output, errors) = PlayTests.PlayIn(
            data,
            "wait win_before_notice\nframes 30\ntree\nclick win_before_notice/btnClose\nplayer Lin\nhas CURRENCY CRYSTAL 577",
            "--headless");
        Assert.True(code == 0, errors);
        Assert.Contains("The saved world was damaged.", output);
    }

    [Fact]
    public void Copies_are_made_while_the_realm_runs_and_a_damaged_one_is_passed_over()
    {
        var player = Realm.Players.Find(Play())!;
        Wait(6);
        player.Add(ECurrency.CRYSTAL, 1);
        Restart(() =>
        {
            // The newest copy by name is spoiled too, so an older one has to serve. It was made
            // before the last crystal was added, hence 777 and not 778.
            Noise(Directory.GetFiles(Path.Combine(Folder, "copies")).Max()!, from: 4096);
            Damage("cut");
        });
        Assert.Equal(777, Enter().Has(ECurrency.CRYSTAL));
        // More restarts than copies are kept: the folder must stop at 5.
        for (var i = 0; i < 6; i++)
            Restart();
        Assert.Equal(5, Directory.GetFiles(Path.Combine(Folder, "copies")).Length);
    }

    /// <summary>
    /// Noise costs the whole world, while a broken value costs only what it held; the message has
    /// to tell the two apart. With the copies gone, the player has no name either way.
    /// </summary>
    [Theory]
    [InlineData("noise", "a new world")]
    [InlineData("{", "begins anew")]
    public void Without_a_copy_it_says_what_is_new_and_where_the_old_lies(string how, string words)
    {
        Assert.Empty(Realm.Mishaps);
        Play();
        Restart(() =>
        {
            Damage(how);
            Directory.Delete(Path.Combine(Folder, "copies"), recursive: true);
        });
        var mishap = Assert.Single(Realm.Mishaps);
        Assert.Matches($"{words}.*damaged.1-", $"{mishap}");
        Assert.True(File.Exists(mishap.KeptAs));
        Assert.Equal("", Enter().Name);
    }

    /// <summary>
    /// Deleting the lock file must not let a second taker in, neither while the realm runs nor
    /// after it has started again.
    /// </summary>
    [Fact]
    public void A_world_stays_that_of_one_realm_though_its_lock_file_is_deleted()
    {
        File.Delete(Path.Combine(Folder, "realm.lock"));
        Assert.Null(WorldLock.TryTake(Folder));
        Restart();
        Assert.Null(WorldLock.TryTake(Folder));
    }

    [Fact]
    public void A_save_of_a_newer_format_is_refused_and_stays_as_it_is()
    {
        // Opening must fail before anything is written: the version is still 99 afterwards.
        Assert.Contains("update the game", Assert.Throws<IOException>(() => Restart(() => Sql("PRAGMA user_version = 99"))).Message);
        Assert.Equal(99L, Sql("PRAGMA user_version"));
    }

    [Fact]
    public void A_save_of_another_version_loads_without_a_word()
    {
        var player = Realm.Players.Find(Play())!;
        player.Add(EItemType.BAG_ITEM, 1001, 2);
        player.AddBuff(1, 60);
        // The save lacks one field, has an unknown one, and names an item and an event that don't
        // exist here.
        Restart(() => Sql("""
            UPDATE value SET value = json_set(json_remove(CAST(value AS TEXT), '$.Face'), '$.Motto', json('[1]')) WHERE kind = 'PlayerFile';
            UPDATE value SET value = replace(CAST(value AS TEXT), '1001', '999999') WHERE kind = 'BagFile';
            UPDATE value SET value = replace(CAST(value AS TEXT), 'BuffEnds', 'Forgotten') WHERE kind = 'Agenda.Book';
            """));
        // A day on, the buff's end under its unknown name is overdue and must pass without harm.
        Realm.Clock.MoveOn(Period.Day);
        Assert.Equal(777, Enter().Has(ECurrency.CRYSTAL));
        Assert.DoesNotContain(Ask<GS2GC_002_007_RetBagItemList>(new GC2GS_002_007_ReqBagItemList()).bagItemList, static item =>
            item.itemId == 999999);
        Assert.Empty(Realm.Mishaps);
    }
}
