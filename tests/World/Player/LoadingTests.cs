/*
 * Runs the client's player against a live realm and checks that both agree after logins, changes,
 * refusals and the passing of time. Enter logs a player in and loads it. From then on There
 * changes the realm's side, and Me is read on the client's side. A change needs time to cross, so
 * tests wait with Until for a condition, or with Wait where they show that nothing happens.
 * Realm.Trouble holds back chosen answers, and resetZRPlayer clears the client before another
 * login.
 */
using Client.App;
using Client.Config;
using Client.Net;
using Client.Player;
using Client.UI;
using Engine;
using Protocol;
using Realm.Core;
using Realm.Features.Profile;
using Realm.Shared;
using Tables;

namespace Tests;

/// <summary>The player's own state, from the login on, on a realm.</summary>
public sealed class LoadingTests : PlayerTest
{
    [Fact]
    public void What_changes_in_the_realm_is_seen_at_once()
    {
        Enter();
        Assert.Equal((1, 0, 500L), (Me.level, Me.vipLevel, Me.rescourceComp.getValue(ECurrency.CRYSTAL)));
        var told = new List<string>();
        Me.playerInfo.onPlayerParamChanged += (param, old, now) => told.Add($"{param} {old} {now}");
        WinMsg.RegisterMsg(WinMsgType.ON_VIP_LEVEL_CHANGE, levels => told.Add($"VIP {levels[0]} {levels[1]}"));
        // Read before the change, as the test only asks that the bonus grows, not by how much.
        var gold = Me.playerPropertyMgr.getValue(EPlayerPropertyType.LEVY_ADD_GOLD);

        There.SetParam(EPlayerParam.LEVEL, 30);
        There.Add(ECurrency.VIP_EXP, 200);
        // The two changes set off more than two notices, so a few more frames run after the second
        // one to let the rest arrive.
        Until(() => told.Count > 1);
        Frames();
        // Rank 30 also brings a consort's intimacy and another fashion, and 200 VIP experience
        // lifts the VIP level from 0 to 1.
        Assert.Equal(["LEVEL 1 30", "CONSORT_INTIMACY 0 1", "FASHIONID 0 2", "VIP 0 1"], told);
        Assert.Equal((30, 1, 31L), (Me.level, Me.vipLevel, Me.playerInfo.nextLevelRef?.lv));
        Assert.True(Me.playerPropertyMgr.getValue(EPlayerPropertyType.LEVY_ADD_GOLD) > gold);
        // Both ends of the range 30:30 count, so exactly level 30 passes.
        Assert.True(PlayerConditionGroupObj.readConditionGroupList("CS_V:LVL:30:30", "").IsEnable());
        Assert.Equal(200, ZRGCommon.getItemCount(EItemType.CURRENCY, (long)ECurrency.VIP_EXP));
        Assert.Equal(1, RefdataRedTipMgr.instance.getNodeByRefRedTipId(10061)?.selfCount);
    }

    [Fact]
    public void Two_players_each_have_their_own()
    {
        Enter(level: 12);
        var guest = Join("Mei", level: 30);
        Assert.Equal((12, 30L, "Mei"), (Me.level, guest.There.Param(EPlayerParam.LEVEL), guest.There.Name));
        Assert.NotEqual(0, guest.Ask<GS2GC_004_003_RetCheckName>(new GC2GS_004_003_ReqCheckName("Lin")).errCode);
    }

    [Fact]
    public void A_refusal_without_a_handler_is_told_unless_the_client_has_no_use_for_its_message()
    {
        GUIAddSceneCenterTip.instance.enterScene();
        Enter();
        // The first two refusals must stay silent, which the half second of waiting gives them
        // time to disprove. The third has the same error number, so the kind of message decides
        // whether a tip appears.
        There.Push(new GS2GC_021_021_RetTakeNewSeasonGift(9003));
        There.Push(new GS2GC_004_003_RetCheckName(9003));
        Wait(0.5);
        Assert.Null(UITree.Find("center_tips/text"));
        There.Push(new GS2GC_004_008_RetSetParam(9003));
        Until(static () => UITree.Find("center_tips/text") != null);
    }

