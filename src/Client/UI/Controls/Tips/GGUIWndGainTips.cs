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
    /// <summary>Each shows its line and tells after how many seconds the next may follow.</summary>
    readonly Queue<Func<float>> _waiting = [];

    /// <summary>Lines to be used again, by what they are copies of.</summary>
    readonly Dictionary<GGUIMonoTip, Stack<Window>> _free = [];

    bool _isShowing;

    public void showTip(string? str) => Add(wnd => wnd.monoStrTip, static mono => new GGUIWndStrTip(mono), line => line.setTipData(str ?? ""));
    public void showFitTip(string? str) => Add(wnd => wnd.monoFitStrTip, static mono => new GGUIWndStrTip(mono), line => line.setTipData(str ?? ""));
    public void showTipLeft(string? str) => Add(wnd => wnd.monoStrTipLeft, static mono => new GGUIWndStrTip(mono), line => line.setTipData(str ?? ""));

    public void showTip(string? str, long value) =>
        Add(wnd => wnd.monoStrNumTip, static mono => new GGUIWndStrNumTip(mono), line => line.setTipData(str ?? "", value));

    public void showTip(GSpriteIndex? icon, long value) =>
        Add(wnd => wnd.monoIconNumTip, static mono => new GGUIWndIconNumTip(mono), line => line.setTipData(icon, value));

    public void showTip(GSpriteIndex? icon, string? value) =>
        Add(wnd => wnd.monoIconNumTip, static mono => new GGUIWndIconNumTip(mono), line => line.setTipData(icon, value ?? ""));

    /// <param name="leftStr">The key of a text.</param>
    public void showTip(GSpriteIndex? icon, string leftStr, long value) =>
        Add(wnd => wnd.monoStrIconNumTip, static mono => new GGUIWndStrIconNumTip(mono), line => line.setTipData(icon, leftStr, value));

    /// <summary>What is seen already stays its time.</summary>
    public void clear() => _waiting.Clear();

    protected override void _onShowWndQX() => Begin();

    protected override void _onDiscard()
    {
        _waiting.Clear();
        _free.Clear();
    }

    void Add<TWnd, TMono>(Func<GGUIMonoGainTips, TMono?> part, Func<TMono, TWnd> make, Action<TWnd> fill)
        where TWnd : GGUIWndTip<TMono> where TMono : GGUIMonoTip
    {
        _waiting.Enqueue(() => part(wnd) is { } template ? Show(template, make, fill) : 0);
        Begin();
    }

    void Begin()
    {
        if (_isShowing || _waiting.Count == 0 || scope.IsEnded)
            return;
        _isShowing = true;
        scope.Run(async () =>
        {
            try
            {
                await scope.NextFrame();
                while (_waiting.TryDequeue(out var show))
                    await scope.Wait(show());
            }
            finally
            {
                _isShowing = false;
            }
        });
    }

    float Show<TWnd, TMono>(TMono template, Func<TMono, TWnd> make, Action<TWnd> fill) where TWnd : GGUIWndTip<TMono> where TMono : GGUIMonoTip
    {
        if (!_free.TryGetValue(template, out var free))
            _free[template] = free = new();
        var line = free.TryPop(out var old) ? (TWnd)old : Own(() => make(template.Object.Clone(wnd.goTipParent).Get<TMono>()!));
        fill(line);
        KVCommon.moveTransformToLast(line.rectTransform);
        _ = line.showWnd();
        line.playShowAnim();
        scope.Run(async () =>
        {
            await scope.Wait(line.disableTime);
            line.resetWnd();
            free.Push(line);
        });
        return line.spaceTime;
    }
}
