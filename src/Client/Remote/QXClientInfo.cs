namespace Client.Remote;

/// <summary>A version of the client.</summary>
public sealed class QXClientInfo
{
    public int majorVersion, minorVersion, revisionVersion, _buildVersion;

    /// <summary>As in 415 for the 15th of April.</summary>
    public int _dateVersion;

    /// <summary>One number to compare versions by.</summary>
    public int clientVersion => getClientVersion(majorVersion, minorVersion, revisionVersion, _buildVersion);

    /// <summary>Tells the channel too, through which this copy was handed out.</summary>
    public int buildVersion => _buildVersion + ChannelId;

    /// <summary>As in "0.6.51.0".</summary>
    public string clientId => $"{majorVersion}.{minorVersion}.{revisionVersion}.{buildVersion}";

    /// <summary>As in "0.6.51.0.0415".</summary>
    public string clientShowId => $"{clientId}.{_dateVersion:0000}";

    public string clientVersionStr => clientShowId;

    /// <summary>All five numbers, as <see cref="ZRClientSCVersion"/> has them.</summary>
    internal string Stamp => $"{majorVersion},{minorVersion},{revisionVersion},{_buildVersion},{_dateVersion}";

    static int ChannelId => CDNConfigMgr.PlatInfo?.channelId ?? 0;

    public static int getClientVersion(int major, int minor, int revision, int build) =>
        major * 1000000 + minor * 10000 + revision * 100 + build;

    /// <summary>0 unless the text has four parts, as in "0.6.51.0"; a part that is no number counts as 0.</summary>
    public static int getClientVersion(string? text) =>
        text?.Split('.') is [var major, var minor, var revision, var build]
            ? getClientVersion(Number(major), Number(minor), Number(revision), Number(build))
            : 0;

    static int Number(string part) => int.TryParse(part, out var number) ? number : 0;
}
