using Protocol;
using Realm.Core;
using Realm.Features.Children;
using Realm.Features.Marriage;
using Realm.Shared;
using Tables;

namespace Tests;

// Requests that are granted only in a certain state, each made where that has been brought about.
partial class HostileTests
{
    const long AltarShop = 5;

    GRefdataCoreMgr Tables => Realm.Tables;

    Dictionary<Type, Func<_IKVProtocolStructure>> InTheirState()
    {
        Dictionary<Type, Func<_IKVProtocolStructure>> all = [];
        Bag();
        Fighters();
        Family();
        Talks();
        Banquets();
        Alliance();
        Others();
        return all;

        void On<T>(Func<T> make) where T : _IKVProtocolStructure => all[typeof(T)] = () => make();

        void In<TState, T>(Func<TState> state, Func<TState, T> make) where T : _IKVProtocolStructure => On(() => make(state()));

        void Bag()
        {
            On(() => new GC2GS_004_001_ReqInitPlayerChar(_lin.Name, 1, "", 1));
            On(static () => new GC2GS_004_008_ReqSetParam((int)EPlayerParam.ARENA_NEW_DEFENCE_COUNT, 0));
            On(static () => new GC2GS_004_011_ReqCDKeyExchange(0, "FULLMOON"));
            On(() => new GC2GS_044_002_ReqBuyCommShopItem(
                AltarShop,
                Say<GS2GC_044_001_RetShopItemList>(new GC2GS_044_001_ReqShopItemList(AltarShop)).itemList![0].itemId,
                1));
            On(() => new GC2GS_006_002_ReqBagItemHeroAttr(101, Tables.bagItemForHeroCore.Keys.First(), 1));
            On(() => new GC2GS_006_006_ReqBagItemAlliance(Lead().Id, Tables.bagItemForAllianceCore.Keys.First(), 1));
            On(() => new GC2GS_031_003_ReqFinishOrder(After<GS2GC_031_051_OnOrderPayed>("pay 3902 late").orderNo!));
        }

        void Fighters()
        {
            On(() => new GC2GS_007_010_ReqStrengthEquip(
                101,
                EHeroEquip.ARMS,
                [new((int)EItemType.BAG_ITEM, Tables.heroEquipBookRefCore.Keys.First(), 1)]));
            On(() => new GC2GS_021_005_ReqBeginChaseFight(_mei.Cid, [101, 102, 103, 104]));
            On(() =>
            {
                _witness.Send(
                    _lin,
                    new GC2GS_006_002_ReqBagItemHeroAttr(
                        101,
                        Tables.bagItemForHeroCore.makeNewAllRefList().First(static row => row.effect_type == EHeroEffectType.ADD_TALENT_EXP)
                            .id,
                        100));
                return new GC2GS_007_004_ReqTalentUpUseExp(
                    101,
                    Tables.TalentsUpToStar(Tables.heroRefCore.Row(101), Heroes[0].star).First());
            });
            On(() =>
            {
                var (hero, halo) = Heroes.SelectMany(static hero => hero.halos, static (hero, halo) => (hero, Halo: halo))
                    .First(one =>
                        Tables.heroHaloRefCore.Row(one.Halo.haloId) is { up_type: EHeroHaloUpType.COST_ITEM } row
                        && one.Halo.level < row.max_level);
                return new GC2GS_007_006_ReqHaloUp(hero.heroId, halo.haloId);
            });
            On(() => new GC2GS_017_013_ReqDialogueEntryHeroNoHave(Tables.heroRefCore.Keys.First(id => _lin.Has(EItemType.HERO, id) == 0)));
            On(() => new GC2GS_021_003_ReqBeginChallegeFight(
                Say<GS2GC_021_012_RetSuperKillList>(new GC2GS_021_012_ReqSuperKillList()).superKillList[0].attackerId,
                [101, 102, 103, 104],
                1));
            On(() => new GC2GS_021_020_ReqRecentSeasonTopInfo(ERankID.ARENA_SCORE));
        }

        void Family()
        {
            On(() =>
            {
                var consort = Say<GS2GC_002_009_RetConsortList>(new GC2GS_002_009_ReqConsortList()).consortList![0];
                Try(_lin, $"court {consort.consortId} EXP 1000000");
                var level = consort.consortLevel;
                while (_witness.Send(_lin, new GC2GS_008_001_ReqUpConsortLevel(consort.consortId, level)))
                    level++;
                return new GC2GS_008_002_ReqUpConsortPos(consort.consortId, consort.curPosId);
            });
            In(() => Pupil(1), static _ => new GC2GS_015_004_ReqAkeyAction());
            In(() => Pupil(0), static _ => new GC2GS_015_005_ReqAkeyRecovery());
            On(() => new GC2GS_015_009_ReqRecovery(Pupil(0).Id));
            On(() =>
            {
                var child = Pupil(0);
                child.Level = 1000;
                return new GC2GS_015_007_ReqChildTitle(child.Id);
            });
            In(Asked, static asked => new GC2GS_020_010_ReqAgreePlayerAlliance(EAdultMarriageCostEnum.JEWEL, asked.Own, asked.Theirs));
            On(() => new GC2GS_020_011_ReqRefuseAlliance(Asked().Theirs));
            On(() => new GC2GS_020_009_ReqGetCancelAlliance(Proposing()));
            In(InLove, static child => new GC2GS_020_016_ReqLoveAssignMarry(child.Id, EAdultMarriageCostEnum.JEWEL, false));
            In(InLove, static child => new GC2GS_020_018_ReqRefuseLove(child.Id, child.Partner!.Id));
            On(() =>
            {
                var child = InLove();
                Try(_lin, "suitor");
                return new GC2GS_020_020_ReqAgreeAlliance(EAdultMarriageCostEnum.JEWEL, child.Id, child.Partner!.Id);
            });
            On(() => new GC2GS_020_021_ReqCancelServerAlliance(Proposing()));
            On(() =>
            {
                var child = Single();
                var offer = Say<GS2GC_020_055_OnRefreshServerAllianceList>(
                    new GC2GS_020_015_ReqFullServerAllianceList(child.Id)).adultAllianceList[0];
                return new GC2GS_020_022_ReqAgreeServerAlliance(EAdultMarriageCostEnum.JEWEL, child.Id, offer.targetAdultId);
            });
            On(() => new GC2GS_020_019_ReqGainVisitReward(
                Say<GS2GC_020_024_RetVisitReward>(new GC2GS_020_024_ReqVisitReward()).rewardList[0].adultId));
        }

        void Talks()
        {
            In(Talk, static talk => new GC2GS_017_003_ReqConfirmShow(talk.Id, talk.Line));
            In(Talk, static talk => new GC2GS_017_004_ReqConfirmHeadShow(talk.Id, talk.Line, 0));
            On(() =>
            {
                var (id, line, answer) = Talk();
                Hear(line, one => new GC2GS_017_003_ReqConfirmShow(id, one));
                return new GC2GS_017_002_ReqConfirmRespond(id, answer);
            });
            In(Story, static story => new GC2GS_038_003_ReqConfirmShow(story.Id, story.Line));
            In(Story, static story => new GC2GS_038_004_ReqConfirmHeadShow(story.Id, story.Line, 0));
            On(() =>
            {
                var (id, line, answer) = Story();
                Hear(line, one => new GC2GS_038_003_ReqConfirmShow(id, one));
                return new GC2GS_038_005_ReqConfirmRespond(id, answer);
            });
            On(() =>
            {
                var consort = Tables.consortRefCore.refList
                    .First(row => row.merry_need_love > 0 && _lin.Has(EItemType.CONSORT, row.id) == 0);
                Try(_lin, $"liking {consort.id} 1000000");
                return new GC2GS_038_007_ReqGainConsort(consort.id);
            });
        }

        void Banquets()
        {
            In(Clear, static _ => new GC2GS_022_040_ReqOpenGame(EDinnerOpenType.PERSONAL, false, false));
            In(
                () => Serve(all: false),
                static wave => new GC2GS_022_042_ReqOpenGameToServe(wave.wave, wave.leftContent, wave.rightContent));
            In(() => Serve(all: true), static _ => new GC2GS_022_043_ReqDinnerOpenGameSettleInfo());
            On(() => new GC2GS_022_008_ReqEndDinner(Host()));
            On(() =>
            {
                var id = Host();
                _witness.Send(_lin, new GC2GS_022_008_ReqEndDinner(id));
                return new GC2GS_022_017_ReqDinnerSettleInfo(id);
            });
            In(Invited, static asked => new GC2GS_022_009_ReqAgreeMarriageDinner(asked.Id, asked.From));
            On(() => new GC2GS_022_020_ReqRefuseDinnerApply(Invited().Id));
            On(() =>
            {
                Clear();
                var id = Say<GS2GC_022_054_OnDinnerApplyAdd>(new GC2GS_022_005_ReqApplyMarriageDinner(0, false, false)).dinnerApplyInfo.id;
                Try(_lin, "rsvp REFUSED");
                return new GC2GS_022_022_ReqReturnDinnerOpenCost(id);
            });
            On(() =>
            {
                var id = Sit(EDinnerOpenType.PERSONAL);
                Realm.Obey(["time", "+12h"]);
                return new GC2GS_022_018_ReqDinnerLuckyInfo(id);
            });
            On(() => new GC2GS_022_001_ReqEnterDinner(Feast(EDinnerOpenType.PERSONAL)));
            On(() => FreeSeat(EDinnerOpenType.PERSONAL));
            On(() =>
            {
                Clear();
                return new GC2GS_022_016_ReqCancelDinnerApply(
                    Say<GS2GC_022_054_OnDinnerApplyAdd>(new GC2GS_022_005_ReqApplyMarriageDinner(0, false, false)).dinnerApplyInfo!.id);
            });
            On(() => new GC2GS_022_035_ReqStartPourWine(Sit(EDinnerOpenType.PERSONAL)));
            On(() =>
                new GC2GS_022_036_ReqEndPourWine(Sit(EDinnerOpenType.PERSONAL, static id => new GC2GS_022_035_ReqStartPourWine(id)), true));
            On(() =>
                new GC2GS_022_006_ReqDinnerJoinGameSettle(Sit(
                    EDinnerOpenType.PERSONAL,
                    static id => new GC2GS_022_035_ReqStartPourWine(id),
                    static id => new GC2GS_022_036_ReqEndPourWine(id, true))));
            On(() => new GC2GS_022_030_ReqStartPlayMusic(Sit(EDinnerOpenType.MARRIAGE)));
            On(() => new GC2GS_022_032_ReqPlayMusic(Sit(EDinnerOpenType.MARRIAGE, static id => new GC2GS_022_030_ReqStartPlayMusic(id))));
            On(() =>
                new GC2GS_022_033_ReqEndPlayMusic(Sit(EDinnerOpenType.MARRIAGE, static id => new GC2GS_022_030_ReqStartPlayMusic(id))));
            On(() => new GC2GS_022_007_ReqMarriageDinnerGame(
                Sit(EDinnerOpenType.MARRIAGE, static id => new GC2GS_022_030_ReqStartPlayMusic(id)),
                15));
        }

        void Alliance()
        {
            On(() => new GC2GS_023_011_ReqPassApply(Applicant()));
            On(() => new GC2GS_023_012_ReqRefuseApply(Applicant()));
            On(() => new GC2GS_023_014_ReqKickMember(Lead().Others.Last().memberId));
            On(() =>
            {
                var member = Lead().Others.First();
                var lowest = Tables.alliancePositionRefCore.refList.MaxBy(static row => row.position_type)!.position_id;
                return new GC2GS_023_015_ReqAppointPosition(member.memberId, lowest);
            });
            In(Lead, own => new GC2GS_023_022_ReqSetNewAlliancePassword(
                own.Id,
                "123456",
                Say<GS2GC_023_021_RetAllRemindMsg>(new GC2GS_023_021_ReqAllRemindMsg()).passwordMsg!.msgId));
            On(() => new GC2GS_023_019_ReqSetAlliancePassword(Guard(), "123456", "123456"));
            On(() =>
            {
                Try(_lin, "disband", "enlist 1");
                return new GC2GS_023_010_ReqQuitAlliance();
            });
            On(() =>
                Leave(new GC2GS_023_001_ReqCreateAlliance(
                    $"Hall {Realm.Dice.Next(1000, 10_000)}", "", Tables.allianceFlagRefCore.Keys.First(), "", "", "123456", false)));
            On(() =>
                Leave(new GC2GS_023_002_ReqJoinAlliance(
                    Say<GS2GC_023_016_RetAllianceRankBaseList>(new GC2GS_023_016_ReqAllianceRankBaseList())
                        .allianceRankBaseList!.MinBy(static one => one.allianceMemberCount)!
                        .allianceId)));
            On(() => Leave(new GC2GS_023_003_ReqRandomJoinAlliance()));
            In(Guard, _ => new GC2GS_023_007_ReqTransferAlliance(
                Lead().Others.First(one => one.memberPositionId == Tables.getAlliancePositionObj(EPositionType.DEPUTY_LEADER)!.position_id)
                    .memberId,
                "123456"));
            On(() => new GC2GS_023_035_ReqSendMemberMsg(Lead().Id, "Good evening"));
            In(Lead, _ => With("did LEVY_GOLD_V 1000000", new GC2GS_023_028_ReqDrawFeteReward()));
            On(() =>
            {
                Lead();
                Try(_lin, "caravan");
                var level = Say<GS2GC_002_029_RetAllianceExplore>(new GC2GS_002_029_ReqAllianceExplore())
                    .exploreMapInfo!.First(static one =>
                        one.exploreState is EAllianceExploreState.HAS_OPEN or EAllianceExploreState.EXPLORE);
                return new GC2GS_030_002_ReqJoinExplore(level.exploreLevel, Any(Heroes).heroId);
            });
        }

        void Others()
        {
            On(() => new GC2GS_026_003_ReqChooseFightingPet(Hunt()));
            In(Hunt, static _ => new GC2GS_026_005_ReqAttackBoss([101]));
            On(() => Stroll(static (place, two) => new GC2GS_050_004_ReqStartConsortActivity(place, two, new())));
            On(() => Stroll((place, two) => Start(place, two, "+12h", new GC2GS_050_009_ReqGainActivityProfit(place))));
            On(() => Stroll(
                (place, two) => Start(place, two, "+0s", new GC2GS_050_010_ReqEndActivity(place, ECommonCostEnum.CRYSTAL, 1_000_000))));
            On(() => Stroll((place, two) =>
            {
                Try(_lin, "quarrel 1");
                var quarrel = Say<GS2GC_050_009_RetGainActivityProfit>(
                    Start(place, two, "+12h", new GC2GS_050_009_ReqGainActivityProfit(place))).dialogInfo!;
                return new GC2GS_050_015_ReqDrawDialogReward(
                    quarrel.id,
                    Tables.consortYardThingsRefCore.Row(quarrel.thingsId).option_txt_dlg_respond_id_list[0]);
            }));
            On(() => new GC2GS_025_020_ReqSendMsg(
                EChatSessionType.US_SINGLE,
                _lin.Server,
                new Common_Msg { msgType = EMsgType.TEXT, content = "Good evening" }.makePackage()));
            On(() =>
            {
                _witness.Send(_mei, new GC2GS_028_001_ReqInviteInfo());
                return new GC2GS_028_002_ReqAcceptInvite(_witness.Told.OfType<GS2GC_028_001_RetInviteInfo>().Last().inviteKey);
            });
            On(() => With("param INVITE_SCORE 1000000", new GC2GS_028_003_ReqTakeInviteBox(Any(Tables.inviteBoxRefCore.Keys))));
            On(() => With(
                $"param INVITED_NUM {Tables.NextInviteTier(_lin.Param(EPlayerParam.INVITED_LAST_TAKE_ID))?.need_num}",
                new GC2GS_028_004_ReqTakeInviteNumReward()));
            On(() => With("give SYSTEM_ITEM 1 1000", new GC2GS_029_003_ReqGainDailyQuestsBoxReward(Any(Tables.activeBoxRefCore.Keys))));
            On(() =>
            {
                var quest = Tables.plotQuestsRefCore.makeNewAllRefList().First(row => _lin.Meets(row.finish_condition)).id;
                return With($"plot {quest}", new GC2GS_029_004_ReqDonePlotQuests(quest));
            });
            On(() => new GC2GS_041_003_ReqAcceptFriendApp(Newcomer(new GC2GS_041_005_ReqApplyForAdd(_lin.Cid))));
            On(() =>
            {
                var friend = Newcomer(new GC2GS_041_005_ReqApplyForAdd(_lin.Cid));
                _witness.Send(_lin, new GC2GS_041_003_ReqAcceptFriendApp(friend));
                return new GC2GS_041_008_ReqDeleteFriend(friend);
            });
            On(() => With("chance 4001", new GC2GS_049_002_ReqChooseOption(Tables.visitEventDlgRefCore.Row(4001).option_list[0], false)));
            On(() =>
            {
                _witness.Send(_lin, new GC2GS_049_003_ReqMeetConsort(1));
                return new GC2GS_049_005_ReqLoveConsort(
                    Say<GS2GC_049_001_RetVisitInfo>(new GC2GS_049_001_ReqVisitInfo()).metConsortList[0].consortId);
            });
        }
    }

