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

    // Each account has a line in all three.
    public string RecordAccount { get => GameSetting.instance.recordAccount; set => GameSetting.instance.recordAccount = value; }
    public string RecordPsw { get => GameSetting.instance.recordPsw; set => GameSetting.instance.recordPsw = value; }
    public string RecordCustomMsg { get => GameSetting.instance.recordCustomMsg; set => GameSetting.instance.recordCustomMsg = value; }

    /// <summary>Reads them, once.</summary>
    public void LoadUsers()
    {
        if (_isInited)
            return;
        _isInited = true;
        var (names, passwords, messages) = (Lines(RecordAccount), Lines(RecordPsw), Lines(RecordCustomMsg));
        for (var i = 0; i < Math.Min(names.Count, passwords.Count); i++)
            Add(names[i], passwords[i], i < messages.Count ? messages[i] : "");
        if (GameSetting.instance.localQBUser is { Length: > 0 } user)
            User = user;
    }

    public void RecordUser(string user, string psw, string customMsg)
    {
        LoadUsers();
        Log.Info($"Remembering the account {user}");
        _accounts.RemoveAll(account => account.userName == user);
        Add(user, psw, customMsg);
        Save();
    }

    public ZRAccountInfo? getAccountInfo(string? userName) => _accounts.Find(account => account.userName == userName);

    public ZRAccountInfo? getAUsefulAccountInfo() => _accounts.FirstOrDefault();

    public List<ZRAccountInfo> cloneList() => [.. _accounts];

    public void DeleteUser(string user)
    {
        LoadUsers();
        if (getAccountInfo(user) is not { } account)
            return;
        _accounts.Remove(account);
        Save();
    }

    public void setCurUseUser(string user) => GameSetting.instance.localQBUser = User = user;

    public void ClearRecord()
    {
        _accounts.Clear();
        Save();
    }

    /// <summary>A line break would move the lines of all later accounts.</summary>
    void Add(string userName, string password, string customMsg)
    {
        if (userName != "" && password != "" && $"{userName}{password}{customMsg}" is var line && line.ReplaceLineEndings("") == line)
            _accounts.Add(new ZRAccountInfo(userName, password, customMsg));
    }

    void Save()
    {
        // The names that are stored belong to passwords that can't be read now, line by line.
        if (!CredentialStore.instance.IsOpen)
            return;
        RecordAccount = Text(static account => account.userName);
        RecordPsw = Text(static account => account.password);
        RecordCustomMsg = Text(static account => account.customMsg);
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
