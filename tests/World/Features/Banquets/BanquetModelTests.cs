/*
 * Tests the client's side of banquets: the order in which guests are shown, the cells for the
 * music game, and the banquet a player keeps as current. The last test pushes messages from the
 * realm and reads the state they leave in the dinner component.
 */
using Client.Features.Banquets;
using Protocol;

namespace Tests;

public sealed class BanquetModelTests : PlayerTest
{
    /// <summary>
    /// Three guests give a cycle of four steps, with neither end shown twice in a row.
    /// </summary>
    [Fact]
    public void TheTickerWalksThereAndBack() =>
        Assert.Equal([0, 1, 2, 1, 0, 1, 2], Enumerable.Range(0, 7).Select(static step => GGUIWndDinnerDetail.GuestAt(step, 3)));

    [Fact]
    public void CirclesStayInTheirCells()
    {
        var cells = DinnerGameMusicCube.Of(new(600, 400), new(100, 100), 10);

        Assert.Equal((15, -250, -240, -150), (cells.Count, cells[0].minX, cells[0].maxX, cells[0].minY));
        Assert.Equal(140, cells[^1].maxY, 2);
        // A field just as high as one cell has no room for a row, and the result is empty, not an
        // error.
        Assert.Empty(DinnerGameMusicCube.Of(new(600, 100), new(100, 100), 10));
    }

    /// <summary>
    /// Entering banquet 7 must not displace the player's own 5001, even though that one is already
    /// over and waits to be settled. Only a new banquet of one's own, 5002, clears the invitations.
    /// </summary>
    [Fact]
    public void AnotherBanquetLeavesTheOwnOneAndItsInvitationsAlone()
    {
        Enter(level: 20);
        var dinners = Me.dinnerComp;
        var invited = new DinnerFriendIsInvited(1);
        Push(new GS2GC_022_050_OnDinnerAdd(Told(5001)));
        invited.doInvitedFirend(11);
        Push(new GS2GC_022_055_OnDinnerSettled(5001, EDinnerSettleStatus.HANDLE, 0));
        Push(new GS2GC_022_023_RetEnterDinnerById(0, Told(7)));

        Assert.Equal((5001, true, true), (dinners.currentDinner!.id, dinners.CanSettle, invited.isInvitedFirend(11)));

        Push(new GS2GC_022_050_OnDinnerAdd(Told(5002)));
        Assert.False(invited.isInvitedFirend(11));

        static Common_DinnerInfo Told(long id) => new() { id = id, openType = EDinnerOpenType.PERSONAL, remainMs = 60_000 };

        // The short wait lets the client handle one message before the next is sent, as the order
        // matters here.
        void Push(_IKVProtocolStructure message)
        {
            There.Push(message);
            Wait(0.2);
        }
    }
}
