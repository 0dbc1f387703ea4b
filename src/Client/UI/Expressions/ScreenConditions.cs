/*
 * Answers conditions by comparing the current state of the client with the values in the
 * condition: the view of the main scene, the view of the last node, or the quality level within a
 * range.
 */
namespace Client.UI;

/// <summary>The conditions that only the client can judge.</summary>
static class ScreenConditions
{
    [Condition(Error = "Can not read str for PlayerCondition_C_MAIN_UI_VIEW[")]
    internal static bool C_MAIN_UI_VIEW(EMainUIView view) => GUISceneMain.instance.mainUIView == view;

    /// <summary>
    /// Without a last node the left side is null, which equals no view, so the answer is false.
    /// </summary>
    [Condition(Error = "Can not read str for PlayerCondition_C_NODE_UI_VIEW[")]
    internal static bool C_NODE_UI_VIEW(ENodeUIView view) => ZRGUIQueueMgr.instance._lastNode?.nodeUIView == view;

    [Condition(NoMore = true, Error = "Can not read str for EZRPlayerConditionType.C_QUALITY_SETTING[")]
    internal static bool C_QUALITY_LEVEL(long min, long max) =>
        PlayerContext.IsRange((long)QualityMgr.instance.getQualityLevel(), min, max);
}
