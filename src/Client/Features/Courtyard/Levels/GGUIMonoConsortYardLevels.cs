namespace Client.Features.Courtyard;

/// <summary>A line with a figure before and after a change of level.</summary>
public sealed class CourtyardAttr : _AKVBasicUIWndMono
{
    public Label txtPreValue, txtAfterValue;

    public void Show(string pre, string after, bool isShown)
    {
        txtPreValue.Text = pre;
        txtAfterValue.Text = after;
        Object.Active = isShown;
    }

    /// <summary>What stays the same isn't seen.</summary>
    public void Show(long pre, long after) => Show($"{pre}", $"{after}", pre != after);
}

/// <summary>Two levels of the courtyard side by side.</summary>
public sealed class GGUIMonoConsortYardLevels : _AKVBasicUIWndMono
{
    public Label txtLevel, txtNextLevel;
    public CourtyardAttr placeCount, consortCount;
    public SceneObject goParentQualityProbability;
    public List<CourtyardAttr> qualityProbabilityList = [];

    public static string ChanceOf(YardQualityWeigh weight) => Percent(weight.weigh);

    /// <param name="showsAllChances">Otherwise only those that both levels have, and none if all stay the same.</param>
    public void Compare(ConsortYardRefObj pre, ConsortYardRefObj after, bool showsAllChances = false)
    {
        txtLevel.Say("#1_level", pre.level);
        txtNextLevel.Say("#1_level", after.level);
        placeCount.Show(pre.place_count, after.place_count);
        consortCount.Show(pre.confer_count, after.confer_count);
        foreach (var (old, now, line) in pre.quality_weigh.Zip(after.quality_weigh, qualityProbabilityList))
            line.Show(ChanceOf(old), ChanceOf(now), showsAllChances || old.weigh != 0 && now.weigh != 0);
        goParentQualityProbability.Active =
            showsAllChances || pre.quality_weigh.Zip(after.quality_weigh).Any(static pair => pair.First.weigh != pair.Second.weigh);
    }
}
