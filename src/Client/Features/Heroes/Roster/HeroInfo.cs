/*
 * Keeps the state of one hero and turns server messages into it. A full message passes through the
 * updateInfo for shared heroes and then adds what that one lacks; smaller messages use the setters
 * and SetFigures. Level, title and star are stored, while the table rows that follow from them are
 * looked up on each read. Talents and halos are made once from the hero's row and changed in
 * place, as are pieces already known. Gains in attributes go out as window messages, changes of
 * talent experience as an event.
 */
namespace Client.Features.Heroes;

/// <summary>An attribute of a hero has risen by so much.</summary>
public sealed record HeroAttrChgInfo(long heroId, EBasicAttr attrType, long value);

/// <summary>One hero as the server has told of him, with the rows that follow from that.</summary>
public sealed partial class HeroInfo(HeroRefObj row) : _IGGUIWndHeadSelectGridItemShowable
{
    /// <summary>
    /// Filled by updateInfo: a piece is added when first told of and changed in place later, so a
    /// reference to it stays good. One that a later message leaves out is kept.
    /// </summary>
    readonly List<HeroEquipInfo> _equips = [];

    /// <summary>With the old value and the new.</summary>
    public event Action<long, long>? OnTalentExpChged;

    public HeroRefObj heroRef => row;
    public long id => row.id;
    public int level { get; private set; }
    public long titleId { get; private set; }
    public int star { get; private set; }
    public long talentExp { get; private set; }

    /// <summary>The gold that has gone into the next level so far.</summary>
    public long heroExp { get; internal set; }
    public int greetCount { get; internal set; }

    /// <summary>Gained since the login, and not yet seen in the list.</summary>
    public bool isNew { get; set; }

    /// <summary>
    /// Holds all talents of his row, locked ones too; ids without a table row are dropped, so the
    /// list can be shorter than the row's.
    /// </summary>
    public IReadOnlyList<HeroTalentInfo> talents { get; } =
        [.. Rows(Tables.heroTalentRefCore, row.talent_id_list).Select(static one => new HeroTalentInfo(one))];
    public IReadOnlyList<HeroHaloInfo> halos { get; } =
        [.. Rows(Tables.heroHaloRefCore, row.halo_id_list).Select(static one => new HeroHaloInfo(one))];
    public IReadOnlyList<HeroEquipInfo> equips => _equips;
    public HeroSkillInfo skillInfo { get; } = new();
    public BasicPropertyContainer attrContainer { get; } = new();
    public HeroAttrDetailInfo attrDetail { get; } = new();

    /// <summary>Until he can attack, and explore, again.</summary>
    public Deadline attackLeftTime { get; } = new();
    public Deadline exploreLeftTime { get; } = new();

    /// <summary>
    /// Told by the server and not calculated here. SetFigures is where it is stored, so a hero
    /// known from the chat keeps 0.
    /// </summary>
    public long power { get; private set; }
    public long basePower { get; private set; }
    public long groupAddPower { get; private set; }
    public int powerPer { get; private set; }
    public long otherAddTalent { get; private set; }
    public long heroEquipTotalAttr { get; private set; }
    public long totalAttrValue { get; private set; }

    /// <summary>
    /// Null while the level has no row, as before the first update, when it is 0.
    /// </summary>
    public HeroLevelRefObj? levelRef => Tables.heroLevelRefCore.getRef(level);
    public HeroLevelRefObj? nextLevelRef => Tables.heroLevelRefCore.getRef(level + 1);
    public HeroTitleRefObj? titleRef => Tables.heroTitleRefCore.getRef(titleId);
    public HeroTitleRefObj? nextTitleRef => Tables.heroTitleRefCore.getRef(titleId + 1);
    /// <summary>
    /// Found by quality and the star to be reached: at star 3 it is the row for 4. The attribute
    /// rows below go by class instead.
    /// </summary>
    public HeroStarUpRefObj? nextHeroStarUpRefObj => Tables.getHeroStarUpRefObj(row.quality, star + 1);
    public HeroClassStarRefObj? HeroClassStarRefObj => Tables.getHeroCareerStarRefObj(row.class_type, star);
    public HeroClassStarRefObj? NextHeroClassStarRefObj => Tables.getHeroCareerStarRefObj(row.class_type, star + 1);
    public HeroClassRefObj? heroClassRefObj => Tables.heroClassRefCore.getRef((long)row.class_type);
    public QualityRefObj? qualityRefObj => Tables.getQuality(EQualityClass.HERO, row.quality);

    public string heroName => Text(row.hero_name);
    public string desc => Text(row.desc);
    public string haloName => Text(row.halo_name);

    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    /// <summary>One who isn't the player's, as on his first day.</summary>
    public static HeroInfo createPreviewHeroInfo(HeroRefObj row)
    {
        // Sets level and title directly, past the table checks of setLevel and setTitle. Talents
        // start at level 1 by themselves, but halos at 0, hence the loop.
        var hero = new HeroInfo(row) { level = 1, titleId = 1 };
        foreach (var halo in hero.halos)
            halo.level = 1;
        return hero;
    }

    public GSpriteIndex? getHeadIcon() => row.spt_icon_small;
    public string getName() => heroName;

    public HeroTalentInfo? getTalentInfo(long talentId) => talents.FirstOrDefault(one => one.Id == talentId);
    public HeroHaloInfo? getHaloInfo(long haloId) => halos.FirstOrDefault(one => one.Id == haloId);
    public HeroEquipInfo? getEquipInfo(long equipId) => _equips.Find(one => one.id == equipId);

