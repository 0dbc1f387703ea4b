/*
 * Turns a consort's table row and the server's plain numbers into what views ask for: current and
 * next rows, open skills, and whether something can be raised. onUpdateConsort copies a server
 * message and looks up the rows that it points to; the queries then work from those stored values.
 * Skill and touch objects are made once with the consort and kept, so a mark such as isNewUnlock
 * outlives an update. Values with an internal setter can also change between full updates.
 */
using Client.Features.Chat;
using Client.Features.Dialogues;
using Client.Features.Heroes;

namespace Client.Features.Consorts;

/// <summary>A consort of the player, with the rows that the server's values point to. Only the roster changes one.</summary>
public sealed partial class ConsortInfo(ConsortRefObj row) : _IGGUIWndHeadSelectGridItemShowable
{
    /// <summary>
    /// All skills of the row exist from the start, locked until SetLevel finds a level row for
    /// them.
    /// </summary>
    readonly List<ConsortInfoSkillInfo> _skills = row.skill_list.ConvertAll(static id => new ConsortInfoSkillInfo(id));
    readonly List<ConsortInfoSkillEffectInfo> _effects = row.effect_list.ConvertAll(static id => new ConsortInfoSkillEffectInfo(id));

    public ConsortRefObj consortRefObj => row;
    public long id => row.id;
    public long GainTimeMs { get; private set; }

    /// <summary>Towards the next level.</summary>
    public long ConsortExp { get; private set; }

    /// <summary>To be spent on skills.</summary>
    public long Experience { get; internal set; }
    public long Intimacy { get; private set; }
    public long charm { get; internal set; }
    public int SonCount { get; private set; }
    public int GreetCount { get; internal set; }
    public int RewardCount { get; internal set; }
    public int InviteCount { get; internal set; }
    public string CallName { get; internal set; } = "";
    public string showCallName => CallName != "" ? CallName : Text("#1_consort_default_call_name");

    /// <summary>Lent to the courtyards of others.</summary>
    public bool IsConfer { get; internal set; }

    /// <summary>When they were marked as a favourite; 0 if they aren't one.</summary>
    public long lovingDate { get; internal set; }

    /// <summary>Above 0 the player knows which gifts they like.</summary>
    public long veryLikeItemCount { get; internal set; }

    // At the top of a ladder the next row is the current one.
    public ConsortLevelRefObj CurConsortLevelRef { get; private set; } = new();
    public ConsortLevelRefObj NextConsortLevelRef { get; private set; } = new();
    public ConsortPosRefObj CurConsortPosInfo { get; private set; } = new();
    public ConsortPosRefObj NextConsortPosInfo { get; private set; } = new();

    public ConsortSpecRefObj? ConsortSpecRef => Tables.consortSpecRefCore.getRef(row.spec_id);

    /// <summary>The last that the charm has reached.</summary>
    public ConsortSpecLvlRefObj ConsortSpecLvlRef { get; private set; } = new();
    public int specLevel => ConsortSpecLvlRef.level;
    /// <summary>
    /// Relies on onUpdateConsort storing one and the same row in both when there is no next level.
    /// </summary>
    public bool IsAtTopLevel => NextConsortLevelRef == CurConsortLevelRef;
    public IReadOnlyList<ConsortInfoSkillInfo> Skills => _skills;

    /// <summary>Skills and touches, in the order in which intimacy opens them.</summary>
    public List<AConsortSkillInfo> Unlockables =>
        [.. _skills.Concat<AConsortSkillInfo>(_effects).Order(Comparer<AConsortSkillInfo>.Create(AConsortSkillInfo.sortByIntimacy))];

    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    /// <summary>Favourites first, the latest before all.</summary>
    public static int sortByList(ConsortInfo a, ConsortInfo b) =>
        (b.lovingDate, b.Intimacy, b.CurConsortPosInfo.id, a.id).CompareTo((a.lovingDate, a.Intimacy, a.CurConsortPosInfo.id, b.id));

