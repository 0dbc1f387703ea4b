namespace Client.App;

/// <summary>The entry object of this game: how it was built, what each frame begins with, and its orderly end.</summary>
public sealed class QXMainCameraMono : _AKVMonoMain
{
    [Field] public EQXPlatType platType { get; set; } = EQXPlatType.SELF;

    /// <summary>Whether players log in through the platform or by their name.</summary>
    [Field] public EGameClientType clientLoginType { get; set; } = EGameClientType.UID;

    /// <summary>Behaves as on a machine with little memory.</summary>
    [Field] public bool isPerformanceTest { get; set; }

    public QXGameSettingInfo qxGameSetting { get; } = new();

    /// <summary>The servers that this build belongs to; null where none are known for its platform.</summary>
    public QXPlatLoginInfo? platInfo => LoginSetting.instance.Find(platType);

    public string curPlatName => platType == EQXPlatType.EXTRA_PLAT ? LoginSetting.instance.extraPlatName : $"{platType}";
    public bool isUseSDK => clientLoginType == EGameClientType.SDK;
    public EPTBClientPlat clientPlat => EPTBClientPlat.ANDROID;

    public override int curVersionNum => 0;

    public override void onUnknowErrorOccurred(Exception fault) { }

    protected override void _onStart() => QXGame.instance.startInitGameNew();

    protected override void _onUpdate() { }
}
