/*
 * Carries the hero traffic between client and server. Requests are sent and change nothing here;
 * answers become window messages, some with a tip. The pushes do the real work: most go through
 * Change, which finds the hero, applies the new value, recounts his badges and then tells the
 * windows. A new hero takes a longer way, through the draw's own show or through onGainNewHero,
 * and may then open a dialogue.
 */
using Client.Features.Dialogues;
using Client.Features.Draw;

namespace Client.Features.Heroes;

// The answers tell only how it went: heroes change by the pushes that come before them.
partial class PlayerHeroComponent
{
    public void reqHeroLevelUp(long heroId, bool isUpTen) => Send(new GC2GS_007_002_ReqHeroLevelUp(heroId, isUpTen));
    public void reqHeroTitleUp(long heroId) => Send(new GC2GS_007_003_ReqHeroTitleUp(heroId));
    public void reqTalentUpUseExp(long heroId, long talentId) => Send(new GC2GS_007_004_ReqTalentUpUseExp(heroId, talentId));
    public void reqTalentUpUseItem(long heroId, long talentId, long useId) =>
        Send(new GC2GS_007_005_ReqTalentUpUseItem(heroId, talentId, useId));
    public void reqHaloUp(long heroId, long haloId) => Send(new GC2GS_007_006_ReqHaloUp(heroId, haloId));
    public void reqHeroAttrDetail(long heroId) => Send(new GC2GS_007_007_ReqHeroAttrDetail(heroId));
    public void ReqStrengthEquip(long heroId, EHeroEquip slot, List<Common_ItemInfo> costs) =>
        Send(new GC2GS_007_010_ReqStrengthEquip(heroId, slot, costs));
    public void ReqUpHeroStar(long heroId) => Send(new GC2GS_007_012_ReqUpHeroStar(heroId));
    /// <summary>
    /// The reward is marked as taken by onHeroDrawGroupIdAdd_007_072, not by this request.
    /// </summary>
    public void reqDrawGroupReward_007_013(long groupId) => Send(new GC2GS_007_013_ReqDrawGroupReward(groupId));

    [Handles] internal static void retHeroLevelUp(GS2GC_007_002_RetHeroLevelUp msg) => Upgraded(WinMsgType.ON_RET_HERO_LEVEL_CHANGE, msg);
    [Handles] internal static void retHeroEquipStreng(GS2GC_007_010_RetStrengthEquip msg) => Upgraded(WinMsgType.ON_HERO_EQUIP_UP_RET, msg);
    /// <summary>
    /// Raising by experience reports success whenever the answer comes, and uses the same message
    /// as raising by item, so one listener serves both ways.
    /// </summary>
    [Handles]
    internal static void OnTalentByExp(GS2GC_007_004_RetTalentUpUseExp msg) => WinMsg.SendMsg(WinMsgType.ON_HERO_TALENT_UP_USE_ITEM, true);
    [Handles] internal static void OnTalentByItem(GS2GC_007_005_RetTalentUpUseItem msg) =>
        WinMsg.SendMsg(WinMsgType.ON_HERO_TALENT_UP_USE_ITEM, msg.isSucc);
    [Handles] internal static void OnAttrDetail(GS2GC_007_007_RetHeroAttrDetail msg) => WinMsg.SendMsg(WinMsgType.ON_HERO_ATTR_DETAIL, msg);

    /// <summary>
    /// During a draw the hero is handed to the draw's show and this handler adds nobody to the
    /// roster. Otherwise he joins one frame later, and until then getHeroInfo does not know him.
    /// </summary>
    [Handles]
    internal void OnNewHero(GS2GC_007_051_OnGainNewHero msg)
    {
        // The draw presents its heroes itself.
        if (PlayerDrawCardComponent.instance.heroDrawCardInfo.isDrawCardNow)
            HeroDrawCardShowMgr.instance.addRollHeroInfo(msg.hero);
        else
            scope.Run(async () =>
            {
                await scope.NextFrame();
                // The callback gets false for a hero already here or without a row, and then no
                // story is told.
                onGainNewHero(msg.hero, false, isGained =>
                {
                    if (isGained)
                        LetTell(msg.hero.heroId);
                });
            });
    }