    [Fact]
    public void Players_rise_as_soon_as_their_experience_is_enough()
    {
        Enter();
        var levels = GRefdataCoreMgr.instance.playerLevelMap;
        // One point short of level 2, so the player must stay at level 1.
        There.Add(ECurrency.EXP, levels.getRef(2)!.exp - 1);
        Until(() => Me.rescourceComp.getValue(ECurrency.EXP) > 0);
        Assert.Equal((1, 1), (Me.level, Me.playerInfoComp.getPlayerLastLevel()));
        // The total is now what levels 2 and 3 cost together, plus 7: (e2 - 1) + (e3 + 8). Both
        // levels are paid for in one go, and 7 points remain.
        There.Add(ECurrency.EXP, levels.getRef(3)!.exp + 8);
        Until(() => Me.level == 3);
        // Reading the last level also moves it on, so the first call gives 1 and the second 3. The
        // order within the tuple matters.
        Assert.Equal(
            (7L, 1, 3),
            (Me.rescourceComp.getValue(ECurrency.EXP), Me.playerInfoComp.getPlayerLastLevel(), Me.playerInfoComp.getPlayerLastLevel()));
    }

    [Fact]
    public void Each_day_begins_anew_for_the_realm_and_the_player()
    {
        // The clock is set to 20 seconds before midnight ahead of the login, so that the day
        // changes during the test.
        Realm.Clock.MoveOn(Realm.Clock.MsToMidnight - 20_000);
        Enter();
        var days = 0;
        WinMsg.RegisterMsgAct(WinMsgType.ON_AFTER_A_DAY, () => days++);
        There.SetParam(EPlayerParam.LEVY_GOLD_NUM, 3);
        // The 3 has to reach the client first, or the 0 after midnight would prove nothing.
        Until(() => Me.playerInfo[EPlayerParam.LEVY_GOLD_NUM] == 3);
        var today = Me.playerInfoComp.getTodayServerTime();
        // The realm looks at its clock once a minute.
        Wait(80);
        Assert.Equal((1, today + Period.Day), (days, Me.playerInfoComp.getTodayServerTime()));
        Assert.Equal((0L, 2L), (Me.playerInfo[EPlayerParam.LEVY_GOLD_NUM], Me.playerInfo[EPlayerParam.LOGIN_DAY_COUNT]));
    }

    [Fact]
    public void A_second_answer_replaces_the_first()
    {
        Enter();
        // If a second answer were added to the first instead of replacing it, this bonus would
        // grow.
        var friends = Me.playerPropertyMgr.getValue(EPlayerPropertyType.FRIEND_NUM);
        var seen = 0;
        Me.playerInfo.onPlayerAllParamInited += () => seen++;
        ZRGSClientListener.sendMsgByLog(new GC2GS_002_001_ReqPlayerInfo());
        Until(() => seen > 0);
        Frames(2);
        Assert.Equal(friends, Me.playerPropertyMgr.getValue(EPlayerPropertyType.FRIEND_NUM));
    }

    /// <summary>
    /// Both answers can be asked for again, but the other button differs: without the currencies
    /// one may play on, without the basic information one can only leave.
    /// </summary>
    [Theory]
    [InlineData("RetCurrencyList", "RESOURCE", "Play on")]
    [InlineData("RetPlayerInfo", "BASIC_INFO", "Leave")]
    public void What_the_realm_leaves_out_is_named_and_can_be_asked_again(string answer, string component, string otherwise)
    {
        PGUILanguageSqlite.instance.initDB();
        LogIn();
        Realm.Trouble.Withheld.Add(answer);
        // Not awaited, because the load stays open until the box has been answered.
        var loading = Me.load();
        PGUIMonoMes? Box() => UIRoot.Current.Object.GetInChildren<PGUIMonoMes>().FirstOrDefault();
        Until(() => Box()?.Object.Active == true);
        Assert.Contains(component, Box()!.textLabel.Text);
        Assert.Equal(otherwise, Box()!.Buttons[0].Text!.Text);

        // The answer must be let through before the click, or asking again would fail like the
        // first time.
        Realm.Trouble.Withheld.Clear();
        // The click is tried again until the button takes it.
        Until(() => UIRoot.Current.Events.Click(Box()!.Buttons[1].Button!));
        Until(() => loading.IsCompleted);
        // The box closes.
        Wait(1);
        Assert.Equal(("", 500L), (Me.compMgr.getAllUnInitComp(), Me.rescourceComp.getValue(ECurrency.CRYSTAL)));
    }

