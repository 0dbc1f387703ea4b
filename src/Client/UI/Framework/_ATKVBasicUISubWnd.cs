namespace Client.UI;

/// <summary>The logic of a part of a window: it neither loads nor destroys the object that it stands for.</summary>
public abstract class _ATKVBasicUISubWnd<T> : Window where T : _AKVBasicUIWndMono
{
    protected _ATKVBasicUISubWnd(T wnd) : base(isPart: true)
    {
        this.wnd = wnd;
        Open(wnd);
    }

    public T wnd { get; }
    public SceneObject go => wnd.Object;
    public UIRect rectTransform => wnd.Rect;

    public override void discard() => Close();

    protected sealed override void Drop() => Close();
}
