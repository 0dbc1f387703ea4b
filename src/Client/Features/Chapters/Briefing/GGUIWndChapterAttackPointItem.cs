/*
 * Draws the stops of a chapter's route in two forms, as single items with a number, a tap and
 * animations, and as a plain row of cells. Both reckon a stop's state by adding the comparison of
 * its index with the current one to NOW, and hand it to the template's StateShow list, which
 * switches the matching objects on. An item keeps its chapter between calls, and until it has one
 * its number is empty and a tap does nothing.
 */
namespace Client.Features.Chapters;

/// <summary>
/// CLEAR, NOW and LOCK must stay neighbours in this order, because setShowData reckons with NOW - 1
/// and NOW + 1.
/// </summary>
public enum GGUIMonoChapterAttackPointItemState { NONE, Start, CLEAR, NOW, LOCK }

/// <summary>Where something lies, seen from the player's place in the campaign.</summary>
public enum ChapterStanding { NONE, CLEAR, NOW, LOCK }

public sealed class GGUIMonoChapterAttackPointItem : _A_GGUI_BasicUIWndMono
{
    public ClipPlayer? animComp;
    public Label? txtNumber;
    public SceneObject btnChapter;
    public string lockToNowAnimName = "", nowToNormalAnimName = "";
    public List<StateShow<GGUIMonoChapterAttackPointItemState>> listShowData = [];
    public float width;
}

[Window]
public sealed partial class GGUIWndChapterAttackPointItem : _A_GGUI_SubWnd<GGUIMonoChapterAttackPointItem>
{
    ChapterRefObj? _chapter;

    /// <param name="index">0 is the start.</param>
    /// <param name="chapter">Null keeps the one that it has.</param>
    public void setShowData(int index, int current, ChapterRefObj? chapter = null)
    {
        _chapter = chapter ?? _chapter;
        wnd.txtNumber?.Text = _chapter?.show_id ?? "";
        // With current 2, index 1 gives CLEAR, 2 gives NOW and 3 gives LOCK; index 0 is Start even
        // while it is the current one.
        wnd.listShowData.Show(
            index == 0 ? GGUIMonoChapterAttackPointItemState.Start : GGUIMonoChapterAttackPointItemState.NOW + index.CompareTo(current));
    }

    public Task playNowToNormalAnimName(Scope seen) => playAnim(wnd.nowToNormalAnimName, seen);
    public Task playLockToNowAnim(Scope seen) => playAnim(wnd.lockToNowAnimName, seen);

    [Click]
    void btnChapter()
    {
        if (_chapter != null)
            CenterTip.Show("#1_chapter_name", _chapter.show_id, Text(_chapter.chapter_name));
    }

    async Task playAnim(string name, Scope seen)
    {
        // A template without the clip ends the task at once, so a caller can await it either way.
        if (wnd.animComp?.Has(name) != true)
            return;
        wnd.animComp.ForcePlay(name);
        await seen.Wait(wnd.animComp.LengthOf(name));
    }
}

public sealed class GGUIMonoChapterAttackPointGrid : _TKVCNVMonoContainerWnd<GGUIMonoChapterAttackPointGridItem>;

public sealed class GGUIMonoChapterAttackPointGridItem : _TKVCNVMonoGridItem
{
    public List<StateShow<ChapterStanding>> listShowData = [];
}

/// <summary>The same stops in a plain row.</summary>
[Window]
public sealed partial class GGUIWndChapterAttackPointGrid : Container<ChapterStanding, GGUIWndChapterAttackPointGridItem>
{
    /// <summary>
    /// A curPoint that isn't in the list has the index -1, which puts every stop after it and so
    /// shows them as LOCK.
    /// </summary>
    public void setShowData(List<long> showList, long curPoint) =>
        Show([.. showList.Select((_, index) => ChapterStanding.NOW + index.CompareTo(showList.IndexOf(curPoint)))]);
}

[Window]
public sealed partial class GGUIWndChapterAttackPointGridItem : ListCell<ChapterStanding, GGUIMonoChapterAttackPointGridItem>
{
    protected override void Show(ChapterStanding standing) => wnd.listShowData.Show(standing);
}
