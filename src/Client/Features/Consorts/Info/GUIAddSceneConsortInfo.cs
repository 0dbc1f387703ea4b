using Client.Features.City;

namespace Client.Features.Consorts;

/// <summary>A consort's window with a figure of its own, for all ways to it that don't lead through the hall.</summary>
[Page(EMainUIView.CONSORT_ROOM, typeof(GGUIWndConsortBodyShow), typeof(GGUIWndConsortInfo), typeof(GGUIWndResBar))]
public sealed partial class GUIAddSceneConsortInfo : _A_AdditionMainUIScene
{
    [JumpTarget(EMainNodeEffectOp.CONSORT_INFO)]
    internal static void Open(long consortId)
    {
        if (PlayerConsortComponent.instance.getConsortInfo(consortId) is { } consort)
            new GQueueMainNodeConsortInfoBody(consort).Open();
    }
}

/// <summary>
/// Base of the nodes of a consort's window. The player comes back to whom they left, who may be another than they came for.
/// </summary>
public abstract class ConsortInfoNode(ConsortInfo consort, bool isShow)
    : ScreenNode(EZRUIQueueStageType.MAIN, EZRUIQueueNodeType.MAIN, EZRUIQueueUIViewType.NONE)
{
    public override bool isOnlyUINode => false;

    public override void Fill() => GGUIWndConsortInfo.instance.setShowParam(consort, isShow);

    public override Task doQuitNode()
    {
        consort = GGUIWndConsortInfo.instance.getCurConsortInfo() ?? consort;
        isShow = true;
        return base.doQuitNode();
    }
}

/// <summary>Opens the window over the hall.</summary>
/// <param name="isShow">False leaves the figure to the hall.</param>
public sealed class GQueueMainNodeConsortInfo(ConsortInfo consortInfo, bool isShow) : ConsortInfoNode(consortInfo, isShow)
{
    public override ENodeUIView nodeUIView => ENodeUIView.CONSORT_INFO;

    protected override IScreen Screen => GGUIWndConsortInfo.instance;

    public override void onRollBackQuit() => GGUIWndConsortInfo.instance.onDoUIRollBack();
}

public sealed class GQueueMainNodeConsortInfoBody(ConsortInfo consortInfo) : ConsortInfoNode(consortInfo, isShow: true)
{
    public override bool NeedEnterLastNode => true;

    protected override IScreen Screen => GUIAddSceneConsortInfo.instance;
}