    List<Common_HeroInfo> Heroes => Say<GS2GC_007_001_RetHeroList>(new GC2GS_007_001_ReqHeroList()).heroes!;

    T Any<T>(IEnumerable<T> all) => Realm.Dice.Pick(all)!;

    T With<T>(string order, T request)
    {
        Try(_lin, order);
        return request;
    }

    /// <summary>What the realm says to the request.</summary>
    T Say<T>(_IKVProtocolStructure request)
    {
        _witness.Send(_lin, request);
        return _witness.Told.OfType<T>().Last();
    }

    /// <summary>What the realm says to a word of the console.</summary>
    T After<T>(string order)
    {
        Try(_lin, order);
        return _witness.Told.OfType<T>().Last();
    }

    Child Pupil(int hearts)
    {
        Try(_lin, "param CHILD_SEAT_COUNT 12", "baby");
        foreach (var child in _lin.Children())
        {
            child.Name = child.Name == "" ? $"Wu{child.Id}" : child.Name;
            child.Hearts = hearts;
            child.RestsSinceMs = Realm.Clock.NowMs;
        }
        return _lin.Children()[^1];
    }

    /// <summary>A grown child for whom nobody has asked yet: the youngest.</summary>
    Adult Single()
    {
        Try(_lin, "grown 11");
        return _lin.Adults(EAdultAllianceStatus.SINGLE)[^1];
    }

