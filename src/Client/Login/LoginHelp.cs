/*
 * Opens the platform's FAQ with the current player's details, or shows a tip where no SDK is in
 * use; showFAQ gets the same tip as its callback.
 */
namespace Client.Login;

/// <summary>The platform's pages for players who need help.</summary>
public static class LoginHelp
{
    public static void Open()
    {
        if (!QXSDKMgr.instance.isUseSDK)
        {
            ComingSoon();
            return;
        }
        var player = ZRPlayer.instance.playerInfo;
        // ServerId is the CID's last four decimal digits without leading zeros: 1230045 gives 45.
        QXSDKMgr.instance.showFAQ(new FAQInfo
        {
            StaffFlag = "1", Uid = GameSetting.instance.currentAccountID, RoleName = player.PlayerName, RoleId = $"{player.CID}",
            ServerId = $"{player.CID % 10_000}", Vip = $"{ZRPlayer.instance.playerInfoComp.getVipLevel()}",
            Language = SystemLanguage.EnglishName, Title = "Palaces and Clans",
        }, ComingSoon);
    }

    static void ComingSoon() => CenterTip.Show("#1_player_coming_soon");
}
