/*
 * Checks the helpers for lists, maps and weighted picks on small literal data. The expected values
 * pin down the edges: indexes out of range, empty or null collections, malformed text and keys
 * that clash. The nested Chance and Chances types replace the random draw with a fixed one, so
 * that the borders between chances can be hit exactly.
 */
using System.Text.Json;
using Client.Core;

namespace Tests;

public sealed class CollectionTests
{
    [Fact]
    public void Weights_decide_a_pick()
    {
        var random = new Random(1);
        var counts = new int[4];
        // Each weight equals its index and they add up to 6, so 6000 draws should give about 0,
        // 1000, 2000 and 3000. The fixed seed makes the counts repeatable.
        for (var i = 0; i < 6000; i++)
            counts[new[] { 0, 1, 2, 3 }.GetRandomWithPower(random)]++;
        Assert.Equal(0, counts[0]);
        Assert.InRange(counts[1], 800, 1200);
        Assert.InRange(counts[2], 1800, 2200);
        Assert.InRange(counts[3], 2800, 3200);
        Assert.Equal(-1, Array.Empty<int>().GetRandomWithPower());
        Assert.Equal("b", new Dictionary<string, int> { ["a"] = 0, ["b"] = 5 }.GetRandomWithPower());
    }

    [Fact]
    public void Lists_never_fail_on_an_index()
    {
        List<int> list = [1, 2, 2, 3];
        Assert.Equal((0, 3, 0), (list.SafeGet(-1), list.SafeGet(3), list.SafeGet(4)));
        // The condition given to GetFirst names what to skip: the first item that is not 1 is 2,
        // and when all items are skipped the default 0 comes back.
        Assert.Equal((2, 0), (list.GetFirst(static item => item == 1), list.GetFirst(static _ => true)));
        // One match is removed per call, so the list still holds a 2 afterwards and reads 1, 2, 3.
        Assert.Equal((2, 0), (list.FindAndRemove(static item => item == 2), list.FindAndRemove(static item => item == 9)));
        Assert.Equal("3:[1, 2, 3]", list.ToStringList());
        Assert.Equal("2:[a;b]", new[] { "a", "b" }.ToStringList(";"));
        Assert.Equal("Null", ((List<int>?)null).ToStringList());
        List<int> target = [0, 0];
        // The target has two places for three items. The copy stops at the shorter length instead
        // of throwing.
        list.CopyTo(target);
        Assert.Equal([1, 2], target);
        list.CopyTo(target, 1, 2);
        list.Remove(static item => item == 2);
        Assert.Equal([1, 3], list);
    }

    [Fact]
    public void Maps_join()
    {
        var map = new Dictionary<string, int> { ["a"] = 1 };
        // The same key with the same value may appear in both maps; with another value it throws,
        // as the next check shows.
        Assert.Equal(2, map.Merge(new Dictionary<string, int> { ["a"] = 1 }, new Dictionary<string, int> { ["b"] = 2 }).Count);
        Assert.Throws<ArgumentException>(() => map.Merge(new Dictionary<string, int> { ["a"] = 2 }));
        var more = new Dictionary<string, int> { ["a"] = 9, ["b"] = 3 };
        map.AddRange(more);
        // Without isOverride the existing "a" stays 1. That "b" is 3 and not 2 shows that Merge
        // left this map as it was.
        Assert.Equal((1, 3), (map["a"], map["b"]));
        map.AddRange(more, isOverride: true);
        Assert.Equal(9, map["a"]);
        var numbers = new Dictionary<long, long>();
        // The empty part and the lone 5, which has no colon, are passed over.
        numbers.realList("1:2;;3:4;5");
        Assert.Equal("1:2 3:4", string.Join(' ', numbers.Select(static pair => $"{pair.Key}:{pair.Value}")));
    }

    [Fact]
    public void A_map_is_stored_as_two_lists()
    {
        var stored = JsonSerializer.Serialize(
            new SerializationDictionary<DayOfWeek, string>(new() { [DayOfWeek.Monday] = "a", [DayOfWeek.Sunday] = "b" }));
        Assert.Equal("""{"keys":[1,0],"values":["a","b"]}""", stored);
        // Three keys meet two values, so key 3 has no partner and is dropped.
        var read = JsonSerializer.Deserialize<SerializationDictionary<int, string>>("""{"keys":[1,2,3],"values":["a","b"]}""")!;
        Assert.Equal([1, 2], read.ToDictionary().Keys);
    }

    sealed record Chance(string Name, int rndChance) : _IPTBRndItem;

    sealed class Chances(Chance[] items) : _ATPTBRndController<Chance>, _IPTBRndMaker
    {
        int _draw;
        protected override Chance defaultValue => new("none", 0);
        /// <summary>
        /// Returns the draw set by Pick, held below the range as a real random number would be.
        /// </summary>
        public int Random(int range, long timeline) => Math.Min(_draw, range - 1);

        public string Pick(int draw)
        {
            _draw = draw;
            foreach (var item in items)
                addItem(item);
            return getRndItem(this, 0).Name;
        }
    }

    [Theory]
    [InlineData(2999, "a")]
    [InlineData(3000, "b")]
    [InlineData(5000, "rest")]
    public void Chances_are_parts_of_ten_thousand(int draw, string expected)
    {
        // The chances add up in order: a covers 0 to 2999 and b 3000 to 4999. The item with chance
        // 0 takes what is left, from 5000 on; without such an item the draw falls to defaultValue.
        Assert.Equal(expected, new Chances([new("a", 3000), new("b", 2000), new("rest", 0)]).Pick(draw));
        Assert.Equal("none", new Chances([new("a", 3000)]).Pick(3000));
    }
}
