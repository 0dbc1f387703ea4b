/*
 * Lets the player spend one item on a new name. Opening the window shows how many of the item are
 * held, against the one needed, and its icon. The rename button then runs a chain of checks, and
 * only a name that passes them all is requested, through CloseWhenGood. Without a cost in the
 * general table both steps do nothing.
 */
using static Client.Features.Profile.Self;

namespace Client.Features.Profile;

[Binding("gui/game_gui.qpk", "win_player_rename")]
public sealed class GGUIMonoPlayerRename : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnRename;
    public Label texItemNum;
    public Image imgItemIcon;
    public InputField newName;
}

/// <summary>Trades a name plaque for a new name.</summary>
[Window(EKVUIWndLayer.ADDITION), Node("GQueueAddNodePlayerRename"), JumpTarget(EMainNodeEffectOp.CHANGE_PLAYER_NAME)]
public sealed partial class GGUIWndPlayerRename : _A_GGUI_Wnd<GGUIMonoPlayerRename>
{
    protected override void _onShowWndQX()
    {
        if (Refdata.general?.chg_name_cost is not { } cost)
            return;
        wnd.texItemNum.Text = Text("#1_{0}/{1}", ZRGCommon.getItemCount(cost), 1);
        wnd.imgItemIcon.Show(ZRGCommon.getItemIcon(cost.itemType, cost.itemId));
    }

    [Click]
    void btnRename()
    {
        if (Refdata.general is not { chg_name_cost: { } cost } general)
            return;
        // The name is compared and sent as typed, never trimmed: " Ann" is refused for its space.
        // The first check that fails ends the press, so one reason shows at a time. The length
        // check is asked to show its own tip, which is why that branch only returns.
        var name = wnd.newName.Text;
        var judge = CharacterDetermineMgr.instance;
        if (ZRGCommon.getItemCount(cost) <= 0)
            CenterTip.Show("#1_item_not_enough", ZRGCommon.getItemName(cost.itemType, cost.itemId));
        else if (name == "")
            CenterTip.Show("#1_input_empty");
        else if (name == Looks.playerInfo.PlayerName)
            CenterTip.Show("#1_name_repeat");
        else if (!judge.isSuitableLength(name, (int)general.min_name_length, (int)general.max_name_length, popTip: true))
            return;
        else if (name.Trim(' ') != name)
            CenterTip.Show("#1_name_cannot_contain_spaces");
        else if (judge.isPlayerNameIllegal(name))
            CenterTip.Show("#1_name_illegal");
        else if (name.checkSpecialCharacter())
            CenterTip.Show("#1_input_name_illegal");
        else
            CloseWhenGood(() => Looks.reqChgName(name));
    }
}
