/*
 * Shows the forecast from which the player orders a push. Foretell runs on opening and at each
 * change of point: PushSpan works out which armies the soldiers pay for, and the labels and the
 * three bar parts follow from that. Confirming leaves the check and the request to OneKeyPush and
 * closes the window. The subscription lasts from show to hide.
 */
namespace Client.Features.Chapters;

[Binding("gui/game_gui.qpk", "win_battle_one_key_push")]
public sealed class GGUIMonoOneKeyPush : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnConfirm;
    public Label txtPorgressPlus, txtSoldierNeed, txtMoraleRange;

    /// <summary>What is won, what the push would win, and the rest: one after the other on a bar of that width.</summary>
    public UIRect transClearPart, transOneKeyPart, transCantClearPart;
    public float fFullRange;
}

/// <summary>Foretells how far the player's soldiers would come without being watched, and at what cost.</summary>
[Window(EKVUIWndLayer.NORMAL)]
[Node("GQueueAddNodeOneKeyPush", NeedAutoRemove = true, isOnlyUINode = false)]
public sealed partial class GGUIWndOneKeyPush : _A_GGUI_Wnd<GGUIMonoOneKeyPush>
{
    static PlayerChapterComponent Campaign => PlayerChapterComponent.instance;

    protected override void _onShowWndQX()
    {
        Campaign.onChapterPointChg += Foretell;
        // The event tells only of later changes, so the first forecast is made by hand.
        if (Campaign.currentChapterPoint is { } point)
            Foretell(point, null);
    }

    protected override void _onHideWndQX() => Campaign.onChapterPointChg -= Foretell;

    [Listen(WinMsgType.ON_BATTLE_FAILED)]
    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.forceCloseNode(Node);

    /// <summary>The battle goes on behind the window.</summary>
    void Foretell(ChapterPointInfo point, ChapterRefObj? chapter)
    {
        // A push ends before the boss, so once he is reached there is nothing left to foretell.
        if (point.refObj.IsBoss)
        {
            _doQuitNode();
            return;
        }
        var span = PushSpan.From(point.id);
        var soldiers = ZRPlayer.instance.rescourceComp.getValue(ECurrency.SOLDIER);
        // With 1,000 soldiers and armies costing 600, 500 and 300, the second is too dear for the
        // 400 left but the third is not: need is 900 and cleared holds two.
        var (need, cleared) = span.Estimate(soldiers);
        var (first, last) = (cleared.FirstOrDefault(), cleared.LastOrDefault());
        span.SayProgress(wnd.txtPorgressPlus, cleared.Count);
        wnd.txtSoldierNeed.Say("#1_one_key_push_soldier_need", need.ToLargeString(), soldiers.ToLargeString());
        // Nothing can be said of the morale where nothing would be won.
        wnd.txtMoraleRange.Object.Active = cleared.Count > 0;
        // One army, or the same morale row at both ends, needs only a single value.
        wnd.txtMoraleRange.Say(first == last ? "#1_one_key_push_morale_same" : "#1_one_key_push_morale", first.Coloured(), last.Coloured());
        var now = span.ShareAfter(0);
        var then = span.ShareAfter(cleared.Count);
        // With a fFullRange of 400, now at 0.25 and then at 0.6, the parts are 100, 140 and 160
        // wide and start at 0, 100 and 240.
        Place(wnd.transClearPart, 0, now);
        Place(wnd.transOneKeyPart, now, then);
        Place(wnd.transCantClearPart, then, 1);
        // Reflects this moment only; soldiers may change without a new forecast, so btnConfirm
        // checks again.
        wnd.btnConfirm.Grey(OneKeyPush.Obstacle != null);

        void Place(UIRect part, float from, float to)
        {
            part.SetWidth(wnd.fFullRange * (to - from));
            part.AnchoredPosition = part.AnchoredPosition.SetX(wnd.fFullRange * from);
            // A part without width is hidden, such as the middle one when nothing would be won.
            part.Object.Active = to > from;
        }
    }

    [Click]
    void btnConfirm()
    {
        if (!OneKeyPush.IsPossible())
            return;
        OneKeyPush.Order();
        _doQuitNode();
    }
}

partial class GQueueAddNodeOneKeyPush
{
    public override void onRollBackQuit() => GQueueMainNodeBattle.Leave();
}
