/*
 * Shows the city as a root view of the queue, through one shared node that is made on first use of
 * its instance.
 */
namespace Client.UI;

/// <summary>The city, where every way back ends.</summary>
public sealed class GQueueMainNodeDefault()
    : ZRUIQueueBaseNode(EZRUIQueueStageType.MAIN, EZRUIQueueNodeType.MAIN)
{
    static readonly Static<GQueueMainNodeDefault> s_instance = new(static () => new());

    public static GQueueMainNodeDefault instance => s_instance.Value;

    public override ENodeUIView nodeUIView => ENodeUIView.CITY;
    public override bool isRootNode => true;
    /// <summary>
    /// With false, GoBack calls onCannotEscBack instead of removing the node; the forceClose
    /// methods don't ask this.
    /// </summary>
    public override bool IsCanRollBackQuit => false;
    public override bool NeedEnterLastNode => true;
    public override bool isOnlyUINode => false;
    public override bool isQuitBattleStayNode => true;

    public override void EnterNode() => _ = GStageMain.instance.Show(EMainUIView.CITY);
    public override void QuitNode() { }
}
