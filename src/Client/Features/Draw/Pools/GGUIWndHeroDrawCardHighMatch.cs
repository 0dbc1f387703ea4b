namespace Client.Features.Draw;

[Binding("gui/game_gui.qpk", "win_draw_card_high_match")]
public sealed class GGUIMonoHeroDrawCardHighMatch : GGUIMonoHeroDrawCardMatch
{
    public Label highMatchTip;
}

/// <summary>The pool that is open at times. Its end is told in a box once, and never in the middle of a reveal.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndHeroDrawCardHighMatch : GGUIWndHeroDrawCardMatch<GGUIMonoHeroDrawCardHighMatch>
{
    bool _isOpen, _hasToldEnd;

    public override EHeroDrawCardMatch drawCardMatch => EHeroDrawCardMatch.HIGH;

    protected override void _onShowWndQX()
    {
        base._onShowWndQX();
        _hasToldEnd = false;
        _updateHeroRollLeftTime();
        scope.EveryFrame(Watch);
    }

    protected override void _onDrawCardEnd()
    {
        base._onDrawCardEnd();
        TellEnd();
    }

    [Listen(WinMsgType.ON_HERO_ROLL_LEFR_TIME_CHANGE)]
    void _updateHeroRollLeftTime()
    {
        Draws.CountDown(wnd.highMatchTip);
        _isOpen = Draws.canMatchHigh;
        TellEnd();
    }

    /// <summary>The label can't tell of the end, for it is out of the way during a reveal.</summary>
    void Watch()
    {
        if (!_isOpen || Draws.canMatchHigh)
            return;
        _isOpen = false;
        if (!TellEnd())
            CenterTip.Show("#1_draw_card_high_match_end");
    }

    bool TellEnd()
    {
        if (Draws.canMatchHigh || !IsCanClick || _hasToldEnd)
            return false;
        Draws.checkMatchType();
        return _hasToldEnd = true;
    }
}
