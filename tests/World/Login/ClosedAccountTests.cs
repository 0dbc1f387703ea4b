/*
 * Hands the message about a closed account straight to the protocol dispatcher, with no
 * connection, and checks the box, the prohibition flag and the login page behind it.
 */
using Client.App;
using Client.Core;
using Client.Login;
using Client.Net;
using Client.UI;
using Engine;
using Protocol;

namespace Tests.Login;

public sealed class ClosedAccountTests : UITest
{
    public ClosedAccountTests()
    {
        new SceneObject("tasks").Add<KVMonoTaskMono>();
        GGUILanguageSqlite.instance.initDB();
        FinishLoading();
    }

    /// <summary>
    /// The rest is in milliseconds: -1 closes for good, 30,000 is half a minute but is told as 1m,
    /// and 0 brings up no box and sets no prohibition.
    /// </summary>
    [Theory]
    [InlineData(-1, "This account has been closed.")]
    [InlineData(30_000, "This account is closed for another 1m.")]
    [InlineData(0, null)]
    public void A_closed_account_stays_outside_and_is_told_for_how_long(long restMs, string? message)
    {
        ZRGSProtocolDispather.instance.DealProtocol(null!, new GS2GC_003_053_onCloseAccount(restMs).makeFullPackage());
        FinishLoading(calmFrames: 60);
        Assert.Equal(message, Root.Object.GetInChildren<PGUIMonoMes>().FirstOrDefault()?.textLabel.Text);
        Assert.Equal(message != null, QXGame.instance.IsProhibition);
        if (message == null)
            return;
        var door = GGUIWndLoginStartGame.instance;
        Assert.Equal((true, false, true), (door.isShow, door.wnd.enterBtn.Active, door.wnd.btnAccount.Active));
    }
}
