using static Client.Features.Banquets.GGUIWndDinnerUtil;

namespace Client.Features.Banquets;

public abstract class GuestGameMono : _A_GGUI_BasicUIWndMono
{
    /// <summary>Seen until the game begins.</summary>
    public List<SceneObject> hideGoList = [];

    public SceneObject txtStartGameGo;
    public Label txtStartGameTime;

    /// <summary>Played at each count.</summary>
    public ClipPlayer anim;

    public float startShowGameCountDownTimes = 3;
    public int startGameCountDownTimes = 3;
}

/// <summary>Base of the games of guests. They have no back key, so every way that one can end leads out of it.</summary>
public abstract class GuestGameWnd<T>(EKVUIWndLayer layer) : _A_GGUI_Wnd<T>(layer) where T : GuestGameMono
{
    Scope? _play;
    bool _hasBanquetEnded;

    public bool gameEnd { get; protected set; }

    protected long DinnerId { get; set; }

    protected abstract void Prepare();

    /// <summary>Asks the server.</summary>
    protected abstract Task<bool> Begin();

    /// <summary>Ends with <see cref="gameEnd"/> set.</summary>
    protected abstract Task Play(Scope play);

    /// <summary>Tells the server, whose answer leads to the result.</summary>
    protected abstract Task<bool> Finish();

    /// <summary>The result has been seen, and the banquet goes on.</summary>
    protected virtual void OnLeft() { }

    protected override void _onShowWndQX()
    {
        _play = scope.Inner();
        gameEnd = false;
        _hasBanquetEnded = false;
        wnd.txtStartGameGo.Active = false;
        wnd.hideGoList.ShowIf(true);
        scope.TakeEyes();
        On(WinMsgType.ON_RET_DINNER_JOIN_GAME_SETTLE, told => ShowResult((Common_DinnerGameData)told[0]!));
        On(WinMsgType.ON_DINNER_DEl, told => OnBanquetEnded((GS2GC_022_052_OnDinnerDel)told[0]!));
        Dinners.GameRefused += OnUnpaid;
        Prepare();
        var play = _play;
        play.Run(() => Start(play));
    }

    protected override void _onHideWndQX()
    {
        Dinners.GameRefused -= OnUnpaid;
        gameEnd = false;
    }

    async Task Start(Scope play)
    {
        // The seat is paid for, so one refusal ends neither its game nor what that has brought.
        if (!await play.Of(Begin()) && !await play.Of(Begin()))
        {
            Leave();
            return;
        }
        await play.Wait(wnd.startShowGameCountDownTimes);
        wnd.txtStartGameGo.Active = true;
        for (var count = wnd.startGameCountDownTimes; count > 0; count--)
        {
            wnd.txtStartGameTime.Text = $"{count}";
            wnd.anim.Play();
            await play.Wait(1);
        }
        wnd.txtStartGameGo.Active = false;
        wnd.hideGoList.ShowIf(false);
        await Play(play);
        if (!await play.Of(Finish()) && !await play.Of(Finish()))
            OnUnpaid();
    }

    void ShowResult(Common_DinnerGameData result) => new GQueueAddNodeDinnerGameReward(result.gameType, result, Leave).Open();

    /// <summary>What the game has brought comes after it, with all that still waits.</summary>
    void OnUnpaid()
    {
        Leave();
        Dinners.ReqJoinGameSettleList();
    }

    void Leave()
    {
        if (Node is not { } node)
            return;
        Nav.forceCloseNode(node);
        if (_hasBanquetEnded)
            doUIRollBackToDinnerMain();
        else
            OnLeft();
    }

    void OnBanquetEnded(GS2GC_022_052_OnDinnerDel end)
    {
        if (end.id != DinnerId)
            return;
        _hasBanquetEnded = true;
        if (gameEnd)
        {
            CenterTip.Show("#1_dinner_end_tip");
            return;
        }
        gameEnd = true;
        _play?.End();
        TellEnded(end.hasJoinGameSettle ? () => Dinners.reqDinnerJoinGameSettle_022_006(end.id) : Leave);
    }
}
