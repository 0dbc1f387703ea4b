/*
 * Shows one pet at a time beside a list of tabs. _petId is the selection: a tap on a tab sets it,
 * and _refreshWnd draws the page anew from what Kennel holds, as it also does on pet messages. The
 * train button hands on the pet and the rename button only its id. The tab cells and the small
 * window for the restraint rules are here too.
 */
using Client.Features.City;
using static Client.Features.Hunting.Hunt;

namespace Client.Features.Hunting;

[Page(EMainUIView.HUNTING_PET, typeof(GGUIWndHuntingPet), typeof(GGUIWndResBar))]
[Node("GQueueAddNodeHuntingPet", isOnlyUINode = false, ClosesWith = EFunctionType.HUNTING_PET)]
public sealed partial class GUIAddSceneHuntingPet : _A_AdditionMainUIScene;

[Binding("gui/game_gui.qpk", "win_pet")]
public sealed class GGUIMonoHuntingPet : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnTrain, btnRestrain, btnRename, goRed;
    public GGUIMonoPetGrowth monoGrowth;
    public Label texNoPet, texLevelEffect;
    public List<Label> texRestrainRelationList = [];
    public GGUIMonoHuntingPetTabs monoPetTabList;
    public GGUIMonoCommonBodyTdShow monoTdShow;

    /// <summary>The pet that is shown to a player who has none.</summary>
    public long tabDefaultShow;
}

public sealed class GGUIMonoHuntingPetTabs : _TKVCNVMonoContainerWnd<GGUIMonoHuntingPetTab>;

/// <summary>The player's pets, one at a time.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndHuntingPet : FullPageWnd<GGUIMonoHuntingPet>
{
    [Part] Container<HuntingPetInfo, GGUIWndHuntingPetTab> monoPetTabList;
    [Part] GGUIWndCommonBodyTdShow monoTdShow;

    long _petId;
    /// <summary>
    /// The actor id on stage. Null differs from every id, so the first refresh after showing always
    /// draws the model.
    /// </summary>
    long? _shownForm;

    /// <summary>
    /// Looked up on each use instead of being kept, so a refresh sees what Kennel holds now.
    /// </summary>
    HuntingPetInfo Pet => Kennel.PetOrDefault(_petId);

    /// <summary>
    /// The mark is set while a tab is being filled, so a new _petId shows only once the list is
    /// shown again, which _refreshWnd does.
    /// </summary>
    protected override void _onWndInitDoneQX() => monoPetTabList.Filled += (tab, pet) => tab.wnd.goSelect.Active = pet.PetId == _petId;

    protected override void _onShowWndQX()
    {
        // Must be set before the refresh, since both Pet and the tab marks read it.
        _petId = Kennel.PetsById.FirstOrDefault()?.PetId ?? wnd.tabDefaultShow;
        _shownForm = null;
        _refreshWnd();
    }

    [Click("monoPetTabList")]
    void _onTabSelect(HuntingPetInfo pet)
    {
        _petId = pet.PetId;
        _refreshWnd();
    }

    [Click] void btnTrain() => new GQueueAddNodeHuntingPetTrain(Pet).Open();
    [Click] void btnRename() => new GQueueAddNodeHuntingPetRename(_petId).Open();
    [Click] static void btnRestrain() => new GQueueAddNodeHuntingPetRestraint().Open();

    /// <summary>
    /// Only a new name ends in a success tip, so it has a handler apart from the other pet
    /// messages.
    /// </summary>
    [Listen(WinMsgType.ON_HUNTING_PET_CHANGE_NAME)]
    void _onPetNameChange()
    {
        _refreshWnd();
        CenterTip.Show("#1_player_change_name_succeed");
    }

    [Listen(WinMsgType.ON_HUNTING_PET_CHANG_INFO), Listen(WinMsgType.ON_HUNTING_PET_UNLOCK)]
    void _refreshWnd()
    {
        var pet = Pet;
        var neutral = General.hunting_pet_restrain;
        monoPetTabList.Show(Kennel.PetsById, keepsPlace: true);
        wnd.monoGrowth.Show(pet);
        wnd.texLevelEffect.Say("#1_pet_level_effect", pet.CurHeroAttackPromote / 100);
        wnd.texNoPet.Object.Active = !pet.IsHave;
        wnd.goRed.Active = pet.CanTrain;
        // Relations at the neutral rate are dropped before the lines are counted, so they leave no
        // gap. With two lines and three labels the third label is emptied; lines beyond the last
        // label are not shown.
        var lines =
            from relation in pet.RestrainRelationList
            where relation.rate != neutral
            let name = Kennel.getPetDefaultName(relation.petId)
            select Text(relation.rate > neutral ? "#1_pet_restrain_addition" : "#1_pet_restrain_reduce", name, name, relation.rate / 100);
        foreach (var (at, label) in wnd.texRestrainRelationList.Index())
            label.Text = lines.ElementAtOrDefault(at) ?? "";
        // The model and the background both come from the row of ActorId, so comparing the id is
        // enough. A rename keeps the model, while a level that brings a new form replaces it.
        if (_shownForm != pet.ActorId)
            monoTdShow.showWnd(pet.ActorIndex, pet.BgPrefab);
        _shownForm = pet.ActorId;
    }
}

public sealed class GGUIMonoHuntingPetTab : _TKVCNVMonoGridItem
{
    public SceneObject btnClick, goSelect, goRed;
    public Image imgIcon;
    public Label texLevel;
}

[Window]
public sealed partial class GGUIWndHuntingPetTab : ListCell<HuntingPetInfo, GGUIMonoHuntingPetTab>
{
    /// <summary>
    /// Leaves goSelect alone, since the cell doesn't know the selection; the window's Filled
    /// handler sets it.
    /// </summary>
    protected override void Show(HuntingPetInfo pet)
    {
        wnd.imgIcon.Show(pet.Icon);
        wnd.imgIcon.Grey(!pet.IsHave);
        wnd.texLevel.Say(pet.IsHave ? "#1_level" : "#1_not_have", pet.Level);
        wnd.goRed.Active = pet.CanTrain;
    }
}

[Binding("gui/game_gui.qpk", "win_restraint_rule")]
public sealed class GGUIMonoHuntingPetRestraint : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
}

[Window(EKVUIWndLayer.ADDITION), Node("GQueueAddNodeHuntingPetRestraint")]
public sealed partial class GGUIWndHuntingPetRestraint : _A_GGUI_Wnd<GGUIMonoHuntingPetRestraint>;
