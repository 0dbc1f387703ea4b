namespace Client.Platform;

/// <summary>Waits for the answer to one request.</summary>
public interface _IPTBSDKCallbackDealer
{
    void onSuc(string? _res);
    void onFail(int _errCode, string? _res);
}

/// <summary>Takes the news of one kind that the platform sends by itself.</summary>
public interface _IPTBSDKToLoomCallbackDealer
{
    void sdkToLoom(string? _jsonStr);
}

/// <summary>Dealers by their serial numbers. They stay for good: the platform may answer a request more than once.</summary>
public abstract class SerialDealers<TSelf, TDealer> : PTBSingleton<TSelf> where TSelf : class, new() where TDealer : class
{
    readonly Dictionary<int, TDealer> _dealers = [];
    int _serialize = 1;

    /// <returns>0 for none.</returns>
    public int regCallback(TDealer? _callback)
    {
        if (_callback == null)
            return 0;
        _dealers[_serialize] = _callback;
        return _makeNewSerialize();
    }

    public TDealer? popCallbackDealer(int _callbackSerialize) => _dealers.GetValueOrDefault(_callbackSerialize);

    public int _makeNewSerialize() => _serialize++;
}

public sealed class PTBSDKCallbackMgr : SerialDealers<PTBSDKCallbackMgr, _IPTBSDKCallbackDealer>;

public sealed class PTBSDKMainIdCallbackMgr : SerialDealers<PTBSDKMainIdCallbackMgr, Action<bool>>;

/// <summary>One dealer for each kind of news.</summary>
public sealed class PTBSDKToLoomCallBackMgr : PTBSingleton<PTBSDKToLoomCallBackMgr>
{
    /// <summary>Keys from here on are those of news, and no serial numbers.</summary>
    public const int MainStep = 100_000;

    readonly Dictionary<int, _IPTBSDKToLoomCallbackDealer> _dealers = [];

    /// <summary>Always the same: keys are made of the kind of news, and not counted.</summary>
    public int serialize => 1;

    /// <returns>Its key; 0 for none.</returns>
    /// <exception cref="ArgumentException">The kind has a dealer.</exception>
    public int regCallback(byte _mainId, byte _subId, _IPTBSDKToLoomCallbackDealer? _callback)
    {
        if (_callback == null)
            return 0;
        var key = _makeSerialize(_mainId, _subId);
        _dealers.Add(key, _callback);
        return key;
    }

    public _IPTBSDKToLoomCallbackDealer? popCallbackDealer(byte _mainId, byte _subId) => popCallbackDealer(_makeSerialize(_mainId, _subId));
    public _IPTBSDKToLoomCallbackDealer? popCallbackDealer(int _callbackSerialize) =>
        _callbackSerialize == 0 ? null : _dealers.GetValueOrDefault(_callbackSerialize);

    public static int _makeSerialize(byte _mainId, byte _subId) => _mainId * MainStep + _subId;
}
