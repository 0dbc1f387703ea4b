/*
 * Plays scripts of clicks, typed text and waits in a temporary folder, then looks at what the runs
 * leave there. Play starts one run and fails on a bad exit code or on a realm code in the logs.
 * Runs of one test share the folder, so a later run meets the accounts, settings and realm.db of
 * the earlier ones. Between runs, Sql can change the database to make saving fail.
 */
using System.Text.RegularExpressions;
using Client.Login;
using Engine;
using Microsoft.Data.Sqlite;

namespace Tests.Login;

/// <summary>From an empty folder into the game, as players go.</summary>
public sealed partial class LoginRoadTests : WorldTest
{
    const string Password = "moon-gate-7";

    /// <summary>
    /// Fills in the form but doesn't press the register button, so that a test can bring in trouble
    /// first. The empty last line ends the text with a line break, and further commands can follow
    /// directly.
    /// </summary>
    const string NewAccount = $"""
        wait dev_win_login_way
        click dev_win_login_way/btnVisitor
        click dev_win_login/userName
        type Lin
        click dev_win_login/passWord
        type {Password}
        click dev_win_login/passWordAgain
        type {Password}

        """;

    const string DiskFull = "The world can't be saved, so nothing has changed. Is the disk full?";

    /// <summary>
    /// Leaves before a character has been named, so the account exists without one and the story
    /// plays again at its next login.
    /// </summary>
    const string BackToAccounts = """
        wait win_intro_story_play
        click win_intro_story_play/btnSkip
        wait win_make_face_set_name
        click win_make_face_set_name/btnReturn
        wait win_start_game
        click win_start_game/btnAccount
        wait dev_win_logined_select
        """;

    readonly string _folder = Directory.CreateTempSubdirectory("palace-login-").FullName;

    // The codes of the realm.
    [GeneratedRegex("[0-9a-f]{32}")]
    private static partial Regex Code { get; }

    void Play(string lines)
    {
        var (code, output, errors) = PlayTests.PlayIn(_folder, lines, "--headless", "--messages");
        Assert.True(code == 0, errors + output);
        // Reads the logs of all runs in the folder so far, not only the last one's.
        Assert.DoesNotMatch(Code, Log());
    }

    /// <summary>
    /// Makes an account together with a named character. Control+A selects what the name field
    /// already holds, so that typing replaces it. The text ends with a line break, so callers
    /// append their next command to it.
    /// </summary>
    static string Named(string account, string name) => $"""
        {NewAccount.Replace("type Lin", $"type {account}")}
        click dev_win_login/registerBtn
        wait win_intro_story_play
        click win_intro_story_play/btnSkip
        wait win_make_face_set_name
        click win_make_face_set_name/nameInput
        key Control+A
        type {name}
        click win_make_face_set_name/btnEnter

        """;

    string Log() => string.Concat(Directory.GetFiles(Path.Combine(_folder, "logs")).Select(File.ReadAllText));

    [Fact]
    public void Players_come_in_by_name_and_password_and_nothing_tells_the_password()
    {
        // The first name, a@b, is answered with a tip and the page stays open; the random name
        // then leads into the game.
        Play(NewAccount + """
            click dev_win_login/registerBtn
            wait win_intro_story_play
            click win_intro_story_play/btnSkip
            wait win_make_face_set_name
            click win_make_face_set_name/nameInput
            key Control+A
            type a@b
            click win_make_face_set_name/btnEnter
            wait center_tips
            click win_make_face_set_name/btnRandomName
            frames 60
            click win_make_face_set_name/btnEnter
            wait win_main
            gone win_main_loading
            """);
        Assert.Contains("[step 2450]", Log());
        // Nothing is drawn here, so that nothing keeps the password.
        Play($"""
            expect dev_win_login/userName Lin
            click dev_win_login/passWord
            type not this one
            key Enter
            wait mes_one_btn
            click mes_one_btn/btn
            wait dev_win_login
            click dev_win_login/passWord
            key Control+A
            type {Password}
            key Enter
            gone dev_win_login
            frames 60
            """);
        // The last door opens by itself.
        Assert.Contains("[step 2350]", Log());
        // Searches settings, database and logs alike, as the password could have slipped into any
        // of them in plain text.
        foreach (var file in Directory.GetFiles(_folder, "*", SearchOption.AllDirectories))
            Assert.DoesNotContain(Password, File.ReadAllText(file));
        // The settings are readable for who has the file.
        Folders.Use(_folder);
        // Loads the played folder's settings into the test's own shared instances, to see what the
        // next start would know: the name, but no password.
        ZRAccountMgr.instance.LoadUsers();
        Assert.Equal(("Lin", "", ""), (ZRAccountMgr.instance.User, ZRAccountMgr.instance.RecordAccount, GameSetting.instance.recordPsw));
        Assert.False(File.Exists(PTBLoginTokenSetting.instance.settingFilePath));
    }

