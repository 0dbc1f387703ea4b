/*
 * Keeps the level of quality and applies what follows from it: the drawing preset, fog, fading and
 * the size of the model pictures. A strategy given to setAutoSelectQuality chooses the level once
 * autoSelectQuality is called, and calls back into setRenderQualityLevel, where these settings
 * change together.
 */
namespace Client.Core;

/// <summary>
/// The numbers matter: they are the index into s_presets, and the rating by hardware scales up to
/// Ultra. A new level needs a preset at the same position.
/// </summary>
public enum ERenderQualityLevel { VeryLow, Low, Medium, High, VeryHigh, Ultra }

/// <summary>The size of the pictures that models are drawn into.</summary>
public readonly record struct RenderTextureDescriptor(int width, int height);

/// <summary>How well the game draws, by what the machine can do.</summary>
public sealed class QualityMgr : PTBSingleton<QualityMgr>
{
    const int SmallTexture = 1024, LargeTexture = 2048;

    /// <summary>How to draw at each level.</summary>
    static readonly DrawQuality[] s_presets =
    [
        new(1, false, 100), new(0, false, 200), new(0, false, 500), new(0, true, 2048), new(0, true, 4096), new(0, true, 8192),
    ];

    IAutoSelectQuality? _strategy;
    ERenderQualityLevel _level = ERenderQualityLevel.High;
    RenderTextureDescriptor _texture = new(SmallTexture, SmallTexture);

    public bool bIsOpenFog { get; private set; } = true;

    /// <summary>Crowds may fade.</summary>
    public bool isSupportGpuSkinFade { get; private set; }

    public void setAutoSelectQuality(IAutoSelectQuality strategy) => _strategy = strategy;

    public void autoSelectQuality()
    {
        if (_strategy == null)
            Log.Error("需要先调用setAutoSelectQuality赋值");
        else
            _strategy.autoSelectQuality(this);
    }

    public ERenderQualityLevel getQualityLevel() => _level;
    public RenderTextureDescriptor getRTDescriptor() => _texture;

    /// <summary>What suits a level on any screen.</summary>
    public static RenderTextureDescriptor getRTDescriptor(ERenderQualityLevel level) =>
        level >= ERenderQualityLevel.VeryHigh ? new(LargeTexture, LargeTexture) : new(SmallTexture, SmallTexture);

    public void setRenderQualityLevel(ERenderQualityLevel level)
    {
        Log.Info($"[Quality] setRenderQualityLevel：{level}");
        _level = level;
        // A level without a preset yields null here, and the drawing quality stays as it was.
        DrawQuality.Current = s_presets.ElementAtOrDefault((int)level) ?? DrawQuality.Current;
        // Because of the &=, fog that VeryLow has turned off stays off when a higher level
        // follows.
        bIsOpenFog &= level != ERenderQualityLevel.VeryLow;
        isSupportGpuSkinFade = level >= ERenderQualityLevel.Medium;
        GpuSkinAnimRender.InitFadeAndInstancing(isSupportGpuSkinFade, openInstancing: true);
        Debug.Trace($"[Quality] openGpuSkinFade：{isSupportGpuSkinFade},supportInstance:{true}");
        // The side is a share of the screen's height that depends on memory, not on the level: 0.3
        // at 512 and below, 1 from 2048 on. A height of 1080 gives about 324 at the low end.
        var side = (int)(
            World.Current.Device.ScreenSize.Y
            * PrimitiveExtension.RemapClamp(QXMemoryMgr.instance.getSystemMemorySize(), 512, 2048, 0.3f, 1));
        _texture = new(side, side);
        Log.Info($"[Quality] setRenderTextureDescriptor：{side} * {side}");
    }
}