    long Proposing()
    {
        var child = Single().Id;
        _witness.Send(_lin, new GC2GS_020_005_ReqFullServerMarry(child, EAdultMarriageCostEnum.JEWEL, false));
        return child;
    }

    /// <summary>A child for whom a family has asked, and theirs. They ask only while no child of the player is in love.</summary>
    (long Own, long Theirs) Asked()
    {
        Single();
        foreach (var lover in _lin.Adults(EAdultAllianceStatus.LOVE))
            _witness.Send(_lin, new GC2GS_020_018_ReqRefuseLove(lover.Id, lover.Partner!.Id));
        Try(_lin, "suitor");
        var asked = Say<GS2GC_002_013_RetAllianceList>(new GC2GS_002_013_ReqAdultList())
            .toMeReqList!.Last(static one => one.adultId == Proposal.AnyChild);
        return (
            _lin.Adults(EAdultAllianceStatus.SINGLE)
                .Last(one => Tables.MayMarry(asked.reqAdultTitleId, asked.reqAdultImageId, one.TitleId, one.ImageId))
                .Id,
            asked.reqAdultId);
    }

    Adult InLove()
    {
        var child = Single();
        _witness.Send(_lin, new GC2GS_020_008_ReqSetAllianceWay(child.Id, EAdultLoveWayEnum.FREELOVE));
        Realm.Obey(["time", "+5m"]);
        return _lin.Adults(EAdultAllianceStatus.LOVE)[^1];
    }

