namespace Client.UI;

/// <summary>An item on which a finger rests.</summary>
/// <param name="Count">As its cell writes it.</param>
public sealed record HeldItem(EItemType Type, long Id, string Count, UIRect Anchor, GGUIMonoIsShowToolTip Settings);

/// <summary>Tells of an item as long as it is held.</summary>
public sealed class ItemToolTips : PTBSingleton<ItemToolTips>
{
    /// <summary>Seconds in which the way that a resting finger may stray before it scrolls grows to twice its length.</summary>
    const float SteadyTime = 0.5f;

    /// <summary>Makes the node of the tip.</summary>
    public Func<HeldItem, _AZRUIQueueBaseNode?> MakeNode { get; set; } = static item => new GUIQueueAddNodeItemToolTip(item);

    /// <returns>What the release must end. Tip and drag threshold go back then, or when the cell's scope ends before.</returns>
    public Scope Hold(Scope cell, HeldItem item)
    {
        var hold = cell.Inner();
        hold.Run(async () =>
        {
            await hold.Wait(item.Settings.showTime);
            if (!item.Anchor.Object.ActiveInHierarchy || MakeNode(item) is not { } node)
                return;
            KVMsgSys.SendMsg(KVMsgType.UI_CLICK, item.Anchor.Object);
            node.OpenFor(hold);
        });
        if (item.Settings.addDragThreshold)
            Steady(hold);
        return hold;
    }

    static void Steady(Scope hold)
    {
        var threshold = QXDragThresholdMgr.instance;
        var start = Time.Real;
        hold.EveryFrame(() =>
            threshold.setDragThreshold((int)(threshold.getInitDragThreshold() * (1 + Math.Min(1, (Time.Real - start) / SteadyTime)))));
        hold.Token.Register(threshold.reset);
    }
}