    public void updateInfo(Common_HeroInfo told)
    {
        // The attribute list is left empty on purpose of order: the shared update then changes no
        // attribute, and SetFigures below can still compare the old values with the new and report
        // the gains.
        updateInfo(
            new Common_MsgShareHero(
                id, told.level, told.title, [], told.talents, told.skillInfo, told.halos, told.star, told.equipList, told.equipTotalAttr));
        heroExp = told.heroExp;
        greetCount = told.greetCount;
        setHeroTalentExp(told.talentExp);
        setHeroExploreData(told.attackLeftTimeMs, told.exploreLeftTimeMs);
        SetFigures(
            new(
                id, told.heroAttrs, told.attrDetails, told.addPowerPer, told.power,
                told.otherTalent, told.basePower, told.groupPower, told.equipTotalAttr));
    }

    /// <summary>Takes over what the chat tells of a hero, which isn't all.</summary>
    public void updateInfo(Common_MsgShareHero told)
    {
        // A level or title that the tables don't know leaves the old one standing, and the rest of
        // the message is still taken over.
        setLevel(told.level);
        setTitle(told.title);
        skillInfo.setSkillInfo(told.skillInfo.level, told.skillInfo.skillExp);
        // Talents that his row doesn't name are passed over, and those that the message leaves out
        // keep their level. The same holds for halos.
        foreach (var talent in told.talents)
            getTalentInfo(talent.talentId)?.level = talent.level;
        foreach (var halo in told.halos)
            getHaloInfo(halo.haloId)?.level = halo.level;
        // Unlike talents and halos, pieces aren't known from his row, so an unknown one is created
        // here.
        foreach (var piece in told.equipList)
            if (getEquipInfo(piece.equipId) is { } known)
                known.setInfo(piece);
            else
                _equips.Add(new(piece));
        setHeroAttrs(told.heroAttrs, isRise: false);
        star = told.star;
        heroEquipTotalAttr = told.equipTotalAttr;
    }

    public override string ToString() => $"heroId:  {id}, level:{level}, quality: {(int)row.quality}, star: {star}";

    /// <summary>
    /// Refuses a level without a row, so that levelRef can't be lost through an update; the old
    /// level stays and an error is logged.
    /// </summary>
    internal void setLevel(int newLevel)
    {
        if (Tables.heroLevelRefCore.getRef(newLevel) != null)
            level = newLevel;
        else
            Debug.LogError($"Error~找不到Level: {newLevel}的HeroLevelRefObj数据！");
    }

    internal void setTitle(long newTitle)
    {
        if (Tables.heroTitleRefCore.getRef(newTitle) != null)
            titleId = newTitle;
        else
            Debug.LogError($"Error~找不到titleId为{newTitle}的HeroTitleRefObj数据！");
    }

    internal void setHeroStar(int newStar) => star = newStar;

    /// <summary>
    /// The value is stored before the event, so a handler that reads talentExp sees the new one.
    /// The event fires even if nothing changed.
    /// </summary>
    internal void setHeroTalentExp(long exp)
    {
        var old = talentExp;
        talentExp = exp;
        OnTalentExpChged?.Invoke(old, exp);
    }

    internal void setHeroExploreData(long attackMs, long exploreMs)
    {
        attackLeftTime.Start(attackMs);
        exploreLeftTime.Start(exploreMs);
    }

    /// <summary>
    /// Serves both the message about changed attributes and the full update. The figures replace
    /// the old ones; they aren't added to them.
    /// </summary>
    internal void SetFigures(GS2GC_007_058_OnHeroAttrChged told)
    {
        setHeroAttrs(told.attrs, isRise: true);
        attrDetail.update(told.attrDetails);
        power = told.power;
        basePower = told.basePower;
        groupAddPower = told.groupPower;
        powerPer = told.addPowerPer;
        otherAddTalent = told.otherTalent;
        heroEquipTotalAttr = told.equipTotalAttr;
    }

    /// <summary>
    /// Keeps the order of the ids and drops those without a row, because OfType lets no null
    /// through.
    /// </summary>
    static IEnumerable<T> Rows<T>(RefCore<T> table, List<long> ids)
        where T : class, ITableRow<T>, new() => ids.Select(one => table.getRef(one)).OfType<T>();

    /// <param name="isRise">False for a hero of somebody else, whose numbers are no gain.</param>
    void setHeroAttrs(List<long> values, bool isRise)
    {
        // The list is indexed by the number of the attribute, so its order must match the enum.
        // The loop ends with the shorter of the two: a list of 5 reaches the types numbered below
        // 5 and leaves the others as they were.
        for (var type = EBasicAttr.NONE; type <= EBasicAttr.S_I_P_C_PER && (int)type < values.Count; type++)
        {
            var old = attrContainer.getValue(type);
            attrContainer.setValue(type, values[(int)type]);
            // Compares what the container held with what it holds now: from 100 to 130 sends 30,
            // while a fall or an equal value sends nothing.
            if (isRise && attrContainer.getValue(type) - old is > 0 and var rise)
                WinMsg.SendMsg(WinMsgType.ON_HERO_ATTR_ADD, new HeroAttrChgInfo(id, type, rise));
        }
        // Has to follow the loop, since it sums the container as it stands.
        totalAttrValue = attrContainer.calcAllPropertyValue();
    }
}