    /// <summary>Begins a talk, and gives its first line and one of the answers to it.</summary>
    (long Id, long Line, long Answer) Talk()
    {
        _ = Heroes.ToList().Exists(hero => _witness.Send(_lin, new GC2GS_017_012_ReqDialogueEntryHero(hero.heroId)));
        var id = Say<GS2GC_002_012_RetDialogueIdList>(new GC2GS_002_012_ReqDialogueIdList()).dialogueMsgList![^1].id;
        var talk = Say<GS2GC_017_001_RetDialogueItem>(new GC2GS_017_001_ReqDialogueItem(id));
        return (id, talk.nextHeadShow![0].id, talk.nextRespond![0].id);
    }

    (long Id, long Line, long Answer) Story()
    {
        Try(_lin, "retell");
        return Say<GS2GC_002_038_RetStepDialogue>(new GC2GS_002_038_ReqStepDialogue())
            .dialogueList!.Select(story =>
                Say<GS2GC_038_001_RetDialogueProcess>(new GC2GS_038_001_ReqDialogueProcess(story.id)) is var step
                && step is { nextHeadShow.itemList: [var line, ..], nextRespond.itemList: [var answer, ..] }
                    ? (story.id, line.id, answer.id)
                    : default)
            .First(static one => one.Item1 != 0);
    }

