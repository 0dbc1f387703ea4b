/*
 * Serves the waves of the dinner's game: after a countdown, Serve takes the current wave from
 * Dinners.openDinnerDinnerGameInfo, counts it as done, starts Send and waits before the next. Send
 * keeps each wave in _waves while it runs, which is how a drag on a dish finds its wave.
 * TDDinnerOpenGameMono must have handed itself over by the end of the countdown, or the loop ends
 * at once. Leaving the scene ends the scope in which all this runs.
 */
using System.Numerics;
using static Client.Features.Banquets.GGUIWndDinnerUtil;

namespace Client.Features.Banquets;

/// <summary>The long table down which the dishes come, a wave at a time.</summary>
[View(ETDSceneType.DINNER_SINGLE_OPEN_GAME)]
public sealed partial class GTDAddSceneSingleDinnerOpenGame : _A_CmnLoadAdditionMainTDScene
{
    const int CountdownSeconds = 3;

    readonly DinnerOpenGameDishMgr _dishes = new();
    /// <summary>
    /// The waves whose start hasn't finished. exchangeDishPos finds them by name prefix, and the
    /// underscore in it keeps wave 1 from answering for wave 12.
    /// </summary>
    readonly List<DinnerOpenGameWaveObj> _waves = [];
    TDDinnerOpenGameMono? _config;
    Scope? _serving;

    public void setGameConfig(TDDinnerOpenGameMono config) => _config = config;

    /// <param name="goName">Of a dish; it begins with the number of its wave.</param>
    public void exchangeDishPos(string goName) =>
        _waves.Find(one => goName.StartsWith($"{one.wave}_", StringComparison.Ordinal))?.exchangeDishPos();

    protected override _IDefaultInputDealer getSceneInputerDealer(TDSceneRefObj row) => new DragInputDealer(row);

    protected override void onSwitchEnterScene()
    {
        // The callback holds this local, not _serving, so a countdown left from an earlier visit
        // meets its own ended scope, and Serve sends nothing.
        var serving = new Scope();
        _serving = serving;
        GUIAddSceneCountDownTime.instance.EnterScene((long)Time.Real + CountdownSeconds, CountdownSeconds, () =>
            serving.Run(() => Serve(serving)));
    }

    protected override void onSwitchQuitScene() => _serving?.End();
    protected override void onBeforeDiscardTDScene() => _serving?.End();

    async Task Serve(Scope serving)
    {
        var game = Dinners.openDinnerDinnerGameInfo;
        while (!serving.IsEnded
            && _config.Exists()
            && game is { status: EDinnerOpenGameStatus.DOING, isAllDone: false }
            && game.getCurWaveInfo() is { IsServed: false } wave)
        {
            // Both marks are set before the wait: at doneWave 0 wave 1 is taken, doneWave becomes
            // 1, and the next pass asks for wave 2.
            wave.IsServed = true;
            game.doneWave++;
            serving.Run(() => Send(new(wave, _config, _dishes, serving.Inner())));
            await serving.Wait(_config.IntervalTimeMs / 1000.0);
        }
    }

    async Task Send(DinnerOpenGameWaveObj wave)
    {
        _waves.Add(wave);
        try
        {
            await wave.start();
        }
        finally
        {
            // Also reached when start throws, so a failed wave doesn't stay behind to catch drags.
            _waves.Remove(wave);
        }
    }
}

/// <summary>How a scene serves. Trays set out from its own origin, to either side.</summary>
[TemplateComponent]
public sealed class TDDinnerOpenGameMono : Behaviour
{
    [Field] public GActorIndex? dishBase, meatDish, wineDish;
    [Field] public int IntervalTimeMs, moveTimeMs, exchangeTimeMs, scaleTimeMs, swapAudioId;

    /// <summary>Of the right tray; the left one's are mirrored.</summary>
    [Field] public Vector3 startPos, endPos;

    [Field] public Vector3 startScale = Vector3.One, endScale = Vector3.One;

    public GActorIndex? getDishActorIndex(EDinnerOpenGameServeContentType type) => type switch
    {
        EDinnerOpenGameServeContentType.MEAT => meatDish,
        EDinnerOpenGameServeContentType.WINE => wineDish,
        _ => null
    };

    protected override void OnCreate() => GTDAddSceneSingleDinnerOpenGame.instance.setGameConfig(this);
}

/// <summary>A drag to either side swaps the dishes of a wave, once.</summary>
[TemplateComponent]
public sealed class GTDMonoDinnerOpenGameDishClicker : _ATDDragMono
{
    /// <summary>In pixels.</summary>
    [Field] public float m_fDragMinDisX = 12;

    /// <summary>
    /// Null outside a drag and after a swap. From 100 with the default 12, an x of 112 does
    /// nothing, while 113 or 87 swaps; further movement is ignored until the next drag starts.
    /// </summary>
    float? _beginX;

    protected override void _onDragStart(SceneObject? go, TouchInfo touchInfo, float pressToDragTime) => _beginX = touchInfo.curPos.X;
    protected override void _onDragEnd(SceneObject? go, TouchInfo touchInfo) => _beginX = null;

    protected override void _onDrag(SceneObject? go, Vector2 delta, TouchInfo touchInfo)
    {
        if (_beginX is not { } begin || Math.Abs(touchInfo.curPos.X - begin) <= m_fDragMinDisX)
            return;
        _beginX = null;
        GTDAddSceneSingleDinnerOpenGame.instance.exchangeDishPos(Object.Name);
    }
}
