/*
 * Fills the window that shows one hero's group: its members, the effects it can give and the power
 * the player's own hero draws from it. setInfo looks the group up through the hero's row and hands
 * members and effects to two containers, whose cells then draw themselves. An effect cell works
 * from its row alone, asking the row for condition, texts and progress.
 */
namespace Client.Features.Heroes;

[Binding("gui/game_gui.qpk", "win_hero_fetter")]
public sealed class GGUIMonoHeroGroup : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public Label txtGroupName, txtGroupAddPower;
    public _TKVCNVMonoContainerWnd<GGUIMonoHeroGroupHeroItem> monoHeroContainer;
    public _TKVCNVMonoContainerWnd<GGUIMonoHeroGroupEffectItem> monoGroupEffectContainer;
}

/// <summary>A hero's group: who belongs to it, what it can give, and what it gives him now.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndHeroGroup : _A_GGUI_Wnd<GGUIMonoHeroGroup>
{
    [Part] Container<GroupMember, GGUIWndHeroGroupHeroItem> monoHeroContainer;
    [Part] Container<HeroGroupSubRefObj, GGUIWndHeroGroupEffectItem> monoGroupEffectContainer;

    [Node("GQueueAddNodeHeroGroup", Type = EZRUIQueueNodeType.MAIN, isOnlyUINode = false)]
    public void setInfo(HeroRefObj heroRef)
    {
        var group = heroRef.Group;
        // A hero without a group gets this fallback text and two empty containers.
        wnd.txtGroupName.Say(group?.name ?? "#1_hero_group_none");
        monoHeroContainer.Show(GroupMember.Of(group, showsOwnedStar: true));
        monoGroupEffectContainer.Show(group?.effect_list ?? []);
        // The figure is read from the player's own hero, so one he lacks shows 0.
        var power = PlayerHeroComponent.instance.getHeroInfo(heroRef.id)?.groupAddPower ?? 0;
        wnd.txtGroupAddPower.Say("#1_hero_group_power_add_:", power.ToLargeString());
    }

    [Click(nameof(monoHeroContainer))] static void Preview(GroupMember member) => GGUIWndHeroGroupHeroItem.Preview(member);
}

public sealed class GGUIMonoHeroGroupEffectItem : _TKVCNVMonoGridItem
{
    public Label txtCondition, txtEffect, txtProgress;
    public List<SceneObject> unlockShow = [], lockShow = [];
    public Color unlockColor, lockColor;
    public List<Graphic> colorControl = [], grayControl = [];
}

[Window]
public sealed partial class GGUIWndHeroGroupEffectItem : ListCell<HeroGroupSubRefObj, GGUIMonoHeroGroupEffectItem>
{
    protected override void Show(HeroGroupSubRefObj effect)
    {
        // Colours, grey and the lock objects follow the condition, not the progress figures shown
        // beside them.
        var isUnlock = effect.condition.IsEnable();
        wnd.txtEffect.Text = effect.BonusText;
        wnd.txtCondition.Text = effect.getFullDesc();
        // The current value is capped at the goal for display: 7 of 5 reads (5/5).
        wnd.txtProgress.Text = $"({Math.Min(effect.getProcessCur(), effect.getProcessMax())}/{effect.getProcessMax()})";
        KVCNVCommon.setUIObjColor(wnd.colorControl, isUnlock ? wnd.unlockColor : wnd.lockColor);
        wnd.grayControl.ForEach(graphic => graphic.Grey(!isUnlock));
        wnd.unlockShow.ShowIf(isUnlock);
        wnd.lockShow.ShowIf(!isUnlock);
    }
}
