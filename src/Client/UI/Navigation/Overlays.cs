namespace Client.UI;

/// <summary>
/// What lies open over a window without a node of its own, such as a list that has folded down. The back key closes the latest
/// of them before it closes the window.
/// </summary>
public sealed class Overlays : PTBSingleton<Overlays>
{
    readonly List<Overlay> _all = [];

    static ZRGUIQueueMgr Queue => ZRGUIQueueMgr.instance;

    /// <returns>Whether there was one.</returns>
    public bool GoBack()
    {
        _all.RemoveAll(static one => !one.IsOpen);
        if (!Queue.canRollBack() || _all.FindLast(static one => one.IsInFront) is not { } front)
            return false;
        front.Close();
        return true;
    }

    internal void Add(Scope life, Action close, Func<bool>? isOpen)
    {
        _all.RemoveAll(one => one.Close == close || !one.IsOpen);
        _all.Add(new(life, close, isOpen, Queue._lastNode));
    }

    /// <param name="Under">What has opened since lies over it.</param>
    sealed record Overlay(Scope Life, Action Close, Func<bool>? Asked, _AZRUIQueueBaseNode? Under)
    {
        public bool IsOpen => !Life.IsEnded && Asked?.Invoke() != false;
        public bool IsInFront => Under == Queue._lastNode || !Queue.Nodes.Contains(Under);
    }
}

public static class OverlayWays
{
    /// <summary>From now on the back key closes it, before the window that it lies over.</summary>
    /// <param name="isOpen">For what may close before the scope ends.</param>
    public static void TakeBackKey(this Scope life, Action close, Func<bool>? isOpen = null) => Overlays.instance.Add(life, close, isOpen);

    /// <summary>From now on Enter and the space bar press the button while a tap would reach it.</summary>
    public static void TakeNextKey(this Scope life, SceneObject button) => life.EveryFrame(() =>
    {
        var input = World.Current.Input;
        var events = UIRoot.Current.Events;
        if ((input.WentDown(Key.Enter) || input.WentDown(Key.Space)) && events.Focus == null && events.IsOpenToTaps(button))
            events.Click(button);
    });
}
