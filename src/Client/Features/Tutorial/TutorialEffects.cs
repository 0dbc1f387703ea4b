/*
 * Carries out the tutorial effects that the configuration names, by passing their arguments on to
 * PlayerTutorialComponent or, for a trigger, to whoever listens for the window message.
 */
namespace Client.Features.Tutorial;

static class TutorialEffects
{
    /// <summary>
    /// Shared pieces of the error texts; they are constants because attribute arguments have to be.
    /// </summary>
    const string Wrong = "效果配置错误 - PlayerEffect_", Given = "， Error Str: ";

    [Effect(KeepsEmpty = true, NotEmpty = true, Error = $"{Wrong}C_SET_TUTORIAL_DONE example: enum:tutorialIdList{Given}",
        BadNumber = $"{Wrong}C_SET_TUTORIAL_DONE example: enum:tutorialIdList{Given}")]
    internal static void C_SET_TUTORIAL_DONE(List<long> tutorialIdList)
    {
        // Exactly one id, as in [7], goes to setTutorialDone; [7, 8] goes on as one list.
        if (tutorialIdList is [var id])
            PlayerTutorialComponent.instance.setTutorialDone(id);
        else
            PlayerTutorialComponent.instance.setTutorialListDone(tutorialIdList);
    }

    [Effect(Error = $"{Wrong}C_TUTORIAL_SELECT_ROAD example: EPlayerEffectType:EGuideRoad{Given}")]
    internal static void C_TUTORIAL_SELECT_ROAD(EGuideRoad guideRoad) => PlayerTutorialComponent.instance.setGuideRoad(guideRoad);

    [Effect(Error = $"{Wrong}C_TUTORIAL_TRIGGER example: EPlayerEffectType:ETutorialTriggerType{Given}")]
    internal static void C_TUTORIAL_TRIGGER(ETutorialTriggerType trigger) => WinMsg.SendMsg(WinMsgType.CONTROL_TUROTIAL_SETP, trigger);
}
