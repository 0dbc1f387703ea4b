/*
 * Compares two descriptions of hardware and keeps a score each for graphics, processor and memory,
 * with 100 for a machine equal to the reference. CalculateHardwareScore has to run before a score
 * is read; until then the getters log an error and give 0. Each score is a product of ratios, so
 * one weak value pulls the whole score down.
 */
namespace Client.Core;

/// <summary>Rates a machine against another, which would have 100 points.</summary>
public sealed class HardwareScore : Singleton<HardwareScore>
{
    const float Full = 100;

    (float Gpu, float Cpu, float Ram)? _scores;

    public float userGPUScore => Scores.Gpu;
    public float userCPUScore => Scores.Cpu;
    public float userRAMScore => Scores.Ram;
    public float userHardwareScore => (Scores.Ram + Scores.Gpu + Scores.Cpu) / 3;

    (float Gpu, float Cpu, float Ram) Scores
    {
        get
        {
            if (_scores == null)
                Log.Error("需要先调用CalculateHardwareScore，才能拿到分数");
            return _scores ?? default;
        }
    }

    public void CalculateHardwareScore(SimpleHardwareInfo user, SimpleHardwareInfo reference, HardwareComparisonWeights weights)
    {
        // The weight counts only if the kinds of device differ, and it is that of the user's kind:
        // a handheld with weight 0.7 against a desktop starts at 70.
        var start = Full * (user.deviceType == reference.deviceType ? 1 : user.deviceType switch
        {
            DeviceKind.Desktop => weights.desktopWeight,
            DeviceKind.Console => weights.consoleWeight,
            DeviceKind.Handheld => weights.handheldWeight,
            _ => 1,
        });
        var gpu = start * Ratio(user.gpuMemory, reference.gpuMemory) * Ratio(user.gpuShaderLevel, reference.gpuShaderLevel)
            * Ratio(user.maxTextureSize, reference.maxTextureSize) * Ratio(user.SLIScalar, reference.SLIScalar);
        // Each lack takes its part of what is left, not of the full score: penalties of 0.5 and
        // 0.9 turn 100 into 50 and then 5.
        Lack(reference.gpuMultiThread && !user.gpuMultiThread, weights.gpuMultithreadPenalty);
        Lack(reference.supportsShadows && !user.supportsShadows, weights.shadowPenalty);
        Lack(reference.supportsComputeShaders && !user.supportsComputeShaders, weights.computePenalty);
        Lack(reference.supportsImageEffects && !user.supportsImageEffects, weights.imageEffectPenalty);
        // Above the limit the cores count as equal to the reference. With a limit of 2, two cores
        // against four give 0.5, but eight against four give 1.
        var cores = user.processorCount <= weights.ignoreCoresAbove ? Ratio(user.processorCount, reference.processorCount) : 1;
        _scores = (
            gpu,
            start * cores * Ratio(user.processorFrequency, reference.processorFrequency),
            start * Ratio(user.systemMemory, reference.systemMemory));

        void Lack(bool isMissing, float penalty) => gpu -= isMissing ? gpu * penalty : 0;
    }

    /// <summary>What a machine doesn't tell speaks neither for nor against it.</summary>
    static float Ratio(float user, float reference) => user > 0 && reference > 0 ? user / reference : 1;
}
