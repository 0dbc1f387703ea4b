using System.Text.Json;
using Client.Platform.Bridge;

namespace Client.Platform;

/// <summary>A request of the older kind.</summary>
/// <param name="callback">The number of who waits for the answer; -1 for nobody.</param>
/// <param name="data">An object as JSON, or empty.</param>
public sealed record PTBSDKRequest(byte mainId, byte subId, int callback, string data);

/// <param name="errorcode">0 after a success.</param>
/// <param name="callback">The number of who waits for it, or the key of news that nobody asked for.</param>
public sealed record PTBSDKCallBackData(int errorcode, int callback, string? data);

/// <summary>The older way to the platform, beside the bridge: one text goes there, and one comes back later.</summary>
public sealed class PTBSDKAccessMgr : PTBSingleton<PTBSDKAccessMgr>
{
    const int Nobody = -1;

    public PTBSDKAccessInterface? Access { get; set; } = new PTBAndroidSDKAccess();

    public void connectLoomToSDK(byte _mainId, byte _subId, _IPTBSDKCallbackDealer? _callback, object? _obj)
    {
        if (Access == null)
            Log.Error("PTBSDKAccessMgr _m_wSDKAccessInterface is null");
        else
            Access.connectLoomToSDK(
                _makeRealData(_mainId, _subId, _callback == null ? Nobody : PTBSDKCallbackMgr.instance.regCallback(_callback), _obj));
    }

    /// <summary>Takes an answer or news from the platform, on the main thread.</summary>
    public void connectSDKToLoom(string _jsonStr)
    {
        PTBSDKCallBackData? answer;
        try
        {
            answer = BridgeJson.Read<PTBSDKCallBackData>(_jsonStr);
        }
        catch (JsonException fault)
        {
            Log.Error($"Get SDK Return Data Error! data: {_jsonStr}Error Msg: {fault.Message}");
            return;
        }
        if (answer == null)
            Log.Error($"Get SDK Return Data Error! data: {_jsonStr}");
        else if (!Deal(answer))
            Log.Error($"Get Callback Dealer Error! data: {_jsonStr}");
    }

    public static string _makeRealData(byte _mainId, byte _subId, int _callbackSerialize, object? _obj) =>
        BridgeJson.Write(new PTBSDKRequest(_mainId, _subId, _callbackSerialize, _obj == null ? "" : BridgeJson.Write(_obj)));

    static bool Deal(PTBSDKCallBackData answer)
    {
        if (answer.callback is 0 or >= PTBSDKToLoomCallBackMgr.MainStep)
        {
            var listener = PTBSDKToLoomCallBackMgr.instance.popCallbackDealer(answer.callback);
            listener?.sdkToLoom(answer.data);
            return listener != null;
        }
        var dealer = PTBSDKCallbackMgr.instance.popCallbackDealer(answer.callback);
        if (answer.errorcode == 0)
            dealer?.onSuc(answer.data);
        else
            dealer?.onFail(answer.errorcode, answer.data);
        return dealer != null;
    }
}
