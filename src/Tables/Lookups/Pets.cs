namespace Tables;

/// <summary>What a pet is worth, for the windows that promise it and the realm that keeps the promise.</summary>
public static class Pets
{
    /// <summary>Bonuses and rates are counted in these.</summary>
    public const long Whole = 10_000;

    extension(HuntingPetRefObj pet)
    {
        /// <summary>The pets that it fights better or worse against; a list with a single one counts as empty.</summary>
        public IReadOnlyList<RestrainRelation> Relations => pet.restrain_list.Count > 1 ? pet.restrain_list : [];

        public RestrainRelation? RelationTo(long bossId) => pet.Relations.FirstOrDefault(one => one.petId == bossId);

        /// <summary>The actor that shows it; 0 where it has no form yet.</summary>
        public long FormAt(long level) => pet.lv_actor_id_list.FindLast(form => form.lvl <= level)?.actorId ?? 0;
    }

    /// <summary>What it adds to each hit on that world boss.</summary>
    public static long PetBonus(this GRefdataCoreMgr tables, long petId, long level, long bossId) =>
        (tables.huntingPetLevelRefCore.getRef(level)?.up_hero_attack_per ?? 0)
        + (tables.huntingPetRefCore.getRef(petId)?.RelationTo(bossId)?.rate ?? 0);
}
