namespace Client.UI;

/// <summary>A cell of a list. It shows other data as the list moves.</summary>
public abstract class _AKVGUIBaseListItem<T> : KVGUIBaseMouseStatWnd
{
    protected _AKVGUIBaseListItem() : base(new Rect()) => KVGUIWndPrintActionDelegate += OnPain;

    public _AKVGUIBaseListWnd<T>? _parent { get; internal set; }

    /// <summary>Its place among those that are seen, from the left and from the top.</summary>
    public int _rowIdx { get; internal set; }
    public int _lineIdx { get; internal set; }

    /// <summary>-1 without a list.</summary>
    public int dataIndex => _parent?.getShowItemIndex(_rowIdx, _lineIdx) ?? -1;

    public T? getData() => _parent == null ? default : _parent.getShowData(dataIndex);

    public void OnPain(KVGUIBaseWnd wnd)
    {
        if (_parent != null)
            _painData(_parent.getShowData(dataIndex));
    }

    public void initItem() => initItem(getData());

    /// <summary>It has other data from now on.</summary>
    protected abstract void initItem(T? data);

    protected abstract void _painData(T data);
}
