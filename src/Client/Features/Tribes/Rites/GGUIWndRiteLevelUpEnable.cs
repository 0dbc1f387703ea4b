/*
 * Shows the cost of an offering beside what the player holds, and sends the request on
 * confirmation. Confirming doesn't close it: GGUIWndOboRites does that once a rite's level has
 * changed.
 */
namespace Client.Features.Tribes;

[Binding("gui/game_gui.qpk", "win_miracle_upgrade")]
public sealed class GGUIMonoRiteLevelUpEnable : _A_GGUI_BasicUIWndMono
{
    public Label itemCostAndName, myItemNum, needItemNum;
    public GGUIMonoCommonItem levelUpItem;
    public SceneObject confirmBtn, closeBtn;
}

/// <summary>Asks before an offering is made. It stays until the rite has risen.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndRiteLevelUpEnable : _A_GGUI_Wnd<GGUIMonoRiteLevelUpEnable>
{
    [Part] GGUIWndCommonItem levelUpItem;

    /// <summary>
    /// The rite at the level to be reached, not at the present one: GGUIWndRitePanel passes its
    /// _next, and confirmBtn requests that level.
    /// </summary>
    RitesInfo _target = null!;

    [Node("GQueueAddNodeRiteLevelUpEnable")]
    public void setData(RitesInfo target)
    {
        _target = target;
        // Without a cost item the labels are left as they are.
        if (target.Cost is not { item: { } item } cost)
            return;
        levelUpItem.setItemInfo(new CommonItemData(item.itemType, item.itemId, cost.count));
        wnd.itemCostAndName.Say("#1_ceremony_level_up_cost", cost.count, cost.getItemName(), target.RiteInfo?.name);
        wnd.myItemNum.Text = $"{ZRGCommon.getItemCount(item)}";
        wnd.needItemNum.Text = $"{cost.count}";
    }

    [Click] void confirmBtn() => RitesComponent.instance.reqRiteLevelUp(_target.CeremonyId, _target.Level);
    [Click] void closeBtn() => _doQuitNode();
}
