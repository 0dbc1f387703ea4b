/*
 * Scrolls through the arena grades and draws each with its score, rewards and state. The position
 * changes in two ways: FollowDrag reads it while a finger drags, and GoTo sets it by a jump or a
 * short tween. The end of a drag leads into GoTo, which brings the strip to rest on a grade. Both
 * keep CurShowGradeId and NowHorizontalRate in step and raise onShowGradeChange. The arithmetic
 * takes grade ids to run from 1 without gaps, in the order of the list.
 */
namespace Client.Features.Arena;

public sealed class GGUIMonoArenaGradeUpRewardGrid : _TKVCNVMonoGridWnd<GGUIMonoArenaGradeUpRewardGridItem>;

/// <summary>All grades in a row, two at a time. It comes to rest with one at its left edge.</summary>
[Window]
public sealed partial class GGUIWndArenaGradeUpRewardGrid : Grid<ArenaGradeRefObj, GGUIWndArenaGradeUpRewardGridItem>
{
    const float MoveTime = 0.2f;

    Scope? _move;

    public event Action? onShowGradeChange, onEndDrag;

    /// <summary>From 0 at the left end to 1; during a move, where that ends.</summary>
    public float NowHorizontalRate { get; private set; }

    /// <summary>The one at the left edge.</summary>
    public long CurShowGradeId { get; private set => field = Math.Clamp(value, 1, Math.Max(1, Things.Count - 1)); } = 1;

    /// <summary>
    /// With ten grades and two in view, ids 1 to 9 can stand at the left edge, which makes 8 steps.
    /// The lower limit of 1 keeps a short list from dividing by zero.
    /// </summary>
    int Steps => Math.Max(1, Things.Count - 2);

    float Position
    {
        get => wnd.scrollRect.NormalizedPosition.X;
        set => wnd.scrollRect.NormalizedPosition = wnd.scrollRect.NormalizedPosition with { X = value };
    }

    public void setShowGradeId(long target) => GoTo(target, 0);
    public void setShowIdAndMoveTo(long target) => GoTo(target, MoveTime);
    public void scrollMoveToLeft() => moveToLeft();

    protected override void _onWndInitDone()
    {
        // A move that is still running would pull against the finger.
        wnd.scrollRect.DragBegan += () => _move?.End();
        wnd.scrollRect.Scrolled += FollowDrag;
        wnd.scrollRect.DragEnded += () => setShowIdAndMoveTo(CurShowGradeId);
    }

    protected override void _onShowWnd() => setShowGradeId(CurShowGradeId);

    /// <summary>Forwards it aims at the grade after the one that is leaving.</summary>
    void FollowDrag()
    {
        // Scrolling also happens when code moves the strip, and that must not change the aim.
        if (!wnd.scrollRect.IsDragging || Position == NowHorizontalRate)
            return;
        // With 8 steps, position 0.3 gives 2.4, cut to 2: grade 3 is leaving, so going forwards
        // aims at 4 and going backwards at 3. The old rate tells the direction, so it is
        // overwritten only afterwards.
        CurShowGradeId = (long)(Position * Steps) + (Position > NowHorizontalRate ? 2 : 1);
        NowHorizontalRate = Position;
        onShowGradeChange?.Invoke();
    }

    void GoTo(long target, float seconds)
    {
        // The setter clamps the target, so the buttons may ask for one beyond either end.
        CurShowGradeId = target;
        _move?.End();
        var move = scope.Inner();
        _move = move;
        move.Run(async () =>
        {
            // By then the strip has its size.
            await move.NextFrame();
            wnd.scrollRect.StopMovement();
            // For grade 5 of ten this is 4 / 8 = 0.5. It is set before the tween starts, so
            // listeners see the goal and not the way there.
            NowHorizontalRate = (CurShowGradeId - 1f) / Steps;
            if (seconds > 0)
                Tween.Value(Position, NowHorizontalRate, seconds, rate => Position = rate).In(move);
            else
                moveToHorizontalRate(1 - NowHorizontalRate);
            // Both events are raised as the tween starts, not when it ends.
            onShowGradeChange?.Invoke();
            onEndDrag?.Invoke();
        });
    }
}

public sealed class GGUIMonoArenaGradeUpRewardGridItem : _TKVCNVMonoGridItem
{
    public Image gradeImage;
    public Label gradeName, score;
    public GGUIMonoGetItemGrid gradeReward;
    public SceneObject btnGet;

    /// <summary>Leads here from the grade before.</summary>
    public SceneObject goBar;
    public List<SceneObject> unGetShow = [], canDrawShow = [], hasDrawShow = [];
    public Color unReachGradeColor = new(1, 0, 0);
}

[Window]
public sealed partial class GGUIWndArenaGradeUpRewardGridItem : ListCell<ArenaGradeRefObj, GGUIMonoArenaGradeUpRewardGridItem>
{
    [Part] GGUIWndGetItemGrid gradeReward;

    bool IsReached => ZRPlayer.instance.playerInfo[EPlayerParam.MAX_SEASON_GRADE] >= Data.id;

    /// <summary>
    /// The lowest grade is the one with the least score, not the first in the list. Before the
    /// first Show there is no Data, and the answer is false.
    /// </summary>
    public bool isMinimumGrade() =>
        Data != null && Data == GRefdataCoreMgr.instance.arenaGradeRefCore.refList.MinBy(static row => row.score);

    protected override void Show(ArenaGradeRefObj grade)
    {
        var need = Text("#1_arena_score_require", grade.score);
        var isTaken = PlayerArenaSeasonComponent.instance.hasReceiveReward(grade.id);
        wnd.gradeName.Say(grade.name);
        wnd.gradeImage.Show(grade.icon);
        wnd.score.Text = IsReached ? need : ZRGCommon.addColorForRichText(need, wnd.unReachGradeColor);
        wnd.goBar.Active = !isMinimumGrade();
        gradeReward.showItemList(GRefdataCoreMgr.instance.rewardMap.getRef(grade.reward_id)?.getPreviewItemList() ?? []);
        // All three sets are hidden before one is shown, as a reused cell may still show the state
        // of another grade.
        foreach (var state in new[] { wnd.unGetShow, wnd.canDrawShow, wnd.hasDrawShow })
            state.ShowIf(false);
        var present = wnd.unGetShow;
        // Whether the reward is taken counts only once the grade is reached.
        if (IsReached)
            present = isTaken ? wnd.hasDrawShow : wnd.canDrawShow;
        present.ShowIf(true);
    }

    [Click]
    void btnGet()
    {
        if (IsReached)
            PlayerArenaSeasonComponent.instance.reqTakeGradeReward((int)Data.id);
        else
            CenterTip.Show("#1_arena_score_not_enough");
    }
}
