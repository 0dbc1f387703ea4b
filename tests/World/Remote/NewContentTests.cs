/*
 * Loads the game's files from a local content server and then has the game check them twice. While
 * they are unchanged the check goes on to the notice and shows no box; after other content has
 * been published it stops at a box with #1_new_res.
 */
using Client.App;
using Client.Login;
using Client.Remote;
using Client.Resources;
using Client.UI;
using Engine;
using Protocol;

namespace Tests.Remote;

/// <summary>Whether a new login can go on with the files that the game has begun with.</summary>
public sealed class NewContentTests : CdnTest
{
    const string Notice = "/notice/7/notice.txt";

    [Fact]
    public void A_game_whose_files_have_grown_old_must_begin_again()
    {
        LoginSetting.instance.platInfoList.Add(new() { platType = EQXPlatType.SELF, cdnUrlForLoginList = [Cdn.Address] });
        ClientVersionSetting.instance.ClientVersionInfo = new QXClientInfo();
        Cdn.Publish(
            "client_config/common/0.0.0.0/android",
            "1",
            new
            {
                resUpdateCDNUrlRootList = Cdn.Address,
                gameUpdatePath = "game",
                platformId = 7,
            });
        Publish("old");
        var config = CDNConfigMgr.instance;
        // The order matters: the root is chosen first, the configuration is read from it, and that
        // names the place of the game's files.
        World.Main.Post(() => config.initCDNUrlForLogin(
            () => config.reqDownloadCDNConfig(() => config.checkCdnGameResUpdateUrl(Call("found"), null), null, "latest"),
            null));
        Until(() => Calls.Count > 0);
        Wait(GameResCore.instance.init());
        Assert.True(Wait(GameResCore.instance.initRemoteResLoadMgr(config.UseGameResUrl)));

        World.Main.Post(QXGame.instance.checkGameResUpdate);
        // The request for the notice shows that the check has passed; looking for a box earlier
        // would prove nothing.
        Until(() => Requests.Contains(Notice));
        Assert.Null(Box());

        Publish("new");
        World.Main.Post(QXGame.instance.checkGameResUpdate);
        Until(() => Box() != null);
        Assert.Equal("#1_new_res", Box());
        // Still a single request: the second check ended at the box and didn't go on to the
        // notice.
        Assert.Single(Requests, Notice);
    }

    /// <summary>
    /// The package keeps its name and differs in content, so the change must be noticed by more
    /// than the name.
    /// </summary>
    void Publish(string text) => Pack(Path.Combine(Served, "game"), ("a.qpk", Text(text)));

    /// <summary>
    /// A box counts as shown only while its hit area is enabled; null means that none is.
    /// </summary>
    static string? Box() => UIRoot.Current.Object.GetInChildren<PGUIMonoMes>()
        .FirstOrDefault(static box => box.Object.Get<HitArea>() is { Enabled: true })?.textLabel.Text;
}
