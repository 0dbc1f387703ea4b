/*
 * Gives access to the matchmaker's settings, built from an id that Open supplies.
 */
using Client.Features.Visits;

namespace Client.Login;

partial class AccountSettingMgr
{
    public VisitMatchMakerSetting visitMatchMakerSetting => Open(static id => new VisitMatchMakerSetting(id));
}
