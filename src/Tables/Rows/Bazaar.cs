/*
 * Declares the rows for the bazaar: maps, buildings, fortunes, events and a talking bird. A
 * building of the second kind names its map and the characters, consorts and heroes who can appear
 * there. Two of the tables are marked as never loaded. Most keys are plain ids, but
 * BazaarMynaRefObj makes its key from a type and a number.
 */
namespace Tables;

[Table("bazaar_building", Map = "bazaarBuildingMap", NeverLoaded = true)]
public sealed partial class BazaarBuildingRefObj
{
    [Key] public long id;
    [Text] public string building_name = "";
    public GSpriteIndex bg_img = new();
    [Ref("npc")] public List<long> npc_list = [];
    public long treasure_id;
}

[Table("bazaar_building_v2", Map = "bazaarBuilding_v2Map")]
public sealed partial class BazaarBuilding_v2RefObj
{
    [Key] public long id;
    [Ref("bazaar_map")] public long map_id;
    [Text] public string building_name = "";
    /// <summary>
    /// A single texture index in spite of its name; in BazaarMynaRefObj the same name is text, and
    /// in BazaarActorEventRefObj a number.
    /// </summary>
    public GTextureIndex specialty_list = new();
    [Ref("npc")] public long permanent_npc;
    [Text] public List<string> permanent_npc_dlg_key_list = [];
    [Ref("npc")] public List<long> npc_list = [];
    [Ref("consort")] public List<long> consort_list = [];
    [Ref("hero")] public List<long> hero_list = [];
}

[Table("bazaar_event", Map = "bazaarEventMap", NeverLoaded = true)]
public sealed partial class BazaarEventRefObj
{
    [Key] public long id;
    public EBazaarEvent even_type;
    public long sub_id;
    public List<long> dialogue_list = [];
}

[Table("bazaar_fortune")]
public sealed partial class BazaarFortuneRefObj
{
    [Key] public long id;
}

[Table("bazaar_fortune_v2")]
public sealed partial class BazaarFortune_v2RefObj
{
    [Key] public long id;
}

[Table("bazaar_map", Map = "bazaarMapRefCore")]
public sealed partial class BazaarMapRefObj
{
    [Key] public long id;
    public PlayerConditionGroupObj unlock_condition = new();
    [Text] public string map_name = "";
    [Text] public string unlock_tip = "";
}

[Table("bazaar_myna", Map = "bazaarMynaRefCore")]
public sealed partial class BazaarMynaRefObj
{
    /// <summary>
    /// Unique only within its type, and kept below 1000 so that it fits into the last three digits
    /// of _refId.
    /// </summary>
    [Below(1000)] public long id;
    public EDialogueNpcEnum type;
    public string specialty_list = "";

    /// <summary>
    /// Type 2 with id 15 gives 2015. An id of 1015 under type 1 would give the same key, which is
    /// what the limit on id prevents. Pass this combined number to getRef, not the bare id.
    /// </summary>
    public long _refId => (long)type * 1000 + id;
}

[Table("actor_event", Map = "bazaarEvent_v2Map")]
public sealed partial class BazaarActorEventRefObj
{
    [Key] public long id;
    public EDialogueNpcEnum npc_type;
    public long specialty_list;
    public List<long> sensibility = [];
    public List<long> dlg_show_list = [];
    public List<ActorEventRespondList> dlg_respond_list = [];
}
