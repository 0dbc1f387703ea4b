using System.Globalization;
using System.Runtime.InteropServices;

namespace Client.Platform.StandIn;

/// <summary>What the stand-in knows of this machine.</summary>
sealed class StandInDevice(StandInHost host, StandInSecrets secrets)
{
    const double MemoryInterval = 5;

    readonly World _world = World.Current;
    Scope? _memoryWatch;
    long _memoryMonitor;

    IDevice Device => _world.Device;

    /// <summary>The clipboard is the window's, which no other thread may touch.</summary>
    IDevice Window => _world.Main.IsCurrent ? Device : throw StandInHost.NotSupported;

    public object? Answer(HostCall call) => call.Name switch
    {
        "getQxDeviceId" => secrets.DeviceId,
        "getDeviceType" => RuntimeInformation.RuntimeIdentifier,
        "getDeviceOs" when OperatingSystem.IsWindows() => "Windows",
        "getDeviceOs" => OperatingSystem.IsMacOS() ? "macOS" : "Linux",
        "getOsVersion" => RuntimeInformation.OSDescription,
        "getNetworkType" => $"{Device.Network}",
        "getNetworkCode" => $"{(int)Device.Network}",
        "getDeviceLanguage" => SystemLanguage.Name,
        "getDeviceCountryCode" => SystemLanguage.Name.Split('-') is [_, .., var country] ? country : "",
        "isStorageEnough" => Device.FreeStorage > long.Parse(call[0], CultureInfo.InvariantCulture),
        "getCurrentMemory" => new QxMemory($"{Environment.WorkingSet >> 20}M", $"{Device.MemoryMB}M"),
        "getCPUMaxFrequency" => Device.ProcessorMHz * 1000L,
        // As for a highest one that the machine doesn't tell.
        "getCPUMinFrequency" => 0,
        // A window has no notch and no bar, and needs nobody's leave.
        "isNotchScreen" => false,
        "hideBar" => null,
        "isPermissionGranted" => true,
        "requestPermission" => Next(Grant, call.Keep(1)),
        "setMemoryWarningMonitor" => Next(WatchMemory, call.Keep(0)),
        "copyClipboard" => Copy(call.Text(0)),
        "pasteClipboard" => Window.Clipboard,
        "exit" => Next(static world => world.End(), _world),
        _ => throw StandInHost.NotSupported,
    };

    object? Copy(string text)
    {
        Window.Clipboard = text;
        return null;
    }

    /// <summary>Does the work in the next frame, on the main thread.</summary>
    object? Next<T>(Action<T> work, T with)
    {
        _world.Main.Post(() => work(with));
        return null;
    }

    void Grant(long callback)
    {
        host.Call(callback, "call", true);
        host.Release(callback);
    }

    /// <summary>Tells the latest monitor once each time that the machine runs short.</summary>
    void WatchMemory(long monitor)
    {
        if (_memoryWatch != null)
            host.Release(_memoryMonitor);
        _memoryWatch?.End();
        _memoryWatch = new Scope();
        _memoryMonitor = monitor;
        var wasShort = false;
        _memoryWatch.Every(MemoryInterval, () =>
        {
            var isShort = Device.IsMemoryShort;
            var hasRunShort = isShort && !wasShort;
            wasShort = isShort;
            if (hasRunShort)
                host.Call(monitor, "call");
        });
    }
}
