/*
 * Shows what a hunt has brought: the items from a box, or a pet that was caught. Each window is
 * filled by its setInfo, whose parameters match the arguments with which the page of the chase
 * creates the node, so both have to change together.
 */
using Client.Features.Heroes;
using static Client.Features.Hunting.Hunt;

namespace Client.Features.Hunting;

[Binding("gui/game_gui.qpk", "win_hunting_gain_box")]
public sealed class GGUIMonoHuntingBossGainBox : GGUIMonoHeroResult
{
    public GGUIMonoGetItemGrid monoItemGrid;
    public Image imgBoxClose, imgBoxOpen;
}

[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndHuntingBossGainBox : HeroResultWnd<GGUIMonoHuntingBossGainBox>
{
    [Part] GGUIWndGetItemGrid monoItemGrid;

    [Node("GQueueAddNodeHuntingBossGainBox")]
    public void setInfo(long boxId, List<Common_ItemInfo> itemInfoList)
    {
        // The items are listed before the box is looked up, so they appear even if its id has no
        // row; only the two pictures are then left as they are.
        monoItemGrid.showItemList(itemInfoList);
        if (Rows.boxRefCore.getRef(boxId) is not { } box)
            return;
        wnd.imgBoxClose.Show(box.close_icon);
        wnd.imgBoxOpen.Show(box.open_icon);
    }
}

[Binding("gui/game_gui.qpk", "win_hunting_pet_catch")]
public sealed class GGUIMonoHuntingBossGainPet : GGUIMonoHeroResult
{
    public Label texTitleName, texRare;
    public GGUIMonoCommonBodyTdShow monoTdShow;
}

[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndHuntingBossGainPet : HeroResultWnd<GGUIMonoHuntingBossGainPet>
{
    [Part] GGUIWndCommonBodyTdShow monoTdShow;

    [Node("GQueueAddNodeHuntingBossGainPet")]
    public void setInfo(Common_HuntingPetCardInfo commonPetCardInfo)
    {
        var card = new HuntingPetCardInfo(commonPetCardInfo);
        wnd.texTitleName.Say("#1_hunting_boss_gain_pet_name", Text(card.Name));
        wnd.texRare.Say("#1_hunting_boss_gain_pet_rare", Text(card.RareDesc), card.UpgradeExp);
        // The figure is that of level 0, whatever the card holds.
        monoTdShow.showWnd(Kennel.getPetActorByLevel(card.PetId, 0));
    }
}
