namespace Client.Core;

/// <summary>An account that has logged in on this device.</summary>
public sealed class ZRAccountInfo(string userName = "", string password = "", string customMsg = "")
{
    public string userName = userName;
    public string password = password;

    /// <summary>Sent along at each login.</summary>
    public string customMsg = customMsg;
}

/// <summary>The accounts that this device remembers, the latest last.</summary>
public sealed class ZRAccountMgr : PTBSingleton<ZRAccountMgr>
{
    readonly List<ZRAccountInfo> _accounts = [];
    bool _isInited;

    /// <summary>The name of the account in use.</summary>
    public string User { get; private set; } = "";

    /// <summary>The player's number; 0 before the game server has told it.</summary>
    public long UID { get; set; }

    // Each account has a line in both, and its password under its name in the system's store of secrets.
    public string RecordAccount { get => GameSetting.instance.recordAccount; set => GameSetting.instance.recordAccount = value; }
    public string RecordCustomMsg { get => GameSetting.instance.recordCustomMsg; set => GameSetting.instance.recordCustomMsg = value; }

    /// <summary>Reads them, once.</summary>
    public void LoadUsers()
    {
        if (_isInited)
            return;
        _isInited = true;
        Read();
        TakeOverPasswords();
        if (GameSetting.instance.localQBUser is { Length: > 0 } user)
            User = user;
    }

    public void RecordUser(string user, string psw, string customMsg)
    {
        Log.Info($"Remembering the account {user}");
        Change(() =>
        {
            _accounts.RemoveAll(account => account.userName == user);
            // A line break would move the lines of all later accounts.
            if (user == "" || psw == "" || (user + customMsg).ReplaceLineEndings("") != user + customMsg)
                return;
            _accounts.Add(new ZRAccountInfo(user, psw, customMsg));
            CredentialStore.instance[Password(user)] = psw;
        });
    }

    /// <summary>Null also where the account's password has been forgotten.</summary>
    public ZRAccountInfo? getAccountInfo(string? userName)
    {
        var account = _accounts.Find(account => account.userName == userName);
        if (account is { password: "" })
            account.password = CredentialStore.instance[Password(account.userName)];
        return account is { password: "" } ? null : account;
    }

    public ZRAccountInfo? getAUsefulAccountInfo() => _accounts.FirstOrDefault();

    public List<ZRAccountInfo> cloneList() => [.. _accounts];

    public void DeleteUser(string user) => Change(() =>
    {
        _accounts.RemoveAll(account => account.userName == user);
        Forget(user);
    });

    public void setCurUseUser(string user) => GameSetting.instance.localQBUser = User = user;

    public void ClearRecord() => Change(() =>
    {
        _accounts.ForEach(static account => Forget(account.userName));
        _accounts.Clear();
    });

    static string Password(string user) => $"password of {user}";

    static void Forget(string user)
    {
        CredentialStore.instance[Password(user)] = "";
        GameSetting.instance.forgetServers(user);
    }

    /// <summary>
    /// Changes the accounts and stores them, except where their passwords are forgotten with the process: then they are too.
    /// </summary>
    void Change(Action change)
    {
        LoadUsers();
        // Another game on this folder may have come to know others.
        if (CredentialStore.instance.IsOpen)
            Read();
        change();
        if (!CredentialStore.instance.IsOpen)
            return;
        RecordAccount = Text(static account => account.userName);
        RecordCustomMsg = Text(static account => account.customMsg);
    }

    void Read()
    {
        var names = Lines(RecordAccount);
        var messages = Lines(RecordCustomMsg);
        _accounts.Clear();
        for (var i = 0; i < names.Count; i++)
            _accounts.Add(new ZRAccountInfo(names[i], "", i < messages.Count ? messages[i] : ""));
    }

    /// <summary>Older versions kept all passwords in one text, in the order of the names.</summary>
    void TakeOverPasswords()
    {
        if (_accounts.Count == 0 || Lines(GameSetting.instance.recordPsw) is not { Count: > 0 } passwords)
            return;
        foreach (var (account, password) in _accounts.Zip(passwords))
            CredentialStore.instance[Password(account.userName)] = password;
        GameSetting.instance.recordPsw = "";
    }

    string Text(Func<ZRAccountInfo, string> line) => string.Concat(_accounts.Select(account => line(account) + "\n"));

    static List<string> Lines(string text)
    {
        var lines = text.ReplaceLineEndings("\n").Split('\n').ToList();
        if (lines[^1] == "")
            lines.RemoveAt(lines.Count - 1);
        return lines;
    }
}
