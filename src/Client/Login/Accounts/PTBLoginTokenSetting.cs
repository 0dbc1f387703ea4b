namespace Client.Login;

/// <summary>The token of the last login, and whose it is. It is kept where passwords are, not in a file.</summary>
public sealed class PTBLoginTokenSetting() : _AKVBasicSettingInfo("loginTokenSetting")
{
    const string Separator = "&LoginToken&", Credential = "login token";

    string _user = "", _token = "";

    public static PTBLoginTokenSetting instance => PTBSingleton<PTBLoginTokenSetting>.instance;

    public string GetLoginUID() => _user;
    public string GetLoginToken() => _token;

    public void SaveLoginToken(string? loginUID, string? loginToken)
    {
        (_user, _token) = loginUID == null || loginToken == null ? ("", "") : (loginUID, loginToken);
        saveSetting();
    }

    public void ClearSettinInfo() => SaveLoginToken(null, null);

    public override void init()
    {
        if (isInited)
            return;
        _initSettingStr(CredentialStore.instance[Credential]);
        base.init();
        // Older versions of the game kept it in the file.
        if (File.Exists(settingFilePath))
        {
            saveSetting();
            base.delete();
        }
    }

    public override void saveSetting() => CredentialStore.instance[Credential] = _makeSettingStr();
    public override void delete() => CredentialStore.instance[Credential] = "";

    protected override string _makeSettingStr() => _user == "" || _token == "" ? "" : _user + Separator + _token;

    protected override void _initSettingStr(string text)
    {
        if (text.Split(Separator) is [var user, var token])
        {
            _user = user;
            _token = token;
        }
    }
}
