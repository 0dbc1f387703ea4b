namespace Client.UI;

[Binding("gui/game_gui.qpk", "center_tips")]
public sealed class GGUIMonoCenterTips : _A_GGUI_BasicUIWndMono
{
    /// <summary>Where others put lines of their own.</summary>
    public SceneObject parentGo;
    public GGUIMonoCenterTipsTxtInfo txtInfoObj;
}

/// <summary>What went wrong on this side, without a code from the server.</summary>
public enum EPTBErrorType
{
    /// <summary>Nobody knows what.</summary>
    NOKNOW_ERR = 4,
}

public sealed class GGUIMonoCenterTipsTxtInfo : _A_GGUI_BasicUIWndMono
{
    public ClipPlayer anim;
    public Label text;

    /// <summary>After how many seconds a line goes back to its pool.</summary>
    public float disableTime = 1.5f;
}

[Window(EKVUIWndLayer.TOP)]
public sealed partial class GGUIWndCenterTips : _A_GGUI_Wnd<GGUIMonoCenterTips>
{
    [Part("txtInfoObj")] GGUIWndCenterTipItem? _line;

    Scope? _held;

    public void showTextInfo(string info)
    {
        _held?.End();
        _ = showWnd();
        _line?.showInfo(info);
    }

    public void showErrorInfo(EPTBErrorType type) => showTextInfo(Text($"#0_error_type_{type}"));

    protected override void _onShowWndQX() => scope.HoldEyes(ERank.REMARK, () => _line?.IsSeen == true);

    /// <summary>
    /// Makes way for a moment. What could hardly be read comes again after it, unless there is news, or a guide that tells what to do.
    /// </summary>
    [Listen(WinMsgType.ON_MOMENT)]
    void Yield(bool isOn)
    {
        if (!isOn || !Moments.instance.IsOpening || _line?.IsSeen != true)
            return;
        var text = _line.wnd.text.Text;
        var isRead = _line.IsRead;
        _line.hideTip();
        if (!isRead)
            _held = Moments.instance.AfterMoment(scope, () =>
            {
                if (!Moments.instance.Has(ERank.GUIDE))
                    showTextInfo(text);
            });
    }
}

/// <summary>A line that appears and fades by its clip. A long one stays longer.</summary>
[Window]
public sealed partial class GGUIWndCenterTipItem : _A_GGUI_SubWnd<GGUIMonoCenterTipsTxtInfo>
{
    /// <summary>The width of what can be read while the clip lasts.</summary>
    const float OneGlance = 720;

    /// <summary>Seconds of the clip, which a long line slows down.</summary>
    const float ReadTime = 1;

    public bool IsSeen => wnd.anim?.IsPlaying == true;
    public bool IsRead => wnd.anim?.State("")?.Time >= ReadTime;

    public void showInfo(string text)
    {
        wnd.text.Text = text;
        wnd.anim?.Play(speed: MathF.Min(1, OneGlance / wnd.text.PreferredSize().X));
        _ = showWnd();
        rectTransform.LocalScale = new(1);
    }

    public void hideTip()
    {
        wnd.anim?.Stop();
        rectTransform.LocalScale = default;
    }
}
