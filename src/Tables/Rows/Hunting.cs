/*
 * Describes hunting: bosses, the pets that can be caught, pet levels and rarities, and rounds. The
 * rows are data without methods and meet through ids: catch_pet_id of a boss leads to a row of
 * hunting_pet, and both tables point into actor for their figures.
 */
namespace Tables;

[Table("hunting_boss", Map = "huntingBossRefCore")]
public sealed partial class HuntingBossRefObj
{
    /// <summary>
    /// Type and degree are columns beside the key, so a boss of a given type and degree is found by
    /// comparing both.
    /// </summary>
    [Key] public long id;
    public EHuntingBossEnum type;
    public EHuntingBossDegreeEnum degree;
    [Ref("actor")] public long actor_id;
    [Text] public string desc = "";
    [Text] public string name = "";
    public long blood_plus_per;
    [Ref("hunting_pet")] public long catch_pet_id;
    public List<HuntingBossPointDuration> key_point_duration_list = [];
    public List<long> boss_ani_list = [];
    public List<long> bg1_ani_list = [];
    public List<long> bg2_ani_list = [];
    public List<long> target_ani_list = [];
}

[Table("hunting_pet", Map = "huntingPetRefCore")]
public sealed partial class HuntingPetRefObj
{
    [Key] public long id;
    [Ref("actor")] public long variation_actor_id;
    public GSpriteIndex pet_card_icon = new();
    public List<PetLevelActor> lv_actor_id_list = [];
    public List<RestrainRelation> restrain_list = [];
    /// <summary>
    /// A second actor beside variation_actor_id; the two may name different rows.
    /// </summary>
    [Ref("actor")] public long battle_pet_actor_id;
}

[Table("hunting_pet_level", Map = "huntingPetLevelRefCore")]
public sealed partial class HuntingPetLevelRefObj
{
    [Key] public long level;
    public long need_exp;
    public long up_hero_attack_per;
}

[Table("hunting_pet_rare", Map = "huntingPetRareRefCore")]
public sealed partial class HuntingPetRareRefObj
{
    [Key] public EHuntingPetRareEnum rare_degree;
    public long upgrade_exp;
    public EQualityType quality;
}

[Table("hunting_round", Map = "huntingRoundRefCore")]
public sealed partial class HuntingRoundRefObj
{
    [Key] public long id;
    public long blood_base;
}
