namespace Client.Features.Visits;

static class VisitWays
{
    /// <summary>Goes back from a screen of the visit, and from whatever was opened over it.</summary>
    public static void Leave(Type node)
    {
        var queue = ZRGUIQueueMgr.instance;
        foreach (var over in queue.Nodes.SkipWhile(one => one.GetType() != node).Skip(1).Reverse().ToList())
            queue.forceCloseNode(over);
        queue.DoUIRollBackByEscByType(node);
    }

    /// <param name="after">What has happened, for the developers' log.</param>
    public static void TellTutorial(ETutorialTriggerType trigger, string after)
    {
        if (_AKVMonoMain.instance?.showDebugOutput == true)
            Debug.Trace($"【{Time.Frame}】[Tutorial] {after}，发送消息  {trigger}  触发引导到下一步--");
        WinMsg.SendMsg(WinMsgType.CONTROL_TUROTIAL_SETP, trigger);
    }
}
