namespace Client.UI;

/// <summary>What a cell, a bar or a tab's page does with the thing that it stands for.</summary>
public interface IShows<in T>
{
    void Show(T data);
}

/// <summary>A cell that has more to do when it is chosen than to switch its frame on.</summary>
public interface IShowsSelection
{
    void setSelected(bool isSelect);
}

/// <summary>Base of cells that keep their thing, for their buttons.</summary>
public abstract class ListCell<T, TMono>(TMono wnd) : _A_GGUI_GridItem_SWnd<TMono>(wnd), IShows<T> where TMono : _TKVCNVMonoGridItem
{
    public T Data { get; private set; } = default!;

    void IShows<T>.Show(T data)
    {
        Data = data;
        Show(data);
    }

    protected abstract void Show(T data);
}