    [Fact]
    public void Two_accounts_take_turns_and_one_can_be_forgotten()
    {
        // Mei's first press of the register button comes before the password is repeated, and only
        // the second one registers her. Once she is deleted, the selection falls back to Lin, who
        // gets in without typing a password, so his has been kept for this run.
        Play($"""
            {NewAccount}click dev_win_login/registerBtn
            {BackToAccounts}
            click dev_win_logined_select/btnOther
            click dev_win_login/userName
            type Mei
            click dev_win_login/passWord
            type {Password}
            click dev_win_login/registerBtn
            click dev_win_login/passWordAgain
            type {Password}
            click dev_win_login/registerBtn
            {BackToAccounts}
            expect dev_win_logined_select/txtSelectAcount Mei
            click dev_win_logined_select/btnSelect
            wait account_grid
            click account_grid/btnDel
            wait mes_two_btn
            click mes_two_btn/rightBtn
            gone account_grid
            expect dev_win_logined_select/txtSelectAcount Lin
            click dev_win_logined_select/btnLogin
            wait win_intro_story_play
            """);
    }

    [Fact]
    public void A_name_that_another_has_is_refused_and_the_next_may_be_tried_at_once()
    {
        Play(Named("Lin", "Golden Crane") + "wait win_main");
        // The folder remembers Lin, so the login opens on his account and backBtn has to lead to
        // the page where NewAccount begins. The short limit at the end shows that a refused name
        // doesn't hold up the next try.
        Play("click dev_win_login/backBtn\n" + Named("Mei", "Golden Crane") + """
            expect center_tips/txtInfoObj/anim/text This name is taken.
            click win_make_face_set_name/nameInput
            key Control+A
            type Silver Crane
            click win_make_face_set_name/btnEnter
            within 5 wait win_main
            """);
    }

    /// <summary>
    /// Each case gives the trouble, the message, the command that ends the trouble, and the button
    /// to press again if the box doesn't retry by itself. After "realm stop" the player has to
    /// register anew; in the other cases the button of the box is enough. Empty values leave blank
    /// lines in the script, which do nothing.
    /// </summary>
    [Theory]
    [InlineData("realm stop", "The server can't be reached. Please try again later.", "realm start", "dev_win_login/registerBtn")]
    [InlineData(
        "realm full",
        "Nine Rivers, server 1025: you could not be let in. The server is full. Please try again in a moment.",
        "realm mend",
        "")]
    [InlineData("realm garble EnterGame", "The connection was lost.", "", "")]
    [InlineData("realm withhold ClientVersion", "The connection was lost.", "realm mend", "")]
    public void What_goes_wrong_is_told_once_and_leads_on(string trouble, string message, string mend, string again)
    {
        // Only a full server offers a choice: the right button tries the same server again, the
        // left one looks for another.
        var box = trouble == "realm full" ? "mes_two_btn" : "mes_one_btn";
        Play($"""
            {NewAccount}{trouble}
            click dev_win_login/registerBtn
            within 60 expect {box}/textLabel {message}
            {mend}
            click {box}/{(box == "mes_two_btn" ? "rightBtn" : "btn")}
            {(again == "" ? "" : $"click {again}")}
            wait win_intro_story_play
            """);
    }

    /// <summary>
    /// The realm is not mended here, so getting in shows that the left button led to a different
    /// server.
    /// </summary>
    [Fact]
    public void Whoever_finds_a_server_full_gets_another_that_has_room() => Play($"""
        {NewAccount}realm full
        click dev_win_login/registerBtn
        within 60 click mes_two_btn/leftBtn
        wait win_intro_story_play
        """);

    [Fact]
    public void A_new_account_that_cannot_be_saved_is_no_wrong_password()
    {
        // A first run is needed to create realm.db and its table, or the trigger would have
        // nothing to hang on.
        Play("wait dev_win_login_way");
        // Refuses new rows whose kind ends in Book, which fails the registration as a full disk
        // would, while other rows can still be written.
        Sql("CREATE TRIGGER disk BEFORE INSERT ON value WHEN new.kind LIKE '%Book' BEGIN SELECT RAISE(ABORT, 'full'); END");
        Play($"{NewAccount}click dev_win_login/registerBtn\nwithin 60 expect mes_two_btn/textLabel {DiskFull}\n");
        // Nobody is greeted by the name of an account that there isn't.
        Play("wait dev_win_login_way");
    }

    [Fact]
    public void Who_has_an_account_is_told_of_a_full_disk_at_the_login_too()
    {
        Play("player Lin");
        // Here only the player's own row is refused. The account and its password are accepted, so
        // the failure comes later, on entering the server, and the message therefore names that
        // server.
        Sql("CREATE TRIGGER disk BEFORE INSERT ON value WHEN new.kind = 'PlayerFile' BEGIN SELECT RAISE(ABORT, 'full'); END");
        Play($"""
            click dev_win_login/passWord
            type local-player
            click dev_win_login/enterBtn
            within 60 expect mes_two_btn/textLabel Nine Rivers, server 1025: you could not be let in. {DiskFull}
            """);
    }

    void Sql(string text)
    {
        // Without pooling the file is closed on disposal; a pooled connection would keep it open
        // during the next run and while the folder is deleted.
        using var world = new SqliteConnection($"Data Source={Path.Combine(_folder, "realm.db")};Pooling=False");
        world.Open();
        using var command = world.CreateCommand();
        command.CommandText = text;
        command.ExecuteNonQuery();
    }

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(_folder, recursive: true);
    }
}
