namespace Client.Scenes;

/// <summary>What is seen behind the login, until the game's own world takes its place.</summary>
public sealed class ZRPTDSceneMain() : _A_TDScene(PlatResCore.instance)
{
    public static ZRPTDSceneMain instance => PTBSingleton<ZRPTDSceneMain>.instance;

    /// <summary>Where the camera stands; to be set before the scene is entered.</summary>
    public PTBCameraSettingInfo? cameraSettingInfo { get; set; }

    protected override void _onSceneInited() => PTBCameraController.instance.TakeOver(cameraSettingInfo);
}
