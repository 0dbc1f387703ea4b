/*
 * Follows published code and data from the realm to the client. Offer and _realm.Obey change what
 * is published, StartAgain restarts the client and returns the steps it reported, and the tests
 * compare these with the version, title, window or price that results. In the expected strings,
 * 1301 to 1316 tell how the module fared and 1401 to 1404 how the patch did. Saved copies in
 * _folder outlast a restart, so the order of publishing, spoiling, withdrawing and restarting
 * matters within a test.
 */
using System.Reflection;
using System.Reflection.Emit;
using System.Text;

namespace Tests.App;

// What the realm publishes, from its command to the next start.
partial class StartTests
{
    static string Samples => Path.Combine(Pack.WorkTree.Find().Root, "samples");

    static string ScriptVersion => $"{KVHotfixMgr_Scriptor_Global.instance.version}";

    static string Built(string project) => Path.Combine(Pack.WorkTree.Find().Root, "artifacts", "bin", project, "debug", project + ".dll");

    /// <summary>
    /// Goes through the realm's own command, so a refused file surfaces here as an
    /// ArgumentException.
    /// </summary>
    void Offer(string kind, string file) => _realm.Obey(["publish", kind, file]);

    static void LogIn() => GStageLogin.instance.loginLS(new ZRAccountInfo("Lin", "secret12", LoginWords.NewAccount));

    /// <returns>What the two steps report.</returns>
    string StartAgain(bool withRealm = false)
    {
        _steps.Clear();
        Restart(withRealm);
        // The last report of the run before may come once more.
        Until(() => IsAtLogin && _steps.SkipWhile(static step => step != 1300).Contains(1700));
        // Keeps the steps between 1300 and 1500 but drops 1313 to 1315 and 1400, which therefore
        // never show up in an expected string.
        return string.Join(' ', _steps.Where(static step => step is > 1300 and < 1500 and not (>= 1313 and <= 1315 or 1400)));
    }

    /// <summary>A module whose entry points do nothing, but for one that throws.</summary>
    string Module(string throwing = "")
    {
        var assembly = new PersistedAssemblyBuilder(new AssemblyName("Broken"), typeof(object).Assembly);
        // The type carries the name under which the client looks for the entry points, so the
        // module is accepted although its methods are empty.
        var type = assembly.DefineDynamicModule("Broken").DefineType(KVHotfixMgr_Scriptor_Global.EntryType, TypeAttributes.Public);
        foreach (var name in (string[])["init", "setSCVersion", "initDataComponent"])
        {
            var code = type.DefineMethod(name, MethodAttributes.Public | MethodAttributes.Static).GetILGenerator();
            if (name == throwing)
                code.ThrowException(typeof(InvalidOperationException));
            // After a throw this is never reached. In the other methods it is the whole body.
            code.Emit(OpCodes.Ret);
        }
        type.CreateType();
        assembly.Save(Path.Combine(_folder, "Broken.dll"));
        return Path.Combine(_folder, "Broken.dll");
    }

    [Fact]
    public void A_published_module_is_fetched_once_outlasts_a_broken_download_and_can_be_withdrawn()
    {
        Offer("module", Built("SampleModule"));
        Assert.Equal(("1304 1305 1401", "0.6.51.1"), (StartAgain(), ScriptVersion));
        Assert.True(NewButtonWorks());
        Assert.Contains("Hot V 0.6.51.1", PGUIWndVersion.instance.wnd.DebugInfo.Text);
        Assert.Equal("FairWindow", ZRGGUICustomWndMgr.instance.showWnd("gui/game_gui.qpk", "win_exchange", null)!.GetType().Name);
        // Nothing new was published, so the saved module is used and 1304, the start of a
        // download, is missing.
        Assert.Equal("1301 1302 1401", StartAgain());

        Offer("module", Module());
        _cdn.Trouble.Garbled = "QXHotfix.dll";
        Assert.Equal(("1304 1306 1307 1308 1401", "0.6.51.1"), (StartAgain(), ScriptVersion));
        _cdn.Trouble.Garbled = null;
        Assert.Equal(("1304 1305 1401", "0.0.0.0"), (StartAgain(), ScriptVersion));

        _realm.Obey(["withdraw", "module"]);
        Assert.Equal(("1310 1311 1401", "0.6.51.0"), (StartAgain(), ScriptVersion));
        Assert.False(NewButtonWorks());
        Offer("module", Module());
        _cdn.Trouble.Garbled = "QXHotfix.dll";
        // After a withdrawal there is no saved module to fall back on: 1309 stands where 1308
        // stood above, and the client runs its built-in 0.6.51.0.
        Assert.Equal(("1304 1306 1307 1309 1310 1311 1401", "0.6.51.0"), (StartAgain(), ScriptVersion));

        static bool NewButtonWorks()
        {
            var button = new SceneObject("button").Add<KVCNVClickVersionJudgeMono>();
            button.needMinHotfixVersionNum = QXClientInfo.getClientVersion(0, 6, 51, 1);
            return button.LetsThrough();
        }
    }

