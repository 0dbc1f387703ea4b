/*
 * Runs the music game of a guest: circles appear in waves at places that don't overlap, and
 * tapping one before its ring has closed counts as a note. GuestGameWnd drives it by calling
 * Prepare, Begin, Play and Finish in this order. Prepare cuts the scene into free cells; Play
 * looks up the current stage and spawns its circles, each of which holds a cell until it is
 * hidden. A hit goes to the server, and the totals shown are those of its answer.
 */
using System.Numerics;
using static Client.Features.Banquets.GGUIWndDinnerUtil;

namespace Client.Features.Banquets;

/// <summary>Where the middle of one circle may lie.</summary>
public sealed record DinnerGameMusicCube(float minX, float maxX, float minY, float maxY)
{
    /// <summary>Those of an area around the origin, row by row.</summary>
    public static List<DinnerGameMusicCube> Of(Vector2 area, Vector2 circle, float interval)
    {
        // A cell must hold a circle with the interval on both sides. An area of 1000 by 600 with
        // circles of 180 and an interval of 10 gives 5 columns and 3 rows of 200 by 200, and the
        // first middle lies between -410 and -400 in X. An area smaller than one cell gives an
        // empty list.
        var (columns, rows) = ((int)(area.X / (circle.X + 2 * interval)), (int)(area.Y / (circle.Y + 2 * interval)));
        var cell = area / new Vector2(columns, rows);
        return
        [
            .. Enumerable.Range(0, rows * columns)
                .Select(at => cell * new Vector2(at % columns, at / columns) - area / 2)
                .Select(corner => new DinnerGameMusicCube(
                    corner.X + circle.X / 2,
                    corner.X + cell.X - circle.X / 2 - interval,
                    corner.Y + circle.Y / 2,
                    corner.Y + cell.Y - circle.Y / 2 - interval)),
        ];
    }

    public Vector2 AnyPlace() =>
        new(float.Lerp(minX, maxX, Random.Shared.NextSingle()), float.Lerp(minY, maxY, Random.Shared.NextSingle()));
}

[Binding("gui/game_gui.qpk", "win_dinner_music_main")]
public sealed class GGUIMonoDinnerGameMusic : GuestGameMono
{
    public GGUIMonoCommonBodyTdShow monoTdShow;
    public GGUIMonoDinnerGameMusicItem monoCircle;
    public UIRect circleParent, sfxParent;
    public float interval, gameSceneWidth, gameSceneHeight, circleWidth, circleHeight;
    public Label txtScore, txtSureCount;
    public long sfxRefId;

    /// <summary>Sounds; each hit plays the next.</summary>
    public List<long> tune = [];
}

