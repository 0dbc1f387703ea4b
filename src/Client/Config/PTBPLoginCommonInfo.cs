namespace Client.Config;

/// <summary>What the login looks and sounds like.</summary>
public sealed class PTBPSOLoginCommonInfo
{
    /// <summary>The place of the world behind the windows.</summary>
    public PSceneIndex loginSceneIndex = new();

    public PTBCameraSettingInfo cameraSettingInfo = new();

    /// <summary>The picture that an empty raw image shows while its texture is on the way.</summary>
    public string defaultTexture = "";

    /// <summary>Of every button that has no sound of its own.</summary>
    public GAudioIndex commonClickSoundPrefab = new();

    /// <summary>Plays as long as the login lasts.</summary>
    public GAudioIndex music = new();

    /// <summary>How loud the music is there, beside the player's own setting.</summary>
    public float initAudioBGVolume = 0.1f;
}

public sealed class PTBPLoginCommonInfo : PTBSingleton<PTBPLoginCommonInfo>
{
    public PTBPSOLoginCommonInfo obj { get; } = SettingAsset.Load<PTBPSOLoginCommonInfo>("login_common_info") ?? new();
}
