/*
 * Row types for the campaign: chapters, the points inside them, the stories that group them, and
 * the looks, troops, scenery and morale texts that go with the battles. A chapter leads to its
 * points and its story by id, and those rows hold ids that lead back, so both ends have to be
 * changed together. The rows carry data and no logic, apart from two that compute a constant
 * _refId instead of marking a key field. Strings, lists and objects start out empty, so one that
 * nothing assigns is not null.
 */
using System.Drawing;

namespace Tables;

[Table("chapter", Map = "chapterRefCore")]
public sealed partial class ChapterRefObj
{
    [Key] public long id;
    [Text] public string chapter_name = "";
    public string show_id = "";
    public CommonAssetPathInfo character_prefab = new();
    [Text] public string npc_word = "";
    /// <summary>
    /// Leads into this same table, so chapters form a chain: one inserted between two others needs
    /// its own next id and a changed one in the row before it.
    /// </summary>
    [Ref("chapter")] public long next_chapter_id;
    [Ref("plot_quests")] public long plot_id;
    [Ref("tribe")] public long unlock_tribal_id;
    public int order_id;
    [Ref("reward")] public long reward_id;
    [Ref("chapter_battleground")] public long ground_id;
    /// <summary>
    /// The three dialogue ids carry no Ref, so the declaration does not say which table they lead
    /// to.
    /// </summary>
    public long begin_dialog_id;
    public long boss_dialog_id;
    public long end_dialog_id;
    public long pre_story_task_id;
    [Ref("chapter_story")] public long story_id;
    [Ref("chapter_point")] public List<long> chapter_point_list = [];
    public bool has_boss;
}

[Table("chapter_point", Map = "chapterPointRefCore")]
public sealed partial class ChapterPointRefObj
{
    [Key] public long id;
    [Ref("chapter_point")] public long next_point_id;
    public string show_id = "";
    public int orderId;
    [Ref("chapter")] public long chapter_id;
    [Ref("chapter_story")] public long story_id;
    [Ref("tribe")] public long tribe_id;
    public EChapterPointType type;
    public EChapterPointBattlePhase phase;
    public long army_str;
    public long army_num;
    public long boss_life;
    public EChapterPointBossLossType boss_losetype;
    [Ref("reward")] public long reward_id;
    [Ref("chapter_appearence")] public long appearence_id;
    public int army_show_num;
    [Ref("td_scene")] public long td_id;
    [Text] public string player_army_say = "";
    [Text] public string enemy_army_say = "";
    public long process_percent;
}

[Table("chapter_story", Map = "chapterStoryRefCore")]
public sealed partial class ChapterStoryRefObj
{
    [Key] public long id;
    public GSpriteIndex icon = new();
    [Text] public string story_name = "";
    [Text] public string story_intro = "";
    [Ref("chapter")] public List<long> chapter_list = [];
}

[Table("chapter_appearence", List = "chapterAppearenceRefCore")]
public sealed partial class ChapterAppearenceRefObj
{
    [Key] public long id;
    [Text] public string name = "";
    public GSpriteIndex character_head_icon = new();
    public GSpriteIndex character_half = new();
    [Ref("actor")] public long actor_id;
    [Ref("actor")] public long boss_actor_id;
    public EActorAttackType actor_attacktype;
}

[Table("chapter_morale", List = "chapterMoraleRefCore", SharesKeys = true)]
public sealed partial class ChapterMoraleRefObj
{
    public PTBFloatRange range = new();
    [Text] public string morale_des = "";
    public Color morale_color;
    public GSpriteIndex morale_icon = new();

    /// <summary>
    /// The key is 0 for every row, hence SharesKeys on the table. A lookup by key cannot tell the
    /// rows apart; they have to be told apart by their fields, such as range.
    /// </summary>
    public long _refId => 0;
}

[Table("chapter_troops", List = "chapterTroopsRefCore")]
public sealed partial class ChapterTroopsRefObj
{
    [Key] public long id;
    [Ref("actor")] public long actor_id;
    public long represent_soldier_num;
}

[Table("chapter_battleground", List = "chapterBattleGroundRefCore")]
public sealed partial class ChapterBattleGroundRefObj
{
    [Key] public long id;
    public List<GActorIndex> ground_index_list_normal = [];
    public List<GActorIndex> ground_index_list_nearboss = [];
    public List<GActorIndex> ground_index_list_boss = [];
}

[Table("chapter_battle", List = "chapterGeneralMap")]
public sealed partial class ChapterBattleRefObj
{
    public int battle_min_self_actor_num = 6;
    public int battle_max_self_actor_num = 54;
    public long battle_army_num_level0 = 200_000;

    /// <summary>
    /// A constant key leaves room for one row: a second would get 1000 as well.
    /// </summary>
    public long _refId => 1000;
}