/// <summary>Circles come in waves and close in. Each that is tapped in time is a note, which the server counts.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndDinnerGameMusic : GuestGameWnd<GGUIMonoDinnerGameMusic>
{
    const float FinaleSeconds = 1.2f;

    readonly List<GGUIWndDinnerGameMusicItem> _circles = [];
    [Part] GGUIWndCommonBodyTdShow monoTdShow;
    List<DinnerGameMusicCube> _freeCells = [];
    int _notes;

    [Node("GQueueMainNodeDinnerGameMusic", View = EZRUIQueueUIViewType.DINNER, IsCanRollBackQuit = false)]
    public void setInfo(long dinnerId) => DinnerId = dinnerId;

    protected override void Prepare()
    {
        _notes = 0;
        wnd.txtScore.Text = "0";
        wnd.txtSureCount.Text = "0";
        // Laid out anew for each game, since DestroyAll skips the callback that gives a cell back.
        _freeCells = DinnerGameMusicCube.Of(
            new(wnd.gameSceneWidth, wnd.gameSceneHeight),
            new(wnd.circleWidth, wnd.circleHeight),
            wnd.interval);
        monoTdShow.showWndByMonoConfig();
    }

    protected override Task<bool> Begin() => Dinners.ReqStartPlayMusic(DinnerId);
    protected override Task<bool> Finish() => Dinners.ReqEndPlayMusic(DinnerId);

    protected override async Task Play(Scope play)
    {
        var start = Time.Real;
        var last = (DinnerGameMusicRefObj?)null;
        // Removes the circles when the play is broken off in the middle of the loop.
        using (play.Token.Register(_circles.DestroyAll))
            while (last != Refs.dinnerGameMusicRefCore.refList.LastOrDefault() && last is not { count: 0 })
            {
                await play.NextFrame();
                // The same row can be found for many frames, and the test against last spawns it
                // once. The table's last row, or one with a count of 0, ends the loop as soon as
                // its time comes; an empty table ends it at once.
                if (Refs.getDinnerMusciStage((long)(Time.Real - start)) is { } stage && stage != last)
                {
                    last = stage;
                    Spawn(stage);
                }
            }

        // From here the end of the banquet no longer breaks the play off; the base then only shows
        // a tip, and Finish is still sent.
        gameEnd = true;
        _circles.DestroyAll();
        play.playUISfx(wnd.sfxRefId, wnd.sfxParent);
        await play.Wait(FinaleSeconds);
    }

    [Listen(WinMsgType.ON_RET_DINNER_GAME_MUSIC_PLAY)]
    void OnCounted(GS2GC_022_032_RetPlayMusic totals)
    {
        wnd.txtScore.Text = $"{totals.dinnerCoin}";
        wnd.txtSureCount.Text = $"{totals.rightTimes}";
    }

    void Spawn(DinnerGameMusicRefObj stage)
    {
        // A wave comes whole or not at all: 4 circles with 3 free cells give none.
        for (var left = stage.count <= _freeCells.Count ? stage.count : 0; left > 0; left--)
        {
            var cell = _freeCells[Random.Shared.Next(_freeCells.Count)];
            var circle = Own(() => new GGUIWndDinnerGameMusicItem(wnd.monoCircle.CopyTo(wnd.circleParent, "circle")));
            _freeCells.Remove(cell);
            _circles.Add(circle);
            circle.setInfo(cell.AnyPlace(), stage.circle_hide_time / 1000f, Hit, () =>
            {
                _freeCells.Add(cell);
                _circles.Remove(circle);
                Destroy(circle);
            });
        }
    }

    void Hit()
    {
        Dinners.ReqPlayMusic(DinnerId);
        // The tune starts over after its last sound: with 5 in it, the sixth hit plays the first
        // again. For an empty one the remainder would divide by zero.
        if (wnd.tune.Count > 0)
            PlayerAudioMgr.instance.playClip(wnd.tune[_notes++ % wnd.tune.Count]);
    }
}

public sealed class GGUIMonoDinnerGameMusicItem : _A_GGUI_BasicUIWndMono
{
    public UIRect rectCircle, sfxParent;
    public SceneObject btnClick;
    public float circleScale = 2;
    public long sfxRefId;
}

/// <summary>A note, until its ring has closed on it.</summary>
[Window]
public sealed partial class GGUIWndDinnerGameMusicItem : _A_GGUI_SubWnd<GGUIMonoDinnerGameMusicItem>
{
    const float BurstSeconds = 0.9f;

    Tween? _closing;
    Action? _onClickItem, _onHideItem;

    public void setInfo(Vector2 place, float seconds, Action onClickItem, Action onHideItem)
    {
        rectTransform.AnchoredPosition = place;
        wnd.rectCircle.LocalScale = new(wnd.circleScale);
        _onClickItem = onClickItem;
        _onHideItem = onHideItem;
        _closing = Tween.Scale(wnd.rectCircle, Vector3.One, seconds).With(Ease.Linear).OnComplete(onHideItem).In(scope);
    }

    [Click]
    void btnClick()
    {
        // A ring that has closed or was tapped before no longer counts, so a circle gives one hit
        // at most.
        if (_closing is not { IsAlive: true })
            return;
        _closing.Kill();
        wnd.btnClick.Active = false;
        _onClickItem?.Invoke();
        scope.playUISfx(wnd.sfxRefId, wnd.sfxParent);
        scope.Every(BurstSeconds, _onHideItem!);
    }
}
