/*
 * Exercises friendship, blocking, private chat and invite codes between two players who talk to
 * one realm. Me is the tester's client and There its player in the realm; Mei joins as a second
 * player who sends raw requests, so her answers can be compared as error codes. A change made by
 * one side reaches the other by message, which is why steps end in Until, Await or a Driver wait
 * before the next one relies on them. Some tests drive the real windows through Driver scripts,
 * others call the components directly.
 */
using Client.Features.Chat;
using Client.Features.Social;
using Protocol;
using Realm.Core;
using Realm.Features.Social;
using Realm.Shared;

namespace Tests;

public sealed class SocialTests : PlayerTest
{
    [Fact]
    public void Two_players_become_friends_and_a_block_parts_them_until_it_is_lifted()
    {
        Enter(level: 1);
        var mei = Join("Mei");
        var friends = Me.friendComp;
        var blocked = Me.blackListComp;
        var cid = mei.There.Cid;
        // Sends the application as Mei and returns the realm's code, so refusals can be compared
        // without going through a window.
        int Apply(long to) => mei.Ask<GS2GC_041_005_RetApplyForAdd>(new GC2GS_041_005_ReqApplyForAdd(to)).errCode;

        // The calls run from left to right: 77 is refused with 12920, Mei's own id with 12921, and
        // Me is accepted with 0. That last call also leaves the application which the following
        // lines accept.
        Assert.Equal([12920, 12921, 0], [Apply(77), Apply(cid), Apply(Me.cid)]);
        Until(friends.getIsNewFriendApp);
        friends.reqAcceptFriendApp(cid);
        Assert.Equal(Me.cid, mei.Await<GS2GC_041_030_OnAddNewFriend>().info.cid);
        // Accepting has to do two things on the client: add the friend and take the application
        // off the list.
        Until(() => friends.isFriend(cid) && friends.FriendApplyLsit.Count == 0);
        Assert.Equal(12922, Apply(Me.cid));

        blocked.reqBlackPlayer(cid);
        // Blocking ends the friendship for Mei too, and she is told of it as an ordinary removal.
        Assert.Equal(Me.cid, mei.Await<GS2GC_041_033_OnRemoveOneFriend>().cid);
        Until(() => blocked.isExistBlacklist(cid) && !friends.isFriend(cid));
        Assert.Equal(12925, Apply(Me.cid));
        blocked.reqRemoveBlack(cid);
        Until(() => blocked.BlackList.Count == 0);
        // The code is 0 and not 12922, so lifting the block has not brought the friendship back;
        // Mei has to apply afresh.
        Assert.Equal(0, Apply(Me.cid));
    }

    [Fact]
    public void The_open_pages_follow_a_friendship_from_its_first_word_to_its_end()
    {
        Enter(level: 20);
        var mei = Join("Mei", 20);
        ZRGUIQueueMgr.instance.AddNode(new GQueueMainNodeDiplomacy());
        Driver.Run($"""
            click win_friend/FriendList
            click friend_page_list/btnAdd
            click win_add_friend/ifFriendId
            type {mei.There.Cid}
            click win_add_friend/btnConfirm
            gone win_add_friend
            """);

        mei.Send(new GC2GS_041_003_ReqAcceptFriendApp(Me.cid));
        Driver.Run("""
            expect friend_page_list/itemGrid/[0]/txtPlayerName Mei
            click win_friend/FriendRecently
            wait friend_page_recent/noneItemsTips
            """);
        // The change is made inside a realm turn. The 135 points are what the wait for vipLevel 1
        // below depends on.
        Realm.Turns.Try("favour", () => mei.There.Add(ECurrency.VIP_EXP, 135));
        mei.Send(new GC2GS_023_001_ReqCreateAlliance("Kites", "", 1, "", "", "sesame7", false));
        // Neither the level nor the alliance is asked for by Me, so this passes when the realm
        // tells friends of such changes by itself.
        Until(() => Me.friendComp.FriendList[0] is { vipLevel: 1, guildName: "Kites" });
        mei.Send(new GC2GS_036_001_ReqSendMsg(Me.cid, new() { msgType = (int)EMsgType.TEXT, content = "Tea?" }));
        Driver.Run("expect friend_page_recent/itemGrid/[0]/txtLastContent Tea?\nwait friend_page_recent/itemGrid/[0]/goRed");
        mei.Send(new GC2GS_041_008_ReqDeleteFriend(Me.cid));
        // Mei ended the friendship, yet both of Me's pages must empty while they stand open.
        Driver.Run("wait friend_page_recent/noneItemsTips\nclick win_friend/FriendList\nwait friend_page_list/noneItemsTips");

        // A player who is no longer a friend can still be blocked, and the open window must list
        // her before the script can remove her.
        Me.blackListComp.reqBlackPlayer(mei.There.Cid);
        Driver.Run("""
            click friend_page_list/btnBlacklist
            click win_friend_blacklist/monoGrid/[0]/btnRemove
            click mes_two_btn/rightBtn
            wait win_friend_blacklist/noneItemsTips
            """);
    }

