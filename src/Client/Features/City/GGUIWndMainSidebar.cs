/*
 * Shows a column of buttons whose background grows with the number of active ones, and folds it
 * down to its margins at a click. Toggle goes through chgSidebarState, which flips _isSpread,
 * scales the two lists of objects, tweens the background and stores the choice in the account
 * settings. Showing the window, or a change in the count that Refresh makes every frame, sets the
 * height at once instead. Every resize reads _isSpread and _activeCount, so both must be up to
 * date before Resize is called.
 */
using System.Numerics;

namespace Client.Features.City;

public sealed class GGUIMonoMainSidebar : _AKVBasicUIWndMono
{
    public SceneObject btnSpread;
    public ScrollView? sidebarScrollRect;
    public List<SceneObject> sidebarElements = [];

    /// <summary>Of the buttons. While the column is folded, one dot stands for all.</summary>
    public List<SceneObject> elementDots = [];
    public SceneObject? goFoldedDot;

    /// <summary>As high as the buttons need.</summary>
    public UIRect? sidebarBg;
    public List<SceneObject> onSpreadShow = [], onPackUpShow = [];

    /// <summary>From so many buttons on the column scrolls, and grows no more.</summary>
    public int needSroll;

    public int btnHeight, btnSpace, top, bottom;

    /// <summary>Seconds.</summary>
    public float chgSizeTime = 0.5f;
}

/// <summary>The column of buttons beside the city, which the player may fold.</summary>
[Window]
public sealed partial class GGUIWndMainSidebar : _A_GGUI_SubWnd<GGUIMonoMainSidebar>
{
    bool _isSpread;
    int _activeCount;
    Tween? _resize;

    static AccountSetting Setting => AccountSettingMgr.instance.accountSetting;

    public void chgSidebarState(bool isSpread)
    {
        if (isSpread == _isSpread)
            return;
        _isSpread = isSpread;
        Apply();
        Resize(wnd.chgSizeTime);
        Setting.setIsMainSidebarSpread(isSpread);
    }

    /// <summary>How high the background is behind so many buttons.</summary>
    public float calculateHeight(int activeCount)
    {
        var shown = Math.Min(activeCount, wnd.needSroll);
        // With needSroll 5, margins of 10 each, btnHeight 80 and btnSpace 6, three buttons give 20
        // + 240 + 12 = 272, and eight count as five: 20 + 400 + 24 = 444. No buttons leave the
        // margins, 20, which is also the folded height.
        return shown < 0 ? 0 : wnd.top + wnd.bottom + shown * wnd.btnHeight + Math.Max(0, shown - 1) * wnd.btnSpace;
    }

    protected override void _onWndInitDone() => _isSpread = Setting.settingData.isMainSidebarSpread;

    protected override void _onShowWnd()
    {
        _activeCount = CountActive();
        Apply();
        Resize(0);
        scope.EveryFrame(Refresh);
    }

    protected override void _onHideWnd() => _resize?.Kill();

    [Click("btnSpread", Toggles = true)] void Toggle() => chgSidebarState(!_isSpread);

    void Refresh()
    {
        // Stands before the early return, because a dot can change while the number of buttons
        // stays the same.
        wnd.goFoldedDot?.Transform.LocalScale = new(!_isSpread && HasDot() ? 1 : 0);
        if (CountActive() is var count && count == _activeCount)
            return;
        _activeCount = count;
        // Ends a running tween too, so a button that appears during a fold makes the background
        // jump to its final height.
        Resize(0);
    }

    bool HasDot()
    {
        // Only the dot's own scale is read: one below a parent scaled to 0 still counts, one below
        // an inactive parent doesn't.
        foreach (var dot in wnd.elementDots)
            if (dot.ActiveInHierarchy && dot.Transform.LocalScale.X > 0)
                return true;
        return false;
    }

    int CountActive()
    {
        var count = 0;
        foreach (var element in wnd.sidebarElements)
            if (element.Exists() && element.Active)
                count++;
        return count;
    }

    void Apply()
    {
        // Scaling leaves Active untouched, so CountActive isn't misled by what folding hides.
        wnd.onSpreadShow.ForEach(one => one.Transform.LocalScale = new Vector3(_isSpread ? 1 : 0));
        wnd.onPackUpShow.ForEach(one => one.Transform.LocalScale = new Vector3(_isSpread ? 0 : 1));
    }

    void Resize(float seconds)
    {
        // Otherwise an unfinished tween would go on pulling the background to its old height.
        _resize?.Kill();
        wnd.sidebarScrollRect?.Vertical = _activeCount >= wnd.needSroll;
        if (wnd.sidebarBg is not { } background)
            return;
        var height = calculateHeight(_isSpread ? _activeCount : 0);
        if (seconds == 0)
        {
            background.SetHeight(height);
            ScrollToTop();
        }
        else
            _resize = Tween.Resize(background, new Vector2(background.Width, height), seconds).OnComplete(ScrollToTop);
    }

    void ScrollToTop()
    {
        if (_isSpread)
            QXTask.doInNextUpdate(() => wnd.sidebarScrollRect?.NormalizedPosition = Vector2.One);
    }
}
