namespace Client.Platform;

partial class PTBSDKDataMgr
{
    /// <summary>As in "0_6_51_0"; null where the game was packed without a version.</summary>
    public string? clientVersion => ClientVersionSetting.instance.ClientVersionInfo?.clientId.Replace('.', '_');
}
