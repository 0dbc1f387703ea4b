namespace Client.Rules;

/// <summary>Points the way during one segment of a battle.</summary>
[TemplateComponent]
public sealed class PTBBattleSegmentGuideMono : Behaviour
{
    [Field] public int segmentID;
    [Field] public SceneObject? guideGO;

    /// <summary>Stands for the timed show that runs, during which segments don't count.</summary>
    object? _show;

    public void chgGuideShow(int segmentID)
    {
        if (_show == null)
            guideGO?.Active = segmentID == this.segmentID;
    }

    /// <param name="time">In seconds.</param>
    public void showOpGuide(int segmentID, long time)
    {
        chgGuideShow(segmentID);
        if (_show != null || segmentID != this.segmentID)
            return;
        _show = new();
        var show = _show;
        QXTask.doInUpdate(() =>
        {
            if (_show == show && !IsDestroyed)
                hideGuideShow();
        }, time);
    }

    public void hideGuideShow()
    {
        _show = null;
        guideGO?.Active = false;
    }

    protected override void OnCreate()
    {
        PTBBattleSegmentGuideMgr.instance.Add(this);
        hideGuideShow();
    }
}

public sealed class PTBBattleSegmentGuideMgr : PTBSingleton<PTBBattleSegmentGuideMgr>
{
    List<PTBBattleSegmentGuideMono>? _guides = [];

    public void refreshAllAreaGuideShow(int segmentID) => Each(guide => guide.chgGuideShow(segmentID));

    /// <summary>Shows the guides of a segment for so many seconds, whichever segment comes meanwhile.</summary>
    public void continuousDisplay(int segmentID, long time) => Each(guide => guide.showOpGuide(segmentID, time));

    /// <summary>Drops the guides for good: those that come later are ignored too.</summary>
    public void discard() => _guides = null;

    internal void Add(PTBBattleSegmentGuideMono guide) => _guides?.Add(guide);

    void Each(Action<PTBBattleSegmentGuideMono> action)
    {
        _guides?.RemoveAll(static guide => guide.IsDestroyed);
        _guides?.ForEach(action);
    }
}

/// <summary>Something that looks different from afar.</summary>
[TemplateComponent]
public sealed class PTBDistanceGameObjMono : Behaviour
{
    protected override void OnCreate() => PTBDistanceGameObjMgr.instance.regObj(Transform);
}
