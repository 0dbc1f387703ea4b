namespace Client.UI;

[Binding("gui/plat_gui.qpk", "win_reconnecting")]
public sealed class PGUIMonoReconnecting : _A_GGUI_BasicUIWndMono;

[Window(EKVUIWndLayer.TOP)]
public sealed partial class GGUIWndReconnecting : _A_GGUI_Wnd<PGUIMonoReconnecting>;

/// <summary>
/// Covers the screen while the connection is sought again, and while a request waits long for its answer. It stays as long
/// as any of its users needs it.
/// </summary>
public sealed class GGUIAddSceneReconnecting : CoverScene
{
    readonly List<Wait> _waits = [];
    readonly Scope _clock = new();
    float _openDelay = 0.5f, _closeDelay = 2;

    public static GGUIAddSceneReconnecting instance => PTBSingleton<GGUIAddSceneReconnecting>.instance;

    protected override IReadOnlyList<ILoadWindow> Shows => [GGUIWndReconnecting.instance];

    /// <summary>Sets the delays of the waits to come, in seconds.</summary>
    public void changeDefaultDelay(float openDelay, float closeDelay)
    {
        _openDelay = openDelay;
        _closeDelay = closeDelay;
    }

    /// <summary>A request was sent.</summary>
    /// <param name="openDelay">An answer that comes before that covers nothing.</param>
    /// <param name="closeDelay">How long the cover stays without one.</param>
    public void openAddSceneReconnecting(byte mainOrder, byte subOrder, float? openDelay = null, float? closeDelay = null)
    {
        var wait = new Wait(getProtocolInstanceId(mainOrder, subOrder));
        var open = openDelay ?? _openDelay;
        var close = closeDelay ?? _closeDelay;
        _waits.Add(wait);
        _clock.Run(async () =>
        {
            await _clock.Wait(open);
            if (!_waits.Contains(wait))
                return;
            wait.Covers = true;
            enterScene();
            await _clock.Wait(close);
            if (End(wait))
                Log.Error($"[Loading]等待协议:{wait.Id}返回时间过长，检查是否未调用close 或者网络原因");
        });
    }

    /// <summary>Its answer is there.</summary>
    public void closeAddSceneReconnecting(byte mainOrder, byte subOrder)
    {
        var id = getProtocolInstanceId(mainOrder, subOrder);
        if (!End(_waits.Find(wait => wait.Id == id)))
            Log.Error($"[Loading]协议:{id}未在列表中找到，1.如果协议等待过长导致可忽略，2.否则检查_mainOrder和subOrder与Open的是否匹配");
    }

    public static int getProtocolInstanceId(byte mainOrder, byte subOrder) => mainOrder * 1000 + subOrder;

    bool End(Wait? wait)
    {
        if (wait == null || !_waits.Remove(wait))
            return false;
        if (wait.Covers)
            quitScene();
        return true;
    }

    sealed class Wait(int id)
    {
        public int Id => id;
        public bool Covers;
    }
}