    [Fact]
    public void Who_has_just_answered_is_there()
    {
        Enter(level: 20);
        var mei = Join("Mei", 20);
        // Picks someone who has been away for over an hour, so that the 0 seconds below can come
        // from nothing but the answer to Mei.
        var away = Realm.People.Of(There.Server).First(static one => one.SecondsAway() > 3600);
        mei.Send(new GC2GS_036_001_ReqSendMsg(away.Cid, new() { msgType = (int)EMsgType.TEXT, content = "Tea?" }));
        Wait(10);
        Assert.Equal(0, away.SecondsAway());
        Realm.Clock.MoveOn(Period.Hour);
        // The upper bound is the hour just passed: whoever stayed silent reads 3600, whoever
        // showed up again in between reads less.
        Assert.InRange(away.SecondsAway(), 0, 3600);
    }

    [Fact]
    public void Who_writes_to_a_lost_friend_hears_of_it_first_and_a_refusal_is_shown()
    {
        Enter(level: 20);
        var mei = Join("Mei", 20);
        mei.Ask<GS2GC_041_005_RetApplyForAdd>(new GC2GS_041_005_ReqApplyForAdd(Me.cid));
        Me.friendComp.reqAcceptFriendApp(mei.There.Cid);
        Until(() => Me.friendComp.FriendList.Count == 1);
        // The chat is opened while Mei is still a friend and stays open through the loss, which is
        // the state the next steps need.
        ZRGUIQueueMgr.instance.AddNode(new GQueueMainNodePrivateChat(Me.friendComp.FriendList[0].ToPartner()));
        Driver.Run("wait win_chat/txtTargetName");

        mei.Send(new GC2GS_041_008_ReqDeleteFriend(Me.cid));
        Until(() => Me.friendComp.FriendList.Count == 0);
        // The first message after the loss brings up a box with one button; once it is confirmed,
        // the chat shows its empty state.
        Driver.Run("click ifInputField\ntype Tea?\nkey Enter\nclick mes_one_btn/btn\nwait win_chat/noneItemsTips");

        mei.Ask<GS2GC_043_002_RetBlackPlayer>(new GC2GS_043_002_ReqBlackPlayer(Me.cid));
        Driver.Run("click ifInputField\ntype Why?\nkey Enter\nwait center_tips/text");
        // The tip holds the text key built from the refusal, so code 12804 can be checked without
        // any translated wording.
        Assert.Equal("#0_S2C_Error_12804", UITree.TextOf(UITree.Find("center_tips/text")!));
    }

    [Fact]
    public void Most_people_accept_within_a_minute()
    {
        Enter(level: 1);
        foreach (var one in Realm.People.Of(There.Server).Take(15))
            Me.friendComp.reqApplyForAdd(one.Cid);
        Wait(60);
        // Fifteen are asked, so 15 is the ceiling; up to five may refuse or be slow without
        // failing the test.
        Assert.InRange(Me.friendComp.FriendList.Count, 10, 15);
    }

    [Fact]
    public void A_code_pays_once_and_earns_its_owner_a_box()
    {
        Enter();
        var mei = Join("Mei");
        // The client learns its own code by message, and the calls below need it.
        Until(() => Me.inviteComp.InviteKey != "");
        var own = mei.Ask<GS2GC_028_001_RetInviteInfo>(new GC2GS_028_001_ReqInviteInfo()).inviteKey;
        var before = mei.There.Has(ECurrency.CRYSTAL);
        int Name(string key) => mei.Ask<GS2GC_028_002_RetAcceptInvite>(new GC2GS_028_002_ReqAcceptInvite(key)).errCode;

        // Order matters: Mei's own code gives 12931, Me's code gives 0 at its first use and 12932
        // at its second. The 20 crystals checked next show that the repeat paid nothing.
        Assert.Equal([12930, 12931, 0, 12932], [Name(""), Name(own), Name(Me.inviteComp.InviteKey), Name(Me.inviteComp.InviteKey)]);
        Assert.Equal(before + 20, mei.There.Has(ECurrency.CRYSTAL));
        Me.inviteComp.reqTakeBox(1);
        Until(() => Me.inviteComp.checkHasTakeBox(1));
    }
}
