/*
 * Runs the client's download managers against a local content server and checks what they settle
 * on: the newest version, the root address, the update addresses, the region and the switches.
 * Results arrive through callbacks that write words into Calls, and Until waits for them. Tests
 * that need a loaded configuration call Configure first, which publishes one, picks the root and
 * then downloads the configuration from it.
 */
using Client.App;
using Client.Login;
using Client.Remote;
using Engine;
using Protocol;

namespace Tests.Remote;

/// <summary>What the client learns from the content network.</summary>
public sealed class ConfigTests : CdnTest
{
    /// <summary>
    /// Port 1 of this machine, where no content server answers.
    /// </summary>
    const string Dead = "http://127.0.0.1:1";

    /// <summary>
    /// connectIp and gameResURL are what the client falls back on when no root answers.
    /// </summary>
    readonly QXPlatLoginInfo _platform = new()
    {
        platType = EQXPlatType.SELF,
        connectIp = "10.0.0.1",
        gameResURL = "https://built.in/game",
    };

    public ConfigTests()
    {
        LoginSetting.instance.platInfoList.Add(_platform);
        ClientVersionSetting.instance.ClientVersionInfo = new QXClientInfo { minorVersion = 6, revisionVersion = 51 };
    }

    // A file is written as "name>next", or "name!>next" where it lacks its configuration.
    [Theory]
    [InlineData("latest>2 2>3 3", "3")]
    [InlineData("latest>2 2>3", "2")]
    [InlineData("latest>2 2>3 3>2", "3")]
    [InlineData("latest!>2 2", "2")]
    [InlineData("latest!>2", null)]
    [InlineData("2", null)]
    [InlineData("latest>../2 2", "latest")]
    public void The_newest_version_counts(string files, string? expected)
    {
        // Each file points to the next version. In "latest>2 2>3 3>2" the walk ends at 3, although
        // 3 points back to 2 and could lead round for good.
        foreach (var file in files.Split(' '))
        {
            // Without a ">" the whole word is the name and there is no next version.
            var (name, next) = file.Split('>') is [var first, var second] ? (first, second) : (file, null);
            Cdn.Publish(
                $"kind/{name.TrimEnd('!')}.txt",
                new
                {
                    version = name,
                    next_version = next,
                    config = name.EndsWith('!') ? null : name,
                });
        }
        CDNCommonDownloadMgr<string>.instance.reqCommonDownload(
            file => Calls.Add(file.config!),
            Call("failed"),
            Cdn.Address + "/kind",
            "latest");
        Until(() => Calls.Count > 0);
        // A few more frames, so that a second callback would show up in Calls.
        Frames(3);
        Assert.Equal([expected ?? "failed"], Calls);
    }

    [Fact]
    public void Requests_of_one_kind_dont_mix()
    {
        foreach (var name in (string[])["a", "b"])
        {
            Cdn.Publish("kind/" + name, "1", name);
            // Both requests are started before either answer is awaited, so they are under way
            // together.
            CDNCommonDownloadMgr<string>.instance.reqCommonDownload(
                file => Calls.Add(name + file.config),
                null,
                $"{Cdn.Address}/kind/{name}",
                "latest");
        }
        Until(() => Calls.Count == 2);
        // Sorted, because the answers may come in either order; "aa" means that the request for a
        // got the content of a.
        Assert.Equal(["aa", "bb"], Calls.Order());
    }

    [Fact]
    public void The_first_root_that_answers_is_chosen_while_the_game_goes_on()
    {
        PublishClient(new { platformId = 1 });
        Cdn.Trouble.Delay = TimeSpan.FromSeconds(0.1);
        // A malformed address, one that isn't on the web and a dead one must be passed over
        // without an exception. The last root would be an acceptable answer too, but it stands
        // behind the one expected.
        _platform.cdnUrlForLoginList = ["http://:no", "file:///etc", Dead, Cdn.Address, Cdn.Address + "/other"];
        CDNConfigMgr.instance.initCDNUrlForLogin(Call("chosen"), Calls.Add);
        // Nothing is decided when the call returns; with the delay of 0.1 seconds a blocking
        // search would have filled Calls by now.
        Assert.Empty(Calls);
        Until(() => Calls.Count > 0);
        Assert.Equal(("chosen", Cdn.Address), (Calls[0], CDNConfigMgr.instance.getCdnUrl()));
    }

    [Fact]
    public void A_slow_root_is_waited_for()
    {
        PublishClient(new { platformId = 1 });
        // A root that takes 5.5 seconds must still count as answering, not as dead.
        Cdn.Trouble.Delay = TimeSpan.FromSeconds(5.5);
        _platform.cdnUrlForLoginList = [Cdn.Address];
        CDNConfigMgr.instance.initCDNUrlForLogin(Call("chosen"), Calls.Add);
        Until(() => Calls.Count > 0);
        Assert.Equal(["chosen"], Calls);
    }

