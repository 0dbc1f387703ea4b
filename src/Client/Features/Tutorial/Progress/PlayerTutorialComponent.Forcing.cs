/*
 * Changes tutorial progress by force. The methods alter the record, rebuild the row lists if the
 * road changes, and take the running guide away through QuitGuide; the resets and jumps then call
 * _onTriggerTutorial to choose anew.
 */
using Client.Features.Commands;

namespace Client.Features.Tutorial;

// What the console and the skip window ask for.
partial class PlayerTutorialComponent
{
    public void forceSetAllForceDone()
    {
        // On BASIC allForceDone stays false whatever is finished, so a road has to be taken. That
        // also rebuilds _forced, which must happen before it is passed on.
        if (Record.guideRoad == EGuideRoad.BASIC)
            TakeRoad(EGuideRoad.ROAD_1);
        Finish(_forced);
    }

    public void forceSetAllUnforcedDone() => Finish(_unforced);

    public void resetAllForce()
    {
        _onResetAllForce();
        _onTriggerTutorial();
    }

    public void resetAllUnlforcedForce()
    {
        _onResetAllUnForced();
        _onTriggerTutorial();
    }

    /// <summary>All before it count as done, it and those after it as not.</summary>
    public void forceForceTutorialStartWith(long id)
    {
        if (ClientData_TutorialRemark.ValidRow(id) is not { } row)
            return;
        if (row.is_weak)
            _onResetAllUnForced();
        else
            _onResetAllForce();
        // The reset has put the road back to BASIC, where _forced lacks the rows of other roads,
        // so this one would not be found below.
        if (row is { is_weak: false, road_type: not EGuideRoad.BASIC })
            TakeRoad(row.road_type);
        var rows = row.is_weak ? _unforced : _forced;
        if (rows.IndexOf(row) is not (>= 0 and var place))
            return;
        // With 10, 20 and 30 in the list, starting with 30 marks 10 and 20. Forced rows go by id,
        // the others by their order in the table.
        Record.setTutorialDone(rows.Take(place).Select(static one => one.id));
        _onTriggerTutorial();
    }

    public void forceSetRoad(EGuideRoad road)
    {
        _onResetAllForce();
        TakeRoad(road);
        // Only the common rows count as done, so the road's own come next.
        Record.setTutorialDone(_forced.Where(static row => row.road_type == EGuideRoad.BASIC).Select(static row => row.id));
        _onTriggerTutorial();
    }

    public void forceCurTutorialDone() => Debug.LogError("暂时不支持");

    public void _onQuitCurrentTutorial()
    {
        if (curTutorial != null && QXGame.instance.isInTutorial)
            QuitGuide();
    }

    void _onResetAllForce()
    {
        Record.resetAllForce();
        // Must follow the reset, because the rows depend on the road that it changes.
        _initTutorial();
        QuitGuide();
    }

    void _onResetAllUnForced()
    {
        Record.resetAllUnForced();
        QuitGuide();
    }

    void Finish(List<TutorialRefObj> rows)
    {
        var ids = rows.ConvertAll(static row => row.id);
        Record.setTutorialDone(ids);
        QuitGuide();
        WinMsg.SendMsg(WinMsgType.SET_TUTORIAL_DONE, ids);
    }

    void QuitGuide()
    {
        // Clears the resting guide too, so it may be tried again at once.
        GiveUp(rests: false);
        Quietly(GGUIAddSceneTutorial.instance.forceQuitAddScene);
        GGUIAddSceneMovementMask.instance.forceQuitAddScene();
    }
}
