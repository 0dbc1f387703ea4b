/*
 * Joins what the server tells of a pet to its table rows. An instance starts blank and is filled
 * by setInfo for a pet the player has, or by setDefaultInfo for one at its start; both go through
 * Take, which finds the rows. Form, icon, effect and next level are worked out from those rows on
 * each read, so they can't fall behind the level. The card class does the same for one stack.
 */
using static Client.Features.Hunting.Hunt;

namespace Client.Features.Hunting;

/// <summary>A pet of the player, or one as it would be at first.</summary>
public sealed class HuntingPetInfo
{
    /// <summary>
    /// Null or empty means that the pet has no name of its own, and Name falls back on that of its
    /// present form.
    /// </summary>
    string? _name;

    public bool IsHave { get; private set; }
    public long PetId => HuntingPetRef.id;
    public long Level => HuntingPetLevelRef.level;
    public long CurExp { get; private set; }
    public HuntingPetRefObj HuntingPetRef { get; private set; } = new();
    public HuntingPetLevelRefObj HuntingPetLevelRef { get; private set; } = new();

    /// <summary>By rarity; none is empty.</summary>
    public List<HuntingPetCardInfo> PetCardInfoList { get; private set; } = [];

    /// <summary>
    /// Null marks the top level; MaxExp is then 0, NextHeroAttackPromote -1 and CanTrain false.
    /// Levels must follow one another without a gap, since a missing row reads as the top.
    /// </summary>
    public HuntingPetLevelRefObj? NextLevel => Rows.huntingPetLevelRefCore.getRef(Level + 1);
    public long MaxExp => NextLevel?.need_exp ?? 0;
    public long CurHeroAttackPromote => HuntingPetLevelRef.up_hero_attack_per;
    public long NextHeroAttackPromote => NextLevel?.up_hero_attack_per ?? -1;
    public bool CanTrain => MaxExp != 0 && PetCardInfoList.Count > 0;
    public long ActorId => HuntingPetRef.FormAt(Level);
    public long VariationActorId => HuntingPetRef.variation_actor_id;
    public IReadOnlyList<RestrainRelation> RestrainRelationList => HuntingPetRef.Relations;
    public string Name => string.IsNullOrEmpty(_name) ? Text(Form?.name ?? "") : _name;
    public GSpriteIndex? Icon => Form?.icon;
    public GActorIndex? ActorIndex => Form?.model;
    public CommonAssetPathInfo? BgPrefab => Form?.bg_prefab;

    ActorRefObj? Form => Rows.actorRefCore.getRef(ActorId);

    /// <summary>
    /// Level 0 needs a row in the level table like any other, or the instance stays as it was.
    /// </summary>
    public HuntingPetInfo setDefaultInfo(long petId, long level = 0, long exp = 0)
    {
        if (Take(petId, level, exp))
        {
            IsHave = false;
            _name = null;
        }
        return this;
    }

    public HuntingPetInfo setInfo(Common_HuntingPetInfo told)
    {
        // On failure the same instance is returned unchanged, so a new one stays blank with IsHave
        // false.
        if (!Take(told.petId, told.level, told.exp))
            return this;
        IsHave = true;
        _name = told.name;
        // Dropping empty stacks lets CanTrain go by the length of the list alone.
        PetCardInfoList =
        [
            .. from cards in told.petCardList where cards.count != 0 orderby cards.rare select new HuntingPetCardInfo(cards),
        ];
        return this;
    }

    public void setName(string? name) => _name = name;

    bool Take(long petId, long level, long exp)
    {
        // Both rows are found before anything is set, so a failure can't leave a new pet with an
        // old level.
        if (Rows.huntingPetRefCore.getRef(petId) is not { } pet || Rows.huntingPetLevelRefCore.getRef(level) is not { } step)
        {
            Log.Error($"Error! HuntingPetRefObj == null || HuntingPetLevelRef == null  petId:{petId}   level:{level}");
            return false;
        }
        HuntingPetRef = pet;
        HuntingPetLevelRef = step;
        CurExp = exp;
        return true;
    }
}

/// <summary>A pet's cards of one rarity.</summary>
public sealed class HuntingPetCardInfo(Common_HuntingPetCardInfo told)
{
    public long PetId { get; } = told.petId;
    public EHuntingPetRareEnum PetRare { get; } = told.rare;
    public long Count { get; } = told.count;
    public long PetRareId => (long)PetRare;
    public long UpgradeExp => Rarity?.upgrade_exp ?? 0;
    /// <summary>
    /// Named after the pet's form at level 0, however far the player's own has grown.
    /// </summary>
    public string Name => Rows.actorRefCore.getRef(Pet?.FormAt(0) ?? 0)?.name ?? "";
    public string RareDesc => Quality?.desc ?? "";
    public GSpriteIndex? Icon => Pet?.pet_card_icon;
    public GSpriteIndex? IconBgk => Quality?.icon_bgk;
    public GSpriteIndex? IconPic => Quality?.icon_picture;

    HuntingPetRefObj? Pet => Rows.huntingPetRefCore.getRef(PetId);
    HuntingPetRareRefObj? Rarity => Rows.huntingPetRareRefCore.getRef(PetRareId);
    /// <summary>
    /// Reached through the rarity row; without that row the description is empty and both quality
    /// pictures are null.
    /// </summary>
    QualityRefObj? Quality => Rarity is { } rarity ? Rows.getQuality(EQualityClass.PET, rarity.quality) : null;
}
