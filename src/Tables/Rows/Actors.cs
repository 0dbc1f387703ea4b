/*
 * Declares the rows for actors, with their model, measures, effects and sounds, and for the
 * characters that speak in dialogues. Both tables are declared as maps and are looked up by id, so
 * an id must occur once in its table. The two classes do not refer to each other.
 */
namespace Tables;

[Table("actor", Map = "actorRefCore")]
public sealed partial class ActorRefObj
{
    [Key] public long id;
    [Text] public string name = "";
    public GSpriteIndex icon = new();
    public EModelType model_type;
    public GActorIndex model = new();
    public CommonAssetPathInfo bg_prefab = new();
    public int radius;
    public EZRActorTag actor_tag_value;
    public float attack_interval;
    public float attack_trigger_time;
    public int attack_range;
    public float sfx_size;
    public int foot_height;
    public int head_height;
    public int center_height;
    /// <summary>
    /// The effect and sound fields hold ids, not assets; each must be looked up in the table that
    /// its Ref names.
    /// </summary>
    [Ref("sfx")] public long birth_sfx_id;
    [Ref("sfx")] public long death_sfx_id;
    [Ref("audio")] public long appearance_sound;
    [Ref("audio")] public long birth_sound;
    [Ref("audio")] public long dead_sound;
    public float actor_camera_height;
}

[Table("npc", Map = "npcMap")]
public sealed partial class NpcRefObj
{
    [Key] public long id;
    [Text] public string name = "";
    [Text] public string feature = "";
    [Text] public string desc = "";
    public GSpriteIndex image = new();
    public GActorIndex td_show = new();
    public CommonAssetPathInfo dlg_bg = new();
    [Text] public string frist_dlg_key = "";
    [Text] public List<string> normal_dlg_key_list = [];
}
