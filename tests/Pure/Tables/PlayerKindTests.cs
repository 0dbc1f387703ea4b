/*
 * Checks the built-in conditions and variables of the table texts against a made-up player. The
 * static constructor registers them once, and the instance constructor loads a few small tables
 * and joins player, tables and registry in a PlayerContext. The two theories then parse a text and
 * evaluate it with that context, so an expected value follows from the numbers in Player and the
 * rows loaded here.
 */
using Protocol;

namespace Tables;

/// <summary>The conditions and values that tables use, asked about a player.</summary>
public sealed class PlayerKindTests
{
    /// <summary>
    /// Null stands for something the player does not have, and 0 for something present with the
    /// value zero. Conditions must keep the two apart.
    /// </summary>
    sealed class Player : IPlayerState
    {
        public long Value(EPlayerValueType type) => type == EPlayerValueType.LVL ? 30 : 0;
        public long Held(EItemType type, long id) => (type, id) == (EItemType.BAG_ITEM, 1001) ? 5 : 0;
        public long? Used(long bagItem) => bagItem == 7 ? 0 : null;
        public long? Hero(long id, EHeroValueType type) =>
            (id, type) switch
            {
                (1, EHeroValueType.LVL) => 10,
                (3, EHeroValueType.LVL) => 20,
                (1 or 3, _) => 0,
                _ => null,
            };
        /// <summary>
        /// Counts the ids into the result so that a test can see whether they were passed on: ids 1
        /// and 3 turn 50 into 52.
        /// </summary>
        public long Heroes(EHeroValueType type, PTBLongRange range, IReadOnlyList<long> ids) =>
            (type == EHeroValueType.LVL ? 50 : 0) + ids.Count;
        /// <summary>
        /// The differing results show which type reached the player: "LVL@5" arrives as NONE and
        /// gives 4, while "LVL@5@9" gives 1.
        /// </summary>
        public long Consorts(EConsortValueType type, PTBLongRange range) => type == EConsortValueType.NONE ? 4 : 1;
        public long? Tribe(long id, ETribeValueType type) => id == 2 ? 6 : null;
        public long? Counter(ECounterValueType type, long id) => id == 9 ? 3 : null;
        public EDinnerOpenType? Banquet => EDinnerOpenType.NONE;
        public bool IsTutorialDone(long id) => id == 3;
    }

    static readonly Registry s_kinds = new();
    readonly PlayerContext _context;

    static PlayerKindTests() => Tables.Registration.Register(s_kinds);

    public PlayerKindTests()
    {
        var tables = new GRefdataCoreMgr();
        // Row 2 of condition_pre refers to itself, to check that such a circle ends as false. The
        // rows of custom_value_map are out of order on purpose of a lookup below. Tables not named
        // here are empty.
        tables.ReadAll(static name => name switch
        {
            "condition_pre" => "id\tcondition_info\n1\tCS_V:LVL:30:-1\n2\tCS_JUD_COND_PRE:2"u8,
            "simp_unlock" => "id\tunlock_level\tcondition_info\n1\t30\tCS_V:LVL:10:-1\n2\t31"u8,
            "custom_value_type" => "id\tformula\n1\tCS_V@LVL*CS_NUM@4"u8,
            "custom_value_map" => "id\tmap_id\tsrc_value\ttarget_value\n1\t5\t0\t1\n2\t5\t100\t2\n3\t5\t50\t3\n4\t6\t0\t9"u8,
            _ => default
        });
        _context = new PlayerContext(new Player(), tables, s_kinds);
    }

