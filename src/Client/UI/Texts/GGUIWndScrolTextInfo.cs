namespace Client.UI;

public sealed class GGUIMonoScrolTextInfo : _A_GGUI_BasicUIWndMono
{
    public Label txtInfoOne, txtInfoTwo;
    public UIRect transViewportArea;

    /// <summary>A text that fits stands in the middle instead of at the left.</summary>
    public bool isCentered;

    /// <summary>Between the end of the text and its next beginning, in seconds.</summary>
    public float fShowSpace = 1;

    /// <summary>Units a second.</summary>
    public float fMoveSpeed = 100;
}

/// <summary>A text of one line, which goes round for ever if it is too long for its box.</summary>
[Window]
public sealed partial class GGUIWndScrolTextInfo : _A_GGUI_SubWnd<GGUIMonoScrolTextInfo>
{
    RunningLabel _one = null!, _two = null!;

    float Gap => wnd.fShowSpace * wnd.fMoveSpeed;

    public void setShowData(string text)
    {
        _one.Put(text, 0);
        _two.Put(text, _one.Right + Gap);
        Move(0);
    }

    protected override void _onWndInitDone()
    {
        _one = new(wnd.txtInfoOne, wnd.transViewportArea);
        _two = new(wnd.txtInfoTwo, wnd.transViewportArea);
    }

    protected override void _onShowWnd() => scope.EveryFrame(() => Move(wnd.fMoveSpeed * (float)Time.Delta));

    void Move(float way)
    {
        // Asked each time: the box gets its width only when the window is laid out.
        var isLong = _one.Width > wnd.transViewportArea.Width;
        wnd.txtInfoTwo.Object.Active = isLong;
        var rest = wnd.isCentered ? (wnd.transViewportArea.Width - _one.Width) / 2 : 0;
        _two.Left = isLong ? _two.Left - way : rest + _one.Width + Gap;
        _one.Left = isLong ? _one.Left - way : rest;
        if (_one.Right < 0)
            _one.Left = _two.Right + Gap;
        if (_two.Right < 0)
            _two.Left = _one.Right + Gap;
    }
}
