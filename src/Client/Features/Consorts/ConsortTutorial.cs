namespace Client.Features.Consorts;

static class ConsortTutorial
{
    /// <summary>Lets a step that waits for it go on.</summary>
    public static void Trigger(ETutorialTriggerType trigger, string trace)
    {
        if (Debug.IsTracing)
            Debug.Log($"【{Time.Frame}】[Tutorial]{trace}");
        WinMsg.SendMsg(WinMsgType.CONTROL_TUROTIAL_SETP, trigger);
    }
}
