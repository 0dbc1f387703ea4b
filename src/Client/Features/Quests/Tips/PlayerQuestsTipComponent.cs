namespace Client.Features.Quests;

/// <param name="priority">A higher one shows first.</param>
public sealed record QuestsTip(string str, int priority, GSpriteIndex? icon) : IComparable<QuestsTip>
{
    public int CompareTo(QuestsTip? other) => (other?.priority ?? int.MinValue).CompareTo(priority);
}

/// <summary>Shows the tips of reached achievements one after another, when the player has an eye for them.</summary>
[PlayerComponent(EPlayerCompType.QUESTS_TIPS, "questsTipComp")]
public sealed partial class PlayerQuestsTipComponent : _AZRBasicPlayerComponent
{
    const double Interval = 2.8;

    readonly List<QuestsTip> _ready = [], _delayed = [];
    bool _isShowing, _isPaused;

    /// <summary>Whether tips may show. Setting it shows none yet.</summary>
    public bool isCanShowTip { get; set; }

    /// <param name="isImmediately">Otherwise it waits for the end of the next pause.</param>
    public void showTip(string str, int priority, bool isImmediately, GSpriteIndex? icon = null)
    {
        (isImmediately && !_isPaused ? _ready : _delayed).Add(new(str, priority, icon));
        checkAndShowTip();
    }

    public void checkAndShowTip()
    {
        if (_ready.Count == 0 || _isShowing || !isCanShowTip)
            return;
        _isShowing = true;
        scope.Run(async () =>
        {
            await Moments.instance.Lull(scope);
            using var tips = scope.Inner();
            tips.HoldEyes(ERank.REMARK);
            while (_ready.Min() is { } tip)
            {
                _ready.Remove(tip);
                GUIAddSceneQuestsTips.instance.showTip(tip);
                await scope.Wait(Interval);
                await Moments.instance.Calm(scope);
            }
            GUIAddSceneQuestsTips.instance.quitScene();
            _isShowing = false;
        });
    }

    public void openPauseShowTip()
    {
        _isPaused = true;
        _delayed.AddRange(_ready);
        _ready.Clear();
    }

    public void closePauseShowTip()
    {
        _isPaused = false;
        showDelayTip();
    }

    [Listen(WinMsgType.ON_MOMENT)]
    static void OnMoment(bool isOn)
    {
        if (!isOn)
            PlayerPlotQuestsComponent.instance._onQuestsStateRefresh();
    }

    void showDelayTip()
    {
        _ready.AddRange(_delayed);
        _delayed.Clear();
        checkAndShowTip();
    }
}
