namespace Client.UI;

public enum EZRUIQueueNodeType { NONE, MAIN, ADDITION, SUB, NOTICE }

public enum EZRUIQueueStageType { NONE, MAIN, BATTLE, PREPARE, BATTLE_PRELAYOUT, MOB_LAYOUT_EDITOR }

/// <summary>The area of the game that a node belongs to; an area can be left as a whole.</summary>
public enum EZRUIQueueUIViewType { NONE, MAIN, ALLIANCE, DINNER, VISIT }

/// <summary>Base of the game's nodes.</summary>
public abstract class _AZRUIQueueBaseNode(
    EZRUIQueueStageType stage, EZRUIQueueNodeType type, EZRUIQueueUIViewType view = EZRUIQueueUIViewType.NONE)
    : _AKVQueueBaseNode((int)type, (int)stage)
{
    public EZRUIQueueStageType stageEType => stage;
    public EZRUIQueueNodeType nodeEType => type;
    public EZRUIQueueUIViewType nodeUIViewType => view;

    /// <summary>What conditions and the tutorial compare with.</summary>
    public virtual ENodeUIView nodeUIView => ENodeUIView.NONE;

    /// <summary>Leaving a battle may stop here.</summary>
    public virtual bool isQuitBattleStayNode => false;

    /// <summary>Nothing of the 3D world is seen behind it.</summary>
    public abstract bool isOnlyUINode { get; }

    /// <summary>The game itself has the word, so no guide speaks.</summary>
    public virtual bool IsStory => false;

    /// <summary>What stood before it is entered again after it.</summary>
    public abstract bool NeedEnterLastNode { get; }

    public override bool IsMainViewNode => NeedEnterLastNode;

    /// <summary>Behind a full view that shows nothing of it the 3D world isn't drawn.</summary>
    public override void PreEnterNode()
    {
        if (IsMainViewNode)
            ZRGUIQueueMgr.instance.ShowWorld(!isOnlyUINode);
    }

    public override void AfterEnterNode() =>
        KVCommonTaskController.CommonActionAddNextFrameLaterTask(static () => WinMsg.SendMsg(WinMsgType.TRIGGER_TUTORIAL_START));

    public override string ToString() => base.ToString()
        + Describe(isQuitBattleStayNode, " // 本节点是否可作为退出战斗的停止节点")
        + Describe(isOnlyUINode, " // 本节点是否一个纯粹的UI节点，如果是则将关闭主摄像头")
        + Describe(NeedEnterLastNode, " // 在回退本节点的操作时，是否需要使用该节点之前的进入行为处理。同时本变量也表示本节点是否需要处理进入作为根视图节点")
        + Describe(IsMainViewNode, " // 是否主要视图的节点，如主界面或者各全视图界面，默认与NeedEnterLastNode一致");
}

/// <summary>A node as most are: the back key quits it, and it stays until then.</summary>
public abstract class ZRUIQueueBaseNode(
    EZRUIQueueStageType stage, EZRUIQueueNodeType type, EZRUIQueueUIViewType view = EZRUIQueueUIViewType.NONE)
    : _AZRUIQueueBaseNode(stage, type, view)
{
    public override bool IsCanRollBackQuit => true;
    public override bool NeedAutoRemove => false;
    public override bool NeedEnterLastNode => false;
    public override bool isOnlyUINode => true;
    public override bool isEnable => Reason == null;

    public abstract void QuitNode();

    public override Task doQuitNode()
    {
        QuitNode();
        return Task.CompletedTask;
    }
}
