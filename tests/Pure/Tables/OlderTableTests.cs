/*
 * Checks the parsers and lookups of an older group of table types: prices, rewards, actors,
 * notices, skills, buildings, cards, sounds, population steps and colours. The parser tests
 * collect reported faults for the length of the test and compare them with the result. The lookup
 * tests build their rows by hand, without loading a table, and ask for values below, between and
 * beyond them.
 */
using System.Drawing;
using Protocol;

namespace Tables;

public sealed class OlderTableTests
{
    /// <summary>
    /// An empty cell gives null, while a cell with just a separator gives an empty list. An entry
    /// needs exactly two numbers, so "5:2:1", "5" and "x:1" are dropped with one report each.
    /// </summary>
    [Theory]
    [InlineData("", null, 0)]
    [InlineData(";", "", 0)]
    [InlineData("5:2;;7:1", "5:2 7:1", 0)]
    [InlineData("5:2:1;5;x:1;7:1", "7:1", 3)]
    public void Prices(string text, string? expected, int faults)
    {
        var reports = new List<string>();
        using var collecting = Faults.Collect(reports.Add);
        var prices = PTBGoodsPriceInfoObj.getGoodsPriceList(text)?.Select(static one => $"{one.uniform_item_id}:{one.num}");
        Assert.Equal(expected, prices == null ? null : string.Join(' ', prices));
        Assert.Equal(faults, reports.Count);
    }

    [Fact]
    public void Rewards_by_group_and_by_property()
    {
        var reports = new List<string>();
        using var collecting = Faults.Collect(reports.Add);
        // The drop type is read without regard to case. Groups are parted by "|" and the rewards
        // within a group by ";".
        var groups = PTBRewardInfo.readRewardInfo("pro:1:2:3;4:5:6|WEI:7:8:9")!;
        Assert.Equal(
            [(ERewardDropType.PRO, 2), (ERewardDropType.WEI, 1)],
            groups.Select(static one => (one.reward_drop_type, one.reward_info_list.Count)));

        var ids = uniformIDType.readRewradUniformIDType("PRO:1::4;WEI:7");
        var counts = uniformNumType.readRewradUniformNumType("PRO:2:5;WEI:8");
        // Ids, counts and parameters are joined by type and position: PRO pairs 1 and 4 with 2 and
        // 5, then with 3 and 6, which gives the same rewards as "1:2:3;4:5:6" above.
        var joined = PTBRewardInfo.readRewardItemInfo(
            1,
            ids,
            counts,
            uniformParameterType.readRewradUniformParameterType("PRO:3:6;WEI:9"))!;
        Assert.Equal(Items(groups), Items(joined));
        Assert.Empty(reports);

        // One bad group voids the whole result, unlike in the price list. Null also comes back
        // when the types of the three lists do not match or a list is missing, with one report per
        // call.
        Assert.Null(PTBRewardInfo.readRewardInfo("PRO:1:2:3|WEI"));
        Assert.Null(PTBRewardInfo.readRewardItemInfo(1, ids, counts, uniformParameterType.readRewradUniformParameterType("PRO:3:6;PRO:9")));
        Assert.Null(PTBRewardInfo.readRewardItemInfo(1, ids, counts, null));
        Assert.Equal(3, reports.Count);

        static IEnumerable<(long, long, long)> Items(List<PTBRewardInfo> groups) =>
            groups.SelectMany(static one => one.reward_info_list)
                .Select(static item => (item.uniform_id, item.uniform_count, item.drop_per));
    }

    [Fact]
    public void What_is_wrong_in_lists_of_actors_and_notices()
    {
        var reports = new List<string>();
        using var collecting = Faults.Collect(reports.Add);
        // Actor 102 has no level, so it is dropped and reported, and the others remain.
        Assert.Equal(
            [(101, 5), (103, 1)],
            ZRDungeonRefObj.readSimpleActorInfoList("101:5;102;103:1").Select(static one => ((int)one.actorID, one.actorLevel)));
        Assert.Equal(2, PTBAIRefObj.readSimpleActorInfoList("101:5;;103:1").Count);
        Assert.Empty(ZRDungeonRefObj.readSimpleActorInfoList(" "));
        Assert.Empty(PTBAIRefObj.readSimpleActorInfoList(""));
        // The first name gets the ending ".qpk". The entry "f" has no second part, so it is
        // reported but stays in the list as an empty notice.
        Assert.Equal(["a.qpk:b", ":"], ZRBattleSpecialNoticeInfo.readSpecialNoticeInfoList("a:b|f").Select(static one => one.ToString()));
        // Exactly two reports may come, which also proves that the doubled separator and the blank
        // texts above passed silently.
        Assert.Collection(
            reports,
            static report => Assert.StartsWith(
                "PTBSimpleActorInfo refObj init error, check DungeonFrom: 101:5;102;103:1\n",
                report,
                StringComparison.Ordinal),
            static report => Assert.Equal("没有配置 特殊提示窗口对象名! columnName: ", report));
    }

