/*
 * Checks tables by writing a few of them as text and comparing the faults that ContentCheck
 * prints. Check adds a text, a dialogue row and a picture to the given tables, so that a sound
 * hero passes and a test changes just what it is about. Most tests are tables small enough to
 * reckon through by hand, and the expected lines name the row where a fault was written.
 */
using Engine;
using Pack;
using Pack.Checks;

namespace Tests;

public sealed class TableCheckTests : WorldTest
{
    const string Heroes = "id\thero_name\tspt_icon\tdialogue_id\tstar\n1\t#1_li\t1:1\t7\t3\n// a remark\n2\t#1_li\t1:1\t7\t4";

    /// <summary>
    /// A name may hold a folder, as in 'a/hero'; the last part says which table it belongs to. A
    /// table given under the same path replaces the one written here first.
    /// </summary>
    static string[] Check(params (string Name, string Text)[] tables)
    {
        var root = Directory.CreateTempSubdirectory("tree").FullName;
        Write("texts/all.tsv", "key\ten\tzh\n#1_li\tLi\t李");
        Write("tables/hero_dialogue.tsv", "id\tdialogue\n7\t#1_li");
        foreach (var (name, text) in tables)
            Write($"tables/{name}.tsv", text);
        var tree = new WorkTree(root);
        // An icon of 1:1 leads to spt_1_1 in this bundle, and 1:9 finds nothing. The entry may be
        // empty, since the check asks for its name.
        var pictures = new BundleWriter("sprites/spt_1.qpk");
        pictures.Add("spt_1_1", "data", []);
        SafeFile.Write(Path.Combine(tree.Packed, "game/sprites/spt_1.qpk"), pictures.ToBytes());
        var output = new StringWriter();
        ContentCheck.Run(tree, [], output);
        // The output is already in memory, so the tree can go before the test compares anything.
        Directory.Delete(root, recursive: true);
        return output.ToString().Split('\n', StringSplitOptions.RemoveEmptyEntries)[..^1];

        void Write(string path, string text) => SafeFile.Write(Path.Combine(root, "content", path), text);
    }

    [Fact]
    public void A_broken_reference_text_and_picture_are_three_lines()
    {
        // The unchanged table must pass first, or the faults below could come from the table
        // itself.
        Assert.Empty(Check(("hero", Heroes)));
        Assert.Equal(
            [
                "content/tables/hero.tsv:2: spt_icon: there is no sprites/spt_1.qpk/spt_1_9",
                "content/tables/hero.tsv:4: dialogue_id: hero_dialogue has no row 8",
                "content/tables/hero.tsv:4: hero_name: there is no text '#1_lo'",
            ],
            Check(("hero", Heroes.Replace("1\t#1_li\t1:1", "1\t#1_li\t1:9").Replace("2\t#1_li\t1:1\t7", "2\t#1_lo\t1:1\t8"))));
    }

    [Fact]
    public void A_table_is_the_sum_of_its_files_and_a_fault_is_told_where_it_was_written()
    {
        // Row 7 of hero_dialogue comes from Check and row 9 from b/hero_dialogue; both count. That
        // is why the second hero 2 is reported for its key and not for its dialogue 9, while
        // dialogue 8 is nowhere.
        Assert.Equal(
            [
                "content/tables/b/hero.tsv:1: there is no column 'stars'",
                "content/tables/b/hero.tsv:2: dialogue_id: hero_dialogue has no row 8",
                "content/tables/b/hero.tsv:3: the key 2 is already in content/tables/a/hero.tsv:4",
            ],
            Check(("a/hero", Heroes), ("b/hero", "id\tdialogue_id\tstars\n3\t8\n2\t9"), ("b/hero_dialogue", "id\n9")));
        // A box has one row for each field, and the two files together make one box. The item is
        // refused where it stands, in b.
        Assert.Equal(
            ["content/tables/b/box.tsv:2: item: bag_item has no row 5"],
            Check(("a/box", "column\tvalue\nbox_id\t9"), ("b/box", "column\tvalue\nitem\t5:1")));
    }

    /// <summary>
    /// Way 4 leads to the quests. The daily quest gives item 1, so that is a sure way; nothing
    /// there gives item 2. Item 3 is a cost without a way. Items 4 and 5 come from a plot quest,
    /// which is done once: too little for the sure way that item 4 claims, enough for the possible
    /// way of item 5.
    /// </summary>
    [Fact]
    public void What_costs_an_item_needs_a_way_to_it_and_no_way_may_lie() => Assert.Equal(
        [
            "content/tables/bag_item.tsv:3: way 4 doesn't lead to it",
            "content/tables/bag_item.tsv:4: hero_title.cost_item_list costs it, and nothing tells where it comes from",
            "content/tables/bag_item.tsv:5: way 4 leads to it only by luck, or only once",
            "content/tables/currency.tsv:2: way 4 doesn't lead to it, and no rule marked [Gives] names it there",
        ],
        Check(
            ("bag_item", "id\tsure_access\tpossible_access\n1\t4\n2\t4\n3\n4\t4\n5\t\t4"),
            ("access", "id\tgo_to\n4\tC_UI_MAIN_NODE_SHOW:QUESTS"),
            ("currency", "type\tsure_access\nGOLD\t4"),
            ("quests/daily_quests", "id\titem_list\n1\t1:5"),
            ("quests/plot_quests", "id\titem_list\n1\t4:5|5:5"),
            ("hero_title", "id\tcost_item_list\n1\t3:1")));

