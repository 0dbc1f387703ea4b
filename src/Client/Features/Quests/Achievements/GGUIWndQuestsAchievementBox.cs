/*
 * Previews the next reward for feats and the hero tied to it. All is read once when the window is
 * shown, from PlayerAchieveComponent.NextFeatReward and the tables; the hero is kept so that a
 * click on the icon can open its preview.
 */
using Client.Features.Heroes;

namespace Client.Features.Quests;

[Binding("gui/game_gui.qpk", "win_quests_achievement_box")]
public sealed class GGUIMonoQuestsAchievementBox : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, goHeroTipsParent, btnIcon;
    public Image imgIcon;
    public Label txtDesc;
    public GGUIMonoGetItemGrid monoItemGrid;
}

/// <summary>The next reward for feats, and the hero whom it lets come to the altar.</summary>
[Window(EKVUIWndLayer.ADDITION), Node("GQueueQuestsAchievementBox", Type = EZRUIQueueNodeType.MAIN)]
public sealed partial class GGUIWndQuestsAchievementBox : _A_GGUI_Wnd<GGUIMonoQuestsAchievementBox>
{
    [Part] GGUIWndGetItemGrid monoItemGrid;
    HeroRefObj? _hero;

    protected override void _onShowWndQX()
    {
        var step = PlayerAchieveComponent.NextFeatReward;
        var tables = GRefdataCoreMgr.instance;
        // Looked up before the check for null, with id 0 if there is no step, so _hero never keeps
        // the hero of an earlier showing.
        _hero = tables.heroRefCore.getRef(step?.unlock_roll_hero ?? 0);
        if (step == null)
        {
            // With every reward taken there is nothing to preview, and the window closes itself.
            _doQuitNode();
            return;
        }
        wnd.goHeroTipsParent.Active = step.unlock_roll_hero != 0;
        if (_hero != null)
        {
            wnd.imgIcon.Show(_hero.spt_icon_small);
            wnd.txtDesc.Say("#1_quests_achievement_box", _hero.hero_name);
        }
        monoItemGrid.showItemList(tables.rewardMap.getRef(step.reward)?.getPreviewItemList());
    }

    [Click]
    void btnIcon()
    {
        if (_hero != null)
            new GQueueAddNodeHeroPreview(_hero, true).Open();
    }
}
