/*
 * Shows controls that move by themselves: a slider with reward boxes, a scrolling line, scrolling
 * news, a countdown and a carousel. The slider keeps state in _opened, which Open changes and
 * passes back for redrawing; the other controls are started from a button or on show and keep
 * nothing here.
 */
namespace Client.Devtools;

[Binding("gui/gallery.qpk", "sample_moving")]
public sealed class SampleMovingMono : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnCount, btnNews, btnTurn;
    public GGUIMonoRewardSlider monoBoxes;
    public GGUIMonoScrolTextInfo monoLine;
    public GGUIMonoSubScrollTextInfo monoNews;
    public BezierCurveScrollView carousel;
}

/// <summary>Shows the controls that move by themselves.</summary>
[Window(EKVUIWndLayer.NORMAL)]
[Node("SampleMovingNode")]
public sealed partial class SampleMovingWnd : _A_GGUI_Wnd<SampleMovingMono>
{
    /// <summary>
    /// Boxes 1 to 5 stand at 20, 40, 60, 80 and 100 points, so 65 points reach the first three.
    /// </summary>
    const long Points = 65, Step = 20;

    readonly List<long> _opened = [1];

    [Part] GGUIWndRewardSlider monoBoxes;
    [Part] GGUIWndScrolTextInfo monoLine;
    [Part] GGUIWndSubScrollTextInfo monoNews;

    protected override void _onWndInitDoneQX()
    {
        monoBoxes.setInit(Enumerable.Range(1, 5).Select(static id => new RewardBoxData(id, id * Step)));
        // Subscribed at init and not on show, so that showing the window again does not add a
        // second handler.
        monoBoxes.OnClickBox += Open;
    }

    protected override void _onShowWndQX()
    {
        monoBoxes.setShowData(Points, _opened);
        monoLine.setShowData(Text("#gallery_proclamation"));
    }

    void Open(long id)
    {
        // Box 2 needs 40 points and is opened at the first click; a second click shows the
        // preview. Box 4 needs 80, more than 65, and box 1 starts opened, so both show the preview
        // at once.
        if (id * Step > Points || _opened.Contains(id))
            new GQueueAddNodeRewardPreviewNode([ItemSamples.Shown(), ItemSamples.Shown(), ItemSamples.Shown()]).Open();
        else
            _opened.Add(id);
        monoBoxes.setShowData(Points, _opened);
    }

    [Click] void btnCount() => GUIAddSceneCountDownTime.instance.EnterScene((long)Time.Real + 3, showTime: 3, btnNews);

    [Click]
    void btnNews() => monoNews.setShowData([
        .. from hero in GRefdataCoreMgr.instance.heroRefCore.makeNewAllRefList().Take(4)
           select Text("#gallery_news", Text(hero.hero_name))]);

    /// <summary>
    /// Next leaves out its upper bound, so the index runs from 0 to the last child.
    /// </summary>
    [Click] void btnTurn() => wnd.carousel.focusItemWithDamp(Random.Shared.Next(wnd.carousel.bezierCurveLayout!.Transform.Children.Count));
}
