/*
 * Checks the lookups that GRefdataCoreMgr offers over its loaded tables. Fill turns compact texts
 * into tab-separated tables and loads them, giving an empty text to any table that is not named.
 * The tests then query by level, score, range or chain of ids, mostly around the edges: below the
 * first row, between rows and past the last.
 */
using System.Text;
using Protocol;

namespace Tables;

public sealed class LookupTests
{
    readonly GRefdataCoreMgr _tables = new();

    /// <summary>Reads texts whose lines stand between "/" and whose cells between blanks.</summary>
    void Fill(params (string Table, string Text)[] texts) =>
        _tables.ReadAll(name =>
            Encoding.UTF8.GetBytes((texts.FirstOrDefault(one => one.Table == name).Text ?? "").Replace('/', '\n').Replace(' ', '\t')));

    [Fact]
    public void Constants_and_scenes_are_at_hand()
    {
        Fill(("general", "max_name_length/14"), ("td_scene", "id scene_type player_level/1 CITY 30/2 CITY 1/3 CITY 10/4 NONE 1"),
            ("item_alter", "id src_item alter_item/1 CURRENCY-1 7/2 5 6/3 5 7"));
        // The header does not name offline_max_time, so that field keeps its default of 3600.
        Assert.Equal((14, 3600), (_tables.general!.max_name_length, _tables.general.offline_max_time));
        Assert.Null(_tables.chapterBattle);
        // The CITY row with the highest player_level not above the asked one is found, whatever
        // the row order: 9 falls back to the row for level 1, and 99 to the row for level 30.
        Assert.Equal(
            [2, 2, 3, 1],
            new[] { 1, 9, 10, 99 }.Select(level => _tables.getTDSceneRefByPlayerLevel(ETDSceneType.CITY, level)!.id));
        Assert.Null(_tables.getTDSceneRefByPlayerLevel(ETDSceneType.CITY, 0));
        // Row 4 would fit by type and level, yet asking for NONE finds nothing.
        Assert.Null(_tables.getTDSceneRefByPlayerLevel(ETDSceneType.NONE, 9));
        // Two rows alter item 5, and the later one, leading to 7, counts.
        Assert.Equal(7, _tables.getItemAlterRefObj(5)?.alter_item.itemId);
        // A bare id means a bag item, so the row for CURRENCY-1 is not found under 1.
        Assert.Null(_tables.getItemAlterRefObj(1));
    }

    /// <summary>
    /// The row with the highest times not above the asked number is used. For 4 purchases of type 3
    /// that is the row for 2, because the row for 4 belongs to type 4.
    /// </summary>
    [Theory]
    [InlineData(0, null)]
    [InlineData(4, 2L)]
    [InlineData(5, 5L)]
    [InlineData(9, 5L)]
    public void Prices_of_repeated_purchases(long times, long? expected)
    {
        Fill(("times_price", "type_id times/3 1/3 2/3 5/4 4"));
        Assert.Equal(expected, _tables.getTimesPriceRefObj(3, times)?.times);
        // The key is the type times 10000 plus the number of times: 3 * 10000 + 12.
        Assert.Equal(30012, TimesPriceRefObj.makeKey(3, 12));
    }

    /// <summary>
    /// Rows 2 and 3 both need 20. An exact score of 20 finds the first of them, while 25 finds the
    /// last one passed.
    /// </summary>
    [Theory]
    [InlineData(5, null)]
    [InlineData(20, 2L)]
    [InlineData(25, 3L)]
    [InlineData(90, 4L)]
    public void Levels_of_a_visit(int score, long? expected)
    {
        Fill(("visit_score_level", "id need_score/1 10/2 20/3 20/4 30"));
        Assert.Equal(expected, _tables.getVisitScoreLevelRefObj(score)?.id);
    }

    /// <summary>
    /// Values outside the whole span take the nearest end, but the gap between 0.7 and 1 finds
    /// nothing. 0.99996 is close enough to 1 to count as inside the second range.
    /// </summary>
    [Theory]
    [InlineData(0.1f, "low")]
    [InlineData(0.99996f, "high")]
    [InlineData(0.8f, null)]
    [InlineData(7f, "high")]
    public void Morale(float morale, string? expected)
    {
        Fill(("chapter_morale", "range morale_des/0.2:0.7 low/1:2 high"));
        Assert.Equal(expected, _tables.getMoraleRefByMorale(morale)?.morale_des);
    }