    /// <summary>
    /// The first two rows cut the file short. 1 &lt;&lt; 20 is more than a million bytes and leaves
    /// a smaller file whole, so the last two are refused for being of the wrong kind.
    /// </summary>
    [Theory]
    [InlineData("module", "SampleModule", 5000, "is no whole assembly")]
    [InlineData("module", "SampleModule", 100, "is no whole assembly")]
    [InlineData("module", "SamplePatch", 1 << 20, "is no module")]
    [InlineData("patch", "SampleModule", 1 << 20, "is no patch")]
    public void Code_that_clients_could_not_use_is_refused(string kind, string project, int length, string reason)
    {
        var file = Path.Combine(_folder, "Offered.dll");
        File.WriteAllBytes(file, [.. File.ReadAllBytes(Built(project)).Take(length)]);
        Assert.Contains(reason, Assert.Throws<ArgumentException>(() => Offer(kind, file)).Message);
        Assert.Empty(_realm.Publisher.All);
    }

    [Fact]
    public void A_patch_of_what_the_client_has_not_is_refused()
    {
        var file = Path.Combine(_folder, "Offered.dll");
        // Latin-1 turns each byte into one character and back. Both names have 15 characters, so
        // the rest of the assembly keeps its place and only the name of the called method changes.
        var patch = Encoding.Latin1.GetString(File.ReadAllBytes(Built("SamplePatch"))).Replace("get_curPlatName", "get_curPlatGone");
        SafeFile.Write(file, Encoding.Latin1.GetBytes(patch));
        Assert.Contains("get_curPlatGone, which isn't there", Assert.Throws<ArgumentException>(() => Offer("patch", file)).Message);
    }

    [Fact]
    public void A_saved_module_that_was_changed_is_fetched_anew()
    {
        Offer("module", Built("SampleModule"));
        StartAgain();
        // Replaces the saved copy by a valid but different assembly. 1303 follows instead of 1302,
        // and the module is downloaded again.
        File.Copy(Module(), Path.Combine(_folder, "__QXHotfix.dll"), overwrite: true);
        Assert.Equal(("1301 1303 1304 1305 1401", "0.6.51.1"), (StartAgain(), ScriptVersion));
    }

    [Fact]
    public void A_module_that_throws_or_never_answers_keeps_nobody_out()
    {
        Offer("module", Module(throwing: "init"));
        // 1316 reports the exception from init. The start still goes on to the login, and no
        // version is remembered for the module.
        Assert.Equal("1304 1305 1316 1401", StartAgain(withRealm: true));
        Assert.Equal("", GameSetting.instance.lastHotfixDllVersion ?? "");

        LogIn();
        // The failure is told only after logging in, and answering the box lets the player go on
        // to the start window.
        Assert.Contains("latest events could not be loaded", AwaitBox());
        Press(0);
        Until(() => _steps.Contains(2251) && GGUIWndLoginStartGame.instance.isLoaded);
    }

    [Fact]
    public void A_patch_runs_until_it_is_withdrawn_and_never_again_in_place_of_a_broken_one()
    {
        Offer("patch", Built("SamplePatch"));
        Assert.Equal(("1310 1311 1402 1403", "Patched"), (StartAgain(), Title()));
        _realm.Obey(["withdraw", "patch"]);
        Assert.Equal(("1310 1311 1401", "SELF"), (StartAgain(), Title()));
        Offer("patch", Built("SamplePatch"));
        // The patch that ran earlier was withdrawn, so the title must stay SELF and not return to
        // Patched when this download fails.
        _cdn.Trouble.Garbled = MendorMgr.FileName;
        Assert.Equal(("1310 1311 1402 1404", "SELF"), (StartAgain(), Title()));

        static string Title() => PGUIWndVersion.instance.wnd.ClientVersion.Text.Split(' ')[0];
    }

    [Fact]
    public void Who_was_away_when_a_patch_was_withdrawn_never_runs_it_in_place_of_a_broken_one()
    {
        // This assembly patches what it may not.
        var broken = GetType().Assembly.Location;
        Offer("patch", Built("SamplePatch"));
        Assert.EndsWith("1402 1403", StartAgain());
        Offer("patch", broken);
        // 1403 means that a patch ran: the broken one gives way to the sample saved before.
        Assert.EndsWith("1402 1403", StartAgain());
        // The client is not started between this withdrawal and the next offers, so it has to
        // notice the gap later. 1404 shows that the old sample no longer steps in.
        _realm.Obey(["withdraw", "patch"]);
        Offer("patch", broken);
        Offer("patch", broken);
        Assert.EndsWith("1402 1404", StartAgain());
    }

