namespace Client.Features.Chapters;

public sealed class GGUIMonoChapterAttackPoint : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoChapterAttackPointItem itemTemplate;
    public UIRect container, viewPort;
    public Slider progress;

    /// <summary>Seconds from one stop to the next.</summary>
    public float animTime = 0.3f;

    /// <summary>How many stops are seen at once.</summary>
    public int itemCount = 8;
}

/// <summary>The chapters of a tribe as stops on a road, after one for the start.</summary>
[Window]
public sealed partial class GGUIWndChapterAttackPoint : _A_GGUI_SubWnd<GGUIMonoChapterAttackPoint>
{
    readonly List<GGUIWndChapterAttackPointItem> _stops = [];
    int _count, _current;

    float StopWidth => wnd.itemTemplate.width;
    float Spacing => _count > 1 ? (wnd.viewPort.Width - StopWidth) / (Math.Min(_count, wnd.itemCount) - 1) : 0;

    /// <param name="curPoint">One that isn't listed stands for the start.</param>
    public void setShowData(List<long> showList, long curPoint)
    {
        if (wnd.itemCount < 2 || StopWidth <= 0 || wnd.viewPort.Width <= 0)
            return;
        _count = showList.Count + 1;
        _current = showList.IndexOf(curPoint) + 1;
        while (_stops.Count < _count)
            _stops.Add(
                Own(() =>
                    new GGUIWndChapterAttackPointItem(
                        wnd.itemTemplate.Object.Clone(wnd.container.Object).Get<GGUIMonoChapterAttackPointItem>()!)));
        foreach (var (index, stop) in _stops.Index())
        {
            _ = index < _count ? stop.showWnd() : stop.hideWnd();
            stop.setShowData(
                index,
                _current,
                GRefdataCoreMgr.instance.chapterRefCore.getRef(showList.ElementAtOrDefault(index - 1)));
            stop.wnd.Rect.AnchoredPosition = stop.wnd.Rect.AnchoredPosition.SetX(StopWidth / 2 + Spacing * index);
        }
        wnd.container.SetWidth(StopWidth + Spacing * (_count - 1));
        (wnd.progress.Min, wnd.progress.Max) = (0, _count - 1);
        StandAt(_current);
    }

    /// <param name="onComplete">Also comes when the strip is hidden on the way.</param>
    public void playProgressToNext(Action? onComplete)
    {
        if (_current + 1 >= _count)
            return;
        var seen = scope;
        var from = _current++;
        seen.Run(async () =>
        {
            try
            {
                await _stops[from].playNowToNormalAnimName(seen);
                _stops[from].setShowData(from, from + 1);
                Tween.Value(from, from + 1, wnd.animTime, StandAt).With(Ease.Linear).In(seen);
                await seen.Wait(wnd.animTime);
                _stops[from + 1].setShowData(from + 1, from + 1);
                await _stops[from + 1].playLockToNowAnim(seen);
            }
            finally
            {
                onComplete?.Invoke();
            }
        });
    }

    /// <summary>That place is in the middle, unless an end would come into sight.</summary>
    void StandAt(float stop)
    {
        var hidden = MathF.Max(0, wnd.container.Width - wnd.viewPort.Width);
        wnd.progress.Value = stop;
        wnd.container.AnchoredPosition = wnd.container.AnchoredPosition.SetX(
            -Math.Clamp(Spacing * stop + (StopWidth - wnd.viewPort.Width) / 2, 0, hidden));
    }
}