    [Fact]
    public void Bonuses_and_waiting_times_outlast_a_login()
    {
        Enter();
        // The second buff of the same id adds a layer and its time: two layers, and 120 seconds in
        // all.
        There.AddBuff(1, 60);
        There.AddBuff(1, 60);
        There.StartWait(EPlayerTickingCD.LEVY_GOLD, 100);
        Until(() => Me.cdComp.getRemainSec(EPlayerTickingCD.LEVY_GOLD) > 0);
        Frames();
        Assert.Equal(2000, Me.playerPropertyMgr.getValue(EPlayerPropertyType.LEVY_ALL_SPEED_PER));

        Wait(10);
        ZRPlayer.resetZRPlayer();
        Enter();
        Frames();
        Assert.Equal(
            (2, 2000L),
            (Me.playerBuffComp.lookup(1)!.layer, Me.playerPropertyMgr.getValue(EPlayerPropertyType.LEVY_ALL_SPEED_PER)));
        // 120 seconds less the 10 waited leave about 110, and the wait of 100 about 90. The ranges
        // leave room for the time that logging in again takes.
        Assert.InRange(Me.playerBuffComp.lookup(1)!.curLeftTimeS, 100, 111);
        Assert.InRange(Me.cdComp.getRemainSec(EPlayerTickingCD.LEVY_GOLD), 80, 91);
    }

    [Fact]
    public void Another_login_finds_nothing_of_the_first_player()
    {
        // Touching Me creates the player before the listeners are counted, so its own are included
        // and the count can be compared after the reset.
        _ = Me;
        var listeners = WinMsg.ListenerCount;
        Enter();
        var first = Me.cid;
        There.SetParam(EPlayerParam.LEVEL, 30);
        There.Add(ECurrency.GOLD, 5);
        Until(() => Me.level == 30);

        ZRPlayer.resetZRPlayer();
        Assert.Equal((0L, 1, 0L), (Me.cid, Me.level, Me.rescourceComp.getValue(ECurrency.GOLD)));
        // A listener left behind by the first player would show here as a higher count.
        Assert.Equal(listeners, WinMsg.ListenerCount);
        Enter("Wei");
        Assert.NotEqual(first, Me.cid);
        // 10,000 is what a new player starts with; the 5 given to the first player must not
        // appear.
        Assert.Equal((1, 10_000L), (Me.level, Me.rescourceComp.getValue(ECurrency.GOLD)));
    }