    /// <summary>
    /// A bound of -1 is open. A missing hero, tribe or counter fails even where 0 would fit, as in
    /// "CS_COUNTER:DAILY_QUESTS:8:0:-1", and a hero without a range need just be there. Tutorials
    /// must all be done, and an empty id among them fails. In a formula "|" divides whole numbers,
    /// so 30 | 4 equals 7.
    /// </summary>
    [Theory]
    [InlineData("CS_V:LVL:30:-1", true)]
    [InlineData("CS_V:LVL:31:-1", false)]
    [InlineData("CS_BUF_LAYER:7:0", true)]
    [InlineData("CS_BUF_LAYER:7:1", false)]
    [InlineData("CS_HAS_ITEM:1001:5:-1", true)]
    [InlineData("CS_HAS_ITEM:BAG_ITEM-1001:6:-1", false)]
    [InlineData("CS_X_HERO_V:1", true)]
    [InlineData("CS_X_HERO_V:1:LVL:-1:9", false)]
    [InlineData("CS_X_HERO_V:2", false)]
    [InlineData("CS_X_TRIBE_V:2", false)]
    [InlineData("CS_X_BAG_ITEM_COST:7:0:0", true)]
    [InlineData("CS_X_BAG_ITEM_COST:8:0:0", false)]
    [InlineData("CS_COUNTER:DAILY_QUESTS:9:3:-1", true)]
    [InlineData("CS_COUNTER:DAILY_QUESTS:8:0:-1", false)]
    [InlineData("CS_X_DINNER:NONE", true)]
    [InlineData("C_TUTORIAL_DONE:3:4", false)]
    [InlineData("C_TUTORIAL_DONE:3:3", true)]
    [InlineData("C_TUTORIAL_DONE:3::3", false)]
    [InlineData("C_TUTORIAL_DONE:", false)]
    [InlineData("C_ID_JUDGE::0", true)]
    [InlineData("C_ID_JUDGE:NONE:0", true)]
    [InlineData("C_ID_JUDGE:OBSOLETE:0", false)]
    [InlineData("C_ID_JUDGE:JUD_SIMPLE_UNLOCK_ID:1", true)]
    [InlineData("CS_JUD_COND_PRE:1", true)]
    [InlineData("CS_JUD_COND_PRE:2", false)]
    [InlineData("CS_JUD_COND_PRE:3", false)]
    [InlineData("CS_JUD_SIM_UNLOCK:2", false)]
    [InlineData("CS_FROM_COMP:CS_V@LVL:CS_NUM@10:BIG_E", true)]
    [InlineData("CS_FROM_COMP:(CS_V@LVL|CS_NUM@4):CS_NUM@7:EQUAL", true)]
    public void Conditions(string text, bool expected)
    {
        // Some of these texts may report faults, which are dropped because just the outcome is
        // checked here.
        using var quiet = Faults.Collect(static _ => { });
        Assert.Equal(expected, PlayerConditionGroupObj.readConditionGroupList(text, "").IsEnable(_context));
    }

    /// <summary>
    /// Hero 2 is missing and adds nothing, so the sum is 10 + 20. Custom value 1 is 30 * 4 = 120,
    /// which passes the thresholds 0, 100 and 50 of map 5; the last one in table order counts and
    /// gives 3. An unknown formula gives 0.
    /// </summary>
    [Theory]
    [InlineData("CS_X_HERO_SUM_V@1_2_3@LVL", 30)]
    [InlineData("CS_X_HERO_COUNT@@LVL@5", 50)]
    [InlineData("CS_X_HERO_COUNT@1_3@LVL@5", 52)]
    [InlineData("CS_X_TRIBE_V@2@LEVEL", 6)]
    [InlineData("CS_CONSORT_COUNT@LVL@5", 4)]
    [InlineData("CS_CONSORT_COUNT@LVL@5@9", 1)]
    [InlineData("CS_CUSTOM_V@1@5", 3)]
    [InlineData("CS_CUSTOM_V@2@5", 0)]
    [InlineData("CS_COND_V@(CS_V:LVL:10:-1)+CS_COND_V@(CS_V:LVL:40:-1)", 1)]
    [InlineData("C_RND@1+C_RND@0", 0)]
    [InlineData("CS_VAR_V@PRICE_BASE", 0)]
    public void Values(string text, long expected) =>
        Assert.Equal(expected, PlayerVariableGroupObj.readVariableGroup(text, "")!.CalculateVariableResult(_context));
}
