/*
 * Gives the account's two banquet memories, each built from the id that Open passes in.
 */
using Client.Features.Banquets;

namespace Client.Login;

partial class AccountSettingMgr
{
    public DinnerFriendIsInvited dinnerFriendIsInvited => Open(static id => new DinnerFriendIsInvited(id));
    public DinnerJoinerRepay dinnerJoinerRepay => Open(static id => new DinnerJoinerRepay(id));
}
