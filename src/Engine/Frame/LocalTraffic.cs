using System.Net;
using System.Net.Sockets;

namespace Engine;

/// <summary>
/// Connections whose both ends live in this process. Virtual time stands still while bytes are on their way between
/// them, so that everything arrives at the same virtual time in every run.
/// </summary>
public sealed class LocalTraffic(MainThread main)
{
    readonly Lock _gate = new();
    readonly HashSet<int> _served = [];
    readonly Dictionary<(int, int), Wire> _wires = [];

    /// <summary>This process answers on the port.</summary>
    public void Serve(int port)
    {
        lock (_gate)
            _served.Add(port);
    }

    /// <summary>It doesn't any more, and another process may.</summary>
    public void Leave(int port)
    {
        lock (_gate)
            _served.Remove(port);
    }

    /// <summary>The stream of a connected socket, which it then owns.</summary>
    public Stream Open(Socket socket)
    {
        var here = PortOf(socket.LocalEndPoint);
        var there = PortOf(socket.RemoteEndPoint);
        lock (_gate)
        {
            if (!Time.IsVirtual || !_served.Contains(here) && !_served.Contains(there))
                return new NetworkStream(socket, ownsSocket: true);
            var key = (Math.Min(here, there), Math.Max(here, there));
            if (!_wires.TryGetValue(key, out var wire) || wire.IsCut)
                _wires[key] = wire = new Wire(main);
            var side = here < there ? 0 : 1;
            wire.Open(side, isClient: _served.Contains(there));
            return new End(socket, main, wire, side);
        }
    }

    static int PortOf(EndPoint? end) => (end as IPEndPoint)?.Port ?? 0;

    sealed class Wire(MainThread main)
    {
        readonly Lock _gate = new();
        readonly long[] _onTheWay = new long[2];
        readonly bool[] _isOpen = new bool[2];
        bool _hasClient;
        IDisposable? _token;

        /// <summary>An end was closed. Whoever opens one now has another connection, of the same ports.</summary>
        public bool IsCut { get; private set; }

        public void Open(int side, bool isClient)
        {
            lock (_gate)
            {
                _isOpen[side] = true;
                _hasClient |= isClient;
                Check();
            }
        }

        /// <param name="side">Whoever writes them; negative once the other end has dealt with them.</param>
        public void Move(int side, int bytes)
        {
            lock (_gate)
            {
                _onTheWay[side] += bytes;
                Check();
            }
        }

        public void Close(int side)
        {
            lock (_gate)
            {
                _isOpen[side] = false;
                IsCut = true;
                Check();
            }
        }

        void Check()
        {
            // Nothing here waits for strangers, who may seek another server that had the port before.
            // An end that was closed is news to the other one.
            var isBusy = _hasClient && (IsCut ? _isOpen[0] || _isOpen[1] : _onTheWay.Any(static bytes => bytes > 0));
            if (isBusy == (_token != null))
                return;
            _token?.Dispose();
            _token = isBusy ? main.Busy() : null;
        }
    }

    sealed class End(Socket socket, MainThread main, Wire wire, int side) : NetworkStream(socket, ownsSocket: true)
    {
        int _read;
        volatile Task? _reading;

        public override async ValueTask<int> ReadAsync(Memory<byte> buffer, CancellationToken cancellation = default)
        {
            // Whoever asks for more has dealt with what came before.
            wire.Move(1 - side, -_read);
            _read = 0;
            var reading = base.ReadAsync(buffer, cancellation).AsTask();
            _reading = reading;
            return _read = await reading.ConfigureAwait(false);
        }

        public override ValueTask WriteAsync(ReadOnlyMemory<byte> buffer, CancellationToken cancellation = default)
        {
            wire.Move(side, buffer.Length);
            return base.WriteAsync(buffer, cancellation);
        }

        protected override void Dispose(bool disposing)
        {
            // Who reads here has yet to learn of the end.
            if (disposing && _reading is { IsCompleted: false } reading)
                reading.ContinueWith(
                    static (_, busy) => ((IDisposable)busy!).Dispose(),
                    main.Busy(),
                    default,
                    TaskContinuationOptions.ExecuteSynchronously,
                    TaskScheduler.Default);
            base.Dispose(disposing);
            wire.Close(side);
        }
    }
}
