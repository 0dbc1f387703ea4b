/*
 * Lists the stages of a relationship by chapter and lets the player replay or look into each. The
 * container sorts them and each cell draws itself as open or locked, where an Id of 0 means
 * locked. A tap asks for the Story behind the cell: if there is one it is played, otherwise the
 * stage's unlockTip is shown.
 */
namespace Client.Features.Dialogues;

public sealed class GGUIMonoVisitStageItem : _TKVCNVMonoGridItem
{
    public Label txtStageTitle, txtStageTime, txtStage;
    public SceneObject btnBox, goRedTip;
    public List<Graphic> grayList = [];
    public List<SceneObject> unlockShowList = [], lockShowList = [];
}

public sealed class GGUIMonoVisitStageContainer : _TKVCNVMonoContainerWnd<GGUIMonoVisitStageItem>;

/// <summary>A stage of a relationship. A tap plays its story, or tells how that is reached.</summary>
[Window]
public sealed partial class GGUIWndVisitStageItem : ListCell<StageInfo, GGUIMonoVisitStageItem>
{
    static PlayerStageDialogueComponent Stories => PlayerStageDialogueComponent.instance;
    /// <summary>
    /// Looked up afresh on each use, so the red tip and the tap go by the present state of the
    /// story. Null before the cell has data, for a locked stage, and when no story is known for the
    /// Id.
    /// </summary>
    StageDialogueInfo? Story => Data is { Id: > 0 } ? Stories.getStageDialogueInfo(Data.Id) : null;

    public void setInfo(StageInfo stage) => ((IShows<StageInfo>)this).Show(stage);

    protected override void Show(StageInfo stage)
    {
        var isOpen = stage.Id != 0;
        wnd.unlockShowList.ShowIf(isOpen);
        wnd.lockShowList.ShowIf(!isOpen);
        wnd.grayList.ForEach(graphic => graphic.Grey(!isOpen));
        wnd.txtStageTitle.Say(stage.StageThingName);
        wnd.txtStage.Text = Stories.StageRelation.ChapterOf(stage.stageThingRefObj).ToRome();
        wnd.txtStageTime.Text = isOpen ? TimeUtil.getTimeStringByYMD(stage.createTime) : "";
        _refreshRedTip();
    }

    /// <summary>
    /// Runs on each Show and again when a story ends, so the tip goes out without the list being
    /// rebuilt. No story means no tip.
    /// </summary>
    [Listen(WinMsgType.ON_STAGE_DIALOGUE_END)]
    void _refreshRedTip() => wnd.goRedTip.Active = Story is { idEnd: false };

    [Click]
    void btnBox()
    {
        if (Story is { } story)
            Stories.showStageDialogue(story.npcEnum, story.objId, story.stageDialogueId, story.thing, isReview: true);
        else if (Data != null)
            CenterTip.Show(Data.unlockTip);
    }
}

/// <summary>The stages of the relationship with a hero or a consort.</summary>
[Window]
public sealed partial class GGUIWndVisitStageContainer : Container<StageInfo, GGUIWndVisitStageItem>
{
    /// <summary>In the order in which the story is told.</summary>
    public void setInfo(List<StageInfo>? stages)
    {
        var relation = PlayerStageDialogueComponent.instance.StageRelation;
        // Null leaves the cells as they are, while an empty list is passed on. OrderBy is stable,
        // so stages of the same chapter keep the order they came in.
        if (stages != null)
            Show([.. stages.OrderBy(stage => relation.ChapterOf(stage.stageThingRefObj))]);
    }

    public void scrollMoveToTop() => moveToTop();
}
