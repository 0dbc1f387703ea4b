/*
 * Draws a red dot whose number comes either straight from showRedTipNum or from a badge, which is
 * read again when it is set, when the window is shown and at each change message.
 */
namespace Client.UI;

public sealed class GGUIMonoCommonRedTip : _A_GGUI_BasicUIWndMono
{
    public SceneObject rectRedTip;
    public Label textRedTipNum;
}

/// <summary>A red dot with a number. Given a badge, it follows that.</summary>
[Window]
public sealed partial class ZRGGUIWndCommonRedTip : _A_GGUI_SubWnd<GGUIMonoCommonRedTip>
{
    public _ARedTipNode? redTip
    {
        get;
        set
        {
            field = value;
            refresh();
        }
    }

    public void showRedTipNum(long num)
    {
        wnd.rectRedTip.Active = num >= 1;
        wnd.textRedTipNum.Text = $"{num}";
    }

    protected override void _onShowWnd() => refresh();

    [Listen(WinMsgType.ON_RED_TIP_CHANGE)]
    void refresh()
    {
        // Without a badge the last number stays; a badge that needn't show counts as 0, which
        // hides the dot.
        if (redTip != null)
            showRedTipNum(redTip.needShow() ? redTip.getCount() : 0);
    }
}
