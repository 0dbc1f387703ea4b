/*
 * Lets the player choose a pet against the world boss, shows the one chosen, and tells a player
 * who has none to send. The choice keeps a sorted copy of the pets in _pets and the place of the
 * one on view in _index; Sort has to run before Show, which fills the widgets from both. An agreed
 * choice goes to Siege and closes the window, after which the waiting fight window looks at
 * FightingPetId. The info window only reads the pet already chosen.
 */
using static Client.Features.Hunting.Hunt;

namespace Client.Features.Hunting;

[Binding("gui/game_gui.qpk", "win_pet_help")]
public sealed class GGUIMonoHuntingWorldBossPetHelp : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnPrevious, btnNext, btnPetTrain, btnPetHelp, goRecommend, goRedDot;
    public Label texBossName, texCanNotHelp;
    public GGUIMonoPetHelp monoHelp;
    public GGUIMonoCommonBodyTdShow monoTdShow;
}

/// <summary>The choice of a pet against the world boss, the most helpful first.</summary>
[Window(EKVUIWndLayer.ADDITION), Node("GQueueAddNodeHuntingWorldBossPetHelp")]
public sealed partial class GGUIWndHuntingWorldBossPetHelp : _A_GGUI_Wnd<GGUIMonoHuntingWorldBossPetHelp>
{
    [Part] GGUIWndCommonBodyTdShow monoTdShow;

    List<HuntingPetInfo> _pets = [];
    int _index;

    /// <summary>
    /// Null while the list is empty, which the methods below check before they use it.
    /// </summary>
    HuntingPetInfo? Pet => _pets.ElementAtOrDefault(_index);

    /// <summary>
    /// No relation to the boss counts as 0 here, the same as a relation with rate 0;
    /// predicatePetIndex tells the two apart.
    /// </summary>
    public static long getRestrainRate(HuntingPetInfo pet) => pet.HuntingPetRef.RelationTo(Siege.BossId)?.rate ?? 0;
    public static bool predicatePetIndex(HuntingPetInfo pet) => pet.HuntingPetRef.RelationTo(Siege.BossId) != null;

    /// <summary>Where the boss's worst enemy stands; 0 also if it has none.</summary>
    public int getRestrainAdditionIndex() =>
        _pets.MaxBy(getRestrainRate) is { } best && getRestrainRate(best) > Math.Max(0, General.hunting_pet_restrain)
            ? _pets.IndexOf(best)
            : 0;

    protected override void _onShowWndQX()
    {
        wnd.texBossName.Say("#1_hunting_pet_help_boss_name", Siege.WorldBossName);
        Sort();
        Show(0);
    }

    protected override void _doQuitNode() => Queue.forceCloseNode(Node);

    /// <summary>
    /// Holds only for the owner of the boss. Somebody else's boss doesn't bar the player's own pet
    /// of the same id.
    /// </summary>
    static bool IsBoss(HuntingPetInfo pet) => Siege.IsOwner && pet.IsHave && pet.PetId == Siege.BossId;

    void Sort()
    {
        // False sorts before true: first the pets the player has, with the boss last among them,
        // then the others. An owned pet with bonus 5, the owned boss with 9 and a missing pet with
        // 20 come in just that order. PetId settles ties, so that sorting again doesn't shuffle
        // them.
        var sorted =
            from pet in Kennel.AllPets
            let bonus = Rows.PetBonus(pet.PetId, pet.Level, Siege.BossId)
            orderby !pet.IsHave, IsBoss(pet), bonus descending, getRestrainRate(pet) descending, pet.PetId
            select pet;
        _pets = [.. sorted];
    }

