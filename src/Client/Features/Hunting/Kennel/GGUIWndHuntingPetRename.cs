/*
 * Renames a pet for a price. setInfo fills in the picture, the price and a random first name;
 * btnRename then checks the price and the text, and sends a request only if all of it passes. The
 * window never changes the pet itself.
 */
using static Client.Features.Hunting.Hunt;

namespace Client.Features.Hunting;

[Binding("gui/game_gui.qpk", "win_pet_change_name")]
public sealed class GGUIMonoHuntingPetRename : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnRandomName, btnRename;
    public Label texItemNum;
    public Image imgItemIcon, imgPet;
    public InputField newName;
}

[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndHuntingPetRename : _A_GGUI_Wnd<GGUIMonoHuntingPetRename>
{
    long _petId;

    static CommonCostItem Cost => General.hunting_pet_rename_cost;

    [Node("GQueueAddNodeHuntingPetRename")]
    public void setInfo(long petId)
    {
        _petId = petId;
        wnd.imgPet.Show(Kennel.getPetById(petId)?.Icon);
        wnd.imgItemIcon.Show(ZRGCommon.getItemIcon(Cost.item));
        wnd.texItemNum.Text = $"{Cost.count}";
        btnRandomName();
    }

    [Click] void btnRandomName() => wnd.newName.Text = Rows.GetRandomPetName();

    [Click]
    void btnRename()
    {
        // The price comes first, so a player who can't pay hears of that before any complaint
        // about the name. A pet that Kennel doesn't know ends the tap without a tip.
        if (!ZRGCommon.isItemEnough(Cost, popNotEnough: true) || Kennel.getPetById(_petId) is not { } pet)
            return;
        var name = wnd.newName.Text;
        var judge = CharacterDetermineMgr.instance;
        // Only the first failing check shows its tip. Both length limits are inclusive: with 2 and
        // 6, lengths 2 and 6 pass.
        if (name == "")
            CenterTip.Show("#1_input_empty");
        else if (judge.getStrLength(name) < General.min_pet_name_length)
            CenterTip.Show("#1_pet_name_min_limit", General.min_pet_name_length);
        else if (judge.getStrLength(name) > General.max_pet_name_length)
            CenterTip.Show("#1_pet_name_max_limit", General.max_pet_name_length);
        else if (name == pet.Name)
            CenterTip.Show("#1_name_repeat");
        else if (name.Trim(' ') != name)
            CenterTip.Show("#1_name_cannot_contain_spaces");
        else if (judge.isPlayerNameIllegal(name) || name.checkSpecialCharacter())
            CenterTip.Show("#1_name_illegal");
        else
            CloseWhenGood(() => Kennel.reqChgPetName(_petId, name));
    }
}
