/*
 * Holds the rows that describe battles: dungeons, their details, mobs, and the settings of matches
 * and teams. A dungeon keeps its groups in groupList and its mobs in mobInstanceList, and finds
 * one by number with GetGroupObj or getMobInstanceRef. A group tells through two bit masks which
 * groups are its friends and which share its view. The prelayout row uses the same group type, so
 * a change to PTBMapGroupObj reaches both kinds of dungeon. The remaining rows are plain data.
 */
using System.Numerics;

namespace Tables;

[Table("dungeon")]
public sealed partial class ZRDungeonRefObj
{
    [Key] public long id;
    public long map_id;
    [Text] public string name = "";
    public GTextureIndex icon = new();
    public bool is_select_race;
    public bool is_save_team;
    public bool is_check;
    public float time_scale;
    public List<PTBSimpleActorInfo> select_actor = [];
    public List<PTBSimpleActorInfo> select_hero = [];
    public List<PTBSimpleActorInfo> cpt_lvl_extra_carry_list = [];
    public long battle_music;
    public List<long> race_skill_list = [];
    /// <summary>
    /// A single number in spite of its name, so it can't be walked like the lists around it.
    /// </summary>
    public long hide_wnd_type_list;
    public List<int> ai_fight_count_list = [];
    public bool is_show_fog;
    public bool is_change_music;
    /// <summary>
    /// This list, camp_list and groupList have fixed references, so they are filled by adding to
    /// them and not by assigning a new list.
    /// </summary>
    public readonly List<PTBMobInstanceRef> mobInstanceList = [];
    public readonly List<PTBCampObj> camp_list = [];
    public readonly List<PTBMapGroupObj> groupList = [];
    public int unlock_level;
    public int dungeon_battle_level;
    public int kill_streak_reset_sec;
    public List<int> hero_revive_sec_list = [];
    public long special_type;
    public long team_config_id;
    public bool is_shake_camera;
    public List<long> stage_load_tips = [];
    public List<CommonAssetPathInfo> stage_load_prefab_list = [];
    public List<CommonAssetPathInfo> battleTutorialInfoList = [];

    /// <summary>
    /// Read does the parsing and calls back on a fault. The callback adds the whole text to the
    /// report, so that the wrong cell can be found from the message.
    /// </summary>
    public static List<PTBSimpleActorInfo> readSimpleActorInfoList(string text) =>
        PTBSimpleActorInfo.Read(text, fault => Faults.Report($"PTBSimpleActorInfo refObj init error, check DungeonFrom: {text}\n{fault}"));

    /// <summary>
    /// Searches from the front, so the first of two mobs with the same mob_instance_id wins. The
    /// result is null if none has it.
    /// </summary>
    public PTBMobInstanceRef? getMobInstanceRef(long instanceId) => mobInstanceList.Find(one => one.mob_instance_id == instanceId);
    /// <summary>
    /// Compares with the id of the group and not with its place in groupList, so the ids may have
    /// gaps and stand in any order. An unknown id gives null.
    /// </summary>
    public PTBMapGroupObj? GetGroupObj(int groupId) => groupList.Find(one => one.id == groupId);
    public bool hasBattleTeamConfig() => true;
}

/// <summary>A camp on a battle's map.</summary>
public sealed class PTBMapGroupObj
{
    /// <summary>
    /// Also the place of this group's bit in the masks of other groups: id 2 is the bit worth 4.
    /// </summary>
    public int id;
    public GSceneIndex scene = new();

    /// <summary>One bit a group, as in <see cref="share_view_group"/>.</summary>
    public long friend;
    public long share_view_group;
    public PTBCameraSettingInfo group_camera_setting = new();
    public long default_race;
    public bool is_mid_group;
    public List<int> auto_battle_id = [];
    /// <summary>
    /// A list and not a mask like share_view_group, so the bit test of isShareViewGroup doesn't fit
    /// it.
    /// </summary>
    public List<int> share_res_group = [];
    public List<long> battle_task_id = [];
    public CommonAssetPathInfo prelayout_area_show = new();
    public CommonAssetPathInfo minimap_view_prefab = new();
    public CommonAssetPathInfo minimap_friend_view_prefab = new();
    public CommonAssetPathInfo population_friend_view_prefab = new();
    public CommonAssetPathInfo player_detail_self_view_prefab = new();
    public CommonAssetPathInfo player_detail_friend_view_prefab = new();
    public CommonAssetPathInfo player_detail_enemy_view_prefab = new();
    public Vector2 auto_build_firstpoint;