    /// <summary>
    /// Below the lowest level the row of level 1 is given. Otherwise the nearest level not above
    /// the asked one is used.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(3, 2)]
    [InlineData(4, 4)]
    [InlineData(9, 4)]
    public void A_skill_has_the_nearest_level_below(int level, int expected)
    {
        var skill = new ZRCardSkillRefObj { desc_args = [1.5f, 3], desc_args_up = [0.25f] };
        // The levels are out of order on purpose of the check: 3 must find level 2, though level 4
        // stands before it.
        skill.level_list.AddRange([new() { level = 1 }, new() { level = 4 }, new() { level = 2 }]);
        Assert.Equal(expected, skill.getLevelInfo(level)?.level);
        // An argument grows with the levels above the first: 1.5 + 0.25 * (3 - 1) = 2. The second
        // has no growth value and stays 3.
        Assert.Equal(["2", "3"], skill.getDescArgsList(3));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(5, 12)]
    [InlineData(6, 20)]
    public void Buildings_of_a_city(int cityLevel, int expected)
    {
        // Pairs hold a city level and a maximum. City level 5 uses the pair for 4 and gets 12, and
        // a city below the first pair gets 0.
        var building = new ZRCityBuildingRefObj { max_num = ZRCityBuildingMaxNumRefObj.readList("1_10;4||12;6:20", "max_num") };
        Assert.Equal(expected, building.getMaxBuildNum(cityLevel));
    }

    [Fact]
    public void Levels_of_cards()
    {
        var card = new ZRMinionCardRefObj();
        Assert.Null(card.getLevelInfo(1));
        card.level_list.AddRange([new() { card_level = 1 }, new() { card_level = 2 }, new() { card_level = 3 }]);
        // A level that is not in the list, whether too low or too high, gives the last row.
        Assert.Equal([3, 2, 3], new[] { -1, 2, 9 }.Select(level => card.getLevelInfo(level)!.card_level));

        var table = new ZRGCardUpTableRefObj();
        table.levelRefList.AddRange([new() { level = 1, pow_lv = 5 }, new() { level = 3, pow_lv = 9 }, new() { level = 4, pow_lv = 9 }]);
        Assert.Equal([0, 1, 4], new[] { 0, 2, 7 }.Select(table.getMaxEnableLevel));
        // Levels 3 and 4 both need power 9. Exactly 9 gives the first of them, 3, while 10 gives
        // 4.
        Assert.Equal([0, 1, 3, 4], new[] { 4, 8, 9, 10 }.Select(table.getMaxEnablePowerLevelLevel));
    }

    [Fact]
    public void Sounds_of_hits()
    {
        var hit = new PTBAudioHitRefObj();
        hit.setDefenceAudio(EPTBDefenseMaterialType.METAL, [7]);
        // The value 6 is out of range: setting it is ignored and reading it gives null, while 5 is
        // in range but unset and gives an empty result.
        hit.setDefenceAudio((EPTBDefenseMaterialType)6, [8]);
        Assert.Equal([7], hit.getDefenceAudioId(EPTBDefenseMaterialType.METAL));
        Assert.Equal([], hit.getDefenceAudioId((EPTBDefenseMaterialType)5));
        Assert.Null(hit.getDefenceAudioId((EPTBDefenseMaterialType)6));
    }

    [Fact]
    public void Steps_of_a_citys_population()
    {
        // The group "x" and the step "7" are incomplete and dropped. The first number of the other
        // group is its city level, 3, and the steps follow.
        var level = Assert.Single(ZRCityLevelPopulationStep.readPTBCityPopulationStep("x|3:50:80:light;90:40;7"));
        Assert.Equal((3, 2), (level.city_level, level.population_step_list.Count));
        // A step applies strictly above its percentage, so 50 has no step yet and 90 still gets
        // the 80 of the first.
        Assert.Equal(
            [null, 80, 80, 40],
            new float[] { 50, 51, 90, 100 }.Select(percent => level.getPTBPopulationResRewardPer(percent)?.resRewardPer));
    }

    [Fact]
    public void Colours()
    {
        Assert.Equal(Color.White, ZRActorQualityRefObj.stringToColor(""));
        // The text puts alpha last, whereas FromArgb takes it first: hexadecimal 80 becomes 128.
        Assert.Equal(Color.FromArgb(128, 255, 0, 0), ZRActorQualityRefObj.stringToColor("FF000080"));
    }
}
