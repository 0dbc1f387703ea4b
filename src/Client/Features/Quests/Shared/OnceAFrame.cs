namespace Client.Features.Quests;

/// <summary>Work that many notifications ask for, and that is done once for all of a frame.</summary>
sealed class OnceAFrame
{
    bool _isDue;

    public OnceAFrame(Scope scope, Action work) => scope.EveryFrame(() =>
    {
        if (!_isDue)
            return;
        _isDue = false;
        work();
    });

    public void Ask() => _isDue = true;
}
