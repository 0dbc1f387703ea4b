namespace Client.UI;

public sealed class GGUIMonoRewardSlider : _A_GGUI_BasicUIWndMono
{
    public Slider sliderCurActive;

    /// <summary>Hidden; its copies stand beside it, along the whole width of their parent.</summary>
    public GGUIMonoRewardSliderBox monoBox;
}

/// <summary>A bar of progress with boxes along it. What a click on one does is up to the owner.</summary>
[Window]
public sealed partial class GGUIWndRewardSlider : _A_GGUI_SubWnd<GGUIMonoRewardSlider>
{
    readonly List<GGUIWndRewardSliderBox> _boxes = [];
    IReadOnlyCollection<long> _received = [];
    long _curValue, _maxValue;

    /// <summary>Told the id of the box.</summary>
    public event Action<long>? OnClickBox;

    /// <param name="activeMax">Changes nothing: the bar ends at its highest box.</param>
    public void setInit(IEnumerable<RewardBoxData>? rewardBoxDataList, long activeMax = 0)
    {
        if (rewardBoxDataList?.OrderBy(static box => box.pointValue).ToList() is not { } sorted)
            return;
        RemoveBoxes();
        _maxValue = sorted.LastOrDefault()?.pointValue ?? 0;
        foreach (var data in sorted)
        {
            var copy = wnd.monoBox.Object.Clone(wnd.monoBox.Object.Parent);
            copy.Active = true;
            var box = Own(() => new GGUIWndRewardSliderBox(copy.Get<GGUIMonoRewardSliderBox>()!));
            box.Place(data, Share(data.pointValue));
            OnClick(box.wnd.btnBox, () => OnClickBox?.Invoke(data.id));
            _boxes.Add(box);
        }
        setShowData(_curValue, null);
    }

    /// <param name="receiveBoxList">The ids of the boxes that have been opened; null for the same as before.</param>
    public void setShowData(long curValue, IReadOnlyCollection<long>? receiveBoxList)
    {
        _curValue = curValue;
        _received = receiveBoxList ?? _received;
        wnd.sliderCurActive.Value = Share(curValue);
        foreach (var box in _boxes)
            box.setInfo(curValue, _received.Contains(box.Id));
    }

    protected override void _onDiscard()
    {
        RemoveBoxes();
        OnClickBox = null;
    }

    float Share(long value) => _maxValue > 0 ? (float)((double)value / _maxValue) : 0;

    void RemoveBoxes()
    {
        _boxes.ForEach(TemplateWnds.Discard);
        _boxes.Clear();
    }
}
