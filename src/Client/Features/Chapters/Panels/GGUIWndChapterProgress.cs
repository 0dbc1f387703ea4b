/*
 * Sets the bar and its label from the point's process_percent, which counts in ten-thousandths
 * (2,500 fills a quarter), and then hangs the optional boss mark on the bar's track.
 */
using System.Numerics;

namespace Client.Features.Chapters;

public sealed class GGUIMonoChapterProgress : _A_GGUI_BasicUIWndMono
{
    public Slider sldProgressBar;
    public Label txtProgressTip;
    public SceneObject? goBossMark;
}

/// <summary>How much of a chapter is won, with a mark where its last point begins.</summary>
[Window]
public sealed partial class GGUIWndChapterProgress : _A_GGUI_SubWnd<GGUIMonoChapterProgress>
{
    public void setShowData(ChapterPointRefObj? curPointRef, ChapterRefObj? chapterRef)
    {
        if (curPointRef == null || chapterRef == null)
            return;
        wnd.sldProgressBar.Value = curPointRef.process_percent / 10_000f;
        wnd.txtProgressTip.Text = Percent(curPointRef.process_percent);
        if (wnd.goBossMark?.Rect is not { } mark
            || wnd.sldProgressBar.FillRect?.Parent is not UIRect track
            || chapterRef.chapter_point_list is not { Count: > 0 and var points })
            return;
        mark.SetParent(track, keepWorld: false);
        // The track is cut into equal slices, and the mark stands where the last begins: with 10
        // points at 9 / 10 = 0.9 of the width.
        mark.AnchorMin = mark.AnchorMax = new Vector2((points - 1f) / points, 0.5f);
        mark.AnchoredPosition = mark.AnchoredPosition.SetX(0);
    }
}
