/*
 * Queues lines about gains and lets them rise one at a time, with a pause between their starts.
 * The showTip methods only put a TipData in _waiting through Add; while the window is shown,
 * _showTipAndCheckShowNext runs every frame, takes the head and shows it through Next with the
 * pool for its type. _rising records what has been started, so that Yield can take it back and
 * queue the unread part again. _telling stays open from the first Add until a frame finds both
 * collections empty.
 */
namespace Client.UI;

[Binding("gui/game_gui.qpk", "gain_tips")]
public sealed class GGUIMonoGainTips : _A_GGUI_BasicUIWndMono
{
    public SceneObject goTipParent;
    public GGUIMonoStrTip? monoStrTip;

    /// <summary>As wide as its text.</summary>
    public GGUIMonoStrTip? monoFitStrTip;
    public GGUIMonoStrNumTip? monoStrNumTip;
    public GGUIMonoIconNumTip? monoIconNumTip;
    public GGUIMonoStrIconNumTip? monoStrIconNumTip;
    public GGUIMonoStrTip? monoStrTipLeft;
}

/// <summary>Lines that tell what the player has got. They rise one after another, however many come at once.</summary>
[Window(EKVUIWndLayer.TOP)]
public sealed partial class GGUIWndGainTips : _A_GGUI_Wnd<GGUIMonoGainTips>
{
    readonly Queue<TipData> _waiting = [];
    /// <summary>
    /// Read is halfway through the life of the tip and Ends is its end, both on the clock of
    /// Time.Real. TakeBack empties the whole pool of the tip, not just this one.
    /// </summary>
    readonly List<(TipData Tip, double Read, double Ends, Action TakeBack)> _rising = [];

    [Part] FloatingTips<GGUIWndStrTip> monoStrTip, monoFitStrTip, monoStrTipLeft;
    [Part] FloatingTips<GGUIWndStrNumTip> monoStrNumTip;
    [Part] FloatingTips<GGUIWndIconNumTip> monoIconNumTip;
    [Part] FloatingTips<GGUIWndStrIconNumTip> monoStrIconNumTip;

    double _nextAt;

    /// <summary>Lasts while there is anything to tell. What is to come next waits for it.</summary>
    Scope? _telling;

    /// <summary>
    /// Looks at the head alone: while a moment covers its time, those behind it wait too, and the
    /// order is kept.
    /// </summary>
    TipData? NextDue => _waiting.TryPeek(out var next) && !Moments.instance.Covers(next.time) ? next : null;

    enum TipType { STR, STR_AND_NUM, ICON_AND_NUM, ICON_AND_STR, STR_ICON_AND_STR, FIT_STR, STR_LEFT }

    public void showTip(string? str) => Add(TipType.STR, str);
    public void showFitTip(string? str) => Add(TipType.FIT_STR, str);
    public void showTipLeft(string? str) => Add(TipType.STR_LEFT, str);
    public void showTip(string? str, long value) => Add(TipType.STR_AND_NUM, str, value);
    public void showTip(GSpriteIndex? icon, long value) => Add(TipType.ICON_AND_NUM, null, value, icon);
    public void showTip(GSpriteIndex? icon, string? value) => Add(TipType.ICON_AND_STR, value, 0, icon);

    /// <param name="leftStr">The key of a text.</param>
    public void showTip(GSpriteIndex? icon, string leftStr, long value) => Add(TipType.STR_ICON_AND_STR, leftStr, value, icon);

    /// <summary>What is seen already stays its time.</summary>
    public void clear() => _waiting.Clear();

    protected override void _onShowWndQX() => scope.EveryFrame(_showTipAndCheckShowNext);

    protected override void _onDiscard()
    {
        clear();
        _rising.Clear();
        Rest();
    }

    void Add(TipType type, string? str, long value = 0, GSpriteIndex? icon = null)
    {
        _waiting.Enqueue(new TipData(type, str ?? "", value, icon, Time.Real));
        if (_telling != null)
            return;
        _telling = new();
        // The condition turns false while the head is covered and nothing rises, though _telling
        // itself stays open.
        _telling.HoldEyes(ERank.GAIN, () => isShow && (_rising.Count > 0 || NextDue != null));
    }

    void Rest()
    {
        _telling?.End();
        _telling = null;
    }

    void _showTipAndCheckShowNext()
    {
        // Drops only the records; FloatingTips takes the tips themselves back by its own end
        // times.
        _rising.RemoveAll(static one => one.Ends <= Time.Real);
        if (_waiting.Count == 0 && _rising.Count == 0)
        {
            Rest();
            return;
        }
        if (Time.Real < _nextAt || NextDue is not { } tip)
            return;
        _waiting.Dequeue();
        switch (tip.tipType)
        {
            case TipType.STR_AND_NUM:
                Next(tip, monoStrNumTip, wnd.monoStrNumTip)?.setTipData(tip.str, tip.val);
                break;
            case TipType.ICON_AND_NUM:
                Next(tip, monoIconNumTip, wnd.monoIconNumTip)?.setTipData(tip.icon, tip.val);
                break;
            case TipType.ICON_AND_STR:
                Next(tip, monoIconNumTip, wnd.monoIconNumTip)?.setTipData(tip.icon, tip.str);
                break;
            case TipType.STR_ICON_AND_STR:
                Next(tip, monoStrIconNumTip, wnd.monoStrIconNumTip)?.setTipData(tip.icon, tip.str, tip.val);
                break;
            case TipType.FIT_STR:
                Next(tip, monoFitStrTip, wnd.monoFitStrTip)?.setTipData(tip.str);
                break;
            case TipType.STR_LEFT:
                Next(tip, monoStrTipLeft, wnd.monoStrTipLeft)?.setTipData(tip.str);
                break;
            default:
                Next(tip, monoStrTip, wnd.monoStrTip)?.setTipData(tip.str);
                break;
        }
    }

    TTip? Next<TTip>(TipData tip, FloatingTips<TTip> lines, GGUIMonoTip? look) where TTip : Window, IFloatingTip
    {
        // With the default 0.2 and 1.5 seconds of the binding, a tip started at 10.0 lets the next
        // one start at 10.2, counts as read from 10.75 and ends at 11.5. Without a binding both
        // times are 0, so the next frame may go on.
        _nextAt = Time.Real + (look?.spaceTime ?? 0);
        var lasts = look?.disableTime ?? 0;
        _rising.Add((tip, Time.Real + lasts / 2, Time.Real + lasts, lines.pushAllBackItem));
        return lines.Show();
    }

    /// <summary>Makes way for a moment: what rises is taken back. What nobody can have read yet comes again, before the rest.</summary>
    [Listen(WinMsgType.ON_MOMENT)]
    void Yield(bool isOn)
    {
        if (!isOn || !Moments.instance.IsOpening)
            return;
        // Tips of one kind share a pool, so the first call takes all of them back and later ones
        // find it empty.
        _rising.ForEach(static one => one.TakeBack());
        // Built as a list before both sources are cleared. A TipData keeps its time, so NextDue
        // judges a repeated line by when it was added, not by when it rose.
        List<TipData> all = [.. _rising.Where(static one => one.Read > Time.Real).Select(static one => one.Tip), .. _waiting];
        _rising.Clear();
        _waiting.Clear();
        all.ForEach(_waiting.Enqueue);
    }

    readonly record struct TipData(TipType tipType, string str, long val, GSpriteIndex? icon, double time);
}
