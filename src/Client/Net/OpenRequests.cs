namespace Client.Net;

/// <summary>A request whose answer is still to come.</summary>
sealed class OpenRequest(int serial, _IKVProtocolStructure request)
{
    readonly TaskCompletionSource<bool> _end = new();

    public int Serial => serial;
    public _IKVProtocolStructure Request => request;

    /// <summary>The connection on which the answer was missed last.</summary>
    public ZRGSClientListener? MissedOn { get; set; }

    /// <summary>It takes the place of one whose answer was lost.</summary>
    public bool IsRepeated { get; set; }

    /// <summary>Whether the answer was good.</summary>
    public Task<bool> End => _end.Task;

    public void Close(bool isGood) => _end.TrySetResult(isGood);
}

/// <summary>
/// What the game server has been asked. Each request ends: by its answer, by an error in place of it, or with the session.
/// </summary>
sealed class OpenRequests
{
    readonly List<OpenRequest> _open = [];

    public OpenRequest Add(int serial, _IKVProtocolStructure request)
    {
        var open = new OpenRequest(serial, request);
        // Some are only told, and never answered.
        if (MessageGroup.NewMessage(Declared.Registry, Route.GS2GC, request.getMainOrder(), request.getSubOrder()) == null)
            open.Close(true);
        else
            _open.Add(open);
        return open;
    }

    /// <summary>The one that this answers: those of one kind are answered in their order.</summary>
    public OpenRequest? Find(int mainOrder, int subOrder) =>
        _open.Find(one => one.Request.getMainOrder() == mainOrder && one.Request.getSubOrder() == subOrder);

    /// <summary>The requests that the server has had, which are those up to the serial.</summary>
    public List<OpenRequest> Had(int serial) => _open.FindAll(one => one.Serial <= serial);

    public void Close(OpenRequest? request, bool isGood)
    {
        if (request != null && _open.Remove(request))
            request.Close(isGood);
    }

    public void CloseAll()
    {
        foreach (var request in _open.ToArray())
            Close(request, false);
    }
}
