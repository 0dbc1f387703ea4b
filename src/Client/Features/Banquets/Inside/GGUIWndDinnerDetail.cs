/*
 * Shows the particulars of one banquet and runs a ticker in which two line widgets take turns
 * showing its guests. setInfo stores the banquet, and _onShowWnd draws it and starts Pass in an
 * inner scope, so hiding the window or redrawing it ends the old loop. Pass swaps the roles of the
 * two lines after every move, while GGUIWndDinnerJoinRecordItem fills and places a line. The end
 * button works on the player's own current banquet and leaves the outcome to the server.
 */
using System.Numerics;
using static Client.Features.Banquets.GGUIWndDinnerUtil;

namespace Client.Features.Banquets;

public sealed class GGUIMonoDinnerDetail : _A_GGUI_BasicUIWndMono
{
    public Label txtHostName, txtPopularity, txtSeat, txtDinnerId, txtDinnerScore, txtLeftTime;
    public SceneObject btnCopy, btnEnd, btnRecordList, btnLuckyReward, btnFriendList;
    public List<SceneObject> hasJoinRecordShow = [], notJoinRecordShow = [], dinnerOwnerShow = [];
    public GGUIMonoDinnerJoinRecordItem monoRecord, monoNextRecord;
    public float intervalTimeSec = 5, moveTimeSec = 1;
}

/// <summary>The particulars of a banquet, and its guests passing by one at a time.</summary>
[Window]
public sealed partial class GGUIWndDinnerDetail : _A_GGUI_SubWnd<GGUIMonoDinnerDetail>
{
    [Part] GGUIWndDinnerJoinRecordItem monoRecord, monoNextRecord;
    DinnerInfo? _banquet;
    Scope? _ticker;

    /// <summary>Who is in view at a step of the way there and back again.</summary>
    public static int GuestAt(int step, int count) => count - 1 - Math.Abs(step % (2 * count - 2) - (count - 1));

    /// <summary>
    /// A hidden window just keeps the banquet, and _onShowWnd draws it later. A visible one is
    /// redrawn now, which also restarts the ticker from the first guest.
    /// </summary>
    public void setInfo(DinnerInfo dinnerInfo)
    {
        _banquet = dinnerInfo;
        if (!scope.IsEnded)
            _onShowWnd();
    }

    /// <summary>
    /// Kept apart from _onShowWnd so that a change of popularity can be shown without restarting
    /// the ticker.
    /// </summary>
    public void refreshDinnerPopularity() => wnd.txtPopularity.Text = $"{_banquet?.popularity}";

    protected override void _onShowWnd()
    {
        if (_banquet is not { } banquet)
            return;
        wnd.txtHostName.ShowName(banquet.ownerShowName);
        wnd.txtSeat.Text = $"{banquet.joinerCount}/{banquet.refObj?.seat_count}";
        wnd.txtDinnerId.Text = banquet.dinnerSerialId;
        wnd.txtDinnerScore.Text = $"{banquet.dinnerScore}";
        refreshDinnerPopularity();
        wnd.hasJoinRecordShow.ShowIf(banquet.joinerCount > 0);
        wnd.notJoinRecordShow.ShowIf(banquet.joinerCount == 0);
        wnd.dinnerOwnerShow.ShowIf(banquet.isOwner);
        wnd.txtLeftTime.Show(banquet.End);
        // The earlier loop has to end first, or two loops would fill and move the same two lines.
        _ticker?.End();
        _ticker = scope.Inner();
        // Pass gets its own copy of the guests, so the count and the indices hold while it runs
        // even if the banquet's list changes.
        _ticker.Run(() => Pass(_ticker, [.. banquet.Joiners]));
    }

    async Task Pass(Scope ticker, List<DinnerJoinerInfo> guests)
    {
        var seen = monoRecord;
        var next = monoNextRecord;
        // Without guests this is null, and setInfo then leaves the line blank.
        seen.setInfo(guests.FirstOrDefault(), 0);
        next.setInfo(null, 1);
        // With one guest or none the loop never runs. That also keeps GuestAt from taking a
        // remainder by 2 * 1 - 2 = 0.
        for (var step = 1; guests.Count > 1; step++)
        {
            // The wait doesn't include the move, which starts after it and runs into the next one.
            // Keep moveTimeSec below intervalTimeSec, or a line is refilled while still moving.
            await ticker.Wait(wnd.intervalTimeSec);
            // Is 1 on the way there and -1 on the way back. Three guests give the indices 0, 1, 2,
            // 1, 0, so step 3 yields 1 - 2 = -1, and the new line comes in from below.
            var direction = GuestAt(step, guests.Count) - GuestAt(step - 1, guests.Count);
            next.setInfo(guests[GuestAt(step, guests.Count)], direction);
            next.playMove(0, wnd.moveTimeSec).In(ticker);
            seen.playMove(-direction, wnd.moveTimeSec).In(ticker);
            (seen, next) = (next, seen);
        }
    }

    /// <summary>What has ended is only settled, which happens by itself unless it was refused.</summary>
    [Click]
    void btnEnd()
    {
        // Goes on just for the player's own current banquet; a visitor's click ends here.
        if (_banquet is not { id: var id, marriagePlayerName: var other } banquet || id != Dinners.currentDinner?.id)
            return;
        if (banquet.canSettle)
            Dinners.reqDinnerSettleInfo(id);
        else if (banquet.remainSec > 0)
            Alert.Ask(
                other == "" ? Text("#1_manual_end_dinner_tip") : Text("#1_manual_end_joint_dinner_tip", Name(other)),
                () => Dinners.reqEndDinner(id));
    }

    [Click] void btnCopy() => ZRGCommon.copyStrToClipboard(_banquet!.dinnerSerialId);
    [Click] void btnRecordList() => new GQueueAddNodeDinnerPlayerList([.. _banquet!.Joiners], _banquet.isOwner, true).Open();
    [Click] static void btnLuckyReward() => new GQueueAddNodeDinnerLuckyRankReward().Open();
    [Click] void btnFriendList() => new GQueueAddNodeDinnerFriend(_banquet!).Open();
}

public sealed class GGUIMonoDinnerJoinRecordItem : _A_GGUI_BasicUIWndMono
{
    public Label txtCName, txtContent, txtReward;
    public Color giftColor, troubleColor;
}

/// <summary>A line of the ticker. Its places are counted in lines above the one that is seen.</summary>
[Window]
public sealed partial class GGUIWndDinnerJoinRecordItem : _A_GGUI_SubWnd<GGUIMonoDinnerJoinRecordItem>
{
    /// <summary>Shows a guest, with what the table gains or loses by them.</summary>
    public void setInfo(DinnerJoinerInfo? guest, int place)
    {
        wnd.txtCName.ShowName(guest?.cname ?? "");
        wnd.txtContent.Text = guest?.Deed ?? "";
        var (sign, color) = guest?.IsTrouble == true ? ('-', wnd.troubleColor) : ('+', wnd.giftColor);
        wnd.txtReward.Text = guest?.joinRefObj is { } way ? $"{Text("#1_dinner_score")} {sign}{way.dinner_score}" : "";
        wnd.txtReward.Color = color;
        rectTransform.AnchoredPosition = At(place);
    }

    public Tween playMove(int place, float moveTime) => Tween.MoveAnchored(rectTransform, At(place), moveTime);

    /// <summary>
    /// With a height of 30, place 1 lies at y = 30, place 0 at 0 and place -1 at -30.
    /// </summary>
    Vector2 At(int place) => new(0, place * rectTransform.Height);
}
