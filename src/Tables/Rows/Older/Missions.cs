/*
 * Holds the rows of the single-player side: missions with their elite forms, templates and
 * backgrounds, mines, and chapters with their levels. The rows refer to each other by number: a
 * mission names the one after it in next_mission_id, and a level names its chapter in chapter_id.
 * Missions and elite missions carry their mobs as whole PTBMobRef rows. Apart from IsLastMission
 * there is no logic.
 */
using System.Numerics;

namespace Tables;

[Table("mission")]
public sealed partial class ZRMissionRefObj
{
    [Key] public long id;
    public long mining_id;
    public long next_mission_id;
    public List<int> pass_time_list = [];
    public int pass_count;
    public long elite_id;
    public long template_id;
    [Text] public string name = "";
    [Text] public string desc = "";
    public GSpriteIndex icon = new();
    public long dungeon_id;
    public PlayerConditionGroupObj unlock_condition = new();
    public int group;
    /// <summary>
    /// From here to put_actor_area_height the fields match those at the end of the prelayout
    /// dungeon's row in name and type, so code for one layout can be carried over to the other.
    /// </summary>
    public KXMapPos centerPos = new();
    public KXMapPos direction = new();
    public int put_actor_area_width;
    public int put_actor_area_height;
    public readonly List<PTBMobRef> mob_list = [];

    /// <summary>
    /// The chain of missions ends at 0, which is also what the field holds before it is set, so a
    /// row without a next mission counts as the last.
    /// </summary>
    public bool IsLastMission() => next_mission_id == 0;
}

[Table("mission_background")]
public sealed partial class ZRMissionBackgroundRefObj
{
    [Key] public long id;
    public int start_meter;
    public GTextureIndex texture = new();
    public bool is_transition;
}

[Table("mission_elite")]
public sealed partial class ZRMissionEliteRefObj
{
    [Key] public long id;
    [Text] public string name = "";
    public long need_elite_id;
    public long show_mission_id;
    public PlayerConditionGroupObj unlock_condition = new();
    public List<long> star_task_list = [];
    public readonly List<PTBMobRef> mob_list = [];
    public long power;
    public long first_reward_id;
    public long repeat_reward_id;
}

[Table("mission_template")]
public sealed partial class ZRMissionTemplateRefObj
{
    [Key] public long id;
    public GTextureIndex road_texture = new();
    /// <summary>
    /// Stays at (0, 0) if it isn't set, which means no offset.
    /// </summary>
    public Vector2 icon_offset;
}

[Table("mining")]
public sealed partial class ZRMiningRefObj
{
    [Key] public long id;
    public List<long> mine_list = [];
    public long portal_id;
    public GSceneIndex scene = new();
    public long music;
    public long gold;
}

[Table("player_buff_mining_effect")]
public sealed partial class ZRPlayerBuffMiningEffectRefObj
{
    [Key] public long id;
    public long worker_sfx_id;
    public float worker_scale;
}

[Table("pve_chapter")]
public sealed partial class PTBPVEChapterRefObj
{
    [Key] public long id;
    [Text] public string name = "";
    public long race;
    public GTextureIndex background = new();
    public CommonAssetPathInfo npc_prefab = new();
    [Text] public string desc = "";
    public PlayerConditionGroupObj unlock_condition = new();
    /// <summary>
    /// Kept apart from unlock_condition, and nothing here joins the two, so a check of one says
    /// nothing about the other.
    /// </summary>
    public int unlock_level;
    public List<PTBChapterStarRewardInfoObj> star_reward_list = [];
}

[Table("pve_level")]
public sealed partial class PTBPVELevelRefObj
{
    [Key] public long id;
    public long chapter_id;
    public long dungeon_id;
    [Text] public string name = "";
    [Text] public string desc = "";
    public GSpriteIndex icon = new();
    public GSpriteIndex small_icon = new();
    /// <summary>
    /// A plain Vector2, while centerPos below is a KXMapPos, so the compiler keeps the two kinds of
    /// position from being mixed up.
    /// </summary>
    public Vector2 chapter_pos;
    public long reward_id;
    public List<long> ai_list = [];
    public bool is_repeatable;
    public List<long> battle_task_list = [];
    public PlayerConditionGroupObj unlock_condition = new();
    public int group;
    public KXMapPos centerPos = new();
    public KXMapPos direction = new();
}
