namespace Client.Net;

public delegate void NetworkStateChangeDelegate(Reachability lastNetworkState, Reachability networkState);

/// <summary>Watches whether the machine reaches other ones.</summary>
public sealed class KVNetworkCheck : PTBSingleton<KVNetworkCheck>
{
    readonly QXTaskHandle _next = new();
    NetworkStateChangeDelegate? _onNetworkStateChange;

    /// <summary>Ends the check that runs, and forgets its listeners.</summary>
    /// <param name="interval">Seconds.</param>
    public void startCheck(double interval, NetworkStateChangeDelegate callback)
    {
        _onNetworkStateChange = callback;
        var last = World.Current.Device.Network;
        Check();

        void Check()
        {
            var now = World.Current.Device.Network;
            // Whatever a listener does, the check goes on, or the one that it starts instead.
            QXTask.doInUpdateEx(Check, interval, false, _next);
            var before = last;
            last = now;
            if (now != before)
                _onNetworkStateChange?.Invoke(before, now);
        }
    }

    public void regNetworkStateChange(NetworkStateChangeDelegate callback) => _onNetworkStateChange += callback;
    public void unregNetworkStateChange(NetworkStateChangeDelegate callback) => _onNetworkStateChange -= callback;
}
