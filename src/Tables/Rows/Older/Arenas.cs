/*
 * Describes arenas with their costs and rewards, grades, rewards for matching, and robots with the
 * grades they serve. The rows are data without methods. No column here has a Ref, so ids such as
 * those in reward_list, dungeon_list and ai_list are plain numbers, and a change to them has to be
 * checked against their users.
 */
namespace Tables;

[Table("equitable_arena")]
public sealed partial class PTBEquitableArenaRefObj
{
    [Key] public long equitable_arena_type;
    public int lose_limit;
    public List<long> show_reward_list = [];
    public PTBGoodsPriceInfoObj challenge_cost = new();
    public int free_challenge_interval;
    public List<long> dungeon_list = [];
    [Text] public string name = "";
    [Text] public string desc = "";
    public GTextureIndex texture = new();
    public List<long> win_streak_reward_list = [];
    public List<long> total_win_reward_list = [];
}

[Table("grades")]
public sealed partial class PTBGradesRefObj
{
    [Key] public long id;
    [Text] public string desc = "";
    public GSpriteIndex icon = new();
    public int up_star;
    public List<long> reward_list = [];
    public long reset_grade_id;
    public CommonAssetPathInfo prefab = new();
    public int lose_count_to_match_robot;
    public int robot_difficulty;
    public float score_coefficient;
    /// <summary>
    /// Kept apart from the 2v2 list, so a dungeon meant for both modes has to be entered in both.
    /// </summary>
    public List<PTBDungeonWeight> dungeon_1v1_list = [];
    public List<PTBDungeonWeight> dungeon_2v2_list = [];
    public List<long> unlock_dungeon_list = [];
    public List<long> ai_list = [];
}

// The first M is a full-width letter.
[Table("matching_reward")]
public sealed partial class PTBＭatchingRewardRefObj
{
    [Key] public long id;
    public List<PTBMatchingRewardWeight> second_to_reward_weight_list = [];
    public long mail_id;
}

[Table("qualifying_robot")]
public sealed partial class PTBQualifyingRobotRefObj
{
    [Key] public long robot_id;
    [Text] public string name = "";
    /// <summary>
    /// A range and not one grade, so a single robot can serve several grades.
    /// </summary>
    public PTBRangeValue grade_range = new();
    public long player_icon;
}