    [Fact]
    public void Looks_come_with_the_rank_and_go_with_their_time()
    {
        Enter();
        // Fetches the component through Me each time it is called.
        PlayerInfoComponent Info() => Me.playerInfoComp;
        Until(() => Info().getPlayerIconInfo(1) != null);
        Assert.Equal((1L, 1), (Me.playerInfo.curIconBgkRef!.id, Info().getAllPlayerIconInfoBgk().Count));

        There.SetParam(EPlayerParam.LEVEL, 30);
        There.AddLook(EItemType.GEAR, 3, 2);
        There.AddLook(EItemType.GEAR, 2);
        There.AddLook(EItemType.GEAR, 2);
        // The same gear given twice is one item of level 2, which is why its item count below is
        // still 1.
        Until(() => Info().getGearLevelById(2) == 2);
        // Gear 3 was given first, so the sorted list does not follow the order of arrival.
        Assert.Equal([2L, 3L], Info().getOwnGearListBySort().Select(static gear => gear.GearId));
        Assert.Equal(3, Info().getAllPlayerIconInfoBgk().Count);
        // A LeftMs of -1 stands for a gear without an end.
        Assert.Equal((1L, -1L), (ZRGCommon.getItemCount(EItemType.GEAR, 2), Info().getGearInfoById(2)!.LeftMs));

        // These are for a week, of which three seconds are left, and so is the face that goes with them.
        const long face = 15;
        There.AddLook(EItemType.FASHION, 5);
        Realm.Clock.MoveOn(7 * Period.Day - 3000);
        // The lists are asked for again after the clock has jumped, so that the client learns how
        // little time is left.
        Info().reqFashionList();
        Info().reqIconList();
        Info().reqChgFashion(5);
        Info().reqChgIcon(face);
        Until(() => (Me.playerInfo[EPlayerParam.FASHIONID], Me.playerInfo[EPlayerParam.ICON]) == (5, face));
        Assert.Equal(1, ZRGCommon.getItemCount(EItemType.FASHION, 5));
        // One of the three seconds remains, so the fashion must still be there.
        Wait(2);
        Assert.True(Info().isHaveFashionById(5));
        // Once its time is up, the worn fashion and the face give way to ones the player does own.
        Until(() => Me.playerInfo[EPlayerParam.FASHIONID] != 5, 3);
        Assert.False(Info().isHaveFashionById(5));
        Assert.True(Info().isHaveFashionById(Me.playerInfo[EPlayerParam.FASHIONID]));
        Assert.False(Info().getPlayerIconInfo(face)!.IsHave);
        Assert.True(Info().getPlayerIconInfo(Me.playerInfo[EPlayerParam.ICON])!.IsHave);
    }

    [Fact]
    public void Functions_open_with_the_rank_and_are_announced_once()
    {
        Enter();
        var functions = Me.funcUnlockComp;
        // The first refresh sets the state that later changes are compared with; the handler is
        // added after it and so counts only what opens from then on.
        functions.refreshFuncUnlockList();
        var news = 0;
        var rank = functions.getFuncUnlockInfo(EFunctionType.RANK)!;
        functions.onHasNewFuncUnlock += () => news++;
        Assert.Equal((false, true), (rank.isUnloock, functions.getFuncUnlockInfo(EFunctionType.HERO)!.isUnloock));
        There.SetParam(EPlayerParam.LEVEL, 7);
        Until(() => news > 0);
        // More frames than needed, to show that the news is not told a second time.
        Frames(5);
        Assert.Equal((1, true, true), (news, rank.isUnloock, rank.needPopUp));
        functions.checkNewFuncUnlock();

        // Until its window has opened, the next login tells it again; who has been there needs no window.
        functions.refreshFuncUnlockList();
        // An opened function keeps its need for a window across a refresh until it has been
        // visited.
        Assert.True(functions.getFuncUnlockInfo(EFunctionType.RANK)!.needPopUp);
        functions.Visit(EFunctionType.RANK);
        functions.refreshFuncUnlockList();
        // Looked up again, so that the state after the refresh is read and not that of the object
        // held before.
        rank = functions.getFuncUnlockInfo(EFunctionType.RANK)!;
        Assert.Equal((true, false), (rank.isUnloock, rank.needPopUp));

        // In a new world the same number begins anew.
        There.SetParam(EPlayerParam.LEVEL, 1);
        Until(() => Me.level == 1);
        functions.refreshFuncUnlockList();
        Assert.False(functions.getFuncUnlockInfo(EFunctionType.RANK)!.isUnloock);
    }

