/*
 * Holds the owned pets in one list and answers questions about them by id, filling gaps from the
 * reference rows. Every pet that the server sends passes through chgHuntingPetInfo, which replaces
 * the whole entry and moves it to the end. retHuntingPet rebuilds the list and ends the
 * initialisation, while the later handlers update one pet and then send window messages. A new
 * name is the exception: it is set in place and leaves the order alone.
 */
using static Client.Features.Hunting.Hunt;

namespace Client.Features.Hunting;

/// <summary>The player's pets; the one that changed last is the last.</summary>
[PlayerComponent(EPlayerCompType.HUNTING_PET, "huntingPetComp", Ask = typeof(GC2GS_002_016_ReqHuntingPet))]
public sealed partial class PlayerHuntingPetComponent : _AZRBasicPlayerComponent
{
    readonly List<HuntingPetInfo> _pets = [];

    /// <summary>
    /// A sorted copy, so _pets keeps its order of change.
    /// </summary>
    public List<HuntingPetInfo> PetsById => [.. _pets.OrderBy(static pet => pet.PetId)];

    /// <summary>One for each row, owned or not.</summary>
    public List<HuntingPetInfo> AllPets => [.. Rows.huntingPetRefCore.Keys.Select(PetOrDefault)];

    [Badge(10039)] bool CanTrain => _pets.Exists(static pet => pet.CanTrain);

    public HuntingPetInfo? getPetById(long id) => _pets.Find(pet => pet.PetId == id);
    public HuntingPetInfo PetOrDefault(long id) => getPetById(id) ?? new HuntingPetInfo().setDefaultInfo(id);
    /// <summary>
    /// The pet whose last change lies furthest back: after a change to 1, the list 1, 2, 3 becomes
    /// 2, 3, 1 and this gives 2. Null without pets.
    /// </summary>
    public HuntingPetInfo? getFirstPetInfo() => _pets.FirstOrDefault();
    public bool isHavePet(long petId) => getPetById(petId) != null;
    /// <summary>
    /// For a pet that isn't owned the count is null, and null &gt; 0 is false.
    /// </summary>
    public bool isHavePetCard(long petId) => getPetById(petId)?.PetCardInfoList.Count > 0;
    public long getPetLevelById(long id) => getPetById(id)?.Level ?? 0;
    public int getPetCount() => _pets.Count;
    public string? getPetDefaultName(long petId) =>
        NameOf(Rows.huntingPetRefCore.getRef(petId)?.lv_actor_id_list.FirstOrDefault()?.actorId);
    public string? getPetDefaultVariationName(long petId) => NameOf(Rows.huntingPetRefCore.getRef(petId)?.variation_actor_id);
    public GActorIndex? getPetActorByLevel(long id, long level) =>
        Rows.actorRefCore.getRef(Rows.huntingPetRefCore.getRef(id)?.FormAt(level) ?? 0)?.model;

    public override long getValue(EPlayerValueType type) => type == EPlayerValueType.PET_COUNT ? _pets.Count : 0;
    /// <summary>
    /// Adds up the cards of all rarities: 3 of one and 4 of another give 7.
    /// </summary>
    public override long getItemCount(EItemType type, long id) =>
        type == EItemType.PET_CARD ? getPetById(id)?.PetCardInfoList.Sum(static cards => cards.Count) ?? 0 : 0;

    public void reqConsumePetCard(long petId, EHuntingPetRareEnum petRare, long count) =>
        Send(new GC2GS_024_001_ReqConsumePetCard(petId, petRare, count));
    public Task<bool> reqChgPetName(long petId, string name) => Ask(new GC2GS_024_002_ReqChgPetName(petId, name));

    [Handles]
    public void retHuntingPet(GS2GC_002_016_RetHuntingPet msg)
    {
        _pets.Clear();
        msg.petList.ForEach(chgHuntingPetInfo);
        setInitDone();
    }

    [Handles]
    public void retChgName(GS2GC_024_002_RetChgName msg)
    {
        getPetById(msg.petId)?.setName(msg.name);
        WinMsg.SendMsg(WinMsgType.ON_HUNTING_PET_CHANGE_NAME, msg.petId, msg.name);
    }

    [Handles]
    public void onPetUnlock(GS2GC_024_050_OnPetUnlock msg)
    {
        chgHuntingPetInfo(msg.petInfo);
        WinMsg.SendMsg(WinMsgType.ON_HUNTING_PET_UNLOCK, msg.petInfo);
        // CUSTOM_RELOAD also reaches the badges of both hunting components, which name it among
        // their messages.
        WinMsg.SendMsg(WinMsgType.CUSTOM_RELOAD);
    }

    /// <summary>The rarities that it doesn't name stay as they were.</summary>
    [Handles]
    public void onPetChg(GS2GC_024_051_OnPetChg msg)
    {
        // chgHuntingPetInfo replaces the pet whole, so the held rarities must be added first. With
        // 5 of rarity A and 2 of B held, a message that names only A with 4 leaves 4 and 2. The
        // message sent below carries the completed list too.
        var told = msg.petInfo;
        foreach (var held in getPetById(told.petId)?.PetCardInfoList ?? [])
            if (!told.petCardList.Exists(cards => cards.rare == held.PetRare))
                told.petCardList.Add(new(held.PetId, held.PetRare, held.Count));
        chgHuntingPetInfo(told);
        WinMsg.SendMsg(WinMsgType.ON_HUNTING_PET_CHANG_INFO, told);
    }

    public void chgHuntingPetInfo(Common_HuntingPetInfo told)
    {
        // A pet that doesn't count as owned is ignored, and an entry already held under its id
        // stays.
        if (new HuntingPetInfo().setInfo(told) is not { IsHave: true } pet)
            return;
        _pets.RemoveAll(one => one.PetId == pet.PetId);
        _pets.Add(pet);
        RefreshBadges();
    }

    protected override void _onInitFail() => Log.Error("PlayerPetComponent init Fail!!!");
    protected override void _discard() => _pets.Clear();

    static string? NameOf(long? actorId) => Rows.actorRefCore.getRef(actorId ?? 0) is { } actor ? Text(actor.name) : null;
}
