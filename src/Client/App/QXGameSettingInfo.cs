namespace Client.App;

/// <summary>Switches for developers, on the entry object.</summary>
public sealed class QXGameSettingInfo
{
    /// <summary>Offers to skip the tutorial.</summary>
    public bool canSkipTutorial;

    /// <summary>Logs what goes to the servers and comes from them.</summary>
    public bool printProtocol;

    /// <summary>Logs the navigation each frame.</summary>
    public bool printNodeMessage;

    public bool openCrashReport;
}