    [Fact]
    public void Another_device_takes_what_has_opened_before_as_told()
    {
        // The player arrives at level 7 without this client having seen BAZAAR open, so it counts
        // as old news and needs no window.
        Enter("Lin", 7);
        Me.funcUnlockComp.refreshFuncUnlockList();
        var bazaar = Me.funcUnlockComp.getFuncUnlockInfo(EFunctionType.BAZAAR)!;
        Assert.Equal((true, false), (bazaar.isUnloock, bazaar.needPopUp));
    }

    [Fact]
    public void What_the_client_keeps_in_the_realm_is_never_overwritten_unread()
    {
        LogIn();
        Realm.Trouble.Withheld.Add("RetQueryClientData");
        // The load succeeds even without the client data, so the player can already change a
        // setting that has not been read.
        Assert.True(Load());
        ClientData_PlayerInfoOutFitPart.instance.setIsShow(false);
        Realm.Trouble.Withheld.Clear();
        Until(() => ClientData_PlayerInfoOutFitPart.instance.isLoaded);
        // The stored value wins over the change made before loading, which is dropped.
        Assert.True(ClientData_PlayerInfoOutFitPart.instance.isShow);

        ClientData_PlayerInfoOutFitPart.instance.setIsShow(false);
        ClientData_PlayerFlag.instance.markFlag(default);
        // Gives the realm time to receive both changes before the client forgets them.
        Wait(1);
        ZRPlayer.resetZRPlayer();
        // The flag is gone after the reset and back after the next login, so it must have come
        // from the realm.
        Assert.False(ClientData_PlayerFlag.instance.hasFlag(default));
        Enter();
        Assert.Equal((false, true), (ClientData_PlayerInfoOutFitPart.instance.isShow, ClientData_PlayerFlag.instance.hasFlag(default)));
    }

    [Fact]
    public void A_refusal_is_shown_also_where_nobody_waits_for_the_answer()
    {
        Enter();
        Me.playerInfoComp.reqChgIcon(999);
        // The tip is found by its text, which carries the realm's error number 9022, and the icon
        // stays at 0.
        Until(() => UIRoot.Current.Object.GetInChildren<Label>().Any(static label => label.Text == "#0_S2C_Error_9022"));
        Assert.Equal(0, Me.playerInfo[EPlayerParam.ICON]);
        Wait(3);
    }

    [Fact]
    public void Another_name_is_paid_for_and_told_once()
    {
        Enter();
        var info = Me.playerInfoComp;
        var told = new List<string>();
        info.onNameChg += told.Add;
        info.reqChgName("Mei");
        Wait(1);
        // Without the item that pays for it, the new name is refused and no change is told.
        Assert.Empty(told);
        var plaque = GRefdataCoreMgr.instance.general!.chg_name_cost;
        There.Add(plaque.itemType, plaque.itemId, 1);
        info.reqChgName("Mei");
        Wait(1);
        Assert.Equal(["Mei"], told);
        // The one item given is used up, so a change of name costs exactly one.
        Assert.Equal(("Mei", 0L), (Me.name, There.Has(plaque.itemType, plaque.itemId)));
    }

    [Fact]
    public void Settings_that_the_realm_refuses_are_not_shown()
    {
        Enter();
        var info = Me.playerInfoComp;
        // 40 and 8 differ by 32, so a mask built with a 32-bit shift would mix them up. Checking 8
        // shows that 64 bits are used.
        info.setPrivateSettingActivate(40, true);
        info.savePrivateSetting();
        Wait(1);
        Assert.True(info.isPrivateSettingActivate(40));
        Assert.False(info.isPrivateSettingActivate(8));
        // This change is never saved; the refusal is handed to the dispatcher directly, as if the
        // realm had sent it. The client must then fall back to the last accepted settings, in
        // which only bit 40 is set.
        info.setPrivateSettingActivate(1, true);
        ZRGSProtocolDispather.instance.DealProtocol(
            ZRGSClientListener.instance!,
            new GS2GC_004_020_RetSetPrivateSetting(9001).makeFullPackage());
        Assert.Equal(1L << 40, info.PrivateSetting);
    }
}
