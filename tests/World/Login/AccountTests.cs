/*
 * Checks the account list kept in the game settings, the choices saved per account and the
 * grouping of servers. Settings and accounts live in shared instances, so the constructor points
 * Folders to a temporary directory that Dispose deletes. Names puts the list into one string of
 * name:password:message, which compares order and contents at once.
 */
using Client.App;
using Client.Login;
using Engine;

namespace Tests.Login;

public sealed class AccountTests : WorldTest
{
    readonly string _folder = Directory.CreateTempSubdirectory("palace-accounts-").FullName;

    public AccountTests() => Folders.Use(_folder);

    static string Names => string.Join(' ', ZRAccountMgr.instance.cloneList().Select(static one =>
        $"{one.userName}:{ZRAccountMgr.instance.getAccountInfo(one.userName)?.password}:{one.customMsg}"));

    [Fact]
    public void Accounts_come_with_their_own_passwords_also_from_older_texts_and_the_latest_comes_last()
    {
        var settings = GameSetting.instance;
        var accounts = ZRAccountMgr.instance;
        settings.recordAccount = "a\nb\nc\n";
        settings.recordPsw = "1\n2\n";
        settings.recordCustomMsg = "x\n";
        settings.localQBUser = "b";
        accounts.LoadUsers();
        // The three texts are matched line by line: c has neither a second message nor a third
        // password, so both stay empty. Loading also empties recordPsw, which held the passwords
        // in the older form.
        Assert.Equal(("a:1:x b:2: c::", "b", ""), (Names, accounts.User, settings.recordPsw));
        // Only the password of the last one is unknown.
        Assert.Null(accounts.getAccountInfo("c"));
        // Recording a known name replaces its password and message and moves it to the end, hence
        // b before a below.
        accounts.RecordUser("a", "3", "");
        // Such a name would move the lines of all that follow.
        accounts.RecordUser("d\ne", "4", "");
        accounts.RecordUser("d", "4", "\u2028");
        accounts.DeleteUser("c");
        Assert.Equal("b:2: a:3:", Names);
        Assert.Null(accounts.getAccountInfo("A"));
    }

    [Fact]
    public void What_an_account_has_chosen_is_its_own_and_a_tick_lasts_for_the_day()
    {
        ZRAccountMgr.instance.UID = 7;
        var mine = AccountSettingMgr.instance.accountSetting;
        mine.setIgnoreChildLimitInvitation(true);
        mine.setUsingFastVisit(true);
        // The choices follow the UID only after init, so the UID has to be set first.
        ZRAccountMgr.instance.UID = 8;
        AccountSettingMgr.instance.init();
        Assert.False(AccountSettingMgr.instance.accountSetting.settingData.usingFastVisit);
        ZRAccountMgr.instance.UID = 7;
        AccountSettingMgr.instance.init();
        var again = AccountSettingMgr.instance.accountSetting;
        Assert.True(again.settingData.usingFastVisit && again.IgnoreChildLimitInvitation);
        // One frame of 86,400 seconds carries the clock a whole day on, which ends the tick.
        Frames(1, seconds: 86_400);
        Assert.False(again.IgnoreChildLimitInvitation);
    }

    /// <summary>
    /// Groups are cut from the lowest id, so the newest one may be short: 25 servers give 25 to 21,
    /// then 20 to 11, then 10 to 1.
    /// </summary>
    [Theory]
    [InlineData(0, "")]
    [InlineData(9, "9")]
    [InlineData(10, "10")]
    [InlineData(25, "5 10 10")]
    public void Servers_come_in_groups_of_ten_the_newest_first(int count, string sizes)
    {
        var groups = new PlayerServerComponent().setServerInfoList([
            .. Enumerable.Range(1, count).Select(static id => new ServerData { serverId = id }),
        ]);
        Assert.Equal(sizes, string.Join(' ', groups.Select(static group => group.Count)));
        Assert.Equal(
            Enumerable.Range(1, count).Reverse(),
            groups.SelectMany(static group => group).Select(static server => (int)server.ServerId));
    }

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(_folder, recursive: true);
    }
}