    /// <summary>Once he has been presented, he tells his first story.</summary>
    public void LetTell(long heroId)
    {
        // A row whose open_dialogue is 0 has no story, and a hero who isn't in the roster is
        // passed over too.
        if (getHeroInfo(heroId)?.heroRef is { open_dialogue: > 0 } row)
            ZRUINoticeMgr.instance.addDealer(new NoticeDealer_StageDialogueOpen(EDialogueNpcEnum.HERO, row.id, row.open_dialogue));
    }

    [Handles]
    internal void onHeroLevelChged(GS2GC_007_050_OnHeroLevelChged msg) =>
        Change(msg.heroId, hero => hero.setLevel(msg.level), WinMsgType.CUSTOM_RELOAD);

    /// <summary>
    /// Sets the number without a window message or a recount of badges, so a window sees it at its
    /// next refresh.
    /// </summary>
    [Handles]
    internal void onHeroExpChged(GS2GC_007_059_OnHeroExpChged msg) => getHeroInfo(msg.heroId)?.heroExp = msg.curExp;

    [Handles]
    internal void onHeroTitleChged(GS2GC_007_053_OnHeroTitleChged msg)
    {
        // The arguments travel as objects, so the cast fixes the type a listener receives. The
        // general reload follows only where the hero was found.
        if (Change(msg.heroId, hero => hero.setTitle(msg.title), WinMsgType.ON_HERO_TITLE_CHANG, msg.heroId, (long)msg.title))
            WinMsg.SendMsg(WinMsgType.CUSTOM_RELOAD);
    }

    [Handles]
    internal void onTalentExpChged(GS2GC_007_054_OnTalentExpChged msg)
    {
        // The hero is looked up first because the gain needs his old experience. The arguments are
        // worked out before Change runs: from 300 to 450 the message carries 450 and a gain of
        // 150. It passes the hero himself, not his id.
        if (getHeroInfo(msg.heroId) is { } owned)
            Change(
                owned.id,
                hero => hero.setHeroTalentExp(msg.talentExp),
                WinMsgType.ON_HERO_TALENT_EXP_CHANGE,
                owned,
                msg.talentExp,
                msg.talentExp - owned.talentExp,
                msg.isSilence);
    }

    /// <summary>
    /// An unknown talent id changes nothing on the hero, yet the message still goes out as long as
    /// the hero is the player's.
    /// </summary>
    [Handles]
    internal void onTalentLevelChged(GS2GC_007_055_OnTalentLevelChged msg) =>
        Change(
            msg.heroId,
            hero => hero.getTalentInfo(msg.talentId)?.level = msg.level,
            WinMsgType.ON_HERO_TALENT_LEVEL_CHANGE,
            msg.heroId,
            msg.talentId,
            msg.level);

    /// <summary>
    /// Like the talent's level: an unknown halo is skipped while the message is still sent. The
    /// recount in Change matters here, as the next level may no longer be affordable.
    /// </summary>
    [Handles]
    internal void onHaloLevelChged(GS2GC_007_056_OnHaloLevelChged msg) =>
        Change(
            msg.heroId,
            hero => hero.getHaloInfo(msg.haloId)?.level = msg.level,
            WinMsgType.ON_HERO_HALO_LEVEL_CHANGE,
            msg.heroId,
            msg.haloId,
            msg.level);

