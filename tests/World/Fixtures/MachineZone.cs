namespace Tests;

/// <summary>This machine stands in that zone, until the end of the test.</summary>
sealed class MachineZone : IDisposable
{
    readonly string? _before = Environment.GetEnvironmentVariable("TZ");

    public MachineZone(string name) => MoveTo(name);

    public void Dispose() => MoveTo(_before);

    public static void MoveTo(string? name)
    {
        Environment.SetEnvironmentVariable("TZ", name);
        TimeZoneInfo.ClearCachedData();
    }
}
