/*
 * Lets the player name a child, in one dialog for the first name and in another that shows the
 * cost of a change. The shared base draws the child, checks the text on this side and hands a good
 * name to Send, which each dialog points at its own request. setInfo supplies the child, and both
 * the suggestion and the display read it, so it has to run before them.
 */
using Client.Features.Consorts;
using Client.Features.Marriage;

namespace Client.Features.Children;

public abstract class ChildNamingMono : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnRandom, btnSelect;
    public InputField nameInput;
    public GGUIMonoCommonBodyTdShow monoTdShow;
    public Label txtMessage;
}

/// <summary>Base of the dialogs that give a child a name. One that is refused stays in the field.</summary>
public abstract class ChildNaming<T>(EKVUIWndLayer layer) : _A_GGUI_Wnd<T>(layer) where T : ChildNamingMono
{
    GGUIWndCommonBodyTdShow _stage = null!;

    /// <summary>
    /// A blank record until setInfo puts the real one in, so an early read meets no null but no
    /// real child either.
    /// </summary>
    protected ChildInfo Child { get; set; } = new();

    protected abstract Task<bool> Send(string name);

    /// <summary>
    /// Draws by the child's sex, so Child must be set first, and overwrites what stands in the
    /// field.
    /// </summary>
    protected void Suggest() => wnd.nameInput.Text = GRefdataCoreMgr.instance.GetRandomChildName(Child.Sex);

    protected override void BindParts()
    {
        base.BindParts();
        _stage = Own(() => new GGUIWndCommonBodyTdShow(wnd.monoTdShow));
    }

    protected override void _onWndInitDoneQX()
    {
        OnClick(wnd.btnRandom, () =>
        {
            Suggest();
            SceneAnimationObjectMgr.instance.PlayAnimation(EObjType.CHILD, Child.ChildImageInfoRefObj?.train_success_anim_id ?? 0);
        });
        OnClick(wnd.btnSelect, Confirm);
        // Only a change of the text moves the button's state, so Confirm tests for a blank name
        // again.
        wnd.nameInput.Changed += name => KVCNVCommon.setButtonEnable(wnd.btnSelect, !string.IsNullOrWhiteSpace(name));
    }

    protected override void _onShowWndQX()
    {
        wnd.txtMessage.Say(Child.getMessage());
        // Without both records the stage isn't touched.
        if (Child is { ChildPeriodRefObj: { } period, ChildImageInfoRefObj: { } image })
            _stage.showWnd(period.templateIndex, [image.td_show], [image.bg_prefab]);
    }

    void Confirm()
    {
        var name = wnd.nameInput.Text;
        var limit = GRefdataCoreMgr.instance.general?.child_name_limit ?? 0;
        if (string.IsNullOrWhiteSpace(name))
            return;
        if (FaultOf(name, limit) is { } fault)
            CenterTip.Show(fault, limit);
        else
            CloseWhenGood(() => Send(name));
    }

    /// <summary>
    /// Gives the text key of the first rule broken, or null for a good name. The caller shows that
    /// text with the limit as its argument. A name that is both too long and taken is reported as
    /// too long alone.
    /// </summary>
    static string? FaultOf(string name, int limit)
    {
        var judge = CharacterDetermineMgr.instance;
        if (judge.isPlayerNameIllegal(name))
            return "#1_child_name_illegal";
        if (!judge.isSuitableLength(name, 1, limit))
            return "#1_child_name_limit";
        if (name.checkSpecialCharacter())
            return "#1_child_name_illegal";
        // Children and grown-ups are both searched, by exact spelling. The child itself isn't left
        // out, so its present name, with which the change dialog opens, counts as taken.
        var isTaken = PlayerChildComponent.instance.countChild(one => one.Name == name) > 0
            || PlayerAdultComponent.instance.getAdultInfo(one => one.Name == name) != null;
        return isTaken ? "#1_child_name_repeat" : null;
    }
}

[Binding("gui/game_gui.qpk", "win_child_name")]
public sealed class GGUIMonoChildInitName : ChildNamingMono;

[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndInitName : ChildNaming<GGUIMonoChildInitName>
{
    [JumpTarget(EMainNodeEffectOp.WIN_CHILD_NAME)]
    internal static void Open()
    {
        if (GGUIWndChildList.instance.curSelectChildInfo is { } child)
            new GQueueChildInitName(child).Open();
    }

    [Node("GQueueChildInitName", nodeUIView = ENodeUIView.WIN_CHILD_NAME)]
    public void setInfo(ChildInfo childInfo)
    {
        Child = childInfo;
        Suggest();
    }

    protected override Task<bool> Send(string name) => PlayerChildComponent.instance.reqSetName(Child.id, name);
    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.forceCloseNode(Node);

    /// <summary>
    /// Hiding doesn't tell a sent name from a cancelled dialog, so the trigger fires after both.
    /// </summary>
    protected override void _onHideWndQX() =>
        ConsortTutorial.Trigger(
            ETutorialTriggerType.TRIGGER_SET_CHILD_NAME,
            " GGUIWndInitName._onHideWndQX     触发trigger  类型 ETutorialTriggerType.TRIGGER_SET_CHILD_NAME  触发引导到下一步--");
}

[Binding("gui/game_gui.qpk", "win_child_name_change")]
public sealed class GGUIMonoChildChangeName : ChildNamingMono
{
    public Label txtConsume;
}

[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndChangeName : ChildNaming<GGUIMonoChildChangeName>
{
    [Node("GQueueChildChangeName")]
    public void setInfo(ChildInfo childInfo)
    {
        Child = childInfo;
        wnd.nameInput.Text = childInfo.Name;
        wnd.txtConsume.Text = $"{GRefdataCoreMgr.instance.general?.child_name_chg_cost}";
    }

    protected override Task<bool> Send(string name) => PlayerChildComponent.instance.reqChgName(Child.id, name);
}
