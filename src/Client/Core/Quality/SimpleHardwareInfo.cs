namespace Client.Core;

public enum DeviceKind { Unknown, Handheld, Console, Desktop }

/// <summary>What decides how fast a machine draws. Numbers below 1 are unknown.</summary>
public sealed class SimpleHardwareInfo
{
    /// <summary>Megabytes that a machine has for pictures where its processor draws them.</summary>
    const int SoftwareGpuMB = 256;

    public DeviceKind deviceType;
    public int gpuMemory = -1, gpuShaderLevel = -1, maxTextureSize = -1, systemMemory = -1, processorCount = -1, processorFrequency = -1;
    public bool gpuMultiThread, supportsComputeShaders, supportsImageEffects, supportsShadows;
    public float SLIScalar = 1;

    /// <summary>Takes over what this machine tells of itself.</summary>
    public void setFromSystemInfo()
    {
        var device = World.Current.Device;
        var hasCard = device.Graphics3D.IsFast;
        deviceType = DeviceKind.Desktop;
        gpuMemory = hasCard ? -1 : SoftwareGpuMB;
        systemMemory = device.MemoryMB;
        processorCount = Environment.ProcessorCount;
        processorFrequency = device.ProcessorMHz;
        gpuMultiThread = hasCard;
        supportsComputeShaders = hasCard;
        supportsImageEffects = true;
        supportsShadows = true;
    }
}

/// <summary>How much each difference counts.</summary>
public sealed class HardwareComparisonWeights
{
    public float desktopWeight = 1, consoleWeight = 1, handheldWeight = 0.7f;

    /// <summary>More cores than that make a machine no faster.</summary>
    public int ignoreCoresAbove = 2;

    /// <summary>The part of the score that a missing feature costs.</summary>
    public float gpuMultithreadPenalty = 0.5f, computePenalty = 0.5f, imageEffectPenalty = 0.25f, shadowPenalty = 0.9f;
}