    [Fact]
    public void A_script_changes_its_window_each_time_unless_it_was_edited_or_never_ends()
    {
        Offer("module", Built("SampleModule"));
        Offer("script", Path.Combine(Samples, "_ui_win_rule.txt"));
        StartAgain();
        Until(static () => GameLuaMgr.instance.HasScript("_ui_win_rule.txt"));
        // Two loads with a discard in between show that the script runs for each new window and
        // not just for the first.
        Assert.Equal([false, false], [HasCloseButton(), HasCloseButton()]);
        // Changes the client's saved copy. An edited script is not run, so the button is back.
        File.AppendAllText(
            Directory.GetFiles(GameResCore.instance._patchInfo!.patchLocalFullPath + "/__kvLua", "*.txt").Single(),
            "\nlog('mine')");
        Assert.True(HasCloseButton());

        // The loop never ends, so hide is not reached. The window must load all the same, with its
        // button.
        SafeFile.Write(Path.Combine(_folder, "_ui_win_rule.txt"), "while true do end hide('btnClose')");
        Offer("script", Path.Combine(_folder, "_ui_win_rule.txt"));
        StartAgain();
        // Scripts may arrive after the login, so the test waits until the new text has replaced
        // the edited one.
        Until(static () =>
            File.ReadAllText(GameResCore.instance._patchInfo!.patchLocalFullPath + "/__kvLua/_ui_win_rule.txt").StartsWith("while"));
        Assert.True(HasCloseButton());

        static bool HasCloseButton()
        {
            var window = GGUIWndRule.instance;
            // The load has to be complete on return, since no frame is pumped here.
            Assert.True(window.load().IsCompleted);
            var isThere = window.wnd.btnClose.Object.Active;
            window.discard();
            return isThere;
        }
    }

    /// <summary>
    /// Offers that must be refused: a table without rows, prices that are malformed, negative or
    /// name an unknown item, a misspelt column or table, an unknown row, a script with a syntax
    /// error, a wrong file name or no such window, and a module that is no assembly.
    /// </summary>
    static readonly (string Kind, string File, string Text)[] s_useless =
    [
        ("table", "item_store_item.tsv", "id\tcost_item"),
        ("table", "item_store_item.tsv", "id\tcost_item\n1\tNONSENSE"),
        ("table", "item_store_item.tsv", "id\tcost_itme\n1\tCURRENCY-1:5"),
        ("table", "item_store_item.tsv", "id\tcost_item\n987654\tCURRENCY-1:5"),
        ("table", "item_stroe_item.tsv", "id\tcost_item\n1\tCURRENCY-1:5"),
        ("table", "item_store_item.tsv", "id\tcost_item\n1\tCURRENCY-1:-7"),
        ("table", "item_store_item.tsv", "id\tcost_item\n1\tBAG_ITEM-99999999:5"),
        ("script", "_ui_win_rule.txt", "hide('btnClose'"),
        ("script", "win_rule.lua", "hide('btnClose')"),
        ("script", "_ui_win_nowhere.txt", "hide('btnClose')"),
        ("module", "QXHotfix.dll", "no assembly"),
    ];

    [Fact]
    public void A_published_price_counts_at_once_on_both_sides()
    {
        StartAgain(withRealm: true);
        LogIn();
        Until(static () => GGUIWndLoginStartGame.instance.isLoaded);
        var usual = Price(_realm.Tables);
        Offer("table", Path.Combine(Samples, "item_store_item.tsv"));
        // Right after publishing, the realm already asks 5 while the client still shows the usual
        // price. The wait after the cut lets the client catch up.
        Assert.Equal((5, usual), (Price(_realm.Tables), Price(GRefdataCoreMgr.instance)));
        _realm.Obey(["cut"]);
        Until(static () => Price(GRefdataCoreMgr.instance) == 5);

        foreach (var (kind, file, text) in s_useless)
        {
            SafeFile.Write(Path.Combine(_folder, file), text);
            Assert.Throws<ArgumentException>(() => Offer(kind, Path.Combine(_folder, file)));
        }
        // The refused offers have left no trace, and the good table is still the only thing
        // published.
        Assert.Equal("table item_store_item", _realm.Obey(["published"]));

        StartAgain(withRealm: true);
        LogIn();
        Until(static () => Price(GRefdataCoreMgr.instance) == 5);
        // The player stays logged in here, so the old price has to come back without a restart.
        _realm.Obey(["withdraw", "table", "item_store_item"]);
        Until(() => Price(GRefdataCoreMgr.instance) == usual);
        Assert.Equal(usual, Price(_realm.Tables));

        static long? Price(GRefdataCoreMgr tables) => tables.itemStoreItemRefCore.getRef(1)?.cost_item.count;
    }
}
