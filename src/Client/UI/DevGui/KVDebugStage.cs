/*
 * Writes the log over the game in red. ShowLog enters the stage and subscribes Append to
 * Log.Written; Append forms the line and brings it to KVDebugWnd.appendInfo on the main thread,
 * where it is put before the text already there. The window is made by KVDebugWnd.init, which the
 * stage calls from _init, and lines that arrive earlier are dropped. Dispose ends the
 * subscription.
 */
namespace Client.UI;

public enum EKVDebugWnd { NONE, WND }

/// <summary>Shows the log over the game.</summary>
public sealed class KVDebugStage() : _AKVBaseGuiStage(0), IDisposable
{
    static readonly Static<KVDebugStage> s_instance = new(static () => new());

    readonly MainThread _main = World.Current.Main;

    public static KVDebugStage instance => s_instance.Value;

    /// <summary>Enters the stage, and writes all that is logged from now on into its window.</summary>
    public void ShowLog()
    {
        enterStage();
        Log.Written += Append;
    }

    public void Dispose() => Log.Written -= Append;

    protected override void _init()
    {
        // Has to come before the next line, as instance is null until init has made the window.
        KVDebugWnd.init();
        regWnd(EKVDebugWnd.WND, KVDebugWnd.instance!);
        alwaysTop = true;
    }

    protected override void _onEnterStage() => KVDebugWnd.instance!.show();
    protected override void _onQuitStage() { }

    void Append(LogLevel level, string text)
    {
        var line = $"KVLog - [ {level} ] {text}";
        // The window is touched only on the main thread; a line logged on another one is posted
        // there, so it may appear a little later.
        if (_main.IsCurrent)
            KVDebugWnd.appendInfo(line);
        else
            _main.Post(() => KVDebugWnd.appendInfo(line));
    }
}

/// <summary>Red lines over the whole screen, the newest first. The pointer goes through it.</summary>
public sealed class KVDebugWnd : KVGUIBaseWnd
{
    const int MostLetters = 10240;

    static readonly Static<KVDebugWnd> s_instance = new(static () => new());

    readonly KVGUIBaseLabel _label = new(KVGUIWndPositionStyle.Fill(), "", new Color(1, 0, 0))
    {
        textAlign = (HorizontalAlign.Left, VerticalAlign.Top),
    };

    KVDebugWnd() : base(KVGUIWndPositionStyle.Fill())
    {
        disable();
        _label.disable();
        KVGUIRegChildWnd(_label, false);
    }

    /// <summary>
    /// Looks without making the window, which lets appendInfo pass over lines while there is none.
    /// </summary>
    public static KVDebugWnd? instance => s_instance.Exists ? s_instance.Value : null;

    public string outputTxt
    {
        get => _label.text;
        set
        {
            _label.text = value;
            if (value == "")
                _label.hide();
            else
                _label.show();
        }
    }

    public static void init() => _ = s_instance.Value;

    public static void appendInfo(string str)
    {
        if (instance is not { } wnd)
            return;
        // The new line stands in front, so the cut takes the oldest letters: with 10240 shown, a
        // line of 20 and its break push out the last 21.
        var text = $"{str}\n{wnd.outputTxt}";
        wnd.outputTxt = text.Length > MostLetters ? text[..MostLetters] : text;
    }
}