    void Show(int index)
    {
        // Goes round at both ends: with 5 pets, -1 becomes 4 and 5 becomes 0. An empty list is
        // kept out because the remainder by 0 would throw.
        _index = _pets.Count == 0 ? 0 : (index + _pets.Count) % _pets.Count;
        if (Pet is not { } pet)
            return;
        var isBoss = IsBoss(pet);
        wnd.monoHelp.Show(pet, Kennel.getPetDefaultName(Siege.BossId));
        // The boss can't be sent against itself, so the two effects give way to the notice, and
        // the help button below is hidden.
        wnd.monoHelp.texLevelEffect.Object.Active = wnd.monoHelp.texRestrainEffect.Object.Active = !isBoss;
        wnd.texCanNotHelp.Object.Active = isBoss;
        wnd.btnPetTrain.Active = pet.IsHave;
        wnd.btnPetHelp.Active = pet.IsHave && !isBoss;
        wnd.goRecommend.Active = _index == 0;
        wnd.goRedDot.Active = Kennel.isHavePetCard(pet.PetId);
        monoTdShow.showWnd(pet.ActorIndex, pet.BgPrefab);
    }

    [Click] void btnPrevious() => Show(_index - 1);
    [Click] void btnNext() => Show(_index + 1);
    [Click]
    void btnPetTrain()
    {
        if (Pet is { } pet)
            new GQueueAddNodeHuntingPetTrain(pet).Open();
    }

    [Click]
    void btnPetHelp()
    {
        // Remembers the visit in which the question was asked, since the answer can come after the
        // window has closed. The pet is read only on agreement, so it is the one on view then.
        var visit = scope;
        Alert.Ask("#1_hunting_world_boss_pet_confirm_msg", buttonKey: "#1_ok", agreed: () =>
        {
            if (visit.IsEnded || Pet is not { } pet)
                return;
            Siege.reqChooseFightingPet(pet.PetId);
            // Set at once beside the request, and before the window closes, because the fight's
            // window then checks FightingPetId and leaves if it is still below 1.
            Siege.setFightingPetId(pet.PetId);
            _doQuitNode();
        });
    }

    [Listen(WinMsgType.ON_HUNTING_PET_CHANG_INFO)]
    void _onPetInfoChange(Common_HuntingPetInfo told)
    {
        // A change of level can change the bonus and with it the order, so the pet is looked up
        // again by its id and shown where it now stands.
        Sort();
        Show(_pets.FindIndex(pet => pet.PetId == told.petId));
    }
}

[Binding("gui/game_gui.qpk", "win_pet_help_info")]
public sealed class GGUIMonoHuntingWorldBossPetHelpInfo : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public GGUIMonoPetHelp monoHelp;
    public GGUIMonoCommonBodyTdShow monoTdShow;
}

[Window(EKVUIWndLayer.ADDITION), Node("GQueueAddNodeHuntingWorldBossPetHelpInfo")]
public sealed partial class GGUIWndHuntingWorldBossPetHelpInfo : _A_GGUI_Wnd<GGUIMonoHuntingWorldBossPetHelpInfo>
{
    [Part] GGUIWndCommonBodyTdShow monoTdShow;

    protected override void _onShowWndQX()
    {
        // Without a fighting pet nothing is filled in; btnPetHelp in the fight's window opens the
        // choice in that case.
        if (Siege.FightingPet is not { } pet)
            return;
        wnd.monoHelp.Show(pet, Siege.WorldBossName);
        monoTdShow.showWnd(pet.ActorIndex, pet.BgPrefab);
    }
}

[Binding("gui/game_gui.qpk", "win_pet_none_tip")]
public sealed class GGUIMonoPetNoneTip : _A_GGUI_BasicUIWndMono
{
    public Label txtTips;
    public SceneObject btnSure;
}

[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndPetNoneTip : _A_GGUI_Wnd<GGUIMonoPetNoneTip>
{
    [Node("GQueuePetNoneTip")] public void setTips(string tips) => wnd.txtTips.Text = tips;
    protected override void _onShowWndQX() => scope.TakeNextKey(wnd.btnSure);
    [Click] void btnSure() => _doQuitNode();
}
