/*
 * Checks what the realm tells about a player and which changes to a profile it accepts. Mei joins
 * as a guest and sends protocol requests, mostly about herself; replies are compared with her
 * state in the realm. Only the last test looks at the client's player card.
 */
using Realm.Features.Profile;
using Realm.Shared;

namespace Tests.Features.Profile;

public sealed class ProfileRuleTests : PlayerTest
{
    [Fact]
    public void What_is_private_never_leaves_the_realm()
    {
        Enter(level: 20);
        var mei = Join("Mei", 30);
        mei.There.AddLook(EItemType.GEAR, 2, 3);
        Assert.Equal("2:3", Card().gearList);
        Assert.NotEqual(0, Card().heroSum);

        // Each private field is one bit at the position of its enum value. The shift binds tighter
        // than the bar, so both bits are built first and then joined.
        var hidden = 1 << (int)EPlayerDetailPrivateType.HERO_NUM | 1 << (int)EPlayerDetailPrivateType.BADGES;
        mei.Ask<GS2GC_004_020_RetSetPrivateSetting>(new GC2GS_004_020_ReqSetPrivateSetting(hidden));
        // The badges must vanish from the text and from the structured list alike, even though Mei
        // asks for her own card.
        Assert.Equal((0, "", 0), (Card().heroSum, Card().gearList, Card().gearListData.gearList.Count));

        Common_OtherPlayerInfo Card() =>
            mei.Ask<GS2GC_003_006_RetOtherPlayerInfo>(new GC2GS_003_006_ReqOtherPlayerInfo(mei.There.Cid, 0)).targetPlayerInfo;
    }

    [Fact]
    public void The_titles_of_others_tell_the_time_they_have_left()
    {
        Enter(level: 5);
        var mei = Join("Mei", 5);
        mei.There.AddLook(EItemType.GEAR, 5);
        var title = mei.Ask<GS2GC_003_006_RetOtherPlayerInfo>(new GC2GS_003_006_ReqOtherPlayerInfo(mei.There.Cid, 0))
            .targetPlayerInfo.gearListData.gearList.Single();
        // The value is time left, not a date: at least 1 and at most the title's whole life. The
        // 1000L makes the product a long, so a long life cannot overflow.
        Assert.InRange(title.expireTimeMs, 1, mei.There.Tables.getPlayerGearRefObj(5, 1)!.expire_secs * 1000L);
    }

    [Fact]
    public void A_gift_code_pays_once_and_names_are_judged_by_their_width()
    {
        Enter(level: 5);
        var mei = Join("Mei", 5);
        // The codes are sent in this order, so "fullmoon" comes after "FULLMOON" has paid and is
        // told apart from the unknown "NOTHING".
        Assert.Equal([0, 12701, 12702, 9053], new[] { "FULLMOON", "fullmoon", "FIRSTSNOW", "NOTHING" }
            .Select(code => mei.Ask<GS2GC_004_011_RetCDKeyExchange>(new GC2GS_004_011_ReqCDKeyExchange(0, code)).errCode).ToList());
        // One wide character is enough where one Latin letter is not, and eight wide ones are too
        // many. Case does not free Lin's name, while Mei may keep her own.
        Assert.Equal([true, false, false, false, false, true, false], new[] { "梅", "M", "Mei#1", "一二三四五六七八", "LIN", "MEI", "混蛋" }
            .Select(name => mei.Ask<GS2GC_004_003_RetCheckName>(new GC2GS_004_003_ReqCheckName(name)).errCode == 0).ToList());
    }

    [Fact]
    public void Making_the_character_again_gives_no_other_name_head_or_figure()
    {
        Enter(level: 5);
        var mei = Join("Mei", 5);
        bool Make(string name, long head, long figure = 1) =>
            mei.Ask<GS2GC_004_001_RetInitPlayerChar>(new GC2GS_004_001_ReqInitPlayerChar(name, figure, "", head)).errCode == 0;
        // Takes the reply left over from joining; otherwise the first Make could read it as its
        // own answer.
        mei.Await<GS2GC_004_001_RetInitPlayerChar>();

        Assert.Equal(
            [false, false, false, true],
            [Make("Empress", 1), Make("Mei", 116), Make("Mei", 2, figure: -1), Make("Mei", 2, figure: 3)]);
        // The last call is accepted, yet figure 3 is not taken over.
        Assert.Equal(1, mei.There.Param(EPlayerParam.PLAYER_CHAR_ID));
    }

    [Fact]
    public void Others_see_the_face_of_who_shows_the_own_one()
    {
        const long own = 5;
        Enter(level: 5);
        var mei = Join("Mei", 5);
        mei.There.SetParam(EPlayerParam.PLAYER_CHAR_ID, 3);
        Assert.Equal(0, mei.Ask<GS2GC_004_006_RetChgIcon>(new GC2GS_004_006_ReqChgIcon(own)).errCode);
        // Mei's own setting keeps 5, while the person shown to others carries her figure, 3.
        Assert.Equal((own, 3), (mei.There.Param(EPlayerParam.ICON), mei.There.ToPerson().Icon));
    }

    [Fact]
    public void A_card_marks_what_its_player_hides()
    {
        Enter(level: 20);
        var mei = Join("Mei", 30);
        mei.Ask<GS2GC_004_020_RetSetPrivateSetting>(new GC2GS_004_020_ReqSetPrivateSetting(1 << (int)EPlayerDetailPrivateType.HERO_NUM));

        Others.ShowPlayer(mei.There.Cid);
        Driver.Run("wait win_player_other/txtHeroNumMark\ngone win_player_other/txtHeroNum\nwait win_player_other/txtConsortNum");
    }
}
