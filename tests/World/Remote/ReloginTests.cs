/*
 * Plays the login against a realm, from the connection to the view that starts the game, and
 * follows it by the step numbers in the log. Steps and Logged run an action and return what was
 * reported meanwhile. Withholding RetPlayerInfo leaves a login hanging, which shows both the
 * report of what is missing and that an abandoned login stays quiet.
 */
using Client.App;
using Client.Login;
using Client.Net;
using Client.Remote;
using Engine;

namespace Tests.Remote;

/// <summary>From the greeting of the game server to the door of the palace, and back to the login.</summary>
public sealed class ReloginTests : RealmTest
{
    public ReloginTests()
    {
        // The protocol registry and the tables must be in place before a test connects.
        ZRGSProtocolDispather.Use(Declared.Registry);
        Tables.GRefdataCoreMgr.instance.InitAllRefCore(null);
        Frames(2);
    }

    static QXGame Game => QXGame.instance;

    [Fact]
    public void The_door_opens_when_all_is_there()
    {
        LogIn();
        var steps = Steps(() =>
        {
            Game.onConnectDone();
            Until(() => GUISceneLogin.instance.View == EUISceneLoginView.START_GAME);
            // Goes on for a while after the view has opened, so that a late or repeated step would
            // be in the list too.
            Wait(10);
        });
        Assert.Equal(["2100", "2150", "2200", "2350"], steps);
    }

    [Fact]
    public void A_login_that_was_left_opens_nothing_any_more()
    {
        LogIn();
        // Without this answer the login can't finish, so relogin meets it halfway.
        Realm.Obey(["withhold", "RetPlayerInfo"]);
        var steps = Steps(() =>
        {
            Game.onConnectDone();
            Wait(1);
            Game.relogin(false);
            // The listener is gone as soon as relogin returns, before another frame has run.
            Assert.Null(ZRGSClientListener.instance);
            // Much longer than the wait of 9 after which the next test finds step 2201, so a check
            // left over from the old login would have reported by now.
            Wait(40);
        });
        // Only the first three steps are compared, since others may follow after the return to the
        // login.
        Assert.Equal(["2100", "2150", "2200"], steps.Take(3));
        Assert.DoesNotContain("2201", steps);
        Assert.Equal(EUISceneLoginView.DEFAULT, GUISceneLogin.instance.View);
    }

    [Fact]
    public void What_the_server_leaves_out_is_reported()
    {
        LogIn();
        Realm.Obey(["withhold", "RetPlayerInfo"]);
        var lines = Logged(() =>
        {
            Game.onConnectDone();
            Wait(9);
        });
        // The report must name the missing part, here BASIC_INFO, and not merely say that
        // something is missing.
        Assert.Contains(lines, static line => line.Contains("[step 2201]") && line.Contains("BASIC_INFO"));
    }

    [Fact]
    public void The_server_is_told_what_client_it_is()
    {
        ClientVersionSetting.instance.ClientVersionInfo = new QXClientInfo { minorVersion = 6, revisionVersion = 51 };
        Assert.Equal(
            """
            {"language":1,"ver":"0.6.51.0","version":"0.6.51.0","adfrom":"android","adfrom2":"android","adid":"",
            "nation":"","deviceId":"","deviceType":"","deviceOs":"","appKey":"","logicalRegionId":0}
            """.Replace("\n", ""),
            Game.initJsonData());
    }

    /// <summary>The numbers of the steps that are reported meanwhile.</summary>
    static List<string> Steps(Action action) =>
        [.. Logged(action).Where(static line => line.Contains("[step ")).Select(static line => line.Split("[step ")[1].Split(']')[0])];
}
