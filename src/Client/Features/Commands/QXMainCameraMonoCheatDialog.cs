/*
 * Draws a cheat console over the whole screen and switches it on and off from the main camera.
 * Draw lays everything out anew each time and sends commands to CheatMgr, whose answers a
 * CheatOutput collects while the dialog is open. changeCheatState is the one place that flips the
 * state, for the keys as well as for the close button, and it turns the game's input off and on
 * with it.
 */
using Client.Features.Commands;

namespace Client.App;

/// <summary>The console over everything, also where no window of the game can be opened. The game gets no touches meanwhile.</summary>
public sealed class QXMainCameraMonoCheatDialog : DebugOverlay
{
    // Of a screen as large as the canvas.
    const float FontSize = 34, RowHeight = 120, Gap = 12, ButtonWidth = 170, LabelWidth = 190;

    static readonly Color s_shade = new(0.04f, 0.04f, 0.07f, 0.88f), s_well = new(0.2f, 0.2f, 0.25f);

    readonly CheatOutput _output = new();
    readonly TextEdit _edit = new();
    float _outputHeight, _scrolled;

    public void setCheatState(bool state)
    {
        _output.Listen(state);
        // Each opening starts with an empty output; closing keeps the lines but stops listening.
        if (state)
            _output.Clear();
    }

    protected override void Draw(DebugGui gui)
    {
        var screen = World.Current.Device.ScreenSize;
        // The smaller ratio wins, so the layout fits both ways: 2160 x 1440 gives min(2, 1) = 1
        // and a width of 2160 - 24 = 2136.
        var unit = MathF.Min(screen.X / 1080, screen.Y / 1440);
        var width = screen.X / unit - 2 * Gap;
        var y = Gap;
        var style = new DebugTextStyle { Size = FontSize * unit, VerticalAlign = VerticalAlign.Middle };
        gui.HoldMouse();
        gui.Area(new Rect(0, 0, screen.X, screen.Y), s_shade);

        gui.Label(Cell(0, LabelWidth), "作弊命令：", style);
        // Takes what the label and two buttons leave: of a width of 1056, 1056 - 190 - 364 = 502.
        var line = Cell(LabelWidth, width - LabelWidth - 2 * (ButtonWidth + Gap));
        gui.Area(line, s_well);
        gui.Field(line, _edit, style);
        if (gui.Button(Cell(width - 2 * ButtonWidth - Gap, ButtonWidth), "粘贴", style.Size))
            _edit.Set(World.Current.Device.Clipboard);
        if (gui.Button(Cell(width - ButtonWidth, ButtonWidth), "发送", style.Size) || World.Current.Input.WentDown(Key.Enter))
            CheatMgr.instance.dealCheat(_edit.Text);

        y += RowHeight + Gap;
        // Only remembered here and acted on at the end, so the state doesn't change while the rest
        // is still being drawn.
        var closes = gui.Button(Cell(0, width), "关闭作弊窗口", style.Size);

        y += RowHeight + Gap;
        gui.Label(Cell(0, width), "初始化账号（牛逼）：", style);
        if (gui.Button(Cell(width - ButtonWidth, ButtonWidth), "修改", style.Size))
            CheatUtil.instance.cheatInitAccount();

        y += RowHeight;
        gui.Label(Cell(0, width), "========================以下是输出==========================", style with { Align = HorizontalAlign.Center });
        var top = (y + RowHeight) * unit;
        gui.BeginScroll(new Rect(Gap * unit, top, width * unit, screen.Y - top), _outputHeight, ref _scrolled);
        // The height is known only after the text is laid out, so BeginScroll works with the one
        // from the previous drawing.
        _outputHeight = gui.Label(
            new Rect(0, 0, width * unit, 0),
            _output.Text,
            style with
            {
                VerticalAlign = VerticalAlign.Top,
                Wrap = true,
            }).Size.Y;
        gui.EndScroll();

        if (closes)
            Object.Get<QXMainCameraMono>()?.changeCheatState();

        // Reads y at the moment of the call, so each increase of y above moves the cells that
        // follow down a row.
        Rect Cell(float x, float wide) => new((Gap + x) * unit, y * unit, wide * unit, RowHeight * unit);
    }
}

partial class QXMainCameraMono
{
    /// <summary>The console's text dialog is open.</summary>
    public bool cheat { get; private set; }

    public void changeCheatState()
    {
        cheat = !cheat;
        // Both get the same value: the game's input is off exactly while the console is open.
        InputListener.instance.enabled = UIRoot.Current.Events.Enabled = !cheat;
        // Or what is typed here would be written there too.
        UIRoot.Current.Events.Focus = null;
        Switch<QXMainCameraMonoCheatDialog>(cheat);
        Object.Get<QXMainCameraMonoCheatDialog>()?.setCheatState(cheat);
    }

    partial void WatchConsoleKeys()
    {
        var input = World.Current.Input;
        // Escape only closes, and is swallowed so that the game doesn't act on it as well. F4
        // closes an open console for anyone, but opens it only if isWhite is set.
        if (cheat && input.WentDown(Key.Escape))
            input.Swallow(Key.Escape);
        else if (!input.WentDown(Key.F4) || !(cheat || GameSetting.instance.isWhite))
            return;
        changeCheatState();
    }
}
