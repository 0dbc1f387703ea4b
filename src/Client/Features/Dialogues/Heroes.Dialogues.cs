using Client.Features.Dialogues;

namespace Client.Features.Heroes;

partial class PlayerHeroComponent
{
    internal void RecountStories() => RefreshBadges();

    partial void QueueStageDialogue(long heroId, long dialogueId) => StageDialogueNoticeMgr.instance.addNotice(EDialogueNpcEnum.HERO, heroId, dialogueId);
}

partial class HeroInfo
{
    partial void CountOpenStages(ref int count) => count = (int)PlayerStageDialogueComponent.instance.getHeroStageUnEndCount(id);
}

partial class GGUIWndHeroIconItem
{
    static partial void HasOpenedDialogue(long heroId, ref bool isOpened) => isOpened = PlayerDialogueComponent.instance.hasOpenedDialogue(EDialogueNpcEnum.HERO, heroId);
}

partial class GGUIWndHeroInfo
{
    [Listen(WinMsgType.ON_STAGE_DIALOGUE_GET)]
    static void TellOfStory() => GUIAddSceneStageDialogue.instance.showStageDialogueUnLockTip();

    protected override void _onHideWndQX() => GUIAddSceneStageDialogue.instance.hideStageDialogueUnLock();
}

partial class GGUIWndHeroStory
{
    [Part] GGUIWndVisitStageContainer visitStageContainer;

    partial void ShowStages(HeroInfo hero)
    {
        var stages = PlayerStageDialogueComponent.instance.getHeroStageInfos(hero.id);
        _ = stages.Count > 0 ? visitStageContainer.showWnd() : visitStageContainer.hideWnd();
        visitStageContainer.setInfo(stages);
    }
}
