using System.Numerics;
using static Client.Features.Banquets.GGUIWndDinnerUtil;

namespace Client.Features.Banquets;

/// <summary>A cup; in ml.</summary>
public sealed class DinnerGamePourWineData
{
    public int scaleNum = 17, wineCupCapacity = 30;

    public bool IsFilledBy(double amount) => amount >= scaleNum && amount <= wineCupCapacity;
}

[Binding("gui/game_gui.qpk", "win_dinner_pour_wine")]
public sealed class GGUIMonoDinnerGamePourWine : GuestGameMono
{
    public GGUIMonoCommonBodyTdShow monoTdShow;
    public SceneObject btnPourWine, goOverflow;
    public List<SceneObject> showGoList = [];
    public List<DinnerGamePourWineData> DinnerGamePourWineDatas = [];

    /// <summary>The wine and the mark are measured from the bottom of the cup, and the stream from the spout, where its top is.</summary>
    public UIRect cupDeep, wine, scaleLine, bottle, stream;

    public Label textScaleNum, txtPoured;

    // In seconds: how long the button is held until it pours, the least pour, the wine's fall, and from the end to the result.
    public float pourTime, pourMinTime = 1, wineDropSpeed = 1, wineBottleEndAnimTime = 1;

    /// <summary>In ml a second.</summary>
    public float pourSpeed = 20;

    public float tiltDegrees = 50;
    public long pourAudioId;
}

/// <summary>Wine is poured while the button is held, once. It has to reach the mark and stay in the cup.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndDinnerGamePourWine : GuestGameWnd<GGUIMonoDinnerGamePourWine>
{
    const float TiltSeconds = 0.2f;

    [Part] GGUIWndCommonBodyTdShow monoTdShow;
    DinnerGamePourWineData _cup = new();
    Vector2 _spout;
    bool _isHeld, _wasReleased, _isFilled;

    [Node("GQueueMainNodeDinnerGamePourWine", View = EZRUIQueueUIViewType.DINNER, IsCanRollBackQuit = false)]
    public void setInfo(long dinnerId) => DinnerId = dinnerId;

    protected override void _onWndInitDoneQX()
    {
        _spout = wnd.stream.AnchoredPosition;
        OnPress(wnd.btnPourWine, (isDown, _) =>
        {
            _isHeld = isDown;
            _wasReleased |= !isDown;
        });
    }

    protected override void Prepare()
    {
        _cup = wnd.DinnerGamePourWineDatas is [_, ..] cups ? cups[Random.Shared.Next(cups.Count)] : new();
        wnd.textScaleNum.Text = $"{_cup.scaleNum}ml";
        wnd.scaleLine.AnchoredPosition = wnd.scaleLine.AnchoredPosition with
        {
            Y = wnd.cupDeep.Height * _cup.scaleNum / _cup.wineCupCapacity,
        };
        wnd.showGoList.ShowIf(false);
        Fill(0);
        Flow(0, 0);
        monoTdShow.showWndByMonoConfig();
    }

    protected override Task<bool> Begin() => Dinners.ReqStartPourWine(DinnerId);
    protected override Task<bool> Finish() => Dinners.ReqEndPourWine(DinnerId, _isFilled);

    protected override async Task Play(Scope play)
    {
        _isHeld = false;
        wnd.showGoList.ShowIf(true);
        do
        {
            Tilt(0);
            await play.Until(() => _isHeld);
            _wasReleased = false;
            Tilt(wnd.tiltDegrees);
            await play.Wait(wnd.pourTime);
        }
        while (_wasReleased);
        PlayerAudioMgr.instance.playClip(wnd.pourAudioId);

        // What has left the bottle is in the cup a fall later.
        double start = Time.Real, poured = 0;
        while ((!_wasReleased || poured < wnd.pourMinTime) && InCup() <= _cup.wineCupCapacity)
        {
            await play.NextFrame();
            poured = Time.Real - start;
            Flow(0, poured / wnd.wineDropSpeed);
            Fill(InCup());
        }

        gameEnd = true;
        Tilt(0);
        Tween.Value((float)InCup(), (float)poured * wnd.pourSpeed, wnd.wineDropSpeed, amount => Fill(amount)).With(Ease.Linear).In(play);
        Tween.Value(0, 1, wnd.wineDropSpeed, fallen => Flow(fallen, fallen + poured / wnd.wineDropSpeed)).With(Ease.Linear).In(play);
        _isFilled = _cup.IsFilledBy(poured * wnd.pourSpeed);
        await play.Wait(wnd.wineBottleEndAnimTime);

        double InCup() => Math.Max(0, poured - wnd.wineDropSpeed) * wnd.pourSpeed;
    }

    protected override void OnLeft() => QXTask.doInNextUpdate(static () => WinMsg.SendMsg(WinMsgType.ON_RET_DINNER_GAME_POURWINE_BUBBLING));

    /// <summary>What is in the air, as parts of the way down: from the last drop to the first.</summary>
    void Flow(double last, double first)
    {
        Stretch(wnd.stream, Math.Min(1, first) - last);
        wnd.stream.AnchoredPosition = _spout - Vector2.UnitY * (float)last * wnd.stream.Height;
    }

    static void Stretch(UIRect liquid, double share) => liquid.LocalScale = new Vector3(1, (float)Math.Min(1, share), 1);
    void Tilt(float degrees) =>
        Tween.Turn(wnd.bottle, Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(degrees)), TiltSeconds).In(scope);

    void Fill(double amount)
    {
        Stretch(wnd.wine, amount / _cup.wineCupCapacity);
        wnd.txtPoured.Text = $"{(int)amount}ml";
        wnd.goOverflow.Active = amount > _cup.wineCupCapacity;
    }
}
