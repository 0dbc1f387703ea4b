namespace Client.App;

/// <summary>Switches for developers, on the entry object.</summary>
public sealed class QXGameSettingInfo(QXMainCameraMono main)
{
    /// <summary>Offers to skip the tutorial.</summary>
    public bool canSkipTutorial = true;

    /// <summary>Logs the navigation each frame.</summary>
    public bool printNodeMessage;

    /// <summary>A crash leaves a file that tells of it.</summary>
    public bool openCrashReport = true;

    public bool ShowFps { get; set => main.showFps(field = value); }
    public bool ShowMemory { get; set => main.showMemory(field = value); }
    public bool ShowVersions { get; set => main.showVersions(field = value); }
    public bool ShowRuntimeHierarchy { get; set => main.showRuntimeHierarchy(field = value); }
}