    /// <summary>Confirms all lines of a step.</summary>
    void Hear(long line, Func<long, _IKVProtocolStructure> confirm)
    {
        for (; line > 0; line = Tables.dialogRefCore.getDialogShow(line)?.next_show.FirstOrDefault() ?? 0)
            _witness.Send(_lin, confirm(line));
    }

    /// <summary>Ends whatever banquet they have begun.</summary>
    bool Clear()
    {
        while (_witness.Send(_lin, new GC2GS_022_041_ReqContinueOpenGame()))
            Serve(_witness.Told.OfType<GS2GC_022_059_OnDinnerOpenGameInfo>().Last());
        _witness.Send(_lin, new GC2GS_022_043_ReqDinnerOpenGameSettleInfo());
        Try(_lin, "rsvp REFUSED");
        if (Say<GS2GC_002_014_RetDinner>(new GC2GS_002_014_ReqDinner()) is { dinnerBrief.id: not 0 and var own })
        {
            _witness.Send(_lin, new GC2GS_022_008_ReqEndDinner(own));
            _witness.Send(_lin, new GC2GS_022_017_ReqDinnerSettleInfo(own));
        }
        return true;
    }

    Common_DinnerOpenGameWave Serve(bool all)
    {
        Clear();
        var game = Say<GS2GC_022_059_OnDinnerOpenGameInfo>(new GC2GS_022_040_ReqOpenGame(EDinnerOpenType.PERSONAL, false, false));
        if (all)
            Serve(game);
        return game.waveList[0];
    }