    /// <summary>
    /// Way 1 opens at level 5 through row 2 of simp_unlock, but TRAIN, where it leads, opens at 9
    /// through row 1. The second fault compares func_unlock with a jump whose condition, level 1,
    /// stands in none of these tables.
    /// </summary>
    [Fact]
    public void A_jump_and_the_way_that_tells_of_it_open_together() => Assert.Equal(
        [
            "content/tables/access.tsv:2: it opens with CS_V:LVL:5:-1, but a jump to TRAIN with CS_V:LVL:9:-1",
            "content/tables/func_unlock.tsv:3: it opens with CS_V:LVL:9:-1, but a jump to TIME_LIMIT_REWARD with CS_V:LVL:1:-1",
        ],
        Check(
            ("simp_unlock", "id\tcondition_info\n1\tCS_V:LVL:9:-1\n2\tCS_V:LVL:5:-1"),
            ("func_unlock", "type\tsimple_unlock_id\nTRAIN\t1\nTIME_LIMIT_REWARD\t1"),
            ("access", "id\tsimple_unlock_id\tgo_to\n1\t2\tC_UI_MAIN_NODE_SHOW:TRAIN")));

    [Fact]
    public void A_quest_leads_to_what_is_open_for_all_who_come_to_it() => Assert.Equal(
        ["content/tables/plot_quests.tsv:4: TRAIN opens at level 3, and who comes to this quest may be at 2"],
        Check(
            ("simp_unlock", "id\tcondition_info\n1\tCS_V:LVL:3:-1"),
            ("func_unlock", "type\tsimple_unlock_id\tname\nTRAIN\t1\t#1_li"),
            ("player_level", "lv\texp\tunlock_system_args\n1\t0\n2\t100\n3\t100\t#1_li"),
            ("currency", "type\nEXP"), ("chapter", "id\n1"), ("reward", "id\n5"),
            ("chapter_point", "id\tchapter_id\treward_id\n1\t1\t5"),
            ("reward_item", "id\treward_id\tcertainly_drop_item_count_list\n1\t5\tCURRENCY-5:60"),
            ("plot_quests", "id\tnext_id\tgo_to\tfinish_condition\titem_list\n1\t2\t\tCS_BATTLE:LAST_PASSED_CHAPTER:1:-1\tCURRENCY-5:40"
                + "\n3\t0\tC_UI_MAIN_NODE_SHOW:TRAIN\n2\t3\tC_UI_MAIN_NODE_SHOW:TRAIN\tCS_V:LVL:3:-1")));

