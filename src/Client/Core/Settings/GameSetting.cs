using System.Globalization;
using System.Text.Json;

namespace Client.Core;

/// <summary>
/// The settings of this device. Each change is stored at once, and by itself: a second game may run on the same folder, whose changes stay.
/// </summary>
public sealed class GameSetting() : _AKVBasicSettingInfo("cachesetting_20191119")
{
    const string settingVersionSplit = "=v=e=r=";
    const int curSettingVersion = 1;

    static readonly Static<GameSetting> s_instance = new(Load);

    readonly Dictionary<int, string> _texts = [];

    public static GameSetting instance => s_instance.Value;

    /// <summary>Raised after a change, for those who act on it at once: texts, sound, frame rate.</summary>
    public event Action<EGameSetting>? Changed;

    public bool usingAudio { get => Get(EGameSetting.IS_USING_AUDIO, true); set => Set(EGameSetting.IS_USING_AUDIO, value); }
    public float audioValue { get => Get(EGameSetting.AUDIO_VALUE, 1f); set => Set(EGameSetting.AUDIO_VALUE, value); }
    public bool usingBgAudio { get => Get(EGameSetting.IS_USING_BG_AUDIO, true); set => Set(EGameSetting.IS_USING_BG_AUDIO, value); }
    public float bgAudioValue { get => Get(EGameSetting.BG_AUDIO_VALUE, 1f); set => Set(EGameSetting.BG_AUDIO_VALUE, value); }
    public bool usingDub { get => Get(EGameSetting.IS_USING_DUB, true); set => Set(EGameSetting.IS_USING_DUB, value); }

    public bool isUsingHighFramerate
    {
        get => Get(EGameSetting.IS_USING_HIGH_FRAME_RARE, false);
        set => Set(EGameSetting.IS_USING_HIGH_FRAME_RARE, value);
    }

    public bool isHideArenaBuyBuffTip
    {
        get => Get(EGameSetting.IS_HIDE_ARENA_BUY_BUFF_TIP, false);
        set => Set(EGameSetting.IS_HIDE_ARENA_BUY_BUFF_TIP, value);
    }

    public int areaId { get => Get(EGameSetting.AREA_ID, -1); set => Set(EGameSetting.AREA_ID, value); }
    public string serverName { get => Get(EGameSetting.SERVER_NAME, ""); set => Set(EGameSetting.SERVER_NAME, value); }

    /// <summary>The names of the remembered accounts, one a line.</summary>
    public string recordAccount { get => Latest(EGameSetting.RECORD_ACCOUNT); set => Set(EGameSetting.RECORD_ACCOUNT, value); }

    /// <summary>What each of them sends along at its login.</summary>
    public string recordCustomMsg { get => Latest(EGameSetting.RECORD_CUSTOM_MSG); set => Set(EGameSetting.RECORD_CUSTOM_MSG, value); }

    /// <summary>Their passwords, as older versions kept them: one a line, in the system's own store of secrets.</summary>
    public string recordPsw { get => CredentialStore.instance["passwords"]; set => CredentialStore.instance["passwords"] = value; }

    public string localQBUser { get => Get(EGameSetting.LOCAL_QB_USER, ""); set => Set(EGameSetting.LOCAL_QB_USER, value); }
    public string currentAccountID { get => Get(EGameSetting.CURRENT_ACCOUNT_ID, ""); set => Set(EGameSetting.CURRENT_ACCOUNT_ID, value); }
    public string? lastSdkLoginType { get => Get(EGameSetting.LAST_SDK_LOGIN_TYPE); set => Set(EGameSetting.LAST_SDK_LOGIN_TYPE, value); }
    public bool isWhite { get => Get(EGameSetting.IS_WHITE, false); set => Set(EGameSetting.IS_WHITE, value); }

    public bool isFirstEnterGame
    {
        get => Get(EGameSetting.IS_FIRST_ENTER_GAME, true);
        set => Set(EGameSetting.IS_FIRST_ENTER_GAME, value);
    }

    public bool isSendActivate { get => Get(EGameSetting.IS_SEND_ACTIVATE, false); set => Set(EGameSetting.IS_SEND_ACTIVATE, value); }
    public string evenTrackingData { get => Get(EGameSetting.EVEN_TRACKING_DATA, ""); set => Set(EGameSetting.EVEN_TRACKING_DATA, value); }
    public string phpADUrl { get => Get(EGameSetting.PHP_AD_URL, ""); set => Set(EGameSetting.PHP_AD_URL, value); }
    public bool isOpenPHPAD { get => Get(EGameSetting.IS_OPEN_PHP_AD, true); set => Set(EGameSetting.IS_OPEN_PHP_AD, value); }

    /// <summary>The address that the saved script module came from.</summary>
    public string? lastHotfixDllVersion
    {
        get => Get(EGameSetting.LAST_HOTFIX_DLL_VERSION);
        set => Set(EGameSetting.LAST_HOTFIX_DLL_VERSION, value);
    }

    public void clearLastHotfixDllVersion() => lastHotfixDllVersion = "";

    public void setDub(bool isOn) => usingDub = isOn;
    public void setPHPADUrl(string url) => phpADUrl = url;
    public void setCurrentAccountId(string accountId) => currentAccountID = accountId;

    /// <summary>The language that texts exist in: Chinese for both its scripts, else English.</summary>
    public EZRLanguage getCurrentLanguage() =>
        KVCommon.EnumParse<EZRLanguage>(Get(EGameSetting.LANGUAGE)) is EZRLanguage.ZH_CN or EZRLanguage.ZH_TW
            ? EZRLanguage.ZH_CN
            : EZRLanguage.EN_US;

