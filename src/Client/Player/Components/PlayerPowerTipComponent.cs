namespace Client.Player;

/// <summary>The player's power before and after a change.</summary>
public sealed record PlayerPowerTip(long origValue, long curValue);

/// <summary>Shows the player each change of the own power, when there is time for it.</summary>
[PlayerComponent(EPlayerCompType.PLAYER_POWER_TIP, "powerTipComp", EPlayerCompType.BASIC_INFO)]
public sealed partial class PlayerPowerTipComponent : _AZRBasicPlayerComponent
{
    readonly Queue<PlayerPowerTip> _waiting = [], _delayed = [];
    bool _isShowing, _isPaused;

    /// <summary>False until the city stands, and while something else has the stage. See <see cref="checkAndShowTip"/>.</summary>
    public bool isCanShowTip { get; set; }

    public void showTip(long origValue, long curValue)
    {
        (_isPaused ? _delayed : _waiting).Enqueue(new PlayerPowerTip(origValue, curValue));
        checkAndShowTip();
    }

    /// <summary>Shows what waits, from the next frame on.</summary>
    public void checkAndShowTip()
    {
        if (_waiting.Count == 0 || _isShowing || !isCanShowTip)
            return;
        _isShowing = true;
        scope.Run(async () =>
        {
            await scope.NextFrame();
            ShowNext();
        });
    }

    /// <summary>Keeps the tips for later, while something greater is shown.</summary>
    public void openPauseShowTip()
    {
        if (!isCanShowTip)
            return;
        _isPaused = true;
        Move(_waiting, _delayed);
    }

    public void closePauseShowTip()
    {
        if (!isCanShowTip)
            return;
        _isPaused = false;
        Move(_delayed, _waiting);
        checkAndShowTip();
    }

    protected override void _dealInit()
    {
        ZRPlayer.instance.playerInfo.onPlayerParamChanged += (param, old, now) =>
        {
            if (param == EPlayerParam.NATION_POWER)
                showTip(old, now);
        };
        setInitDone();
    }

    protected override void _discard()
    {
        _waiting.Clear();
        _delayed.Clear();
    }

    void ShowNext()
    {
        if (_waiting.TryDequeue(out var tip))
            Draw(tip, ShowNext);
        else
            _isShowing = false;
    }

    static partial void Draw(PlayerPowerTip tip, Action done);

    static void Move(Queue<PlayerPowerTip> from, Queue<PlayerPowerTip> to)
    {
        while (from.TryDequeue(out var tip))
            to.Enqueue(tip);
    }
}
