/*
 * Binds Click to the button once and drops clicks that come before _readyAt; after discard it
 * stays bound, with nothing to run.
 */
namespace Client.UI;

/// <summary>Lets a button rest after each click.</summary>
public sealed class CDButton
{
    readonly float _cdTime;
    Action? _action;
    double _readyAt;

    /// <param name="cdTime">In real seconds.</param>
    public CDButton(SceneObject? btn, Action? onClickAction, float cdTime)
    {
        _action = onClickAction;
        _cdTime = cdTime;
        KVCNVCommon.combineBtnClick(btn, Click);
    }

    public void discard() => _action = null;

    void Click()
    {
        if (Time.Real < _readyAt)
            return;
        // Set before the action runs, so that the rest holds even if that throws.
        _readyAt = Time.Real + _cdTime;
        _action?.Invoke();
    }
}
