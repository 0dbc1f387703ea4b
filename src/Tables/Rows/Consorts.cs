namespace Tables;

[Table("consort_spec", List = "consortSpecRefCore")]
public sealed partial class ConsortSpecRefObj
{
    [Key] public long spec_id;
    [Text] public string name = "";
    public GSpriteIndex spec_spt = new();
}

[Table("consort_spec_lvl", List = "consortSpecLvlRefCore")]
public sealed partial class ConsortSpecLvlRefObj
{
    [Key] public long id;
    [Ref("consort_spec")] public long spec_id;
    public int level;
    public long min_chm;
    public GSpriteIndex spt_spec_bg = new();
    public int same_per;
    public int diff_per;
    [Text] public string level_desc = "";
}
