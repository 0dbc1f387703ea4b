using Realm.Features.Profile;

namespace Realm.Features.Hunting;

/// <summary>In lists of items a pet's card is always a single one, and its count is its rarity.</summary>
[Belonging(EItemType.PET_CARD)]
sealed class PetCardBelonging : Belonging
{
    public override bool CanPay => false;

    public override long Count(Player player, long id) => player.Pet(id)?.petCardList.Sum(static cards => cards.count) ?? 0;
    public override void Change(Player player, long id, long count) =>
        PetRules.Cards(player, id, (EHuntingPetRareEnum)Math.Min(count, (long)EHuntingPetRareEnum.RARE5), 1);
}

/// <summary>Pets come with their first card, and grow on the others.</summary>
static class PetRules
{
    [Reason] const int FullGrown = 14210, NameUnfit = 14211;

    internal sealed class HuntingFile
    {
        public List<Common_HuntingPetInfo> Pets = [];
    }

    public static Common_HuntingPetInfo? Pet(this Player player, long id) => Owned(player).Find(pet => pet.petId == id);
    public static bool HasPets(this Player player) => Owned(player).Count > 0;

    [Adds] internal static long Value(Player player, EPlayerValueType type) => type == EPlayerValueType.PET_COUNT ? Owned(player).Count : 0;
    [Handles] internal static GS2GC_002_016_RetHuntingPet All(GC2GS_002_016_ReqHuntingPet request, Player player) => new(Owned(player));

    [Command("gives them cards of a pet, as 1 RARE3 10")]
    internal static void Cards(Player player, long id, EHuntingPetRareEnum rare, long count)
    {
        Refusal.Unless(count > 0 && player.Tables.huntingPetRareRefCore.getRef((long)rare) != null);
        var known = player.Pet(id);
        var pet = known ?? new() { petId = player.Tables.huntingPetRefCore.Row(id).id };
        if (pet.petCardList.Find(one => one.rare == rare) is not { } cards)
        {
            cards = new(id, rare, 0);
            pet.petCardList.Add(cards);
        }
        cards.count += count;
        if (known == null)
            player.Get<HuntingFile>().Pets.Add(pet);
        player.Push(known == null ? new GS2GC_024_050_OnPetUnlock(pet) : new GS2GC_024_051_OnPetChg(pet));
    }

    /// <summary>A spent stack stays in the list, since the client keeps those that it isn't told of.</summary>
    [Handles]
    internal static GS2GC_024_001_RetConsumePetCard Feed(GC2GS_024_001_ReqConsumePetCard request, Player player)
    {
        var pet = player.Pet(request.petId) ?? throw new Refusal(Refusal.NotOwned);
        var levels = player.Tables.huntingPetLevelRefCore;
        var cards = pet.petCardList.Find(one => one.rare == request.petRare);
        Refusal.Unless(request.count > 0);
        Refusal.Unless(cards != null && cards.count >= request.count, Refusal.TooLittle);
        Refusal.Unless(levels.getRef(pet.level + 1) != null, FullGrown);
        cards.count -= request.count;
        pet.exp += request.count * player.Tables.huntingPetRareRefCore.Row((long)cards.rare).upgrade_exp;
        while (levels.getRef(pet.level + 1) is { } next && pet.exp >= next.need_exp)
        {
            pet.level = next.level;
            pet.exp -= next.need_exp;
        }
        player.Push(new GS2GC_024_051_OnPetChg(pet));
        return new(0);
    }

    [Handles]
    internal static GS2GC_024_002_RetChgName Rename(GC2GS_024_002_ReqChgPetName request, Player player)
    {
        var pet = player.Pet(request.petId) ?? throw new Refusal(Refusal.NotOwned);
        var general = player.Tables.general!;
        var name = request.name ?? "";
        Refusal.Unless(name != pet.name && player.IsFitName(name, general.min_pet_name_length, general.max_pet_name_length), NameUnfit);
        player.Pay(general.hunting_pet_rename_cost);
        pet.name = name;
        return new(0, pet.petId, name);
    }

    static List<Common_HuntingPetInfo> Owned(Player player) =>
        player.Get<HuntingFile>().Pets.FindAll(pet => player.Tables.huntingPetRefCore.getRef(pet.petId) != null);
}
