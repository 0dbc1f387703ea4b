using Client.Platform.Bridge;

namespace Client.Platform;

/// <summary>Hands a request of the older kind to the system that the game runs on.</summary>
public interface PTBSDKAccessInterface
{
    void connectLoomToSDK(string? _jsonStr);
}

public sealed class PTBAndroidSDKAccess : PTBSDKAccessInterface
{
    public void connectLoomToSDK(string? _jsonStr)
    {
        Warn(_jsonStr);
        AndroidNative.currentActivity.connectLoomToSDK(_jsonStr);
    }

    internal static void Warn(string? request)
    {
        if (string.IsNullOrEmpty(request))
            Log.Error(" connectLoomToSDK _jsonStr is null");
    }
}

/// <summary>On this system nobody takes the request, which is logged.</summary>
public sealed class PTBIOSSDKAccess : PTBSDKAccessInterface
{
    public void connectLoomToSDK(string? _jsonStr) => PTBAndroidSDKAccess.Warn(_jsonStr);
}

/// <summary>On a desktop nobody takes it either, which is as expected and not logged.</summary>
public sealed class PTBPCSDKAccess : Behaviour, PTBSDKAccessInterface
{
    public void connectLoomToSDK(string? _jsonStr) { }
}
