using System.Globalization;
using Microsoft.Win32;

namespace Engine;

/// <summary>What the machine tells of its processor.</summary>
static class Processor
{
    const string LinuxFile = "/sys/devices/system/cpu/cpu0/cpufreq/cpuinfo_max_freq";
    const string WindowsKey = @"HKEY_LOCAL_MACHINE\HARDWARE\DESCRIPTION\System\CentralProcessor\0";

    /// <summary>How fast it can be, whatever it does just now; 0 if the machine doesn't tell.</summary>
    public static int MHz { get; } = Read();

    static int Read()
    {
        try
        {
            if (OperatingSystem.IsWindows())
                return Registry.GetValue(WindowsKey, "~MHz", 0) as int? ?? 0;
            if (File.Exists(LinuxFile))
                return int.Parse(File.ReadAllText(LinuxFile), CultureInfo.InvariantCulture) / 1000;
            return 0;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or FormatException)
        {
            return 0;
        }
    }
}
