using System.Reflection;

namespace Client.Remote;

/// <summary>The version that this code was built as. The build takes it from the settings that are packed with the resources.</summary>
static class ZRClientSCVersion
{
    /// <summary>Major, minor, revision, build and date, as in "0,6,51,0,415".</summary>
    public static string Stamp { get; } = typeof(ZRClientSCVersion).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>()
        .First(static one => one.Key == nameof(ZRClientSCVersion)).Value!;
}
