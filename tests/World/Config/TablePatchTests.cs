/*
 * Drives the patching of tables that are already loaded, with the download replaced by a
 * dictionary. The constructor loads two gift packs priced 60 and 70 and sets a Fetch that notes
 * the request in _asked and answers from _served. Tests fill _served, hand over a list through
 * Patch and read the outcome from Prices.
 */
using Client.Config;
using Protocol;
using Tables;

namespace Tests;

public sealed class TablePatchTests : WorldTest
{
    readonly Dictionary<string, string> _served = [];
    readonly List<string> _asked = [];

    public TablePatchTests()
    {
        GRefdataCoreMgr.instance.giftPackRefCore.Read(static _ => "pack_id\tprice\n1\t60\n2\t70"u8);
        RefPatcherMgr.instance.Fetch = file =>
        {
            // Turns a file name back into the key the tests use: the last underscore of
            // "gift_pack_1.txt" becomes a space and the ending is cut, which gives "gift_pack 1".
            // A name with no underscore would throw here.
            _asked.Add(file.Remove(file.LastIndexOf('_'), 1).Insert(file.LastIndexOf('_'), " ")[..^".txt".Length]);
            return Task.FromResult(_served.GetValueOrDefault(_asked[^1]));
        };
    }

    static (int, int) Prices =>
        (GRefdataCoreMgr.instance.giftPackRefCore.getRef(1)!.price, GRefdataCoreMgr.instance.giftPackRefCore.getRef(2)!.price);

    static void Patch(params string[] patches) =>
        RefPatcherMgr.instance.startPatch([.. patches.Select(patch => new Common_RefPatchTable(patch.Split(' ')[0], patch.Split(' ')[1]))]);

    [Fact]
    public void Each_list_replaces_the_one_before()
    {
        _served["gift_pack 1"] = "pack_id\tprice\n1\t50";
        _served["gift_pack 2"] = "pack_id\tprice\n2\t40";
        Patch("gift_pack 1", "unknown 1");
        Assert.Equal((50, 70), Prices);
        Patch("gift_pack 1");
        // The three lists name gift_pack 1 three times, yet _asked holds it once, so a file
        // already fetched is used again. The unknown table is not asked for at all.
        Patch("gift_pack 1", "gift_pack 2");
        Assert.Equal((50, 40), Prices);
        Assert.Equal(["gift_pack 1", "gift_pack 2"], _asked);
        // An empty list takes the patches back and the loaded prices return.
        Patch();
        Assert.Equal((60, 70), Prices);
    }

    [Fact]
    public void The_game_goes_on_with_the_old_price_while_a_file_is_held_back()
    {
        // The task stays open until SetResult, so the 60 frames run with the download pending. One
        // frame after the answer is enough for the new price.
        var file = new TaskCompletionSource<string?>();
        RefPatcherMgr.instance.Fetch = _ => file.Task;
        Patch("gift_pack 1");
        Frames(60);
        Assert.Equal((60, 70), Prices);
        file.SetResult("pack_id\tprice\n1\t50");
        Frames(1);
        Assert.Equal((50, 70), Prices);
    }

    [Theory]
    [InlineData("id\trank_begin\n2\tx")]
    [InlineData("<html>")]
    [InlineData(null)]
    public void One_bad_patch_holds_back_the_whole_list(string? bad)
    {
        _served["gift_pack 1"] = "pack_id\tprice\n1\t50";
        if (bad != null)
            _served["comm_rank_reward 1"] = bad;
        Patch("gift_pack 1", "comm_rank_reward 1");
        Assert.Equal((60, 70), Prices);
        _served["comm_rank_reward 1"] = "id\trank_begin\n1\t1";
        Patch("gift_pack 1", "comm_rank_reward 1");
        // The second try offers a good file. The text with the x still holds the list back, so the
        // prices stay 60 and 70, whereas after "<html>" or no file at all the good one is taken
        // and the first price becomes 50.
        Assert.Equal(bad?.Contains('x') == true ? (60, 70) : (50, 70), Prices);
    }
}
