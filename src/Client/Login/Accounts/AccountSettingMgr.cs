namespace Client.Login;

/// <summary>
/// The files that each account has on this device. A feature adds its own:
/// <c>partial class AccountSettingMgr { public TribeLocalSave tribeLocalSave => Open(static id => new TribeLocalSave(id)); }</c>.
/// Their names begin with the account's number.
/// </summary>
public sealed partial class AccountSettingMgr : PTBSingleton<AccountSettingMgr>
{
    readonly Dictionary<Type, _AKVBasicSettingInfo> _files = [];

    public AccountSetting accountSetting => Open(static id => new AccountSetting(id));

    /// <summary>Another login, perhaps of another account: files are read anew.</summary>
    public void init() => _files.Clear();

    /// <summary>The account begins on this device as if it had never been here.</summary>
    public void deleteAll()
    {
        foreach (var file in Directory.GetFiles(Folders.Data, $"{ZRAccountMgr.instance.UID}_*"))
            File.Delete(file);
    }

    T Open<T>(Func<long, T> make) where T : _AKVBasicSettingInfo
    {
        if (_files.TryGetValue(typeof(T), out var known))
            return (T)known;
        var file = make(ZRAccountMgr.instance.UID);
        file.init();
        _files[typeof(T)] = file;
        return file;
    }
}
