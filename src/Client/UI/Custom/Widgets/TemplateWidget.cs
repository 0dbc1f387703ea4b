namespace Client.UI;

/// <summary>
/// Base of the components that keep a piece of a template current by themselves. Whatever has happened in a frame,
/// they look once, in the next.
/// </summary>
public abstract class TemplateWidget : Behaviour
{
    protected static readonly WinMsgType[] PlayerChanges = [WinMsgType.CUSTOM_RELOAD];

    bool _needCheck;

    /// <summary>The messages at which it looks again while it is seen.</summary>
    protected virtual WinMsgType[] Follows => [];

    /// <summary>It is seen, and something may have changed.</summary>
    protected abstract void Refresh();

    /// <summary>It is no longer seen.</summary>
    protected virtual void Release() { }

    protected override void OnEnable()
    {
        foreach (var message in Follows)
            WinMsg.RegisterMsg(message, Hear);
        CheckSoon();
    }

    protected override void OnDisable()
    {
        foreach (var message in Follows)
            WinMsg.UnregisterMsg(message, Hear);
        CheckSoon();
    }

    protected override void OnDestroy() => _check();

    protected void CheckSoon()
    {
        if (!_needCheck)
            QXTask.doInNextUpdate(_check);
        _needCheck = true;
    }

    void Hear(object?[] arguments) => CheckSoon();

    void _check()
    {
        if (!_needCheck)
            return;
        _needCheck = false;
        if (IsRunning)
            Refresh();
        else
            Release();
    }
}
