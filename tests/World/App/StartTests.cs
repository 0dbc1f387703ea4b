/*
 * Runs the client's whole start in this process against a local realm and content server, frame by
 * frame, until it reaches the login scene, shows a message box or ends. The constructor opens both
 * servers; a test then arranges its trouble around a call to Begin, which makes a new frame loop
 * and camera object, and Until runs frames until a condition holds. Step reports reaching the
 * content server fill one queue, while Until samples the progress text into a list. Altered copies
 * of the packaged files lie in a temporary folder, which Dispose deletes once the servers have
 * stopped.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text.Json.Nodes;
using Client.App;
using Client.Login;
using Client.Net;
using Client.Remote;
using Client.Resources;
using Client.UI;
using Engine;
using Microsoft.AspNetCore.Http;
using Protocol;
using Realm;
using Realm.Cdn;
using Realm.Hosting;

namespace Tests.App;

/// <summary>The whole start, as the program begins it, on a realm in this process.</summary>
public sealed partial class StartTests : WorldTest
{
    /// <summary>
    /// Kept from before a test redirects PackagedFiles, because CutInHalf and LeaveOut build their
    /// altered copies from this folder.
    /// </summary>
    static readonly string s_content = PackagedFiles.Root;

    /// <summary>
    /// xUnit makes a new instance for each test case, so cases share neither this folder nor the
    /// servers that work in it.
    /// </summary>
    readonly string _folder = Directory.CreateTempSubdirectory("palace-start-").FullName;
    /// <summary>What the realm has heard.</summary>
    readonly ConcurrentQueue<int> _steps = [];
    /// <summary>
    /// Holds one percentage for each awaited frame in which the loading scene shows and its text
    /// can be read. Repeated values are kept, so the check for rising progress accepts equal
    /// neighbours.
    /// </summary>
    readonly List<float> _progress = [];
    LocalRealm _realm = null!;
    CdnServer _cdn = null!;
    /// <summary>
    /// Null until Begin, so Until may come before Begin only if its condition already holds.
    /// </summary>
    FrameLoop _loop = null!;

    public StartTests() => OpenRealm();

    /// <summary>
    /// The realm must exist before StartContent, which hands it to the content server. Only this
    /// method subscribes Note; reports to a server made by StartContent alone don't reach _steps.
    /// </summary>
    void OpenRealm()
    {
        Folders.Use(_folder);
        _realm = new LocalRealm(_folder);
        _cdn = StartContent();
        _cdn.Tracking.Reported += Note;
    }

    static bool IsAtLogin => GUISceneLogin.instance.isEntered;

    /// <summary>
    /// A box counts as open only while its hit area is enabled. Null means that no box can be
    /// pressed, which is how Press knows that its click has closed one.
    /// </summary>
    static PGUIMonoMes? Box =>
        UIRoot.Current.Object.GetInChildren<PGUIMonoMes>().Find(static box => box.Object.Get<HitArea>() is { Enabled: true });

    /// <summary>
    /// Folders and servers are registered before the camera component exists, and again at each
    /// call because Restart resets the statics first. No frame runs in here, so a test can still
    /// replace the servers or make a host after Begin and before the first frame.
    /// </summary>
    void Begin(EGameClientType login = EGameClientType.UID)
    {
        Folders.Use(_folder);
        UseServers();
        _loop = new FrameLoop();
        var entry = new SceneObject("main camera");
        entry.Add<Camera>();
        entry.Add<QXMainCameraMono>().clientLoginType = login;
    }

    /// <summary>
    /// Task.Run moves the asynchronous work to the thread pool, so its continuations don't wait for
    /// the test thread that blocks on the result. Stop and Publish do the same.
    /// </summary>
    CdnServer StartContent() => Task.Run(() => RealmContent.Start(_realm)).Result;

    static void Stop(CdnServer cdn) => Task.Run(async () => await cdn.DisposeAsync()).Wait();

    /// <summary>
    /// The lambda reads _realm and _cdn when it is called, not when it is registered. A realm that
    /// was started again on other ports is therefore found without registering anew.
    /// </summary>
    void UseServers() =>
        LocalServers.Use(() => Task.FromResult(new LocalServers(_realm.LoginPort, _cdn.Address, _realm.Publisher.PublicKey)));

    /// <summary>
    /// The condition is tested before each frame, so one that already holds runs no frame at all.
    /// If patience runs out, the message gives the last reported step and the text of the open box,
    /// which shows where the start got stuck.
    /// </summary>
    void Until(Func<bool> isMet)
    {
        var patience = new Patience(() =>
            $"after step {_steps.LastOrDefault()} it goes no further; the box says '{Box?.textLabel.Text}'");
        for (; !isMet(); _loop.RunFrame())
        {
            patience.Check();
            // The leading zero turns an empty text into 0 and leaves numbers as they are: "45%"
            // becomes "045" and reads as 45. A text that still can't be parsed is skipped.
            if (PUIAddSceneLoading.instance.IsShow
                && float.TryParse("0" + PGUIWndLoadingBk.instance.wnd.txtProgress.Text.TrimEnd('%'), out var percent))
                _progress.Add(percent);
        }
    }

    string AwaitBox()
    {
        Until(static () => Box != null);
        return Box!.textLabel.Text;
    }

    /// <summary>
    /// Needs an open box. The click is tried again each frame until it is accepted, then frames run
    /// until no box is left, so a later AwaitBox can't take the old box for a new one.
    /// </summary>
    void Press(int button)
    {
        Until(() => UIRoot.Current.Events.Click(Box!.Buttons[button].Button!));
        Until(static () => Box == null);
    }

    /// <summary>
    /// Other kinds of report are ignored. Web requests are handled apart from the frame loop, which
    /// is why the steps go into a concurrent queue.
    /// </summary>
    void Note(string kind, IFormCollection report)
    {
        if (kind == "step_report")
            _steps.Enqueue(int.Parse(JsonText.Read("a step", report["step_info"].ToString(), static step => step.Text("step_id"))!));
    }

    [Fact]
    public void A_fresh_folder_reaches_the_login_with_rising_progress_and_each_step_reported()
    {
        Begin();
        // Reports travel over HTTP, so the last one may arrive after the login scene is entered.
        // Waiting for the scene alone could leave the list short.
        Until(() => IsAtLogin && _steps.Contains(1700));
        // This is the order of arrival and not of size: 150 comes before 10. A step that is added,
        // dropped or moved in the start must be changed here too.
        Assert.Equal(
            [
                150, 10, 50, 75, 100, 200, 250, 300, 350, 400, 450, 500, 502, 550, 570, 572, 600, 650, 700, 720, 721,
                750, 815, 1000, 1050, 1100, 1150, 1200, 1250, 1300, 1310, 1311, 1313, 1314, 1315, 1400, 1401, 1500,
                1550, 1600, 1650, 1700,
            ],
            _steps);
        Assert.Equal(_progress.Order(), _progress);
        Assert.InRange(_progress[^1], 90f, 100f);
        Assert.False(PUIAddSceneLoading.instance.IsShow);
    }

    [Fact]
    public void The_first_picture_goes_with_a_launch_window_that_was_never_seen_whole()
    {
        Begin();
        Until(static () => PUIAddSceneLaunch.instance.isEntered);
        var picture = new SceneObject("first picture");
        QXGame.instance.mainCamera!.initShowGo = picture;
        // Leaving as soon as the scene is entered cuts its course short, so the picture must be
        // destroyed on this path as well.
        _ = PUIAddSceneLaunch.instance.Leave();
        Until(static () => IsAtLogin);
        Assert.True(picture.IsDestroyed);
    }

    [Fact]
    public void The_back_key_asks_in_plain_words_from_the_first_moment()
    {
        Begin();
        // Asked before the first frame has run, so the question and its buttons can't rely on
        // anything that the start loads later.
        QXGame.AskToQuit();
        Assert.Equal("Do you want to leave the palace?", AwaitBox());
        Assert.Equal(["Stay", "Leave"], Box!.Buttons.Select(static button => button.Text!.Text));
        Press(0);
        Until(() => IsAtLogin);
    }

    /// <summary>
    /// The host first says that the permission isn't granted, so the game has to request it and the
    /// answer decides. Only "true" lets the start go on; "false" and no answer at all both end the
    /// game.
    /// </summary>
    [Theory]
    [InlineData("true", false)]
    [InlineData("false", true)]
    [InlineData(null, true)]
    public void A_platform_is_asked_for_leave_to_read_the_games_files_and_without_it_the_game_ends(string? answer, bool ends)
    {
        PackagedFiles.Use(Path.Combine(_folder, "no files"));
        Begin(EGameClientType.SDK);
        var host = new Platform.ScriptedHost { Answers = { ["isPermissionGranted"] = ("false", "") } };
        Until(() => host.Asked.Exists(static line => line.Contains("await")));
        host.Call(Platform.ScriptedHost.Latest, "onSuccess", "null");
        Until(() => host.Asked.Exists(static line => line.Contains("requestPermission")));
        host.Call(Platform.ScriptedHost.Latest, "call", [answer]);
        // The question about the notch screen comes only after the permission, so it serves as the
        // sign that the start went on. Waiting for either outcome keeps one loop for all three
        // answers.
        Until(() => World.IsEnding || host.Asked.Exists(static line => line.Contains("isNotchScreen")));
        Assert.Equal(ends, World.IsEnding);
    }

    /// <summary>Each breaks something and says how it is mended; null where only a new installation helps.</summary>
    public static TheoryData<string, string, bool> Troubles => new()
    {
        { "platform bundles", "Some of its files are missing", false },
        { "a platform bundle", "or damaged", false },
        { "a game bundle without network", "are damaged", false },
        { "servers", "could not be started", true },
        { "network", "content network", true },
        { "download", "could not be downloaded", true },
    };

    /// <summary>
    /// Break calls Begin itself and returns the action that undoes the trouble. That action runs
    /// while the box is open, so the second button tries again with the trouble gone and leads to
    /// the login. Where canPass is false it does nothing, and the first button ends the game.
    /// </summary>
    [Theory]
    [MemberData(nameof(Troubles))]
    public void Whatever_is_missing_is_told_in_one_box_with_a_way_on(string missing, string words, bool canPass)
    {
        var mend = Break(missing);
        Assert.Contains(words, AwaitBox());
        mend();
        Press(canPass ? 1 : 0);
        Until(() => canPass ? IsAtLogin : World.IsEnding);
    }

    [Fact]
    public void In_Chinese_the_program_names_the_fault_and_then_what_helps()
    {
        Break("network");
        Until(static () => PUIAddSceneLoading.instance.IsShow);
        // The language changes after the loading scene appears but before the box is awaited, so
        // the message is made in Chinese.
        GameSetting.instance.setCurrentLanguage(EZRLanguage.ZH_CN);
        Assert.Equal(
            "初始化CDN过程有错误: 初始化CDN地址失败\n原因：获取cdn地址超时,后台未配置对应版本\n请检查网络连接后重试。",
            AwaitBox());
    }

    [Fact]
    public void A_start_whose_realm_comes_back_goes_on_without_a_press()
    {
        Break("network");
        AwaitBox();
        _cdn.Trouble.IsDown = false;
        ConnectionScreen.Current.StartOver();
        // Nothing presses a button here, so the box must close by itself; the login scene alone
        // would not show that.
        Until(static () => IsAtLogin && Box == null);
    }

    [Fact]
    public void A_realm_that_was_started_again_on_other_ports_is_found_there()
    {
        Begin();
        Until(static () => IsAtLogin);
        Stop(_cdn);
        _realm.Stop();
        // Takes the old login port between Stop and Start, so the realm can't have it again and
        // must come up on another one. It is held until the test ends.
        using var stranger = new TcpListener(IPAddress.Loopback, _realm.LoginPort);
        stranger.Start();
        _realm.Start();
        _cdn = StartContent();
        // With the content network down, the new login stops at a box. Once the network is back,
        // the second button has to look for the servers anew, and the last line compares what it
        // found with the new address and port.
        _cdn.Trouble.IsDown = true;
        QXGame.instance.relogin(false);
        AwaitBox();
        _cdn.Trouble.IsDown = false;
        Press(1);
        var config = CDNConfigMgr.instance;
        Until(() => config.UseGameResUrl == _cdn.Address + "/game/android" && config.getConnectServerPort() == _realm.LoginPort);
    }

    /// <summary>As when the program was moved while it runs, so that it can't be started as a realm.</summary>
    [Fact]
    public void Whatever_keeps_a_realm_from_starting_again_the_player_is_asked()
    {
        Begin();
        Until(static () => IsAtLogin);
        // Throws at once, whereas the "servers" case in Break returns a failed task. Both ways of
        // failing have to end in a box.
        LocalServers.Use(static () => throw new InvalidOperationException("no program"));
        QXGame.instance.relogin(false);
        AwaitBox();
    }

    [Fact]
    public void Without_a_content_network_the_packaged_files_serve_and_missing_tables_are_told()
    {
        LeaveOut("refdata/game_refdata.qpk");
        // Both preparations come before Begin: the tables are left out of the package, and the
        // login server is entered by hand since no content network names it.
        PlayWithoutNetwork();
        Begin();
        Assert.Contains("game_refdata", AwaitBox());
        Press(0);
        Until(static () => IsAtLogin);
        Assert.Null(CDNConfigMgr.instance.getCdnUrl());
    }

    [Fact]
    public void A_damaged_list_of_bundles_is_made_anew_as_it_was()
    {
        CutInHalf("game/version");
        // Started after the cut, when PackagedFiles already points to the damaged copy; the server
        // from the constructor began with the whole one. Dispose stops only _cdn, so the test
        // stops this one itself.
        var cdn = StartContent();
        Begin();
        // Begin has just registered the server in _cdn, so this has to follow it and still come
        // before the first frame.
        LocalServers.Use(() => Task.FromResult(new LocalServers(_realm.LoginPort, cdn.Address)));
        Until(static () => IsAtLogin);
        Assert.Equal(Listed(Path.Combine(s_content, "game/version")), Listed(PackagedFiles.Locate("game/version")));
        Stop(cdn);

        static string Listed(string file)
        {
            using var bundle = Bundle.Open(File.ReadAllBytes(file));
            return bundle.Load<DataAsset>("version")!.Text;
        }
    }

    [Fact]
    public void A_new_policy_on_the_content_network_counts_at_the_next_start()
    {
        Begin();
        Until(static () => IsAtLogin);
        Publish("2", EClientUpdateType.PROMPT);
        // The content server keeps running through this restart, so the new start finds version 2
        // there.
        Restart();
        Assert.Contains("Version 0.7.0.1 is available", AwaitBox());
        Press(1);
        // Who comes back from the page is asked again.
        AwaitBox();
        Press(0);
        Until(static () => IsAtLogin);

        Publish("3", EClientUpdateType.FORCE);
        Restart();
        // A forced update may not be passed: the button brings the same question back, and the
        // second round shows that it does so again.
        for (var i = 0; i < 2; i++)
        {
            Assert.Contains("Version 0.7.0.1 is needed", AwaitBox());
            Press(0);
        }
        Assert.False(IsAtLogin);
    }

    /// <param name="withRealm">Its servers live in the world that ends, so who wants to log in needs it anew.</param>
    void Restart(bool withRealm = false)
    {
        // The order matters: the old world and, if asked, its realm are closed while their statics
        // still stand, then the statics are reset, and only then are new servers and a new start
        // made on the clean state.
        World.Close();
        if (withRealm)
            CloseRealm();
        Statics.Reset();
        if (withRealm)
            OpenRealm();
        Begin();
    }

    /// <summary>
    /// Takes the latest configuration from the server, changes three fields and publishes it under
    /// another version, so the remaining settings stay valid. "0_7_0_1" is what the boxes show as
    /// 0.7.0.1.
    /// </summary>
    void Publish(string version, EClientUpdateType policy)
    {
        const string Folder = "client_config/common/0.6.51.0/android";
        using var client = new HttpClient();
        var latest = JsonNode.Parse(Task.Run(() => client.GetStringAsync($"{_cdn.Address}/{Folder}/latest.txt")).Result)!;
        var config = latest["config"]!;
        config["clientUpdateType"] = (int)policy;
        config["newClientVersion"] = "0_7_0_1";
        config["newClientUpdateUrl"] = "file:///etc/passwd";
        _cdn.Publish(Folder, version, config);
    }

    /// <summary>
    /// Sets up one trouble, begins the start and returns what mends it. Changed packages must be in
    /// place before Begin, but the failing servers are registered after it, because Begin would
    /// overwrite them.
    /// </summary>
    Action Break(string what)
    {
        switch (what)
        {
            case "platform bundles":
                PackagedFiles.Use(Directory.CreateDirectory(Path.Combine(_folder, "empty")).FullName);
                Begin();
                return static () => { };
            case "a platform bundle":
                CutInHalf("plat/language/plat_language.qpk");
                Begin();
                return static () => { };
            case "a game bundle without network":
                CutInHalf("game/gui/login_gui.qpk");
                PlayWithoutNetwork();
                Begin();
                return static () => { };
            case "servers":
                Begin();
                LocalServers.Use(static () => Task.FromException<LocalServers>(new IOException("no realm")));
                return UseServers;
            case "network":
                _cdn.Trouble.IsDown = true;
                Begin();
                return () => _cdn.Trouble.IsDown = false;
            default:
                // A bundle missing from the package has to be downloaded, and the server then
                // delivers it garbled. A name without a case of its own also ends up here.
                LeaveOut("gui/game_gui.qpk");
                _cdn.Trouble.Garbled = "game_gui";
                Begin();
                return () => _cdn.Trouble.Garbled = null;
        }
    }

    /// <summary>
    /// Mirrors the packaged files by symbolic links and writes only the named file anew, with the
    /// first half of its bytes: 9 bytes become 4. The name must match a path below the content
    /// folder exactly, such as "game/version"; otherwise nothing is damaged. LeaveOut takes its
    /// name relative to the game folder instead.
    /// </summary>
    void CutInHalf(string bundle)
    {
        var packaged = Path.Combine(_folder, "damaged");
        foreach (var file in Directory.EnumerateFiles(s_content, "*", SearchOption.AllDirectories))
        {
            var path = Path.GetRelativePath(s_content, file);
            var copy = Path.Combine(packaged, path);
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            if (path != bundle)
                File.CreateSymbolicLink(copy, file);
            else
                SafeFile.Write(copy, File.ReadAllBytes(file)[..(int)(new FileInfo(file).Length / 2)]);
        }
        PackagedFiles.Use(packaged);
    }

    /// <summary>
    /// Enters the realm's address into the login settings directly. The port is copied now, so a
    /// realm restarted on another port would need this call again.
    /// </summary>
    void PlayWithoutNetwork()
    {
        var platform = LoginSetting.instance.Find(EQXPlatType.SELF)!;
        platform.connectIp = "127.0.0.1";
        platform.port = _realm.LoginPort;
    }

    /// <summary>Packs the game without a bundle, which the content network has.</summary>
    void LeaveOut(string bundle)
    {
        var packaged = Path.Combine(_folder, "packaged");
        Directory.CreateDirectory(packaged);
        // These two folders are linked whole, but the game folder is built link by link, since it
        // needs an index of its own and the packaged one must stay untouched.
        File.CreateSymbolicLink(Path.Combine(packaged, "plat"), Path.Combine(s_content, "plat"));
        File.CreateSymbolicLink(Path.Combine(packaged, "area"), Path.Combine(s_content, "area"));
        var game = Path.Combine(s_content, "game");
        var bundles = new Dictionary<string, string[]>();
        foreach (var file in Directory.EnumerateFiles(game, "*.qpk", SearchOption.AllDirectories))
        {
            var path = Path.GetRelativePath(game, file);
            if (path == bundle || path.StartsWith("__", StringComparison.Ordinal))
                continue;
            Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(packaged, "game", path))!);
            File.CreateSymbolicLink(Path.Combine(packaged, "game", path), file);
            bundles[path] = [];
        }
        // The index names only the bundles that were linked, so the package is complete by its own
        // account and the left-out bundle isn't expected in it.
        Pack.Indexes.Write(Path.Combine(packaged, "game"), bundles);
        // The realm has it open, and the game would find it so.
        Bundle.Find(bundle)?.Dispose();
        PackagedFiles.Use(packaged);
    }

    void CloseRealm()
    {
        _realm.Dispose();
        Stop(_cdn);
    }

    public override void Dispose()
    {
        CloseRealm();
        base.Dispose();
        // Comes last, when the servers no longer use the folder. A recursive delete removes
        // symbolic links without following them, so the real packaged files survive.
        Directory.Delete(_folder, recursive: true);
        GC.SuppressFinalize(this);
    }
}
