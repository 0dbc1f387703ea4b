/*
 * Declares the rows that set what a player has at each level and VIP level, along with player
 * properties, buffs, cooldowns, account bindings and feats rewards. There is no behaviour here:
 * the attributes tell how each class is filled and looked up. The first five tables are reached by
 * key through their Map fields, the last two as ordered lists. Levels, VIP levels and buffs each
 * carry a PlayerPropertyModifier of their own.
 */
namespace Tables;

[Table("player_level", Map = "playerLevelMap")]
public sealed partial class PlayerLevelRefObj
{
    [Key] public long lv;
    [Text] public string name = "";
    public long exp;
    [Ref("player_icon_bgk")] public long player_icon_bgk_id;
    [Text] public string unlock_system = "";
    public List<string> unlock_system_args = [];
    [Text] public string unlock_skin = "";
    public long friend_limit;
    public int affair_max_times;
    public PlayerPropertyModifier player_property = new();
    [Ref("fashion")] public long fashion_id;
}

[Table("player_property", Map = "playerPropertyRefCore")]
public sealed partial class PlayerPropertyRefObj
{
    [Key] public EPlayerPropertyType property_type;
    public bool is_show;
    [Text] public string desc = "";
    public int sort_id;
}

[Table("player_buff", Map = "playerBuffMap")]
public sealed partial class PlayerBuffRefObj
{
    [Key] public long id;
    public PlayerPropertyModifier player_pro_add = new();
    public bool is_continue_time_on_add;
    public List<PlayerEffectSerializeInfo> client_buff_end_effect_list = [];
}

[Table("player_lazy_cd", Map = "lazyCdRefCore")]
public sealed partial class PlayerLazyCDRefObj
{
    [Key] public EPlayerLazyCD cd_type;
    /// <summary>
    /// Fields are columns, so this name belongs to the table's format, spelling included; renaming
    /// it here means renaming the column as well.
    /// </summary>
    public int durantion;
    public int count_max;
    /// <summary>
    /// Names a player property and not an amount, so it can't be added to count_max as a number.
    /// </summary>
    public EPlayerPropertyType property_add_count_max;
    public bool is_can_excceed_limit;
    [Text] public string name = "";
    public GSpriteIndex spt_icon = new();
}

[Table("vip", Map = "vipRefCore")]
public sealed partial class VipLevelRefObj
{
    [Key] public long vip_lvl;
    public long vip_exp;
    public GSpriteIndex spt_icon = new();
    [Ref("reward")] public long reward;
    public PlayerPropertyModifier player_property = new();
    public CommonAssetPathInfo reward_image_info = new();
    public CommonAssetPathInfo showcase_bg = new();
    public GActorIndex reward_image_template = new();
    /// <summary>
    /// Holds item objects, not keys of the reward table, in spite of its name; that key is in the
    /// field reward.
    /// </summary>
    public List<CommonItem> reward_id_list = [];
    public bool is_show;
}

[Table("player_account", List = "playerAccountRefCore")]
public sealed partial class PlayerAccountRefObj
{
    [Key] public long id;
    [Text] public string name = "";
    public GSpriteIndex icon = new();
    public string bind_account_type = "";
    [Text] public string cur_login_desc = "";
}

[Table("feats_reward", List = "playerFeatsRewardRefCore")]
public sealed partial class PlayerFeatsRewardRefObj
{
    [Key] public long id;
    public long feats;
    [Ref("reward")] public long reward;
    [Ref("hero")] public long unlock_roll_hero;
}