    [Handles]
    internal void onHeroSkillInfoChged(GS2GC_007_057_OnHeroSkillInfoChged msg)
    {
        // A hero who is missing or has no skill ends it here, without a message.
        if (getHeroInfo(msg.skillInfo.heroId)?.skillInfo is not { } skill)
            return;
        // The gain is measured on the total experience before and after, so it stays right across
        // a level: a total going from 950 to 1020 reports 70, whatever the level did. That is why
        // Change isn't used.
        var old = skill.calcTotalExp();
        skill.setSkillInfo(msg.skillInfo.level, msg.skillInfo.skillExp);
        WinMsg.SendMsg(WinMsgType.ON_HERO_SKILL_CHANGE, msg.skillInfo.heroId, skill.calcTotalExp() - old);
    }

    [Handles]
    internal void onHeroAttrChged(GS2GC_007_058_OnHeroAttrChged msg) =>
        Change(msg.heroId, hero => hero.SetFigures(msg), WinMsgType.ON_HERO_ATTR_CHANGE, msg.heroId);

    [Handles]
    internal void onHeroExploreChged(GS2GC_007_060_OnHeroExploreChged msg) => Change(
        msg.heroId, hero => hero.setHeroExploreData(msg.attackLeftTimeMs, msg.exploreLeftTimeMs),
        WinMsgType.ON_HERO_EXPLORE_CHANGE, msg.heroId, msg.attackLeftTimeMs, msg.exploreLeftTimeMs);

    [Handles]
    internal void onHeroGreetCountChged(GS2GC_007_061_OnHeroGreetCountChged msg) =>
        Change(msg.heroId, hero => hero.greetCount = msg.greetCount, WinMsgType.CUSTOM_RELOAD);

    [Handles]
    internal void onHeroStarChged(GS2GC_007_070_OnHeroStarChg msg)
    {
        // Change has already sent the message if it returns true; this sends it for a hero who
        // isn't in the roster. Listeners therefore hear of the star once in either case, and
        // without the hero's id.
        if (!Change(msg.heroId, hero => hero.setHeroStar(msg.star), WinMsgType.ON_HERO_STAR_CHANG, msg.star))
            WinMsg.SendMsg(WinMsgType.ON_HERO_STAR_CHANG, msg.star);
    }

    /// <summary>
    /// The piece is found by its equipId; if the hero has none such, nothing is set but the message
    /// still goes out.
    /// </summary>
    [Handles]
    internal void onEquipChged(GS2GC_007_071_OnHeroEquipChg msg) =>
        Change(
            msg.heroId,
            hero => hero.getEquipInfo(msg.equipInfo.equipId)?.setInfo(msg.equipInfo),
            WinMsgType.ON_HERO_EQUIP_CHANG,
            msg.heroId);

    [Handles]
    internal void onHeroDrawGroupIdAdd_007_072(GS2GC_007_072_OnHeroDrawGroupIdAdd msg)
    {
        // Add returns false for a group already in the set, so a repeated push stays silent. The
        // set is changed before the message, because the manual page's badge counts anew on it.
        if (_rewardedGroups.Add(msg.groupId))
            WinMsg.SendMsg(WinMsgType.ON_HERO_GROUP_REWARD_GOT, msg.groupId);
    }

    /// <summary>
    /// Shared by answers that need no check of success: shows the tip and passes the whole answer
    /// on to the windows.
    /// </summary>
    static void Upgraded(WinMsgType news, object answer)
    {
        CenterTip.Show("#1_up_success");
        WinMsg.SendMsg(news, answer);
    }

    /// <returns>False for one who isn't the player's; nobody hears of that.</returns>
    bool Change(long heroId, Action<HeroInfo> change, WinMsgType news, params object?[] arguments)
    {
        // The order matters: the hero changes, then his badges are recounted, then the windows
        // hear of it, so that a window which redraws on the message finds both up to date.
        if (getHeroInfo(heroId) is not { } hero)
            return false;
        change(hero);
        CountBadges(hero);
        if (arguments.Length == 0)
            WinMsg.SendMsg(news);
        else
            WinMsg.SendMsg(news, arguments);
        return true;
    }
}
