namespace Client.Config;

/// <summary>What all of the game has in common.</summary>
public sealed class ZRGSOGameCommonInfo
{
    public const string assetPath = "settings/common_info.qpk", objName = "game_common_info";

    /// <summary>Bundles that stay loaded from the start.</summary>
    public List<string> commonAssetBundlePathList = [];

    /// <summary>The picture that stands for the own texture of a template until that is loaded.</summary>
    public string defaultTexture = "";

    /// <summary>How quickly the camera follows a drag.</summary>
    public float cameraDragLerp = 0.5f;

    /// <summary>The machine that others are compared with to choose the quality.</summary>
    public SimpleHardwareInfo referenceHardwareInfo = new()
    {
        deviceType = DeviceKind.Handheld,
        gpuMemory = 2048,
        gpuShaderLevel = 45,
        maxTextureSize = 16384,
        systemMemory = 8096,
        processorCount = 8,
        processorFrequency = 3998,
        gpuMultiThread = true,
        supportsComputeShaders = true,
        supportsImageEffects = true,
        supportsShadows = true,
    };

    public HardwareComparisonWeights comparisonWeights = new()
    {
        desktopWeight = 2, handheldWeight = 1, gpuMultithreadPenalty = 0.25f, computePenalty = 0.25f, shadowPenalty = 0,
    };
}

/// <summary>Gives everyone the game's common information, and greys what can't be used.</summary>
public sealed class GGameCommonInfo : _ATKVBasicSingleRefObj<ZRGSOGameCommonInfo>
{
    static readonly Color s_grey = new(0.45f, 0.45f, 0.45f, 0.75f);

    public static GGameCommonInfo instance => PTBSingleton<GGameCommonInfo>.instance;

    public float cameraDragLerp => obj?.cameraDragLerp ?? 0.5f;

    protected override _AKVResourceCore _resCore => GameResCore.instance;
    protected override string _resPath => ZRGSOGameCommonInfo.assetPath;
    protected override string _objName => ZRGSOGameCommonInfo.objName;

    public static void grayImage(Graphic? graphic) => graphic.Grey(true);
    public static void disgrayImage(Graphic? graphic) => graphic.Grey(false);
    public static void graySpriteRender(Renderer? renderer) => renderer?.Flash = s_grey;
    public static void disgraySpriteRender(Renderer? renderer) => renderer?.Flash = Color.Clear;

    public static void grayImage(IEnumerable<Graphic?>? list) => Each(list, grayImage);
    public static void disgrayImage(IEnumerable<Graphic?>? list) => Each(list, disgrayImage);
    public static void graySpriteRender(IEnumerable<Renderer?>? list) => Each(list, graySpriteRender);
    public static void disgraySpriteRender(IEnumerable<Renderer?>? list) => Each(list, disgraySpriteRender);

    static void Each<T>(IEnumerable<T>? list, Action<T> change)
    {
        foreach (var one in list ?? [])
            change(one);
    }
}
