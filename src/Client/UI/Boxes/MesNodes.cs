/*
 * Gives message boxes a place in the navigation queue while MesMgr decides which one is seen.
 * Entering a node passes its item to MesMgr; the item's answer then closes the node through Leave.
 * Button actions are wrapped by Then in the constructors.
 */
namespace Client.UI;

/// <summary>The place of a message box in the navigation. The caller's actions run a frame after the press.</summary>
public abstract class MesNode : ZRUIQueueBaseNode
{
    protected MesNode() : base(EZRUIQueueStageType.NONE, EZRUIQueueNodeType.ADDITION) => IsNews = true;

    public sealed override bool IsCanRollBackQuit => false;
    public sealed override bool isOnlyUINode => false;
    /// <summary>
    /// Turns false once the item is answered or discarded, so a finished question no longer counts
    /// as enabled.
    /// </summary>
    public sealed override bool isEnable => !Item.isDone;

    protected abstract _IMesItem Item { get; }

    public sealed override void EnterNode() => MesMgr.instance.showMes(Item);

    /// <summary>A box stays until it has its answer, wherever the player goes.</summary>
    public sealed override void QuitNode() { }

    /// <summary>
    /// The back key goes through the item, whose back action in turn closes this node.
    /// </summary>
    public sealed override void onCannotEscBack() => Item.closeMes();

    /// <summary>
    /// Only builds the delegate; nothing runs before the press. The node is closed first, so the
    /// caller's action finds it already gone from its place.
    /// </summary>
    protected Action Then(Action? chosen) => () =>
    {
        Leave();
        QXTask.doInNextUpdate(chosen);
    };

    protected void Leave() => ZRGUIQueueMgr.instance.forceCloseNode(this);
}

public sealed class GUIAddQueueWndMes_OneBtnNode : MesNode
{
    public GUIAddQueueWndMes_OneBtnNode(string mes, string btnTxt, Action? clickDelegate) =>
        Item = new MesItem_OneBtn(mes, btnTxt, Then(clickDelegate));

    protected override _IMesItem Item { get; }
}

public sealed class GUIAddQueueWndMes_TwoBtnNode : MesNode
{
    /// <summary>
    /// Leave + cancelDelegate runs both in one call: the back key's action follows at once, not a
    /// frame later. If it is null, just Leave remains.
    /// </summary>
    public GUIAddQueueWndMes_TwoBtnNode(
        string mes, string leftBtnTxt, Action? clickLeftBtnDelegate, string rightBtnTxt, Action? clickRightBtnDelegate,
        Action? cancelDelegate = null) =>
        Item = new MesItem_TwoBtn(
            mes, leftBtnTxt, Then(clickLeftBtnDelegate), rightBtnTxt, Then(clickRightBtnDelegate), Leave + cancelDelegate);

    protected override _IMesItem Item { get; }
}

public sealed class GUIAddQueueWndMes_TwoBtnExNode : MesNode
{
    /// <summary>
    /// Close button and back key only leave the node; no action of the caller runs.
    /// </summary>
    public GUIAddQueueWndMes_TwoBtnExNode(
        string mes, string leftBtnTxt, Action? clickLeftBtnDelegate, string rightBtnTxt, Action? clickRightBtnDelegate) =>
        Item = new MesItem_TwoBtnEx(mes, leftBtnTxt, Then(clickLeftBtnDelegate), rightBtnTxt, Then(clickRightBtnDelegate), Leave);

    protected override _IMesItem Item { get; }
}
