/*
 * Describes how a player can look: icons and their backgrounds, starting images, scenes, figures
 * to choose, fashions, gear and medals. The rows are data without methods. Ids tie a figure to an
 * icon and a fashion, and a fashion to the icons that belong to it. Gear and medals come in
 * levels, so their key is separate from gear_id and medal_id, which several rows can share.
 */
namespace Tables;

[Table("player_icon", List = "playerIconCore")]
public sealed partial class PlayerIconRefObj
{
    [Key] public long id;
    public GSpriteIndex spt_icon = new();
    public EPlayerIconType icon_type;
    public PlayerConditionGroupObj condition_info = new();
    [Text] public string name = "";
    [Text] public string desc = "";
    [Text] public string unlock_desc = "";
    public List<string> unlock_desc_args = [];
    public EPlayerIconUsefulLife useful_life_type;
    [Text] public string useful_life_desc = "";
}

[Table("player_icon_bgk", List = "playerIconBgkCore")]
public sealed partial class PlayerIconBgkRefObj
{
    [Key] public long id;
    public GSpriteIndex spt_icon = new();
    public PlayerConditionGroupObj condition_info = new();
    [Text] public string name = "";
    [Text] public string unlock_desc = "";
    [Text] public string desc = "";
    public GSpriteIndex vip_bg_icon = new();
    public EPlayerIconUsefulLife useful_life_type;
    [Text] public string useful_life_desc = "";
}

[Table("player_init_image", List = "playerInitImageCore")]
public sealed partial class PlayerInitImageRefObj
{
    [Key] public long id;
    public GSpriteIndex icon = new();
    public CommonAssetPathInfo body_res = new();
}

[Table("player_scene", List = "playerSceneRefCore")]
public sealed partial class PlayerSceneRefObj
{
    [Key] public long id;
    public GSpriteIndex spt_icon = new();
    [Text] public string name = "";
    [Text] public string desc = "";
    [Text] public string output = "";
    /// <summary>
    /// Seconds in an int, which can hold about 68 years at most.
    /// </summary>
    public int expire_secs;
}

[Table("choose_actor", List = "playerChooseActorRefCore")]
public sealed partial class PlayerChooseActorRefObj
{
    [Key] public long id;
    [Ref("player_icon")] public long player_icon_id;
    [Ref("fashion")] public long fashion_id;
    /// <summary>
    /// A plain number beside the two ids: the fashion row is named by fashion_id alone.
    /// </summary>
    public int player_param_fashion_subscript;
}

[Table("fashion", List = "playerFashionRefCore")]
public sealed partial class PlayerFashionRefObj
{
    [Key] public long id;
    public int expire_secs;
    public GSpriteIndex icon = new();
    public GSpriteIndex show_body_pic = new();
    /// <summary>
    /// The lists show_head_pic, head_icon_id and show_head are filled separately, and nothing here
    /// keeps them at one length. Check the bounds of each before using one index for all three.
    /// </summary>
    public List<GSpriteIndex> show_head_pic = [];
    [Text] public string name = "";
    [Text] public string desc = "";
    [Text] public string output = "";
    [Ref("player_icon")] public List<long> head_icon_id = [];
    public GActorIndex show_res = new();
    public List<GActorIndex> show_head = [];
    public EPlayerIconUsefulLife useful_life_type;
    [Text] public string useful_life_desc = "";
}

[Table("gear", List = "playerGearRefCore")]
public sealed partial class PlayerGearRefObj
{
    [Key] public long id;
    /// <summary>
    /// Shared by the rows of one piece of gear: gear 7 at levels 1 to 3 takes three rows with three
    /// ids but one gear_id. Compare step_level and level as well to find a single row.
    /// </summary>
    public long gear_id;
    public long step_level;
    public long level;
    public int expire_secs;
    public EQualityType quality;
    public GSpriteIndex icon = new();
    public CommonAssetPathInfo show_res = new();
    [Text] public string name = "";
    [Text] public string desc = "";
    [Text] public string output = "";
    public EPlayerIconUsefulLife useful_life_type;
    [Text] public string useful_life_desc = "";
}

[Table("medal", List = "playerMedalRefCore")]
public sealed partial class PlayerMedalRefObj
{
    [Key] public long id;
    /// <summary>
    /// Works like gear_id: one medal has a row for each level, and medal_id with level finds it.
    /// </summary>
    public long medal_id;
    public long level;
    public GSpriteIndex spt_icon = new();
    [Text] public string name = "";
    [Text] public string desc = "";
    [Text] public string output = "";
    public int expire_secs;
}