    void Serve(GS2GC_022_059_OnDinnerOpenGameInfo game)
    {
        foreach (var wave in game.waveList.Skip(game.finishWave))
            _witness.Send(_lin, new GC2GS_022_042_ReqOpenGameToServe(wave.wave, wave.leftContent, wave.rightContent));
    }

    long Host()
    {
        Serve(all: true);
        return _witness.Told.OfType<GS2GC_022_050_OnDinnerAdd>().Last().dinnerInfo.id;
    }

    /// <returns>The host.</returns>
    long Feast(EDinnerOpenType kind) => long.Parse(Realm.Obey(["for", $"{_lin.Cid}", "feast", $"{kind}", "0"]));

    GC2GS_022_014_ReqJoinDinner FreeSeat(EDinnerOpenType kind)
    {
        var id = Say<GS2GC_022_001_RetEnterDinner>(new GC2GS_022_001_ReqEnterDinner(Feast(kind))).dinnerInfo!.id;
        var way = Tables.dinnerJoinRefCore.makeNewAllRefList()
            .First(static row => row.join_type is not (EDinnerJoinType.TROUBLE or EDinnerJoinType.CRYSTAL));
        return new(id, (int)way.id, 0);
    }

    /// <summary>Takes a seat at somebody's banquet, and sends the other requests from there.</summary>
    long Sit(EDinnerOpenType kind, params Func<long, _IKVProtocolStructure>[] then)
    {
        var join = FreeSeat(kind);
        _witness.Send(_lin, join);
        foreach (var step in then)
            _witness.Send(_lin, step(join.id));
        return join.id;
    }