    [Fact]
    public void Without_a_network_the_addresses_are_those_of_the_platform()
    {
        _platform.cdnUrlForLoginList = [Dead];
        CDNConfigMgr.instance.initCDNUrlForLogin(Call("chosen"), _ => Calls.Add("failed"));
        Until(() => Calls.Count > 0);
        Assert.Equal(("failed", "10.0.0.1", "https://built.in/game"),
            (Calls[0], CDNConfigMgr.instance.getConnectServerIp(), CDNConfigMgr.instance.getGameResUrl()));
    }

    [Fact]
    public void All_files_come_from_the_root_that_answers()
    {
        Configure(
            new
            {
                resUpdateCDNUrlRootList = $"{Dead}||||{Cdn.Address}||",
                gameUpdatePath = "game",
                areaUpdatePath = "area",
                hotfixUpdatePath = "hot",
                mendorUpdatePath = "",
                platformId = 7,
                clientUpdateType = 3,
            });
        var config = CDNConfigMgr.instance;
        var scripts = config.getHotfixUrl();
        // Before a root has been found, repeated questions must give one and the same address, not
        // a new pick each time.
        Assert.All(Enumerable.Range(0, 20), _ => Assert.Equal(scripts, config.getHotfixUrl()));
        config.checkCdnGameResUpdateUrl(Call("found"), Call("failed"));
        Until(() => Calls.Count > 0);
        Assert.Equal(["found"], Calls);
        // UseGameResUrl has the folder of the system at its end, getGameResUrl has not, and an
        // empty path gives an empty address instead of the bare root.
        Assert.Equal(
            (Cdn.Address + "/game/android", Cdn.Address + "/game", Cdn.Address + "/hot", ""),
            (config.UseGameResUrl, config.getGameResUrl(), config.getHotfixUrl(), config.getMendorUrl()));
        Calls.Clear();
        // The first configuration had type 3; this one shows that 0 is read as PROMPT.
        Configure(new { platformId = 7, clientUpdateType = 0 });
        Assert.Equal(EClientUpdateType.PROMPT, config.cdnLoginConfig.clientUpdateType);
    }

    [Fact]
    public void A_region_that_the_platform_cant_tell_doesnt_count_as_the_default()
    {
        Configure(new { platformId = 7 });
        Cdn.Publish("area_map/7/area_map.txt", new { @default = 2 });
        // With the SDK in use the region can't be told and the request fails, though a default is
        // published; without it the default, 2, is taken.
        foreach (var isUseSDK in (bool[])[true, false])
        {
            QXSDKMgr.instance.isUseSDK = isUseSDK;
            // Calls keeps growing over both rounds, so the wait is for one entry more than before.
            var told = Calls.Count;
            CDNConfigMgr.instance.initAreaId(Call("known"), Call("failed"));
            Until(() => Calls.Count > told);
        }
        Assert.Equal(["failed", "known"], Calls);
        Assert.Equal(2, CDNConfigMgr.instance.areaId);
    }

    [Fact]
    public void Switches_that_cant_be_read_leave_the_earlier_ones()
    {
        Configure(new { platformId = 7 });
        // The second content is a text instead of a list: it must be reported as failed and leave
        // the shop as the first one set it.
        foreach (var list in (object[])[(object[])[new { id = "shop", is_open = 1 }], "no list"])
        {
            // The count of requests has grown by the second round, so its list is published under
            // another version.
            Cdn.Publish("switch/7/-1/1", $"{Requests.Count}", list);
            var told = Calls.Count;
            CDNConfigMgr.instance.reqDownloadClientFunctionSwitchConfig(Call("read"), Call("failed"), 1, "latest");
            Until(() => Calls.Count > told);
        }
        Assert.Equal(["read", "failed"], Calls);
        // is_open = 1 comes out as closed.
        Assert.True(FunctionSwitchMgr.instance.getConfig("shop")!.IsClosed);
    }

    /// <summary>
    /// The version follows the count of requests, so a configuration published after the client has
    /// asked for an earlier one differs from it in version.
    /// </summary>
    void PublishClient(object config) => Cdn.Publish("client_config/common/0.6.51.0/android", (Requests.Count + 1).ToString(), config);

    /// <summary>
    /// Publishes a configuration and returns once the client has loaded it. A failure ends the wait
    /// as well and is then caught by the assertion, so the test doesn't run into a timeout. Calls
    /// stays empty on success, which the tests rely on.
    /// </summary>
    void Configure(object config)
    {
        PublishClient(config);
        _platform.cdnUrlForLoginList = [Cdn.Address];
        var isDone = false;
        CDNConfigMgr.instance.initCDNUrlForLogin(
            () => CDNConfigMgr.instance.reqDownloadCDNConfig(() => isDone = true, Call("no configuration"), "latest"), Calls.Add);
        Until(() => isDone || Calls.Count > 0);
        Assert.True(isDone);
    }
}