    [Fact]
    public void Titles_have_levels()
    {
        Fill(("gear", "id gear_id level/10 1 1/11 1 2/12 1 3/20 2 1"));
        // Level 2 of title 1 is row 11. Both getNextPlayerGearRefObj and getPlayerGearId answer
        // with the row of the following level, 12.
        Assert.Equal(
            (11, 12, 12),
            (_tables.getPlayerGearRefObj(1, 2)!.id, _tables.getNextPlayerGearRefObj(1, 2)!.id, _tables.getPlayerGearId(1, 2)));
        Assert.Null(_tables.getNextPlayerGearRefObj(1, 3));
        // The list holds one row per title, here the one of level 1.
        Assert.Equal([10, 20], _tables.getPlayerGearRefObjList().Select(static row => row.id));
    }

    [Fact]
    public void Chapters_lead_to_tribes_and_may_go_round()
    {
        // Chapters 1 to 4 form a chain that ends at tribe 9, three steps from chapter 1. Chapters
        // 5 and 6 point at each other without a tribe, so the walk must notice the circle and give
        // 0 instead of running on.
        Fill(("chapter", "id next_chapter_id unlock_tribal_id/1 2 0/2 3 0/3 4 0/4 0 9/5 6 0/6 5 0"));
        Assert.Equal((9, 3), (_tables.getNextUnlockTribeID(1, out var count), count));
        Assert.Equal((9, 0), (_tables.getNextUnlockTribeID(4, out count), count));
        Assert.Equal(0, _tables.getNextUnlockTribeID(5, out _));
        Assert.Equal(0, _tables.getNextUnlockTribeID(99, out _));
    }

    /// <summary>
    /// Ranges and stages are matched by position: 25 lies in the third range and gives the third
    /// stage, 12.
    /// </summary>
    [Theory]
    [InlineData(3, 0)]
    [InlineData(25, 12)]
    [InlineData(99, 0)]
    public void Stages_of_a_friendship(long liking, long expected)
    {
        _tables.dialogueRelationRefCore.Read(static _ =>
            "id\tnpc_type\tnpc_id\trange_list\tstage_id_list\n1\tCONSORT\t7\t0:10;11:20;21:30\t10;11;12"u8);
        Assert.Equal(expected, _tables.getStageId(EDialogueNpcEnum.CONSORT, 7, liking));
    }

    [Fact]
    public void What_a_hero_s_equipment_gives()
    {
        Fill((
            "hero_equip_up",
            "id equip_type quality level_limit base_property_base up_property_base "
                + "breakthrough_property_base breakthrough_property_other lock_show_base lock_show_other"
                + "/1 ARMS 1 10 STR:100 STR:5 STR:50 POWER_PER:1 STR:1 POWER_PER:1"
                + "/2 ARMS 2 10 STR:200 STR:7 STR:60 POWER_PER:2;ARMS_PER:3 INT:2 POWER_PER:1"
                + "/3 ARMS 3 10 STR:400 STR:9 STR:70 POWER_PER:4 STR:3 POWER_PER:1"
                + "/4 HELMET 1 10 INT:1 INT:1 INT:1 POWER_PER:9 INT:3 POWER_PER:1"));
        var sum = _tables.getHeroEquipAttrList(EHeroEquip.ARMS, EQualityType.QUALITY2, 5);
        // Quality 1 counts as fully raised, 100 + 5 * 10, and quality 2 is raised to level 5, 200
        // + 7 * 5, which makes 385. The breakthroughs of both are summed apart: STR 50 + 60 = 110
        // and POWER_PER 1 + 2 = 3. Quality 3 and the helmet add nothing.
        Assert.Equal(
            [
                new(EBasicAttr.STR, EHeroAttr.NONE, 100 + 50 + 200 + 35), new(EBasicAttr.STR, EHeroAttr.NONE, 110),
                new(EBasicAttr.NONE, EHeroAttr.POWER_PER, 3), new(EBasicAttr.NONE, EHeroAttr.ARMS_PER, 3),
            ], sum);
        var preview = new List<HeroAttrAmount>();
        var locked = new List<HeroAttrAmount>();
        // This overload fills the caller's list instead of returning one, and must give the same
        // amounts in the same order.
        _tables.getHeroEquipAttrList(EHeroEquip.ARMS, EQualityType.QUALITY2, 5, preview);
        _tables.getHeroEquiplockAttrList(EHeroEquip.ARMS, EQualityType.QUALITY1, locked);
        Assert.Equal(sum, preview);
        Assert.Equal([new(EBasicAttr.INT, EHeroAttr.NONE, 3), new(EBasicAttr.NONE, EHeroAttr.POWER_PER, 2)], locked);
    }
}
