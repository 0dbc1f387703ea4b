/*
 * Trains one pet with cards and lets the player turn to the others. A tap on a stack only sends a
 * request; the page changes when the pet message reaches _onPetInfoChange. That method compares
 * the pet before and after, tells the gain, redraws growth and cards and, after a level up, shows
 * the result window. All of it works on _pet, which setInfo replaces on opening and on each turn.
 */
using static Client.Features.Hunting.Hunt;

namespace Client.Features.Hunting;

[Binding("gui/game_gui.qpk", "win_pet_train")]
public sealed class GGUIMonoHuntingPetTrain : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnPrevious, btnNext, goNotHaveChildList;
    public GGUIMonoPetGrowth monoGrowth;
    public Label texLevelEffect, texNotHaveChild;
    public GGUIMonoHuntingPetTrainContainer monoCards;
    public GGUIMonoCommonBodyTdShow monoTdShow;
}

public sealed class GGUIMonoHuntingPetTrainContainer : _TKVCNVMonoContainerWnd<GGUIMonoHuntingPetTrainContainerItem>;

/// <summary>Each tap on a stack of cards feeds one to the pet.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndHuntingPetTrain : _A_GGUI_Wnd<GGUIMonoHuntingPetTrain>
{
    [Part] Container<HuntingPetCardInfo, GGUIWndHuntingPetTrainContainerItem> monoCards;
    [Part] GGUIWndCommonBodyTdShow monoTdShow;

    HuntingPetInfo _pet = new();

    [Node("GQueueAddNodeHuntingPetTrain")]
    public void setInfo(HuntingPetInfo petInfo)
    {
        // Kennel's pet is preferred; the one passed in serves only where Kennel has none by that
        // id.
        _pet = Kennel.getPetById(petInfo.PetId) ?? petInfo;
        wnd.btnPrevious.Active = wnd.btnNext.Active = Kennel.getPetCount() > 1;
        ShowGrowth(_pet.PetCardInfoList);
        _refreshActor();
    }

    void _refreshActor() => monoTdShow.showWnd(_pet.ActorIndex, _pet.BgPrefab);

    /// <summary>
    /// The cards are passed in because, after feeding, they may include emptied stacks, which
    /// PetCardInfoList leaves out. Such a stack still counts, so the hint for no cards stays
    /// hidden.
    /// </summary>
    void ShowGrowth(List<HuntingPetCardInfo> cards)
    {
        wnd.monoGrowth.Show(_pet);
        wnd.texLevelEffect.Say(
            _pet.NextLevel == null ? "#1_pet_level_effect" : "#1_pet_level_effect_next",
            _pet.CurHeroAttackPromote / 100,
            _pet.NextHeroAttackPromote / 100);
        monoCards.Show(cards, keepsPlace: true);
        wnd.goNotHaveChildList.Active = cards.Count == 0;
        wnd.texNotHaveChild.Say("#1_pet_not_have_child", Kennel.getPetDefaultName(_pet.PetId));
    }

    /// <summary>
    /// Wraps around at the ends and relies on PetsById running by ascending id. With pets 1, 3 and
    /// 6, the one before 3 is 1, and the one before 1 is 6.
    /// </summary>
    [Click] void btnPrevious() => Turn(Kennel.PetsById.FindLast(pet => pet.PetId < _pet.PetId) ?? Kennel.PetsById.LastOrDefault());
    [Click] void btnNext() => Turn(Kennel.PetsById.Find(pet => pet.PetId > _pet.PetId) ?? Kennel.PetsById.FirstOrDefault());

    void Turn(HuntingPetInfo? other) => setInfo(other ?? _pet);

    /// <summary>
    /// An emptied stack may still be on show; a tap on it sends nothing.
    /// </summary>
    [Click("monoCards")]
    void Feed(HuntingPetCardInfo cards)
    {
        if (_pet.NextLevel == null)
            CenterTip.Show(GGUIMonoPetGrowth.Max);
        else if (cards.Count > 0)
            Kennel.reqConsumePetCard(cards.PetId, cards.PetRare, 1);
    }

    [Listen(WinMsgType.ON_HUNTING_PET_CHANG_INFO), Listen(WinMsgType.ON_HUNTING_PET_UNLOCK)]
    void _onPetInfoChange(Common_HuntingPetInfo told)
    {
        if (told.petId != _pet.PetId)
            return;
        // The gain, the level and the form are found by comparing this object with the new one, so
        // Kennel must replace a pet's info rather than alter it in place.
        var old = _pet;
        _pet = Kennel.PetOrDefault(told.petId);
        // With 7 cards held, 6 told and 50 exp each, the gain is 50. A rarity missing from the
        // message counts as none left, and a stack that grew counts as 0 instead of lowering the
        // sum.
        var gained = old.PetCardInfoList.Sum(held =>
            held.UpgradeExp * Math.Max(0, held.Count - (told.petCardList.Find(now => now.rare == held.PetRare)?.count ?? 0)));
        if (gained > 0)
            GUIAddSceneGainTips.instance.showTip(Text("#1_exp_add", gained));

        // An emptied stack keeps its place, or the next tap would spend another.
        ShowGrowth([
            .. from cards in told.petCardList
               where cards.count > 0 || monoCards.Things.Any(shown => shown.PetRare == cards.rare)
               orderby cards.rare
               select new HuntingPetCardInfo(cards),
        ]);
        if (old.Level < _pet.Level)
            scope.Run(async () =>
            {
                // Leaves only the background on stage while the result window is open. Visit
                // returns once that is closed, and the model is then drawn from the _pet of that
                // moment.
                monoTdShow.showWnd(_pet.BgPrefab);
                await scope.Visit(new GQueueAddNodeHuntingPetLevelUp(_pet, old.ActorId != _pet.ActorId));
                _refreshActor();
            });
    }
}

public sealed class GGUIMonoHuntingPetTrainContainerItem : _TKVCNVMonoGridItem
{
    public SceneObject btnClick;
    public Image imgIcon, imgIconBg, imgIconBgk;
    public Label texNum, texAddExp, texName, texRare;
    public List<SceneObject> goNoCountList = [];
}

[Window]
public sealed partial class GGUIWndHuntingPetTrainContainerItem : ListCell<HuntingPetCardInfo, GGUIMonoHuntingPetTrainContainerItem>
{
    /// <summary>
    /// A count of 0 does occur here, for the emptied stacks that the window keeps in place.
    /// </summary>
    protected override void Show(HuntingPetCardInfo cards)
    {
        wnd.imgIcon.Show(cards.Icon);
        wnd.imgIconBg.Show(cards.IconPic);
        wnd.imgIconBgk.Show(cards.IconBgk);
        wnd.texName.Text = Text(cards.Name);
        wnd.texRare.Text = Text(cards.RareDesc);
        wnd.texNum.Text = $"{cards.Count}";
        wnd.texAddExp.Say("#1_+{0}", cards.UpgradeExp);
        wnd.Object.Grey(cards.Count < 1);
        wnd.goNoCountList.ShowIf(cards.Count < 1);
    }
}
