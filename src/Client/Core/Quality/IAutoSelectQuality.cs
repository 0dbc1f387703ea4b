/*
 * Strategies that QualityMgr calls to pick a level, which they hand back through
 * setRenderQualityLevel.
 */
namespace Client.Core;

/// <summary>Chooses the quality.</summary>
public interface IAutoSelectQuality
{
    void autoSelectQuality(QualityMgr qualityMgr);
}

public sealed class AutoSelectQuality_Default : IAutoSelectQuality
{
    public void autoSelectQuality(QualityMgr qualityMgr) => qualityMgr.setRenderQualityLevel(ERenderQualityLevel.Ultra);
}

/// <summary>Chooses it by how well this machine draws in comparison to another.</summary>
public sealed class AutoSelectQuality_HardwareScore : IAutoSelectQuality
{
    /// <summary>
    /// Rates the machine here, once; the result lies in the shared HardwareScore, from which
    /// autoSelectQuality only reads it.
    /// </summary>
    public AutoSelectQuality_HardwareScore(SimpleHardwareInfo referenceConfiguration, HardwareComparisonWeights comparisonWeights)
    {
        var machine = new SimpleHardwareInfo();
        machine.setFromSystemInfo();
        HardwareScore.Instance.CalculateHardwareScore(machine, referenceConfiguration, comparisonWeights);
    }

    public void autoSelectQuality(QualityMgr qualityMgr)
    {
        var score = HardwareScore.Instance.userGPUScore;
        Log.Info($"[Quality] 用户GPU评分：{score}");
        // The cast drops the fraction: 50 points make 0.5 * 5 = 2.5, which is Medium. Scores above
        // 100 stay at Ultra.
        qualityMgr.setRenderQualityLevel((ERenderQualityLevel)(Math.Clamp(score / 100, 0, 1) * (int)ERenderQualityLevel.Ultra));
    }
}
