/*
 * Holds the current point with its chapter and story, and the heroes' boss records. _dealInit asks
 * the server; the answer reaches initChapterInfo, which starts from nothing and completes the
 * initialisation, and later pushes go through the update methods. Arrive must run before the
 * chapter and story are set, as both are looked up from its point. State is changed before the
 * events fire, so listeners can read it from here.
 */
using Client.Features.Heroes;
using Client.Features.Quests;
using Client.Features.Tribes;

namespace Client.Features.Chapters;

/// <summary>Where the player stands in the campaign, and which heroes can still face its boss. The server decides every fight.</summary>
[PlayerComponent(EPlayerCompType.CHAPTER, "chapterComp", EPlayerCompType.TRIBE)]
public sealed partial class PlayerChapterComponent : _AZRBasicPlayerComponent
{
    /// <summary>
    /// Keyed by hero id. A hero without a record counts as unused: he can fight and be revived.
    /// </summary>
    readonly Dictionary<long, ChapterHeroRecord> _records = [];

    public event Action<ChapterRefObj?>? onChapterChg;
    public event Action<ChapterPointInfo, ChapterRefObj?>? onChapterPointChg;
    public event Action<ChapterStoryRefObj?>? onChapterStoryChg;

    /// <summary>Told what is left of the army, or of the boss's life.</summary>
    public event Action<EChapterPointType, long>? onEnemyPowerChg;
    public event Action? onChapterHeroRecordReset;
    public event Action<ChapterHeroRecord>? onChapterHeroRecordChg;

    /// <summary>One object, which follows the server's pushes.</summary>
    public ChapterPointInfo? currentChapterPoint { get; private set; }
    /// <summary>
    /// Null before the first answer, and also when the point's chapter_id has no row.
    /// </summary>
    public ChapterRefObj? currentChapterRef { get; private set; }
    public ChapterStoryRefObj? currentChapterStoryRef { get; private set; }

    /// <summary>Until the map has been seen after the login.</summary>
    public bool isFirstEnterChapterTribe { get; set; }

    // What battles remember of a meeting with the boss, from one to the next.
    public long curEnterPlayedPointId { get; set; }
    public long nobodyCanFightPlayedPointId { get; set; }
    public long curSelectedHeroId { get; set; }
    public long operationStep { get; set; }

    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;
    /// <summary>
    /// Evaluated anew at each use, so it follows changes in the heroes and their records.
    /// </summary>
    IEnumerable<HeroInfo> Fighters => PlayerHeroComponent.instance.heroes.Where(hero => heroCanFight(hero.id));

    /// <summary>
    /// With a chapter_free_max of 2, a hero who has used 1 may fight; after 2 he needs a
    /// canAttackNum above 0. If the general row is missing, the comparison with null is false and
    /// canAttackNum alone decides.
    /// </summary>
    public bool heroCanFight(long heroId) =>
        !_records.TryGetValue(heroId, out var record) || record.usedFreeNum < Tables.general?.chapter_free_max || record.canAttackNum > 0;

    /// <summary>
    /// If the general row is missing, a hero with a record can't be revived.
    /// </summary>
    public bool heroCanRelive(long heroId) =>
        !_records.TryGetValue(heroId, out var record) || record.totalReliveNum < Tables.general?.chapter_relive_max_num;

    public long getAllHeroCanFightSTR() => Fighters.Sum(static hero => hero.power);
    public HeroInfo? getPowerestCanAttackHero() => Fighters.MaxBy(static hero => hero.power);

    /// <summary>Any of those who would win, or else the strongest.</summary>
    public HeroInfo? getBravestHero(long bossLife) =>
        Fighters.Where(hero => hero.power >= bossLife).ToList() is { Count: > 0 } winners
            ? winners[Random.Shared.Next(winners.Count)]
            : getPowerestCanAttackHero();

    /// <summary>
    /// The checks only log; HasWon answers false in both cases.
    /// </summary>
    public bool isChapterClear(long chapterId)
    {
        var chapter = Tables.chapterRefCore.getRef(chapterId);
        if (chapter == null)
            Log.Error($"Error! PlayerChapterComponent.isChapterClear, 找不到对应的ChapterRefObj,   chapterId:   {chapterId}");
        else if (currentChapterRef == null)
            Log.Error("Error! PlayerChapterComponent.isChapterClear,     currentChapterRef == null");
        return HasWon(chapter);
    }

    /// <summary>The last chapter is won at the end of the road.</summary>
    public bool HasWon(ChapterRefObj? chapter) =>
        chapter?.order_id < currentChapterRef?.order_id || chapter != null && chapter == currentChapterRef && isAllClear();

    /// <summary>
    /// Also true without a current point. HasWon isn't misled by that, because it asks only when
    /// the chapter is the current one. Otherwise the point must have no successor and nothing left
    /// of its enemy.
    /// </summary>
    public bool isAllClear() =>
        currentChapterPoint is not { } point || point.refObj.getNextChapterPointRefObj() == null && point.Enemy.Left == 0;

    /// <summary>Whether the plot lets the player fight in the chapter.</summary>
    public static bool IsOpen(ChapterRefObj chapter) => PlayerPlotQuestsComponent.instance.isDone(chapter.pre_story_task_id);

