/*
 * Describes sounds, effects, scenes, server areas and chat emoji, and holds the realm's sayings.
 * Sounds are linked by key: a scene names its background audio, an effect lists audio rows, and an
 * audio row names its group. System.Drawing is needed for RectangleF in the scene rows. Sayings
 * stand apart from the rest: their wording is in the row itself, and ESayingUse tells what each is
 * for.
 */
using System.Drawing;

namespace Tables;

[Table("audio", Map = "audioMap")]
public sealed partial class AudioRefObj
{
    [Key] public long id;
    public GAudioIndex audio_index = new();
    public long duration;
    public int min_cache_count;
    public int max_cache_count;
    public float fade_in_time;
    public float fade_out_time;
    public float fade_in_tar_value;
    public bool is_ignore_fog;
    public bool is_ignore_screen_distance;
    /// <summary>
    /// An int, though audio_group has a long key, so the ids of groups used here must not exceed
    /// 2147483647.
    /// </summary>
    [Ref("audio_group")] public int audio_group_id;
}

[Table("audio_group", List = "audioGroupRefCore")]
public sealed partial class AudioGroupRefObj
{
    [Key] public long id;
    public string audio_group_name = "";
}

[Table("sfx", Map = "sfxRefCore")]
public sealed partial class SfxRefObj
{
    [Key] public long id;
    public GSfxIndex sfx_index = new();
    [Ref("audio")] public List<long> audio_id = [];
    public long duration_ms;
}

[Table("td_scene", List = "tdSceneRefMap")]
public sealed partial class TDSceneRefObj
{
    /// <summary>
    /// tdSceneRefMap is declared as a List, so it holds the scenes in their order; the name doesn't
    /// promise a lookup by id.
    /// </summary>
    [Key] public long id;
    public ETDSceneType scene_type;
    public int player_level;
    public GSceneIndex td_scene_idx = new();
    public int min_org_scale;
    public int max_org_scale;
    public int min_org_scale_elastic_dis;
    public int max_org_scale_elastic_dis;
    public float org_scale_elastic_duration;
    public PTBCameraSettingInfo camera_setting = new();
    public RectangleF map_drag_rect;
    public RectangleF map_elastic_rect;
    public float elastic_total_time;
    public float elastic_acceleration_time;
    /// <summary>
    /// Starts at 1 where the numbers around it start at 0; a row object on which it is never set
    /// keeps that 1.
    /// </summary>
    public float drag_speed = 1;
    public float drag_inertia_full_time_speed;
    public float drag_air_friction;
    public float drag_slide_friction;
    public float drag_inertia_v0_scale = 1;
    public float drag_ignore_click_speed;
    [Ref("audio")] public long audio_bgmusic_id;
    public bool play_last_music_when_switch_quit;
    public List<GSfxIndex> follow_go = [];
    public float scene_memory_size;
    public int scene_keep_layer;
    public int scene_keep_order_in_layer;
}

[Table("server_area", List = "serverAreaRefCore")]
public sealed partial class ServerAreaRefObj
{
    [Key] public long id;
    [Text] public string name = "";
    public string sdk_name = "";
}

[Table("chat_emoji", List = "chatEmojiRefCore")]
public sealed partial class ChatEmojiRefObj
{
    [Key] public long id;
    public GSpriteIndex icon = new();
}

/// <summary>
/// What the realm says and calls things, in each language. The clients get it as text, so it is no key. Saves hold the ids:
/// none is ever given to another saying.
/// </summary>
[Table("saying", Map = "sayingRefCore")]
public sealed partial class SayingRefObj
{
    [Key] public long id;
    public ESayingUse use;
    /// <summary>
    /// The wording itself and not a language key, hence no Text mark. Another language needs a
    /// field of its own beside these two.
    /// </summary>
    public string en = "";
    public string zh = "";
}

/// <summary>A RETORT follows the line before it; an ANSWER and a GREETING are private. A SINGLE one is asked for by its id.</summary>
public enum ESayingUse
{
    /// <summary>
    /// Members are numbered by their place, TALK 0 to SINGLE 13, so one inserted in the middle
    /// shifts those after it. Where the numbers are stored or sent, add new ones at the end.
    /// </summary>
    TALK, RETORT, ANSWER, GREETING,
    FAMILY_NAME, GIVEN_NAME, SON, DAUGHTER,
    ALLIANCE_NAME, ALLIANCE_SLOGAN, ALLIANCE_NOTICE, ALLIANCE_TALK, ALLIANCE_WELCOME,
    SINGLE,
}

[Table("empty")]
public sealed partial class EmptyRefObj
{
    [Key] public long id;
}
