/*
 * Adds the achievement tip setting, built from the id that Open supplies.
 */
using Client.Features.Quests;

namespace Client.Login;

partial class AccountSettingMgr
{
    public AchieveTipsSetting achieveTipsSetting => Open(static id => new AchieveTipsSetting(id));
}
