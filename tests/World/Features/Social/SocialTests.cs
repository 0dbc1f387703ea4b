using Client.Features.Social;
using Protocol;
using Realm.Shared;

namespace Tests;

public sealed class SocialTests : PlayerTest
{
    [Fact]
    public void Two_players_become_friends_and_a_block_parts_them_until_it_is_lifted()
    {
        Enter(level: 1);
        var mei = Join("Mei");
        var (friends, blocked, cid) = (Me.friendComp, Me.blackListComp, mei.There.Cid);
        int Apply(long to) => mei.Ask<GS2GC_041_005_RetApplyForAdd>(new GC2GS_041_005_ReqApplyForAdd(to)).errCode;

        Assert.Equal([12920, 12921, 0], [Apply(77), Apply(cid), Apply(Me.cid)]);
        Until(friends.getIsNewFriendApp);
        friends.reqAcceptFriendApp(cid);
        Assert.Equal(Me.cid, mei.Await<GS2GC_041_030_OnAddNewFriend>().info.cid);
        Until(() => friends.isFriend(cid) && friends.FriendApplyLsit.Count == 0);
        Assert.Equal(12922, Apply(Me.cid));

        blocked.reqBlackPlayer(cid);
        Assert.Equal(Me.cid, mei.Await<GS2GC_041_033_OnRemoveOneFriend>().cid);
        Until(() => blocked.isExistBlacklist(cid) && !friends.isFriend(cid));
        Assert.Equal(12925, Apply(Me.cid));
        blocked.reqRemoveBlack(cid);
        Until(() => blocked.BlackList.Count == 0);
        Assert.Equal(0, Apply(Me.cid));
    }

    [Fact]
    public void A_code_pays_once_and_earns_its_owner_a_box()
    {
        Enter();
        var mei = Join("Mei");
        Until(() => Me.inviteComp.InviteKey != "");
        var (own, before) = (mei.Ask<GS2GC_028_001_RetInviteInfo>(new GC2GS_028_001_ReqInviteInfo()).inviteKey, mei.There.Has(ECurrency.CRYSTAL));
        int Name(string key) => mei.Ask<GS2GC_028_002_RetAcceptInvite>(new GC2GS_028_002_ReqAcceptInvite(key)).errCode;

        Assert.Equal([12930, 12931, 0, 12932], [Name(""), Name(own), Name(Me.inviteComp.InviteKey), Name(Me.inviteComp.InviteKey)]);
        Assert.Equal(before + 20, mei.There.Has(ECurrency.CRYSTAL));
        Me.inviteComp.reqTakeBox(1);
        Until(() => Me.inviteComp.checkHasTakeBox(1));
    }
}
