namespace Client.Platform;

partial class PTBSDKDataMgr
{
    /// <summary>Forgets how the player came in, and leads to a new login.</summary>
    public void logout()
    {
        PTBSDKLocalSave.instance.saveLoginType(EPTBAppLoginPlatformType.NONE);
        PTBLoginTokenSetting.instance.ClearSettinInfo();
        QXGame.instance.relogin(false);
    }
}
