namespace Client.UI;

/// <summary>Hears the clicks on its object for the windows. Of several in one frame the first counts.</summary>
public sealed class KVCNVEventTriggerListener : Behaviour, IPointerClick
{
    static readonly Static<Last> s_last = new(static () => new());

    public event Action? Clicked;

    public static KVCNVEventTriggerListener Get(SceneObject target) =>
        target.Get<KVCNVEventTriggerListener>() ?? target.Add<KVCNVEventTriggerListener>();

    void IPointerClick.OnClick(PointerEvent pointer)
    {
        if (s_last.Value.ClickFrame == Time.Frame)
            return;
        s_last.Value.ClickFrame = Time.Frame;
        KVMsgSys.SendMsg(KVMsgType.UI_CLICK, Object);
        Clicked?.Invoke();
    }

    sealed class Last
    {
        public long ClickFrame = -1;
    }
}