    /// <summary>
    /// Each limit is met by one row and passed by the next. Two wins can be had, so step 1 passes
    /// and step 2 fails; step 4 may ask for 900, because its counter also counts HUNTING. Feats are
    /// 30 from the chapter reward and 5 from step 1, so 35 passes and 36 doesn't. Errand 7 would
    /// bring 10 more, but leads to TRAIN, which is closed at level 1, so the box can count on 50.
    /// Errand 6 counts wins alone and so runs dry, though it begins anew.
    /// </summary>
    [Fact]
    public void A_goal_asks_for_no_more_than_there_is() => Assert.Equal(
        [
            "content/tables/achieve_step.tsv:3: it asks for 3 times PLAYER_WIN, and there are only 2",
            "content/tables/achieve_step.tsv:4: it asks for 2 times LAST_PASSED_CHAPTER, and there are only 1",
            "content/tables/active_box.tsv:3: it asks for 60, and the errands that are open at level 1 bring 50",
            "content/tables/daily_quests.tsv:2: it begins anew, but after 2 times PLAYER_WIN is over for good",
            "content/tables/feats_reward.tsv:3: it asks for 36 feats, and all sources together give 35",
            "content/tables/time_limit_reward.tsv:3: TRAIN opens at level 3, and this reward is offered from level 1 on",
        ],
        Check(
            ("simp_unlock", "id\tcondition_info\n1\tCS_V:LVL:3:-1"),
            ("func_unlock", "type\tsimple_unlock_id\tignore_pop_unlock_tip\nTRAIN\t1\tTRUE"),
            ("currency", "type\nFEATS"), ("system_item", "type\nACTIVE_VALUE"), ("chapter", "id\n1"), ("reward", "id\n5"),
            ("chapter_point", "id\tnext_point_id\tchapter_id\treward_id\n1\t2\t1\n2\t3\t1\t5\n3\t0\t1"),
            ("reward_item", "id\treward_id\tcertainly_drop_item_count_list\n1\t5\tCURRENCY-14:30"),
            ("achieve", "id\n4\n5"),
            ("achieve_step", "id\tachieve_id\titem_list\tcomplete_condition\n1\t4\tCURRENCY-14:5\tCS_COUNTER:ACHIEVE:4:2:-1"
                + "\n2\t4\t\tCS_COUNTER:ACHIEVE:4:3:-1\n3\t4\t\tCS_BATTLE:LAST_PASSED_CHAPTER:2:-1\n4\t5\t\tCS_COUNTER:ACHIEVE:5:900:-1"),
            ("feats_reward", "id\tfeats\n1\t35\n2\t36"),
            ("quests_counter", "id\tdeeds\n4\tPLAYER_WIN\n5\tPLAYER_WIN;HUNTING\n6\tPLAYER_WIN\n7\tPLAYER_WIN;HUNTING"),
            ("daily_quests", "id\tgo_to\tfinish_condition\titem_list\n6\t\tCS_COUNTER:DAILY_QUESTS:6:1:-1\tSYSTEM_ITEM-1:50"
                + "\n7\tC_UI_MAIN_NODE_SHOW:TRAIN\tCS_COUNTER:DAILY_QUESTS:7:1:-1\tSYSTEM_ITEM-1:10"),
            ("active_box", "id\tmin_value\n1\t50\n2\t60"),
            ("time_limit_reward", "id\tgo_to\n1\tC_UI_MAIN_NODE_SHOW:HERO\n2\tC_UI_MAIN_NODE_SHOW:TRAIN")));

    [Fact]
    public void A_badge_that_nobody_sees_and_a_bonus_that_no_rule_reads_are_told()
    {
        // Rows as bare as these may raise other faults, so the test looks only for its two lines.
        var faults = Check(("red", "id\tis_force\n5\tTRUE"), ("player_buff", "id\tplayer_pro_add\n1\tFRIEND_NUM:5"));

        Assert.Contains("content/tables/red.tsv:2: the city shows neither badge 5 nor a group that holds it", faults);
        Assert.Contains("content/tables/player_buff.tsv:2: player_pro_add: no rule reads FRIEND_NUM", faults);
    }

    /// <summary>
    /// Each fault begins with its line number, and the whole output must have as many lines as
    /// count says, so a second message for the same cell fails the case. A key of 1..3 writes
    /// several rows in one line, with {n} filled in for each, so a single wrong cell is told more
    /// than once.
    /// </summary>
    [Theory]
    [InlineData("hero", "id\tstar\n1\tx", "2: star: 'x' is no Int32")]
    [InlineData("access", "id\tgo_to\n1\tC_UI_MAIN_NODE_SHOW:VISIT:GARDN", "2: go_to: Enum [EVisitPlace] Parse err value: GARDN")]
    [InlineData("access", "id\tgo_to\n1\tC_UI_MAIN_NODE_SHOW:HERO_INFO", "2: go_to: C_UI_MAIN_NODE_SHOW:HERO_INFO leads nowhere")]
    [InlineData("hero", "id\tstars\n1\t2", "1: there is no column 'stars'")]
    [InlineData("hero", "id\n1\n2\n1", "4: the key 1 is already in content/tables/hero.tsv:2")]
    [InlineData("hero", "id\thero_name\n1\tLi", "2: hero_name: 'Li' is no key, so that it has one language only")]
    [InlineData("times_price", "type_id\ttimes\n1\t10000", "2: times: 10000 isn't from 0 to 9999")]
    [InlineData("hero", "id\tswitch_item_list\n1\t1001:5", "2: switch_item_list: bag_item has no row 1001")]
    [InlineData(
        "simp_unlock",
        "id\tcondition_info\n1\tCS_V:LVL:1:-1|CS_V:2",
        "2: condition_info: Can not read str for EZRPlayerConditionType.CS_V[2]")]
    [InlineData(
        "simp_unlock",
        "id\tcondition_info\n1..3\tCS_W:{n}:2",
        "2: condition_info: Enum [EZRPlayerConditionType] Parse err value: CS_W",
        4)]
    [InlineData("box", "column\tvalue\nbox_id\t9\nitem\t5:1", "3: item: bag_item has no row 5")]
    public void Cells_are_checked(string table, string text, string fault, int count = 1)
    {
        var faults = Check((table, text));
        Assert.Contains($"content/tables/{table}.tsv:{fault}", faults);
        Assert.Equal(count, faults.Length);
    }
}
