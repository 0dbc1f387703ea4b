namespace Client.UI;

/// <summary>Writes the time that is left into the label beside it, once a second while it is seen.</summary>
public sealed class DeadlineLabel : Behaviour, IUpdate
{
    Deadline? _deadline;
    Func<double, string> _format = TimeUtil.SecondsToTime_hms;
    string? _key;
    Action? _ended;
    long _written;

    public void Update()
    {
        if (_deadline == null || _deadline.LeftSeconds == _written)
            return;
        Write();
        if (_written == 0)
            _ended?.Invoke();
    }

    internal void Follow(Deadline? deadline, Func<double, string>? format, string? key, Action? ended)
    {
        _deadline = deadline;
        _format = format ?? TimeUtil.SecondsToTime_hms;
        _key = key;
        _ended = ended;
        if (deadline != null)
            Write();
    }

    void Write()
    {
        _written = _deadline!.LeftSeconds;
        var time = _format(_written);
        Object.Get<Label>()?.Text = _key == null ? time : Text(_key, time);
    }
}

public static class DeadlineLabels
{
    /// <summary>Lets the label count down: <c>wnd.txtTime.Show(Deadline.At(info.endTimeMs), TimeUtil.SecondsToTime_dhms)</c>.</summary>
    /// <param name="deadline">Null leaves the label to other texts again.</param>
    /// <param name="format">Takes seconds; "25:01:01" without one.</param>
    /// <param name="key">Of a text that takes the time as its {0}.</param>
    /// <param name="ended">Told when the label comes to 0; not if it begins there.</param>
    public static void Show(
        this Label? label, Deadline? deadline, Func<double, string>? format = null, string? key = null, Action? ended = null) =>
        label.Holder<DeadlineLabel>()?.Follow(deadline, format, key, ended);
}
