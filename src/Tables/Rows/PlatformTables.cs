namespace Tables;

// How players may log in and pay on each platform. They come with the program, not with the other tables.

[Table("app_login_platform")]
public sealed partial class PTBAppLoginPlatformRefObj
{
    [Key] public EPTBAppLoginPlatformType type;
    public PSpriteIndex icon = new();
    [Text] public string name = "";
    public string adfrom = "";
    public string sign_address = "";
    public bool isUseGameTokenAutoLogin;
}

[Table("app_pay_platform")]
public sealed partial class PTBAppPayPlatformRefObj
{
    [Key] public EPTBAppPayPlatformType type;
    public string gameOrderId_address = "";
    public string pay_address = "";
}

[Table("ios_country_login")]
public sealed partial class PTBIOSCountryLoginRefObj
{
    public EPTBClientVersionType verType;
    public EPTBIOSCountryCode type;
    public List<EPTBAppLoginPlatformType> logins = [];

    public long _refId => (long)verType * 1000 + (long)type;
}
