namespace Client.UI;

/// <summary>The place of a message box in the navigation. The caller's actions run a frame after the press.</summary>
public abstract class MesNode() : ZRUIQueueBaseNode(EZRUIQueueStageType.NONE, EZRUIQueueNodeType.ADDITION)
{
    bool _isDone;

    public sealed override bool IsCanRollBackQuit => false;
    public sealed override bool isOnlyUINode => false;
    public sealed override bool isEnable => !_isDone;

    protected abstract _IMesItem Item { get; }

    public sealed override void EnterNode() => MesMgr.instance.showMes(Item);

    /// <summary>A box stays until it has its answer, wherever the player goes.</summary>
    public sealed override void QuitNode() { }

    protected Action Then(Action? chosen) => () =>
    {
        Leave();
        QXTask.doInNextUpdate(chosen);
    };

    protected void Leave()
    {
        _isDone = true;
        ZRGUIQueueMgr.instance.forceCloseNode(this);
    }
}

public sealed class GUIAddQueueWndMes_OneBtnNode : MesNode
{
    readonly MesItem_OneBtn _item;

    public GUIAddQueueWndMes_OneBtnNode(string mes, string btnTxt, Action? clickDelegate) => _item = new(mes, btnTxt, Then(clickDelegate));

    protected override _IMesItem Item => _item;

    public override void onCannotEscBack() => _item.closeMes();
}

public sealed class GUIAddQueueWndMes_TwoBtnNode : MesNode
{
    readonly MesItem_TwoBtn _item;
    readonly Action? _cancel;

    public GUIAddQueueWndMes_TwoBtnNode(
        string mes, string leftBtnTxt, Action? clickLeftBtnDelegate, string rightBtnTxt, Action? clickRightBtnDelegate, Action? cancelDelegate = null)
    {
        _item = new(mes, leftBtnTxt, Then(clickLeftBtnDelegate), rightBtnTxt, Then(clickRightBtnDelegate));
        _cancel = cancelDelegate;
    }

    protected override _IMesItem Item => _item;

    public override void onCannotEscBack()
    {
        Leave();
        _item.closeMes(_cancel);
    }
}

public sealed class GUIAddQueueWndMes_TwoBtnExNode : MesNode
{
    readonly MesItem_TwoBtnEx _item;

    public GUIAddQueueWndMes_TwoBtnExNode(
        string mes, string leftBtnTxt, Action? clickLeftBtnDelegate, string rightBtnTxt, Action? clickRightBtnDelegate) =>
        _item = new(mes, leftBtnTxt, Then(clickLeftBtnDelegate), rightBtnTxt, Then(clickRightBtnDelegate), Leave);

    protected override _IMesItem Item => _item;

    public override void onCannotEscBack() => _item.closeMes(Leave);
}