    (long Id, long From) Invited()
    {
        Clear();
        Try(_lin, "inlaws 13", "toast");
        var asks = Say<GS2GC_022_004_RetApplyPlayerOnlineList>(new GC2GS_022_004_ReqApplyPlayerOnlineList()).applyList[^1];
        return (asks.id, asks.cid);
    }

    (long Id, List<Common_AllianceMember> Others) Lead()
    {
        Try(_lin, "enlist 1", "inherit");
        var own = Say<GS2GC_002_015_RetAllianceInfo>(new GC2GS_002_015_ReqAllianceInfo());
        return (own.allianceInfo!.allianceId, [.. own.memberList!.Where(one => one.memberId != _lin.Cid && one.memberId != _mei.Cid)]);
    }

    /// <summary>Gives the alliance a password.</summary>
    long Guard()
    {
        var id = Lead().Id;
        _witness.Send(
            _lin,
            new GC2GS_023_022_ReqSetNewAlliancePassword(
                id,
                "123456",
                Say<GS2GC_023_021_RetAllRemindMsg>(new GC2GS_023_021_ReqAllRemindMsg()).passwordMsg!.msgId));
        return id;
    }

    /// <summary>Waits until they may join another.</summary>
    T Leave<T>(T request)
    {
        Try(_lin, "disband");
        Realm.Clock.MoveOn(Tables.getCdDurantion(EPlayerLazyCD.AGIN_JOIN_ALLIANCE) * 1000L);
        return request;
    }

    /// <summary>Goes out against the world boss.</summary>
    /// <returns>One of the player's pets.</returns>
    long Hunt()
    {
        Realm.Obey(["horn", "0"]);
        _witness.Send(_lin, new GC2GS_026_002_ReqJoinWorldBossHunting());
        return Say<GS2GC_002_016_RetHuntingPet>(new GC2GS_002_016_ReqHuntingPet()).petList![0].petId;
    }

    /// <summary>With an idle place of the courtyard, and consorts who are at home.</summary>
    T Stroll<T>(Func<int, List<long>, T> make)
    {
        _witness.Send(_lin, new GC2GS_050_001_ReqUnlockConsortYard());
        _witness.Send(_lin, new GC2GS_050_003_ReqBuildPlace(1));
        Realm.Obey(["time", "+12h"]);
        _witness.Send(_lin, new GC2GS_050_012_ReqGainAllActivityProfit());
        var place = Say<GS2GC_002_043_RetConsortYard>(new GC2GS_002_043_ReqConsortYard())
            .placeList!.First(static one => one.status == EConsortActivityStatus.NONE)
            .placeId;
        var consorts = Say<GS2GC_002_009_RetConsortList>(new GC2GS_002_009_ReqConsortList()).consortList!;
        return make(place, [.. consorts.Take(Tables.general!.cy_activity_consort_count).Select(static one => one.consortId)]);
    }

    T Start<T>(int place, List<long> consorts, string leap, T then)
    {
        _witness.Send(_lin, new GC2GS_050_004_ReqStartConsortActivity(place, consorts, new()));
        Realm.Obey(["time", leap]);
        return then;
    }

    long Applicant()
    {
        var id = Lead().Id;
        _witness.Send(_lin, new GC2GS_023_017_ReqSetJoinWay(id, false));
        return Newcomer(new GC2GS_023_002_ReqJoinAlliance(id));
    }

    /// <summary>Somebody who has never been here makes this request.</summary>
    long Newcomer(_IKVProtocolStructure request)
    {
        var newcomer = Realm.Players.Of(Realm.Players.All.Count + 100, _lin.Server);
        Try(newcomer, "param LEVEL 60");
        _witness.Send(newcomer, new GC2GS_004_001_ReqInitPlayerChar($"Newcomer{newcomer.Account}", 1, "", 1));
        _witness.Send(newcomer, request);
        return newcomer.Cid;
    }
}