    public long getValue(EBattleValueType type) => type switch
    {
        EBattleValueType.CHAPTER => currentChapterRef?.id ?? 0,
        EBattleValueType.PASS_CHAPTER_COUNT => currentChapterRef?.order_id ?? 0,
        EBattleValueType.LAST_PASSED_CHAPTER => ZRPlayer.instance.playerInfo[EPlayerParam.LAST_PASSED_CHAPTER],
        _ => 0
    };

    public void initChapterInfo(Common_BattleInfo battleInfo)
    {
        // Drops the old point, so that Arrive creates a new object here instead of updating the
        // one listeners may hold.
        _clearAllData();
        // Arrive has already reported the failed initialisation.
        if (Arrive(battleInfo, isNew: false) is not { } point)
            return;
        currentChapterRef = point.refObj.Chapter;
        currentChapterStoryRef = Tables.chapterStoryRefCore.getRef(point.refObj.story_id);
        // A missing chapter is only logged: the events still fire, with null, and the
        // initialisation completes.
        if (currentChapterRef == null)
            Log.Error(
                "【PlayerChapterComponent】init error: 找不到对应的章节配置,  "
                    + $"chapterPointId:    {point.id}\t\tchapter_id:   {point.refObj.chapter_id}");
        onChapterChg?.Invoke(currentChapterRef);
        onChapterPointChg?.Invoke(point, currentChapterRef);
        onChapterStoryChg?.Invoke(currentChapterStoryRef);
        onChapterHeroRecordReset?.Invoke();
        setInitDone();
    }

    public void updateChapterInfo(Common_BattleInfo battleInfo)
    {
        // On an unknown point the previous chapter and story stay as they were.
        if (Arrive(battleInfo, isNew: true) is not { } point)
            return;
        // Kept to tell below whether the chapter or story has changed.
        var chapter = currentChapterRef;
        var story = currentChapterStoryRef;
        currentChapterRef = point.refObj.Chapter;
        currentChapterStoryRef = Tables.chapterStoryRefCore.getRef(point.refObj.story_id);
        // Moving to a later chapter can make a reward due, so this has to follow the new
        // currentChapterRef.
        RefreshBadges();
        onChapterPointChg?.Invoke(point, currentChapterRef);
        // The point event fires on every update, this one only on a change of chapter or when
        // there was none before.
        if (chapter == null || chapter != currentChapterRef)
            onChapterChg?.Invoke(currentChapterRef);
        if (story == null || story != currentChapterStoryRef)
            onChapterStoryChg?.Invoke(currentChapterStoryRef);
        // Arrive has rebuilt the records from the message, so any record object held from before
        // is out of date.
        onChapterHeroRecordReset?.Invoke();
    }

    public void updateHeroRecord(Common_HeroBattleRecord told)
    {
        // Changes an existing record in place, so whoever holds it sees the new numbers.
        var record = Keep(told);
        onChapterHeroRecordChg?.Invoke(record);
    }

    public void updateEnemyValue(long enemyArmyNum, long enemyBossLife)
    {
        // Before the first battle info there is no point to apply the values to.
        if (currentChapterPoint is not { } point)
            return;
        point.updateInfo(enemyArmyNum, enemyBossLife);
        // Sends the one number that matters at this point: at a boss with 500 life left it is 500,
        // whatever the army's number.
        onEnemyPowerChg?.Invoke(point.type, point.Enemy.Left);
    }

    /// <summary>
    /// Only starts the initialisation, which ends when initChapterInfo receives the answer.
    /// </summary>
    protected override void _dealInit()
    {
        reqChapterInfo();
        isFirstEnterChapterTribe = true;
    }

    protected override void _onInitFail() { }
    /// <summary>A fight that the old connection never answered must not take the answer to the next.</summary>
    protected override void _discard()
    {
        _clearAllData();
        _fights.Clear();
    }

    /// <summary>
    /// Takes over point and records for both the first info and later ones. An unknown point id
    /// returns null and leaves both untouched. isNew is passed on to the tribe area's unlocking.
    /// </summary>
    ChapterPointInfo? Arrive(Common_BattleInfo told, bool isNew)
    {
        if (Tables.chapterPointRefCore.getRef(told.curPointId) is not { } row)
        {
            setInitFail();
            return null;
        }
        (currentChapterPoint ??= new(row)).updateInfo(row, told.army_num, told.boss_life);
        // The message replaces the whole set: a hero it doesn't list loses his record and counts
        // as unused again.
        _records.Clear();
        told.heroRecords.ForEach(record => Keep(record));
        if (Tables.tribeRefCore.getRef(row.tribe_id) is { } tribe)
            PlayerTribeComponent.instance.getTribeAreaInfo(tribe.area_id)?.setUnlock(isNew);
        return currentChapterPoint;
    }

    ChapterHeroRecord Keep(Common_HeroBattleRecord told)
    {
        if (!_records.TryGetValue(told.heroId, out var record))
        {
            record = new(told.heroId);
            _records[told.heroId] = record;
        }
        record.usedFreeNum = told.used_free_num;
        record.canAttackNum = told.can_attack_num;
        record.totalReliveNum = told.total_relive_num;
        return record;
    }

    /// <summary>
    /// Leaves the waiting fights alone, since initChapterInfo runs this too, while a fight may
    /// still expect its answer. _discard clears them itself.
    /// </summary>
    void _clearAllData()
    {
        currentChapterPoint = null;
        currentChapterRef = null;
        currentChapterStoryRef = null;
        curEnterPlayedPointId = nobodyCanFightPlayedPointId = curSelectedHeroId = operationStep = 0;
        _records.Clear();
        _tookRewards.Clear();
    }
}
