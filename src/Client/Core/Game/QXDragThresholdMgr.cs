namespace Client.Core;

/// <summary>How far a press may stray before it is a drag. Windows raise it while a held press shows something.</summary>
public sealed class QXDragThresholdMgr : PTBSingleton<QXDragThresholdMgr>
{
    /// <summary>Pixels; a fortieth of an inch.</summary>
    readonly int _initial = (int)MathF.Ceiling(World.Current.Device.Dpi / 40);

    public void reset() => setDragThreshold(_initial);
    public void setDragThreshold(int value) => UIRoot.Current.Events.DragThreshold = value;
    public int getInitDragThreshold() => _initial;
}