    public void setCurrentLanguage(EZRLanguage language) => Set(EGameSetting.LANGUAGE, language.ToString());

    /// <summary>The server that the account in use was last played on at this address; 0 for none.</summary>
    public int getServerIdByIp(string address) => PlayedServer.Find(Get(EGameSetting.RECORD_SERVER_ID), address, Account)?.Id ?? 0;

    /// <summary>What that server was called, for any account.</summary>
    public string getServerName(string address, string account) =>
        PlayedServer.Find(Get(EGameSetting.RECORD_SERVER_ID), address, account)?.Name ?? "";

    public void setServerId(string address, int serverId, string name = "")
    {
        if (address == "")
            return;
        var played = new PlayedServer(address, serverId, Account, name);
        Set(EGameSetting.RECORD_SERVER_ID, PlayedServer.Add(Latest(EGameSetting.RECORD_SERVER_ID), played));
    }

    public void forgetServers(string account) =>
        Set(EGameSetting.RECORD_SERVER_ID, PlayedServer.Remove(Latest(EGameSetting.RECORD_SERVER_ID), account));

    /// <summary>Applies the stored sound settings, once there is sound.</summary>
    public void setAudioSettingAfterLoadData()
    {
        Changed?.Invoke(EGameSetting.IS_USING_AUDIO);
        Changed?.Invoke(EGameSetting.IS_USING_BG_AUDIO);
    }

    public override void init()
    {
        base.init();
        // Older versions knew one server for all accounts: that of who came last.
        if (Get(EGameSetting.RECORD_SERVER_ID) is { } servers)
            Set(EGameSetting.RECORD_SERVER_ID, PlayedServer.Claim(servers, Account, serverName));
    }

    public override void delete()
    {
        ZRAccountMgr.instance.ClearRecord();
        recordPsw = "";
        base.delete();
    }

    protected override string _makeSettingStr() => Format(_texts);

    protected override void _initSettingStr(string text)
    {
        foreach (var (number, value) in Parse(text) ?? [])
        {
            if (!Enum.IsDefined((EGameSetting)number))
                Debug.LogError($"【{Time.Frame}】[Setting] initSettingStr: gamesetting未设置对应枚举数据 enum:{number}");
            if (number == (int)EGameSetting.RECORD_PSW)
                recordPsw = value;
            else
                _texts[number] = value;
        }
        Changed?.Invoke(EGameSetting.LANGUAGE);
    }

    // A change made before the file was read would replace all that is in it.
    static GameSetting Load()
    {
        var settings = new GameSetting();
        settings.init();
        return settings;
    }

    static string Format(Dictionary<int, string> texts)
    {
        var json = JsonSerializer.Serialize(new SerializationDictionary<int, string>(texts), RecordJson.Options);
        return $"{curSettingVersion}{settingVersionSplit}{json}";
    }

    static Dictionary<int, string>? Parse(string text)
    {
        var at = text.IndexOf(settingVersionSplit, StringComparison.OrdinalIgnoreCase);
        if (at < 0)
            return null;
        var json = text[(at + settingVersionSplit.Length)..];
        try
        {
            return JsonSerializer.Deserialize<SerializationDictionary<int, string>>(json, RecordJson.Options)?.ToDictionary();
        }
        catch (Exception fault) when (fault is JsonException or ArgumentException)
        {
            Log.Error("game settings", fault);
            return null;
        }
    }

    /// <summary>Under which a played server is remembered: the account's name or, for who has none, the platform's way to log in.</summary>
    string Account => localQBUser != "" ? localQBUser : lastSdkLoginType ?? "";

    /// <summary>What the file holds now, without the passwords that may stand in it.</summary>
    Dictionary<int, string>? Stored() =>
        Parse(Read() ?? "")?.Where(static entry => entry.Key != (int)EGameSetting.RECORD_PSW).ToDictionary();

    /// <summary>A list to which another game on this folder may have added something.</summary>
    string Latest(EGameSetting key)
    {
        if (Stored()?.GetValueOrDefault((int)key) is { } text)
            _texts[(int)key] = text;
        return Get(key, "");
    }

    string? Get(EGameSetting key) => _texts.GetValueOrDefault((int)key);
    string Get(EGameSetting key, string otherwise) => Get(key) ?? otherwise;
    int Get(EGameSetting key, int otherwise) => int.TryParse(Get(key), CultureInfo.InvariantCulture, out var value) ? value : otherwise;

    float Get(EGameSetting key, float otherwise) =>
        float.TryParse(Get(key), CultureInfo.InvariantCulture, out var value) ? value : otherwise;

    bool Get(EGameSetting key, bool otherwise) => Get(key, otherwise ? 1 : 0) != 0;

    void Set(EGameSetting key, bool value) => Set(key, value ? "1" : "0");
    void Set(EGameSetting key, int value) => Set(key, value.ToString(CultureInfo.InvariantCulture));
    void Set(EGameSetting key, float value) => Set(key, value.ToString(CultureInfo.InvariantCulture));

    void Set(EGameSetting key, string? value)
    {
        if (Get(key) == value)
            return;
        _texts[(int)key] = value ?? "";
        // Accounts, logins and addresses stand among the values, so that none is written to the log.
        Debug.Trace("Setting", $"saveSetting: 保存设置信息，类型：{key}");
        var stored = Stored() ?? _texts;
        stored[(int)key] = _texts[(int)key];
        Write(Format(stored));
        Changed?.Invoke(key);
    }
}
