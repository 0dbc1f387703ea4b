namespace Client.Login;

/// <summary>Logs in through the platform, in the way that worked last.</summary>
public sealed class SDKLoginMgr : PTBSingleton<SDKLoginMgr>
{
    public const string Device = "device";

    bool _isLogin;

    static QXSDKMgr Platform => QXSDKMgr.instance;

    public void Login(Action? onSuc, Action? onFail)
    {
        var last = GameSetting.instance.lastSdkLoginType;
        var types = CDNConfigMgr.instance.cdnLoginConfig.loginTypeList;
        Login(string.IsNullOrEmpty(last) || types?.Contains(last) == false ? Device : last, onSuc, onFail);
    }

    public void Login(string type, Action? onSuc, Action? onFail)
    {
        if (_isLogin)
        {
            _isLogin = false;
            onSuc?.Invoke();
            return;
        }
        (int Step, string Text, Action<Action?, Action?> Ask)? way = type switch
        {
            Device => (1755, "开始设备号登录", Platform.loginByDeviceId),
            "facebook" => (1756, "开始Facebook登录", Platform.loginByFacebook),
            "google" => (1757, "开始GooglePlay登录", Platform.loginByGoogle),
            "apple" => (1758, "开始GameCenter登录", Platform.loginByGameCenter),
            "vkontakte" => (1759, "开始VK登录", Platform.loginByVk),
            _ => null,
        };
        if (way is not { } chosen)
        {
            onFail?.Invoke();
            return;
        }
        EvenTrackingListener.instance.sendStepReport(chosen.Step, chosen.Text, true);
        chosen.Ask(() =>
        {
            taskSetLastSdkLoginType(type);
            onSuc?.Invoke();
        }, onFail);
    }

    public void setLastSdkLoginType(string loginType) => GameSetting.instance.lastSdkLoginType = loginType;

    /// <summary>Notes it in the next frame, since the platform may answer at any time.</summary>
    public void taskSetLastSdkLoginType(string loginType) => QXTask.doInUpdate(() => setLastSdkLoginType(loginType));

    /// <summary>The player is signed in already: the next login asks the platform nothing.</summary>
    public void setIsLogin() => _isLogin = true;
}
