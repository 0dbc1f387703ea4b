using System.Numerics;

namespace Client.UI;

/// <summary>Something that is dragged from one window of the developers' interface to another.</summary>
public abstract class _AKVGUIDragItemInfo
{
    /// <summary>What kind of thing it is, and what kind of place it comes from, by numbers of the windows' own.</summary>
    public abstract int getDragItemType();
    public abstract int getDragSrcType();

    /// <summary>From the pointer to the upper left corner of the window that is dragged.</summary>
    internal protected abstract Vector2 _getDragWndDeltaPos();

    /// <summary>What is seen under the pointer; null for the window it comes from.</summary>
    internal protected abstract KVGUIBaseWnd? _createDragWnd();

    /// <summary>It was let go, wherever that was.</summary>
    internal protected abstract void _onDrop();

    /// <summary>Before that, if no window took it.</summary>
    internal protected abstract void _onDropNoReceiver();
}

/// <summary>Stands in where a window is dragged that has nothing to give.</summary>
public sealed class KVGUIEmptyDragItemInfo : _AKVGUIDragItemInfo
{
    public override int getDragItemType() => 0;
    public override int getDragSrcType() => 0;
    internal protected override Vector2 _getDragWndDeltaPos() => Vector2.Zero;
    internal protected override KVGUIBaseWnd? _createDragWnd() => null;
    internal protected override void _onDrop() { }
    internal protected override void _onDropNoReceiver() { }
}
