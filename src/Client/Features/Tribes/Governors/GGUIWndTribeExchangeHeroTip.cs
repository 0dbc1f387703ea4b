/*
 * Asks whether a governor should really be moved, with both levies to compare. setInfo writes the
 * texts and amounts and keeps the two actions; either button passes its action to Answer, which
 * closes the window and then runs it.
 */
namespace Client.Features.Tribes;

[Binding("gui/game_gui.qpk", "win_tribe_levy_replace_hero")]
public sealed class GGUIMonoTribeExchangeHeroTip : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnConfirm, btnCancel;
    public Label txtExchangeTip, txtProfitTip;
    public GGUIMonoLevyRates monoCurSpeeds, monoExchangeSpeeds;
    public Color increaseColor = new(0, 1, 0, 1), reduceColor = new(1, 0, 0, 1), normalColor = Color.White;
}

/// <summary>Before a governor is moved: what he levies where he is, and what he would where he goes.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndTribeExchangeHeroTip : _A_GGUI_Wnd<GGUIMonoTribeExchangeHeroTip>
{
    Action? _onConfirm, _onCancel;

    [Node("GQueueAddNodeTribeExchangeHeroTip", Type = EZRUIQueueNodeType.MAIN)]
    public void setInfo(string exchangeTip, string profitTip, Levy current, Levy exchanged, Action? onConfirm, Action? onCancel)
    {
        wnd.txtExchangeTip.Text = exchangeTip;
        wnd.txtProfitTip.Text = profitTip;
        _onConfirm = onConfirm;
        _onCancel = onCancel;
        wnd.monoCurSpeeds.Show(current);
        // Each kind is coloured by itself: gold going from 50 to 65 takes increaseColor, while
        // food going from 40 to 30 beside it takes reduceColor.
        wnd.monoExchangeSpeeds.Write(type => ZRGCommon.addColorForRichText(
            Text("#1_tribe_per_minute", exchanged[type].ToLargeString()),
            exchanged[type].CompareTo(current[type]) switch { < 0 => wnd.reduceColor, 0 => wnd.normalColor, _ => wnd.increaseColor }));
    }

    protected override void _onHideWndQX()
    {
        // The actions hold on to the window that asked, so they are let go when this one hides.
        _onConfirm = null;
        _onCancel = null;
    }
    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.forceCloseNode(Node);

    [Click] void btnConfirm() => Answer(_onConfirm);
    [Click] void btnCancel() => Answer(_onCancel);

    void Answer(Action? answer)
    {
        // The action came in as an argument, read before the window closes. Hiding clears the
        // fields, so reading them after this line could find null and lose the answer.
        _doQuitNode();
        answer?.Invoke();
    }
}