    /// <summary>
    /// Earliest first; the two after it swap their sides to put the highest first.
    /// </summary>
    public static int sortByGetTime(ConsortInfo a, ConsortInfo b) => a.GainTimeMs.CompareTo(b.GainTimeMs);
    public static int sortByIntimacy(ConsortInfo a, ConsortInfo b) => b.Intimacy.CompareTo(a.Intimacy);
    public static int sortByCharm(ConsortInfo a, ConsortInfo b) => b.charm.CompareTo(a.charm);
    public static int sortByConsortPos(ConsortInfo a, ConsortInfo b) => a.CurConsortPosInfo.id.CompareTo(b.CurConsortPosInfo.id);

    public string getName() => Text(row.consort_name);
    public GSpriteIndex getHeadIcon() => row.icon;
    /// <summary>
    /// A snapshot of the values, so a later update doesn't reach a share already made.
    /// </summary>
    public ConsortShare ToShare() => new(new(id, CurConsortPosInfo.id, Intimacy, SonCount, charm));

    /// <summary>
    /// IS_UNLOCK needs no look-up, since this object stands for a consort who has been gained;
    /// kinds not listed give 0.
    /// </summary>
    public long getValue(EConsortValueType valueType) => valueType switch
    {
        EConsortValueType.LVL => CurConsortLevelRef.level,
        EConsortValueType.POS => CurConsortPosInfo.id,
        EConsortValueType.GREET_COUNT => GreetCount,
        EConsortValueType.REWARD_COUNT => RewardCount,
        EConsortValueType.INVITE_COUNT => InviteCount,
        EConsortValueType.IS_UNLOCK => 1,
        _ => 0
    };

    /// <summary>
    /// At the top the next row is the current one, whose need may already be met, so that case is
    /// ruled out first.
    /// </summary>
    public bool isUpgradeLevel() => !IsAtTopLevel && ConsortExp >= NextConsortLevelRef.need_exe;
    /// <summary>
    /// A rank asks for a consort level and not for experience: if the next one requires level 20,
    /// level 19 gives false and 20 gives true.
    /// </summary>
    public bool isUpgradePos() =>
        NextConsortPosInfo != CurConsortPosInfo && CurConsortLevelRef.level >= NextConsortPosInfo.up_require_consort_level;
    public bool isSkillUpgradeLevel() => _skills.Exists(CanRaise);
    /// <summary>
    /// An entry with Id 0 is passed over, so it can't light the card's red mark.
    /// </summary>
    public bool isStageDialogNotEnd() =>
        PlayerStageDialogueComponent.instance.getConsorotStageInfos(id).Exists(static stage => stage is { Id: not 0, isEnd: false });
    public bool cardRedShow() => isUpgradeLevel() || isSkillUpgradeLevel() || isStageDialogNotEnd() || isUpgradePos();
    /// <summary>
    /// At the top there is no next row, and comparing with null gives false, so a finished skill
    /// can't be raised.
    /// </summary>
    public bool CanRaise(ConsortInfoSkillInfo skill) => skill.IsUnlock() && Experience >= skill.NextConsortSkillLevelRefObj?.up_consume;

    public ConsortInfoSkillInfo? getSkillInfo(long skillId) => _skills.Find(skill => skill.Id == skillId);
    public void addRangeSkillList(List<ConsortInfoSkillInfo>? list) => list?.AddRange(_skills);
    /// <summary>
    /// Skills stand before touches of equal intimacy, because LINQ's Order keeps ties in their
    /// first order.
    /// </summary>
    public void addRangeTotalSkillList(List<AConsortSkillInfo>? list) => list?.AddRange(Unlockables);

    /// <summary>A reaction that no touch locks is open, unless the consort has no touches at all.</summary>
    public bool getIsUnlockEffectType(EConsortPlayerEffectType effectType) =>
        _effects.Count > 0 && !(Intimacy < _effects.Find(one => one.ConsortEffectRefObj?.lock_effect == effectType)?.getIntimacy());