    /// <summary>
    /// Moves a 1 to the place of the group and tests that bit. With friend at 6, binary 110, groups
    /// 1 and 2 are friends and group 0 is not. Only this group's mask is read, so friendship can
    /// hold one way, and a group is its own friend only if its own bit is set.
    /// </summary>
    public bool isFriend(int groupId) => (friend & (1 << groupId)) != 0;
    /// <summary>
    /// Tests a mask of its own in the same way as isFriend, so a friend shares the view only if its
    /// bit is set here too.
    /// </summary>
    public bool isShareViewGroup(int groupId) => (share_view_group & (1 << groupId)) != 0;
}

[Table("prelayout_dungeon")]
public sealed partial class ZRGSOPreLayoutDungeonRefObj
{
    [Key] public long id;
    public long mapId;
    public long battle_music;
    public int audio_to_screen_center_dis_for_stop;
    public GTextureIndex icon = new();
    /// <summary>
    /// One number and not a list, as in ZRDungeonRefObj.
    /// </summary>
    public long hide_wnd_type_list;
    public readonly List<PTBMapGroupObj> groupList = [];
    public GTextureIndex dungeon_icon = new();
    public List<CommonAssetPathInfo> stage_load_prefab_list = [];
    public int dungeon_battle_level;
    public long special_type;
    public List<long> stage_load_tips = [];
    public List<CommonAssetPathInfo> battleTutorialInfoList = [];
    public KXMapPos centerPos = new();
    public KXMapPos direction = new();
    public int put_actor_area_width;
    public int put_actor_area_height;
}

[Table("dungeon_detail")]
public sealed partial class PTBDungeonDetailRefObj
{
    /// <summary>
    /// The key is the number of the dungeon and not one of its own, so the details are found with
    /// that number alone.
    /// </summary>
    [Key] public long dungeonId;
    [Text] public string name = "";
    public GTextureIndex icon = new();
    public string size = "";
    [Text] public string type_desc = "";
    [Text] public string how_to_play = "";
    public List<KXMapPos> creeps_pos_list = [];
    public readonly List<PTBDungeonCreeps> creeps_list = [];
    public List<long> team_skill_list = [];
    public List<int> desc_type_list = [];
}

[Table("mapmobref")]
public sealed partial class PTBMobRef
{
    /// <summary>
    /// Rows of this type also fill the mob_list of missions and elite missions, so a change to
    /// these fields reaches them as well.
    /// </summary>
    [Key] public long refresh_id;
    public EPTBUnitType unit_type;
    public long mobId;
    public int level;
    public List<long> death_effect_id = [];
    public List<long> birth_effect_id = [];
    public PropertyModifier addition_property = new();
    public TeamPropertyModifier team_property = new();
    public int new_ai_id;
    public int new_defence_ai_id;
}

[Table("casual_match")]
public sealed partial class PTBCasualRef
{
    [Key] public long id;
    public int team_count;
    public int player_count_per_team;
    public bool is_equitable;
    public EPTBCardSelector card_select_type;
    public int card_pool_id;
    public List<long> special_cards = [];
    public long matching_reward_ref_id;
    /// <summary>
    /// Kept as unparsed text in spite of its name, so whoever reads it has to split it.
    /// </summary>
    public string battle_honor_list = "";
}

[Table("custombattle")]
public sealed partial class PTBCustomBattleRefObj
{
    [Key] public long Id;
    public long dungeon_id;
    [Text] public string name = "";
    [Text] public string desc = "";
    public EPTBCustomMatchType match_type;
}

[Table("match_open_info")]
public sealed partial class PTBMatchOpenInfoRefObj
{
    [Key] public EPTBMatchingType match_type;
    public int open_second;
    public int close_second;
    public int prepare_second;
    public long default_dungeon_id;
    public long matching_reward_id;
    public string battle_honor_list = "";
}

[Table("team_config")]
public sealed partial class PTBTeamConfigRefObj
{
    [Key] public long id;
    public int army_limit;
    public int hero_limit;
    [Text] public string name = "";
    [Text] public string desc = "";
}
