/*
 * Defines how features open up and what can be done once they have. A simp_unlock row holds a
 * condition; access and func_unlock rows refer to it by key, so one condition can serve several of
 * them, and a change to it reaches each row that names it. Other conditions, effects and formulas
 * stand as objects in the rows that use them.
 */
namespace Tables;

[Table("access", Map = "accessRefCore")]
public sealed partial class AccessRefObj
{
    [Key] public long id;
    public GSpriteIndex spt_icon = new();
    [Text] public string name = "";
    [Text] public string desc = "";
    [Ref("simp_unlock")] public long simple_unlock_id;
    public string function_o_p_id = "";
    public List<PlayerEffectSerializeInfo> go_to = [];
}

[Table("simp_unlock", List = "simpleUnlockMap")]
public sealed partial class SimpleUnlockRefObj
{
    /// <summary>
    /// simpleUnlockMap is declared as a List, so it holds the rows in their order, although access
    /// and func_unlock point here by id.
    /// </summary>
    [Key] public long id;
    public PlayerConditionGroupObj condition_info = new();
    public int unlock_level;
    [Text] public string unlock_tip = "";
    public List<string> unlock_tip_args = [];
    [Ref("system_info")] public List<long> sys_info_id_list = [];
}

[Table("func_unlock", Map = "functionUnlockRefMap")]
public sealed partial class FunctionUnlockRefObj
{
    [Key] public EFunctionType type;
    [Text] public string name = "";
    [Text] public string desc = "";
    [Text] public string introduce = "";
    public GTextureIndex tex_icon = new();
    /// <summary>
    /// With 0 there is no simp_unlock row, so code that follows the link has to expect none.
    /// </summary>
    [Ref("simp_unlock")] public long simple_unlock_id;
    public EFunctionUnlockConditionType condition_type;
    public List<PlayerEffectSerializeInfo> go_to = [];
    public PlayerVariableGroupObj process_cur_num = new();
    public PlayerVariableGroupObj process_max_num = new();
    public bool ignore_pop_unlock_tip;
}

[Table("condition_pre", Map = "conditionPreMap")]
public sealed partial class ZRConditionPreRef
{
    [Key] public long id;
    public PlayerConditionGroupObj condition_info = new();
    [Text] public string desc = "";
    public List<string> desc_args = [];
}

[Table("remote_effect", Map = "remoteEffectMap")]
public sealed partial class RemoteEffectRefObj
{
    [Key] public long id;
    public PlayerConditionGroupObj client_condition = new();
    public List<PlayerEffectSerializeInfo> client_effect_list = [];
    public List<CommonCostItem> cost_item_list = [];
}

[Table("sever_effect")]
public sealed partial class SeverEffectRefObj
{
    [Key] public long id;
}

[Table("custom_value_map", List = "customValueMapRefCore")]
public sealed partial class CustomValueMapRefObj
{
    [Key] public long id;
    /// <summary>
    /// Not the key, so several rows can share it and make up one mapping. Rows (3, 1, 10) and (3,
    /// 2, 25), read as map_id, src_value and target_value, pair 2 with 25 in mapping 3.
    /// </summary>
    public long map_id;
    public long src_value;
    public long target_value;
}

[Table("custom_value_type", List = "customValueTypeRefCore")]
public sealed partial class CustomValueTypeRefObj
{
    [Key] public long id;
    public PlayerVariableGroupObj formula = new();
}
