/*
 * Points the player to met consorts whom they can now marry, by short tips or through the
 * matchmaker's window. Both ways choose a consort with AnyToLove and word the text with Hint. Tips
 * go through a queue that a single loop empties; the matchmaker remembers in her settings what she
 * has already said.
 */
namespace Client.Features.Visits;

partial class PlayerVisitComponent
{
    const double TipSeconds = 2.8;

    readonly Queue<VisitLoveTip> _tips = [];
    /// <summary>
    /// True from the first queued tip until the loop finds the queue empty. It keeps a second loop
    /// from starting, and a tip added meanwhile is picked up by the running one.
    /// </summary>
    bool _isTipShowing;

    /// <summary>Names one of those who want that flower, if the player now has enough of it.</summary>
    public void checkVisitLoveTips(EVisitAttr attr)
    {
        if (AnyToLove(one => one.IsMetNeet(attr)) is { Flower: { } flower } met)
            showTip(Hint("#1_visit_love_tip", flower, met), met.consortIcon);
    }

    public void showTip(string str, GSpriteIndex? icon)
    {
        _tips.Enqueue(new(str, icon));
        if (_isTipShowing)
            return;
        _isTipShowing = true;
        scope.Run(async () =>
        {
            await scope.NextFrame();
            while (_tips.TryDequeue(out var tip))
            {
                await GUIAddSceneVisitLoveTips.instance.showTip(tip);
                await scope.Wait(TipSeconds);
            }
            _isTipShowing = false;
        });
    }

    public void clearAndCloseVisitLoveTips()
    {
        // The flag is left alone: a loop still waiting finds the queue empty afterwards and resets
        // it itself.
        _tips.Clear();
        GUIAddSceneVisitLoveTips.instance.quitScene();
    }

    /// <summary>She greets once a day, and after that points to each consort once.</summary>
    public void checkVisitMatchMaker()
    {
        if (Tables.general?.visit_match_maker_condition.IsEnable() != true)
            return;
        var today = AccountSettingMgr.instance.visitMatchMakerSetting;
        if (!today.isEnterVisitMet)
        {
            new GQueueAddNodeVisitMatchMaker(Text("#2_visit_consort_matchmaker_tips")).Open();
            // The greeting uses up this call, so the first consort is pointed out on the next one
            // at the earliest.
            today.setEnterVisitMet();
        }
        else if (AnyToLove(one => !today.isConsortHasShowed(one.consortId)) is { Flower: { } flower } met)
        {
            // Marked by consort id, so the next call chooses among the others. If nobody is left,
            // nothing opens.
            today.setConsortShowed(met.consortId);
            new GQueueAddNodeVisitMatchMaker(Hint("#1_visit_consort_matchmaker_dialouge", flower, met)).Open();
        }
    }

    static string Hint(string key, VisitAttrRefObj flower, VisitMetConsort met) =>
        Text(key, flower.getNameWithColor(), ZRGCommon.addColorForRichText(met.consortName, flower.color));

    /// <summary>
    /// Picks at random among the consorts who have a flower, pass the given test and can be
    /// married, or returns null if there are none. Callers can therefore rely on Flower being set
    /// in what they get.
    /// </summary>
    VisitMetConsort? AnyToLove(Predicate<VisitMetConsort> fits) =>
        _met.FindAll(one => one.Flower != null && fits(one) && one.isCanLove()) is [_, ..] found
            ? found[Random.Shared.Next(found.Count)]
            : null;
}
