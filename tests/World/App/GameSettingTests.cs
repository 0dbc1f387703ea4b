/*
 * Checks GameSetting against the text that it keeps on disk. Restart optionally plants a text and
 * then reads it with a new GameSetting, the tests change properties, and OnDisk returns what was
 * stored. Setters save at once, so no test calls a save on GameSetting itself. The text holds
 * parallel lists of keys and values, where a key is the number of an EGameSetting.
 */
using Client.App;
using Engine;
using Protocol;

namespace Tests.App;

public sealed class GameSettingTests : WorldTest
{
    /// <summary>
    /// Uses the same file name as GameSetting but hands the text through unparsed, so tests can
    /// plant and inspect exactly what is on disk.
    /// </summary>
    sealed class Stored(string text) : _AKVBasicSettingInfo("cachesetting_20191119")
    {
        public string Text { get; private set; } = text;
        protected override string _makeSettingStr() => Text;
        protected override void _initSettingStr(string text) => Text = text;
    }

    /// <summary>The settings as the next start reads them.</summary>
    static GameSetting Restart(string? text = null)
    {
        // Without a text nothing is written, so the settings come from whatever file is there, or
        // from the defaults if there is none.
        if (text != null)
            new Stored(text).saveSetting();
        var settings = new GameSetting();
        settings.init();
        return settings;
    }

    static string OnDisk()
    {
        var stored = new Stored("");
        stored.init();
        return stored.Text;
    }

    [Fact]
    public void A_fresh_install_has_its_defaults()
    {
        var settings = Restart();
        Assert.Equal((-1, true, true, 1f, 1f, true, true),
            (settings.areaId, settings.usingAudio, settings.usingBgAudio, settings.audioValue, settings.bgAudioValue, settings.usingDub,
                settings.isFirstEnterGame));
        Assert.Equal((null, null, true, EZRLanguage.EN_US),
            (settings.lastSdkLoginType, settings.lastHotfixDllVersion, settings.isOpenPHPAD, settings.getCurrentLanguage()));
    }

    [Fact]
    public void Changes_survive_a_restart()
    {
        var changes = new List<EGameSetting>();
        var settings = Restart();
        settings.Changed += changes.Add;
        settings.setCurrentLanguage(EZRLanguage.ZH_CN);
        settings.audioValue = 0.5f;
        // The same value again raises no second event, so AUDIO_VALUE stands once in the list
        // below.
        settings.audioValue = 0.5f;
        settings.usingAudio = false;
        settings.serverName = "a=v=e=r=b";
        Assert.Equal([EGameSetting.LANGUAGE, EGameSetting.AUDIO_VALUE, EGameSetting.IS_USING_AUDIO, EGameSetting.SERVER_NAME], changes);
        // Keys stand in the order of their first change. The server name contains the characters
        // of the version mark and must still come back whole.
        Assert.Equal("""1=v=e=r={"keys":[0,4,1,9],"values":["ZH_CN","0.5","0","a=v=e=r=b"]}""", OnDisk());
        settings = Restart();
        Assert.Equal((EZRLanguage.ZH_CN, 0.5f, false, "a=v=e=r=b"),
            (settings.getCurrentLanguage(), settings.audioValue, settings.usingAudio, settings.serverName));
    }

    [Fact]
    public void A_change_before_anything_was_read_loses_nothing()
    {
        new Stored("""1=v=e=r={"keys":[8],"values":["3"]}""").saveSetting();
        // No init is called here. The setter has to take in the stored area before it saves, or
        // key 8 would be lost.
        GameSetting.instance.serverName = "hall";
        Assert.Equal("""1=v=e=r={"keys":[8,9],"values":["3","hall"]}""", OnDisk());
    }

    [Fact]
    public void Servers_are_remembered_by_address()
    {
        var settings = Restart();
        settings.setServerId("10.0.0.1", 7);
        settings.setServerId("10.0.0.2", 9);
        settings.setServerId("10.0.0.1", 8);
        settings.setServerId("", 8);
        Assert.Contains("10.0.0.1&8;10.0.0.2&9", OnDisk());
        settings = Restart();
        Assert.Equal(
            (8, 9, 0),
            (settings.getServerIdByIp("10.0.0.1"), settings.getServerIdByIp("10.0.0.2"), settings.getServerIdByIp("10.0.0.3")));
    }

    [Fact]
    public void Each_account_has_its_own_server_and_an_older_file_tells_that_of_the_last_one()
    {
        const string Address = "10.0.0.1";
        // The older form has one server list (7) and one server name (9) for the whole file, and
        // they count for the account stored under 13. Lin therefore finds server 7, and another
        // account finds 0.
        var settings = Restart("""1=v=e=r={"keys":[7,9,13],"values":["10.0.0.1&7","Jade Terrace","Lin"]}""");
        // The name contains & and ;, which also separate addresses and ids in the stored text, so
        // it shows that such characters do not break the entry.
        settings.localQBUser = "Mei & Co; 梅";
        Assert.Equal(0, settings.getServerIdByIp(Address));
        settings.setServerId(Address, 9, "Moon; Pavilion");
        settings = Restart();
        Assert.Equal((9, "Moon; Pavilion", "Jade Terrace"),
            (settings.getServerIdByIp(Address), settings.getServerName(Address, "Mei & Co; 梅"), settings.getServerName(Address, "Lin")));
        settings.localQBUser = "Lin";
        Assert.Equal(7, settings.getServerIdByIp(Address));
        settings.forgetServers("Lin");
        Assert.DoesNotContain("Jade", settings.getServerName(Address, "Lin"));
    }

    [Fact]
    public void Two_games_on_one_folder_keep_what_the_other_has_stored()
    {
        // Both have read the file before either changes it, so a save that wrote only its own view
        // would undo the other's changes.
        var one = Restart();
        var other = Restart();
        one.localQBUser = "Lin";
        one.audioValue = 0.5f;
        one.setServerId("10.0.0.1", 7);
        other.localQBUser = "Mei";
        other.usingDub = false;
        other.setServerId("10.0.0.1", 9);
        // This save comes after the other game's. Server 9 is found below without setting an
        // account, so Mei is still the stored one.
        one.areaId = 3;
        var next = Restart();
        Assert.Equal((0.5f, false, 3, 9), (next.audioValue, next.usingDub, next.areaId, next.getServerIdByIp("10.0.0.1")));
        next.localQBUser = "Lin";
        Assert.Equal(7, next.getServerIdByIp("10.0.0.1"));
    }

    [Fact]
    public void What_a_later_version_stored_is_kept_and_passwords_leave_the_file()
    {
        // The mark is read in capitals too. Key 99 is unknown and is carried along, the value of
        // key 11 can be read but is dropped at the next save, and zh_tw counts as ZH_CN while its
        // text stays as stored.
        var settings = Restart("""1=V=E=R={"keys":[99,11,0],"values":["later","hunter2!","zh_tw"]}""");
        Assert.Equal(("hunter2!", EZRLanguage.ZH_CN), (settings.recordPsw, settings.getCurrentLanguage()));
        settings.areaId = 3;
        Assert.Equal("""1=v=e=r={"keys":[99,0,8],"values":["later","zh_tw","3"]}""", OnDisk());
    }

    [Theory]
    [InlineData("")]
    [InlineData("1")]
    [InlineData("1=v=e=r={")]
    [InlineData("""1=v=e=r={"keys":[8],"values":["x"]}""")]
    public void Texts_that_make_no_sense_leave_the_defaults(string text) => Assert.Equal(-1, Restart(text).areaId);
}