    public ConsortEffectInfoObj? getConsortEffectInfoObj(EConsortPlayerEffectType effectType) =>
        row.effect_info_list.Find(one => one.type == effectType);

    /// <summary>
    /// Works from the charm as it is now, while ConsortSpecLvlRef holds what the last update found;
    /// null for a consort without a speciality.
    /// </summary>
    public ConsortSpecLvlRefObj? getSpecLevel() => ConsortSpecRef == null ? null : Tables.SpecLevel(row.spec_id, charm);

    /// <summary>
    /// Steps up from the stored level and not from the charm; null if the speciality has no row one
    /// level higher.
    /// </summary>
    public ConsortSpecLvlRefObj? getNextSpecLevel() =>
        Tables.consortSpecLvlRefCore.refList.FindLast(one => one.spec_id == ConsortSpecLvlRef.spec_id && one.level == specLevel + 1);

    /// <summary>The bound hero, if he is the player's.</summary>
    public HeroInfo? getHeroInfo() =>
        Tables.TribeOfConsort(id) is { } tribe ? PlayerHeroComponent.instance.getHeroInfo(tribe.hero_id) : null;

    /// <summary>
    /// A level or rank without a table row leaves the old rows in place and sends no message; the
    /// plain values are taken over in any case.
    /// </summary>
    internal void onUpdateConsort(Common_ConsortInfo info)
    {
        GainTimeMs = info.gainTimeMs;
        ConsortExp = info.consortExp;
        SonCount = info.sonCount;
        Intimacy = info.intimacy;
        if (Tables.consortLevelRefCore.getRef(info.consortLevel) is { } level)
        {
            // Compared before the row is replaced, since afterwards the two levels would be equal.
            var isNew = level.level != CurConsortLevelRef.level;
            CurConsortLevelRef = level;
            // Level 12 looks up 13; if there is none, 12 serves as its own next row and
            // IsAtTopLevel becomes true.
            NextConsortLevelRef = Tables.consortLevelRefCore.getRef(level.level + 1) ?? level;
            if (isNew)
                WinMsg.SendMsg(WinMsgType.ON_CONSORT_LEVEL_CHANGE);
        }
        if (Tables.consortPosRefCore.getRef(info.curPosId) is { } rank)
        {
            var isNew = rank.id != CurConsortPosInfo.id;
            NextConsortPosInfo = Tables.consortPosRefCore.getRef(rank.id + 1) ?? rank;
            CurConsortPosInfo = rank;
            if (isNew)
                WinMsg.SendMsg(WinMsgType.ON_CONSORT_POS_CHANGE);
        }
        GreetCount = info.greetCount;
        RewardCount = info.rewardCount;
        InviteCount = info.inviteCount;
        lovingDate = info.lovingTimeMs;
        CallName = info.callName ?? "";
        Experience = info.experience;
        IsConfer = info.isConfer;
        // Must be set before the call to getSpecLevel below, which finds the level from it.
        charm = info.chm;
        veryLikeItemCount = info.veryLikeItemCount;
        // If no row is found the stored one stays, so the property doesn't become null and
        // specLevel can still be read.
        ConsortSpecLvlRef = getSpecLevel() ?? ConsortSpecLvlRef;
        // Skills that the message leaves out keep their level, and ids that the consort's row
        // doesn't list are skipped.
        foreach (var skill in info.skillList)
            getSkillInfo(skill.skillId)?.SetLevel(skill.level);
    }

    /// <summary>
    /// Takes both values because onUpdateConsort overwrites Intimacy, so the caller must have kept
    /// the old one. Going from 20 to 35 marks what opens at 30 or 35, but not what opened at 20.
    /// </summary>
    internal void setNewLockSkillList(long oldIntimacy, long newIntimacy)
    {
        // The list is new on each call but holds the consort's own objects, so the marks last; |=
        // keeps a mark that hasn't been cleared yet.
        foreach (var one in Unlockables)
            one.isNewUnlock |= one.getIntimacy() > oldIntimacy && one.getIntimacy() <= newIntimacy;
    }
}
